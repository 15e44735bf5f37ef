import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { identity, invert, mapBox, mapPoint, type Size } from '../../geometry'
import type { Feedback } from '../Feedback'
import type { Drag, Pointer } from '../ModeInput'
import { changingDrag } from '../Rehearsal'
import { cursorOf, type Handle } from './handles'
import { reshape } from './reshape'
import { grown, growth, type Pull } from './resizedBox'
import { angleOf, type SelectionFrame } from './SelectionFrame'
import { type Axis, guidesAt, type SnapTargets, snap, targetsOf } from './snapping'
import { snapTargetsOf } from './snapTargets'

interface Grip {
  readonly frame: SelectionFrame
  readonly start: Pointer
  readonly feedback: Feedback
  /** The frame alone is pulled, and shows more or less of its picture. */
  readonly isCropping?: boolean
}

/** Pulls the selection by a corner, which scales all that it shows, or by a side, which gives it more room on one axis. */
export function resizeSelection(
  engine: Engine,
  selected: readonly Block[],
  handle: Handle,
  { frame, start, feedback, isCropping = false }: Grip,
): Drag {
  const { settings, viewpoint } = engine
  const { size, toScene } = frame
  const toFrame = invert(toScene) ?? identity
  const grabbed = mapPoint(toFrame, start.scene)
  const isSquare = Math.abs(Math.sin(2 * angleOf(frame))) < 1e-3
  const targets = isSquare ? snapTargetsOf(engine, selected) : targetsOf([])
  const pulledSide = sideInScene(frame, handle.side)

  return changingDrag(engine, {
    cursor: cursorOf(handle, frame),
    move({ scene, keys }) {
      const pixel = viewpoint.pixelRatio / engine.zoomPerUnit
      const keepsRatio = handle.action === 'scale' || keys.shift
      const pull: Pull = {
        side: handle.side,
        fromMiddle: keys.alt,
        keepsRatio: keepsRatio || (isCropping && selected.some(({ values }) => values.cropAspectRatioLocked)),
        scalesContent: keepsRatio && !isCropping,
        smallest: settings.get('controlGizmo/blockScaleDownLimit') * pixel,
      }
      const at = mapPoint(toFrame, scene)
      const way = { x: at.x - grabbed.x, y: at.y - grabbed.y }
      const threshold = keys.command ? 0 : settings.get('positionSnappingThreshold') * pixel
      const factors = growth(size, threshold > 0 ? snappedWay(frame, way, pull, targets, threshold) : way, pull)
      reshape(engine, selected, frame, factors, pull)
      feedback.action = handle.action
      const pulled = (side: number) => (side === 0 ? [] : [side > 0 ? 1 : 0])
      const moving = { x: pulled(pulledSide.x), y: pulled(pulledSide.y) }
      feedback.guides = keys.command
        ? []
        : guidesAt(mapBox(toScene, grown(size, factors, pull)), targets, pixel / 10, moving)
    },
    end() {
      feedback.action = undefined
      feedback.guides = []
    },
  })
}

/** Where a side of a frame that stands in quarter turns is seen. */
function sideInScene({ toScene: { a, b, c, d } }: SelectionFrame, { x, y }: Vec2): Vec2 {
  return { x: Math.round(a * x + c * y), y: Math.round(b * x + d * y) }
}

/** The way of the pointer, corrected so that a pulled edge comes to lie on a line nearby. */
function snappedWay(frame: SelectionFrame, way: Vec2, pull: Pull, targets: SnapTargets, threshold: number): Vec2 {
  const { size, toScene } = frame
  const factors = growth(size, way, pull)
  const there = mapBox(toScene, grown(size, factors, pull))
  const side = sideInScene(frame, pull.side)
  const edge = (axis: Axis, length: keyof Size) => there[axis] + (side[axis] > 0 ? there[length] : 0)
  const x = side.x === 0 ? 0 : snap([edge('x', 'width')], targets, 'x', threshold)
  const y = side.y === 0 ? 0 : snap([edge('y', 'height')], targets, 'y', threshold)
  // Frames only turn here, so that the way back is the same map the other way round.
  const { a, b, c, d } = toScene
  const exact = (length: number) => (Math.abs(length) < 1e-6 * threshold ? 0 : length)
  const by = { x: exact(a * x + b * y), y: exact(c * x + d * y) }
  if (!pull.keepsRatio) return { x: way.x + by.x, y: way.y + by.y }
  // With a fixed ratio one edge decides; the way then leads along the diagonal to it.
  const arm = { x: pull.side.x * size.width, y: pull.side.y * size.height }
  const share = pull.fromMiddle ? 0.5 : 1
  const moved = { x: arm.x * share * (factors.x - 1), y: arm.y * share * (factors.y - 1) }
  const axis = by.x !== 0 && (by.y === 0 || Math.abs(by.x) <= Math.abs(by.y)) ? 'x' : 'y'
  if (by[axis] === 0) return way
  const factor = (moved[axis] + by[axis]) / (arm[axis] * share)
  return { x: arm.x * share * factor, y: arm.y * share * factor }
}
