import type { NativeResult, NativeVector } from './answers'
import type { FontStyle, FontWeight, ListStyle, ScriptStyle, TextCase, TextHorizontalAlignment } from './names'
import type { BlockId, NativeColor, TextDecorationLine, Typeface, XYWH } from './values'

/**
 * Texts and captions. Positions count code points; from −1 to −1 is the whole text, or the selection in a text that is being
 * edited. Paragraph −1 is every paragraph. Readers of a range answer each distinct value once, the first one first.
 */
export interface TextOperations {
  replaceText(id: BlockId, text: string, from: number, to: number): NativeResult
  removeText(id: BlockId, from: number, to: number): NativeResult
  getTextRuns(id: BlockId, from: number, to: number): NativeResult<NativeVector<TextRun>>

  getTextColors(id: BlockId, from: number, to: number): NativeResult<NativeVector<NativeColor>>
  setTextColor(id: BlockId, color: NativeColor, from: number, to: number): NativeResult
  getTextBackgroundColors(id: BlockId, from: number, to: number): NativeResult<NativeVector<NativeColor>>
  setTextBackgroundColor(id: BlockId, color: NativeColor, from: number, to: number): NativeResult
  getTextFontWeights(id: BlockId, from: number, to: number): NativeResult<NativeVector<FontWeight>>
  /** Fails when the typeface has no font of the weight and the present style; the same the other way round. */
  setTextFontWeight(id: BlockId, fontWeight: FontWeight, from: number, to: number): NativeResult
  getTextFontStyles(id: BlockId, from: number, to: number): NativeResult<NativeVector<FontStyle>>
  setTextFontStyle(id: BlockId, fontStyle: FontStyle, from: number, to: number): NativeResult
  /** In the scene's font size unit. */
  getTextFontSizes(id: BlockId, from: number, to: number): NativeResult<NativeVector<number>>
  setTextFontSize(id: BlockId, fontSize: number, from: number, to: number): NativeResult
  getTextCases(id: BlockId, from: number, to: number): NativeResult<NativeVector<TextCase>>
  setTextCase(id: BlockId, textCase: TextCase, from: number, to: number): NativeResult
  getTextScriptStyles(id: BlockId, from: number, to: number): NativeResult<NativeVector<ScriptStyle>>
  setTextScriptStyle(id: BlockId, scriptStyle: ScriptStyle, from: number, to: number): NativeResult
  getTextKernings(id: BlockId, from: number, to: number): NativeResult<NativeVector<number>>
  setTextKerning(id: BlockId, kerning: number, from: number, to: number): NativeResult
  getTextBaselineShifts(id: BlockId, from: number, to: number): NativeResult<NativeVector<number>>
  setTextBaselineShift(id: BlockId, baselineShift: number, from: number, to: number): NativeResult
  getTextDecorations(id: BlockId, from: number, to: number): NativeResult<NativeVector<TextDecoration>>
  setTextDecoration(id: BlockId, decoration: TextDecoration, from: number, to: number): NativeResult
  toggleTextDecorationUnderline(id: BlockId, from: number, to: number): NativeResult
  toggleTextDecorationStrikethrough(id: BlockId, from: number, to: number): NativeResult
  toggleTextDecorationOverline(id: BlockId, from: number, to: number): NativeResult
  canToggleBoldFont(id: BlockId, from: number, to: number): NativeResult<boolean>
  canToggleItalicFont(id: BlockId, from: number, to: number): NativeResult<boolean>
  toggleBoldFont(id: BlockId, from: number, to: number): NativeResult
  toggleItalicFont(id: BlockId, from: number, to: number): NativeResult

  /** That very file for the whole text. */
  setFont(id: BlockId, fontFileUri: string, typeface: Typeface): NativeResult
  /** The nearest weight and style that the typeface has. */
  setTypeface(id: BlockId, typeface: Typeface, from: number, to: number): NativeResult
  getTypeface(id: BlockId): NativeResult<Typeface>
  getTypefaces(id: BlockId, from: number, to: number): NativeResult<NativeVector<Typeface>>

  getTextParagraphIndices(id: BlockId, from: number, to: number): NativeResult<NativeVector<number>>
  /** Nothing when the paragraph follows the block. */
  getTextHorizontalAlignment(id: BlockId, paragraphIndex: number): NativeResult<TextHorizontalAlignment | undefined>
  setTextHorizontalAlignment(
    id: BlockId,
    alignment: TextHorizontalAlignment | undefined,
    paragraphIndex: number,
  ): NativeResult
  /** `Auto` resolved by the direction of the text. */
  getTextEffectiveHorizontalAlignment(id: BlockId): NativeResult<TextHorizontalAlignment>
  getTextListStyle(id: BlockId, paragraphIndex: number): NativeResult<ListStyle>
  setTextListStyle(
    id: BlockId,
    listStyle: ListStyle,
    paragraphIndex: number,
    listLevel: number | undefined,
  ): NativeResult
  getTextListLevel(id: BlockId, paragraphIndex: number): NativeResult<number>
  setTextListLevel(id: BlockId, listLevel: number, paragraphIndex: number): NativeResult
  getTextLineHeight(id: BlockId, paragraphIndex: number): NativeResult<number>
  /** Nothing: the paragraph follows the block. */
  setTextLineHeight(id: BlockId, lineHeight: number | undefined, paragraphIndex: number): NativeResult

  /** Equal ends for a caret, −1 and −1 while no text is edited. */
  getTextCursorRange(): NativeResult<TextRange>
  setTextCursorRange(range: TextRange): NativeResult
  getTextVisibleLineCount(id: BlockId): NativeResult<number>
  getTextVisibleLineContent(id: BlockId, lineIndex: number): NativeResult<string>
  getTextVisibleLineGlobalBoundingBoxXYWH(id: BlockId, lineIndex: number): NativeResult<XYWH>
  getTextCharacterInkBoxes(id: BlockId, from: number, to: number): NativeResult<NativeVector<InkBox>>

  /** SVG path data, or nothing for a straight line. */
  getTextOnPath(id: BlockId): NativeResult<string | null | undefined>
  setTextOnPath(id: BlockId, path: string | null): NativeResult
  getTextOnPathOffset(id: BlockId): NativeResult<number>
  setTextOnPathOffset(id: BlockId, offset: number): NativeResult
  getTextOnPathFlipped(id: BlockId): NativeResult<boolean>
  setTextOnPathFlipped(id: BlockId, flipped: boolean): NativeResult
}

export interface TextRange {
  readonly from: number
  readonly to: number
}

export interface TextDecoration<ColorForm = NativeColor> {
  readonly lines: readonly TextDecorationLine[]
  readonly style?: string
  readonly underlineColor?: ColorForm | null
}

/** A stretch of text of one look. */
export interface TextRun<ColorForm = NativeColor> {
  readonly from: number
  readonly to: number
  /** As stored, before the case is applied. */
  readonly text: string
  readonly color: ColorForm
  readonly fontWeight: FontWeight
  readonly fontStyle: FontStyle
  readonly fontSize: number
  readonly textCase: TextCase
  readonly typeface: Typeface
  /** The font file that is drawn. */
  readonly resolvedFontFileUri: string
  readonly textDecoration: TextDecoration<ColorForm>
  readonly scriptStyle: ScriptStyle
  readonly kerning: number
}

/** In scene units. */
export interface InkBox {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}
