import type { Vec2 } from 'editor-kit/module'
import type { Box, Size } from '../../geometry'

/** How a frame is pulled by one of its corners or sides. */
export interface Pull {
  /** −1, 0 or 1 on each axis. */
  readonly side: Vec2
  /** About the middle in place of the opposite side. */
  readonly fromMiddle: boolean
  readonly keepsRatio: boolean
  /** What is inside grows with the frame; else it is a frame over a picture that stays where it is. */
  readonly scalesContent: boolean
  /** The length that no side comes below. */
  readonly smallest: number
}

/** Where a frame stands still, in its own coordinates. */
const anchorOf = ({ width, height }: Size, { side, fromMiddle }: Pull): Vec2 => {
  const still = (place: number) => (fromMiddle ? 0.5 : (1 - place) / 2)
  return { x: still(side.x) * width, y: still(side.y) * height }
}

/** By how much each axis grows when the pulled corner or side moves by `way`. */
export function growth(size: Size, way: Vec2, pull: Pull): Vec2 {
  const { side, keepsRatio } = pull
  const anchor = anchorOf(size, pull)
  // From what stands still to what is pulled.
  const arm = {
    x: side.x === 0 ? 0 : ((side.x + 1) / 2) * size.width - anchor.x,
    y: side.y === 0 ? 0 : ((side.y + 1) / 2) * size.height - anchor.y,
  }
  if (!keepsRatio)
    return limited(size, { x: arm.x === 0 ? 1 : 1 + way.x / arm.x, y: arm.y === 0 ? 1 : 1 + way.y / arm.y }, pull)
  // The corner stays on its diagonal, next to the pointer.
  const along = (arm.x * (arm.x + way.x) + arm.y * (arm.y + way.y)) / (arm.x ** 2 + arm.y ** 2 || 1)
  return limited(size, { x: along, y: along }, pull)
}

export function grown(size: Size, { x, y }: Vec2, pull: Pull): Box {
  const anchor = anchorOf(size, pull)
  return { x: anchor.x * (1 - x), y: anchor.y * (1 - y), width: size.width * x, height: size.height * y }
}

/** What is smaller already may stay so. */
function limited({ width, height }: Size, { x, y }: Vec2, { keepsRatio, smallest }: Pull): Vec2 {
  const least = (length: number) => (length > 0 ? Math.min(1, smallest / length) : 0)
  const both = Math.max(least(width), least(height))
  return { x: Math.max(keepsRatio ? both : least(width), x), y: Math.max(keepsRatio ? both : least(height), y) }
}
