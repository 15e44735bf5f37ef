/*
 * Reads and changes how the paragraphs of a text are set, and finds which paragraphs a stretch of
 * text touches. Getters for one paragraph go through lookAt and setters through change; both count
 * paragraphs by the breaks in the text. A negative index means the whole text: setters then reach
 * all paragraphs, and alignment and line height are written to the block as well, where a
 * paragraph without its own line height finds it.
 */
import { type BlockId, listStyles, type TextOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { keptValue } from '../properties'
import type { ParagraphLook } from '../schema'
import { resolvedAlignment } from './content/direction'
import { restyleParagraphs } from './content/edit'
import { countBreaks, paragraphAt } from './content/paragraphs'
import { contentOf, writeContent } from './content/TextContent'
import { deepestLevel } from './editing/changeListLevel'

type ParagraphOperations = Pick<
  TextOperations,
  Extract<
    keyof TextOperations,
    | `${string}HorizontalAlignment`
    | `${string}TextList${string}`
    | `${string}TextLineHeight`
    | 'getTextParagraphIndices'
  >
>

type Change = Parameters<typeof restyleParagraphs>[2]

/** Alignment, line height and lists, of one paragraph or of all. */
export function paragraphOperations({ answers, blocks, texts }: Engine): ParagraphOperations {
  // With two breaks the indices 0 to 2 exist and 3 throws. A negative index reads the first
  // paragraph, so for a whole text the list style, level and line height are those of paragraph 0.
  const lookAt = (id: BlockId, index: number): ParagraphLook => {
    const { text, paragraphs } = contentOf(texts.need(id))
    if (index > countBreaks(text)) throw new Failure(`This text has no paragraph ${index}.`)
    return paragraphs[Math.max(0, index)] ?? {}
  }
  const change = (id: BlockId, index: number, changed: Change) => {
    const block = texts.need(id)
    const content = contentOf(block)
    const all = Array.from({ length: countBreaks(content.text) + 1 }, (_, paragraph) => paragraph)
    if (index >= all.length) throw new Failure(`This text has no paragraph ${index}.`)
    writeContent(blocks, block, restyleParagraphs(content, index < 0 ? all : [index], changed))
  }

  return {
    ...answers.results({
      getTextHorizontalAlignment: (id, index) =>
        index < 0 ? texts.need(id).values['text/horizontalAlignment'] : lookAt(id, index).alignment,
      setTextHorizontalAlignment: (id, alignment, index) => {
        const kept = alignment && keptValue('text/horizontalAlignment', alignment)
        // For the whole text the block takes the value, or Auto when none is given, and the
        // paragraphs get undefined below, so that the value is held in one place.
        if (index < 0) blocks.write(texts.need(id), 'text/horizontalAlignment', kept ?? 'Auto')
        change(id, index, { alignment: index < 0 ? undefined : kept })
      },
      getTextEffectiveHorizontalAlignment: (id) => {
        const { values } = texts.need(id)
        return resolvedAlignment(values['text/horizontalAlignment'], values['text/text'])
      },
      getTextListStyle: (id, index) => lookAt(id, index).listStyle ?? 'None',
      setTextListStyle: (id, listStyle, index, listLevel) => {
        if (!listStyles.includes(listStyle)) throw new Failure(`There is no list style "${listStyle}".`)
        change(id, index, { listStyle, ...(listLevel !== undefined && { listLevel: level(listLevel) }) })
      },
      getTextListLevel: (id, index) => lookAt(id, index).listLevel ?? 0,
      setTextListLevel: (id, listLevel, index) => change(id, index, { listLevel: level(listLevel) }),
      getTextLineHeight: (id, index) => lookAt(id, index).lineHeight ?? texts.need(id).values['text/lineHeight'],
      setTextLineHeight: (id, lineHeight, index) => {
        const kept =
          lineHeight === undefined || lineHeight === null ? undefined : keptValue('text/lineHeight', lineHeight)
        // Unlike alignment, a missing line height leaves the block's value as it is and only hands
        // undefined to the paragraphs.
        if (index < 0 && kept !== undefined) blocks.write(texts.need(id), 'text/lineHeight', kept)
        change(id, index, { lineHeight: index < 0 ? undefined : kept })
      },
    }),
    ...answers.resultLists({
      getTextParagraphIndices: (id, from, to) => {
        const block = texts.need(id)
        const text = block.values['text/text']
        // Both ends must be negative to mean the whole text; with two breaks in it the answer is
        // then 0, 1 and 2.
        const stretch = from < 0 && to < 0 ? { from: 0, to: text.length } : texts.stretch(block, from, to)
        const first = paragraphAt(text, stretch.from)
        const last = paragraphAt(text, stretch.to)
        return Array.from({ length: last - first + 1 }, (_, index) => first + index)
      },
    }),
  }
}

/**
 * Whole steps from 0 to the deepest level: 1.9 becomes 1 and -2 becomes 0.
 */
const level = (wanted: number): number => Math.min(deepestLevel, Math.max(0, Math.trunc(wanted)))
