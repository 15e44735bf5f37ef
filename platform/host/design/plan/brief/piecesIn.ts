import { type About, type Heard, holdsFact, instructionIn, isNever, says } from './instructions'
import { pairIn } from './pairIn'
import { clausesIn, itemsIn, type Phrase, part } from './phrases'
import { courtesies, fillers, formats, requests } from './vocabulary'
import { consistsOf, isSaid, isSpoken, isWhen } from './wholly'

export interface Piece extends Phrase {
  /** It's said to the agent. */
  readonly heard?: Heard
}

/** So many things after each other are no sentence any more: each gets a line. Who writes lines means what is on one. */
const fewestInSentence = 3
const fewestOnLine = 5

/** A phrase in its words for the page, as far as possible in one piece, and the orders among them. */
export function piecesIn(phrase: Phrase, about: About, isLine: boolean): readonly Piece[] {
  if (!holdsFact(phrase.text) && instructionIn(phrase.text, about) === 'followed')
    return [{ ...phrase, heard: 'followed' }]
  const clauses = clausesIn(phrase)
  const heard = heardIn(clauses, about, isLine)
  const items = itemsIn(phrase)
  const isRunOn = clauses.length > 1 && !/[,;(“"„]/.test(phrase.text)
  const isMany = items.length >= (isLine ? fewestOnLine : fewestInSentence) && !items.some(({ text }) => isSaid(text))
  const isList = isMany || items.every(isPriced)
  const isParted = (one: Phrase, next: Phrase) =>
    isRunOn || (isList && items.some(({ from }) => from === next.from) && !(isWhen(one.text) && isWhen(next.text)))
  const pieces: Piece[] = []
  for (const [index, clause] of clauses.entries()) {
    const last = pieces.at(-1)
    if (last && last.heard === heard[index] && (last.heard || !isParted(last, clause)))
      pieces[pieces.length - 1] = { ...last, ...part(phrase, last.from - phrase.from, clause.to - phrase.from) }
    else pieces.push({ ...clause, heard: heard[index] })
  }
  return pieces
}

/** "Tickets £12". An hour belongs to the day before it. */
export const isPriced = ({ text }: Phrase): boolean => pairIn(text)?.leads === 'last'

/** Who gives an order about the look goes on with it, or says why, as long as no facts come. */
function heardIn(clauses: readonly Phrase[], about: About, isLine: boolean): readonly (Heard | undefined)[] {
  const orders = clauses.map(({ text }) => instructionIn(text, about))
  const isLook = orders.every(Boolean)
  let former: Heard | undefined
  return clauses.map(({ text }, index) => {
    // "Peas, mint" asks for no colour.
    const own = isLook || !isLine || text.includes(' ') ? orders[index] : undefined
    const isReason = isSpoken(text) || isNever(text) || consistsOf(text, fillers, requests, courtesies)
    const heard =
      own ??
      (former && !holdsFact(text) && !/^\p{Lu}\S* \p{Lu}/u.test(text) ? (isReason ? former : 'leftOut') : undefined)
    former = says(text, ...formats) ? undefined : heard
    return heard
  })
}
