import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, TextHorizontalAlignment } from 'editor-kit/module'
import { isCaptionBlock } from 'editor-kit/ui/design-rules'
import { paragraphsInWork, writingProperty } from '../writtenBlocks'

type Blocks = TrelvoEngine['block']

/** How a text is aligned; while it is being written, how the paragraphs are that the marked text touches. */
interface HorizontalAlignment {
  /** Nothing where the paragraphs differ. */
  readonly value: TextHorizontalAlignment | undefined
  /** The alignment follows the direction of the text, which is from right to left. */
  readonly isAutomaticRight: boolean
}

export function readHorizontalAlignment(api: Blocks, block: BlockId): HorizontalAlignment {
  const own = api.getEnum(block, writingProperty(api, block, 'horizontalAlignment')) as TextHorizontalAlignment
  const values = new Set(
    paragraphsOf(api, block).map((paragraph) => api.getTextHorizontalAlignment(block, paragraph) ?? own),
  )
  const value = values.size > 1 ? undefined : ([...values][0] ?? own)
  return {
    value,
    isAutomaticRight: value === 'Auto' && api.getTextEffectiveHorizontalAlignment(block) === 'Right',
  }
}

export function writeHorizontalAlignment(api: Blocks, block: BlockId, value: TextHorizontalAlignment): void {
  if (isCaptionBlock({ block: api }, block)) {
    api.setEnum(block, 'caption/horizontalAlignment', value)
    return
  }
  const paragraphs = paragraphsInWork(api, block) ?? []
  if (paragraphs.length === 0) api.setTextHorizontalAlignment(block, value)
  for (const paragraph of paragraphs) api.setTextHorizontalAlignment(block, value, paragraph)
}

/** Captions have one alignment for all they say. */
const paragraphsOf = (api: Blocks, block: BlockId): readonly number[] =>
  isCaptionBlock({ block: api }, block) ? [] : (paragraphsInWork(api, block) ?? api.getTextParagraphIndices(block))
