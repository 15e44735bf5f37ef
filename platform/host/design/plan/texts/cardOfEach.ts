import { anyOf } from '../brief/briefText'
import { isPlaced, type Ledger, shown } from '../brief/ledger'
import { isContact } from '../brief/wholly'
import type { DesignPlan } from '../DesignPlan'

const several = anyOf(
  'two|three|four|five|six|both|each|all|colleagues?|own card|zwei|drei|vier|fünf|sechs|zu (?:zweit|dritt|viert)|beiden?|jede[rn]?|alle|kolleg\\p{L}+',
)

/** Business cards for several people: whoever has a number or an address of their own has a card, with all that they share. */
export function cardOfEach<Plan extends Pick<DesignPlan, 'setup' | 'pages' | 'texts'>>(
  plan: Plan,
  told: string,
  ledger: Ledger,
): Plan {
  const placed = ledger.filter(isPlaced)
  const sentences = [...new Set(placed.map(({ sentence }) => sentence))].map((each) =>
    placed.filter(({ sentence }) => sentence === each),
  )
  // "Ada Obi, owner, 07700 900612"
  const rowsOf = ([first, ...others]: Ledger) => [
    ...(first?.text ?? '').split(/, (?=[\p{L}\d+])/u).map((text) => shown({ text })),
    ...others.map(shown),
  ]
  const people = sentences.filter((rows) => rowsOf(rows).length > 1 && rowsOf(rows).some(isContact))
  const [page] = plan.pages
  if (!page || people.length < 2 || !several.test(told)) return plan
  const shared = placed.filter((entry) => !people.some((rows) => rows.includes(entry)))
  const [front, back] = [0, 1].map((side) => shared.filter((entry) => (entry.side ?? 0) === side).map(shown))
  const cards = [...people.map((rows) => [...rowsOf(rows), ...(front ?? [])]), ...(back?.length ? [back] : [])]
  return {
    ...plan,
    setup: 'vertical-stack',
    pages: cards.map((_, index) => ({ ...page, name: `Page ${index + 1}` })),
    texts: {
      ...plan.texts,
      headline: cards[0]?.[0] ?? '',
      groups: cards.map(([heading, ...rows], index) => ({ page: index, ...(index > 0 && { heading }), rows })),
    },
  }
}
