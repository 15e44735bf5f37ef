/*
 * Declares the methods for a text's content, styling, paragraphs, fonts, cursor and path as a
 * table for `describeMethods`. Many work on a stretch of text given by a trailing `from` and `to`,
 * others on a paragraph index, and both may often be left out. Colours are converted with
 * `fromColor` on the way to the engine and with `toColor` on the way back. Decorations and runs
 * carry colours inside them, so the functions at the end rebuild those objects around the
 * converted colour.
 */
import type { NativeColor, TextDecoration as NativeTextDecoration, TextRun as NativeTextRun } from 'editor-kit/module'
import { integer as integerSchema, nullable, number as numberSchema, object, optional, string } from 'superstruct'
import { read, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import { block, color, flag, integer, matching, number, text, unchecked } from '../frame/methods/parameters'
import { type Color, fromColor, toColor } from '../values/color'
import { scriptStyle } from '../values/enumerations'

/**
 * The engine's generic type with the caller's `Color` filled in, so the two forms can differ only
 * where that parameter is used.
 */
export type TextDecoration = NativeTextDecoration<Color>
export type TextRun = NativeTextRun<Color>

/**
 * `getTextRuns` and the font and typeface methods call this argument `block` instead and describe
 * it on the spot.
 */
const id = block('id')
/** These four accept any whole number and leave it to the engine. */
const anyId = integer('id')
/**
 * Spread at the end of a parameter list, so a caller may omit both or just `to`:
 * `setTextKerning(id, 0.1)` sends -1 and -1 after the 0.1, and a `from` of 3 alone sends 3 and -1.
 * `as const` keeps this a tuple of two; as a plain array, its length would be lost to the type
 * checker.
 */
const range = [integer('from').or(-1), integer('to').or(-1)] as const
/**
 * Required as it stands, which holds for `getTextListStyle`, `getTextListLevel` and
 * `getTextLineHeight`. The other paragraph methods add `or(-1)`, so the index may be left out
 * there.
 */
const paragraph = integer('paragraphIndex')
/**
 * A range can hold several colours, so the engine answers a list; its order is kept, and an empty
 * list stays empty.
 */
const toColors = (colors: readonly NativeColor[]) => colors.map(toColor)

/** What a text says, how it looks and how its paragraphs run. */
export const textMethods = describeMethods({
  replaceText: write(id, text('text'), ...range),
  removeText: write(id, ...range),
  getTextRuns: read(block('block'), ...range).as((runs: readonly NativeTextRun[]) => runs.map(fromNativeRun)),

  setTextColor: write(id, color('color'), ...range),
  getTextColors: read(id, ...range).as(toColors),
  setTextBackgroundColor: write(anyId, color('color'), ...range),
  getTextBackgroundColors: read(anyId, ...range).as(toColors),
  setTextFontWeight: write(id, unchecked('fontWeight'), ...range),
  getTextFontWeights: read(id, ...range),
  setTextFontStyle: write(id, unchecked('fontStyle'), ...range),
  getTextFontStyles: read(id, ...range),
  setTextCase: write(id, text('textCase'), ...range),
  getTextCases: read(id, ...range),
  setTextScriptStyle: write(anyId, matching('scriptStyle', scriptStyle), ...range),
  getTextScriptStyles: read(anyId, ...range),
  setTextDecoration: write(id, unchecked<TextDecoration>('decoration').sentAs(toNativeDecoration), ...range),
  getTextDecorations: read(id, ...range).as((decorations: readonly NativeTextDecoration[]) =>
    decorations.map(fromNativeDecoration),
  ),
  toggleTextDecorationUnderline: write(id, ...range),
  toggleTextDecorationStrikethrough: write(id, ...range),
  toggleTextDecorationOverline: write(id, ...range),
  setTextKerning: write(id, number('kerning'), ...range),
  getTextKernings: read(id, ...range),
  setTextBaselineShift: write(id, number('baselineShift'), ...range),
  getTextBaselineShifts: read(id, ...range),
  canToggleBoldFont: read(id, ...range),
  canToggleItalicFont: read(id, ...range),
  toggleBoldFont: write(id, ...range),
  toggleItalicFont: write(id, ...range),

  getTextHorizontalAlignment: read(id, paragraph.or(-1)),
  setTextHorizontalAlignment: write(id, matching('alignment', optional(string())), paragraph.or(-1)),
  getTextEffectiveHorizontalAlignment: read(id),
  getTextListStyle: read(id, paragraph),
  setTextListStyle: write(
    id,
    text('listStyle'),
    paragraph.or(-1),
    matching('listLevel', optional(integerSchema())).or(),
  ),
  getTextListLevel: read(id, paragraph),
  setTextListLevel: write(id, integer('listLevel'), paragraph.or(-1)),
  getTextParagraphIndices: read(id, ...range),
  setTextLineHeight: write(
    id,
    matching<number | null>('lineHeight', nullable(numberSchema())).sentAs(
      (lineHeight: number | null) => lineHeight ?? undefined,
    ),
    paragraph.or(-1),
  ),
  getTextLineHeight: read(id, paragraph),

  setFont: write(block('block'), text('fontFileUri'), unchecked('typeface')),
  setTypeface: write(block('block'), unchecked('typeface'), ...range),
  getTypeface: read(block('block')),
  getTypefaces: read(block('block'), ...range),

  getTextCursorRange: read(),
  setTextCursorRange: write(matching('range', object({ from: integerSchema(), to: integerSchema() }))),
  getTextVisibleLineCount: read(id),
  getTextVisibleLineGlobalBoundingBoxXYWH: read(id, integer('lineIndex')),
  getTextVisibleLineContent: read(id, integer('lineIndex')),
  getTextCharacterInkBoxes: read(id, ...range),

  setTextOnPath: write(id, unchecked('path')),
  getTextOnPath: read(id).as((path: string | null | undefined) => path ?? null),
  setTextOnPathOffset: write(id, number('offset')),
  getTextOnPathOffset: read(id),
  setTextOnPathFlipped: write(id, flag('flipped')),
  getTextOnPathFlipped: read(id),
})

/**
 * Taking `underlineColor` out first means that a decoration without one is sent with no such key
 * at all, not with an empty one. Like the keyframe conversion, it is named directly in the table
 * above and has to stay a hoisted function declaration.
 */
function toNativeDecoration({ underlineColor, ...decoration }: TextDecoration): NativeTextDecoration {
  return underlineColor ? { ...decoration, underlineColor: fromColor(underlineColor) } : decoration
}

/**
 * Keeps the same rule on the way back: where the engine gives no underline colour, the key is
 * absent from the answer.
 */
function fromNativeDecoration({ underlineColor, ...decoration }: NativeTextDecoration): TextDecoration {
  return underlineColor ? { ...decoration, underlineColor: toColor(underlineColor) } : decoration
}

/**
 * The fields are listed one by one and not spread, so a field added to the engine's run stays
 * hidden from callers until it is named here. `color` and `textDecoration` are the two that change
 * form; the others are handed over unchanged.
 */
function fromNativeRun(run: NativeTextRun): TextRun {
  const { from, to, text, fontWeight, fontStyle, fontSize, textCase, typeface, scriptStyle, kerning } = run
  return {
    from,
    to,
    text,
    color: toColor(run.color),
    fontWeight,
    fontStyle,
    fontSize,
    textCase,
    typeface,
    resolvedFontFileUri: run.resolvedFontFileUri,
    textDecoration: fromNativeDecoration(run.textDecoration),
    scriptStyle,
    kerning,
  }
}
