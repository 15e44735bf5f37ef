import { clamp } from 'basics/numbers'
import type { ScoreAxis } from 'renderer/bridge'

/** From here on an axis is good enough. */
export const goodScore = 8

const axisNames = new Map(
  Object.entries({
    baseline: 'Nothing broken',
    hierarchy: 'Hierarchy',
    typography: 'Typography',
    color: 'Color',
    composition: 'Layout',
    craft: 'Details',
    copy: 'Wording',
    localization: 'Languages',
    brand: 'Style rules',
  }),
)

export const axisName = (axis: string): string => axisNames.get(axis) ?? axis

interface ScoredAxis extends ScoreAxis {
  readonly score: number
}

export const isScored = (entry: ScoreAxis): entry is ScoredAxis => entry.score != null

/** To the nearest half, and never rounded up into the good ones. */
export function shownScore(score: number): number {
  const rounded = Math.round(clamp(score, 0, 10) * 2) / 2
  return score < goodScore ? Math.min(rounded, goodScore - 0.5) : rounded
}

export interface Tally {
  readonly scored: readonly ScoredAxis[]
  readonly good: number
  /** The first of the axes with the lowest score. */
  readonly lowest: ScoredAxis
}

/** Nothing when no axis applies. */
export function tallyScores(axes: readonly ScoreAxis[]): Tally | null {
  const scored = axes.filter(isScored)
  if (scored.length === 0) return null
  return {
    scored,
    good: scored.filter(({ score }) => score >= goodScore).length,
    lowest: scored.reduce((lowest, entry) => (entry.score < lowest.score ? entry : lowest)),
  }
}
