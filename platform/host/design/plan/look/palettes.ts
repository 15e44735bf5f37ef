import { contrast, legible, mixedColor, readableOn } from 'basics/colors'
import type { ColorTier, StyleDocument } from 'renderer/bridge'
import { anyOf } from '../brief/briefText'
import type { Palette } from '../DesignPlan'

const palette = (name: string, ground: string, ink: string, accent: string, second: string, soft: string): Palette => ({
  name,
  ground,
  ink,
  accent,
  second,
  soft,
})

/** What designs are made in when nobody asks for a colour. */
export const palettes: readonly [Palette, ...Palette[]] = [
  palette('clay', '#f6f0e6', '#26302b', '#d65a31', '#557566', '#ead9c0'),
  palette('iris', '#f6f3ff', '#1b1740', '#ff6b4a', '#5b5bd6', '#cfd3ff'),
  palette('sea', '#f1f6f5', '#0e2b3a', '#f2a03d', '#2a7f8e', '#bfe0dc'),
  palette('moss', '#f4f3ea', '#1e2a1a', '#e5b13a', '#4f7b4a', '#d6e0bf'),
  palette('rose', '#fff4f1', '#3b1830', '#e0457b', '#b98ad1', '#ffd3cf'),
  palette('cherry', '#fbf3e9', '#2a1414', '#cf2e2e', '#e8a08a', '#f6d9c3'),
  palette('honey', '#fff9e8', '#2d2413', '#e2571e', '#f0b429', '#fbe3a2'),
  palette('stone', '#f2f0ec', '#16151a', '#f05d3b', '#3c4a6b', '#c9cbd6'),
]

const cocoa = palette('cocoa', '#f8f1e7', '#33231a', '#b5622d', '#7b5136', '#e5d2bb')
const sand = palette('sand', '#fbf6ec', '#3a3126', '#a9713a', '#d2bd9a', '#efe4cf')
const snow = palette('snow', '#ffffff', '#1d1d1f', '#5d6470', '#eceae6', '#f5f4f1')
const slate = palette('slate', '#f4f4f2', '#23262a', '#55626f', '#8b939b', '#dadcde')
const night = palette('night', '#17161b', '#f4f1ea', '#f2734f', '#343a55', '#4b4e60')
const black = palette('black', '#17161b', '#ffffff', '#ffffff', '#3a3940', '#5c5b64')
const paper = palette('paper', '#ffffff', '#111111', '#111111', '#111111', '#e4e4e2')
const pastel = palette('pastel', '#fdf8f5', '#3a3350', '#e58fa3', '#b7d3ea', '#f7e3ba')
const ember = palette('ember', '#fbf1e6', '#3a1d12', '#f0a03c', '#b5492c', '#f3d3b4')
const neon = palette('neon', '#14101f', '#f6f3ff', '#3dff9e', '#e0309a', '#4b2f7a')
const earth = palette('earth', '#f6f1e5', '#2c2a1c', '#b4562b', '#7d7a4c', '#dccfae')

/** Only for those who ask, or whose occasion does. */
const otherPalettes = [
  cocoa,
  sand,
  snow,
  slate,
  night,
  paper,
  pastel,
  earth,
  ember,
  neon,
  palette('fir', '#fbf5ea', '#1b2c22', '#b3262e', '#2c5a43', '#dde5d2'),
  palette('frost', '#f2f7fb', '#13263b', '#c8553d', '#4d7699', '#cfe0ed'),
  palette('retro', '#f4e7ca', '#38281d', '#c14b2c', '#2b6e6d', '#e5bd70'),
  palette('pumpkin', '#1c1723', '#f8ebd6', '#f27f1f', '#4b3562', '#6d4d87'),
]
export function paletteNamed(name: string): Palette {
  // biome-ignore lint/style/noNonNullAssertion: only those above are named
  return [...palettes, ...otherPalettes].find((each) => each.name === name)!
}

/** What colours are called, English before German, which declines them. */
const colorWords: readonly (readonly [words: RegExp, hex: string])[] = (
  [
    ['navy|night blue|nachtblau|marineblau', '#1f3a63'],
    ['turquoise|teal|petrol|türkis|turkis', '#1f8a8c'],
    ['burgundy|bordeaux|maroon|plum|wine red|weinrot|pflaume', '#7a1f35'],
    ['sage(?: green)?|salbei(?:grün)?', '#8fa68a'],
    ['brick red|ziegelrot', '#a8432f'],
    ['mint(?: green)?|mintgrün', '#7cc4a2'],
    ['lavender|lilac|lavendel|flieder', '#9a88cf'],
    ['coral|koralle|korallenrot', '#ee6f57'],
    ['peach|apricot|pfirsich|aprikose', '#f0a07a'],
    ['brown|chocolate|tan|braun', '#7b5136'],
    ['beige|cream|sandy?|ivory|off-white|nude|creme|cremefarben|sandfarben', '#efe4cf'],
    ['gr[ae]y|silver|charcoal|\\p{L}*grau|silber|anthrazit', '#8b939b'],
    ['orange', '#ea7426'],
    ['terracotta|clay|rust|copper|terrakotta|kupfer\\p{L}*', '#d65a31'],
    ['purple|violet|lila|violett', '#7a4bb5'],
    ['indigo', '#5b5bd6'],
    ['blue|denim|\\p{L}*blau', '#2f6f9f'],
    ['green|olive|khaki|greenery|\\p{L}*grün|oliv', '#4f7b4a'],
    ['pink|rose|magenta|\\p{L}*rosa', '#e0457b'],
    ['red|crimson|rot', '#cf2e2e'],
    ['yellow|gold|golden|brass|mustard|messing|senf|\\p{L}*gelb', '#f0b429'],
    ['black|schwarz', '#17161b'],
    ['white|weiß|weiss', '#ffffff'],
  ] as const
).map(([words, hex]) => [
  anyOf(
    `(?:(?:dark|light|pale)[ -]|dunkel|hell|signal|neon|knall|pastell)?(?:${words})(?:e[nrms]?|s)?(?:-ish|ish|lich|töne)?`,
    'giu',
  ),
  hex,
])

/** What feelings look like, where no colour is named. */
const moods: readonly (readonly [words: RegExp, palette: Palette])[] = (
  [
    ['black[ -]and[ -]white|black & white|b&w|monochrome|schwarz[ -]?wei(?:ß|ss)(?:e[nrs]?)?', 'paper'],
    ['pastels?|soft colou?rs|pastell(?:farben|töne)?|zarte[nr]?', 'pastel'],
    [
      'earthy|earth (?:tones|colou?rs)|natural colou?rs|wood(?:en)? (?:tones|look)|naturfarben|erdfarben|erdtöne|erdige[nr]?|naturtöne|holztöne|holzoptik',
      'earth',
    ],
    ['(?:warm|cosy|cozy|autumn(?:al)?|wärmer|herbstliche?)(?:e?[nrs]?|er)?|sunset colou?rs', 'ember'],
    ['neon(?:farben|töne)?', 'neon'],
    ['(?:cool|cold|fresh|icy|ocean|sea) colou?rs|(?:kühle|kalte|frische)[nrs]? farben', 'sea'],
    ['(?:less|too) colou?rful|muted|subtle|(?:weniger|zu) bunt|dezent(?:er|e[nrs]?)?', 'stone'],
    [
      'colou?rful|(?<!too )bright(?:er)?|lighter|vibrant|cheerful|friendlier|too dark|bunte?[nrs]?|bunter|heller|freundlicher|knallige?[nrs]?|fröhliche?[nrs]?|zu dunkel',
      'honey',
    ],
  ] as const
).map(([words, name]) => [anyOf(words), paletteNamed(name)])

const darkWords = anyOf(
  '(?<!too |zu )(?:dark(?:er)?(?! (?:type|text|letters))|dunkle?[nrs]?|dunkel|dunkler|dunkel\\p{L}+|night(?: sky)? (?:mode|colou?rs)|dark mode)|too (?:bright|light|pale)|zu hell',
)
/** All words that speak of colours. */
export const colorWordsIn: readonly RegExp[] = [
  ...colorWords.map(([words]) => words),
  ...[darkWords, ...moods.map(([words]) => words)].map((words) => new RegExp(words.source, 'giu')),
  /#[\da-f]{3,6}(?![\da-f])/gi,
]

/** Against dark colours that are there. */
const lightWords = anyOf('too dark|lighter|brighter|zu dunkel|heller')

/** The colours that a message asks for. "Darker" is meant against those that are there `now`. */
export function colorsWished(message: string, now?: Palette): Palette | undefined {
  const isDarker = darkWords.test(message)
  const [blackAndWhite] = moods
  const mood = moods.find(([words]) => words.test(message))
  const [first, second] = mood === blackAndWhite ? [] : colorsIn(message)
  if (first) {
    const own = second
      ? together(first, second, message)
      : isOf(message, first, behind)
        ? groundOf(first)
        : paletteOf(first)
    // Who has colours and wants black wants none besides.
    if (now && own === night) return black
    // "Dark green and ivory" stays on ivory.
    const isShade = second && (first.shadeOf ?? second.shadeOf)
    return isDarker && !isShade && !isDark(own.ground) ? atNight(own) : own
  }
  if (now && isDark(now.ground) && lightWords.test(message)) return atDay(now)
  if (mood) return isDarker && !isDark(mood[1].ground) ? atNight(mood[1]) : mood[1]
  return isDarker ? (now ? atNight(now) : night) : undefined
}

interface FoundColor {
  readonly hex: string
  /** What it is a shade of: "dark green", "pale pink". */
  readonly shadeOf?: string
  /** Its name as it was written, in lower case. */
  readonly said: string
  readonly from: number
  readonly to: number
}

/** In their order, each once; those that are given as codes come first. */
function colorsIn(message: string): readonly FoundColor[] {
  const found = ({ index, 0: name }: RegExpExecArray, hex: string): FoundColor => {
    const said = name.toLowerCase()
    const place = { said, from: index, to: index + said.length }
    if (/^(?:dark|dunkel)/.test(said)) return { ...place, hex: mixedColor(hex, '#101014', 0.45), shadeOf: hex }
    if (/^(?:light|pale|hell|pastell)/.test(said))
      return { ...place, hex: mixedColor(hex, '#ffffff', 0.6), shadeOf: hex }
    return { ...place, hex }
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
export const colorNamed = (message: string): Pick<FoundColor, 'hex' | 'said'> | undefined => colorsIn(message)[0]

/** What is printed on, where a message speaks of a print and of the thing itself: "white on navy", "a green shirt". */
export function colorPrintedOn(message: string): string | undefined {
  const [first, second] = colorsIn(message)
  return second && isOn(message, first, second) ? second.hex : first?.hex
}

const isOn = (message: string, first: FoundColor | undefined, second: FoundColor): boolean =>
  / (?:on|auf)(?: an?| the| einem?| dem)? $/i.test(message.slice(first?.to, second.from))

/** "Gold letters", "an orange background" */
const isOf = (message: string, { to }: FoundColor, things: RegExp): boolean => things.test(message.slice(to))
const print = /^ (?:letter(?:s|ing)|text|type|print|(?:auf)?druck|schrift|buchstaben)(?!\p{L})/iu
const behind = /^ (?:background|hintergrund)(?!\p{L})/iu

/** Colours that others stand on, with the palettes that they are by themselves. */
const grounds: Readonly<Record<string, Palette>> = { '#17161b': night, '#ffffff': snow, '#efe4cf': sand }

const paletteOf = ({ hex, shadeOf }: FoundColor): Palette =>
  grounds[hex] ?? (shadeOf && !isDark(hex) ? { ...paletteAround(shadeOf), ground: hex } : paletteAround(hex))

/** "A blue background": whatever stands on it has to be told from it. */
const groundOf = ({ hex }: FoundColor): Palette =>
  grounds[hex] ?? paletteOn(hex, readableOn(hex, '#17161b', '#ffffff'), true)

/** A palette of light tints and dark shades around one colour. */
function paletteAround(main: string, accent = main): Palette {
  const ground = mixedColor(main, '#ffffff', 0.93)
  return palette(main, ground, mixedColor(main, '#101014', 0.8), accent, main, mixedColor(accent, '#ffffff', 0.7))
}

/** "White on black" says which is the ground; else it is a colour that others stand on, or a shade. Otherwise the first one leads. */
function together(first: FoundColor, second: FoundColor, message: string): Palette {
  const isInkSaid = isOn(message, first, second) || isOf(message, first, print)
  const isGroundSaid = isOf(message, first, behind) || isOf(message, second, print)
  const both = [first, second]
  const ground = isInkSaid
    ? second
    : isGroundSaid
      ? first
      : (both.find(({ hex }) => grounds[hex]) ?? both.find(({ shadeOf }) => shadeOf))
  if (!ground) return paletteAround(first.hex, second.hex)
  const { hex } = ground === first ? second : first
  const isInk = isInkSaid || isOf(message, second, print) || contrast(hex, ground.hex) > 7
  return paletteOn(ground.hex, hex, isInk)
}

function paletteOn(ground: string, hex: string, isInk: boolean): Palette {
  const ink = isInk ? legible(hex, ground) : readableOn(ground, '#17161b', '#ffffff')
  return palette(`${hex} on ${ground}`, ground, ink, hex, ground, mixedColor(hex, ground, 0.72))
}

const isDark = (ground: string) => contrast(ground, '#ffffff') > 4

/** The same colours on a dark ground: the main one itself, where that is dark enough. Under the same ink it can get darker still. */
function atNight({ name, ground, ink, accent, second }: Palette): Palette {
  // On white paper the accent is the main colour.
  const own = second === ground ? accent : second
  const shade = (towards: string, share: number) => mixedColor(own, towards, share)
  const [dark, main, soft] =
    contrast(own, '#ffffff') > 8
      ? [shade('#0c0c11', 0.25), shade('#ffffff', 0.15), shade('#ffffff', 0.3)]
      : [shade('#0c0c11', 0.78), shade('#0c0c11', 0.3), shade('#0c0c11', 0.5)]
  return {
    name: `${name} at night`,
    ground: dark,
    ink: isDark(ground) ? ink : ground,
    accent: contrast(accent, dark) > 3 ? accent : mixedColor(accent, '#ffffff', 0.45),
    second: main,
    soft,
  }
}

/** The same colours on a light ground. */
const atDay = ({ name, accent, second }: Palette): Palette => ({
  ...paletteAround(mixedColor(second, '#ffffff', 0.15), accent),
  name: `${name} by day`,
})

/** Whether a design still has its style's colours, but for what the person painted otherwise. */
export const isOfStyle = ({ name }: Palette): boolean => name.startsWith('style')

/** A style's colours in the parts that they play on a page: as its scheme says, then by how much its designs use them. */
export function paletteOfStyle({ swatches, schemes, colorUse }: StyleDocument): Palette | undefined {
  if (swatches.length === 0) return undefined
  const [scheme] = schemes
  const ground = scheme?.colors.background ?? '#ffffff'
  const ink = scheme?.colors.foreground ?? readableOn(ground, ...swatches.map(({ hex }) => hex))
  const mainColorOf = (tier: ColorTier) => {
    const family = colorUse[scheme?.id ?? 'light']?.find((each) => each.tier === tier)
    return swatches.find(({ id }) => id === family?.key)?.hex
  }
  const second = mainColorOf('main') ?? scheme?.colors.accent ?? ink
  const accent = mainColorOf('accent') ?? scheme?.colors.accent ?? second
  return { name: 'style', ground, ink, accent, second, soft: mixedColor(second, ground, 0.66) }
}
