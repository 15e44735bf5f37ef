import { briefText } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import { type Span, valuesIn } from '../../design/values/valuesIn'
import { addition } from './add'
import { capitals, stacked } from './capitals'
import { rewording } from './change'
import { askWhether } from './doubts'
import { type Edit, firstSure, type Reader, rowsWith, type Shown } from './Edit'
import { film } from './film'
import { plainly, saysNothing } from './grammar'
import { look } from './look'
import { move } from './move'
import type { Order, OrderKind } from './Order'
import { ordersIn } from './ordersIn'
import { pageMeant } from './pageMeant'
import { newPages, sectionApart } from './pages'
import { overlaps, partsOf } from './partsOf'
import { drawable, newPicture } from './picture'
import { currency, raise } from './prices'
import { type Marked, readingsOf } from './reading/marks'
import { removal } from './remove'
import { shift } from './shift'
import { styleReader } from './styles'
import { listed } from './vocabulary'
import { whereIn } from './whereIn'

/** What a later message asks for, and each change of the design that it leads to. Where several things may be meant the person is asked. */

export interface AskedEdit extends Edit {
  /** The words that ask for it. */
  readonly said: string
}

/** Who explains each kind of order. The first counts that can. */
const readers: Readonly<Record<OrderKind, readonly Reader[]>> = {
  new: [raise, shift, rewording],
  add: [styleReader, currency, raise, shift, addition],
  gone: [currency, removal],
  move: [sectionApart, move],
  look: [styleReader, raise, capitals, stacked, look, drawable],
  picture: [styleReader, newPicture],
  page: [newPages],
  film: [film],
  format: [],
}

/** Each of them lays the design out anew. */
const mostOrders = 20
/** Letters in which a message has said what it wants; what follows was pasted along. */
const longest = 1000

/** An order of which the reader isn't so sure is asked about. */
const sure = 0.42
/** What may be meant as an order, though it more likely is none, is asked about from here on. */
const likely = 0.28
/** So many other parts of a message are looked into; more were pasted along. */
const mostGuesses = 3

/** What a message changes. Where nothing is marked, though there is something new in it, the person is asked about what might be meant. */
export function readRequest(message: string, shown: Shown, read = readingsOf) {
  const text = briefText(message).replace(singleQuotes, '“$1”').split(takenBack).at(-1) ?? ''
  const texts = shown.rows.map((row) => row.text)
  const readingsIn = (said: string) => read(said.slice(0, longest), texts)
  const readings = readingsIn(text)
  const { now, ...found } = readOrders(text, readings[0] ?? [], shown)
  const isNothing = found.edits.length + found.doubts.length + found.missed.length === 0
  const open = isNothing ? [text] : found.besides.filter((said) => hasNews(said, now)).slice(0, mostGuesses)
  const guesses = open.map((said) => {
    const marks = (isNothing ? readings : readingsIn(said)).find((each) => each.length > 0) ?? []
    return { said, doubts: readOrders(said, marks, now, likely).doubts }
  })
  const unread = isNothing
    ? []
    : guesses.flatMap(({ said, doubts }) => (doubts[0] ? [] : { ...unmarked, text: said, said }))
  return {
    ...found,
    doubts: [...found.doubts, ...guesses.flatMap(({ doubts }) => doubts)],
    missed: [...found.missed, ...unread],
    besides: found.besides.filter((said) => isNothing || !open.includes(said)),
    subject: now.subject,
    language: languageOf(text, shown.plan.texts.language),
  }
}

/** "It’s flat 19 by the way": a value that the design doesn't have is hardly ever a mere reason. */
const hasNews = (said: string, { rows }: Shown): boolean =>
  valuesIn(said).some(({ text }) => /\d/.test(text) && !rows.some((row) => row.text.includes(text)))

function readOrders(text: string, marks: readonly Marked[], shown: Shown, least = 0) {
  const orders = ordersIn(text.slice(0, longest), marks)
  const [edits, unsure, missed]: [AskedEdit[], Order[], Order[]] = [[], [], []]
  let now = shown
  for (const order of orders.slice(0, mostOrders)) {
    const means = order.certainty < least ? undefined : meaningOf(order, now)
    if (!means) missed.push(order)
    else if (means.asks || least > 0 || (order.certainty < sure && !means.isPlain && askWhether(means).asks))
      unsure.push(order)
    else {
      edits.push({ ...means, said: order.said })
      // What comes next is said of the texts as they are by then.
      now = { ...now, rows: rowsWith(now.rows, means.texts), subject: means.subject }
    }
  }
  // "Numbers are low, so a week later please" needs no mark to be plain.
  const besides: string[] = []
  for (const said of partsBeside(text, orders)) {
    const means = least > 0 ? undefined : firstSure([raise, shift], (reader) => reader({ ...unmarked, said }, now))
    if (means?.isPlain) {
      edits.push({ ...means, said })
      now = { ...now, rows: rowsWith(now.rows, means.texts) }
    } else if (!saysNothing(said)) besides.push(said)
  }
  // So are the answers to questions.
  const doubts = unsure.flatMap((order) => {
    const means = meaningOf(order, now)
    const question = means && !means.asks ? askWhether(means) : means
    return question?.asks ? { ...question, said: order.said } : []
  })
  return {
    edits,
    doubts,
    /** What leads to no change. */
    missed,
    /** What is said around the orders. */
    besides,
    /** The design as it is by then. */
    now,
  }
}

const unmarked: Omit<Order, 'said'> = { kind: 'new', text: '', lines: [], besides: '', certainty: 1, from: 0, to: 0 }

/** What is said in parts without a mark; what stands side by side belongs together. */
function partsBeside(text: string, marks: readonly Span[]): readonly string[] {
  const runs: Span[] = []
  let isOpen = false
  for (const part of partsOf(text)) {
    const isFree = !marks.some(overlaps(part))
    if (isFree) runs.push(isOpen ? { from: runs.pop()?.from ?? part.from, to: part.to } : part)
    isOpen = isFree
  }
  return runs.map(({ from, to }) => plainly(text.slice(from, to)))
}

/** What an order changes. Said of one page, it holds for no other. */
function meaningOf(order: Order, shown: Shown): Edit | undefined {
  const { plan, rows } = shown
  const { within } = whereIn(order.where)
  const page = within && order.kind !== 'page' && order.kind !== 'move' ? pageMeant(within, shown) : undefined
  const slot = plan.pages[page ?? -1]?.slot ?? page
  const there = page === undefined ? shown : { ...shown, page, rows: rows.filter((row) => row.page === slot) }
  if (page !== undefined && plan.setup === 'multi-resolution' && order.kind !== 'look') return { failed: sameForAll }
  return firstSure(readers[order.kind], (reader) => reader(order, there))
}

const sameForAll = { en: 'All formats of a campaign say the same.', de: 'Alle Formate einer Kampagne sagen dasselbe.' }

/** Not those of "students’ night" and "rock ’n’ roll". */
const singleQuotes = /(?<![\p{L}\d])['‘]([^'‘’]{2,80})['’](?![\p{L}\d])/gu

/** "Delete slide 4. Wait, no": only what follows counts. */
const takenBack = new RegExp(
  `(?<=^|[.!?,;–-] )(?:${listed('wait,? no, no,? wait, no,? sorry, forget (?:it|that), actually no, just kidding', 'halt,? nein, nein,? halt, nein,? sorry, vergiss (?:es|das), ach nein, quatsch')})[,.!]?`,
  'iu',
)
