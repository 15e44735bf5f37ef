/*
 * Shifts the list level of the paragraphs that the selection touches, skipping those without a
 * list style, and gathers the changes in one content that is written once after the loop.
 */
import type { Engine } from '../../Engine'
import { restyleParagraphs } from '../content/edit'
import { paragraphAt } from '../content/paragraphs'
import { contentOf, writeContent } from '../content/TextContent'

export const deepestLevel = 8

/** Moves the selected paragraphs of a list in or out. False when the caret is in no list. */
export function changeListLevel({ blocks, histories, typing }: Engine, step: 1 | -1): boolean {
  const { block, selection } = typing
  if (!block) return false
  let content = contentOf(block)
  const [first, last] = [paragraphAt(content.text, selection.from), paragraphAt(content.text, selection.to)]
  let isList = false
  for (let index = first; index <= last; index++) {
    const { listStyle = 'None', listLevel = 0 } = content.paragraphs[index] ?? {}
    if (listStyle === 'None') continue
    isList = true
    // A step past either end is clamped: 8 moved in stays 8 and 0 moved out stays 0. The content
    // is still written then, and the result is still true.
    const level = Math.min(deepestLevel, Math.max(0, listLevel + step))
    content = restyleParagraphs(content, [index], { listLevel: level })
  }
  if (!isList) return false
  writeContent(blocks, block, content)
  histories.addTyping()
  return true
}
