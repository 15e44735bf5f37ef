import { contrast, mixedColor, readableOn } from 'basics/colors'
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
export const palettes: readonly Palette[] = [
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
const paper = palette('paper', '#ffffff', '#111111', '#111111', '#111111', '#e4e4e2')
const pastel = palette('pastel', '#fdf8f5', '#3a3350', '#e58fa3', '#b7d3ea', '#f7e3ba')
const ember = palette('ember', '#fbf1e6', '#3a1d12', '#f0a03c', '#b5492c', '#f3d3b4')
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
  palette('fir', '#fbf5ea', '#1b2c22', '#b3262e', '#2c5a43', '#dde5d2'),
  palette('frost', '#f2f7fb', '#13263b', '#c8553d', '#4d7699', '#cfe0ed'),
  palette('retro', '#f4e7ca', '#38281d', '#c14b2c', '#2b6e6d', '#e5bd70'),
  palette('pumpkin', '#1c1723', '#f8ebd6', '#f27f1f', '#4b3562', '#6d4d87'),
]
export const paletteNamed = (name: string): Palette =>
  [...palettes, ...otherPalettes].find((each) => each.name === name)!

interface ColorWord {
  readonly words: RegExp
  /** What the word means by itself, and the colour beside another. */
  readonly palette: Palette
  readonly hex: string
}

const colorWords: readonly ColorWord[] = (
  [
    ['navy|night blue|nachtblau|marineblau', '#1f3a63'],
    ['turquoise|türkis|turkis|teal|petrol', '#1f8a8c', 'sea'],
    ['burgundy|bordeaux|maroon|wine red|weinrot', '#7a1f35'],
    ['sage(?: green)?|salbei(?:grün)?', '#8fa68a'],
    ['brick red|ziegelrot|brick', '#a8432f'],
    ['mint|mint green|mintgrün', '#7cc4a2'],
    ['lavender|lavendel', '#9a88cf'],
    ['coral|koralle|korallenrot', '#ee6f57'],
    ['peach|pfirsich|apricot|aprikose', '#f0a07a'],
    ['brown|braun|chocolate|tan', '#7b5136', cocoa],
    ['beige|cream|creme|cremefarben|sand|ivory|off-white|nude', '#d2bd9a', sand],
    ['gr[ae]y|grau|silver|silber', '#8b939b', slate],
    ['orange|terracotta|terrakotta|clay|rust|copper|kupfer\\p{L}*', '#d65a31', 'clay'],
    ['purple|violet|lila|violett|indigo', '#5b5bd6', 'iris'],
    ['blue|blau', '#2f6f9f', 'sea'],
    ['green|grün|olive|oliv', '#4f7b4a', 'moss'],
    ['pink|rosa|rose|magenta', '#e0457b', 'rose'],
    ['red|rot|crimson', '#cf2e2e', 'cherry'],
    ['yellow|gelb|gold|golden|brass|messing|mustard|senf(?:gelb)?', '#f0b429', 'honey'],
    ['black|schwarz', '#17161b', night],
    ['white|weiß|weiss', '#ffffff', snow],
  ] as const
).map(([words, hex, own]) => ({
  // German ones are declined.
  words: anyOf(
    `(?:dunkel|hell|signal|neon|himmel|moos|tannen|zitronen|knall|pastell)?(?:${words})(?:e[nrms]?)?(?:-ish|ish|lich)?`,
    'giu',
  ),
  hex,
  palette: typeof own === 'object' ? own : own ? paletteNamed(own) : paletteAround(hex),
}))

/** What feelings look like, where no colour is named. */
const moods: readonly (readonly [words: RegExp, palette: Palette])[] = [
  [anyOf('black[ -]and[ -]white|black & white|b&w|monochrome|schwarz[ -]?wei(?:ß|ss)(?:e[nrs]?)?'), paper],
  [anyOf('pastels?|pastell(?:farben|töne)?|soft colou?rs|zarte[nr]?'), pastel],
  [anyOf('earthy|earth (?:tones|colou?rs)|natural colou?rs|erdfarben|erdtöne|erdige[nr]?|naturtöne'), earth],
  [anyOf('(?:warm|wärmer)(?:e[nrs]?|er)?|cosy|cozy|autumn(?:al)?|herbstliche?[nrs]?'), ember],
  [anyOf('(?:cool|cold|fresh|icy) colou?rs|(?:kühle|kalte|frische)[nrs]? farben'), paletteNamed('sea')],
  [anyOf('(?:less|too) colou?rful|muted|subtle|(?:weniger|zu) bunt|dezent(?:er|e[nrs]?)?'), paletteNamed('stone')],
  [
    anyOf(
      'colou?rful|(?<!too )bright(?:er)?|lighter|too dark|zu dunkel|vibrant|cheerful|friendlier|bunte?[nrs]?|bunter|heller|freundlicher|knallige?[nrs]?|fröhliche?[nrs]?',
    ),
    paletteNamed('honey'),
  ],
]

const darkWords = anyOf(
  '(?<!too |zu )(?:dark(?:er)?|dunkle?[nrs]?|dunkel|dunkler|dunkel\\p{L}+|night mode|dark mode)|too (?:bright|light|pale)|zu hell',
)
/** All words that speak of colours. */
export const colorWordsIn: readonly RegExp[] = [
  ...colorWords.map(({ words }) => words),
  ...[darkWords, ...moods.map(([words]) => words)].map((words) => new RegExp(words.source, 'giu')),
  /#[\da-f]{3,6}(?![\da-f])/gi,
]

/** Against dark colours that are there. */
const lightWords = anyOf('too dark|lighter|brighter|zu dunkel|heller')

/** The colours that a message asks for, and the words that do. */
interface ColorWish {
  readonly palette: Palette
  readonly said: string
  readonly from: number
  readonly to: number
}

/** "Darker" is meant against the colours that are there `now`. */
export function colorsWished(message: string, now?: Palette): ColorWish | undefined {
  const [[blackAndWhite]] = moods
  const isPlain = blackAndWhite.exec(message)
  if (isPlain) return wishOf(paper, [isPlain])
  const dark = darkWords.exec(message)
  const light = lightWords.exec(message)
  const codes = codesIn(message)
  const named = colorsNamed(message)
  const [first, second] = [...codes, ...named]
  if (first) {
    const own =
      codes.length > 0 ? paletteAround(first.hex, second?.hex) : second ? together(first, second) : first.palette
    const matches = [...codes, ...named].map(({ match }) => match)
    return dark && own !== night ? wishOf(atNight(own), [dark, ...matches]) : wishOf(own, matches)
  }
  if (light && now && isDark(now.ground)) return wishOf(atDay(now), [light])
  for (const [words, own] of moods) {
    const match = words.exec(message)
    if (match) return wishOf(dark ? atNight(own) : own, dark ? [dark, match] : [match])
  }
  return dark ? wishOf(now ? atNight(now) : night, [dark]) : undefined
}

function wishOf(palette: Palette, matches: readonly RegExpExecArray[]): ColorWish {
  const said = [...new Set(matches.map(([word]) => meantBy[word.toLowerCase()] ?? word.toLowerCase()))]
  return {
    palette,
    said:
      said.length > 1 && !darkWords.test(said[0])
        ? `${said.slice(0, -1).join(', ')} and ${said.at(-1)}`
        : said.join(' '),
    from: Math.min(...matches.map(({ index }) => index)),
    to: Math.max(...matches.map(({ 0: word, index }) => index + word.length)),
  }
}

/** What is too much of one thing is to have more of the other. */
const meantBy: Readonly<Record<string, string>> = {
  'too colourful': 'less colourful',
  'too colorful': 'less colourful',
  'zu bunt': 'weniger bunt',
  'too dark': 'lighter',
  'zu dunkel': 'heller',
  'too bright': 'darker',
  'too light': 'darker',
  'too pale': 'darker',
  'zu hell': 'dunkler',
}

interface FoundColor extends Pick<ColorWord, 'hex' | 'palette'> {
  readonly match: RegExpExecArray
}

const codesIn = (message: string): readonly FoundColor[] =>
  [...message.matchAll(/(?<![\w&])#(?:[\da-f]{6}|[\da-f]{3})(?![\da-f])/gi)].map((match) => {
    const hex = sixDigits(match[0].toLowerCase())
    return { hex, palette: paletteAround(hex), match }
  })

/** In their order, each once. */
const colorsNamed = (message: string): readonly FoundColor[] =>
  colorWords
    .flatMap(({ words, ...color }) => {
      const match = [...message.matchAll(words)].find((each) => !isInName(message, each))
      return match ? [{ ...color, match }] : []
    })
    .sort((a, b) => a.match.index - b.match.index)

/** A single colour for a single thing. */
export function colorNamed(message: string): { readonly hex: string; readonly said: string } | undefined {
  const [found] = [...codesIn(message), ...colorsNamed(message)]
  if (!found) return undefined
  const { hex, match } = found
  const shade = /(?:dark|light|pale|dunkel|hell)[ -]?$/i.exec(message.slice(0, match.index))?.[0] ?? ''
  const said = `${shade}${match[0]}`.toLowerCase()
  if (/^(?:dark|dunkel)/.test(said)) return { hex: mixedColor(hex, '#101014', 0.45), said }
  return { hex: /^(?:light|pale|hell)/.test(said) ? mixedColor(hex, '#ffffff', 0.6) : hex, said }
}

/** "Black Friday", "Green Street" */
const isInName = (message: string, { 0: said, index }: RegExpExecArray) =>
  /^\p{Lu}/u.test(said) && /^ \p{Lu}\p{Ll}/u.test(message.slice(index + said.length, index + said.length + 3))

const sixDigits = (code: string) =>
  code.length === 4 ? `#${[...code.slice(1)].map((digit) => digit + digit).join('')}` : code

/** A palette of light tints and dark shades around one colour. */
function paletteAround(main: string, accent = main): Palette {
  return {
    name: main,
    ground: mixedColor(main, '#ffffff', 0.93),
    ink: mixedColor(main, '#101014', 0.8),
    accent,
    second: main,
    soft: mixedColor(main, '#ffffff', 0.7),
  }
}

type Named = Pick<ColorWord, 'hex' | 'palette'>

/** The first colour leads. White and black are what the others stand on. */
function together(first: Named, second: Named): Palette {
  const [ground, other] = [snow, night].includes(first.palette)
    ? [first, second]
    : [snow, night].includes(second.palette)
      ? [second, first]
      : []
  if (ground && other) {
    const { ground: paper, ink } = ground.palette
    return {
      name: `${ground.hex} ${other.hex}`,
      ground: paper,
      ink,
      accent: other.hex,
      second: other.hex,
      soft: mixedColor(other.hex, paper, 0.72),
    }
  }
  return { ...first.palette, name: `${first.hex} ${second.hex}`, second: first.hex, accent: second.hex }
}

const isDark = (ground: string) => contrast(ground, '#ffffff') > 4

/** The same colours on a dark ground. Where it's dark already it gets darker still, under the same ink. */
function atNight({ name, ground, ink, accent, second }: Palette): Palette {
  const dark = mixedColor(second, '#0c0c11', 0.78)
  return {
    name: `${name} at night`,
    ground: dark,
    ink: isDark(ground) ? ink : ground,
    accent: contrast(accent, dark) > 3 ? accent : mixedColor(accent, '#ffffff', 0.45),
    second: mixedColor(second, '#0c0c11', 0.3),
    soft: mixedColor(second, '#0c0c11', 0.5),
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
