/*
 * Two readers turn a wish about looks into changed words: one puts the places meant in capitals,
 * the other breaks comma lists into rows. Each gives undefined unless the order's text has one of
 * its phrases.
 */
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { withGroups } from '../../design/plan/texts/arranged'
import type { Reader, Shown } from './Edit'
import { type Found, saidOf, textsWith, textWith, whole } from './Found'
import { textsMeant } from './meant'
import { wherever } from './vocabulary'

/** Looks that are a matter of the words themselves. */

const inCapitals = wherever('capitals, capital letters, caps, upper ?case', 'großbuchstaben, versalien')
const inLines = wherever(
  'one below the other, below each other, one per line, line by line, as a list, in separate lines',
  'untereinander, als liste, zeilenweise, eine pro zeile',
)

const named = (about: string | undefined, shown: Shown): readonly Found[] => {
  const found = about ? textsMeant(about, shown) : []
  // A name that matches nothing counts like no name: the wish then covers all shown rows.
  return found.length > 0 ? found : shown.rows.map(whole)
}

export const capitals: Reader = ({ about, text }, shown) =>
  text.search(inCapitals) < 0
    ? undefined
    : { texts: textsWith(named(about, shown), (each) => textWith(each, saidOf(each).toUpperCase())) }

/** What stands between commas gets lines of its own. */
export const stacked: Reader = ({ about, text }, shown) => {
  if (text.search(inLines) < 0) return undefined
  // Naming part of a row picks the entire row; "4,50" has no space after its comma and stays
  // whole.
  const listed = named(about, shown).flatMap(({ row }) => (row.text.includes(', ') ? row.text : []))
  // Rows are matched by their exact text, so "Tea, cake" becomes "Tea" and "cake" wherever a group
  // has it.
  const apart = (row: string) => (listed.includes(row) ? row.split(', ') : [row])
  const groupsOf = (plan: DesignPlan) =>
    plan.texts.groups.map((group) => ({ ...group, rows: group.rows.flatMap(apart) }))
  return listed.length > 0 ? { plan: (plan) => withGroups(plan, groupsOf(plan)) } : undefined
}
