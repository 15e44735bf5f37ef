import { briefText } from './briefText'

/** What people need to come, pay or write: named in a brief, or standing in a design. In the order in which pages tell it. */
export const factKinds = ['date', 'time', 'place', 'address', 'amount', 'price', 'email', 'website', 'phone'] as const
/** How people get in touch. */
const contacts: readonly string[] = ['email', 'website', 'phone']
type FactKind = (typeof factKinds)[number]

export interface Fact {
  readonly kind: FactKind
  /** As written. */
  readonly text: string
  /** Where it stands in the text that was read. */
  readonly from: number
  readonly to: number
}

const months =
  'jan(?:uary|uar)?|feb(?:ruary|ruar)?|mar(?:ch)?|märz|apr(?:il)?|may|mai|june?|juni|july?|juli|aug(?:ust)?|sept?(?:ember)?|oct(?:ober)?|okt(?:ober)?|nov(?:ember)?|dec(?:ember)?|dez(?:ember)?'
/** Written small, as the languages that they are of do. */
const monthsElsewhere =
  'janvier|février|mars|avril|juin|juillet|août|septembre|octobre|novembre|décembre|enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre'
const weekdays =
  '(?:mon|tues|wednes|thurs|fri|satur|sun)days?|(?:mon|diens|donners|frei|sams|sonn)tags?|mittwochs?|sonnabends?'
const weekdaysElsewhere =
  'lundi|mardi|mercredi|jeudi|vendredi|samedi|dimanche|lunes|martes|miércoles|jueves|viernes|sábado|domingo'
const shortWeekdays = '(?:mon|tue|wed|thu|fri|sat|sun)\\.?|(?:mo|di|mi|do|fr|sa|so)\\.'
const to = '(?: (?:to|till|until|bis|and|und) | ?[–—-] ?)'
const day = '\\d{1,2}(?:st|nd|rd|th|\\.)?'
const ofYear = '(?:,? 20\\d\\d)?'
const date = `(?:(?:${weekdays}|${weekdaysElsewhere}|${shortWeekdays}),? (?:the |den |dem )?)?(?:(?:${day}, ?){0,4}${day}(?:${to}${day})? (?:of |de )?(?:${months}|${monthsElsewhere})(?!\\p{L})\\.?${ofYear}|(?:${months}|${monthsElsewhere})\\.? ${day}(?:${to}${day})?(?![\\d:]| ?(?:am|pm|uhr))${ofYear}|\\d{1,2}\\.\\d{1,2}\\.(?:20\\d\\d|\\d\\d)?|(?:${months}|${monthsElsewhere}) 20\\d\\d|\\d{1,2}/\\d{1,2}/\\d{2,4}|20\\d\\d-\\d\\d-\\d\\d)`
const clock = '\\d{1,2}(?:[:.]\\d{2})?'
const hour = "(?:a\\.m\\.|p\\.m\\.|(?:am|pm|uhr|noon|o[’']clock)(?!\\p{L}))"
const amount =
  '(?:[€$£] ?(?:\\d{1,3}(?:[.,]\\d{3})+|\\d{1,6}(?:[.,]\\d{2})?)|(?:\\d{1,3}(?:[.,]\\d{3})+|\\d{1,6}(?:[.,]\\d{2})?) ?(?:€|(?:euros?|eur|dollars?|pounds?|chf)(?!\\p{L})))'
const cityAfter = '(?:, (?:\\d{4,5} )?(?!Free|Entry|Tickets|Eintritt)\\p{Lu}[\\p{L}-]+(?= ?[,.;\\n]|$))?'
const streets =
  'Street|St|Road|Rd|Lane|Avenue|Ave|Square|Way|Place|Quay|Row|Yard|Boulevard|Drive|Court|Hill|Terrace|Close|Gardens|Mews'
const domains =
  'photo|photography|blog|wien|hamburg|koeln|com|org|net|de|at|ch|eu|uk|fr|it|nl|io|app|co|info|dev|design|studio|shop|art|cafe|berlin|test|example'

const patternOf = (pattern: string, flags = 'giu') => new RegExp(`(?<![\\p{L}\\d])(?:${pattern})`, flags)

const dayOfWeek = `(?:${weekdays}|${shortWeekdays}|mo|di|mi|do|fr|sa|so|daily|täglich)`
const firstDay = new RegExp(`(?<![\\p{L}\\d])${dayOfWeek}(?!\\p{L})`, 'iu')
/** The day that a text names first, by the letters that it begins with in short, too. */
export const dayIn = (text: string): string | undefined => firstDay.exec(text)?.[0].slice(0, 2).toLowerCase()

/** "Mon–Fri 9 to 6": a day with its hours, or with none. */
const dayOpen = new RegExp(
  `(?<![\\p{L}\\d])(?:${dayOfWeek}(?:(?:${to}|, | & )${dayOfWeek}){0,6}:?,? (?:from |von )?(?:${clock}(?: ?${hour})?${to}${clock}(?: ?${hour})?|closed|geschlossen|ruhetag)|(?:closed|geschlossen|ruhetag)(?: on| am)? ${dayOfWeek})(?![\\p{L}\\d])`,
  'giu',
)

const saidOpen =
  /(?<!\p{L})(?:open|hours|geöffnet|öffnungszeiten):? ?$|(?:opening (?:hours|times)|öffnungszeiten)(?!\p{L})/iu

const isClosed = /closed|geschlossen|ruhetag/i

/** What stands before a price and says what it is for. */
export const priceNames =
  'entry|vvk|ak|vorverkauf|abendkasse|tables?|stands?|worth|im wert von|reward|finderlohn|belohnung|entrance|admission|tickets?|eintritt|karten|\\p{L}*gebühr'

/** Found one after the other; each leaves nothing of what it took to those after it. */
const patterns: readonly (readonly [kind: FactKind, pattern: RegExp])[] = [
  ['email', /(?<![\w.+-])[\w.+-]{1,64}@[\w-]{1,63}(?:\.[\w-]{1,63}){1,4}/g],
  [
    'website',
    new RegExp(
      `(?<![\\w.@/-])(?:https?://)?(?:[a-z\\d-]{1,63}\\.){1,4}(?:${domains})(?:/[\\w/-]{1,100})?(?![\\w@-])`,
      'gi',
    ),
  ],
  ['website', /(?<![\w.])@[\w.]{1,29}\w/g],
  [
    'address',
    new RegExp(
      `(?<![\\p{L}\\d])(?:\\d{1,4}[a-z]? (?:\\p{Lu}[\\p{L}’'-]+ ){1,3}(?:${streets})(?!\\p{L})|(?:\\p{Lu}[\\p{L}-]{0,40}(?:straße|strasse|str\\.|weg|platz|allee|gasse|ufer|damm|ring|markt)|(?:\\p{Lu}[\\p{L}-]{1,30}[ -]){1,3}(?:Straße|Str\\.|Weg|Platz|Allee|Ufer)) \\d{1,4}[a-z]?(?![\\p{L}\\d]))${cityAfter}`,
      'gu',
    ),
  ],
  [
    'date',
    patternOf(
      `(?:(?:until|till|bis|ab|starts|begins|ends|beginnt|endet) (?:the |zum |dem )?)?${date}(?:${to}${date})?|(?:${weekdays}),? (?:the |den )\\d{1,2}(?:st|nd|rd|th|\\.)|(?:on |every )?weekends(?!\\p{L})|(?<!(?:black|good|ash|rose) )(?:(?:every |jeden |the |am )(?:(?:other|first|second|third|last|ersten|zweiten|dritten|letzten) )|every |jeden |until |till |ends |bis |ab |from )?(?:${weekdays})(?:${to}(?:${weekdays}))?(?!\\p{L})(?: (?:in|im) (?:${months})(?!\\p{L})| of the month| im monat)?|(?:${shortWeekdays}) ?[–—-] ?(?:${shortWeekdays})(?!\\p{L})|(?:mon|tue|wed|thu|fri|sat|sun)(?= (?:at |from )?\\d{1,2}(?:[:.]\\d\\d)? ?[ap]m)`,
    ),
  ],
  [
    'time',
    patternOf(
      `(?:(?:doors(?: open)?|starts?|show|beginn|begins|einlass)(?: at| um|:)? |ab |from )?(?:${clock}(?: ?${hour})?${to}${clock} ?${hour}|${clock} ?${hour}|\\d{1,2}:\\d{2}(?:${to}\\d{1,2}:\\d{2})?(?![\\d:]))|(?:doors(?: open)?(?: at)?|einlass(?: um)?) \\d{1,2}(?![\\d:.%€£$])|\\d{1,2} ?h(?:\\d\\d)?(?: ?(?:à|[–—-]) ?\\d{1,2} ?h(?:\\d\\d)?)?(?!\\p{L})|(?:until |till |bis )?(?:noon|midnight|mitternacht)(?!\\p{L})`,
    ),
  ],
  // "Saturday 14 June, 10 to 4": after a day, two numbers are hours.
  [
    'time',
    new RegExp(`(?<=\\n\\n(?:,|,? from|,? von)? )\\d{1,2}${to}\\d{1,2}(?= ?(?:[,.;\\n]|$)| (?:at|in|im|am) )`, 'giu'),
  ],
  ['phone', /(?<![\w+])(?:(?:tel|telefon|phone|mobile?)[.:]{0,2} ?)?(?:\+\d{1,3}[ /-]?|0)\d[\d /()-]{5,16}\d(?!\d)/gi],
  ['amount', /(?<![\p{L}\d.,])\d{1,4}(?:[.,]\d{1,3})? ?(?:g|kg|ml|cl|l|litres?|liter)(?![\p{L}\d])/gu],
  [
    'price',
    new RegExp(
      `(?<![\\p{L}\\d])(?:(?:(?:${priceNames})(?: (?:is|are|costs?|kostet|kosten)|:)? |from |starts? at |only |just |ab |nur )?${amount}(?:${to}${amount}| ?/ ?${amount})?(?: (?:reduced|ermäßigt|each|per person|pro person|a month|im monat|an hour|(?:per|pro) \\p{L}+)(?!\\p{L})| ?/ ?(?:h|hr|hour|day|night|month|person|std|stunde|tag|nacht|monat)(?!\\p{L}))?|free (?:entry|entrance|admission)|(?:entry|admission)(?: is)? free|eintritt frei|freier eintritt|kostenlos|free of charge|2 for 1|two for one|entrée libre|entrada (?:libre|gratuita)|(?:code|gutscheincode) (?=[^\\d\\s]*\\d)[a-z\\d]{4,16}|\\d{1,2} ?% (?:off|rabatt|auf|discount)(?: (?:everything|alles|all \\p{L}+|alle \\p{L}+|(?!with|for|from|on|in|until|if|when|and|mit|bis|ab|für)\\p{L}+(?: \\p{L}+)?(?= ?(?:[,.;!\\n]|$))))?)(?!\\p{L})`,
      'giu',
    ),
  ],
  // "On Maple Street"
  ['place', new RegExp(`(?<=(?<!\\p{L})(?:on|in|at) )(?:\\p{Lu}[\\p{L}’'-]+ ){1,3}(?:${streets})(?!\\p{L})`, 'gu')],
  // "14 June, 7 pm, Lindenhof Weimar"
  [
    'place',
    /(?<=\n\n, )(?:St\. )?\p{Lu}[\p{L}\d’'&-]*(?: (?:(?:of|the|der|des|am|im|an der|de|la|du|&) )?[\p{Lu}\d][\p{L}\d’'&-]*){0,5}(?= ?(?:[,.;\n]|$))/gu,
  ],
  [
    'place',
    /(?<=(?<!\p{L})(?:at|in|im|bei|beim(?! \p{L}+en(?!\p{L}))|am|auf|@|(?:at|in) the|(?:in|an|auf) de[rmn]) ?)(?<= |@)(?:St\. )?\p{Lu}[\p{L}\d’'&-]*(?: (?:(?:of|the|der|des|am|im|an der|de|la|du|&) )?[\p{Lu}\d][\p{L}\d’'&-]*){0,6}/gu,
  ],
]

/** Capital letters after "in" that are no place. */
const notPlaces =
  /^(?:instagram|facebook|linkedin|youtube|tiktok|pinterest|whatsapp|twitter|reels?|stor(?:y|ies)|mathe|mathematik|tel|fon|mobil|german|english|french|spanish|deutsch|englisch|a\d|din|pdf|png|rgb|cmyk|quer|hoch|quadrat|format|farben?|blau|rot|grün|gelb|schwarz|weiß|braun|blue|red|green|yellow|black|white|brown|purple|pink|beige|rosa|lila|orange|türkis|stil|design|hintergrund|vordergrund|sommer|herbst|winter|frühling|frühjahr|summer|autumn|spring|christmas|easter|halloween|weihnachten|ostern|advent|anfang|ende|team|text|titel|bild|logo|i|it|mai|juni|juli|january|february|march|april|may|june|july|august|september|october|november|december)(?!\p{L})/iu

/** "at the old lido": said of an event, it's where people come to. */
const plainPlace =
  /(?<=(?<!\p{L})(?:at|in|on) )(?:the|our|my) (?!style|colou?rs?|background|middle|top|bottom|centre|center|corner|morning|afternoon|evening|end|same|next|first|last|shape|form|size)[\p{L}’'-]+(?: (?!(?:on|from|at|in|with|and|for|by|to|that|which|next|this|every)(?!\p{L}))[\p{L}’'-]+){0,3}/giu

/** Whether a fact says when a shop is open. */
export const isOpening = (fact: string): boolean => {
  const said = fact.replaceAll('\u00a0', ' ')
  return [...said.matchAll(dayOpen)].some(([match]) => match === said)
}

/** Every fact that a text names, in the order in which pages tell them. Its blanks are single ones. */
export function factsIn(text: string): readonly Fact[] {
  const found: Fact[] = []
  let rest = text
  const take = (kind: FactKind, pattern: RegExp, most?: number) => {
    const taken = [...rest.matchAll(pattern)].slice(0, most).flatMap(({ 0: match, index: from }): Fact[] => {
      const said = withoutEnd(match)
      return kind === 'place' && notPlaces.test(said) ? [] : [{ kind, text: said, from, to: from + said.length }]
    })
    if (taken.length === 0) return
    found.push(...taken)
    rest = blanked(rest, taken)
  }
  // One day with its hours is an event's.
  const opens = [...text.matchAll(dayOpen)]
  if (
    opens.length > 1 ||
    opens.some(({ 0: said, index }) => isClosed.test(said) || saidOpen.test(text.slice(0, index)))
  )
    take('time', dayOpen)
  for (const [kind, pattern] of patterns) take(kind, pattern)
  const kinds = new Set(found.map(({ kind }) => kind))
  const isEvent = kinds.has('date') || kinds.has('time')
  if (isEvent && !kinds.has('place') && !kinds.has('address')) take('place', plainPlace, 1)
  return found.sort((a, b) => factKinds.indexOf(a.kind) - factKinds.indexOf(b.kind) || a.from - b.from)
}

/** Without the end of the sentence. "12.6." keeps its own. */
const withoutEnd = (said: string) => said.replace(/\d\.\d{1,2}\.$/.test(said) ? /[ ,;]{1,9}$/ : /[ ,;.]{1,9}$/, '')

/** A text with breaks in place of some stretches, which come in their order. */
function blanked(text: string, stretches: readonly Pick<Fact, 'from' | 'to'>[]): string {
  let end = 0
  const parts = stretches.flatMap(({ from, to }) => {
    const before = text.slice(end, from)
    end = to
    return [before, '\n'.repeat(to - from)]
  })
  return [...parts, text.slice(end)].join('')
}

const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1)
const calendarNames = patternOf(`(?:${weekdays}|${months})(?!\\p{L})`)

/** A fact as a page shows it. A short one stays on one line. */
export function shownFact({ kind, text }: Fact): string {
  const named = kind === 'date' ? text.replace(calendarNames, (name) => capitalised(name)) : text
  const said =
    kind === 'website'
      ? text.replace(/^https?:\/\/(?:www\.)?|\/$/gi, '')
      : contacts.includes(kind)
        ? text
        : capitalised(kind === 'place' ? named.replace(/^(?=(?:my|our) )/i, 'at ') : named)
  return said.length <= 28 ? said.replaceAll(' ', '\u00a0') : said
}

/** What a message says beside its facts. */
export function withoutFacts(message: string, facts: readonly Fact[]): string {
  const rest = blanked(
    message,
    facts.toSorted((a, b) => a.from - b.from),
  )
  return `${briefText(rest)}${rest.endsWith('\n') ? '\n' : ''}`
}
