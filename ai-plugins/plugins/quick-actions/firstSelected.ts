import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** What a quick action begins with: it is offered only while something is selected. */
export function firstSelected({ block }: TrelvoEngine): BlockId {
  const [first] = block.findAllSelected()
  if (first === undefined) throw new Error('Nothing is selected.')
  return first
}
