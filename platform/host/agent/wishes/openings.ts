/*
 * Rewrites the opening hours of single days among the plan's facts. It acts only where at least
 * two facts are opening lines. A clause that names a day is matched with that day's line, which
 * gets its new times in place; if the day has none, a new line goes to the end.
 */
import { dayIn, isOpening, shownFact } from '../../design/plan/brief/factsIn'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { clausesOf, closed, type Reader, type Wish } from './Wish'

const hours = /(\d{1,2}(?:[:.]\d{2})?)(?:\s?(?:am|pm|uhr))?\s?(?:to|till|until|bis|[–—-])\s?(\d{1,2}(?:[:.]\d{2})?)/iu
const ending = /(?<!\p{L})(?:to|till|until|bis) (\d{1,2}(?:[:.]\d{2})?)/iu
const shut = /(?<!\p{L})(?:closed|geschlossen|ruhetag)(?!\p{L})/iu

/** "Saturday until 4", "closed on Monday": said of a design that lists when a shop is open. */
export const openings: Reader = ({ asked, plan }) =>
  plan.texts.facts.filter(isOpening).length < 2
    ? []
    : clausesOf(asked).flatMap(({ from, text }): Wish[] => {
        const day = dayIn(text)
        if (!day || text.includes(closed)) return []
        const old = plan.texts.facts.find((fact) => isOpening(fact) && dayIn(fact) === day)
        const next = changed(old, text)
        if (!next) return []
        return [
          {
            from,
            to: from + text.length,
            plan: (before) => withOpening(before, old, next),
            done: { en: `It says ${next} now.`, de: `Jetzt steht dort: ${next}.` },
            failed: { en: `It says ${next} already.`, de: `${next} steht dort schon.` },
          },
        ]
      })

/** The line of a day as the clause wants it. */
function changed(old: string | undefined, clause: string): string | undefined {
  const [, from, to] = hours.exec(clause) ?? []
  const [, end] = ending.exec(clause) ?? []
  const [, begin, before] = (old && hours.exec(old)) || []
  if (old && begin && (to || end)) {
    // Searches from the back because both times can be equal: in “9–9” a search from the front
    // would hit the opening time. With “Sat 9:00–17:00” and “Saturday until 16:00”, start is 9 and
    // the result is “Sat 9:00–16:00”.
    const start = old.lastIndexOf(before)
    const later = `${old.slice(0, start)}${to ?? end}${old.slice(start + before.length)}`
    return from ? later.replace(begin, from) : later
  }
  // A lone closing time can't make a line by itself, so without old hours it takes a full range or
  // a word for closed.
  if (!to && !shut.test(clause)) return undefined
  return shownFact({ kind: 'time', text: clause.trim(), from: 0, to: clause.length })
}

const withOpening = (plan: DesignPlan, old: string | undefined, next: string): DesignPlan => {
  const { facts } = plan.texts
  return {
    ...plan,
    texts: { ...plan.texts, facts: old ? facts.map((fact) => (fact === old ? next : fact)) : [...facts, next] },
  }
}
