import { type NewLine, withLine } from '../../design/plan/texts/arranged'
import type { ShownRow } from '../../design/plan/texts/rewritten'
import { valuesIn } from '../../design/values/valuesIn'
import { withPrice } from '../../design/values/writtenLike'
import { askWhetherInstead, askWhetherOn } from './doubts'
import type { Edit, Reader, Shown } from './Edit'
import { hasWords, pairOf, wordsIn } from './Found'
import { asShown, isQuoted, unquoted } from './grammar'
import { textsMeant } from './meant'
import { whereIn } from './whereIn'
import { isForPage, isOfDesign } from './words'

/** "Free drinks", "greens 4.50 to the starters": more words. */
export const addition: Reader = (order, shown) => {
  const isMarked = isQuoted(order.text)
  if (!isMarked && (isOfDesign(order.text) || !isForPage(order.text))) return undefined
  const said = unquoted(order.text)
  const text = asShown(withPrice(order.said.includes(`dass ${said}`) ? mainClause(said) : said))
  const place = placeOf(order.where, shown)
  // "(v)" stands behind the name of its dish.
  if (place.beside && /^\([^()]+\)$/.test(said))
    return { texts: new Map([[place.beside, withRemark(place.beside, said)]]) }
  const added = { ...place, text, page: shown.page }
  // Nobody would know what a lone "6 pm" is about.
  const isBare = valuesIn(text).some((value) => value.text === text && /^(?:time|number)$/.test(value.kind))
  if (isBare) return askWhetherOn(added)
  // Where it says "Children free", "small children free" may be meant for that.
  const isAlike = (row: ShownRow) => / /.test(row.text) && hasWords(wordsIn(row.text), text)
  const [alike, ...more] = place.beside ? [] : shown.rows.filter(isAlike)
  return alike && !more[0] ? askWhetherInstead(alike.text, added) : lineAdded(added)
}

export const lineAdded = (line: NewLine): Edit => ({
  added: line,
  subject: { thing: `“${line.text}”`, wish: '' },
  plan: (plan) => withLine(plan, line),
})

/** "Dass der Eintritt frei ist" stands on a page as "der Eintritt ist frei": its verb comes second there. */
function mainClause(said: string): string {
  const [, subject, rest = '', verb] = /^(es|man|wir|ihr|du|sie|.*?\p{Lu}\S*)( .+)? (\p{Ll}+)$/u.exec(said) ?? []
  return subject ? `${subject} ${verb}${rest}` : said
}

const withRemark = (row: string, remark: string): string => {
  const pair = pairOf({ text: row, heading: '', page: 0 })
  return pair?.leads === 'last' ? row.replace(pair.first, `${pair.first} ${remark}`) : `${row} ${remark}`
}

/** Where an addition is to stand; only the title stands higher than what comes first. */
function placeOf(where: string | undefined, shown: Shown): Omit<NewLine, 'text'> {
  const [title] = shown.rows
  const { beside, distance, within } = whereIn(where)
  if (distance === 0 && !beside) return { beside: title?.text }
  const [row, ...others] = new Set(textsMeant(beside ?? within ?? '', shown).map((each) => each.row))
  const isList = row?.isHeading && row !== title
  // "After the price", where a line has two of them
  if (!row || others.length > 0 || (within && !isList)) return {}
  return { beside: row.text, isAbove: distance === 0 }
}
