import { contrast, legible, mixedColor, readableOn } from 'basics/colors'
import { anyOf } from '../brief/briefText'
import type { Palette } from '../DesignPlan'
import { colorNames, colorsIn, hasHue, partsIn, purest, type SaidColor } from './colorsIn'
import { ledBy } from './ownColors'
import { paletteNamed } from './palettes'

/** What feelings look like, where no colour is named. */
const moods = Object.entries({
  paper: 'black[ -]and[ -]white|black & white|schwarz[ -]?wei(?:ß|ss)(?:e[nrs]?)?',
  sand: 'sepia\\p{L}*',
  pastel: 'pastels?|soft colou?rs|pastell(?:farben|töne)?|zarte[nr]?',
  earth:
    'earthy|earth (?:tones|colou?rs)|natural colou?rs|wood(?:en)? (?:tones|look|colou?rs)|naturfarben|erdfarben|erdtöne|erdige[nr]?|naturtöne|holztöne|holzoptik',
  ember: '(?:warm|cosy|cozy|autumn(?:al)?|wärmer|gemütlich|herbst(?:liche?|farben)?)(?:e?[nrs]?|er)?|sunset colou?rs',
  neon: 'neon(?:farben|töne)?',
  sea: '(?:cool|cold|fresh|icy|ocean|sea) colou?rs|(?:kühle|kalte|frische)[nrs]? farben',
  slate:
    '(?:less|too) colou?rful|(?:too many|fewer) colou?rs|(?:zu viele|weniger) farben|muted|subtle|gedeckte[nr]? farben|(?:weniger|zu) bunt|dezent(?:er|e[nrs]?)?',
  confetti:
    'colou?rfull?|(?:lots of|more|primary|bright|bold|strong|loud|all the) colou?rs?|rainbow|regenbogen\\p{L}*|(?:knall)?bunte?[nrs]?|farbenfroh\\p{L}*|knallige?[nrs]?|(?:kräftige|signal|warn) ?farben|mehr farben?',
  honey:
    'sunny|sonnige?[nrs]?|(?<!too )bright(?:er)?|lighter|cheerful|friendlier|too dark|helle?[nrs]?|heller|freundlicher|fröhliche?[nrs]?|zu dunkel',
}).map(([name, words]) => [anyOf(words), paletteNamed(name)] as const)

const darkWords = anyOf(
  '(?<!too |zu )(?:dark(?:er)?(?: mode)?(?! (?:type|text|letters))|dunkle?[nrs]?|dunkel|dunkler|dunkel\\p{L}+|moody|gloomy|mysterious|düster(?:er|e[nrs]?)?|geheimnisvoll(?:e[nrs]?)?|night colou?rs)|too (?:bright|light|pale)|zu hell',
)
/** All words that speak of colours. */
export const colorWordsIn: readonly RegExp[] = [
  ...colorNames,
  ...[darkWords, ...moods.map(([words]) => words)].map((words) => new RegExp(words.source, 'giu')),
]

export const isDarkWished = (message: string): boolean => darkWords.test(message)
export const isLightWished = (message: string): boolean =>
  moods.find(([words]) => words.test(message))?.[1].name === 'honey'

/** The colours that a message asks for. "Darker" is meant against those that are there `now`. */
export function colorsWished(message: string, now?: Palette): Palette | undefined {
  const mood = moods.find(([words]) => words.test(message))?.[1]
  const named = colorsIn(message).slice(0, 3)
  const colors = mood?.name === 'paper' && !named.some(({ hex }) => hasHue(hex)) ? [] : named
  // Dark green makes nothing else dark.
  const rest = colors.reduce((text, { said }) => text.replace(said, ' '), message.toLowerCase())
  const isDarker = isDarkWished(rest)
  if (colors.length > 0) {
    const { ground, ink } = partsIn(message, colors)
    const open = isDarker ? night.ground : colors.find((color) => color !== ink)?.hex
    const page = ground?.hex ?? open
    // Letters alone leave open what they stand on.
    if (!page && now) return undefined
    return paletteOn(page ?? (contrast(ink?.hex ?? white, white) > 3 ? white : night.ground), colors, ink?.hex)
  }
  if (now && isDark(now.ground) && mood?.name === 'honey') return atDay(now)
  if (mood) return isDarker && !isDark(mood.ground) ? atNight(mood) : mood
  return isDarker ? (now ? atNight(now) : night) : undefined
}

const night = paletteNamed('night')
const white = '#ffffff'

/** Colours that say little by themselves, with the palettes that they are then. */
const quiet: Readonly<Record<string, Palette>> = {
  '#17161b': paletteNamed('black'),
  [white]: paletteNamed('snow'),
  '#efe4cf': paletteNamed('sand'),
}

/** One colour fills the page. The others are its letters, where they can be read there, and in all that is drawn. */
function paletteOn(ground: string, colors: readonly SaidColor[], said?: string): Palette {
  const others = colors.flatMap(({ hex }) => (hex === ground ? [] : hex))
  if (others.length === 0 && quiet[ground]) return quiet[ground]
  // Light blue alone goes with blue, blue with white.
  const [first = readableOn(ground, white, colors[0]?.shadeOf ?? white), ...more] = others
  const ink = said ?? readableOn(ground, first, ...more)
  const isInk = contrast(ink, ground) > (said ? 2 : others.length > 0 ? 3 : 4.5)
  const [page, letters] = isInk
    ? apart(ground, ink)
    : [ground, isDark(ground) ? white : mixedColor(ground, '#101014', 0.75)]
  const accent = [first, ...more].find((color) => color !== ink) ?? ink
  return {
    name: `${[first, ...more].join(', ')} on ${ground}`,
    ground: page,
    ink: letters,
    accent,
    second: page,
    soft: isInk || others.length === 0 ? mixedColor(hasHue(accent) ? accent : page, white, 0.4) : ink,
  }
}

/** White letters on pink need a deeper pink, black ones on brown a paler brown, red ones on navy a brighter red. */
function apart(ground: string, ink: string): readonly [ground: string, ink: string] {
  if (contrast(ink, ground) >= 4.5) return [ground, ink]
  const isLighter = contrast(ink, white) < contrast(ground, white)
  if (isLighter ? !isDark(ink) : isDark(ground)) return [legible(ground, ink), ink]
  return [ground, legible(isLighter ? mixedColor(ink, purest(ink), 0.6) : ink, ground)]
}

const isDark = (ground: string) => contrast(ground, white) > 4.5

/** The same colours at night, or by day. */
const atNight = (palette: Palette): Palette =>
  ledBy(palette, mixedColor(hasHue(palette.second) ? palette.second : palette.accent, '#0c0c11', 0.75))
const atDay = (palette: Palette): Palette => ledBy(palette, mixedColor(palette.second, white, 0.93))
