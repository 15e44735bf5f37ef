import type { ExportFacts } from 'renderer/bridge'
import type { EditorController } from '../controller/EditorController'

/** What the host may say about a file before it is made. */
export function exportFacts(editor: EditorController): ExportFacts {
  const { block, scene } = editor.engine
  const pages = editor.pages()
  const sizes = pages.map((page) => ({ width: block.getWidth(page), height: block.getHeight(page) }))
  const isVideo = pages.length > 0 && scene.getMode() === 'Video'
  const index = Math.max(0, editor.pageIndex())
  return {
    pageCount: pages.length,
    sizeCount: new Set(sizes.map(({ width, height }) => `${width}×${height}`)).size,
    mediaType: isVideo ? 'video' : 'image',
    ...sizes[index],
    ...(isVideo && { seconds: block.getDuration(pages[index]!) }),
  }
}
