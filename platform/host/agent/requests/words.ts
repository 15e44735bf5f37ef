import { consistsOf } from '../../design/plan/brief/wholly'
import { valuesIn } from '../../design/values/valuesIn'
import { withPrice } from '../../design/values/writtenLike'
import { asShown, bare, counted, quoteIn } from './grammar'
import { isLook } from './looks'
import { isNameOfThing } from './meant'
import { besideValues, fillers, listed, ornaments, places, renewed, things, vague, wherever } from './vocabulary'

/** Words that somebody may want on the page. */
export interface Words {
  readonly text: string
  /** They are marked as such, or say as a whole what stands on a page: a dish with its price, an hour, an address. */
  readonly isSure: boolean
}

/** What may stand before a value without belonging to it: "our number is 555 0142". */
const labels = wherever(
  things.phone,
  things.mail,
  things.web,
  things.handle,
  things.title,
  listed(
    'address, date, time, price, place, venue, year, button, line, text',
    'adresse, anschrift, datum, uhrzeit, preis, ort, jahr, zeile',
  ),
)
const placeWords = wherever(places)
/** "In gold letters" */
const letters = wherever(things.text, things.heading)
const describing =
  /^(?:with|like|too|not|what|who|how|why|where|when|which|match|that|as|mit|wie|zu|nicht|was|wer|warum|wo|wann|welche[rs]?|dass) /i

/** The words in what somebody says; nothing where it only describes them: "something catchier", "in capitals". */
export function wordsSaid(said: string): Words | undefined {
  const quote = quoteIn(said)
  if (quote) return consistsOf(said.replace(quote, ' '), labels, fillers) ? { text: quote, isSure: true } : undefined
  const [, label = '', told] = /^([^:]*?): (.+)$/s.exec(said) ?? []
  if (told && consistsOf(label, placeWords, labels, counted, renewed, fillers)) return { text: told, isSure: true }
  const [, that, reported] = /^(?:[^,]{0,16}, ?|.* saying )?(that|dass) (?!should|must)(.+)$/i.exec(said) ?? []
  if (reported) return { text: that === 'dass' ? mainClause(reported) : reported, isSure: false }
  const text = withPrice(/^\p{Lu}/u.test(said) ? said : bare(said))
  const values = valuesIn(text)
  const [value, ...others] = values.filter(({ kind }) => kind !== 'number' && kind !== 'size' && kind !== 'duration')
  const before = text.slice(0, value?.from)
  const rest = values.reduceRight((left, { from, to }) => `${left.slice(0, from)} ${left.slice(to)}`, text)
  // "Our Instagram @cafeluna" is the address alone, "kids £3" all of it.
  const isNamed =
    value && consistsOf(before, labels, fillers) && consistsOf(rest.slice(before.length), besideValues, fillers)
  // "Free entry"
  const isWhole = others.length > 0 || (value?.kind === 'price' && value.amount === 0)
  if (isNamed) return { text: isWhole ? text.slice(value.from) : value.text, isSure: true }
  // "Blue to New"
  if (/^\p{Lu}/u.test(text) && consistsOf(text, renewed, fillers)) return { text, isSure: false }
  if (isNameOfThing(text) || isLook(text.replace(letters, ' ')) || describing.test(text)) return undefined
  return text.search(vague) >= 0 && /^\p{Ll}/u.test(text) ? undefined : { text, isSure: false }
}

/** "Dass der Eintritt frei ist" stands on a page as "der Eintritt ist frei": its verb comes second there. */
function mainClause(said: string): string {
  const [, subject, rest = '', verb] = /^(es|man|wir|ihr|du|sie|.*?\p{Lu}\S*)( .+)? (\p{Ll}+)$/u.exec(said) ?? []
  return subject ? `${subject} ${verb}${rest}` : said
}

/** As it is set, with a capital at the beginning. */
export const onPage = ({ text }: Words): string => asShown(text)

/** "The machine has broken", "keep the rest": says how things are or stay, and asks for nothing. */
export const isStatement = (said: string): boolean => (stating.test(said) || speaking.test(said)) && !said.endsWith('?')
const speaking =
  /(?<!\p{L})(?:(?:it|that|he|she|they)[’']?s|i|me|we|us|nobody|everyone|don[’']?t|looks? like|gone (?:up|down)|right now|so lassen|keiner|niemand|jeder|ich|mir|mich|wir|uns|stimmt|sieht aus|gefällt)(?!\p{L})/iu
const stating =
  /^(?:(?:keep|leave|lass|behalte) |(?:there|i|we|she|he|they|it|you can|ich|wir|sie|er|es|man)(?:[’']\p{L}+)? \S|(?:\S+ ){1,5}?(?:is|are|was|were|has|have|had|does|do|did|can|looks?|feels?|says?|said|insists?|wants?|thinks?|stays?|comes?|ist|sind|war|waren|hat|haben|hatte|wird|werden|kann|können|sieht|sagt|meint|findet|möchte|bleibt|bleiben|klingt|gibt|kommt|kommen|zahlen|zahlt)(?:n[’']t)?(?!\p{L}))/iu

/** "The names of our sponsors", "a nice border": no words for the page, but what is said of them. */
export const isOfDesign = (said: string): boolean =>
  ownedByUs.test(said) || [partsOfDesign, ornaments].some((words) => said.search(words) >= 0)
const ownedByUs = /^(?:(?:the )?(?:names?|list) of |our |my |unser\p{L}* |mein\p{L}* )/iu
const partsOfDesign = wherever(
  things.heading,
  things.picture,
  things.ground,
  things.font,
  listed('pages?, slides?, charts?, version', 'seiten?, folien?, diagramme?, \\p{L}*logo'),
)
