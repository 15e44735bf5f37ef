/** Time to be read out; then nobody shall come across it any more. Milliseconds. */
const keptFor = 5000

let region: HTMLElement | null = null

/** Says something to whoever listens to the window: what began, what has ended, what waits for them. Texts are heard in their order. */
export function announce(text: string): void {
  if (!region) return
  const line = document.createElement('p')
  line.textContent = text
  region.append(line)
  setTimeout(() => line.remove(), keptFor)
}

/** What the window says. It stands in the page once and from the start. */
export const Announcer = () => (
  <div
    className="visually-hidden"
    role="status"
    aria-atomic={false}
    ref={(element) => {
      region = element
    }}
  />
)
