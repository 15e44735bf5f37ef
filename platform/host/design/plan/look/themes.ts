/*
 * Finds the look that a text asks for, as a palette and a typeface for headlines. Two tables of
 * words are turned into patterns once, when the module loads: occasions, such as a funeral, and
 * looks, such as "elegant". `themeIn` tries the occasions on the whole text first and the looks
 * only on what was told to the agent, and the first row that fits wins. So "an elegant summer
 * party" gets the honey of summer and not the sand of "elegant".
 */
import { anyOf } from '../brief/briefText'
import type { Palette } from '../DesignPlan'
import { paletteNamed } from './palettes'

/** What a design can be like, or made for: colours and headlines that go with it. */
interface Theme {
  /**
   * Tested again and again by `themeIn`, so it must not be global: such a pattern remembers where
   * it stopped, and the next test would start there. `lookWords` builds its own global copies for
   * that reason.
   */
  readonly words: RegExp
  readonly palette: Palette
  readonly display: string
}

/** Each by its palette and the typeface of its headlines. */
const themes = (rows: Readonly<Record<string, string>>): readonly Theme[] =>
  Object.entries(rows).map(([look, words]) => {
    // "honey, Bricolage Grotesque" becomes "honey" and "Bricolage Grotesque". The first part has
    // to be a name from `palettes.ts`, since `paletteNamed` takes for granted that it finds one.
    const [palette = '', display = ''] = look.split(', ')
    return { words: anyOf(words), palette: paletteNamed(palette), display }
  })

/** What a design is made for, wherever its words stand. */
const occasions = themes({
  'fir, Fraunces': 'christmas\\p{L}*|xmas|festive|weihnacht\\p{L}*|advents?|festlich(?:er|e[nrs]?)?',
  'frost, Instrument Serif': 'winter\\p{L}*|wintry|snowy?|schnee|verschneit',
  'pastel, Fraunces': 'easter|spring(?:time)?|ostern|österlich\\p{L}*|frühling\\p{L}*|frühjahr',
  'honey, Bricolage Grotesque': 'summer(?:y|time)?|sommer(?:lich\\p{L}*|farben)?',
  'confetti, Bricolage Grotesque':
    "unicorns?|(?:kids|children)[’']?s? (?:party|birthday|disco)|\\p{L}+[ -]year[ -]old|einh(?:o|ö)rn\\p{L}*|kinder(?:geburtstag|fest|disco)\\p{L}*",
  'retro, Bebas Neue': '(?:19)?[2-9]0(?:s|er)(?:-jahre)?',
  'pumpkin, Bricolage Grotesque': 'halloween|spooky|spookier|gruselig\\p{L}*',
  'rose, Instrument Serif': 'roses|rosen',
  'snow, Instrument Serif':
    'funerals?|memorial (?:service|card|programme)|in (?:loving )?memory|condolences?|trauer\\p{L}*|beerdigung\\p{L}*|beileid\\p{L}*',
})

/**
 * The order of the rows decides between looks that fit the same text. "Too playful" has to meet
 * the slate row before the honey one, whose "playful" fits as well and would give the opposite of
 * what is meant. A row with a negated or longer phrase therefore belongs above the row with the
 * bare word.
 */
const looks = themes({
  'retro, Bebas Neue':
    'vintage|retro|art[ -]?deco|traditional|traditionell\\p{L}*|nostalgic|old[ -]?fashioned|rustic|rustikal\\p{L}*|nostalgisch\\p{L}*|altmodisch\\p{L}*',
  'slate, DM Sans':
    'professional|corporate|trustworthy|restrained|serious|sober|business-?like|sachlich\\p{L}*|nüchtern\\p{L}*|zurückhaltend\\p{L}*|more grown-up|(?:less|too) (?:childish|playful|silly|cute)|seriös(?:er)?|ernst(?:er|haft)?|vertrauenswürdig|professionell(?:er)?|erwachsener|(?:weniger|zu) (?:verspielt|kindlich|kindisch)',
  'black, Caveat': 'chalk(?:board)?[ -](?:style|look|feel)|kreide\\p{L}*|(?:im )?tafel(?:stil|look|optik)',
  'honey, Caveat':
    'playful|cute|fun|funny|silly|frech\\p{L}*|kindisch|cheerful|happier|young(?:er)?|verspielt(?:er)?|lustig(?:er)?|fröhlich(?:er)?',
  'sand, Instrument Serif':
    'elegant\\p{L}{0,4}|classic|dignified|klassisch\\p{L}*|feierlich\\p{L}*|classy|classier|fancier|luxurious|refined|edel|edler|feiner',
  'snow, Bricolage Grotesque':
    'modern\\p{L}{0,4}|minimal(?:ist)?|(?:lots of |white ?|empty )space|plenty of (?:air|space)|viel (?:platz|weiß\\p{L}*)|wenig drauf|(?:less|too) (?:busy|cluttered|crowded)|clean(?:er)?(?! the |[ -]up)|simpler?|plain|schlicht\\p{L}{0,2}|(?:weniger|zu) (?:voll|überladen|unruhig)|aufgeräumt(?:er)?',
  'cherry, Bricolage Grotesque':
    'less boring|weniger langweilig|bold(?:er)?|loud(?:er)?|lively|dynamic|energetic|dynamisch\\p{L}*|upbeat|exciting|eye-catching|pop|stand out|auffällig(?:er)?|kräftig(?:er)?|lauter|mutig(?:er)?',
  'sea, Fraunces':
    'calm(?:er)?|fresh|light|airy|nautical|seaside|maritime?\\p{L}*|frisch\\p{L}*|luftig|quiet(?:er)?|gentle|relaxed|slow|sanft\\p{L}*|ruhig\\p{L}{0,2}',
  'rose, Instrument Serif': 'romantic|pretty|sweeter|softer|valentine\\p{L}*|romantisch(?:er)?',
  'honey, Bricolage Grotesque': 'friendly|inviting|heart-?warming|freundlich\\p{L}*|einladend\\p{L}*',
})

/** Words for a look alone. */
export const lookWords: readonly RegExp[] = [
  ...looks.map(({ words }) => new RegExp(words.source, 'giu')),
  anyOf('summery|wintry|sommerlich\\p{L}*|winterlich\\p{L}*|frühlingshaft\\p{L}*|weihnachtlich\\p{L}*', 'giu'),
]

/** The first of these that a text names. Of a whole brief only what was `told` to the agent says how it is to look. */
export const themeIn = (text: string, told = text): Theme | undefined =>
  occasions.find(({ words }) => words.test(text)) ?? looks.find(({ words }) => words.test(told))
