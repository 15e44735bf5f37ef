/** Pixels, and as many milliseconds of an animation that stands still. */
const reach = 1e5

const moves = new WeakMap<Element, readonly Animation[]>()

/**
 * Moves an element that follows the picture frame by frame, as `transform` would. To set an animation to another time costs the browser
 * less than a changed style. With `will-change: transform` it doesn't put the page's layers together either.
 */
export function moveTo(element: Element, x: number, y: number): void {
  const [across, down] = moves.get(element) ?? startMoves(element)
  wind(across!, reach + x)
  wind(down!, reach + y)
}

/** To set the time that it has already takes as long as any other. */
function wind(animation: Animation, time: number): void {
  if (animation.currentTime !== time) animation.currentTime = time
}

function startMoves(element: Element): readonly Animation[] {
  const started = ['translateX', 'translateY'].map((way) => {
    const transform = [`${way}(${-reach}px)`, `${way}(${reach}px)`]
    const animation = element.animate({ transform }, { duration: 2 * reach, composite: 'add' })
    animation.pause()
    return animation
  })
  moves.set(element, started)
  return started
}
