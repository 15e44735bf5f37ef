import type {
  FontStyle,
  FontWeight,
  ListStyle,
  NativeColor,
  ScriptStyle,
  TextCase,
  TextDecoration,
  TextHorizontalAlignment,
  Typeface,
} from 'editor-kit/module'
import { array, enums, is, number, object, optional, type Struct, string, type } from 'superstruct'
import { rgba } from './color'
import type { Field } from './field'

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

export const fontWeights = [
  'thin',
  'extraLight',
  'light',
  'normal',
  'medium',
  'semiBold',
  'bold',
  'extraBold',
  'heavy',
] as const satisfies readonly FontWeight[]

export const plainLook: OtherLook = {
  // White, but nothing to be seen of it.
  backgroundColor: rgba(1, 1, 1, 0),
  decoration: { lines: ['None'] },
  scriptStyle: 'Normal',
  kerning: 0,
  baselineShift: 0,
}

const weight = enums(fontWeights)
const style = enums(['normal', 'italic'])
const font = type({ uri: string(), weight, style })
const typeface = type({ name: string(), fonts: array(font) })
const color = type({
  colorSpace: number(),
  components: object({ x: number(), y: number(), z: number(), w: number() }),
  spotColorName: string(),
  tint: number(),
})
const textCase = enums(['Normal', 'Uppercase', 'Lowercase', 'Titlecase'])
const look = {
  backgroundColor: optional(color),
  decoration: optional(type({ lines: array(string()) })),
  scriptStyle: optional(enums(['Normal', 'Superscript', 'Subscript'])),
  kerning: optional(number()),
  baselineShift: optional(number()),
}
const textFont = type({ typeface, weight, style, uri: string() })

const accepting =
  <Form>(form: Struct<Form, unknown>) =>
  (saved: unknown): boolean =>
    is(saved, form)

/** The forms in which a saved text must hold these. */
export const savedForms = {
  font: accepting(textFont),
  look: accepting(type(look)),
  runs: accepting(
    array(
      type({
        length: number(),
        look: type({
          ...look,
          color: optional(color),
          font: optional(textFont),
          fontSize: optional(number()),
          textCase: optional(textCase),
        }),
      }),
    ),
  ),
  paragraphs: accepting(
    array(
      type({
        alignment: optional(enums(['Left', 'Center', 'Right', 'Justify', 'Auto'])),
        lineHeight: optional(number()),
        listStyle: optional(enums(['None', 'Unordered', 'Ordered'])),
        listLevel: optional(number()),
      }),
    ),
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
