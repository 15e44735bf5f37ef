/** What has to be known of a drawing's texts to find fonts for them. */
export interface LiveText {
  /** Each letter once. */
  readonly letters: string
  readonly weights: readonly number[]
  readonly isSlanted: boolean
  /** Arabic stands beside other letters or digits in one text. */
  readonly isMixed: boolean
  /** Typefaces that may be named. */
  readonly families: readonly string[]
}

/** The typefaces that come along, beside the one for everything else. */
const shipped = [
  'Bebas Neue',
  'Bricolage Grotesque',
  'Caveat',
  'DM Sans',
  'Fraunces',
  'Instrument Serif',
  'JetBrains Mono',
]

export const plainFamily = 'Inter Variable'

/** Other typefaces by what is most like them here. */
const likeOthers: readonly (readonly [names: RegExp, family: string])[] = [
  [/mono|courier|consolas|menlo|monaco|code/i, 'JetBrains Mono'],
  [/sans|arial|helvetica|system-ui/i, plainFamily],
  [/serif|georgia|times|garamond|palatino|baskerville|cambria|didot|bodoni|playfair|merriweather|lora/i, 'Fraunces'],
  [/cursive|script|hand|brush/i, 'Caveat'],
]

/** The typeface in which a text is set that names these, the best first. */
export function familyFor(names: string): string {
  for (const name of names.split(',').map((each) => each.replace(/["']/g, '').trim())) {
    const own = shipped.find((family) => family.toLowerCase() === name.toLowerCase())
    const found = own ?? likeOthers.find(([pattern]) => pattern.test(name))?.[1]
    if (found) return found
  }
  return plainFamily
}

const familiesLike = (names: string): readonly string[] => [
  ...shipped.filter((family) => names.toLowerCase().includes(family.toLowerCase())),
  ...likeOthers.flatMap(([pattern, family]) => (pattern.test(names) ? family : [])),
]

const namedWeights: Readonly<Record<string, number>> = { normal: 400, bold: 700, bolder: 700, lighter: 300 }
const plainLetters = String.fromCharCode(...Array.from({ length: 95 }, (_, index) => 32 + index))

const wholeText = /<(?:\w+:)?text[\s>][\s\S]*?<\/(?:\w+:)?text>/g
const isMixed = (text: string) => /\p{Script=Arabic}/u.test(text) && /(?!\p{Script=Arabic})[\p{L}\p{N}]/u.test(text)

const namedFonts = /\bfont(?:-family)?\s*[:=]\s*("[^"]*"|'[^']*'|[^;}<>]*)/g

/** Nothing for drawings without live text. */
export function liveTextIn(drawing: string): LiveText | undefined {
  if (!/<(?:\w+:)?text[\s>]/.test(drawing)) return undefined
  const text = drawing.replace(/&#(x?)([\da-f]{1,6});/gi, (_, hex, code) =>
    String.fromCodePoint(Math.min(Number.parseInt(code, hex ? 16 : 10), 0x10_ffff)),
  )
  const weights = [...text.matchAll(/font-weight\s*[:=]\s*["']?\s*(\w+)/g)].map(
    ([, weight = '']) => namedWeights[weight] ?? (Number(weight) || 400),
  )
  return {
    letters: plainLetters + [...new Set(text.match(/[^\p{ASCII}]/gu))].sort().join(''),
    weights: [...new Set([400, ...weights])].sort((a, b) => a - b),
    isMixed: (text.match(wholeText) ?? []).some((each) => isMixed(each.replace(/<[^>]*>/g, ''))),
    isSlanted: /italic|oblique/.test(text),
    families: [...new Set([...text.matchAll(namedFonts)].flatMap(([, names = '']) => familiesLike(names)))],
  }
}
