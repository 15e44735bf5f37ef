import type { ShownRow } from './Edit'
import { besideWords, type Found, type Reading } from './Found'
import { thingsNamed } from './meant'
import { between, type Value, valuesIn, valuesLike } from './values'
import { joints, renewed } from './vocabulary'

/** "The student price is £9": a new value, and whatever else the clause says stands beside the old one. */
export function* newValues(asked: string, rows: readonly ShownRow[]): Iterable<Reading> {
  const values = rows.flatMap((row) => valuesIn(row.text).map((value) => ({ row, ...value })))
  const isEnd = ending.test(asked)
  /** "It ends at 5" speaks of the second of two hours. */
  const endMeant = (found: Found & Value): Found => {
    const [start = '', end] = found.kind === 'hours' ? found.text.split(between) : []
    if (!end) return found
    return isEnd ? { ...found, from: found.to - end.length } : { ...found, to: found.from + start.length }
  }
  // "The 45 min lesson is £34": the first number names the thing.
  const said = asked.replace(deniedLast, '')
  for (const value of valuesIn(said).toReversed()) {
    const wanted: Value = value.kind === 'number' && paying.test(said) ? { ...value, kind: 'price' } : value
    const rest = `${said.slice(0, wanted.from)} ${said.slice(wanted.to)}`
    const words = thingsNamed(rest.replace(renewed, ' '), rows)
    const [beside = []] = besideWords(words, values, rows[0]?.text)
      .map((each) => valuesLike(wanted, each))
      .filter(({ length }) => length > 0)
    // A mere number could mean anything, and "by Friday" is when it is needed.
    if (words.length > 0 || (wanted.kind !== 'number' && !deadline.test(asked)))
      yield [beside.map(endMeant), wanted.text]
  }
}

const ending = /(?<!\p{L})(?:ends?|closes?|until|till|bis|endet|schließt|schließen)(?!\p{L})/iu
/** "Taxis are at midnight, not 7:30" */
const deniedLast = new RegExp(`(?:^|,? )(?:${joints.insteadOf}) .*$`, 'iu')
const paying = /(?<!\p{L})(?:costs?|price|kostet|kosten|preis)(?!\p{L})/iu
const deadline = /(?<!\p{L})(?:need|needed|ready|done|finish|brauche?n?|fertig)(?!\p{L})/iu
