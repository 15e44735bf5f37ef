import { mixedColor } from 'basics/colors'
import { anyOf } from '../brief/briefText'

/** What colours are called, English before German, which declines them. */
const colorWords: readonly (readonly [words: RegExp, hex: string])[] = (
  [
    ['navy|night blue|nachtblau|marineblau', '#1f3a63'],
    ['turquoise|teal|petrol|türkis', '#1f8a8c'],
    ['burgundy|bordeaux|maroon|plum|wine red|weinrot|pflaume', '#7a1f35'],
    ['sage(?: green)?|salbei(?:grün)?', '#8fa68a'],
    ['brick red|ziegelrot', '#a8432f'],
    ['mint(?: green)?|mintgrün', '#7cc4a2'],
    ['lavender|lilac|lavendel|flieder', '#9a88cf'],
    ['coral|koralle|korallenrot', '#ee6f57'],
    ['peach|apricot|pfirsich|aprikose', '#f0a07a'],
    ['brown|chocolate|tan|braun', '#7b5136'],
    ['beige|cream|sandy?|ivory|off-white|nude|creme|cremefarben|elfenbein|sandfarben', '#efe4cf'],
    ['charcoal|anthracite|anthrazit', '#3b4147'],
    ['gr[ae]y|silver|\\p{L}*grau|silber', '#8b939b'],
    ['orange', '#ea7426'],
    ['terracotta|clay|rust|copper|terrakotta|kupfer\\p{L}*', '#d65a31'],
    ['purple|violet|lila|violett', '#7a4bb5'],
    ['indigo', '#5b5bd6'],
    ['blue|denim|\\p{L}*blau', '#2f6f9f'],
    ['lime(?: green)?|(?:neon|bright)[ -]green|(?:limetten|neon|knall|gift)grün', '#8fc31f'],
    ['green|olive|khaki|greenery|\\p{L}*grün|oliv', '#4f7b4a'],
    ['pink|rose|magenta|\\p{L}*rosa|rosé', '#e0457b'],
    ['red|crimson|scarlet|(?:feuer|glut|kirsch|tomaten|rost|blut)?rot', '#cf2e2e'],
    ['gold|golden|brass|messing', '#d9a941'],
    ['yellow|mustard|senf|amber|bernstein|\\p{L}*gelb', '#f0b429'],
    ['black|schwarz', '#17161b'],
    ['white|weiß|weiss', '#ffffff'],
  ] as const
).map(([words, hex]) => [
  anyOf(
    `(?:(?:dark|deep|light|pale|soft|pastel|baby|blush|dusty|zarte[mnrs]?)[ -]|dunkel|tief|hell|zart|baby|signal|neon|knall|pastell)?(?:${words})(?:e[nrms]?|s)?(?:-ish|ish|lich|tönen?)?`,
    'giu',
  ),
  hex,
])

/** All words that name a colour, and codes. */
export const colorNames: readonly RegExp[] = [...colorWords.map(([words]) => words), /#[\da-f]{3,6}(?![\da-f])/gi]

export interface SaidColor {
  readonly hex: string
  /** What it is a shade of: "dark green", "pale pink". */
  readonly shadeOf?: string
  /** Its name as it was written, in lower case. */
  readonly said: string
  readonly from: number
  readonly to: number
}

const shades = [
  [/^(?:dark|deep|dunkel|tief)/, '#101014', 0.45],
  [/^(?:dusty|alt)/, '#d8cfc9', 0.55],
  [/^(?:light|pale|soft|baby|blush|hell|zart|pastel)/, '#ffffff', 0.6],
] as const

/** In their order, each once; those that are given as codes come first. */
export function colorsIn(message: string): readonly SaidColor[] {
  const found = ({ index, 0: name }: RegExpExecArray, hex: string): SaidColor => {
    const said = name.toLowerCase()
    const place = { said, from: index, to: index + said.length }
    const [, towards, share] = shades.find(([words]) => words.test(said)) ?? []
    return towards && share ? { ...place, hex: mixedColor(hex, towards, share), shadeOf: hex } : { ...place, hex }
  }
  const codes = [...message.matchAll(/(?<![\w&])#(?:[\da-f]{6}|[\da-f]{3})(?![\da-f])/gi)].map((match) =>
    found(match, sixDigits(match[0].toLowerCase())),
  )
  const named = colorWords.flatMap(([words, hex]) => {
    const [match] = message.matchAll(words)
    return match ? [found(match, hex)] : []
  })
  const inOrder = named.sort((a, b) => a.from - b.from || b.to - a.to)
  // Sage green is one colour.
  return [...codes, ...inOrder.filter(({ from }, index) => inOrder.slice(0, index).every(({ to }) => to <= from))]
}

const sixDigits = (code: string) =>
  code.length === 4 ? `#${[...code.slice(1)].map((digit) => digit + digit).join('')}` : code

/** A single colour for a single thing. */
export const colorNamed = (message: string): Pick<SaidColor, 'hex' | 'said'> | undefined => colorsIn(message)[0]

const letters = 'letter(?:s|ing)|text|type|print|(?:auf)?druck|schrift|buchstaben'
const ofLetters = new RegExp(`^ (?:${letters})(?!\\p{L})`, 'iu')
const lettersIn = new RegExp(`(?<!\\p{L})(?:${letters})(?: in)? $`, 'iu')
const ofGround = /^ (?:background|hintergrund)(?!\p{L})/iu
const onto = / (?:on|auf)(?: an?| the| einem?| dem)? $/i

/** Which of two colours the letters have and which lies behind them, where it is said: "white on black", "gold letters", "a blue background". */
export function partsIn(message: string, colors: readonly SaidColor[]) {
  const under = colors.find(({ from }) => onto.test(message.slice(0, from)))
  const isInk = ({ from, to }: SaidColor) => ofLetters.test(message.slice(to)) || lettersIn.test(message.slice(0, from))
  const ink = colors.find(isInk) ?? (under && colors.find((color) => color !== under))
  const ground = under ?? colors.find(({ to }) => ofGround.test(message.slice(to)))
  return { ink, ground: ground ?? (ink && colors.find((color) => color !== ink)) }
}
