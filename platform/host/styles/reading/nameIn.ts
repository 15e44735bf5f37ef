import { capitalized } from 'basics/words'
import { colorNamed } from '../../design/plan/look/colorsIn'

/** What a style is called until somebody says it. */
export const unnamed = 'New style'

const kinds =
  '(?:style|brand(?:ing)?(?: kit| identity)?|identity|look|corporate design|stil|marke(?:nauftritt)?|erscheinungsbild)'
const article = '(?:the|our|my|a|an|de[rnms]|die|das|unsere?[nrms]?|meine?[nrms]?|eine?[nrms]?)'
/** Names go on to the next comma, or to what the style is made of. */
const name =
  '([^\\s.,:;!?\\n–#][^.,:;!?\\n–#]{0,40}?)(?=\\s*(?:[.,:;!?\\n–#]|$| (?:with|in|using|and|based|made|mit|und|aus) ))'
const quoted = '[“"„«]([^”"“»]{2,40})[”"“»]'

/** "It is called Weiss", "a style for the Gaz theatre", "Wir sind Kastanie" */
const namings = [
  new RegExp(
    `(?<!\\p{L})(?:called|named|namens|heißt|heisst|heißen|our name is|call it|nenn(?:e|en wir)? (?:ihn|sie|es)) (?:${quoted}|${name})`,
    'iu',
  ),
  new RegExp(`(?<!\\p{L})${kinds} (?:for|of|für|von|des|der) (?:${quoted}|(?:${article} )?${name})`, 'iu'),
  new RegExp(`(?:^|[.!?\\n] ?)(?:we are|we[’']re|wir sind|i[’']m|ich bin) (?:${quoted}|${name})`, 'iu'),
]
/** Of a message that begins with its name. */
const first = /^\s*([\p{Lu}\d][\p{L}\d&’'+-]*(?: (?:&|[\p{L}\d][\p{L}\d&’'+-]*)){0,3})\s*(?=$|[.,:;!?\n–])/u
const noName =
  /(?<!\p{L})(?:colou?rs?|logos?|fonts?|type ?faces?|head(?:line|ing)s?|texte?s?|titles?|here|our|my|this|these|attached|use|please|make|style|brand|farben?|schrift\p{L}*|überschriften|hier|unsere?\p{L}?|meine?\p{L}?|anbei|bitte|stil|marke|hello|hi|hallo|new|neue?r?)(?!\p{L})/iu
/** "Our bakery" is no name, "our bakery Molen" has one. */
const isName = (said: string) => /(?:^|\s)[\p{Lu}\d]/u.test(said)

/** What the person calls their brand. Nothing where that is in doubt. */
export function nameIn(message: string): string | undefined {
  for (const naming of namings) {
    const [whole = '', inQuotes, plain] = naming.exec(message) ?? []
    const said = inQuotes ?? plain?.trim()
    // In German every thing is written like a name.
    const isThing = /(?:unser|mein|ein)(?:e[nrms]?)? \p{L}+$/iu.test(whole)
    if (said && isName(said) && !isThing) return capitalized(said)
  }
  const [beginning = '', said = ''] = first.exec(message) ?? []
  if (!said || noName.test(said)) return undefined
  // "Orange" alone is a name; "Orange: #f60" and "Navy, sand" are colours.
  const isAlone = beginning.trim() === message.trim().replace(/[.!]$/, '')
  return isAlone || !colorNamed(said) ? said : undefined
}
