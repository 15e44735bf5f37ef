import { mixedColor } from 'basics/colors'
import { consistsOf } from '../../design/plan/brief/wholly'
import { colorNamed } from '../../design/plan/look/colorsIn'
import { colorWordsIn } from '../../design/plan/look/colorsWished'
import { lookWords } from '../../design/plan/look/themes'
import { typefaceWords } from '../../design/plan/look/typefaceIn'
import type { LetterCut, NextColor, Tone } from '../../design/scene/restyle'
import { meaningIn } from './grammar'
import { fillers, type Meanings, renewed, things, wherever } from './vocabulary'

/** The words that say how something is to look, and what they ask for. "Too small" is to be larger. */

/** How many times as large. */
const sizes: Meanings<number> = [
  [wherever('twice as big, twice as large, twice, double', 'doppelt so groß, doppelt'), 2],
  [wherever('half as big, half as large, half', 'halb so groß, halb'), 0.5],
  [
    wherever(
      'bigger, larger, big, large, huge, in (?:big|large|huge|bigger|larger) (?:letters|text|print), (?:too|quite|rather) small, tiny, massive, enormous, giant, more prominent, more noticeable, more visible, stand out, stand out more, enlarge',
      'größere?[nrs]?, groß, riesig, (?:zu|ziemlich|recht) klein, winzig, auffälliger, (?:richtig )?knallen, (?:mehr )?auffallen, eine nummer größer, vergrößere?n?',
    ),
    1.25,
  ],
  [
    wherever(
      'smaller, small, in small(?:er)? (?:letters|text|print), (?:too|not so|less) (?:big|large), shrink',
      'kleinere?[nrs]?, klein, eine nummer kleiner, (?:zu|nicht so) groß',
    ),
    0.8,
  ],
]

/** Of single things: the whole design gets other colours for it. */
export const quieter: Meanings<number> = [
  [
    wherever(
      'quieter, subtler, (?:more|too) (?:subtle|discreet|modest), (?:less|too) (?:prominent|noticeable|loud|shouty|dominant)',
      'dezenter, unauffälliger, zurückhaltender, (?:weniger|zu) (?:auffällig|dominant|laut|schreiend)',
    ),
    0.8,
  ],
]

/** What can't be read gets larger, and a colour that stands out from its ground. */
export const unread = wherever(
  'hard to (?:see|read|spot), (?:can.?t|cannot|nobody can|barely) (?:see|read), unreadable, illegible, readable, legible, easier to (?:see|read|spot)',
  '(?:schwer|schlecht|kaum|nicht|besser) (?:zu )?(?:lesen|lesbar|erkennen|sehen), unleserlich, lesbar, lesbarer, sieht man (?:kaum|nicht|schlecht)',
)

/** How many times as large something is to be. */
export const sizeWished = (said: string): number | undefined =>
  meaningIn(sizes, said) ?? (said.search(unread) < 0 ? undefined : 1.25)

/** "More white space" wants nothing white: everything else is to be smaller. */
export const roomier = wherever('more (?:white|empty|free|blank)[ -]?space', 'mehr (?:weißraum|freiraum|leerraum|luft)')

/** How letters are to be cut, or the next one if they are so already. */
export const letterCuts: Meanings<readonly LetterCut[]> = [
  [
    wherever('thin, thinner, (?:less|not|too) bold, too thick', 'dünn, dünner, (?:weniger|nicht|zu) fett, zu dick'),
    ['normal', 'thin'],
  ],
  [wherever('bold, bolder, thicker, heavier, too thin', 'fett, fetter, dick, dicker, zu dünn'), ['bold', 'heavy']],
  [wherever('italics?, slanted', 'kursiv, kursive'), ['italic']],
]

const darker = wherever(
  'darker, (?:less|not so|too) bright, too light, too pale, too loud',
  'dunkler, (?:weniger|nicht so|zu) (?:hell|blass), zu grell',
)
const lighter = wherever(
  'lighter, brighter, brighten(?: up)?, (?:less|not so|too|so) dark',
  'heller, (?:weniger|nicht so|zu|so) dunkel',
)

/** How light, strong or warm a picture is to be. */
export const tones: readonly (readonly [words: RegExp, tone: Tone, step: number])[] = [
  [wherever('black[ -]and[ -]white, b ?& ?w, monochrome', 'schwarz[ -]?wei(?:ß|ss)'), 'saturation', -1],
  [darker, 'exposure', -0.4],
  [lighter, 'exposure', 0.22],
  [wherever('less colou?rful, paler, softer, muted', 'zu bunt, blasser, weniger bunt'), 'saturation', -0.45],
  [wherever('more colou?rful, vivid, more vibrant', 'kräftiger, bunter'), 'saturation', 0.35],
  [wherever('more contrast', 'mehr kontrast, kontrastreicher'), 'contrast', 0.25],
  [wherever('warmer, less blue, too blue', 'wärmer, weniger blau, zu blau'), 'temperature', 0.25],
  [wherever('cooler, (?:less|too) (?:yellow|red)', 'kühler, (?:weniger|zu) (?:gelb|rot)'), 'temperature', -0.25],
  [wherever('sharper, crisper, too blurry', 'schärfer, zu unscharf'), 'sharpness', 0.4],
]
const toneWords = tones.map(([words]) => words)

/** Whether a message wants nothing but a picture in other tones: "make it warmer and brighter". */
export const isAboutTones = (message: string): boolean =>
  toneWords.some((words) => message.search(words) >= 0) &&
  consistsOf(message, ...toneWords, wherever(things.picture), fillers)

/** "A bit more": once again what was done last. */
export const further = wherever('more, further, once more', 'mehr, weiter, noch etwas, noch ein bisschen')

export const looks: readonly RegExp[] = [
  renewed,
  ...colorWordsIn,
  ...lookWords,
  ...typefaceWords,
  ...[...sizes, ...quieter, ...letterCuts].map(([words]) => words),
  unread,
  ...toneWords,
  further,
  wherever(
    'light, pale, deep, shade, tone, read(?:able)?, badly, less, not so, too much',
    'nicht so, farbton, les(?:en|bar), schlecht, weniger, zu viel',
  ),
  fillers,
]

/** Whether words only say how something is to look. */
export const isLook = (said: string): boolean => consistsOf(said, ...looks)

/** "Darker", "lighter": against the colour that is there. */
export function shaded(said: string): NextColor | undefined {
  const towards = said.search(darker) >= 0 ? '#000000' : said.search(lighter) >= 0 ? '#ffffff' : undefined
  return towards ? (color) => mixedColor(color, towards, 0.3) : undefined
}

export function colorIn(said: string): NextColor | undefined {
  const color = colorNamed(said)?.hex
  return color ? () => color : shaded(said)
}
