import { mixedColor } from 'basics/colors'
import { converter, formatHex } from 'culori'
import { anyOf } from '../brief/briefText'

const toHsl = converter('hsl')

/** Black, white and greys have none. */
export const hasHue = (color: string): boolean => (toHsl(color)?.s ?? 0) > 0.2

export const purest = (color: string): string =>
  hasHue(color) ? formatHex({ mode: 'hsl', h: toHsl(color)?.h, s: 1, l: 0.5 }) : color

/** What is said of a colour, English before German, with where it goes from there and how far; to the purest of its hue, if nowhere else. */
const shades = (
  [
    ['neon|fluorescent|hi[ -]?vis', 1],
    ['bright|vivid|hot|electric|knall(?:ige[mnrs]?)?|leuchtend(?:e[mnrs]?)?|leucht|grell(?:e[mnrs]?)?|signal', 0.5],
    ['dark(?:er)?|deep|bottle|forest|racing|flaschen|tannen|dunkle\\p{L}*|dunkel|tief(?:e[mnrs]?)?', 0.5, '#08080c'],
    ['dusty|muted|calm|alt|gedeckte[mnrs]?|ruhige[mnrs]?', 0.45, '#d8cfc9'],
    [
      'light(?:er)?|pale|soft|sky|ice|himmel|pastel|baby|blush|helle\\p{L}*|hell|zart(?:e[mnrs]?)?|pastell',
      0.6,
      '#ffffff',
    ],
  ] as const
).map(([words, share, towards]) => ({ words, isSaid: new RegExp(`^(?:${words})`, 'iu'), share, towards }))

/**
 * What colours are called, English before German, which declines them. The whole patterns are large, and the engine that runs them
 * makes them ready anew after a while: only those are asked of which the text has a name.
 */
const colorWords: readonly (readonly [words: RegExp, hex: string, name: RegExp])[] = (
  [
    ['navy|(?:mid)?night blue|nachtblau|marineblau|marine', '#152c63'],
    ['teal|petrol', '#0f7d81'],
    ['turquoise|aqua|cyan|türkis', '#39aab2'],
    ['burgundy|bordeaux|maroon|plum|wine red|weinrot|pflaume', '#7a1f35'],
    ['sage(?: green)?|salbei(?:grün)?', '#8fa68a'],
    ['brick red|ziegelrot', '#a8432f'],
    ['mint(?: green)?|mintgrün', '#8fd9b6'],
    ['lavender|lilac|lavendel|flieder', '#b3a1e0'],
    ['coral|koralle|korallenrot', '#ee6f57'],
    ['peach|apricot|pfirsich|aprikose', '#f6b48f'],
    ['(?:brown|kraft)[ -]?paper|packpapier|braune[mns]? papier|tan', '#c9a57a'],
    ['brown|chocolate|braun', '#7b5136'],
    ['beige|(?<!ice )cream|sandy?|ivory|off-white|nude|creme|cremefarben|elfenbein|sandfarben', '#efe4cf'],
    ['charcoal|anthracite|anthrazit', '#3b4147'],
    ['gr[ae]y|silver|\\p{L}*grau|silber(?:n|ne[mnrs]?)?', '#9aa1a8'],
    ['orange(?:ne[nrsm]?)?|ginger|marmalade', '#f07d1e'],
    ['terracotta|clay|rust|copper|terrakotta|kupfer\\p{L}*', '#c2562f'],
    ['purple|violet|lila(?:ne[nrsm]?)?|violett', '#7440b8'],
    ['blue|denim|\\p{L}*blau', '#2360b8'],
    ['lime(?: green)?|(?:limetten|gift)grün', '#a4d426'],
    ['olive(?: green)?|khaki|oliv(?:grün)?', '#6b7138'],
    ['green|greenery|\\p{L}*grün', '#2b8044'],
    ['\\p{L}*rosa|rosé|dusty rose', '#f3a9c2'],
    ['pink|magenta', '#ea4f9f'],
    ['red(?!e)|crimson|scarlet|(?:\\p{L}*(?<!b|sch|ka))?rot', '#cf2a2a'],
    ['ros[eé][ -]?gold', '#c98b7c'],
    ['gold|golden|brass|messing', '#d4a437'],
    ['mustard|ochre|ocker|senf(?:gelb)?|amber|bernstein', '#dba520'],
    ['(?:neon|fluorescent|hi[ -]?vis)[ -]?(?:yellow|gelb)|hi[ -]?vis', '#f0ff1a'],
    ['yellow|\\p{L}*gelb', '#fbd12d'],
    ['black|schwarz', '#17161b'],
    ['white|weiß|weiss', '#ffffff'],
  ] as const
).map(([words, hex]) => [
  anyOf(
    `(?:(?:${shades.map(({ words }) => words).join('|')})[ -]?)?(?:${words})(?:e[nrms]?|s)?(?:-ish|ish|lich|tönen?)?`,
    'giu',
  ),
  hex,
  new RegExp(words.replaceAll('\\p{L}*', ''), 'iu'),
])

/** All words that name a colour, and codes. */
export const colorNames: readonly RegExp[] = [...colorWords.map(([words]) => words), /#[\da-f]{6}(?![\da-f])/gi]

export interface SaidColor {
  readonly hex: string
  /** What it is a shade of: "dark green", "pale pink". */
  readonly shadeOf?: string
  /** Its name as it was written, in lower case. */
  readonly said: string
  readonly from: number
  readonly to: number
}

/** In their order, each once; those that are given as codes come first. */
export function colorsIn(message: string): readonly SaidColor[] {
  const found = ({ index, 0: name }: RegExpExecArray, hex: string): SaidColor => {
    const said = name.toLowerCase()
    const place = { said, from: index, to: index + said.length }
    const shade = shades.find(({ isSaid }) => isSaid.test(said))
    if (!shade) return { ...place, hex }
    return { ...place, hex: mixedColor(hex, shade.towards ?? purest(hex), shade.share), shadeOf: hex }
  }
  const codes = [...message.matchAll(/#[\da-f]{6}(?![\da-f])/gi)].map((match) => found(match, match[0].toLowerCase()))
  const inOrder = colorWords
    .flatMap(([words, hex, name]) =>
      name.test(message) ? [...message.matchAll(words)].map((match) => found(match, hex)) : [],
    )
    .sort((a, b) => a.from - b.from || b.to - a.to)
  // Sage green is one colour.
  let end = 0
  const named = inOrder.filter(({ from, to }) => {
    const isApart = from >= end
    end = Math.max(end, to)
    return isApart
  })
  return [...codes, ...named.filter(({ hex }, index) => named.findIndex((other) => other.hex === hex) === index)]
}

/** A single colour for a single thing. */
export const colorNamed = (message: string): Pick<SaidColor, 'hex' | 'said'> | undefined => colorsIn(message)[0]

const letters =
  '(?:big |large |bold |thick )?(?:letter(?:s|ing)|text|type|print|writing|numbers|headings?|lines?|borders?|edges?|frame|bar|(?:auf)?druck|schrift|buchstaben|zahlen|überschrift(?:en)?|linien?|streifen|rand|rahmen|umrandet|balken)'
const ofLetters = new RegExp(`^ (?:${letters})(?!\\p{L})`, 'iu')
const lettersIn = new RegExp(`(?<!\\p{L})(?:${letters})(?: in)? $`, 'iu')
const ofGround =
  /^ (?:background|ground|paper|card|space|area|fläche|(?:t-?)?shirts?|hoodies?|hintergrund|papier|karte)(?!\p{L})/iu
const onto = / (?:on|auf)(?: an?| the| einem?| dem)? $/i

/** Which of several colours letters and lines have and which lies behind them, where it is said: "white on black", "gold letters", "a blue background". */
export function partsIn(message: string, colors: readonly SaidColor[]) {
  const isInk = ({ from, to }: SaidColor) => ofLetters.test(message.slice(to)) || lettersIn.test(message.slice(0, from))
  const under = colors.find(({ from }) => onto.test(message.slice(0, from)))
  const ground = under ?? colors.find(({ to }) => ofGround.test(message.slice(to)))
  const others = colors.filter((color) => color !== ground)
  return { ground, ink: others.find(isInk) ?? (under && others[0]) }
}
