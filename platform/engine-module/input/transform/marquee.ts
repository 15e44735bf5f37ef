/*
 * Selects blocks while a rectangle is drawn across them. The candidates and their corners are
 * gathered once at the start; each move then tests them all against the box from the start to the
 * pointer and replaces the selection. A block that the rectangle leaves again is therefore
 * deselected, unless it was kept.
 */
import type { Vec2 } from 'editor-kit/module'
import { select } from '../../blocks'
import { isPage, shownRoots } from '../../canvas'
import { type Block, childrenOf, isTrack } from '../../document'
import type { Engine } from '../../Engine'
import { type Box, boxAround, type Corners, cornersOf, identity, overlap } from '../../geometry'
import type { Feedback } from '../Feedback'
import { cursor, type Drag, type Pointer } from '../ModeInput'
import { isSelectable } from '../targets'
import { cornersIn, frameOfOne } from './SelectionFrame'

/** Draws a rectangle and selects what it touches, besides what is kept selected. */
export function drawMarquee(engine: Engine, start: Pointer, feedback: Feedback, kept: readonly Block[]): Drag {
  const { blocks } = engine
  // With the identity as map the corners stay in scene coordinates, like the marquee.
  const candidates = marqueeTargets(engine).map((block) => {
    return { block, corners: cornersIn(frameOfOne(engine, block), identity) }
  })
  return {
    cursor: cursor('Arrow'),
    move({ scene }) {
      const marquee = boxAround([start.scene, scene])
      const touched = candidates.filter(({ corners }) => meets(corners, marquee)).map(({ block }) => block)
      feedback.marquee = marquee
      // The set keeps a block from being listed twice when it is both kept and touched.
      select(blocks, [...new Set([...kept, ...touched])])
    },
    drop() {
      feedback.marquee = undefined
    },
    cancel() {
      feedback.marquee = undefined
    },
  }
}

/** What stands on the pages: whole groups, and the clips of tracks. */
function marqueeTargets(engine: Engine): Block[] {
  const { blocks } = engine
  const standingIn = (parent: Block): Block[] =>
    childrenOf(blocks, parent).flatMap((child) => (isTrack(child) ? standingIn(child) : [child]))
  return shownRoots(engine)
    .flatMap((root) => (isPage(root) ? standingIn(root) : [root]))
    .filter(
      (block) =>
        block.values.visible &&
        block.type.name !== 'audio' &&
        isSelectable(engine, block) &&
        !engine.painters.hides.some((hides) => hides(block, 'screen')),
    )
}

/** Whether a turned rectangle and an upright one have a point in common: no side of either may part them. */
function meets(corners: Corners, box: Box): boolean {
  // This settles the sides of the upright box; the two directions of the turned one follow.
  if (!overlap(boxAround(corners), box)) return false
  const [first, second, , last] = corners
  return [second, last].every((neighbour) => {
    const along = (point: Vec2) =>
      (point.x - first.x) * (neighbour.x - first.x) + (point.y - first.y) * (neighbour.y - first.y)
    // Both sides of the comparison are scaled by the side's length, so nothing is divided. A side
    // from 0, 0 to 10, 10 ends at 200; a box whose nearest corner is 8, 14 begins at 220 and is
    // parted from it.
    const end = along(neighbour)
    const reached = cornersOf(box).map(along)
    return Math.max(...reached) >= 0 && Math.min(...reached) <= end
  })
}
