/*
 * Lets four recognizers follow the same element side by side, each deciding for itself whether its
 * gesture is on. Their records are converted to canvas pixels and become commands. Handlers and
 * element listeners end up in one list of removers, so a single call detaches them all.
 */
import type { NativeEngine } from 'editor-kit/module'
import type { InternalAPI } from '../../internal/InternalAPI'
import { TouchPointerGesture } from './TouchPointerGesture'
import { toCanvasPixels } from './toCanvasPixels'
import { PanGesture, PinchGesture, RotateGesture } from './twoFingerGestures'

/** Sends what fingers do on the canvas to the engine: one as a mouse, two as pan, pinch and rotation. */
export function attachTouchInput(
  element: HTMLElement,
  internal: Pick<InternalAPI, 'execute'>,
  engine: Pick<NativeEngine, 'update'>,
): () => void {
  const pointer = new TouchPointerGesture()
  const pan = new PanGesture()
  const pinch = new PinchGesture()
  const rotate = new RotateGesture()
  // The pointer listens first, so a cancelled touch releases the mouse button before pan, pinch
  // and rotation end.
  const removers = [
    pointer.addListener((record) => {
      const converted = toCanvasPixels(element, record)
      // Only presses and releases have a button; they are followed by an engine update at once,
      // while moves are not.
      if (!('button' in converted)) return void internal.execute('ozm/inputs/mousemove', converted)
      void internal.execute('ozm/inputs/mousebutton', converted)
      engine.update()
    }),
    pan.addListener((gesture) => void internal.execute('ozm/inputs/touchpan', toCanvasPixels(element, gesture))),
    pinch.addListener((gesture) => void internal.execute('ozm/inputs/touchpinch', toCanvasPixels(element, gesture))),
    rotate.addListener((gesture) => void internal.execute('ozm/inputs/touchrotate', toCanvasPixels(element, gesture))),
    ...[pointer, pan, pinch, rotate].map((gesture) => gesture.listen(element)),
  ]
  return () => {
    for (const remove of removers) remove()
  }
}
