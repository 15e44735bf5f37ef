import { contrast, legible, mixedColor, readableOn } from 'basics/colors'
import { anyOf } from '../brief/briefText'
import type { Palette } from '../DesignPlan'
import { colorNames, colorsIn, partsIn, type SaidColor } from './colorsIn'
import { paletteNamed } from './palettes'

/** What feelings look like, where no colour is named. */
const moods = Object.entries({
  paper: 'black[ -]and[ -]white|black & white|b&w|monochrome|schwarz[ -]?wei(?:ß|ss)(?:e[nrs]?)?',
  pastel: 'pastels?|soft colou?rs|pastell(?:farben|töne)?|zarte[nr]?',
  earth:
    'earthy|earth (?:tones|colou?rs)|natural colou?rs|wood(?:en)? (?:tones|look)|naturfarben|erdfarben|erdtöne|erdige[nr]?|naturtöne|holztöne|holzoptik',
  ember: '(?:warm|cosy|cozy|autumn(?:al)?|wärmer|gemütlich|herbst(?:liche?|farben)?)(?:e?[nrs]?|er)?|sunset colou?rs',
  neon: 'neon(?:farben|töne)?',
  sea: '(?:cool|cold|fresh|icy|ocean|sea) colou?rs|(?:kühle|kalte|frische)[nrs]? farben',
  slate: '(?:less|too) colou?rful|muted|subtle|gedeckte[nr]? farben|(?:weniger|zu) bunt|dezent(?:er|e[nrs]?)?',
  signal: '(?:bold|strong|loud) colou?rs|knallige?[nrs]?|kräftige farben|signalfarben|warnfarben',
  honey:
    'colou?rful|sunny|sonnige?[nrs]?|(?:lots of|primary) colou?rs?|rainbow|multi-?colou?red|regenbogen\\p{L}*|(?<!too )bright(?:er)?|lighter|vibrant|cheerful|friendlier|too dark|(?:knall)?bunte?[nrs]?|farbenfroh\\p{L}*|hell(?:er)?|freundlicher|fröhliche?[nrs]?|zu dunkel',
}).map(([name, words]) => [anyOf(words), paletteNamed(name)] as const)

const darkWords = anyOf(
  '(?<!too |zu )(?:dark(?:er)?(?! (?:type|text|letters))|dunkle?[nrs]?|dunkel|dunkler|dunkel\\p{L}+|moody|gloomy|mysterious|düster(?:er|e[nrs]?)?|geheimnisvoll(?:e[nrs]?)?|night(?: sky)? (?:mode|colou?rs)|dark mode)|too (?:bright|light|pale)|zu hell',
)
/** All words that speak of colours. */
export const colorWordsIn: readonly RegExp[] = [
  ...colorNames,
  ...[darkWords, ...moods.map(([words]) => words)].map((words) => new RegExp(words.source, 'giu')),
]

/** Against dark colours that are there. */
const lightWords = anyOf('too dark|lighter|brighter|zu dunkel|heller')

/** The colours that a message asks for. "Darker" is meant against those that are there `now`. */
export function colorsWished(message: string, now?: Palette): Palette | undefined {
  const isDarker = darkWords.test(message)
  const [blackAndWhite] = moods
  const mood = moods.find(([words]) => words.test(message))
  const colors = mood === blackAndWhite ? [] : colorsIn(message).slice(0, 3)
  // "White letters" leave open what they stand on, if only it's dark.
  if (colors.length === 1 && colors[0] === partsIn(message, colors).ink && grounds[colors[0]?.hex ?? ''] === snow)
    return now ? undefined : atNight(mood?.[1] ?? night)
  const own = paletteOf(message, colors)
  // "Dark green and ivory" stays on ivory.
  const isShade = colors.length > 1 && colors.some(({ shadeOf }) => shadeOf)
  if (own) return isDarker && !isShade && !isDark(own.ground) ? atNight(own) : own
  if (now && isDark(now.ground) && lightWords.test(message)) return atDay(now)
  if (mood) return isDarker && !isDark(mood[1].ground) ? atNight(mood[1]) : mood[1]
  return isDarker ? (now ? atNight(now, true) : night) : undefined
}

/** Those of a page that has to stay light: dark ones are for its letters. */
export function lightColors(message: string): Palette | undefined {
  const wished = colorsWished(message)
  return wished && isDark(wished.ground) && colorsIn(message).length > 0 ? colorsWished(`${message}, white`) : wished
}

const [night, snow] = [paletteNamed('night'), paletteNamed('snow')]
/** Colours that others stand on, with the palettes that they are by themselves. */
const grounds: Readonly<Record<string, Palette>> = {
  '#17161b': paletteNamed('black'),
  '#ffffff': snow,
  '#efe4cf': paletteNamed('sand'),
}

/** Where nothing says what stands on what, a colour that others stand on is the ground, else a shade, else a dark one. */
function paletteOf(message: string, colors: readonly SaidColor[]): Palette | undefined {
  const [first, second] = colors
  if (!first) return undefined
  const said = partsIn(message, colors)
  const usual =
    second &&
    (colors.find(({ hex }) => grounds[hex]) ??
      colors.find(({ shadeOf }) => shadeOf) ??
      colors.find(({ hex }) => isDark(hex)) ??
      first)
  const ground = said.ground ?? usual
  const [other, third] = colors.filter((color) => color !== ground)
  if (ground && other) {
    const isInk = other === said.ink || contrast(other.hex, ground.hex) > 2.5
    // On light paper the other colour fills what is drawn, unless it was only meant for letters.
    const isFilling = third || !(said.ground || isDark(ground.hex))
    const palette = paletteOn(ground.hex, other.hex, isInk)
    return { ...palette, ...(isFilling && { second: other.hex }), ...(third && { accent: third.hex }) }
  }
  const { hex, shadeOf } = first
  const usualGround = grounds[shadeOf ?? hex]
  if (usualGround) return usualGround
  if (ground) return paletteOn(hex, readableOn(hex, '#17161b', '#ffffff'), true)
  return shadeOf && !isDark(hex) ? { ...paletteAround(shadeOf), ground: hex, second: hex } : paletteAround(hex)
}

/** Light tints and dark shades around one colour. */
const paletteAround = (main: string, accent = main): Palette => ({
  name: main,
  ground: mixedColor(main, '#ffffff', 0.93),
  ink: mixedColor(main, '#101014', 0.8),
  accent,
  second: main,
  soft: mixedColor(accent, '#ffffff', 0.7),
})

const paletteOn = (ground: string, accent: string, isInk: boolean): Palette => ({
  name: `${accent} on ${ground}`,
  ground,
  ink: isInk ? legible(accent, ground) : readableOn(ground, '#17161b', '#ffffff'),
  accent,
  second: ground,
  soft: mixedColor(accent, '#ffffff', 0.4),
})

const isDark = (ground: string) => contrast(ground, '#ffffff') > 4

/** The same colours on a dark ground: the main one itself, where that is dark enough. What `isShown` already has to get darker than it is. */
function atNight({ name, ground, ink, accent, second }: Palette, isShown = false): Palette {
  // On white paper the accent is the main colour.
  const own = second === ground && !isDark(ground) ? accent : second
  const shade = (towards: string, share: number) => mixedColor(own, towards, share)
  const shades = isShown
    ? [shade('#0c0c11', 0.6), shade('#0c0c11', 0.4), shade('#ffffff', 0.2)]
    : [shade('#0c0c11', 0.25), shade('#ffffff', 0.15), shade('#ffffff', 0.3)]
  const [dark = own, main = own, soft = own] =
    contrast(own, '#ffffff') > 8 ? shades : [shade('#0c0c11', 0.78), shade('#0c0c11', 0.3), shade('#0c0c11', 0.5)]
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
