/*
 * Reduces browser touches to plain points and measures the middle, length and direction that such
 * points form.
 */
import type { Vec2 } from 'editor-kit/module'

/** One finger, in client coordinates. */
export interface TouchPoint extends Vec2 {
  readonly identifier: number
}

export const touchPoint = ({ identifier, clientX, clientY }: Touch): TouchPoint => ({
  identifier,
  x: clientX,
  y: clientY,
})

/**
 * An empty list gives NaN on both axes, because 0 is divided by 0; PanGesture checks the lengths
 * first.
 */
export function centroid(points: readonly Vec2[]): Vec2 {
  const sum = points.reduce((total, { x, y }) => ({ x: total.x + x, y: total.y + y }), { x: 0, y: 0 })
  return { x: sum.x / points.length, y: sum.y / points.length }
}

export const distance = (a: Vec2, b: Vec2): number => Math.hypot(b.x - a.x, b.y - a.y)
/**
 * Radians from -π to π; as y grows downwards, a positive angle points below the horizontal.
 */
export const angle = (a: Vec2, b: Vec2): number => Math.atan2(b.y - a.y, b.x - a.x)
