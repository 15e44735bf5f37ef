/*
 * Reads a text as runs that carry their styling, and writes such a text back. Writing replaces the
 * string first, reads the look that the new text then has, and sets on each range just the fields
 * that deviate from it.
 */
import { dequal } from 'dequal'
import type { BlockId } from 'editor-kit/module'
import type { BlockAPI } from '../block/BlockAPI'
import type { TextRun } from '../block/text'
import type { Color } from '../values/color'

/** A stretch of a text with all that makes its look. */
export interface DressedRun extends TextRun {
  readonly backgroundColor: Color | undefined
  readonly baselineShift: number | undefined
}

export const dressedRuns = (block: BlockAPI, id: BlockId): readonly DressedRun[] =>
  block.getTextRuns(id).map((run) => ({
    ...run,
    backgroundColor: block.getTextBackgroundColors(id, run.from, run.to)[0],
    baselineShift: block.getTextBaselineShifts(id, run.from, run.to)[0],
  }))

/** Writes a text anew, in which these stretches differ from the look that the whole block has. */
export function writeDressed(block: BlockAPI, id: BlockId, text: string, runs: readonly DressedRun[]): void {
  block.setString(id, 'text/text', text)
  // The first run after the string is written stands for the look of the whole block, so this must
  // follow `setString`; with no run there is nothing to compare with, and the text stays as
  // written.
  const [plain] = dressedRuns(block, id)
  if (!plain) return
  for (const run of runs) {
    const { from, to } = run
    // A field that is undefined in the run is passed over. With 12 as the plain font size, a run
    // of 12 is skipped and one of 18 is written; `dequal` compares by content, so two equal colour
    // objects count as the same.
    const differs = (field: keyof DressedRun) => run[field] !== undefined && !dequal(run[field], plain[field])
    if (differs('typeface')) block.setTypeface(id, run.typeface, from, to)
    if (differs('color')) block.setTextColor(id, run.color, from, to)
    if (differs('fontWeight')) block.setTextFontWeight(id, run.fontWeight, from, to)
    if (differs('fontStyle')) block.setTextFontStyle(id, run.fontStyle, from, to)
    if (differs('fontSize')) block.setTextFontSize(id, run.fontSize, from, to)
    if (differs('textCase')) block.setTextCase(id, run.textCase, from, to)
    if (differs('textDecoration')) block.setTextDecoration(id, run.textDecoration, from, to)
    if (differs('scriptStyle')) block.setTextScriptStyle(id, run.scriptStyle, from, to)
    if (differs('kerning')) block.setTextKerning(id, run.kerning, from, to)
    if (run.backgroundColor && differs('backgroundColor'))
      block.setTextBackgroundColor(id, run.backgroundColor, from, to)
    if (run.baselineShift !== undefined && differs('baselineShift'))
      block.setTextBaselineShift(id, run.baselineShift, from, to)
  }
}
