import type { Rectangle, Zone } from '../placements/Placement'
import type { PageSize } from '../setups/EditorConfig'
import { outlineInnerRect } from './outline'

type ZoneOf<Shape extends Zone['shape']> = Extract<Zone, { readonly shape: Shape }>
type KeepZone = ZoneOf<'keep-rect' | 'keep-circle' | 'keep-path'>

/** The strip of the page that a band covers. */
export function bandRect({ edge, size: depth }: ZoneOf<'band'>, { width, height }: PageSize): Rectangle {
  switch (edge) {
    case 'top':
      return { x: 0, y: 0, width, height: depth }
    case 'bottom':
      return { x: 0, y: height - depth, width, height: depth }
    case 'left':
      return { x: 0, y: 0, width: depth, height }
    case 'right':
      return { x: width - depth, y: 0, width: depth, height }
  }
}

/** A rectangle inside what a keep zone leaves visible. */
export function keepInnerRect(zone: KeepZone): Rectangle {
  switch (zone.shape) {
    case 'keep-path':
      return outlineInnerRect(zone.path)
    case 'keep-circle': {
      const side = zone.r * Math.SQRT2
      return { x: zone.cx - side / 2, y: zone.cy - side / 2, width: side, height: side }
    }
    case 'keep-rect': {
      const inset = (zone.radius ?? 0) * (1 - Math.SQRT1_2)
      return {
        x: zone.x + inset,
        y: zone.y + inset,
        width: zone.width - 2 * inset,
        height: zone.height - 2 * inset,
      }
    }
  }
}

/** The rectangles that content must keep out of: for a keep zone, the four strips around its inner rectangle. */
export function blockedRects(zones: readonly Zone[], size: PageSize): readonly Rectangle[] {
  return zones.flatMap((zone) => {
    if (zone.shape === 'band') return [bandRect(zone, size)]
    if (zone.shape === 'rect') return [zone]
    const { x, y, width, height } = keepInnerRect(zone)
    return [
      { x: 0, y: 0, width: size.width, height: y },
      { x: 0, y: y + height, width: size.width, height: size.height - y - height },
      { x: 0, y, width: x, height },
      { x: x + width, y, width: size.width - x - width, height },
    ]
  })
}

/** The largest part of a page that all the zones leave clear; of equal ones the leftmost, then the topmost. */
export function largestClearRect(size: PageSize, zones: readonly Zone[]): Rectangle | undefined {
  if (zones.length === 0) return undefined
  const blocked = blockedRects(zones, size)
    .filter(({ width, height }) => width > 0 && height > 0)
    .sort((a, b) => a.y - b.y)
  const edges = [0, size.width, ...blocked.flatMap(({ x, width }) => [x, x + width])]
  const columns = [...new Set(edges)].filter((x) => x >= 0 && x <= size.width).sort((a, b) => a - b)
  let best: Rectangle | undefined
  let bestArea = 0
  for (const [index, x] of columns.entries()) {
    for (const right of columns.slice(index + 1)) {
      const width = right - x
      for (const { y, height } of clearRows(blocked, x, right, size.height)) {
        if (width * height <= bestArea) continue
        best = { x, y, width, height }
        bestArea = width * height
      }
    }
  }
  return best
}

/** The stretches between two columns that no rectangle reaches into, from the top down. `blocked` is sorted by its tops. */
function clearRows(
  blocked: readonly Rectangle[],
  left: number,
  right: number,
  pageHeight: number,
): readonly Pick<Rectangle, 'y' | 'height'>[] {
  const rows: Pick<Rectangle, 'y' | 'height'>[] = []
  let y = 0
  for (const rect of blocked) {
    if (rect.x >= right || rect.x + rect.width <= left) continue
    if (rect.y > y) rows.push({ y, height: Math.min(rect.y, pageHeight) - y })
    y = Math.max(y, rect.y + rect.height)
  }
  if (y < pageHeight) rows.push({ y, height: pageHeight - y })
  return rows
}
