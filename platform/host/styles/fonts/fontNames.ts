import { escaped } from 'basics/words'

// What font files call themselves. Families of more than four fonts are told apart in several ways, and many tables are wrong.

export interface NamedFont {
  /** The family that all its fonts share, where the file says it. */
  readonly preferredFamily?: string
  readonly fontFamily: string
  /** "Condensed Bold Italic" */
  readonly subfamily: string
  /** As the table says, which has 400 for whatever it doesn't know. */
  readonly weightClass: number
}

/** Also by the short names that old programs have room for. */
const weightWords = (
  [
    ['thin|hairline|th', 100],
    ['(?:extra|ultra)[ -]?light|xlt', 200],
    ['light|lt', 300],
    ['regular|normal|rg', 400],
    ['medium|md', 500],
    ['(?:semi|demi)[ -]?bold|demi|sb', 600],
    ['(?:extra|ultra)[ -]?bold|xbd', 800],
    ['bold|bd', 700],
    ['black|heavy|blk', 900],
  ] as const
).map(([words, weight]) => [new RegExp(`(?:^|[ -])(?:${words})(?=$|[ -])`, 'i'), weight] as const)

const weightIn = (words: string): number | undefined => weightWords.find(([word]) => word.test(words))?.[1]

const widths = /(?:(?:semi|extra|ultra)[ -]?)?(?:condensed|compressed|narrow|expanded|extended|wide)/i

const regular = 400

export function weightOf({ subfamily, weightClass }: NamedFont): number {
  // Some programs wrote 1 to 9, others 250 for the thinnest.
  const stated = weightClass < 10 ? weightClass * 100 : weightClass
  const isDoubtful = stated === 0 || stated === regular || stated % 100 !== 0
  return (isDoubtful && weightIn(subfamily)) || stated || regular
}

/** The name under which all weights of a typeface stand. Another width is a typeface of its own. */
export function familyOf(font: NamedFont): string {
  const { preferredFamily, fontFamily, subfamily } = font
  const family = preferredFamily ?? withoutWeight(fontFamily, weightOf(font))
  const [width] = widths.exec(subfamily) ?? []
  return width && !new RegExp(escaped(width), 'i').test(family) ? `${family} ${width}` : family
}

/** "Gant Black", a font of its own to old programs, is the black one of Gant. */
function withoutWeight(family: string, weight: number): string {
  const ending = weightAtEnd(family)
  return ending && (ending.weight === weight || / rg$/i.test(family)) ? family.slice(0, ending.at) : family
}

const weightAtEnd = (family: string) =>
  weightWords
    .map(([word, weight]) => ({ weight, at: family.search(new RegExp(`${word.source}$`, 'i')) }))
    .find(({ at }) => at > 0)

/** "Gotham Bold", as people say it. Black is a part of many names, and so are short words. */
export function saidFamily(
  said: string,
  known: readonly string[] = [],
): { readonly family: string; readonly weight?: number } {
  const ending = weightAtEnd(said)
  const family = said.slice(0, ending?.at)
  if (!ending || ((ending.weight === 900 || said.length - ending.at < 5) && !known.includes(family)))
    return { family: said }
  return { family, weight: ending.weight }
}

/** "ProximaNova" and "Proxima Nova" are one. */
export const isSameFamily = (a: string, b: string): boolean => plain(a) === plain(b)

const plain = (family: string) => family.toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '')
