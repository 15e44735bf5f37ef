import { anyOf } from '../brief/briefText'
import { isPlaced, type Ledger, shown } from '../brief/ledger'
import { isContact, isPlace } from '../brief/wholly'
import type { DesignPlan } from '../DesignPlan'

const several = anyOf(
  'two|three|four|five|six|both|each|all|colleagues?|and (?:me|my|I)|zwei|drei|vier|fünf|sechs|zu (?:zweit|dritt|viert)|beiden?|jede[rn]?|alle|kolleg\\p{L}+|und (?:ich|mich|mein\\p{L}*)',
)
const together = anyOf('(?:on|auf) (?:one|a single|einer?) (?:card|karte)|(?:shared|joint|gemeinsame) (?:card|karte)')

/** "Dr. Anja Reuter", "Ada Obi, owner", "Steve 07700 900531" */
const person =
  /^((?:(?:Dr|Prof|Mrs?|Ms|Frau|Herr)\.? )*\p{Lu}[\p{L}’'-]+(?: (?:\p{Lu}\.|von|van|de|al))?(?: \p{Lu}[\p{L}’'-]+(?=,(?! \d\d? )|$)| (?=\d{4})))(?:, )?(.*)$/u

/** Business cards for several people: everybody has one of their own, with what is theirs and what all of them share. */
export function cardOfEach<Plan extends Pick<DesignPlan, 'setup' | 'pages' | 'texts'>>(
  plan: Plan,
  brief: string,
  told: string,
  ledger: Ledger,
): Plan {
  const placed = ledger.filter(isPlaced)
  const people = placed.map(({ text }) => (isPlace(text) ? null : person.exec(text)))
  // "Ada Obi, Sales Manager", but "Ada Obi, Ben Ott and Cem Ay"
  const named = placed.flatMap(({ from, to }, place) => {
    const [before, next] = [placed[place - 1], placed[place + 1]]
    const isRole = people[place - 1] && brief.slice(before?.to, from) === ', '
    const isListed = /^ (?:and|und) $/.test(brief.slice(to, next?.from))
    return people[place] && (!isRole || isListed) ? [place] : []
  })
  // What leads is the firm, unless a person's number follows and no address.
  const first = placed.slice(0, named[1])
  const isFirst = first.some(({ text }) => isContact(text)) && !first.some(({ text }) => isPlace(text))
  const starts = named.filter((place) => placed[place]?.fate !== 'headline' || (place === 0 && isFirst))
  const [page] = plan.pages
  if (!page || starts.length < 2 || !several.test(told) || together.test(told)) return plan
  // The last has as much as those before.
  const ends = starts.map((start, at) => starts[at + 1] ?? start * 2 - (starts[at - 1] ?? start))
  const shared = placed.filter((_, place) => !starts.some((start, at) => start <= place && place < (ends[at] ?? 0)))
  const [front, back] = [shared.filter(({ side }) => side !== 1), shared.filter(({ side }) => side === 1)].map((rows) =>
    rows.map(shown),
  ) as [string[], string[]]
  const cards = starts.map((start, at) => {
    const [, name = '', more] = people[start] ?? []
    const others = placed.slice(start + 1, ends[at])
    return [name.trim(), ...(more ? [{ text: more }, ...others] : others).map(shown), ...front]
  })
  const pages = back.length > 0 ? [...cards, back] : cards
  const [headline = ''] = pages[0] ?? []
  return {
    ...plan,
    setup: 'vertical-stack',
    pages: pages.map((_, index) => ({ ...page, name: `Page ${index + 1}` })),
    texts: {
      ...plan.texts,
      headline,
      groups: pages.map(([heading, ...rows], index) => ({ page: index, ...(index > 0 && { heading }), rows })),
    },
  }
}
