/*
 * Turns a marked example into a terse brief: its headline and phrases, next to a kind of design
 * and perhaps a look in its language. Their marks stay on, so lessonOf can read the result. The
 * place alone picks kind, look and form, which makes the outcome repeatable.
 */
import { languageOf } from '../../languageOf'

const words = (list: string): readonly string[] => list.split('|')
const kinds = {
  en: words(
    'Poster|Flyer|Instagram post|Story|Sign|Invitation|Business card|Sticker|Shirt|Banner|Menu|Price list|Certificate|Card|Carousel|Pitch deck|Infographic|Podcast cover|Label|15-second film|YouTube thumbnail|Timetable|Presentation|Reel|Campaign|Book cover',
  ),
  de: words(
    'Plakat|Flyer|Beitrag|Story|Schild|Einladung|Visitenkarte|Aufkleber|Shirt|Banner|Speisekarte|Preisliste|Urkunde|Karte|Karussell|Präsentation|Infografik|Etikett|Film, 15 Sekunden|Stundenplan|Aushang|Reel|Kampagne|Podcast-Cover|Buchcover',
  ),
}
/**
 * Three of eleven are empty: then no look is named.
 */
const looks = {
  en: words('|||blue|Warm colours|red and white|A3|elegant|dark green|Make it fun|no photos'),
  de: words('|||blau|Warme Farben|rot und weiß|A3|edel|dunkelgrün|Bitte fröhlich|ohne Fotos'),
}
const mostLines = 6

/** Many briefs just name a thing and list its words: the words of each example are taught in that form, too. */
export function plainForm(example: string, place: number): string | undefined {
  const marked = example.replace(/\n\| ?/g, ' ').match(/\{[^{}]+\}|\[[^[\]]+\]/g) ?? []
  const headline = marked.find((each) => each.startsWith('{'))
  const lines = marked.filter((each) => each !== headline).slice(0, mostLines)
  if (!headline || lines.length === 0) return undefined
  const language = languageOf(example)
  // Place 4 in English: 28 % 26 gives “Instagram post”, 32 % 11 “no photos”.
  const [kind, look] = [kinds[language], looks[language]].map((all, step) => all[(place * (7 + step)) % all.length])
  const listed = [headline, ...lines].join(', ')
  const end = look && `. ${look}`
  // The last form's line marks keep it one example for examplesIn.
  const forms = [
    `${kind}: ${listed}${end}`,
    `${kind} ${listed}${end}`,
    `${kind}, ${look || 'A4'}. ${listed}`,
    `${kind}. ${[headline, ...lines].join('. ')}${end}`,
    `${listed}. ${kind}${look && `, ${look}`}`,
    [kind, headline, ...lines, ...(look ? [look] : [])].join('\n| '),
  ]
  return forms[place % forms.length]
}
