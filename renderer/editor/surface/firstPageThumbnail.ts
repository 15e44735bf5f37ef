/*
 * Draws the first page as a picture and encodes its bytes as a PNG data address, failing when
 * there is no page or no options for it.
 */
import { exportBlockFrozen } from '../canvas/pictures/frozenFrame'
import { previewOptions } from '../canvas/pictures/pictureSizes'
import type { EditorController } from '../controller/EditorController'
import { bytesToDataUrl } from '../resources/resourceToDataUrl'

const side = 480

/** A PNG as a data address, no larger than a tile needs it. */
export async function firstPageThumbnail(controller: EditorController): Promise<string> {
  const { engine, noteRendering } = controller
  const [page] = controller.pages()
  // A design without pages leaves `page` undefined, which must not reach `previewOptions`.
  const options = page === undefined ? null : previewOptions(engine.block, page, side)
  if (page === undefined || !options) throw new Error('There is no page to preview.')
  const picture = await exportBlockFrozen(engine, page, options, { during: noteRendering })
  return bytesToDataUrl(new Uint8Array(await picture.arrayBuffer()), 'image/png')
}
