/**
 * Tells the element's size in device pixels: at once, when its box changes, and when the window moves to a screen of another
 * pixel ratio.
 */
export function watchCanvasPixelSize(
  element: Element,
  onSize: (width: number, height: number, pixelRatio: number) => void,
): () => void {
  const timers = new Set<ReturnType<typeof setTimeout>>()
  let resolution: MediaQueryList
  const tell = ({ width, height }: DOMRect) => {
    const ratio = window.devicePixelRatio
    onSize(width * ratio, height * ratio, ratio)
  }

  const followPixelRatio = () => {
    tell(element.getBoundingClientRect())
    resolution = window.matchMedia(`(resolution: ${window.devicePixelRatio}dppx)`)
    resolution.addEventListener('change', followPixelRatio, { once: true })
  }
  followPixelRatio()

  const observer = new ResizeObserver(() => {
    const box = element.getBoundingClientRect()
    if (box.width <= 0 || box.height <= 0) return
    // Drawing inside the observer's own turn would make it report in a loop.
    const timer = setTimeout(() => {
      timers.delete(timer)
      tell(box)
    })
    timers.add(timer)
  })
  observer.observe(element)

  return () => {
    resolution.removeEventListener('change', followPixelRatio)
    observer.disconnect()
    for (const timer of timers) clearTimeout(timer)
  }
}
