/*
 * Reads from free English or German text which size, shape, direction and bleed the pages should
 * have. Bleed is read and cut out first; then measured sides, a paper's name and a bare shape are
 * tried in that order, and the first to answer wins, so pixels, paper and ratio don't come
 * together. The patterns are built from shared strings whose capture groups are read by position:
 * another group in one of them shifts what the readers get.
 */
import type { PageSize } from 'configurations'
import { anyOf } from '../brief/briefText'
import type { Paper } from './paper'

/** What a brief says about the size of its pages. */
export interface WantedSize {
  readonly pixels?: PageSize
  /** In millimetres, as is the bleed. */
  readonly paper?: Paper
  /** The paper is known by a name, which leaves open how it lies. */
  readonly isNamed?: boolean
  /** Width by height, where only the shape is named. */
  readonly ratio?: number
  readonly turned?: 'landscape' | 'portrait'
  readonly bleed?: number
}

const millimetres = { mm: 1, cm: 10, m: 1000, in: 25.4 } as const
const unit =
  '(mm|millimet(?:er|re)s?|millimeter[ns]?|cm|centimet(?:er|re)s?|zentimeter[ns]?|m|met(?:er|re)s?|meter[ns]?|in|inch(?:es)?|zoll|["″]|px|pixels?)'
const number = '(\\d{1,5}(?:[.,]\\d{1,3})?)'
/**
 * The groups are width, its unit, height, its unit. The lookahead at the end keeps a longer number
 * from being cut short, and a time such as "18:30" from giving a side.
 */
const measures = new RegExp(
  `(?<![\\p{L}\\d.,:])${number} ?${unit}? ?(?:x|×|\\*|by|mal|auf) ?${number}(?: ?${unit}(?!\\p{L}))?(?![\\d:])`,
  'iu',
)
/** "4:5" or "9:16"; "18:30" is a time. */
const shape = /(?<![\d:.,])(\d{1,2}) ?: ?(\d|16)(?![\d:]| ?(?:am|pm|uhr))/i
const bleedWords = 'bleed|beschnitt(?:zugabe)?|anschnitt'
const bleedBefore = new RegExp(`${number} ?${unit}?(?: of)? (?:${bleedWords})(?!\\p{L})`, 'iu')
const bleedAfter = new RegExp(`(?<!\\p{L})(?:${bleedWords})(?:(?: of| von|:) ?| )${number} ?${unit}(?!\\p{L})`, 'iu')

/** Names of papers, upright as a rule. */
const papers: readonly (readonly [words: RegExp, paper: Paper])[] = [
  [anyOf('din[ -]?lang|dl|tall narrow'), [99, 210]],
  [anyOf('half[ -]letter'), [139.7, 215.9]],
  [anyOf('(?:us )?letter(?: size| format| paper)|us letter'), [215.9, 279.4]],
  [anyOf('(?:us )?legal(?: size| format| paper)'), [215.9, 355.6]],
  [anyOf('tabloid|ledger'), [279.4, 431.8]],
]
/**
 * The sheets of step 0, from which paperIn folds the smaller ones.
 */
const series: Readonly<Record<string, Paper>> = { a: [841, 1189], b: [1000, 1414], c: [917, 1297] }

/**
 * Landscape is tried first and wins where a brief has both. The bare words "landscape" and
 * "portrait" count just before a word for a format or at the end of a phrase, so "a portrait of my
 * dog" turns nothing.
 */
const turns = [
  [
    'landscape',
    anyOf(
      'querformat|quer|horizontal(?:ly)?|sideways|landscape(?= (?:format|orientation|poster|flyer|page|layout|version|card|menu)|[.,;!\\n]|$)',
    ),
  ],
  [
    'portrait',
    anyOf(
      'hochformat|hochkant|vertical(?:ly)?|upright|portrait(?= (?:format|orientation|poster|flyer|page|layout|version|card|menu)|[.,;!\\n]|$)',
    ),
  ],
] as const

export function sizeIn(message: string): WantedSize | undefined {
  const bleed = bleedIn(message)
  // Otherwise the number of the bleed could be taken for a side.
  const brief = message.replace(bleedBefore, '\n').replace(bleedAfter, '\n')
  const turned = turns.find(([, words]) => words.test(brief))?.[0]
  const named = measured(brief) ?? paperIn(brief) ?? shapeIn(brief)
  return named || turned || bleed !== undefined ? { ...named, turned, bleed } : undefined
}

/** Every size in pixels that a brief names. Several are the formats of one campaign. */
export const pixelSizesIn = (brief: string): readonly PageSize[] =>
  [...brief.matchAll(new RegExp(measures, 'giu'))].flatMap(([said]) => measured(said)?.pixels ?? [])

function measured(brief: string): WantedSize | undefined {
  const [, width, firstUnit, height, lastUnit] = measures.exec(brief) ?? []
  if (!width || !height) return undefined
  const [w, h] = [width, height].map(numberOf)
  // One unit written at either number serves both: "10 cm x 15" is 100 by 150 mm.
  const unit = unitOf(lastUnit ?? firstUnit) ?? usualUnit(w, h)
  if (unit === 'px') return { pixels: { width: Math.round(w), height: Math.round(h) } }
  const factor = millimetres[unit]
  // Each side keeps its own unit where both have one: "2 m x 80 cm" becomes 2000 by 800.
  return { paper: [w * (firstUnit ? millimetres[unitOf(firstUnit) as 'mm'] : factor), h * factor] }
}

/** Nobody prints 1080 mm on a card, and nobody shows 85 pixels. */
const usualUnit = (width: number, height: number) => {
  const larger = Math.max(width, height)
  // Without units, 1080 x 1080 is in pixels, 85 x 55 in millimetres and 4 x 6 in inches.
  return larger >= 300 ? 'px' : larger > 20 ? 'mm' : 'in'
}

function unitOf(written?: string): keyof typeof millimetres | 'px' | undefined {
  if (!written) return undefined
  const said = written.toLowerCase()
  if (said.startsWith('p')) return 'px'
  if (said === 'mm' || said.startsWith('milli')) return 'mm'
  if (said === 'cm' || /^[cz]enti/.test(said)) return 'cm'
  // Millimetres have to be ruled out before this, as they begin with "m" too.
  return said.startsWith('m') ? 'm' : 'in'
}

const numberOf = (written: string) => Number(written.replace(',', '.'))

function paperIn(brief: string): WantedSize | undefined {
  const [, letter = '', step] = /(?<![\p{L}\d])(?:din[ -]?)?([abc])([0-8])(?![\p{L}\d])/iu.exec(brief) ?? []
  const sheet = series[letter.toLowerCase()]
  if (sheet) {
    // Each step halves the longer side, rounded down, and makes it the width. A4 takes four:
    // 841×1189, 594×841, 420×594, 297×420, 210×297.
    const [width, height] = Array.from({ length: Number(step) }).reduce<Paper>(
      ([w, h]) => [Math.floor(h / 2), w],
      sheet,
    )
    return { paper: [width, height], isNamed: true }
  }
  const paper = papers.find(([words]) => words.test(brief))?.[1]
  return paper && { paper, isNamed: true }
}

function shapeIn(brief: string): WantedSize | undefined {
  const [, across, down] = shape.exec(brief) ?? []
  const ratio = Number(across) / Number(down)
  // With no match the ratio is NaN, which fails both comparisons, as does 1:8 with 0.125.
  if (ratio >= 0.25 && ratio <= 4) return { ratio }
  // Case matters here, so that a "Square" in a place's name counts only when it opens the brief.
  return /(?<!\p{L}|(?:the|town|market|main|village|old) )square(?! (?:metre|meter|feet|foot|mile))(?!\p{L})|^Square|quadratisch/u.test(
    brief,
  )
    ? { ratio: 1 }
    : undefined
}

function bleedIn(brief: string): number | undefined {
  const [, size, unit] = bleedBefore.exec(brief) ?? bleedAfter.exec(brief) ?? []
  if (size) return numberOf(size) * millimetres[(unitOf(unit) ?? 'mm') as 'mm']
  // Bleed without a number means 3 mm, unless the brief declines it.
  return anyOf(bleedWords).test(brief) && !anyOf(`(?:no|without|ohne) (?:${bleedWords})`).test(brief) ? 3 : undefined
}
