/*
 * Works out which area items surely cover, either to clip others by it or to tell that what lies
 * beneath is hidden. Each item's outline is moved onto the page and then cut by its clips;
 * `areaOf` joins the results, while `hide` subtracts them from a box. Nothing, as an answer, means
 * that something may show through or can't be told, and callers must not take it for an empty
 * area. Paths made here are handed to `own`, so they aren't deleted here.
 */
import { itemAt } from 'basics/lists'
import type { Path, PathOp } from 'canvaskit-wasm'
import { type Box, flat, identity, type Matrix } from '../../geometry'
import type { Arranging } from './Arranging'
import type { Item, Look, Stroke } from './items'
import type { Clip } from './steps'

/** What items cover, in the page's coordinates; nothing where one lets something through or can't say. */
export function areaOf(arranging: Arranging, items: readonly Item[]): Pick<Clip, 'path' | 'map'> | undefined {
  const { kit, own } = arranging
  let all: Path | undefined
  for (const item of items) {
    const path = solidPath(arranging, item)
    if (!path) return undefined
    all = all ? joinedPath(arranging, all, path, kit.PathOp.Union) : path
  }
  // Without items the area is empty: clipping to it leaves nothing, clipping around it leaves all.
  return { path: all ?? own(new kit.PathBuilder().detachAndDelete()), map: identity }
}

/** Whether one of the items lets nothing of what lies below a box through. Nobody sees a pixel at its rim. */
export function hide(arranging: Arranging, items: readonly Item[], { height, width, x, y }: Box): boolean {
  const { kit, own, page } = arranging
  // A box from 10 to 15 is tested from 11 to 14. One that is at most 2 wide, or off the page, has
  // nothing left to test and counts as hidden.
  const [left, top] = [Math.max(0, x) + 1, Math.max(0, y) + 1]
  const [right, bottom] = [Math.min(page.width, x + width) - 1, Math.min(page.height, y + height) - 1]
  if (left >= right || top >= bottom) return true
  const all = own(new kit.PathBuilder().addRect(kit.LTRBRect(left, top, right, bottom)).detachAndDelete())
  // One item has to cover all of it alone: two that cover a half each don't count.
  return items.some((item) => {
    const path = item.blend === 'Normal' ? solidPath(arranging, item) : undefined
    return path && joinedPath(arranging, all, path, kit.PathOp.Difference).isEmpty()
  })
}

function solidPath(arranging: Arranging, item: Item): Path | undefined {
  const { kit, own } = arranging
  const covered = item.opacity < 1 ? undefined : outlineOf(arranging, item)
  if (!covered || !('map' in item)) return undefined
  const place = (path: Path, map: Matrix) => own(new kit.PathBuilder(path).transform(flat(map)).detachAndDelete())
  // Each clip has a map of its own, so it is placed by that and not by the item's.
  return item.clips.reduce(
    (path: Path, clip) => {
      const op = clip.isAround ? kit.PathOp.Difference : kit.PathOp.Intersect
      return joinedPath(arranging, path, place(clip.path, clip.map), op)
    },
    place(covered, item.map),
  )
}

/** Of an item without holes that one could see through, in its own coordinates. */
function outlineOf(arranging: Arranging, item: Item): Path | undefined {
  const { fonts, kit, own, pictures } = arranging
  switch (item.type) {
    case 'shape':
      if (!isSolid(item.look)) return undefined
      return item.stroke ? stroked(arranging, item.path, item.stroke) : item.path
    case 'writing':
      // Letters without a look are unseen, and so cover nothing.
      return isSolid(item.look) ? fonts.outlinesOf(item.letters) : undefined
    case 'photo': {
      const frame = kit.XYWHRect(0, 0, item.image.width(), item.image.height())
      return pictures.isSolid(item.image) ? own(new kit.PathBuilder().addRect(frame).detachAndDelete()) : undefined
    }
    default:
      return undefined
  }
}

/** The first of them where the library can't join both. */
function joinedPath({ kit, own }: Arranging, one: Path, other: Path, op: PathOp): Path {
  const joined = kit.Path.MakeFromOp(one, other, op)
  return joined ? own(joined) : one
}

export function isSolid(look: Look | undefined): boolean {
  // No look gives no colours, which `every` alone would accept.
  const colors = look?.type === 'gradient' ? look.gradient.colors : look ? [look.color] : []
  return colors.length > 0 && colors.every((color) => color[3] === 1)
}

function stroked({ kit, own }: Arranging, path: Path, { cap, dashes, join, miter, width }: Stroke): Path | undefined {
  // One can see through the gaps.
  if (dashes.length > 0) return undefined
  const { StrokeCap, StrokeJoin } = kit
  // The order counts, as a stroke's numbers are places in these lists: cap 1 is Round, join 2 is
  // Bevel.
  const [caps, joins] = [
    [StrokeCap.Butt, StrokeCap.Round, StrokeCap.Square],
    [StrokeJoin.Miter, StrokeJoin.Round, StrokeJoin.Bevel],
  ]
  const line = path.makeStroked({ width, miter_limit: miter, cap: itemAt(caps, cap), join: itemAt(joins, join) })
  return line ? own(line) : undefined
}
