import { type AssetDragGhost, createAssetDragGhost } from './createAssetDragGhost'

interface Point {
  readonly clientX: number
  readonly clientY: number
}

/** Milliseconds that a finger rests before it drags, and the pixels by which it may stray meanwhile: else it scrolls. */
const pressTime = 300
const tolerance = 10

/** Sends a drag event as the browser would, and says whether a handler has prevented it. */
function dispatchSyntheticDrag(
  target: EventTarget,
  type: string,
  dataTransfer: DataTransfer,
  { clientX, clientY }: Point,
): boolean {
  const settings = { bubbles: true, cancelable: true, composed: true, dataTransfer, clientX, clientY }
  return !target.dispatchEvent(new DragEvent(type, settings))
}

/** The press that ends a drag is no click on what lies below. */
function swallowNextClick(): void {
  const done = new AbortController()
  const options = { capture: true, signal: done.signal }
  window.addEventListener('pointerdown', () => done.abort(), options)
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
  let data: DataTransfer | undefined
  let ghost: AssetDragGhost | undefined
  let target: Element | null = null
  let accepts = false
  let isOver = false

  const finish = (isDropped: boolean, at: Point) => {
    if (isOver) return
    isOver = true
    clearTimeout(timer)
    listeners.abort()
    ghost?.remove()
    if (!ghost || !data) return
    if (!isDropped && target) dispatchSyntheticDrag(target, 'dragleave', data, at)
    data.dropEffect = isDropped ? 'copy' : 'none'
    dispatchSyntheticDrag(card.isConnected ? card : document, 'dragend', data, at)
    swallowNextClick()
  }

  const begin = () => {
    data = new DataTransfer()
    if (dispatchSyntheticDrag(card, 'dragstart', data, start)) return finish(false, start)
    ghost = createAssetDragGhost({ imageURL: ghostImageURL, styleSource: card })
    ghost.moveTo(clientX, clientY)
    onDragStart?.()
  }
  const timer = setTimeout(begin, pressTime)

  const move = (at: Point) => {
    if (!ghost || !data) {
      if (Math.hypot(at.clientX - clientX, at.clientY - clientY) > tolerance) finish(false, at)
      return
    }
    ghost.moveTo(at.clientX, at.clientY)
    const root = card.getRootNode()
    const found = (root instanceof ShadowRoot ? root : document).elementFromPoint(at.clientX, at.clientY)
    if (found !== target) {
      if (target) dispatchSyntheticDrag(target, 'dragleave', data, at)
      if (found) dispatchSyntheticDrag(found, 'dragenter', data, at)
      target = found
    }
    accepts = target !== null && dispatchSyntheticDrag(target, 'dragover', data, at)
  }
  const lift = (at: Point) => {
    const isDropped = Boolean(accepts && target && data)
    if (isDropped) dispatchSyntheticDrag(target!, 'drop', data!, at)
    finish(isDropped, at)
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
  listen(
    window,
    'pointercancel',
    own((event) => finish(false, event)),
  )
  listen(card, 'touchend', ({ changedTouches: [touch] }) => lift(touch ?? start))
  listen(card, 'touchcancel', () => finish(false, start))
  listen(card, 'dragstart', (event) => {
    // A drag of the browser's own, where there is one after all.
    if (event.dataTransfer === data) return
    if (ghost) event.preventDefault()
    else finish(false, event)
  })
  for (const place of [window, card]) {
    listen(place, 'touchmove', preventWhileDragging, { passive: false })
    listen(place, 'contextmenu', preventWhileDragging, { capture: place === window })
  }
  return () => finish(false, start)
}
