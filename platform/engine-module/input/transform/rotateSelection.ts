import type { Vec2 } from 'editor-kit/module'
import { type Block, parentOf } from '../../document'
import type { Engine } from '../../Engine'
import { about, identity, invert, mapPoint, multiply, rotation } from '../../geometry'
import { placeOnMap } from '../../placement'
import type { Feedback } from '../Feedback'
import { cursor, type Drag, type HeldKeys, type Pointer } from '../ModeInput'
import { changingDrag } from '../Rehearsal'
import { angleOf, placeIn, type SelectionFrame } from './SelectionFrame'

const degree = Math.PI / 180

/** Radians that are no more than the rounding of numbers. */
const leastTurn = 1e-9

/** Turns the selection about its middle. */
export function rotateSelection(
  engine: Engine,
  selected: readonly Block[],
  { frame, start, feedback }: { readonly frame: SelectionFrame; readonly start: Pointer; readonly feedback: Feedback },
): Drag {
  const center = mapPoint(frame.toScene, placeIn(frame.size, { x: 0, y: 0 }))
  const before = angleOf(frame)
  const turning = selected.filter(turnsByHand)
  return changingDrag(engine, {
    cursor: cursor('Rotate'),
    move({ scene, keys }) {
      const turned = before + angleFrom(center, scene) - angleFrom(center, start.scene)
      const by = settledAngle(turned, keys, engine.settings.get('rotationSnappingThreshold')) - before
      feedback.action = 'rotate'
      // The handle stays under the pointer: only afterwards is the frame around several blocks upright again.
      if (selected.length > 1)
        feedback.turnedFrame = { ...frame, toScene: multiply(about(center, rotation(by)), frame.toScene) }
      if (Math.abs(by) > leastTurn) for (const block of turning) turn(engine, block, center, by)
    },
    end() {
      feedback.action = undefined
      feedback.turnedFrame = undefined
    },
  })
}

/** A variable turns the others. */
export const turnsByHand = ({ values }: Block): boolean => !Object.hasOwn(values.variableBindings, 'rotation')

export function turn(engine: Engine, block: Block, center: Vec2, radians: number): void {
  const { blocks, geometry } = engine
  const parent = parentOf(blocks, block)
  const toParent = (parent && invert(geometry.toScene(parent))) ?? identity
  placeOnMap(engine, block, multiply(toParent, multiply(about(center, rotation(radians)), geometry.toScene(block))))
}

/** Shift counts in steps; else the eighths of a turn hold on to an angle that comes near them. */
export function settledAngle(radians: number, keys: HeldKeys, threshold: number): number {
  if (keys.shift) return nearest(radians, 15 * degree)
  const eighth = nearest(radians, 45 * degree)
  return !keys.command && Math.abs(radians - eighth) <= threshold ? eighth : radians
}

const nearest = (radians: number, step: number): number => Math.round(radians / step) * step

const angleFrom = (center: Vec2, { x, y }: Vec2): number => Math.atan2(y - center.y, x - center.x)
