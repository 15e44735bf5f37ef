import { briefText } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import { sentencesOf } from '../../design/plan/brief/reading/wordsOf'
import type { Span } from '../../design/values/valuesIn'
import { longest, partsWithout, readClauses } from './clauses'
import { type Edit, firstSure, rowsWith, type Shown } from './Edit'
import { isErrand, plainly } from './grammar'
import { readClause, readOrder } from './readClause'
import { type Order, ordersIn } from './reading/ordersIn'
import { listed } from './vocabulary'

/**
 * What a later message asks for. The words that matter are marked and brought into orders, each a verb, something that is on the design,
 * and a new value for it. An order that finds nothing there leads to nothing. Where several things may be meant the person is asked.
 */

export interface AskedEdit extends Edit {
  /** The words that ask for it. */
  readonly said: string
}

export function readRequest(message: string, shown: Shown) {
  const text = briefText(message).replace(singleQuotes, '“$1”').split(takenBack).at(-1) ?? ''
  const edits: AskedEdit[] = []
  const doubts: AskedEdit[] = []
  const other: string[] = []
  let { rows, subject } = shown
  const read = (clause: string, reader = readClause) =>
    edits.length === mostWishes ? undefined : reader(clause, { ...shown, rows, subject })
  const sure = (clause: string) => {
    const means = read(clause)
    return means?.asks ? undefined : means
  }
  const take = (said: string, means: Edit) => {
    if (means.asks) {
      doubts.push({ ...means, said })
      return
    }
    edits.push({ ...means, said })
    // What comes next is said of the texts as they are by then.
    rows = rowsWith(rows, means.texts)
    subject = means.subject
  }

  const orders = ordersIn(text, shown)
    .filter(({ mark }) => mark !== 'format')
    .slice(0, mostWishes)
  const understood: Span[] = []
  const isUnderstood = ({ from, to }: Span) => understood.some((each) => each.from <= from && to <= each.to)
  for (const sentence of sentencesOf(text)) {
    const said = plainly(sentence.text)
    const means = said.length < longest ? read(said, readOrder) : undefined
    if (!means || means.asks) continue
    understood.push(sentence)
    take(said, means)
  }
  for (const order of orders) {
    if (order.marked.every(isUnderstood)) continue
    const clause = order.clauses.find(({ text }) => sure(text))
    const means = clause ? sure(clause.text) : firstSure(order.ways, (way) => read(way))
    if (!means) continue
    understood.push(...(clause ? [clause] : order.marked))
    take((clause ?? order.clauses.at(-1) ?? order.marked[0]).text, means)
  }
  for (const rest of partsWithout(text, understood))
    for (const { said, means } of readClauses(rest, sure))
      if (means) take(said, means)
      else other.push(said)

  const isUnclear = edits.length + doubts.length === 0
  // "We have parking too": only the person can tell whether that is for the page.
  const [part, ...others] = isUnclear && other.length === 1 ? readClauses(other[0] ?? '', (clause) => read(clause)) : []
  if (part?.means && !others[0]) {
    take(part.said, part.means)
    other.length = 0
  }
  return {
    edits,
    doubts,
    // Beside an order, what has no mark only gives its reason.
    other: other.filter((said) => isErrand(said) || hasOrder(said, orders) || edits.length + doubts.length === 0),
    subject,
    language: languageOf(text, shown.plan.texts.language),
  }
}

const hasOrder = (said: string, orders: readonly Order[]): boolean =>
  orders.some(({ marked }) => marked.some(({ text }) => said.includes(text)))

/** Not those of "students’ night" and "rock ’n’ roll". */
const singleQuotes = /(?<![\p{L}\d])['‘]([^'‘’]{2,80})['’](?![\p{L}\d])/gu

/** Each of them lays the design out anew. */
const mostWishes = 20

/** "Delete slide 4. Wait, no": only what follows counts. */
const takenBack = new RegExp(
  `(?:${listed('wait,? no, no,? wait, no,? sorry, forget (?:it|that), actually no, just kidding', 'halt,? nein, nein,? halt, nein,? sorry, vergiss (?:es|das), ach nein, quatsch')})[,.!]?`,
  'iu',
)
