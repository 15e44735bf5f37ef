import type { TextBlock } from '../PageLayout'
import type { PlanTexts } from '../plan/DesignPlan'

interface FilmText extends Pick<TextBlock, 'name' | 'text' | 'says'> {
  readonly look: 'headline' | 'text'
}

/** What is to be read at one time. */
export type FilmWords = readonly FilmText[]

/** What a page of a film says, one thing after the other: its headline, then each row under its heading. */
export function wordsOfFilm({ headline, groups }: PlanTexts, page: number): readonly FilmWords[] {
  const told = groups.flatMap((group, at): readonly FilmWords[] => {
    if (group.page !== page) return []
    const heading: FilmWords = group.heading
      ? [{ name: `Heading ${at + 1}`, text: group.heading, says: { group: at }, look: 'headline' }]
      : []
    const rows = group.rows.flatMap((text, row): readonly FilmText[] =>
      text ? [{ name: `Text ${at + 1}.${row + 1}`, text, says: { group: at, row }, look: 'text' }] : [],
    )
    const [first, ...others] = rows
    const opening = first ? [...heading, first] : heading
    return [...(opening.length > 0 ? [opening] : []), ...others.map((row) => [row])]
  })
  return page > 0 ? told : [[{ name: 'Headline', text: headline, says: 'headline', look: 'headline' }], ...told]
}
