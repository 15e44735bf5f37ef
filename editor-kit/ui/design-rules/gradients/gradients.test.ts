/*
 * Checks the gradient rules without an engine or a page. Stops are made from bare places and
 * written back as short texts such as "a0 b0.7 c1", so each case shows order and position at once.
 * The reducer comes first, then colours and places for new stops, presses on the bar, and last the
 * angles.
 */
import { expect, test } from 'vitest'
import {
  flipStops,
  gradientAngle,
  gradientControlPointsFromAngle,
  gradientStopsReducer,
  initialGradientState,
  interpolateStopColor,
  normalizeStops,
  placeBesideStop,
  placeUnderPointer,
  StopAction,
} from '.'

/**
 * Lightness equals the place, so an interpolated colour shows the position it was taken from.
 */
const grey = (light: number) => ({ r: light, g: light, b: light, a: 1 })
/** Named by their places, each as light as it lies far. */
const stopsAt = (...places: number[]) =>
  normalizeStops(places.map((stop, index) => ({ id: 'abcdef'[index]!, stop, color: grey(stop) })))
const written = (stops: readonly { id: string; stop: number }[]) =>
  stops.map(({ id, stop }) => `${id}${Math.round(stop * 1000) / 1000}`).join(' ')

// Stops need 0.001 between them: 0.5005 is too close to 0.5, while 0.5625 is far enough from 0.55.
// Places are clamped before they are compared, so 1.06 becomes 1, where b already is.
test.each([
  ['a stop moves', [0, 0.5, 1], { type: StopAction.MoveTo, id: 'b', position: 0.7 }, 'a0 b0.7 c1'],
  ['it stays on the bar', [0.2, 0.5, 1], { type: StopAction.MoveTo, id: 'a', position: -0.2 }, 'a0 b0.5 c1'],
  ['it may pass another', [0, 0.5, 0.55], { type: StopAction.MoveTo, id: 'b', position: 0.5625 }, 'a0 c0.55 b0.563'],
  ['but not lie on it', [0, 0.5, 1], { type: StopAction.MoveTo, id: 'a', position: 0.5005 }, 'refused'],
  ['at the end there is no further', [0, 1], { type: StopAction.MoveTo, id: 'b', position: 1.06 }, 'refused'],
  ['nobody else moves', [0, 1], { type: StopAction.MoveTo, id: 'x', position: 0.5 }, 'refused'],
  [
    'a hard edge holds no other stop',
    [0, 0.5, 0.5],
    { type: StopAction.MoveTo, id: 'a', position: 0.1 },
    'a0.1 b0.5 c0.5',
  ],
  ['one is added', [0, 1], { type: StopAction.Add, id: 'n', position: 0.4, color: grey(0) }, 'a0 n0.4 b1'],
  ['at the bar’s end', [0, 0.5], { type: StopAction.Add, id: 'n', position: 1.4, color: grey(0) }, 'a0 b0.5 n1'],
  ['not on another', [0.3004, 1], { type: StopAction.Add, id: 'n', position: 0.3, color: grey(0) }, 'refused'],
  ['one is removed', [0, 0.5, 1], { type: StopAction.Remove, id: 'b' }, 'a0 c1'],
  ['two remain', [0, 1], { type: StopAction.Remove, id: 'b' }, 'refused'],
] as const)('stops: %s', (_, places, action, expected) => {
  const state = initialGradientState(stopsAt(...places))
  const next = gradientStopsReducer(state, action)
  // Refusal is told by identity: the reducer must return the same state object, not an equal copy.
  expect(next === state ? 'refused' : written(next.internalGradientStops)).toBe(expected)
})

test('new stops take the colour of their place, in the widest gap beside the active one', () => {
  expect(interpolateStopColor(stopsAt(0, 0.5, 1), 0.75)).toEqual(grey(0.75))
  expect(interpolateStopColor(stopsAt(0.4, 0.4, 0.6), 0.1)).toEqual(grey(0.4))
  expect(interpolateStopColor([], 0.1)).toBeUndefined()
  const beside = [
    placeBesideStop(stopsAt(0, 0.5, 1), 'b'),
    placeBesideStop(stopsAt(0.9, 0.95, 1), 'b'),
    placeBesideStop(stopsAt(0.6, 1), 'b'),
    placeBesideStop(stopsAt(0, 1), undefined),
  ]
  // In the third case b lies at 1 and has no room after it, so the gap before it is halved: (0.6 +
  // 1) / 2 = 0.8.
  expect(beside).toEqual([0.75, undefined, 0.8, undefined])
  expect(written(flipStops(stopsAt(0, 0.3, 1)))).toBe('c0 b0.7 a1')
})

test('a press on the bar finds its place, but not within reach of a handle', () => {
  const place = (x: number, active?: string) =>
    placeUnderPointer(x, stopsAt(0, 0.5, 1), active, { track: 200, handle: 8 })
  // The middle handle's left edge is at 100 and it needs 8 pixels on either side, so 92 to 116 is
  // refused. A press at 91 gives (91 - 4) / 200 = 0.435.
  expect([54, 91, 92, 117, 204].map((x) => place(x))).toEqual([0.25, 0.435, undefined, 0.565, undefined])
  // The active handle needs 2 pixels more, so its refused stretch begins at 90.
  expect(place(91, 'b')).toBeUndefined()
  expect(placeUnderPointer(10, [], undefined, { track: 0, handle: 8 })).toBeUndefined()
})

test('an angle and its points tell the same, whatever the block’s shape', () => {
  const across = (x1: number, y1: number, x2: number, y2: number) => ({
    start: { x: x1, y: y1 },
    end: { x: x2, y: y2 },
  })
  expect(gradientAngle(across(0.5, 0, 0.5, 1))).toBe(0)
  expect(gradientAngle(across(1, 0.5, 0, 0.5))).toBe(90)
  expect(gradientAngle(across(0.5, 1, 0.5, 0))).toBe(180)
  const { start, end } = gradientControlPointsFromAngle(45)
  for (const [value, expected] of [
    [start.x, 1],
    [start.y, 0],
    [end.x, 0],
    [end.y, 1],
  ] as const) {
    expect(value).toBeCloseTo(expected)
  }
  // The same aspect ratio must go both ways, or slanted angles such as 30 wouldn't come back.
  for (const angle of [-135, -90, 0, 30, 180]) {
    expect(gradientAngle(gradientControlPointsFromAngle(angle, 2.5), 2.5)).toBeCloseTo(angle)
  }
})
