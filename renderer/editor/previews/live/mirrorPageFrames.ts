import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { mapCanvasRect } from './mapCanvasRect'

/** Copies the page from the editor's canvas into `target` after every engine update, until the returned function is called. */
export function mirrorPageFrames(engine: TrelvoEngine, page: BlockId, target: HTMLCanvasElement): () => void {
  const { element, block } = engine
  const source = element?.getInternalCanvas()
  const context = target.getContext('2d')
  if (!element || !source || !context) return () => {}
  const end = engine.addPostUpdateCallback(() => {
    // Outlines and handles of a selection would be copied, too. And a page may end or go while it plays.
    if (!block.isValid(page) || !block.isPlaying(page) || block.findAllSelected().length > 0) return
    const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([page])
    const box = { width: element.clientWidth, height: element.clientHeight }
    const region = mapCanvasRect({ x, y, width, height }, box, source)
    if (!region) return
    if (target.width !== region.width) target.width = region.width
    if (target.height !== region.height) target.height = region.height
    const size = [region.width, region.height] as const
    context.drawImage(source, region.x, region.y, ...size, 0, 0, ...size)
  })
  // It may be called by what runs in the same update.
  return () => queueMicrotask(end)
}
