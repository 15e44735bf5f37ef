import type { Vec2 } from 'editor-kit/module'
import { send, type TestEngine } from './startEngine'

/** Places are device pixels on the canvas. */
const record = (position: Vec2) => ({ position, isTouch: false, timestamp: 0 })
const keys = { shiftIsHeld: false, commandIsHeld: false, altIsHeld: false, cancelled: false }

/** What else a press or a release tells: held keys, another button, `cancelled`, a `timestamp` apart from the last one. */
type Details = Partial<typeof keys & { readonly button: number; readonly timestamp: number; readonly isTouch: boolean }>

export function press(engine: TestEngine, place: Vec2, details: Details = {}): void {
  send(engine, 'ozm/inputs/mousebutton', { ...record(place), ...keys, button: 0, ...details, state: 1 })
}

export function movePointer(engine: TestEngine, place: Vec2): void {
  send(engine, 'ozm/inputs/mousemove', record(place))
  engine.native.update()
}

export function release(engine: TestEngine, place: Vec2, details: Details = {}): void {
  send(engine, 'ozm/inputs/mousebutton', { ...record(place), ...keys, button: 0, ...details, state: 0 })
}

/** Where a block's middle is on the canvas. */
export function middleOf({ run }: TestEngine, block: number): Vec2 {
  const [x, y, width, height] = run.getScreenSpaceBoundingBoxXYWH([block])
  return { x: x + width / 2, y: y + height / 2 }
}
