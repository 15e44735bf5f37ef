import type { PageSize } from 'configurations'
import { anyOf } from '../plan/brief/briefText'

/** Width and height in millimetres. */
export type Paper = readonly [width: number, height: number]

/** What a brief says about the size of its pages. */
export interface WantedSize {
  readonly pixels?: PageSize
  /** In millimetres. */
  readonly paper?: Paper
  /** The paper is known by a name, which leaves open how it lies. */
  readonly isNamed?: boolean
  /** Width by height, where only the shape is named. */
  readonly ratio?: number
  readonly turned?: 'landscape' | 'portrait'
}

/** In millimetres; pixels have no measure. */
const units = [
  ['mm', 1],
  ['cm|centimet(?:re|er)s?|zentimeter', 10],
  ['m|met(?:re|er)s?', 1000],
  ['in|inch(?:es)?|zoll|["″]', 25.4],
  ['px|pixels?', 0],
] as const
const unit = `(${units.map(([names]) => names).join('|')})`
const factorOf = (written: string): number =>
  units.find(([names]) => new RegExp(`^(?:${names})$`, 'i').test(written))?.[1] ?? 0

const number = '(\\d{1,5}(?:[.,]\\d{1,3})?)'
export const measures = new RegExp(
  `(?<![\\p{L}\\d.,:])${number} ?${unit}? ?(?:x|×|\\*|by|mal|auf) ?${number}(?: ?${unit}(?!\\p{L}))?(?![\\d:])`,
  'iu',
)
/** "4:5" or "9:16"; "18:30" is a time. */
export const shape = /(?<![\d:.,])(\d{1,2}) ?: ?(\d|16)(?![\d:]| ?(?:am|pm|uhr))/i

/** Papers by their names, upright as a rule. */
const papers: readonly (readonly [words: RegExp, paper: Paper])[] = [
  [anyOf('din[ -]?l[ao]ng|dl|tall(?: and|,)? narrow'), [99, 210]],
  [anyOf('postcard[ -]sized?|postkarten(?:größe|format)'), [105, 148]],
  [anyOf('business[ -]card[ -]sized?|visitenkarten(?:größe|format)'), [55, 85]],
  [anyOf('us letter|letter (?:size|format|paper)'), [215.9, 279.4]],
]
const series: Readonly<Record<string, Paper>> = { a: [841, 1189], b: [1000, 1414], c: [917, 1297] }

const turns = [
  [
    'landscape',
    anyOf(
      `querformat|quer|horizontal(?:ly)?|sideways|wide(?:screen| format)|breit(?:bild|format)|landscape(?! (?:gard|arch)\\p{L}+)`,
    ),
  ],
  ['portrait', anyOf(`hochformat|hochkant|hoch(?= und |[,.;\\n]|$)|vertical(?:ly)?|upright|portrait(?! photo\\p{L}+)`)],
] as const

export const paperSeries = /(?<![\p{L}\d])(?:din[ -]?)?([abc])([0-8])(?![\p{L}\d])/iu
const square = anyOf('square(?! (?:met|feet|foot|mile)\\p{L}*)|quadratisch\\p{L}*')
const length = new RegExp(`(?<!\\d)${number} ?${unit}(?!\\p{L})`, 'iu')

/** All that speaks of a size or a shape. */
export const sizeWords: readonly RegExp[] = [
  ...[measures, length, shape, paperSeries, square],
  ...papers.map(([words]) => words),
  ...turns.map(([, words]) => words),
]

const numberOf = (written = '') => Number(written.replace(',', '.'))

export function sizeIn(brief: string): WantedSize | undefined {
  const size = measured(brief) ?? paperIn(brief) ?? shapeIn(brief)
  const turned = turns.find(([, words]) => words.test(brief))?.[0]
  return size || turned ? { ...size, turned } : undefined
}

/** "About 6 cm", in millimetres. */
export function sideIn(brief: string): number | undefined {
  const [, side, of = ''] = length.exec(brief) ?? []
  return numberOf(side) * factorOf(of) || undefined
}

/** What is meant where no unit is given, by the longer side: 1080, 85, 21, or 7. */
const unitsByLength = [
  [300, 'px'],
  [43, 'mm'],
  [13, 'cm'],
] as const

/** The first size that is given by its sides. */
function measured(brief: string): WantedSize | undefined {
  const [, width, first, height, last] = measures.exec(brief) ?? []
  if (!width) return undefined
  const [w, h] = [numberOf(width), numberOf(height)]
  const usual = unitsByLength.find(([least]) => Math.max(w, h) >= least)?.[1] ?? 'in'
  const factor = factorOf(last ?? first ?? usual)
  if (factor === 0) return { pixels: { width: Math.round(w), height: Math.round(h) } }
  return { paper: [w * (first ? factorOf(first) : factor), h * factor] }
}

function paperIn(brief: string): WantedSize | undefined {
  const [, letter = '', step] = paperSeries.exec(brief) ?? []
  let paper = series[letter.toLowerCase()] ?? papers.find(([words]) => words.test(brief))?.[1]
  for (let fold = 0; paper && fold < Number(step ?? 0); fold++) paper = [Math.floor(paper[1] / 2), paper[0]]
  return paper && { paper, isNamed: true }
}

function shapeIn(brief: string): WantedSize | undefined {
  const [, across, down] = shape.exec(brief) ?? []
  const ratio = Number(across) / Number(down)
  if (ratio >= 0.25 && ratio <= 4) return { ratio }
  return square.test(brief) ? { ratio: 1 } : undefined
}
