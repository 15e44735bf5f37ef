import { maxZoomLevel, minZoomLevel } from 'editor-kit/ui/design-rules'

/** Levels nearer than this part of themselves are no step that a person would feel. */
const leastStep = 0.3

const levels = Array.from(
  { length: 1 + Math.log2(maxZoomLevel / minZoomLevel) },
  (_, power) => minZoomLevel * 2 ** power,
)

/** The next level at which the design is clearly larger, or nothing at the limit. */
export function nextLevelIn(zoom: number, max: number): number | undefined {
  if (zoom >= max) return undefined
  const present = Number(zoom.toFixed(2))
  return levels.find((level) => level <= max && (level - present) / level >= leastStep)
}

export function nextLevelOut(zoom: number, min: number): number | undefined {
  if (zoom <= min) return undefined
  const present = Number(zoom.toFixed(2))
  return levels.findLast((level) => level >= min && (present - level) / present >= leastStep)
}
