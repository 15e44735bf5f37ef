/*
 * Takes a snapshot of a text, its runs and its paragraphs, and returns a function that writes it
 * back. The text goes first, because writing it resets the looks and because the ranges and
 * paragraph indices belong to the old text. After that, what differs from the reset state is set
 * again.
 */
import { dequal } from 'dequal'
import type { TextRun } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type SetLook = (block: TrelvoEngine['block'], id: BlockId, run: TextRun) => void

/**
 * A property of a run that has no entry here is not brought back.
 */
const runLooks: { readonly [Look in keyof TextRun]?: SetLook } = {
  // A run may come without a typeface, and then there is none to set.
  typeface: (block, id, { typeface, from, to }) => typeface && block.setTypeface(id, typeface, from, to),
  fontWeight: (block, id, { fontWeight, from, to }) => block.setTextFontWeight(id, fontWeight, from, to),
  fontStyle: (block, id, { fontStyle, from, to }) => block.setTextFontStyle(id, fontStyle, from, to),
  fontSize: (block, id, { fontSize, from, to }) => block.setTextFontSize(id, fontSize, from, to),
  color: (block, id, { color, from, to }) => block.setTextColor(id, color, from, to),
  textCase: (block, id, { textCase, from, to }) => block.setTextCase(id, textCase, from, to),
  textDecoration: (block, id, { textDecoration, from, to }) => block.setTextDecoration(id, textDecoration, from, to),
  scriptStyle: (block, id, { scriptStyle, from, to }) => block.setTextScriptStyle(id, scriptStyle, from, to),
  kerning: (block, id, { kerning, from, to }) => block.setTextKerning(id, kerning, from, to),
}

/**
 * Remembers a text with the looks of its parts and paragraphs, which go when another text is written: all of it then looks as it
 * began. Gives what brings everything back.
 */
export function keepText({ block }: TrelvoEngine, id: BlockId): () => void {
  const text = block.getString(id, 'text/text')
  // The restored text looks like its first run throughout, so that run needs no writing. With a
  // bold run from 0 to 5 and a regular one from 5 to 9, otherwise alike, just the weight of 5 to 9
  // is set.
  const [first, ...others] = block.getTextRuns(id)
  const readParagraph = (index: number) => ({
    alignment: block.getTextHorizontalAlignment(id, index),
    listStyle: block.getTextListStyle(id, index),
    listLevel: block.getTextListLevel(id, index),
    lineHeight: block.getTextLineHeight(id, index),
  })
  const paragraphs = block.getTextParagraphIndices(id).map(readParagraph)
  return () => {
    block.setString(id, 'text/text', text)
    for (const run of others)
      for (const [look, set] of Object.entries(runLooks) as [keyof TextRun, SetLook][])
        if (!dequal(run[look], first?.[look])) set(block, id, run)
    for (const [index, { alignment, listStyle, listLevel, lineHeight }] of paragraphs.entries()) {
      // Read after the text is back, so paragraphs that already match are left alone.
      const present = readParagraph(index)
      if (present.alignment !== alignment) block.setTextHorizontalAlignment(id, alignment, index)
      // One call sets both style and level, so a difference in either writes the two together.
      if (present.listStyle !== listStyle || present.listLevel !== listLevel)
        block.setTextListStyle(id, listStyle, index, listLevel)
      if (present.lineHeight !== lineHeight) block.setTextLineHeight(id, lineHeight, index)
    }
  }
}
