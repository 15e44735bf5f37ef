/*
 * Puts twelve month groups on page 0 behind the groups already there, each a block of day numbers
 * under the month's name in the plan's language.
 */
import type { PlanTexts } from '../DesignPlan'

/** A whole year on one page: each month with its weeks, which begin on Monday. */
export function withMonths({ language, groups, ...texts }: PlanTexts, brief: string): PlanTexts {
  const year = Number(/(?<!\d)20\d\d(?!\d)/.exec(brief)?.[0] ?? 2025)
  const months = Array.from({ length: 12 }, (_, month) => {
    const first = new Date(Date.UTC(year, month))
    // Blanks before day 1, as getUTCDay counts from Sunday as 0: a Wednesday gives (3 + 6) % 7 =
    // 2, a Sunday 6.
    const before = (first.getUTCDay() + 6) % 7
    // Day 0 of the next month is the last day of this one.
    const days = Array.from({ length: new Date(Date.UTC(year, month + 1, 0)).getUTCDate() }, (_, day) => `${day + 1}`)
    const cells = [...Array<string>(before).fill(''), ...days].map((day) => day.padStart(2))
    const weeks = Array.from({ length: Math.ceil(cells.length / 7) }, (_, week) =>
      cells.slice(week * 7, week * 7 + 7).join(' '),
    )
    return {
      page: 0,
      heading: first.toLocaleString(language, { month: 'long', timeZone: 'UTC' }),
      rows: [weeks.join('\n')],
    }
  })
  const isNamed = [texts.headline, ...groups.flatMap(({ rows }) => rows)].some((text) => text.includes(`${year}`))
  return { ...texts, language, groups: [...(isNamed ? [] : [{ page: 0, rows: [`${year}`] }]), ...groups, ...months] }
}
