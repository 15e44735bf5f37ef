import { type Fact, factsIn, shownFact } from '../brief/factsIn'
import type { Language, PlanTexts } from '../DesignPlan'
import { copy, pointsOf } from './copy'

/** What the pages after the first say when there are more or fewer of them: what they said already, else what is known. */
export function furtherPoints(
  { language, occasion = 'thing', facts, points }: PlanTexts,
  before: number,
  after: number,
): PlanTexts['points'] {
  const named = facts.flatMap((fact) => factsIn(fact.replaceAll('\u00a0', ' ')))
  return pointsOf(language, occasion, after - 1, before > 1 ? points.slice(0, before - 1) : factPoints(language, named))
}

/** An event's facts each have a page, if there are pages. */
export function factPoints(language: Language, facts: readonly Fact[]): PlanTexts['points'] {
  const { when, where, price, saving, contact } = copy[language]
  const said = (...kinds: Fact['kind'][]) =>
    facts
      .filter(({ kind }) => kinds.includes(kind))
      .map(shownFact)
      .join('\u00a0· ')
  return [
    { title: said('date', 'time'), text: when },
    { title: said('place', 'address'), text: where },
    { title: said('price'), text: said('price').includes('%') ? saving : price },
    { title: said('email', 'website', 'phone'), text: contact },
  ].filter(({ title }) => title)
}
