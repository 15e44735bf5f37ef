import type { BlockId } from 'editor-kit/module'
import type { ExportFacts, PrintMarks } from 'renderer/bridge'
import type { EditorController } from '../controller/EditorController'
import { pageToExport } from './pageToExport'

/** What the host may say about a file before it is made. */
export function exportFacts(editor: EditorController): ExportFacts {
  const { block, scene } = editor.engine
  const pages = editor.pages()
  const sizeOf = (page: BlockId) => ({ width: block.getWidth(page), height: block.getHeight(page) })
  const isVideo = pages.length > 0 && scene.getMode() === 'Video'
  const shown = pageToExport(editor)
  return {
    pageCount: pages.length,
    sizeCount: new Set(pages.map((page) => Object.values(sizeOf(page)).join('×'))).size,
    mediaType: isVideo ? 'video' : 'image',
    ...(shown !== undefined && sizeOf(shown)),
    ...(shown !== undefined && isVideo && { seconds: block.getDuration(shown) }),
  }
}

/** They are the editor's, and stored nowhere. */
export function printMarks({ sdk }: EditorController): PrintMarks | undefined {
  const marks = sdk.utils.getPrintMarkExportOptions()
  return marks.exportPdfWithCropMarks || marks.exportPdfWithRegistrationMarks ? marks : undefined
}
