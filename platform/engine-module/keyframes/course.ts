import { itemAt } from 'basics/lists'
import { clamp } from 'basics/numbers'
import type { AnimationEasing, Keyframe, KeyframeValue, NativeColor, Vec2 } from 'editor-kit/module'
import { ease } from '../time/ease'

export type Easing = NonNullable<Keyframe['easing']>

/** How colours of two kinds are made alike. */
type Mixable = (color: NativeColor) => NativeColor

/** What a property is at a moment, between the points of its way. These stand in the order of their times, and there is one at least. */
export function valueAt(points: readonly Keyframe[], time: number, mixable: Mixable): KeyframeValue {
  const next = points.findIndex((point) => point.time > time)
  // Before its first point and after its last one it stands still.
  if (next <= 0) return itemAt(points, next).value
  const [before, after] = [itemAt(points, next - 1), itemAt(points, next)]
  const part = eased(before.easing, (time - before.time) / (after.time - before.time))
  return between(before, after, part, mixable)
}

function between(one: Keyframe, other: Keyframe, part: number, mixable: Mixable): KeyframeValue {
  const [from, to] = [one.value, other.value]
  if (from.type === 'Float' && to.type === 'Float') return { type: 'Float', value: mix(from.value, to.value, part) }
  if (from.type === 'Color' && to.type === 'Color')
    return { type: 'Color', value: mixColors(from.value, to.value, part, mixable) }
  if (from.type === 'Vec2' && to.type === 'Vec2') {
    // Drawn out of the one point and into the other.
    const [out, into] = [one.spatialOut ?? still, other.spatialIn ?? still]
    const along = (axis: keyof Vec2) =>
      curve(from.value[axis], from.value[axis] + out[axis], to.value[axis] + into[axis], to.value[axis], part)
    const isStraight = out === still && into === still
    const straight = (axis: keyof Vec2) => mix(from.value[axis], to.value[axis], part)
    const place = isStraight ? straight : along
    return { type: 'Vec2', value: { x: place('x'), y: place('y') } }
  }
  return from
}

const still: Vec2 = { x: 0, y: 0 }

const mix = (from: number, to: number, part: number): number => from + (to - from) * part

function mixColors(from: NativeColor, to: NativeColor, part: number, mixable: Mixable): NativeColor {
  const isOfOneKind = from.colorSpace === to.colorSpace && from.spotColorName === to.spotColorName
  const [one, other] = isOfOneKind ? [from, to] : [mixable(from), mixable(to)]
  const channel = (name: keyof NativeColor['components']) =>
    clamp(mix(one.components[name], other.components[name], part), 0, 1)
  return {
    ...one,
    components: { x: channel('x'), y: channel('y'), z: channel('z'), w: channel('w') },
    tint: clamp(mix(one.tint, other.tint, part), 0, 1),
  }
}

function eased(easing: Keyframe['easing'], part: number): number {
  switch (easing?.type) {
    case 'Hold':
      return 0
    case 'Preset':
      return ease(easing.preset as AnimationEasing, part)
    case 'Bezier':
      return bezier(easing.out, easing.in, part)
    default:
      return part
  }
}

const curve = (from: number, out: number, into: number, to: number, at: number): number =>
  (1 - at) ** 3 * from + 3 * (1 - at) ** 2 * at * out + 3 * (1 - at) * at ** 2 * into + at ** 3 * to

/** How far the value is when so much of the time is over, on a curve from 0, 0 to 1, 1. */
function bezier(out: Vec2, into: Vec2, time: number): number {
  let [low, high] = [0, 1]
  // Time always goes on, so that there is one place for each.
  for (let step = 0; step < 24; step++) {
    const middle = (low + high) / 2
    if (curve(0, clamp(out.x, 0, 1), clamp(into.x, 0, 1), 1, middle) < time) low = middle
    else high = middle
  }
  return curve(0, out.y, into.y, 1, low)
}
