/*
 * Checks a list of keyframes by hand and reports the first problem in words. Each helper returns a
 * problem text, or undefined when all is well, and `keyframes` puts the index of the keyframe in
 * front. Only the shape is judged, and value or easing types without a rule here pass.
 */
import { isRecord } from 'basics/records'
import type { Keyframe as NativeKeyframe, KeyframeValue as NativeKeyframeValue } from 'editor-kit/module'
import { define } from 'superstruct'
import type { Color } from './color'

export type Keyframe = NativeKeyframe<Color>
export type KeyframeValue = NativeKeyframeValue<Color>

/**
 * Stops at the first bad keyframe, counted from 0: a bad second one gives `keyframe 1: …`. An
 * empty array passes, and null is reported as `object`, since that is its `typeof`.
 */
export const keyframes = define<readonly Keyframe[]>('Keyframes', (value) => {
  if (!Array.isArray(value)) return `expected an array of keyframes, but got ${typeof value}`
  for (const [index, keyframe] of value.entries()) {
    const problem = checkKeyframe(keyframe)
    if (problem) return `keyframe ${index}: ${problem}`
  }
  return true
})

const isNothing = (value: unknown): value is null | undefined => value === undefined || value === null
const isPair = (value: unknown): boolean =>
  isRecord(value) && typeof value.x === 'number' && typeof value.y === 'number'

function checkKeyframe(keyframe: unknown): string | undefined {
  if (!isRecord(keyframe)) return 'expected an object'
  if (typeof keyframe.time !== 'number') return 'expected a number `time`'
  // Null counts as left out. `spatialOut` comes first, so it is the one named when both are wrong.
  for (const tangent of ['spatialOut', 'spatialIn']) {
    if (!isNothing(keyframe[tangent]) && !isPair(keyframe[tangent])) return `expected \`${tangent}\` as {x, y}`
  }
  // The easing is looked at only when the value has no problem.
  return checkAnimatableValue(keyframe.value) ?? checkEasing(keyframe.easing)
}

function checkAnimatableValue(animatable: unknown): string | undefined {
  if (!isRecord(animatable) || typeof animatable.type !== 'string') {
    return 'expected `value` to be an object with a string `type`'
  }
  const { type, value } = animatable
  switch (type) {
    case 'Float':
      return typeof value === 'number' ? undefined : 'expected a number as the Float value'
    case 'Vec2':
      return isPair(value) ? undefined : 'expected {x, y} as the Vec2 value'
    case 'Color':
      // The members of the colour aren't checked here, only that it is a record.
      return isRecord(value) ? undefined : 'expected a color object as the Color value'
    case 'Path':
      return checkPath(value)
    case 'List':
      return Array.isArray(value) ? undefined : 'expected an array as the List value'
    default:
      // A type that isn't listed passes with whatever value it has, such as `{ type: 'Unheard',
      // value: 1 }`.
      return undefined
  }
}

function checkPath(path: unknown): string | undefined {
  if (!isRecord(path) || !Array.isArray(path.vertices)) return 'expected a Path value with a `vertices` array'
  const isVertex = (vertex: unknown) =>
    isRecord(vertex) && isPair(vertex.point) && isPair(vertex.inTangent) && isPair(vertex.outTangent)
  // `every` holds for an empty array, so a path without vertices passes.
  if (path.vertices.every(isVertex)) return undefined
  return 'expected each path vertex to have `point`, `inTangent` and `outTangent` as {x, y}'
}

function checkEasing(easing: unknown): string | undefined {
  if (isNothing(easing)) return undefined
  if (!isRecord(easing) || typeof easing.type !== 'string') {
    return 'expected `easing` to be an object with a string `type`'
  }
  if (easing.type === 'Preset' && typeof easing.preset !== 'string') {
    return 'expected a string `preset` in a Preset easing'
  }
  if (easing.type === 'Bezier' && !(isPair(easing.out) && isPair(easing.in))) {
    return 'expected `out` and `in` as {x, y} in a Bezier easing'
  }
  // Other types, such as `Linear`, need no further members.
  return undefined
}
