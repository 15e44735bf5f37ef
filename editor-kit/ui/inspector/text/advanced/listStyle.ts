/*
 * Reads and writes the list style of a text by paragraph, taking the paragraphs in work where
 * there are some and the whole text otherwise.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, ListStyle } from 'editor-kit/module'
import { paragraphsInWork } from '../writtenBlocks'

type Blocks = TrelvoEngine['block']

/** What kind of list a text is, or the paragraphs in work are; none where they differ. */
export function readListStyle(api: Blocks, block: BlockId): ListStyle {
  try {
    const paragraphs = paragraphsInWork(api, block) ?? api.getTextParagraphIndices(block)
    // Equal styles collapse in the set, so two bulleted paragraphs give one style, while a
    // bulleted and a numbered one leave an entry in others.
    const [style, ...others] = new Set(paragraphs.map((paragraph) => api.getTextListStyle(block, paragraph)))
    return style && others.length === 0 ? style : 'None'
  } catch {
    return 'None'
  }
}

export function writeListStyle(api: Blocks, block: BlockId, style: ListStyle): void {
  const paragraphs = paragraphsInWork(api, block)
  if (!paragraphs) api.setTextListStyle(block, style)
  for (const paragraph of paragraphs ?? []) api.setTextListStyle(block, style, paragraph)
}
