/*
 * Turns the pointer events of mouse and pen into engine commands; touch pointers are dropped
 * before a handler sees them. A press captures the pointer, so that moves and the release still
 * arrive when it is dragged off the element. The set of pressed buttons is shared: a release takes
 * its button out, and what is left when the capture is lost gets released then.
 */
import type { InternalAPI } from '../internal/InternalAPI'
import { listen } from './listen'
import { toCanvasInputEvent } from './toCanvasInputEvent'

/** The engine's number of a mouse button, which counts the secondary button before the middle one. */
const engineMouseButton = (button: number): number => [0, 2, 1][button] ?? 255

/** Sends what mouse and pen do on the canvas to the engine. Fingers have their own way, through gestures. */
export function attachPointerInput(
  element: HTMLElement,
  internal: Pick<InternalAPI, 'execute'>,
  afterRelease: () => void,
): () => void {
  const pressed = new Set<number>()

  const sendButton = (event: PointerEvent, button: number, state: 0 | 1, cancelled = false) => {
    void internal.execute('ozm/inputs/mousebutton', {
      ...toCanvasInputEvent(element, event),
      button: engineMouseButton(button),
      state,
      shiftIsHeld: event.shiftKey,
      commandIsHeld: event.metaKey || event.ctrlKey,
      altIsHeld: event.altKey,
      cancelled,
    })
  }
  const release = (event: PointerEvent, cancelled: boolean) => {
    // Forgotten first, so that giving up the capture doesn't report the release again.
    pressed.delete(event.button)
    if (element.hasPointerCapture(event.pointerId)) element.releasePointerCapture(event.pointerId)
    sendButton(event, event.button, 0, cancelled)
    afterRelease()
  }
  const unlessTouch = (handle: (event: PointerEvent) => void) => (event: PointerEvent) => {
    if (event.pointerType !== 'touch') handle(event)
  }

  const stopPointers = listen(element, {
    pointerdown: unlessTouch((event) => {
      pressed.add(event.button)
      element.setPointerCapture(event.pointerId)
      sendButton(event, event.button, 1)
    }),
    pointerup: unlessTouch((event) => release(event, false)),
    pointercancel: unlessTouch((event) => release(event, true)),
    pointermove: unlessTouch((event) => {
      void internal.execute('ozm/inputs/mousemove', toCanvasInputEvent(element, event))
    }),
    pointerleave: unlessTouch((event) => {
      // Going on to another element puts the pointer infinitely far away, so that it is over
      // nothing on the canvas. The position comes after the spread, because it has to replace the
      // real one.
      if (!event.relatedTarget) return
      const position = { x: Number.POSITIVE_INFINITY, y: Number.POSITIVE_INFINITY }
      void internal.execute('ozm/inputs/mousemove', { ...toCanvasInputEvent(element, event), position })
    }),
    lostpointercapture: unlessTouch((event) => {
      // The event doesn't say which buttons were down, so they come from the set. After an
      // ordinary release its button is no longer in there.
      for (const button of pressed) sendButton(event, button, 0)
      pressed.clear()
    }),
  })
  // Keeps the page from scrolling under the fingers. A passive listener couldn't prevent that, and
  // a scroll already under way sends moves that can't be cancelled.
  const stopScrolling = listen(
    element,
    {
      touchmove: (event) => {
        if (event.cancelable) event.preventDefault()
      },
    },
    { passive: false },
  )
  return () => {
    stopPointers()
    stopScrolling()
  }
}
