import { anyOf } from 'basics/lists'

/** Random choices, written the way a list of ranges reads. */
export interface Dice {
  /** Uniform in [low, high). */
  between(low: number, high: number): number
  /** Uniform over the whole numbers from low to high, both included. */
  integer(low: number, high: number): number
  pick<Value>(choices: readonly Value[]): Value
  chance(probability: number): boolean
}

function createDice(random: () => number): Dice {
  const between = (low: number, high: number) => low + random() * (high - low)
  const integer = (low: number, high: number) => Math.floor(between(low, high + 1))
  return {
    between,
    integer,
    pick: (choices) => anyOf(choices, random()),
    chance: (probability) => random() < probability,
  }
}

/** The same throws again for the same seed. */
export function seededDice(seed: number): Dice {
  let state = seed | 0
  return createDice(() => {
    state = (state + 0x6d2b79f5) | 0
    let bits = Math.imul(state ^ (state >>> 15), 1 | state)
    bits = (bits + Math.imul(bits ^ (bits >>> 7), 61 | bits)) ^ bits
    return ((bits ^ (bits >>> 14)) >>> 0) / 2 ** 32
  })
}

export const times = <Value>(count: number, make: (index: number) => Value): Value[] =>
  Array.from({ length: count }, (_, index) => make(index))
