/*
 * Turns a zone, given in the page's own units, into SVG path strings for drawing and a box for its
 * label. A band or rectangle is filled itself, while a keep zone fills the page around it. The
 * choice by shape is made in one place, and the path builders only format numbers, so they know
 * nothing of zones or pages.
 */
import type { Rectangle, Zone } from '../placements/Placement'
import type { PageSize } from '../setups/EditorConfig'
import { bandRect } from './largestClearRect'
import { outlineInnerRect } from './outline'

/** A zone as vector paths. */
export interface ZoneShapes {
  /** The area at risk, to be filled by the even-odd rule. */
  readonly fill: string
  readonly edge: string
  /**
   * Left out when the zone has no label or an empty one.
   */
  readonly label?: { readonly text: string; readonly box: Rectangle }
}

export function zoneShapes(zone: Zone, size: PageSize): ZoneShapes {
  const { fill, edge, box } = drawnZone(zone, size)
  return { fill, edge, ...(zone.label && { label: { text: zone.label, box } }) }
}

function drawnZone(zone: Zone, size: PageSize): Pick<ZoneShapes, 'fill' | 'edge'> & { readonly box: Rectangle } {
  // Page rectangle and kept outline share one path, so the even-odd rule leaves the kept shape
  // unfilled whichever way it is drawn.
  const outside = (edge: string) => ({ fill: rectPath({ x: 0, y: 0, ...size }) + edge, edge })
  switch (zone.shape) {
    case 'band':
    case 'rect': {
      const box = zone.shape === 'band' ? bandRect(zone, size) : zone
      return { fill: rectPath(box), edge: rectPath(box), box }
    }
    case 'keep-rect':
      return { ...outside(roundedRectPath(zone, zone.radius ?? 0)), box: lowestPart(zone) }
    case 'keep-path':
      return { ...outside(zone.path), box: lowestPart(outlineInnerRect(zone.path)) }
    case 'keep-circle': {
      const { cx, cy, r } = zone
      // Half the side of the inscribed square. For r = 100 it is about 70.7, so the box runs from
      // 38.9 to 70.7 below the centre and its lower corners touch the circle.
      const half = r * Math.SQRT1_2
      return {
        ...outside(circlePath(cx, cy, r)),
        box: { x: cx - half, y: cy + 0.55 * half, width: 2 * half, height: 0.45 * half },
      }
    }
  }
}

/** Where the label of a kept shape stands: low inside it, out of the way of what the page is about. */
const lowestPart = ({ x, y, width, height }: Rectangle): Rectangle => ({
  x,
  y: y + 0.72 * height,
  width,
  height: 0.28 * height,
})

export function rectPath({ x, y, width, height }: Rectangle): string {
  const [w, h] = [short(width), short(height)]
  return `M${short(x)} ${short(y)}h${w}v${h}h${-w}Z`
}

/**
 * The radius is cut to half the shorter side, so no straight run turns negative: 200 by 40 with
 * radius 30 gets corners of 20 and upright sides of 0.
 */
export function roundedRectPath(rect: Rectangle, radius: number): string {
  const corner = Math.min(radius, rect.width / 2, rect.height / 2)
  if (!(corner > 0)) return rectPath(rect)
  const n = short(corner)
  const [w, h] = [short(rect.width - 2 * corner), short(rect.height - 2 * corner)]
  const turn = (x: number, y: number) => `a${n} ${n} 0 0 1 ${x} ${y}`
  return `M${short(rect.x + corner)} ${short(rect.y)}h${w}${turn(n, n)}v${h}${turn(-n, n)}h${-w}${turn(-n, -n)}v${-h}${turn(n, -n)}Z`
}

/**
 * Two half turns, because an SVG arc that ends where it starts draws nothing.
 */
export function circlePath(cx: number, cy: number, r: number): string {
  const [radius, across] = [short(r), short(2 * r)]
  const half = (x: number) => `a${radius} ${radius} 0 1 0 ${x} 0`
  return `M${short(cx - r)} ${short(cy)}${half(across)}${half(-across)}Z`
}

const short = (value: number) => Math.round(value * 100) / 100
