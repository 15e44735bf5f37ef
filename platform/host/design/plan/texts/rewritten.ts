import type { DesignPlan, PlanTexts } from '../DesignPlan'

/** One of a design's texts: its headline, or the heading or a row of a group. */
export type TextPlace = 'headline' | { readonly group: number; readonly row?: number }

export function textAt({ headline, groups }: PlanTexts, place: TextPlace): string {
  if (place === 'headline') return headline
  const group = groups[place.group]
  return (place.row === undefined ? group?.heading : group?.rows[place.row]) ?? ''
}

/** The same texts with another one in this place. */
export function rewritten(texts: PlanTexts, place: TextPlace, said: string): PlanTexts {
  if (place === 'headline') return { ...texts, headline: said, isUntitled: undefined }
  const { group: at, row } = place
  const known = texts.groups[at]
  if (!known) return texts
  const { isFiller: _, ...group } = known
  const next = row === undefined ? { ...group, heading: said } : { ...group, rows: group.rows.with(row, said) }
  return { ...texts, groups: texts.groups.with(at, next) }
}

/** Every place in which something is said, in reading order. */
export const placesIn = ({ headline, groups }: PlanTexts): readonly TextPlace[] => [
  ...(headline ? (['headline'] as const) : []),
  ...groups.flatMap(({ heading, rows }, group): TextPlace[] => [
    ...(heading ? [{ group }] : []),
    ...rows.flatMap((text, row) => (text ? [{ group, row }] : [])),
  ]),
]

/** A text of a design as it is read there, under the heading of its group. */
export interface ShownRow {
  readonly text: string
  readonly heading?: string
  readonly isHeading?: boolean
  readonly page: number
}

/** All that a plan says. */
export const rowsOf = ({ texts }: Pick<DesignPlan, 'texts'>): readonly ShownRow[] =>
  placesIn(texts).map((place) => {
    const text = textAt(texts, place)
    if (place === 'headline') return { text, page: 0, isHeading: true }
    const { page = 0, heading } = texts.groups[place.group] ?? {}
    return place.row === undefined ? { text, page, isHeading: true } : { text, page, heading }
  })
