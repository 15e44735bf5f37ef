/*
 * Draws the crop mode over the canvas, and nothing when no picture is being cropped. The faint
 * part outside the frame comes first, so that the outlines and then the handles lie on top of it.
 * Places and sizes come from the same lookup that the pointer input uses.
 */
import { outlineOf, type Painting, paintColor } from '../../drawing'
import type { Engine } from '../../Engine'
import { cornersOf, flat, mapPoint } from '../../geometry'
import { cornersIn, frameOfOne } from '../../input'
import { Pen } from '../../overlays/Pen'
import { drawHandle } from '../../overlays/selectionOverlay'
import { cropHandles } from './cropHandles'
import { type CroppedPicture, findCroppedPicture } from './croppedPicture'

/** Shows what of a picture lies outside its frame, and the handles of both. */
export function drawCropping(engine: Engine, painting: Painting): void {
  const cropped = findCroppedPicture(engine)
  if (!cropped) return
  const { blocks, kit, sceneToCanvas, settings, viewpoint } = engine
  const pen = new Pen(painting, viewpoint.pixelRatio)
  const color = paintColor(kit, blocks, settings.get('highlightColor'))
  // Only the corners are mapped, not the canvas, so the outline turns and grows with the picture
  // while its line and dashes keep their width.
  const corners = cornersOf({ x: 0, y: 0, ...cropped.shown }).map((corner) => mapPoint(cropped.pictureToCanvas, corner))
  drawOutside(engine, painting, cropped)
  pen.outline(corners, color, 1, [4, 4])
  const frame = frameOfOne(engine, cropped.block)
  pen.outline(cornersIn(frame, sceneToCanvas), color, 1.5)
  for (const handle of cropHandles(engine, cropped, frame)) {
    if (handle.action !== 'scale') drawHandle(pen, handle, frame, sceneToCanvas, color)
    else {
      // The smaller disc on top leaves a white ring of 2 around the colour.
      pen.disc(handle.place, 6.5, [1, 1, 1, 1])
      pen.disc(handle.place, 4.5, color)
    }
  }
}

function drawOutside({ blocks }: Engine, painting: Painting, cropped: CroppedPicture): void {
  const { canvas, kit, own, painters } = painting
  const { block, frame, shown, frameToCanvas, pictureToFrame } = cropped
  const fill = blocks.get(block.values.fill)
  // The painter is given the frame's size, so the drawing below happens in the frame's
  // coordinates. Without a shader only the faint part is left out; outlines and handles still
  // appear.
  const shader = fill && painters.fills.get(fill.type.name)?.(painting, fill, block, frame)
  if (!shader) return
  const paint = own(new kit.Paint())
  paint.setAntiAlias(true)
  paint.setShader(own(shader))
  paint.setAlphaf(0.35)
  canvas.save()
  canvas.concat(flat(frameToCanvas))
  const outline = outlineOf(kit, blocks, block, frame)
  // Cuts the block's own shape out, so that the faint picture does not cover the one inside it.
  // The clip lasts until `restore`.
  if (outline) canvas.clipPath(own(outline), kit.ClipOp.Difference, true)
  const corners = cornersOf({ x: 0, y: 0, ...shown }).flatMap((corner) => {
    const { x, y } = mapPoint(pictureToFrame, corner)
    return [x, y]
  })
  canvas.drawPath(own(new kit.PathBuilder().addPolygon(corners, true).detachAndDelete()), paint)
  canvas.restore()
}
