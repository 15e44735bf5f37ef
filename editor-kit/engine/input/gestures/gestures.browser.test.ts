/*
 * Fires made-up touch events at a fixed element and compares the commands that come out, written
 * as short lines. The element sits at 100,50 and the pixel ratio is 2, so a finger at 110,60 is
 * told as 20,20.
 */
import type { Vec2 } from 'editor-kit/module'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { attachTouchInput } from './attachTouchInput'

let target: HTMLElement
let sent: string[]
let detach: () => void
const update = vi.fn(() => false)

interface Sent {
  readonly state: number
  readonly cancelled: boolean
  readonly position: Vec2
  readonly panDistance: Vec2
  readonly scale: number
  readonly rotation: number
}

/** One short line for each command, so that a whole gesture can be read at once. */
function line(command: string, { state, cancelled, position, panDistance, scale, rotation }: Sent): string {
  const name = command.replace('ozm/inputs/', '')
  if (name === 'mousebutton') return `${state ? 'press' : cancelled ? 'cancel' : 'release'} ${position.x},${position.y}`
  if (name === 'mousemove') return `move ${position.x},${position.y}`
  // The field that is present tells the gestures apart; rounding to two decimals keeps scales and
  // angles comparable.
  const measured = panDistance ? `${panDistance.x},${panDistance.y}` : Math.round((scale ?? rotation) * 100) / 100
  return `${name.replace('touch', '')}${state} ${measured}`
}

beforeEach(() => {
  sent = []
  update.mockClear()
  target = document.createElement('div')
  Object.assign(target.style, { position: 'fixed', left: '100px', top: '50px', width: '300px', height: '300px' })
  document.body.append(target)
  vi.spyOn(window, 'devicePixelRatio', 'get').mockReturnValue(2)
  const execute = (command: string, record: Sent) => {
    sent.push(line(command, record))
    return Promise.resolve()
  }
  detach = attachTouchInput(target, { execute: execute as never }, { update })
})
afterEach(() => {
  detach()
  target.remove()
  vi.restoreAllMocks()
})

type Finger = readonly [id: number, x: number, y: number]

/**
 * The fingers are those still down after the event, so a touchend without any lifts the last one.
 * Returning the lines also empties the list, which ties each result to its own event.
 */
function fire(type: string, ...fingers: readonly Finger[]): string[] {
  const touches = fingers.map(([identifier, clientX, clientY]) => new Touch({ identifier, target, clientX, clientY }))
  target.dispatchEvent(new TouchEvent(type, { touches, cancelable: true }))
  return sent.splice(0)
}

test('one finger is a mouse until a second one comes', () => {
  expect(fire('touchstart', [1, 110, 60])).toEqual(['press 20,20'])
  expect(update).toHaveBeenCalledTimes(1)
  expect(fire('touchmove', [1, 120, 60])).toEqual(['move 40,20'])
  expect(fire('touchstart', [1, 120, 60], [2, 200, 60])).toEqual(['cancel 40,20'])
  // The finger that stays doesn't become a mouse again; that takes a new first finger, as the next
  // press shows.
  expect(fire('touchend', [2, 200, 60])).toEqual([])
  expect(fire('touchend')).toEqual([])
  expect(fire('touchstart', [3, 110, 60])).toEqual(['press 20,20'])
  expect(fire('touchend')).toEqual(['release 20,20'])
})

test.each<[string, readonly Finger[], readonly string[]]>([
  [
    'a small move',
    [
      [1, 205, 100],
      [2, 305, 100],
    ],
    [],
  ],
  [
    'moving together',
    [
      [1, 212, 100],
      [2, 312, 100],
    ],
    ['pan0 0,0', 'pan1 24,0'],
  ],
  [
    'spreading',
    [
      [1, 185, 100],
      [2, 315, 100],
    ],
    ['pinch0 1', 'pinch1 1.3'],
  ],
  [
    'turning',
    [
      [1, 200, 110],
      [2, 300, 90],
    ],
    ['rotate0 0', 'rotate1 -0.2'],
  ],
])('two fingers: %s', (_, fingers, commands) => {
  fire('touchstart', [1, 200, 100], [2, 300, 100])
  expect(fire('touchmove', ...fingers)).toEqual(commands)
  const ended = fire('touchend', [1, 200, 100])
  // A gesture that began sent two lines, its start and its change, so half their number is how
  // many ends must follow: none after the small move, one otherwise.
  expect(ended).toHaveLength(commands.length / 2)
})

test('a pinch begins at its own size after a third finger was there', () => {
  fire('touchstart', [1, 200, 100], [2, 300, 100], [3, 250, 300])
  fire('touchmove', [1, 150, 100], [2, 350, 100], [3, 250, 300])
  fire('touchend', [1, 150, 100], [2, 350, 100])
  // Lifting the third finger made the distance of 200 the new reference, so 260 gives 1.3 and not
  // the 2.6 measured from the first 100.
  expect(fire('touchmove', [1, 120, 100], [2, 380, 100])).toEqual(['pinch0 1', 'pinch1 1.3'])
})

test('a cancelled touch ends every gesture', () => {
  fire('touchstart', [1, 110, 60])
  // The two-finger gestures never began, yet a cancel makes them tell an end with their empty
  // transforms.
  expect(fire('touchcancel')).toEqual(['cancel 20,20', 'pan2 0,0', 'pinch2 1', 'rotate2 0'])
})
