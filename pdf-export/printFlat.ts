import { unitsPerInch } from 'basics/geometry'
import type { BlockId } from 'editor-kit/module'
import type { PrintedEngine } from './exportPDFX'

/** Pixels to the inch below which prints look coarse. */
const leastResolution = 300

/**
 * Exports a block as a picture of itself on white: the engine flattens what lets something through for inks alone, but a press for
 * the colours of screens may know no transparency either.
 */
export async function printFlat(
  { block, scene }: PrintedEngine,
  id: BlockId,
  print: (block: BlockId) => Promise<Uint8Array>,
): Promise<Uint8Array> {
  const [width, height] = [block.getFrameWidth(id), block.getFrameHeight(id)]
  // biome-ignore lint/style/noNonNullAssertion: what is printed stands in a scene
  const dpi = block.getFloat(scene.get()!, 'scene/dpi')
  const scale = Math.max(dpi, leastResolution) / unitsPerInch(scene.getDesignUnit(), dpi)
  const size = { targetWidth: width * scale, targetHeight: height * scale }
  const photo = URL.createObjectURL(await block.export(id, { mimeType: 'image/jpeg', jpegQuality: 1, ...size }))
  const picture = block.create('graphic')
  try {
    block.setShape(picture, block.createShape('rect'))
    const fill = block.createFill('image')
    block.setString(fill, 'fill/image/imageFileURI', photo)
    block.setFill(picture, fill)
    block.setWidth(picture, width)
    block.setHeight(picture, height)
    return await print(picture)
  } finally {
    block.destroy(picture)
    URL.revokeObjectURL(photo)
  }
}
