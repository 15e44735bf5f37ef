/*
 * Drags the selection as one box. When the drag starts, the blocks that may move, the box around
 * them, their frames and the snap targets are gathered once. Each pointer move then takes the
 * whole way from the press, narrows it by held keys, snapping and movement rules in that order,
 * and adds it to the starting frames, so rounding never piles up. Afterwards blocks may change
 * pages, and the guides are set until the drag ends.
 */
import type { Vec2 } from 'editor-kit/module'
import { isPage, shownRoots } from '../../canvas'
import { ancestors, appendChild, type Block, parentOf } from '../../document'
import type { Engine } from '../../Engine'
import { type Box, centerOf, identity, invert, type Matrix, mapPoint, union } from '../../geometry'
import { moveInPlace, moveTo } from '../../placement'
import type { Feedback } from '../Feedback'
import { cursor, type Drag, type Pointer } from '../ModeInput'
import type { MovementRules } from '../MovementRules'
import { changingDrag } from '../Rehearsal'
import { isAllowed } from './handles'
import { guidesAt, snapBox } from './snapping'
import { snapTargetsOf } from './snapTargets'

/** Moves the selected blocks with the pointer, from where it was pressed. */
export function moveSelection(
  engine: Engine,
  selected: readonly Block[],
  { start, feedback, rules }: { readonly start: Pointer; readonly feedback: Feedback; readonly rules: MovementRules },
): Drag {
  const { blocks, geometry, settings, viewpoint } = engine
  // A block inside another selected one already travels with it; moving it as well would count the
  // way twice.
  const isCarried = (block: Block) => [...ancestors(blocks, block)].some((above) => selected.includes(above))
  const moving = selected.filter((block) => isAllowed(engine, block, 'move') && !isCarried(block))
  const box = union(moving.map((block) => geometry.globalBox(block)))
  if (!box) return { move: () => {}, cursor: cursor('MoveNotPermitted') }
  const targets = snapTargetsOf(engine, moving)
  const places = moving.map((block) => ({ block, frame: geometry.frame(block), turn: turnInto(engine, block) }))

  return changingDrag(engine, {
    cursor: cursor('Move'),
    move({ scene, keys }) {
      // The length of one screen pixel in scene units, so snapping feels the same at each zoom:
      // with a pixel ratio of 2 and 4 per unit it is 0.5, and a threshold of 8 reaches 4 units.
      const pixel = viewpoint.pixelRatio / engine.zoomPerUnit
      const way = { x: scene.x - start.scene.x, y: scene.y - start.scene.y }
      const free = keys.shift ? alongOneAxis(way) : way
      const snapped = keys.command
        ? free
        : add(free, snapBox(shifted(box, free), targets, settings.get('positionSnappingThreshold') * pixel))
      // Snapping works on both axes, so the locked one is set back to 0: free (30, 0) snapped to
      // (32, 3) becomes (32, 0).
      const wanted = keys.shift ? { x: free.x && snapped.x, y: free.y && snapped.y } : snapped
      const allowed = rules.allowed(moving, wanted)
      if (allowed.x !== 0 || allowed.y !== 0)
        for (const { block, frame, turn } of places) moveTo(engine, block, add(frame, mapPoint(turn, allowed)))
      for (const block of moving) adoptByPage(engine, block)
      feedback.action = 'move'
      feedback.guides = keys.command ? [] : guidesAt(shifted(box, allowed), targets, pixel / 10)
    },
    end() {
      feedback.action = undefined
      feedback.guides = []
    },
  })
}

/** Turns ways of the scene into those of a block's parent. */
function turnInto({ blocks, geometry }: Engine, block: Block): Matrix {
  const parent = parentOf(blocks, block)
  // Without e and f the matrix maps directions, not points; the parent's own position must not
  // enter the way.
  return { ...((parent && invert(geometry.toScene(parent))) ?? identity), e: 0, f: 0 }
}

/** A block whose middle lies on another page belongs to that page: its own one would cut it off, also on the way there. */
function adoptByPage(engine: Engine, block: Block): void {
  const { blocks, geometry } = engine
  const parent = parentOf(blocks, block)
  if (!parent || !isPage(parent)) return
  const middle = centerOf(geometry.globalBox(block))
  const page = shownRoots(engine).findLast((root) => isPage(root) && holds(geometry.globalBox(root), middle))
  // While the middle is still on its own page the block stays there, even where another page
  // overlaps.
  if (!page || page === parent || holds(geometry.globalBox(parent), middle)) return
  moveInPlace(engine, block, () => appendChild(blocks, page, block))
}

const add = (a: Vec2, b: Vec2): Vec2 => ({ x: a.x + b.x, y: a.y + b.y })
const shifted = (box: Box, way: Vec2): Box => ({ ...box, ...add(box, way) })
const alongOneAxis = ({ x, y }: Vec2): Vec2 => (Math.abs(x) >= Math.abs(y) ? { x, y: 0 } : { x: 0, y })
const holds = ({ x, y, width, height }: Box, point: Vec2): boolean =>
  point.x >= x && point.y >= y && point.x <= x + width && point.y <= y + height
