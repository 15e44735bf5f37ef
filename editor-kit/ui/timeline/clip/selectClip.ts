import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { KeyboardEvent } from 'react'

/** With Shift, a clip comes to the selection or leaves it. */
export function selectClip({ block }: Pick<TrelvoEngine, 'block'>, id: BlockId, withShift: boolean): void {
  const [selected, ...others] = block.findAllSelected()
  if (withShift) block.setSelected(id, !block.isSelected(id))
  else if (selected !== id || others.length > 0) block.select(id)
}

/** Keys count only on the clip itself, not on the buttons in it. */
export function onClipKeyDown(engine: Pick<TrelvoEngine, 'block'>, id: BlockId, event: KeyboardEvent): void {
  if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return
  event.preventDefault()
  selectClip(engine, id, event.shiftKey)
}
