import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isCaptionBlock, isTextBlock, isWrittenBlock } from 'editor-kit/ui/design-rules'
import { selectedBlock } from 'editor-kit/ui/frame'

type Blocks = TrelvoEngine['block']

/** The first selected block, if it is a text or a caption. */
export const selectedWriting = (feature: string) => selectedBlock(feature, (block, id) => isWrittenBlock({ block }, id))

/** The first selected block, if it is a text. */
export const selectedText = (feature: string) => selectedBlock(feature, (block, id) => isTextBlock({ block }, id))

/** The path of a property that texts and captions both have, such as `lineHeight`. */
export const writingProperty = (block: Blocks, id: BlockId, name: string): string =>
  `${isCaptionBlock({ block }, id) ? 'caption' : 'text'}/${name}`

/** The paragraphs that the caret or the marked text touches; nothing while the text isn't being written. */
export function paragraphsInWork(block: Blocks, id: BlockId): readonly number[] | undefined {
  const { from, to } = block.getTextCursorRange()
  return from < 0 ? undefined : block.getTextParagraphIndices(id, from, to)
}
