import { anyOf } from '../brief/briefText'

/** What letters are called, English before German, with the typeface that comes closest. */
const typefaces = (
  [
    [
      'hand[ -]?(?:written|writing|lettered|lettering)|(?:brush|comic|cursive) (?:font|type|letters|lettering|style)|script|calligraphy|(?:hand|schreib|comic)-?schrift|handgeschrieben|handschriftlich|kalligrafie',
      'Caveat',
    ],
    ['mono(?:space)?d?|typewriter|schreibmaschinen?\\p{L}*', 'JetBrains Mono'],
    ['condensed|(?:narrow|tall) (?:font|type|letters|lettering)|schmale schrift', 'Bebas Neue'],
    ['(?:thin|light|fine|delicate) (?:font|type|letters|lettering)|(?:dünne|feine|zarte) schrift', 'Instrument Serif'],
    ['sans(?:[ -]?serif)?|serifenlos\\p{L}*|ohne serifen', 'Bricolage Grotesque'],
    ['serifs?|(?:mit )?serifen\\p{L}*', 'Fraunces'],
  ] as const
).map(([words, family]) => [anyOf(`${words}|${family}`, 'giu'), family] as const)

export const typefaceWords = typefaces.map(([words]) => words)

/** The typeface for headlines that somebody asks for. */
export const typefaceIn = (said: string): string | undefined =>
  typefaces.find(([words]) => said.search(words) >= 0)?.[1]
