import type { CustomSafeZone, PageSize } from 'configurations'
import type { Placement, Rectangle } from 'configurations/placements'
import {
  customZoneBands,
  largestClearRect,
  rectPath,
  type ZoneShapes,
  zoneShapes,
  zonesOnPage,
} from 'configurations/safe-zones'

/** What is drawn over a page, in its own units. */
export interface DrawnZones {
  /** Where content is at risk, to be filled by the even-odd rule. */
  readonly areas: readonly string[]
  readonly edges: readonly string[]
  readonly labels: readonly NonNullable<ZoneShapes['label']>[]
}

/**
 * The zones of one placement each with its edge and name. Those of several would be a tangle: they are one area, with an edge
 * around the largest part that all of them leave clear.
 */
export function drawnZones(
  size: PageSize,
  placements: readonly Placement[],
  custom: readonly CustomSafeZone[],
  convert: (value: number, unit: CustomSafeZone['unit']) => number,
): DrawnZones {
  const zones = [
    ...placements.flatMap((placement) => zonesOnPage(placement, size)),
    ...custom.flatMap((zone) => customZoneBands(zone, (value) => convert(value, zone.unit))),
  ]
  const shapes = zones.map((zone) => zoneShapes(zone, size))
  const areas = shapes.map(({ fill }) => fill)
  if (placements.length + custom.length > 1) {
    const clear = largestClearRect(size, zones)
    return { areas, edges: clear ? [rectPath(clear)] : [], labels: [] }
  }
  return { areas, edges: shapes.map(({ edge }) => edge), labels: shapes.flatMap(({ label }) => label ?? []) }
}

/** The middle of a label in its box, and whether it runs upwards there. Nothing when it has no room. */
export function placeLabel(
  text: string,
  { x, y, width, height }: Rectangle,
  unitsPerPixel: number,
): { readonly x: number; readonly y: number; readonly upwards: boolean } | undefined {
  const length = text.length * 6.3 * unitsPerPixel
  const line = 15 * unitsPerPixel
  const middle = { x: x + width / 2, y: y + height / 2 }
  if (height >= line && width >= length) return { ...middle, upwards: false }
  if (width >= line && height >= length) return { ...middle, upwards: true }
  return undefined
}
