/** Time to be read out; then nobody shall come across it any more. Milliseconds. */
const keptFor = 5000

/** The latest one is heard: it belongs to the modal dialog in front, which silences everything else. */
const regions: HTMLElement[] = []

/** Says something to whoever listens to the window: what began, what has ended, what waits for them. Texts are heard in their order. */
export function announce(text: string): void {
  const region = regions.at(-1)
  if (!region) return
  const line = document.createElement('p')
  line.textContent = text
  region.append(line)
  setTimeout(() => line.remove(), keptFor)
}

/** Lets the window speak from inside an element, until the returned function is called. Its place has to be there before the first text. */
export function speakIn(element: HTMLElement | null): () => void {
  const region = document.createElement('div')
  region.className = 'visually-hidden'
  region.role = 'status'
  region.ariaAtomic = 'false'
  element?.append(region)
  regions.push(region)
  return () => {
    regions.splice(regions.indexOf(region), 1)
    region.remove()
  }
}
