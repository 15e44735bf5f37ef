import type { ShownRow } from './Edit'
import { type Found, hasWords, piecesOf, type Reading, saidOf, whole, wordsIn } from './Found'
import { isDesign, isNameOfThing } from './meant'
import { between, type Value, valuesIn, valuesLike } from './values'
import { fillers, joints, renewed } from './vocabulary'

/** "The student price is £9": a new value, and whatever else the clause says stands beside the old one. */
export function* newValues(asked: string, rows: readonly ShownRow[]): Iterable<Reading> {
  const title = rows[0]?.text ?? ''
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
    const rest = `${said.slice(0, wanted.from)} ${said.slice(wanted.to)}`.replace(fillers, ' ').replace(renewed, ' ')
    const words = wordsIn(rest).filter((word) => !isNameOfThing(word) && !isDesign(word, rows))
    // Words of the title may be said of any text, but rather of the one that has them, too.
    const [beside = []] = ['', title]
      .map((title) =>
        valuesLike(
          wanted,
          rows.flatMap((row) => valuesBeside(words, row, title)),
        ),
      )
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

/** The values between the same two commas as the words, or where no such part has them all, in the same text. */
function valuesBeside(words: readonly string[], row: ShownRow, title: string): readonly (Found & Value)[] {
  const isNamed = (part: Found) => hasWords(words, saidOf(part), row.heading ?? '', title)
  const pieces = piecesOf(row).filter(isNamed)
  const parts = pieces.length > 0 ? pieces : [whole(row)].filter(isNamed)
  const isBeside = ({ from, to }: Value) => parts.some((part) => part.from <= from && to <= part.to)
  return valuesIn(row.text).flatMap((value) => (isBeside(value) ? { row, ...value } : []))
}
