/*
 * Reads what an export needs to know straight from the engine at each call, and keeps nothing
 * between calls.
 */
import type { BlockId } from 'editor-kit/module'
import type { ExportFacts, PrintMarks } from 'renderer/bridge'
import type { EditorController } from '../controller/EditorController'
import { pageToExport } from './pageToExport'

/** What the host may say about a file before it is made. */
export function exportFacts(controller: EditorController): ExportFacts {
  const { block, scene } = controller.engine
  const pages = controller.pages()
  const sizeOf = (page: BlockId) => ({ width: block.getWidth(page), height: block.getHeight(page) })
  const isVideo = pages.length > 0 && scene.getMode() === 'Video'
  const shown = pageToExport(controller)
  // Sizes are compared as text because a Set tells objects apart by identity: pages of 100×100,
  // 100×200 and 100×100 give a `sizeCount` of 2. Without a shown page the spreads add nothing, so
  // width, height and seconds are absent.
  return {
    pageCount: pages.length,
    sizeCount: new Set(pages.map((page) => Object.values(sizeOf(page)).join('×'))).size,
    mediaType: isVideo ? 'video' : 'image',
    ...(shown !== undefined && sizeOf(shown)),
    ...(shown !== undefined && isVideo && { seconds: block.getDuration(shown) }),
  }
}

/** They are the editor's, and stored nowhere. */
export function printMarks({ trelvo }: EditorController): PrintMarks | undefined {
  const marks = trelvo.utils.getPrintMarkExportOptions()
  return marks.exportPdfWithCropMarks || marks.exportPdfWithRegistrationMarks ? marks : undefined
}
