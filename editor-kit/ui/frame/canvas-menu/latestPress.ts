/** In milliseconds. Whoever selects something by keys may have left the pointer anywhere. */
const recently = 1000

let latest = { x: 0, y: 0, at: Number.NEGATIVE_INFINITY }

const note = ({ clientX: x, clientY: y, timeStamp: at }: PointerEvent) => {
  latest = { x, y, at }
}
if (typeof document !== 'undefined')
  for (const type of ['pointerdown', 'pointerup'] as const) window.addEventListener(type, note, { capture: true })

/** Where the person has just pressed or let go, in the coordinates of an element. */
export function latestPressIn(element: Element | null) {
  if (!element || performance.now() - latest.at > recently) return undefined
  const { left, top } = element.getBoundingClientRect()
  return { x: latest.x - left, y: latest.y - top }
}
