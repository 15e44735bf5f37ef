import { lerp } from 'basics/numbers'
import { type Inks, labOf, lightFrom, type Triple } from './Press'

/** Steps after which nothing changes that could be seen. */
const mostSteps = 60
/**
 * How little ink weighs against a difference that can be seen. Grays and texts are black alone, so that no plate that lies a
 * little beside the others colours them; in photos black stays back, and out of light colours, since its dots show in skin.
 */
const thrift = { gray: [0.6, 0], colored: [0.3, 0.45], light: [0.3, 5] } as const
/** Beyond this strength a colour is no gray. */
const grayish = 6
/** Between these lightnesses a colour becomes a light one. */
const dusk = { from: 45, to: 85 }

/** A colour that no ink reaches keeps its hue before its lightness, and that before its strength. */
const weights = { lightness: 1, strength: 0.55, hue: 1.6 }

/** The covered parts of the paper that come nearest to a colour, beginning with a guess, with as much black as it bears. */
export function separate(wanted: Triple, guess: Inks): { inks: Inks; distance: number } {
  const chroma = Math.hypot(wanted[1], wanted[2])
  const [along, across] = chroma > 1 ? [wanted[1] / chroma, wanted[2] / chroma] : [1, 0]
  const isGray = chroma <= 1
  const grayness = Math.exp(-((chroma / grayish) ** 2))
  const brightness = Math.min(1, Math.max(0, (wanted[0] - dusk.from) / (dusk.to - dusk.from)))
  const [color, black] = [0, 1].map((ink) =>
    lerp(lerp(thrift.colored[ink]!, thrift.light[ink]!, brightness), thrift.gray[ink]!, grayness),
  ) as [number, number]
  const difference = (inks: Inks): number[] => {
    const [l, a, b] = labOf(lightFrom(inks))
    const [da, db] = [a - wanted[1], b - wanted[2]]
    return [
      (l - wanted[0]) * weights.lightness,
      (da * along + db * across) * (isGray ? weights.hue : weights.strength),
      (db * along - da * across) * weights.hue,
      inks[0] * color,
      inks[1] * color,
      inks[2] * color,
      inks[3] * black,
    ]
  }
  const sum = (parts: readonly number[]) => parts.reduce((all, part) => all + part * part, 0)
  let inks = [...guess]
  let now = difference(inks as unknown as Inks)
  let damping = 1
  for (let step = 0; step < mostSteps; step++) {
    const slopes = inks.map((part, ink) => {
      const nudge = part > 0.5 ? -1e-4 : 1e-4
      const moved = difference(inks.map((other, index) => (index === ink ? other + nudge : other)) as unknown as Inks)
      return moved.map((value, row) => (value - now[row]!) / nudge)
    })
    const pull = slopes.map((slope) => -slope.reduce((all, value, row) => all + value * now[row]!, 0))
    // Inks at their end that want to go beyond it stay there.
    const free = [0, 1, 2, 3].filter(
      (ink) => !(inks[ink]! <= 0 && pull[ink]! < 0) && !(inks[ink]! >= 1 && pull[ink]! > 0),
    )
    const matrix = free.map((row) =>
      free.map(
        (column) =>
          slopes[row]!.reduce((all, value, index) => all + value * slopes[column]![index]!, 0) +
          (row === column ? damping : 0),
      ),
    )
    const change = solve(
      matrix,
      free.map((ink) => pull[ink]!),
    )
    const next = [...inks]
    for (const [index, ink] of free.entries()) next[ink] = Math.min(1, Math.max(0, inks[ink]! + change[index]!))
    const after = difference(next as unknown as Inks)
    const gained = sum(now) - sum(after)
    if (gained > 0) {
      inks = next
      now = after
      damping /= 6
      if (gained < 1e-5) break
    } else damping *= 8
    if (damping > 1e6) break
  }
  return { inks: inks as unknown as Inks, distance: Math.sqrt(sum(now.slice(0, 3))) }
}

/** Few equations, with a diagonal that is never nothing. */
function solve(matrix: number[][], right: number[]): number[] {
  const size = right.length
  for (let pivot = 0; pivot < size; pivot++)
    for (let row = pivot + 1; row < size; row++) {
      const factor = matrix[row]![pivot]! / matrix[pivot]![pivot]!
      for (let column = pivot; column < size; column++) matrix[row]![column]! -= factor * matrix[pivot]![column]!
      right[row]! -= factor * right[pivot]!
    }
  for (let row = size - 1; row >= 0; row--) {
    for (let column = row + 1; column < size; column++) right[row]! -= matrix[row]![column]! * right[column]!
    right[row]! /= matrix[row]![row]!
  }
  return right
}
