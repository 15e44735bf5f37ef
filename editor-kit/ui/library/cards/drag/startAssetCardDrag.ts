import { type AssetDragGhost, createAssetDragGhost } from './createAssetDragGhost'
import { type Point, SyntheticDrag } from './SyntheticDrag'

/** Milliseconds that a finger rests before it drags, and the pixels by which it may stray meanwhile: else it scrolls. */
const pressTime = 300
const tolerance = 10

/** The press that ends a drag is no click on what lies below. Often none follows, and the next press or key is meant. */
function swallowNextClick(): void {
  const done = new AbortController()
  const options = { capture: true, signal: done.signal }
  for (const next of ['pointerdown', 'keydown']) window.addEventListener(next, () => done.abort(), options)
  window.addEventListener(
    'click',
    (event) => {
      event.stopImmediatePropagation()
      event.preventDefault()
      done.abort()
    },
    options,
  )
}

/**
 * Drags an asset's card with a finger, for which browsers have no drags of their own: after a longer press, all receivers get the
 * events that a mouse would cause. Gives what ends it.
 */
export function startAssetCardDrag({
  card,
  pointerId,
  clientX,
  clientY,
  ghostImageURL,
  onDragStart,
}: Point & {
  readonly card: HTMLElement
  readonly pointerId: number
  readonly ghostImageURL?: string
  readonly onDragStart?: () => void
}): (() => void) | undefined {
  if (typeof DragEvent === 'undefined' || typeof DataTransfer === 'undefined') return undefined
  const start: Point = { clientX, clientY }
  const listeners = new AbortController()
  /** Both are there once the finger has rested long enough. */
  let drag: SyntheticDrag | undefined
  let ghost: AssetDragGhost | undefined
  let isOver = false

  const finish = (end?: (drag: SyntheticDrag) => void) => {
    if (isOver) return
    isOver = true
    clearTimeout(timer)
    listeners.abort()
    if (!ghost || !drag) return
    ghost.remove()
    end?.(drag)
    swallowNextClick()
  }
  const cancel = (at: Point) => finish((begun) => begun.cancel(at))
  const lift = (at: Point) => finish((begun) => begun.drop(at))

  const begin = () => {
    drag = new SyntheticDrag(card)
    if (!drag.start(start)) return finish()
    ghost = createAssetDragGhost({ imageURL: ghostImageURL, styleSource: card })
    ghost.moveTo(clientX, clientY)
    onDragStart?.()
  }
  const timer = setTimeout(begin, pressTime)

  const move = (at: Point) => {
    if (ghost && drag) {
      ghost.moveTo(at.clientX, at.clientY)
      drag.move(at)
    } else if (Math.hypot(at.clientX - clientX, at.clientY - clientY) > tolerance) finish()
  }

  const listen = <Type extends keyof WindowEventMap>(
    on: Window | HTMLElement,
    type: Type,
    listener: (event: WindowEventMap[Type]) => void,
    options: AddEventListenerOptions = {},
  ) => on.addEventListener(type, listener as EventListener, { ...options, signal: listeners.signal })
  const own = (act: (event: PointerEvent) => void) => (event: PointerEvent) => {
    if (event.pointerId === pointerId) act(event)
  }
  const preventWhileDragging = (event: Event) => {
    if (ghost) event.preventDefault()
  }

  listen(window, 'pointermove', own(move))
  listen(window, 'pointerup', own(lift))
  listen(window, 'pointercancel', own(cancel))
  listen(card, 'touchend', ({ changedTouches: [touch] }) => lift(touch ?? start))
  listen(card, 'touchcancel', () => cancel(start))
  listen(card, 'dragstart', (event) => {
    // A drag of the browser's own, where there is one after all.
    if (drag?.owns(event)) return
    if (ghost) event.preventDefault()
    else finish()
  })
  for (const place of [window, card]) {
    listen(place, 'touchmove', preventWhileDragging, { passive: false })
    listen(place, 'contextmenu', preventWhileDragging, { capture: place === window })
  }
  return () => cancel(start)
}
