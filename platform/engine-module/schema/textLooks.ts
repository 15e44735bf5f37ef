import {
  type FontStyle,
  type FontWeight,
  fontStyles,
  fontWeights,
  type ListStyle,
  listStyles,
  type NativeColor,
  type ScriptStyle,
  scriptStyles,
  type TextCase,
  type TextDecoration,
  type TextHorizontalAlignment,
  type Typeface,
  textCases,
  textHorizontalAlignments,
} from 'editor-kit/module'
import { array, enums, nullable, optional, string, type } from 'superstruct'
import { rgba } from './color'
import type { Field } from './field'
import { colorForm, finite } from './forms'

/** One file of a typeface, as the font of some characters. */
export interface TextFont {
  readonly typeface: Typeface
  readonly weight: FontWeight
  readonly style: FontStyle
  readonly uri: string
}

/** How characters look. */
export interface CharacterLook {
  readonly color: NativeColor
  readonly backgroundColor: NativeColor
  readonly font: TextFont
  /** A length of the design. */
  readonly fontSize: number
  readonly textCase: TextCase
  readonly decoration: TextDecoration
  readonly scriptStyle: ScriptStyle
  readonly kerning: number
  readonly baselineShift: number
}

/** What the block keeps in no field of its own. */
export type OtherLook = Omit<CharacterLook, 'color' | 'fontSize' | 'textCase' | 'font'>

/** Characters in a row that differ from the block's own look in the same things. */
export interface TextRun {
  /** In UTF-16 units, as the text itself is kept. */
  readonly length: number
  readonly look: Partial<CharacterLook>
}

/** What a paragraph has of its own; everything else follows the block. */
export interface ParagraphLook {
  readonly alignment?: TextHorizontalAlignment
  readonly lineHeight?: number
  readonly listStyle?: ListStyle
  readonly listLevel?: number
}

export const plainLook: OtherLook = {
  // White, but nothing to be seen of it.
  backgroundColor: rgba(1, 1, 1, 0),
  decoration: { lines: ['None'] },
  scriptStyle: 'Normal',
  kerning: 0,
  baselineShift: 0,
}

const weight = enums(fontWeights)
const style = enums(fontStyles)
const font = type({ uri: string(), weight, style })
export const typefaceForm = type({ name: string(), fonts: array(font) })
const textCase = enums(textCases)
const look = {
  backgroundColor: optional(colorForm),
  decoration: optional(type({ lines: array(string()) })),
  scriptStyle: optional(enums(scriptStyles)),
  kerning: optional(finite),
  baselineShift: optional(finite),
}
const textFont = type({ typeface: typefaceForm, weight, style, uri: string() })

export const textForms = {
  font: nullable(textFont),
  look: type(look),
  runs: array(
    type({
      length: finite,
      look: type({
        ...look,
        color: optional(colorForm),
        font: optional(textFont),
        fontSize: optional(finite),
        textCase: optional(textCase),
      }),
    }),
  ),
  paragraphs: array(
    type({
      alignment: optional(enums(textHorizontalAlignments)),
      lineHeight: optional(finite),
      listStyle: optional(enums(listStyles)),
      listLevel: optional(finite),
    }),
  ),
}

export const withAddresses = (font: TextFont, change: (uri: string) => string): TextFont => ({
  ...font,
  typeface: { ...font.typeface, fonts: font.typeface.fonts.map((file) => ({ ...file, uri: change(file.uri) })) },
  uri: change(font.uri),
})

export const runAddresses: Field<readonly TextRun[]>['addresses'] = (runs, change) =>
  runs.map((run) =>
    run.look.font ? { ...run, look: { ...run.look, font: withAddresses(run.look.font, change) } } : run,
  )

export const scaledRuns = (runs: readonly TextRun[], factor: number): readonly TextRun[] =>
  runs.map((run) =>
    run.look.fontSize === undefined
      ? run
      : { ...run, look: { ...run.look, fontSize: Math.fround(run.look.fontSize * factor) } },
  )
