/*
 * Tests the value checks and conversions without starting an engine. One table runs the schemas
 * and compares their exact messages; the tests after it send colours and lengths through the
 * conversions and look at how an asset definition is cleaned.
 */
import { validate } from 'superstruct'
import { expect, test } from 'vitest'
import { cleanAssetDefinition } from '../asset/assetRecords'
import type { Schema } from '../frame/checkArgument'
import { type Color, fromColor, toColor } from './color'
import { sizeMode } from './enumerations'
import { keyframes } from './keyframes'
import { abortOptions, blockId, color, placement } from './schemas'
import { fromPoints, toPoints } from './units'

/**
 * `validate` returns a pair of error and value. The error is undefined for a good value, so
 * undefined in the table means accepted.
 */
const problem = (value: unknown, schema: Schema) => validate(value, schema)[0]?.message

// The rows call `keyframe` while the module loads. That works only because it is a hoisted
// function declaration; a `const` arrow below would not exist yet.
test.each([
  [blockId, 0, undefined],
  [blockId, 4294967295, undefined],
  [blockId, -1, 'expected a block id between 0 and 4294967295, but got -1'],
  [blockId, 4294967296, 'expected a block id between 0 and 4294967295, but got 4294967296'],
  [blockId, 2.5, 'expected a whole block id, but got 2.5'],
  [blockId, '5', 'expected a block id, but got string'],
  [blockId, Number.NaN, 'expected a block id, but got NaN'],
  [sizeMode, 'Fixed', 'expected one of "Absolute", "Percent", "Auto", but got "Fixed"'],
  [color, { r: 1, g: 1, b: 1, a: 1, name: 'more' }, undefined],
  [color, { r: 1, g: 1, b: 1 }, expect.stringContaining('union')],
  [placement, { parent: 1.5 }, 'At path: parent -- expected a whole block id, but got 1.5'],
  [
    abortOptions,
    { abortSignal: 5 },
    'At path: abortSignal -- expected an AbortSignal-like object, but got "[object Number]"',
  ],
  [abortOptions, { signal: new AbortController().signal }, expect.stringContaining('At path: signal')],
  [keyframes, [], undefined],
  [keyframes, null, 'expected an array of keyframes, but got object'],
  [keyframes, [keyframe({}), keyframe({ time: 'x' })], 'keyframe 1: expected a number `time`'],
  [keyframes, [keyframe({ spatialIn: 1, spatialOut: 1 })], 'keyframe 0: expected `spatialOut` as {x, y}'],
  [keyframes, [keyframe({ easing: { type: 'Preset' } })], 'keyframe 0: expected a string `preset` in a Preset easing'],
  [keyframes, [keyframe({ easing: { type: 'Linear' }, value: { type: 'Unheard', value: 1 } })], undefined],
  [keyframes, [keyframe({ value: { type: 'Vec2', value: 1 } })], 'keyframe 0: expected {x, y} as the Vec2 value'],
])('%o judges %o', (schema, value, message) => {
  // `toEqual` also honours `expect.stringContaining`, which some rows use; `toBe` would compare
  // the matcher object itself.
  expect(problem(value, schema)).toEqual(message)
})

/**
 * Each change replaces a whole member, so a changed `value` has to bring its own `type`.
 */
function keyframe(changes: object) {
  return { time: 0, value: { type: 'Float', value: 1 }, ...changes }
}

test('colours come back from the engine as they went', () => {
  const colors: Color[] = [
    { r: 0.1, g: 0.2, b: 0.3, a: 0.4 },
    { c: 0.1, m: 0.2, y: 0.3, k: 0.4, tint: 0.5 },
    { name: 'Brand', tint: 0.5, externalReference: 'book' },
  ]
  // Each record must come back without extra members that have a value, such as a tint on the RGB
  // one.
  expect(colors.map(fromColor).map(toColor)).toEqual(colors)
  expect(colors.map(fromColor).map(({ colorSpace, tint }) => [colorSpace, tint])).toEqual([
    [0, 1],
    [1, 0.5],
    [2, 0.5],
  ])
  // Neither has members to tell a space by; null must end in the same error and not in a failed
  // property access.
  for (const other of [{}, null]) expect(() => fromColor(other as Color)).toThrow('Unknown color space!')
  // The codes end at 2, so 3 reaches the default branch.
  expect(() => toColor({ ...fromColor(colors[0]!), colorSpace: 3 })).toThrow('Unknown color space!')
})

test('lengths go from unit to unit', () => {
  // 72 × 96 / 96 = 72 points: at 96 dpi, 96 pixels are one inch.
  expect(toPoints(96, 'Pixel', 96)).toBe(72)
  expect(fromPoints(72, 'Millimeter', 96)).toBe(25.4)
  // Neither unit has a case of its own, so 5 comes back as 5.
  expect([toPoints(5, 'Cubit', 96), fromPoints(5, 'Point', 96)]).toEqual([5, 5])
})

test('a source sees only those facts of an asset that say something', () => {
  const asset = {
    id: 'a',
    groups: [],
    tags: ['x'],
    label: '',
    credits: { name: 'Ada', url: '' },
    license: { name: '', url: '' },
    utm: { source: 'kit', medium: '' },
  }
  // A copy from before the call, to show at the end that cleaning leaves its argument unchanged.
  const given = structuredClone(asset)
  // Empty texts and lists go, and so does `license`, which has nothing but empty texts.
  expect(cleanAssetDefinition(asset)).toEqual({
    id: 'a',
    tags: ['x'],
    credits: { name: 'Ada' },
    utm: { source: 'kit' },
  })
  expect(asset).toEqual(given)
})
