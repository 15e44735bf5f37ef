import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Block, Blocks } from '../document'
import type { Size } from '../geometry'
import { outlineOf } from './outlines'
import { boundsOf, grown } from './pathSpace'

/** Where a cutout is cut, in its own coordinates. The caller deletes the path. */
export function cutLineOf(kit: CanvasKit, blocks: Blocks, cutout: Block, size: Size): Path | undefined {
  const outline = outlineOf(kit, blocks, cutout, size)
  const { values } = cutout
  return outline && grown(kit, smoothed(kit, outline, values['cutout/smoothing']), values['cutout/offset'])
}

/** Rounds outer corners by shrinking and growing, inner ones the other way round. Uses the path up. */
function smoothed(kit: CanvasKit, path: Path, smoothing: number): Path {
  const { width, height } = boundsOf(path)
  const radius = Math.min(smoothing, Math.min(width, height) / 4)
  return [-radius, radius, radius, -radius].reduce((rounded, distance) => grown(kit, rounded, distance), path)
}
