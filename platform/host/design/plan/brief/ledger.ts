import { capitalized } from 'basics/words'
import type { Phrase } from './phrases'
import { fewestListed, isPlaced, markedList, phrasesRead, type ReadPhrase } from './phrasesRead'
import { sectionsIn } from './sectionsIn'
import { tableIn } from './tableIn'
import { besideKind, forPrinters, sides, toBeSaid } from './vocabulary'
import { consistsOf, isContact, isSpoken } from './wholly'

export { isPlaced }

/** One of the person's own phrases, and what becomes of it. There is no other way for it to end. */
export interface Entry extends Phrase {
  readonly fate: ReadPhrase['fate'] | 'heading'
  /** What stands together under a heading, or without one. */
  readonly section: number
  readonly sentence?: number
  readonly list?: number
  /** One of several things that may each have a page of its own. */
  readonly isItem?: boolean
  /** The side of a card or a shirt that it is for, where the person says so. */
  readonly side?: 0 | 1
}

export type Ledger = readonly Entry[]

const isSaid = (entry: Entry): boolean => !isPlaced(entry) && entry.fate !== 'withheld'

/** What a brief says of how the design is to be, a line for all between two phrases of the page. What is told in confidence is no part of it. */
export const toldIn = (brief: string, ledger: Ledger): string =>
  ledger
    .map((entry, place) => {
      const before = ledger[place - 1]
      if (!isSaid(entry)) return ''
      return (before && isSaid(before) ? brief.slice(before.to, entry.from) : '\n') + entry.text
    })
    .join('')
    .trim()

/**
 * Gives every phrase of a brief its fate: what each word is for is learned (`reading`), and in whose company it stands shows between
 * them. Of what may be read in two ways the person has `chosen` what is for the page, if they were asked.
 */
export function readLedger(brief: string, chosen?: readonly string[]): Ledger {
  const phrases = phrasesRead(brief, chosen).map((phrase): ReadPhrase => {
    const isForPrinters = isPlaced(phrase) && consistsOf(phrase.text, forPrinters)
    return isForPrinters ? { ...phrase, fate: 'wished' } : phrase
  })
  const sections = sectionsIn(brief, phrases)
  const sizes = new Map([[markedList, fewestListed]])
  for (const { fate, list } of sections.flatMap(({ phrases }) => phrases))
    if (fate === 'row') sizes.set(list, (sizes.get(list) ?? 0) + 1)
  const isItem = ({ fate, list }: ReadPhrase) => fate === 'row' && (sizes.get(list) ?? 0) >= fewestListed
  const ledger = sections.flatMap(
    ({ name, phrases }, section): Ledger => [
      ...(name ? [{ ...name, fate: phrases.some(isPlaced) ? 'heading' : 'row', section } as const] : []),
      ...phrases.map((phrase) => ({ ...phrase, text: saidDirectly(brief, phrase), section, isItem: isItem(phrase) })),
    ],
  )
  const table = tableIn(brief)
  const [from, to] = [table[0]?.from ?? brief.length, table.at(-1)?.to ?? brief.length]
  const [before, after] = [ledger.filter((entry) => entry.to <= from), ledger.filter((entry) => entry.from >= to)]
  return withSides(brief, withSubject([...before, ...table, ...after]))
}

const longestSubject = 6
/** "For rent sign" and "Spendenaufruf für den Förderverein" say nothing else that could stand on the page. */
function withSubject(ledger: Ledger): Ledger {
  const [only, ...others] = ledger.filter(({ fate }) => fate === 'told')
  const [text = ''] = besideKind(only?.text ?? '')
  const isSubject = text && !isSpoken(text) && !vague.test(text) && text.split(' ').length <= longestSubject
  if (!only || others.length > 0 || ledger.some(isPlaced) || !isSubject) return ledger
  const asked = { ...only, text: only.text.replace(text, '').trim() }
  return [
    ...ledger.flatMap((entry) => (entry !== only ? entry : asked.text ? asked : [])),
    { ...only, text, fate: 'headline' },
  ]
}
const vague = /^(?:some|any|irgend|et)?(?:thing|was)(?!\p{L})/iu

/** "[Write that] we on Mondays closed have", as German has it, says "we have closed on Mondays", and "aufmachen" comes apart. */
function saidDirectly(brief: string, { text, from }: Phrase): string {
  const isReported = /(?<!\p{L})dass $/iu.test(brief.slice(Math.max(0, from - 6), from))
  const [, who, what, apart = '', verb = ''] =
    (isReported && /^(wir|ich|er|sie|es|man) (.+) (ab|an|auf|aus|ein|mit|um|vor|zu)?(\p{Ll}+)$/u.exec(text)) || []
  if (!who) return text
  // "[That] one the phone off turn [shall]" asks for it.
  const isAsked = /^(?:ich|er|es|man)$/.test(who) && verb.endsWith('en')
  return isAsked ? `${what} ${apart}${verb}` : `${who} ${verb} ${what} ${apart}`.trim()
}

/** "Put “No job too small” on the back" */
const behind = /^(?:on the back|inside|auf die rückseite|hinten(?: drauf)?|innen)(?=[.,;!?\n]| and | und |$)/iu

/** "Vorne nur das Motto" */
const frontAlone = /(?<!\p{L})(?:front|vorne?):? (?:nur|only|just) \p{L}/iu
const noBack =
  /(?<!\p{L})(?:(?:nur|only|just) (?:on the |the )?(?:front|vorne?)|(?:front|vorne?) (?:only|nur))(?! \p{L})/iu

/** "Front: …" speaks of all that follows. */
function withSides(brief: string, ledger: Ledger): Ledger {
  const isShirt = /shirt|hoodie|pullover/i.test(brief)
  let side: Entry['side'] = !isShirt ? undefined : noBack.test(brief) ? 0 : frontAlone.test(brief) ? 1 : undefined
  return ledger.map((entry, place) => {
    if (isPlaced(entry)) {
      const isBehind = behind.test(brief.slice(entry.to).trimStart())
      return { ...entry, side: isBehind ? 1 : side }
    }
    // "My number is on the back of receipts. …" says nothing of what follows.
    const last = ledger.slice(0, place).findLast(isPlaced)
    const next = ledger.slice(place).find(isPlaced)
    const isOne = (from: number, to?: number) => !/[.!?]\s/.test(brief.slice(from, to))
    if ((last && isOne(last.to, entry.from)) || isOne(entry.to, next?.from)) side = sideIn(entry.text) ?? side
    return entry
  })
}

function sideIn(told: string): Entry['side'] {
  const [front = -1, back = -1] = sides.map((words) => told.search(words))
  return front === back ? undefined : front > back ? 0 : 1
}

/** As it is set: without the marks of a quotation or the brackets around it, and with a capital at the beginning. */
export function shown({ text }: Pick<Phrase, 'text'>): string {
  const [first = ''] = text.split(/,? /)
  if (isContact(first)) return text
  const own = text.replace(toBeSaid, '').replace(/^(?:people )?not to /i, 'Please don’t ')
  const [, quoted, bracketed] = /^(?:[“"„«‘']([^”"“»]+)[”"“»’']|\(([^()]+)\))$/.exec(own) ?? []
  const said = (quoted ?? bracketed ?? own)
    // A quotation may have lost its end to another phrase.
    .replace(/^["“„«](?=[^"”“»]*$)|(?<=^[^"“„«]*)["”“»]$/u, '')
    .replace(/(?<=\p{L})'(?=\p{L})/gu, '’')
    .replace(/"([^"]+)"/g, '“$1”')
    .replace(/([!?])\1+/g, '$1')
    .replace(/\s+/g, ' ')
  return capitalized(said)
}
