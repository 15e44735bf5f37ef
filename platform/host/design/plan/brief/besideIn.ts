import { isFormat } from '../format/formatsTogether'
import { sizeIn } from '../format/sizeIn'
import { anyOf } from './briefText'
import { isLook } from './listIn'
import { capitalised, leading } from './phrases'
import { kindOfName } from './subjectIn'

/** What loses its sense without the day or place in it: "please reply by 1 June", "last seen near the harbour on Monday". */
export const saidWhole =
  /(?<!\p{L})(?:please |bitte )?(?:new (?:videos?|episodes?|recipes?|posts?) every \p{L}+|neue (?:folgen?|videos?|rezepte) jeden \p{L}+|(?:rsvp|reply|let us know|register|sign up|book|apply) (?:to \p{L}+ )?(?:by|until|before) [^.,;\n]{3,30}|(?:um )?(?:anmeldung|rückmeldung|bewerbung|antwort|zusage) bis [^,;\n]{3,30}|(?:last seen|flew away|ran away) [^.,;!?\n]{3,60}|(?:hosted|presented|moderiert) (?:by|von) [^.,;!?\n]{3,40}|zuletzt (?:gesehen )?(?:am|im|in|bei|an) [^.,;!?\n]{3,60}|bis (?:zum )?[^,;\n]{3,30} (?:antworten|zusagen|anmelden|bescheid (?:geben|sagen)))/iu

const aboutLook = anyOf(
  'posters?|flyers?|postcards?|make|made|use|please|want|need|would|like|love|style|look|feel|looks|keep|colou?rs?|font|text|lots|pictures?|photos?|images?|logo|design|size|format|with|without|print|that|music|sounds?|voice|musik|my name|bitte|mach\\p{L}*|soll|hätte|mit|ohne|stil|farben?|schrift|bild|größe|gern',
)

/** What led to a day or a price that stands elsewhere. */
const leftOver = /^(?:available|starting|opens?|only|just|erhältlich|nur)$/i

/** What a brief adds in a few words, to be read on the page as well: "48 hours, free pizza". What leads to a fact stands beside that. */
export function besideIn(rest: string, name: string): string | undefined {
  const said = [...rest.matchAll(/(?<=(?<!\d)[,.;!?] ?|[,.;!?] )[\p{L}\d][^,.;!?\n]{4,40}(?=[,.;!?](?!\d)|$)/gu)]
    .map(([part]) => part.trim().replace(kindOfName, ''))
    .filter(
      (part) =>
        part.split(' ').length < 8 &&
        !leading.test(part) &&
        !name.toLowerCase().includes(part.toLowerCase()) &&
        !isFormat(part) &&
        !/["“”„«»]/.test(part) &&
        !leftOver.test(part) &&
        !aboutLook.test(part),
    )
    .filter((part) => !isLook(part) && !sizeIn(part))
  return said.length > 0 ? `${capitalised(said.slice(0, 3).join(', '))}.` : undefined
}
