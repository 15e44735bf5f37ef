import type { Point } from 'basics/geometry'
import { invoke, type WindowDragPhase } from 'renderer/bridge'

/** Two presses this close in time and place are a double press. */
const windowDragClickSlop = { ms: 500, px: 4 }

const titleZone = 40
const scrollbarWidth = 16

const interactiveRoles = [
  'button',
  'link',
  'tab',
  'menuitem',
  'menuitemradio',
  'menuitemcheckbox',
  'option',
  'slider',
  'switch',
  'checkbox',
  'radio',
  'textbox',
  'combobox',
  'separator',
]

/** On and inside of these a press means the thing itself, never the window. */
const interactiveSelector = [
  'a[href]',
  'button',
  'input',
  'textarea',
  'select',
  'option',
  'label',
  'summary',
  'canvas',
  'video',
  'audio',
  'iframe',
  '[contenteditable]:not([contenteditable="false"])',
  '[draggable="true"]',
  '[tabindex]:not([tabindex="-1"])',
  ...interactiveRoles.map((role) => `[role="${role}"]`),
].join(',')

/** The elements that an event passes, innermost first, through shadow roots too. */
const composedElements = (event: Event): Element[] =>
  event.composedPath().filter((target): target is Element => target instanceof Element)

function isOnScrollbar(element: Element, { clientX, clientY }: Pick<PointerEvent, 'clientX' | 'clientY'>): boolean {
  const { overflowX, overflowY } = getComputedStyle(element)
  const { right, bottom } = element.getBoundingClientRect()
  const scrolls = (overflow: string) => /auto|scroll|overlay/.test(overflow)
  const scrollsDown = scrolls(overflowY) && element.scrollHeight > element.clientHeight
  const scrollsAcross = scrolls(overflowX) && element.scrollWidth > element.clientWidth
  return (scrollsDown && clientX >= right - scrollbarWidth) || (scrollsAcross && clientY >= bottom - scrollbarWidth)
}

/** Whether a press takes hold of the window: in its upper edge, or where `--window-drag` says so. */
function isWindowDragStart(event: PointerEvent): boolean {
  if (event.defaultPrevented || event.button !== 0) return false
  const path = composedElements(event)
  const [innermost] = path
  if (!innermost || path.some((element) => element.matches(interactiveSelector))) return false
  if (isOnScrollbar(innermost, event)) return false
  if (event.clientY < titleZone) return true
  for (const element of path) {
    const marker = getComputedStyle(element).getPropertyValue('--window-drag').trim()
    if (marker === 'drag' || (marker === 'gutter' && element === innermost)) return true
    if (marker === 'no-drag') return false
  }
  return false
}

/** Tells the host how the frameless window is dragged. Returns what takes the handlers away again. */
function attachWindowDrag(
  element: Document | HTMLElement,
  startsDrag: (event: PointerEvent) => boolean,
  captureElement: (event: PointerEvent) => Element | undefined,
): () => void {
  let captured: Element | undefined
  let frame: number | undefined
  let latest: Point = { x: 0, y: 0 }
  let moved = false
  let lastPress: (Point & { readonly time: number }) | undefined

  const report = (phase: WindowDragPhase, { x, y }: Point) => {
    // The drag goes on whether or not the host could follow.
    invoke('windowDrag', { phase, x, y }).catch(() => {})
  }
  const screenPoint = ({ screenX, screenY }: PointerEvent): Point => ({ x: screenX, y: screenY })

  const press = (event: PointerEvent) => {
    if (captured || event.button !== 0 || !startsDrag(event)) return
    event.preventDefault()
    const point = screenPoint(event)
    const isDouble =
      !!lastPress && !moved && isNear(lastPress, point) && event.timeStamp - lastPress.time < windowDragClickSlop.ms
    moved = false
    lastPress = isDouble ? undefined : { ...point, time: event.timeStamp }
    if (isDouble) return report('zoom', point)
    captured = captureElement(event)
    captured?.setPointerCapture(event.pointerId)
    report('start', point)
  }

  const flushMove = () => {
    if (frame === undefined) return
    cancelAnimationFrame(frame)
    frame = undefined
    report('move', latest)
  }

  const move = (event: PointerEvent) => {
    if (!captured) return
    if (!(event.buttons & 1)) return end(event)
    latest = screenPoint(event)
    moved = true
    frame ??= requestAnimationFrame(flushMove)
  }

  const end = (event: PointerEvent) => {
    if (!captured) return
    const element = captured
    captured = undefined
    flushMove()
    if (element.hasPointerCapture(event.pointerId)) element.releasePointerCapture(event.pointerId)
    report('end', screenPoint(event))
  }

  const handlers = {
    pointerdown: press,
    pointermove: move,
    pointerup: end,
    pointercancel: end,
    lostpointercapture: end,
  }
  const names = Object.keys(handlers) as (keyof typeof handlers)[]
  for (const name of names) element.addEventListener(name, handlers[name] as EventListener)
  return () => {
    for (const name of names) element.removeEventListener(name, handlers[name] as EventListener)
    if (frame !== undefined) cancelAnimationFrame(frame)
  }
}

const isNear = (a: Point, b: Point): boolean =>
  Math.abs(a.x - b.x) <= windowDragClickSlop.px && Math.abs(a.y - b.y) <= windowDragClickSlop.px

export const installWindowDrag = (root: Document = document): (() => void) =>
  attachWindowDrag(root, isWindowDragStart, (event) => composedElements(event)[0])

/** Makes the whole element a handle of the window. */
export const makeWindowDragStrip = (element: HTMLElement): (() => void) =>
  attachWindowDrag(
    element,
    () => true,
    () => element,
  )

/** As a `ref`: the element drags the window as long as it is there. */
export const chatDragStripRef = (element: HTMLElement | null): (() => void) | undefined =>
  element ? makeWindowDragStrip(element) : undefined
