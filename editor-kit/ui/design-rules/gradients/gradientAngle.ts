import type { Vec2 } from 'editor-kit/module'
import { wrapToRange } from '../ranges'

/** Where a linear gradient starts and ends, in the unit square of the block that it fills. */
export interface GradientControlPoints {
  readonly start: Vec2
  readonly end: Vec2
}

/** In degrees as the person sees it: 0 from top to bottom, 90 from right to left. */
export function gradientAngle({ start, end }: GradientControlPoints, aspectRatio = 1): number {
  const towards = Math.atan2(end.y - start.y, (end.x - start.x) * aspectRatio)
  return wrapToRange(toDegrees(towards) - 90, -180, 180)
}

/** A gradient through the middle, from border to border. */
export function gradientControlPointsFromAngle(angle: number, aspectRatio = 1): GradientControlPoints {
  const towards = toRadians(angle + 90)
  const width = Number.isFinite(aspectRatio) && aspectRatio > 0 ? aspectRatio : 1
  const x = Math.cos(towards) / width
  const y = Math.sin(towards)
  return { start: borderPoint(-x, -y), end: borderPoint(x, y) }
}

/** Where a ray from the middle of the unit square leaves it. */
function borderPoint(x: number, y: number): Vec2 {
  const reach = 2 * Math.max(Math.abs(x), Math.abs(y)) || 1
  return { x: 0.5 + x / reach, y: 0.5 + y / reach }
}

const toDegrees = (radians: number) => (radians / Math.PI) * 180
const toRadians = (degrees: number) => (degrees / 180) * Math.PI
