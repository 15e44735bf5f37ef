import { months } from '../../values/calendar'
import { languageOf } from './languageOf'

/** Some of the person's own words, and where they stand in the message. */
export interface Phrase {
  readonly text: string
  readonly from: number
  readonly to: number
}

export interface Line extends Phrase {
  /** Lines with no empty one between them. */
  readonly paragraph: number
  /** A mark in front says that it is one of a list: "2)", "–". */
  readonly isMarked?: boolean
}

const phraseAt = (text: string, from: number): Phrase => {
  const start = text.length - text.trimStart().length
  const said = text.trim()
  return { text: said, from: from + start, to: from + start + said.length }
}

/** The part of a phrase between two of its letters, without blanks and the stops that parted it from its neighbours. */
export function part<Whole extends Phrase>(phrase: Whole, start: number, end = phrase.text.length): Whole {
  const text = phrase.text.slice(start, end)
  const begun = text.replace(/^(?:[\s,;:|·•]|[–—-] )*/, '')
  const from = phrase.from + start + text.length - begun.length
  return { ...phrase, ...phraseAt(begun.replace(/(?:[\s,;:|·•]| [–—-])+$/, ''), from) }
}

const bullet = /^(?:[-•–—]|#{1,4})\s+(?=\S)/
const ordered = /^(?:(\d{1,2})[.):]|([a-z])\))\s+(?=\S)/
/** "Altbau 2. Stock", "Omas 80. Geburtstag", "1. Woche Familie Demir", "Freitag 5. und 6. Juni" */
const ranked =
  /^ ?(?:(?:und|bis) \d|stock|etage|og|woche(?! \d)|klasse|semester|lehrjahr|mannschaft|platz|preis|advent|halbjahr|liga|geburtstag|jubiläum)(?!\p{L})/iu
/** "1. Loosen the roots 2. Fresh soil 3. Water", but not "Table 1: Ada, Bo" */
const inline =
  /(?:^|\s)1[.)] [^\n]{2,200}? 2[.)] [^\n]{2,200}? 3[.)] |(?:^|[^\p{L}\s]\s)1: [^\n]{2,200}?[^\p{L}\s] 2: /u

/** But "2. Book sale on 14. June" is one of them. */
const betweenCounted = new RegExp(
  `\\n| (?=\\d{1,2}[.)] (?!(?:${months})(?!\\p{L}))\\S)|(?<=[^\\p{L}\\s]) (?=\\d{1,2}: \\S)`,
  'iu',
)

/** The lines of a message without the marks that make them a list. */
export function linesIn(message: string): readonly Line[] {
  let from = 0
  let paragraph = 0
  const ends = inline.test(message) ? betweenCounted : '\n'
  const lines = message.split(ends).flatMap((text): Line[] => {
    const own = text.replace(/^(?:> ?)*/, '')
    const line = { ...phraseAt(own, from + text.length - own.length), paragraph }
    from += text.length + 1
    if (!line.text) paragraph++
    return line.text ? [line] : []
  })
  const isBulleted = lines.filter(({ text }) => bullet.test(text)).length > 1
  const numbered = numberedOf(lines)
  return lines.map((line, index) => {
    const signs = numbered.has(index) ? ordered : isBulleted ? bullet : undefined
    const mark = signs?.exec(line.text)
    if (!mark) return line
    const isRank = ranked.test(line.text.slice(mark[0].length))
    return { ...(isRank ? line : part(line, mark[0].length)), isMarked: true }
  })
}

/** The lines that are counted from one. */
function numberedOf(lines: readonly Line[]): ReadonlySet<number> {
  const found: number[] = []
  for (const [index, { text }] of lines.entries()) {
    const [, digits, letter = ''] = ordered.exec(text) ?? []
    const order = digits ? Number(digits) : letter.charCodeAt(0) - 96
    if (order === found.length + 1) found.push(index)
  }
  return new Set(found.length > 1 ? found : [])
}

/** What stands between quotation marks or brackets is never cut. */
export const enclosed = /[“"„«][^”"“»\n]{0,300}[”"“»]|\([^()\n]{0,300}\)/g
/** The same text, of the same length, with nothing to be cut where nothing may be. */
export const masked = (text: string): string => text.replace(enclosed, (whole) => '█'.repeat(whole.length))

/** Words that end in a dot of their own, and single letters that are no unit. */
const shortened =
  /(?<![\p{L}\d°’'])(?:(?<!\d )\p{L}|dr|mr|mrs|ms|st|prof|no|nr|tel|ca|bzw|inkl|incl|inh|tägl|std|mio|ing|fam|ev|vs|approx|inc|ltd|co|geb|med|dent|att|est|dir|ext|feat|sek|sec|str|erm|adv)$|str$/iu
const month = new RegExp(`^(?:${months})(?!\\p{L})`, 'iu')
/** "Dec. 12", "Fr. 9.50", "max. 20", but "Lena und Max. Zum Aushängen" */
const beforeNumber = /(?<!\p{L})(?:jan|feb|mar|apr|jun|jul|aug|sept?|oct|okt|nov|de[cz]|min|max|fr)$/iu

/** Every sentence of a phrase. A dot that may belong to its word or number ends none. */
export function sentencesIn<Whole extends Phrase>(phrase: Whole, isGerman: boolean): readonly Whole[] {
  const text = masked(phrase.text)
  // A quotation may bring its own stop: „Wer langsam geht, sieht mehr.“
  const ends = [...text.matchAll(/(?:[!?…]+|\.+)(?=\s+\S)|█(?=\s+\p{Lu})/gu)].filter(({ index, 0: mark }) => {
    const before = text.slice(0, index)
    if (mark === '█') return /[.!?][”"“»]$/.test(phrase.text.slice(0, index + 1))
    if (mark !== '.') return true
    // "Am 14. Juni", but a house number ends its sentence.
    const isHouse = /\p{Lu}[^\s,]{3,} \d+$/u.test(before) && !ranked.test(text.slice(index + 1))
    const isOrdinal = isGerman && /(?:(?<![\p{L}\d.,:–-]|\d |(?:ab|bis) )|\d\. bis )\d{1,2}$/u.test(before) && !isHouse
    const isDate = /\d$/.test(before) && month.test(text.slice(index + 1).trim())
    const isNumber =
      (isGerman && /(?<!\d)\d{1,2}\.(?:0?\d|1[0-2])$/.test(before)) ||
      (beforeNumber.test(before) && /^ \d/.test(text.slice(index + 1)))
    return !shortened.test(before) && !isOrdinal && !isDate && !isNumber
  })
  return cut(
    phrase,
    ends.map(({ index, 0: mark }) => index + mark.length),
  ).map((sentence) => withoutStop(sentence, isGerman))
}

function withoutStop<Whole extends Phrase>(sentence: Whole, isGerman: boolean): Whole {
  const { text } = sentence
  if (/(?:…|\.{2,})$/.test(text)) return part(sentence, 0, text.search(/(?:…|\.{2,})$/))
  const isEnd = /\.$/.test(text) && !shortened.test(text.slice(0, -1)) && !(isGerman && /\.\d{1,2}\.$/.test(text))
  return isEnd ? part(sentence, 0, text.length - 1) : sentence
}

/** The things that a sentence lists. A number is never parted from the next: "at 11, 13 and 15 o'clock", "Soave 6 / 28". */
export const itemsIn = <Whole extends Phrase>(sentence: Whole): readonly Whole[] =>
  cut(
    sentence,
    [...masked(sentence.text).matchAll(/(?:;|(?<!\d[\p{L}.]?),|,(?! \d))(?=\s)|\s(?:[|·•]|(?<!\d\s)\/)(?=\s)/gu)].map(
      ({ index, 0: mark }) => index + mark.length,
    ),
  )

const cut = <Whole extends Phrase>(phrase: Whole, at: readonly number[]): Whole[] =>
  [0, ...at].map((start, index) => part(phrase, start, at[index])).filter(({ text }) => text)

/** Every line or sentence of a message. */
export const sentencesOf = (message: string): readonly Phrase[] =>
  linesIn(message).flatMap((line) => sentencesIn(line, languageOf(message) === 'de'))
