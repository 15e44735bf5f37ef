import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { Setup } from '../../setups/Setup'
import { pagePadding } from '../../setups/usualSetup'
import { blockSize } from '../pictures/pictureSizes'

/**
 * Brings a design into view as its setup wants it. `onePage` is for those of whose pages only one is shown. Once something else
 * is to be seen, this is no longer `isWanted`.
 */
export async function fitSetup(
  engine: TrelvoEngine,
  { shows, padding, showsRoomForPage, scene: { backdropOf } }: Setup,
  page: BlockId,
  onePage: boolean,
  isWanted: () => boolean,
): Promise<void> {
  const { block, editor, scene, element } = engine
  const zoomTo = async (id: BlockId | undefined, free = padding) => {
    if (id === undefined || !blockSize(block, id)) return
    if (element?.clientWidth) await scene.zoomToBlock(id, { padding: free })
    // Before its canvas is on the page: the first picture is to show the design as it stays.
    else scene.enableZoomAutoFit(id, 'Both', free.left, free.top, free.right, free.bottom)
  }
  if (shows === 'page') return zoomTo(backdropOf?.(engine, scene.getPages().indexOf(page)) ?? page)
  if (onePage) return zoomTo(page, pagePadding)
  if (shows === 'scene') return zoomTo(scene.get() ?? undefined)

  const [stack] = block.findByType('stack')
  if (stack === undefined) return
  // An open panel lies over the canvas.
  const { left, right } = editor.getSafeAreaInsets()
  const width = (element?.clientWidth ?? 900) - left - right
  const room = showsRoomForPage ? width / (scene.getPages().length + 1) : 0
  const free = { ...padding, right: Math.max(padding.right, room) }
  const before = blockSize(block, stack)
  await zoomTo(stack, free)
  // It may get its size only while it is being looked at.
  if (isWanted() && !dequal(blockSize(block, stack), before)) await zoomTo(stack, free)
}
