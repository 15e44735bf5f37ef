import { anyOf } from 'basics/lists'
import { seededRandom } from 'basics/numbers'

/** Random choices, written the way a list of ranges reads. */
export interface Dice {
  /** Uniform in [low, high). */
  between(low: number, high: number): number
  /** Uniform over the whole numbers from low to high, both included. */
  integer(low: number, high: number): number
  pick<Value>(choices: readonly Value[]): Value
  chance(probability: number): boolean
}

/** The same throws again for the same seed. */
export function seededDice(seed: number): Dice {
  const random = seededRandom(seed)
  const between = (low: number, high: number) => low + random() * (high - low)
  const integer = (low: number, high: number) => Math.floor(between(low, high + 1))
  return {
    between,
    integer,
    pick: (choices) => anyOf(choices, random()),
    chance: (probability) => random() < probability,
  }
}

export const times = <Value>(count: number, make: (index: number) => Value): Value[] =>
  Array.from({ length: count }, (_, index) => make(index))
