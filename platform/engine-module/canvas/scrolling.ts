/** A view that is scrolled shows most of what it showed before: that is moved, and only what comes into sight is drawn. */

import { paired } from 'basics/lists'
import type { CanvasKit, Surface } from 'canvaskit-wasm'
import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../document'
import type { Painting } from '../drawing'
import type { Box, Matrix } from '../geometry'

export interface PlacedRoot {
  readonly block: Block
  /** To device pixels. */
  readonly toCanvas: Matrix
}

/** How far all roots have moved together, in whole device pixels; nothing when they look different now. */
export function commonShift(before: readonly PlacedRoot[], after: readonly PlacedRoot[]): Vec2 | undefined {
  const [first] = before
  const [now] = after
  if (before.length !== after.length || !first || !now) return before.length === after.length ? still : undefined
  const way = { x: now.toCanvas.e - first.toCanvas.e, y: now.toCanvas.f - first.toCanvas.f }
  const shift = { x: Math.round(way.x), y: Math.round(way.y) }
  const isShifted = paired(before, after).every(([{ block, toCanvas }, { block: other, toCanvas: map }]) => {
    const hasSameForm = (['a', 'b', 'c', 'd'] as const).every((key) => toCanvas[key] === map[key])
    return block === other && hasSameForm && isNear(toCanvas.e + shift.x, map.e) && isNear(toCanvas.f + shift.y, map.f)
  })
  return isShifted ? shift : undefined
}

const still: Vec2 = { x: 0, y: 0 }

/** Large numbers are inexact by less than can be seen. */
const isNear = (one: number, other: number): boolean => Math.abs(one - other) < 1e-3

/** The strips along the edges that the moved content leaves free. Nothing when drawing all of it is no more work. */
export function uncovered({ width, height }: Box, { x, y }: Vec2): Box[] | undefined {
  const [across, down] = [Math.abs(x), Math.abs(y)]
  if (across * height + down * width > (width * height) / 2) return undefined
  const strips = [
    { x: x > 0 ? 0 : width - across, y: 0, width: across, height },
    { x: Math.max(0, x), y: y > 0 ? 0 : height - down, width: width - across, height: down },
  ]
  return strips.filter((strip) => strip.width > 0 && strip.height > 0)
}

export function moveContent(kit: CanvasKit, surface: Surface, { x, y }: Vec2, own: Painting['own']): void {
  const content = own(surface.makeImageSnapshot())
  const canvas = surface.getCanvas()
  // All of it is given up, so that the surface need not copy it first.
  canvas.clear(kit.TRANSPARENT)
  canvas.drawImage(content, x, y)
}
