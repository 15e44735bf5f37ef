import type { Engine } from '../../Engine'
import { mapPoint, multiply } from '../../geometry'
import { belowFrame, corners, type Handle, placeIn, type SelectionFrame, sides } from '../../input'
import type { CroppedPicture } from './croppedPicture'

/** Screen pixels from the corners of the picture to their handles: they often lie on those of the frame. */
const away = 18

/** `resize` pulls the frame, `scale` a corner of the picture, and `rotate` turns the picture. */
export function cropHandles(
  { sceneToCanvas, settings, viewpoint }: Engine,
  { shown, pictureToCanvas }: CroppedPicture,
  frame: SelectionFrame,
): readonly Handle[] {
  const { pixelRatio } = viewpoint
  const toCanvas = multiply(sceneToCanvas, frame.toScene)
  const bottom = mapPoint(toCanvas, placeIn(frame.size, { x: 0, y: 1 }))
  const ofFrame = [...corners, ...sides].map((side): Handle => {
    return { action: 'resize', side, place: mapPoint(toCanvas, placeIn(frame.size, side)) }
  })
  const middle = mapPoint(pictureToCanvas, placeIn(shown, { x: 0, y: 0 }))
  const ofPicture = corners.map((side): Handle => {
    const corner = mapPoint(pictureToCanvas, placeIn(shown, side))
    const [x, y] = [corner.x - middle.x, corner.y - middle.y]
    const share = (away * pixelRatio) / (Math.hypot(x, y) || 1)
    return { action: 'scale', side, place: { x: corner.x + x * share, y: corner.y + y * share } }
  })
  return [
    ...(settings.get('controlGizmo/showCropHandles') ? ofFrame : []),
    ...(settings.get('controlGizmo/showCropScaleHandles') ? ofPicture : []),
    { action: 'rotate', side: { x: 0, y: 1 }, place: belowFrame(toCanvas, bottom, pixelRatio)(0) },
  ]
}
