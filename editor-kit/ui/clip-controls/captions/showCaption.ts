import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Selects a caption and shows the moment at which it is read. */
export function showCaption({ block, scene }: TrelvoEngine, caption: BlockId): void {
  // A field can get the focus while its caption is going.
  if (!block.isValid(caption)) return
  if (!block.isSelected(caption)) block.select(caption)
  const page = scene.getCurrentPage()
  if (page !== null) block.setPlaybackTime(page, block.getTimeOffset(caption))
}
