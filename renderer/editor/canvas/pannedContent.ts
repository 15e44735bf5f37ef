import type { SetupId } from 'configurations'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import type { ScreenBox } from './spacePan'

/** Their pages are seen side by side. Of the others, each is looked at alone. */
const showsAllPages: readonly SetupId[] = [
  'store-listing',
  'horizontal-stack',
  'vertical-stack',
  'two-sides',
  'product-mockup',
  'multi-resolution',
]

/** Design units between the pages of a stack. */
const stackGap = 120

/** Where there is something to see, on screen. A row of stories has room for one more. */
export function pannedContent({ block, scene }: TrelvoEngine, setup: SetupId, pages: readonly BlockId[]): ScreenBox {
  const current = scene.get() === null ? null : scene.getCurrentPage()
  const blocks = showsAllPages.includes(setup) ? [...pages] : current === null ? [] : [current]
  const last = blocks.at(-1)
  if (last === undefined) return [0, 0, 0, 0]
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH(blocks) as [number, number, number, number]
  if (setup !== 'horizontal-stack') return [x, y, width, height]
  const lastWidth = block.getScreenSpaceBoundingBoxXYWH([last])[2]!
  const room = lastWidth + (stackGap * lastWidth) / block.getWidth(last)
  return [x, y, width + (Number.isFinite(room) ? room : 0), height]
}

/** Starts the page in view or halts it. One that has come to its end begins anew. */
export function togglePlayback({ block, scene }: TrelvoEngine): void {
  const page = scene.get() === null ? null : scene.getCurrentPage()
  if (page === null) return
  const isPlaying = block.isPlaying(page)
  if (!isPlaying && block.getPlaybackTime(page) >= block.getDuration(page)) block.setPlaybackTime(page, 0)
  block.setPlaying(page, !isPlaying)
}
