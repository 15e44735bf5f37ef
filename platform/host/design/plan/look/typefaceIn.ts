import { anyOf } from '../brief/briefText'

/** What letters are called, English before German, with the typeface that comes closest. */
const typefaces = Object.entries({
  Caveat:
    'hand[ -]?(?:written|writing|drawn|lettered|lettering)|(?:brush|comic|cursive) (?:font|type|letters|lettering|style)|script|calligraphy|(?:hand|schreib|comic)-?schrift|handge(?:schrieben|zeichnet)|handschriftlich|kalligrafie',
  'JetBrains Mono': 'mono(?:space)?d?|typewriter|schreibmaschinen?\\p{L}*',
  'Bebas Neue': 'condensed|(?:narrow|tall) (?:font|type|letters|lettering)|schmale schrift',
  'Instrument Serif': '(?:thin|light|fine|delicate) (?:font|type|letters|lettering)|(?:dünne|feine|zarte) schrift',
  'Bricolage Grotesque': 'sans(?:[ -]?serif)?|serifenlos\\p{L}*|ohne serifen',
  Fraunces: 'bookish|serifs?|(?:mit )?serifen\\p{L}*',
}).map(([family, words]) => [anyOf(`${words}|${family}`, 'giu'), family] as const)

export const typefaceWords = typefaces.map(([words]) => words)

/** The typeface for headlines that somebody asks for. */
export const typefaceIn = (said: string): string | undefined =>
  typefaces.find(([words]) => said.search(words) >= 0)?.[1]
