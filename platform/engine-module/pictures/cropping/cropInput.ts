/*
 * Turns presses and hovers on the canvas into the gestures of cropping. Each event looks up the
 * cropped picture anew, so no state is kept between them. A press tries the handles first, then
 * the frame, then the rest of the picture, and answers with a drag that starts from the place of
 * the press.
 */
import type { Vec2 } from 'editor-kit/module'
import type { Engine } from '../../Engine'
import { invert, type Matrix, mapPoint, type Size } from '../../geometry'
import {
  cornersIn,
  cursor,
  cursorOf,
  type Drag,
  frameOfOne,
  type Handle,
  handleAt,
  type ModeInput,
  type Pointer,
  resizeSelection,
  type SelectionFrame,
} from '../../input'
import { cropHandles } from './cropHandles'
import { type CroppedPicture, findCroppedPicture } from './croppedPicture'
import { movePicture, scalePicture, turnPicture } from './movePicture'

/** Moves, scales and turns a picture in its frame, and pulls the frame over the picture. */
export function cropInput(engine: Engine): ModeInput {
  const { hands, modes, viewpoint } = engine

  // The handles come from the same function that the overlay draws them with, so what is seen is
  // what can be grabbed. The frame is handed on with the handle because resizing and the cursor
  // need it too.
  const grabbedAt = (cropped: CroppedPicture, { place, isTouch }: Pointer) => {
    const frame = frameOfOne(engine, cropped.block)
    const handles = cropHandles(engine, cropped, frame)
    const { pixelRatio } = viewpoint
    const handle = handleAt(handles, cornersIn(frame, engine.sceneToCanvas), place, { pixelRatio, isTouch })
    return handle && { handle, frame }
  }

  const dragHandle = (
    { block }: CroppedPicture,
    { handle, frame }: { readonly handle: Handle; readonly frame: SelectionFrame },
    start: Pointer,
  ): Drag => {
    // Turning and scaling change only the crop and work in scene coordinates; what is left is
    // `resize`, which changes the frame itself.
    if (handle.action === 'rotate') return turnPicture(engine, block, start.scene)
    if (handle.action === 'scale') return scalePicture(handle.side)(engine, block, start.scene)
    return resizeSelection(engine, [block], handle, { frame, start, feedback: hands.feedback, isCropping: true })
  }

  return {
    press(pointer) {
      const cropped = findCroppedPicture(engine)
      if (!cropped) return undefined
      const grabbed = grabbedAt(cropped, pointer)
      // Handles go before the areas: those of the frame lie on its edge, which counts as inside,
      // so a press there would otherwise move the picture.
      if (grabbed) return { isHandle: true, drag: (start) => dragHandle(cropped, grabbed, start) }
      const drag = (start: Pointer) => movePicture(engine, cropped.block, start.scene)
      if (isInside(pointer.place, cropped.frame, cropped.frameToCanvas)) return { drag }
      // Outside its frame the picture can still be taken hold of, but a click there means what lies below.
      if (isInside(pointer.place, cropped.shown, cropped.pictureToCanvas))
        return { drag, click: () => modes.set('Transform') }
      return undefined
    },
    hover(pointer) {
      const cropped = pointer && findCroppedPicture(engine)
      if (!cropped) return cursor('Arrow')
      const grabbed = grabbedAt(cropped, pointer)
      if (grabbed) return cursorOf(grabbed.handle, grabbed.frame)
      return cursor(isInside(pointer.place, cropped.shown, cropped.pictureToCanvas) ? 'Move' : 'Arrow')
    },
  }
}

/**
 * Takes the place back into the rectangle's own coordinates, so that a turned rectangle is tested
 * like an upright one. Edges count as inside: with a width of 400, x = 400 is in and 401 is out. A
 * matrix without an inverse gives -1, which is outside.
 */
function isInside(place: Vec2, { width, height }: Size, toCanvas: Matrix): boolean {
  const inverse = invert(toCanvas)
  const { x, y } = inverse ? mapPoint(inverse, place) : { x: -1, y: -1 }
  return x >= 0 && y >= 0 && x <= width && y <= height
}
