import type { Vec2, ZoomAutoFitAxis } from 'editor-kit/module'
import { type Box, centerOf, type Size } from '../geometry'

/** How the scene is looked at: the place in the middle of the view, and device pixels for one design unit. */
export interface Look extends Vec2 {
  readonly zoom: number
}

/** Distances from the sides of a box or of the view, or what lies beyond them. */
export interface Sides {
  readonly left: number
  readonly top: number
  readonly right: number
  readonly bottom: number
}

export const noSides: Sides = { left: 0, top: 0, right: 0, bottom: 0 }

export const addSides = (a: Sides, b: Sides, factor = 1): Sides => ({
  left: a.left + b.left * factor,
  top: a.top + b.top * factor,
  right: a.right + b.right * factor,
  bottom: a.bottom + b.bottom * factor,
})

/** How far the middle of the free part lies from the middle of the view. */
const middleOf = ({ left, top, right, bottom }: Sides): Vec2 => ({
  x: (left - right) / 2,
  y: (top - bottom) / 2,
})

/** What is left of the view, at least a tenth of it: paddings may be meant for larger windows. */
const freePart = ({ width, height }: Size, { left, top, right, bottom }: Sides): Size => ({
  width: Math.max(width - left - right, width / 10),
  height: Math.max(height - top - bottom, height / 10),
})

/** Fills the free part of the view with a box, on one axis or as far as it fits on both. An axis that isn't fitted keeps its place. */
export function fitInto(box: Box, view: Size, kept: Sides, present: Look, axis: ZoomAutoFitAxis = 'Both'): Look {
  const free = freePart(view, kept)
  const across = axis !== 'Vertical' && box.width > 0 ? free.width / box.width : Number.POSITIVE_INFINITY
  const down = axis !== 'Horizontal' && box.height > 0 ? free.height / box.height : Number.POSITIVE_INFINITY
  const wanted = Math.min(across, down)
  const zoom = Number.isFinite(wanted) ? wanted : present.zoom
  const offset = middleOf(kept)
  const center = centerOf(box)
  const middle = { x: center.x - offset.x / zoom, y: center.y - offset.y / zoom }
  const sees = (place: number, low: number, length: number, seen: number) =>
    place + seen / zoom / 2 > low && place - seen / zoom / 2 < low + length
  return {
    x: axis === 'Vertical' && sees(present.x, box.x, box.width, view.width) ? present.x : middle.x,
    y: axis === 'Horizontal' && sees(present.y, box.y, box.height, view.height) ? present.y : middle.y,
    zoom,
  }
}

/** Zooms while what lies at `point`, counted in device pixels from the middle of the view, stays there. */
export const zoomAbout = ({ x, y, zoom }: Look, point: Vec2, next: number): Look => ({
  x: x + point.x / zoom - point.x / next,
  y: y + point.y / zoom - point.y / next,
  zoom: next,
})

/**
 * A look on the way from one to another. Zooms are felt as ratios, and the place moves with them so that everything on the
 * screen goes straight to its end.
 */
export function between(from: Look, to: Look, share: number): Look {
  const zoom = from.zoom * (to.zoom / from.zoom) ** share
  const ratio = from.zoom / to.zoom
  const way = Math.abs(ratio - 1) < 1e-3 ? share : (1 - from.zoom / zoom) / (1 - ratio)
  return { x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way, zoom }
}

/** What the free part of the view shows, in scene coordinates. */
export function sightOf({ x, y, zoom }: Look, view: Size, kept: Sides): Box {
  const free = freePart(view, kept)
  const offset = middleOf(kept)
  const [width, height] = [free.width / zoom, free.height / zoom]
  return { x: x + offset.x / zoom - width / 2, y: y + offset.y / zoom - height / 2, width, height }
}

/** How far the middles of sight and area may lie apart on one axis. */
type Slack = (seen: number, length: number, axis: 'x' | 'y') => number

/** An area that is smaller than the view is held in its middle, or can be moved about inside the view. */
export const slacks: Readonly<Record<'Center' | 'Reverse', Slack>> = {
  Center: (seen, length) => Math.max(0, length - seen) / 2,
  Reverse: (seen, length) => Math.abs(length - seen) / 2,
}

/** How far the sight must move to stay over an area, and where it is then between the ends of its way, from 0 to 1. */
export function hold(sight: Box, area: Box, slack: Slack): { readonly by: Vec2; readonly share: Vec2 } {
  const along = (axis: 'x' | 'y', side: 'width' | 'height') => {
    const apart = sight[axis] + sight[side] / 2 - area[axis] - area[side] / 2
    const most = slack(sight[side], area[side], axis)
    const held = Math.min(most, Math.max(-most, apart))
    return { by: held - apart, share: most > 0 ? (held / most + 1) / 2 : 0 }
  }
  const across = along('x', 'width')
  const down = along('y', 'height')
  return { by: { x: across.by, y: down.by }, share: { x: across.share, y: down.share } }
}
