const reach = 40
const fastest = 14

/** How far a list scrolls in each frame while something is dragged near its edges, in pixels. */
export function edgeScrollSpeed(y: number, { top, bottom }: { readonly top: number; readonly bottom: number }): number {
  const distance = y < top + reach ? y - (top + reach) : Math.max(y - (bottom - reach), 0)
  return Math.sign(distance) * Math.min(fastest, Math.abs(distance) / 3)
}

/** Scrolls at the speed it was last told, until told 0. */
export function createEdgeScroller(scrollBy: (distance: number) => void) {
  let speed = 0
  let frame: number | undefined
  const run = () => {
    scrollBy(speed)
    frame = requestAnimationFrame(run)
  }
  return (next: number) => {
    speed = next
    if (speed !== 0) frame ??= requestAnimationFrame(run)
    else if (frame !== undefined) {
      cancelAnimationFrame(frame)
      frame = undefined
    }
  }
}
