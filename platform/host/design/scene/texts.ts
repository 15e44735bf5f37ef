import { fontWeightNumber } from 'editor-kit/module'
import { type Block, type Blocks, contentOf, replaceStretch, writeContent } from 'platform/engine-module/scene-form'
import { canBeSet, type Face } from '../typefaces'

/** How a text is set, as far as its letters can be measured here. */
export function faceOf({ values }: Block): Face {
  const family = values['text/typeface']
  return {
    family: canBeSet(family) ? family : 'DM Sans',
    weight: fontWeightNumber(values.textFont?.weight),
    tracking: values['text/letterSpacing'],
  }
}

/** Lines are broken where there was no more room, so breaks count as blanks. */
export const plain = (text: string) => text.replace(/\s+/g, ' ').trim()

/** What a text says; nothing for other blocks. */
export const wordsOf = ({ values }: Block): string => plain(values['text/text'])

/** A new text, which looks as the old one did from its beginning on. */
export function writeText(blocks: Blocks, block: Block, text: string): void {
  let content = contentOf(block)
  const spaced = (words: string) => words.replace(/\s/g, ' ')
  // Where only the breaks are others, each word keeps its own look.
  if (spaced(content.text) === spaced(text))
    for (const [index, character] of [...text].entries())
      content = content.text[index] === character ? content : replaceStretch(content, index, index + 1, character)
  else content = replaceStretch(content, 0, content.text.length, text)
  writeContent(blocks, block, content)
}
