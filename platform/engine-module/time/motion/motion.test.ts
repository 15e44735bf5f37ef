/*
 * Plays every kind of animation and transition that the schema lists with the initial values of
 * its block type, and looks at a few moments of each. A kind is sought in `loops` first, then in
 * `textAnimations`, then in `animations`. `isAtRest` and `covers` judge the pieces at the end
 * points, and samples from in between must differ, so that a kind that does nothing fails.
 */
import { expect, test } from 'vitest'
import { animationKinds, findBlockType, transitionKinds } from '../../schema'
import { animations, loops } from './animations'
import type { Piece, Polygon } from './Piece'
import { textAnimations } from './textAnimations'
import { transitions } from './transitions'

const valuesOf = (name: string) => findBlockType(name)!.initial
const text = {
  characters: [
    { x: 0, y: 0, width: 0.5, height: 1 },
    { x: 0.5, y: 0, width: 0.5, height: 1 },
  ],
  lines: [{ x: 0, y: 0, width: 1, height: 1 }],
  color: valuesOf('text')['fill/solid/color'],
}

const covers = (polygons: readonly Polygon[] | undefined) => {
  if (!polygons) return true
  // Half the sum of cross products, each corner with the next one and the last with the first. The
  // sign depends on the direction of the corners, hence `Math.abs`. For the whole frame the
  // products are 0, 1, 1 and 0, which makes an area of 1.
  const area = (polygon: Polygon) => {
    let sum = 0
    for (let at = 0; at < polygon.length; at += 2) {
      const next = (at + 2) % polygon.length
      sum += polygon[at]! * polygon[next + 1]! - polygon[next]! * polygon[at + 1]!
    }
    return Math.abs(sum) / 2
  }
  return polygons.reduce((sum, polygon) => sum + area(polygon), 0) > 1 - 1e-6
}

/** A piece that looks exactly like the block without it. */
const isAtRest = ({ x, y, leave, scaleX, scaleY, turn, opacity, blur, warp, veil }: Piece) =>
  [x, y, leave?.x, leave?.y, blur, warp, veil?.opacity, Math.sin(2 * Math.PI * (turn ?? 0))].every(
    (value) => Math.abs(value ?? 0) < 1e-6,
  ) && [scaleX, scaleY, opacity].every((value) => Math.abs((value ?? 1) - 1) < 1e-6)

test('every animation leaves its block as it is at rest, and changes it before', () => {
  for (const kind of animationKinds) {
    const options = valuesOf(`animation/${kind}`)
    const piecesAt = (away: number): readonly Piece[] => {
      if (loops[kind]) return [loops[kind](away)]
      if (textAnimations[kind]) return textAnimations[kind](away, text, false)
      return [animations[kind]!({ away, isOut: false, options })]
    }
    const settled = piecesAt(0)
    // Where no piece has a part or a window, the list is empty, its area is 0 and `covers` answers
    // false, which is what `some` answers then as well.
    expect([
      kind,
      settled.every(isAtRest),
      covers(settled.flatMap(({ part, window }) => part ?? window ?? [])),
    ]).toEqual([kind, true, settled.some(({ part, window }) => part ?? window)])
    // One of the two moments may look settled. With two characters, the typewriter still shows
    // both at 0.2, as 1.6 rounds to 2, but one at 0.6.
    expect([0.2, 0.6].map(piecesAt), kind).not.toEqual([settled, settled])
  }
})

test('every transition begins with the first clip and ends with the next', () => {
  for (const kind of transitionKinds.filter((kind) => kind !== 'none')) {
    const at = (part: number) => transitions[kind]!(part, valuesOf(`transition/${kind}`))
    // A side that a transition leaves out is a clip drawn unchanged, so an empty piece stands in
    // for it.
    const { from = [{}] } = at(0)
    const { to = [{}] } = at(1)
    expect([kind, from.every(isAtRest), to.every(isAtRest)]).toEqual([kind, true, true])
    expect([kind, to.every(({ part, window }) => covers(part ?? window))]).toEqual([kind, true])
    expect(at(0.5), kind).not.toEqual(at(0.7))
  }
})
