/*
 * Decides whether a picture is being cropped, and gathers its sizes and matrices for the input and
 * the overlay. The result holds for the moment of the call, so callers ask again for each event
 * and each drawing.
 */
import { selectedBlocks } from '../../blocks'
import { isPage } from '../../canvas'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { type Matrix, multiply, type Size } from '../../geometry'
import { hasPicture, pictureMap } from '../../placement'

/** The picture that a person is moving about in its frame. */
export interface CroppedPicture {
  readonly block: Block
  readonly frame: Size
  /** As large as it is shown, in design units. */
  readonly shown: Size
  readonly pictureToFrame: Matrix
  /** To device pixels. */
  readonly pictureToCanvas: Matrix
  readonly frameToCanvas: Matrix
}

export function findCroppedPicture(engine: Engine): CroppedPicture | undefined {
  const { blocks, geometry, modes, permissions, sceneToCanvas, settings } = engine
  // A second selected block is taken out only to refuse it: cropping works on exactly one. In
  // other modes the empty list leaves `block` undefined.
  const [block, another] = modes.canvas === 'Crop' ? selectedBlocks(blocks) : []
  if (!block || another || !hasPicture(engine, block) || !permissions.allows(block, 'layer/crop')) return undefined
  if (isPage(block) && !settings.get('page/allowCropInteraction')) return undefined
  const { shown, map } = pictureMap(engine, block)
  // The right-hand matrix applies first: from the frame to the scene, then to the canvas.
  const frameToCanvas = multiply(sceneToCanvas, geometry.toScene(block))
  return {
    block,
    frame: geometry.size(block),
    shown,
    pictureToFrame: map,
    pictureToCanvas: multiply(frameToCanvas, map),
    frameToCanvas,
  }
}
