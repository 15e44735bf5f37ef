/*
 * Wires an element's events to the engine and hands back one object to steer and undo that wiring.
 * Pointer, touch, wheel, drop, cursor and text input listen on the element that takes the events,
 * while the loss of the graphics context is watched on the canvas itself. Most attachments yield a
 * function that undoes them, and these are gathered in one list for `detach`.
 */
import type { NativeEngine } from 'editor-kit/module'
import { attachDragPreview } from '../drag-preview/attachDragPreview'
import { attachAssetDrop } from '../input/attachAssetDrop'
import { attachCanvasCursor } from '../input/attachCanvasCursor'
import { attachPointerInput } from '../input/attachPointerInput'
import { attachTouchInput } from '../input/gestures/attachTouchInput'
import type { WheelInput } from '../input/WheelInput'
import type { TrelvoEngine } from '../TrelvoEngine'
import { attachInlineTextInput } from '../text-input/attachInlineTextInput'
import { watchCanvasPixelSize } from './watchCanvasPixelSize'
import { watchWebGLContextLoss } from './watchWebGLContextLoss'

/** Everything through which a person reaches the engine on its canvas. */
export interface CanvasInputs {
  readonly syncDragPreview: () => void
  readonly isTyping: () => boolean
  readonly focusTextInput: () => void
  readonly setTextInputLabel: (label: string) => void
  readonly detach: () => void
}

interface InputTarget {
  /** Takes the events: the engine's own element, or the canvas that it was given. */
  readonly element: HTMLElement
  readonly canvas: HTMLCanvasElement
}

/**
 * `update.afterResize` already runs once before this returns, because `watchCanvasPixelSize` tells
 * the size at once. The caller's callback therefore can't count on having the returned inputs yet.
 */
export function attachCanvasInputs(
  { element, canvas }: InputTarget,
  native: NativeEngine,
  { block, editor, _legacyApi: internal }: Pick<TrelvoEngine, 'block' | 'editor' | '_legacyApi'>,
  wheel: WheelInput,
  update: { readonly withoutDrawing: () => void; readonly afterResize: () => void },
): CanvasInputs {
  const dragPreview = attachDragPreview(element, native, { block, editor })
  const textInput = attachInlineTextInput({
    target: element,
    internal,
    engine: native,
    editor,
    update: update.withoutDrawing,
  })
  // The order matters twice: attachments further down start later, and `detach` walks the list
  // from its end, so the drag preview goes last.
  const detachers = [
    dragPreview.dispose,
    attachPointerInput(element, internal, update.withoutDrawing),
    attachAssetDrop(element, internal),
    wheel.initialize(element),
    textInput.dispose,
    attachCanvasCursor(element, editor),
    attachTouchInput(element, internal, native),
    watchWebGLContextLoss(canvas, native, () => {
      // Setting any size resets the canvas, so that the next update draws afresh.
      canvas.width = Number(canvas.width)
    }),
    watchCanvasPixelSize(element, update.afterResize),
  ]
  return {
    syncDragPreview: dragPreview.sync,
    isTyping: textInput.isTyping,
    focusTextInput: textInput.focus,
    setTextInputLabel: textInput.setLabel,
    detach() {
      // `reverse` turns the list itself around rather than a copy.
      for (const detach of detachers.reverse()) detach()
    },
  }
}
