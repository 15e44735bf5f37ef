import type { CanvasKit, Path, PathOp } from 'canvaskit-wasm'
import type { BooleanOperation } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { type Box, flat, type Matrix } from '../geometry'
import { outlineOf } from './outlines'

/** The outline of what a block shows, brought into other coordinates. The caller deletes it. */
export function mappedOutline(engine: Engine, block: Block, map: Matrix): Path | undefined {
  const { blocks, geometry, kit, painters } = engine
  const size = geometry.size(block)
  const outline =
    painters.contents.get(block.type.name)?.outline?.(kit, block, size) ?? outlineOf(kit, blocks, block, size)
  return outline && transformed(kit, outline, map)
}

/** Uses the path up. */
export function transformed(kit: CanvasKit, path: Path, map: Matrix): Path {
  const builder = new kit.PathBuilder(path)
  path.delete()
  builder.transform(flat(map))
  return builder.detachAndDelete()
}

/** Joins paths from the first to the last, and uses them up. */
export function combinePaths(kit: CanvasKit, paths: readonly Path[], operation: BooleanOperation): Path {
  const op: PathOp = {
    Union: kit.PathOp.Union,
    Difference: kit.PathOp.Difference,
    Intersection: kit.PathOp.Intersect,
    XOR: kit.PathOp.XOR,
  }[operation]
  const joined = paths.reduce((joined, path) => {
    const next = kit.Path.MakeFromOp(joined, path, op) ?? new kit.PathBuilder().detachAndDelete()
    joined.delete()
    path.delete()
    return next
  })
  // Path data says nothing of the fill rule: holes must hold under the common one.
  const winding = joined.makeAsWinding()
  if (!winding) return joined
  joined.delete()
  return winding
}

/** The outline moved outwards, or inwards by less than 0. Uses the path up. */
export function grown(kit: CanvasKit, path: Path, distance: number): Path {
  if (distance === 0) return path
  const rim = path.makeStroked({ width: Math.abs(distance) * 2, join: kit.StrokeJoin.Round })
  const moved = rim && kit.Path.MakeFromOp(path, rim, distance > 0 ? kit.PathOp.Union : kit.PathOp.Difference)
  rim?.delete()
  if (!moved) return path
  path.delete()
  return moved
}

export function boundsOf(path: Path): Box {
  const [left = 0, top = 0, right = 0, bottom = 0] = path.computeTightBounds()
  return { x: left, y: top, width: right - left, height: bottom - top }
}

/** Whether two paths cover the same ground, give or take what rounding leaves. */
export function coversSame(kit: CanvasKit, one: Path, other: Path): boolean {
  const difference = kit.Path.MakeFromOp(one, other, kit.PathOp.XOR)
  if (!difference) return false
  const { width, height } = boundsOf(difference)
  difference.delete()
  return isNothing({ width, height })
}

export const isNothing = ({ width, height }: Pick<Box, 'width' | 'height'>): boolean => Math.min(width, height) < 1e-2
