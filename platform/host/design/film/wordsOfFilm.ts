import type { PlanTexts } from '../plan/DesignPlan'

interface FilmText {
  readonly name: string
  readonly text: string
  readonly look: 'headline' | 'mark' | 'text'
}

/** What is to be read at one time. */
export type FilmWords = readonly FilmText[]

/** What a page of a film says, one thing after the other. */
export function wordsOfFilm(texts: PlanTexts, page: number): readonly FilmWords[] {
  const { kicker, headline, detail, facts, action, points } = texts
  const point = points[(page - 1 + points.length) % points.length]
  const groups: readonly FilmWords[] =
    page > 0
      ? [
          [
            { name: 'Title', text: point.title, look: 'headline' },
            { name: 'Text', text: point.text, look: 'text' },
          ],
        ]
      : [
          [
            { name: 'Kicker', text: kicker, look: 'mark' },
            { name: 'Headline', text: headline, look: 'headline' },
          ],
          [{ name: 'Detail', text: detail, look: 'text' }],
          [{ name: 'Facts', text: facts.join('\n') || action, look: 'text' }],
        ]
  return groups.map((words) => words.filter(({ text }) => text.trim())).filter((words) => words.length > 0)
}
