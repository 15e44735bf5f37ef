import { type LengthUnit, unitsPerInch } from 'basics/geometry'
import type { Placement, Zone } from '../placements/Placement'
import type { PageSize } from '../setups/EditorConfig'
import { parseOutline } from './outline'
import type { CustomSafeZone, SafeZoneUnit } from './SafeZoneSettings'

/** The unit in which a scene measures its blocks. */
export type DesignUnit = LengthUnit

/** A placement's zones, measured on its canvas, as they lie on a page of this size. */
export function zonesOnPage({ canvas, zones }: Pick<Placement, 'canvas' | 'zones'>, size: PageSize): readonly Zone[] {
  const across = size.width / (canvas ?? size).width
  const down = size.height / (canvas ?? size).height
  return zones.map((zone) => zoneOnPage(zone, across, down, size))
}

function zoneOnPage(zone: Zone, across: number, down: number, size: PageSize): Zone {
  const evenly = Math.min(across, down)
  switch (zone.shape) {
    case 'band':
      return { ...zone, size: zone.size * (zone.edge === 'left' || zone.edge === 'right' ? across : down) }
    case 'rect':
    case 'keep-rect': {
      const { x, y, width, height } = zone
      const placed = { ...zone, x: x * across, y: y * down, width: width * across, height: height * down }
      return placed.shape === 'keep-rect' && placed.radius ? { ...placed, radius: placed.radius * evenly } : placed
    }
    case 'keep-circle':
      return { ...zone, cx: zone.cx * across, cy: zone.cy * down, r: zone.r * evenly }
    case 'keep-path':
      return { ...zone, path: outlineOnPage(zone.path, across, down, size) }
  }
}

function outlineOnPage(path: string, across: number, down: number, size: PageSize): string {
  const segments = parseOutline(path) ?? []
  const placed = segments.map(({ command, numbers }) => {
    const moved = numbers.map((value, index) =>
      // Rounding must not carry the outline over the page's edge.
      index % 2 === 0
        ? Math.min(Math.round(value * across * 1000) / 1000, size.width)
        : Math.min(Math.round(value * down * 1000) / 1000, size.height),
    )
    return `${command}${moved.join(' ')}`
  })
  return `${placed.join('')}Z`
}

const designUnits: Readonly<Record<SafeZoneUnit, DesignUnit>> = { px: 'Pixel', mm: 'Millimeter', in: 'Inch' }

/** A length in the scene's own unit; `dpi` is the scene's resolution. */
export function toDesignUnit(value: number, unit: SafeZoneUnit, designUnit: DesignUnit, dpi: number): number {
  if (designUnits[unit] === designUnit) return value
  return (value / unitsPerInch(designUnits[unit], dpi)) * unitsPerInch(designUnit, dpi)
}

/** A custom zone as bands along the page's edges. Its name stands on one of them, the bottom one where there is one. */
export function customZoneBands(
  zone: CustomSafeZone,
  convert: (value: number) => number = (value) => value,
): readonly Zone[] {
  const labelled = zone.bottom > 0 ? 'bottom' : 'top'
  return (['top', 'right', 'bottom', 'left'] as const)
    .filter((edge) => zone[edge] > 0)
    .map((edge) => ({
      shape: 'band',
      edge,
      size: convert(zone[edge]),
      cause: 'tolerance',
      ...(edge === labelled && { label: zone.name }),
    }))
}
