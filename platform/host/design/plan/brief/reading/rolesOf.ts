import type { Signs } from './signsOf'

/** What a word of a brief is for. */
export const roles = ['told', 'leftOut', 'headline', 'begins', 'goesOn'] as const
export type Role = (typeof roles)[number]

export const count = roles.length
const [told, headline, begins, goesOn] = (['told', 'headline', 'begins', 'goesOn'] as const).map((role) =>
  roles.indexOf(role),
) as [number, number, number, number]

const impossible = -30
/** How sure it has to be that a message brings no headline. */
const withoutHeadline = 4

/** How much each sign of a word speaks for each role, and each sign of a step for each pair of roles (a conditional random field). */
export interface Weights {
  readonly words: Float32Array
  readonly steps: Float32Array
}

/** What speaks for each role of a word, and for each step between two roles, the former word's first. */
export function weigh({ words, steps }: Signs, weights: Weights) {
  const own = new Float64Array(words.length * count)
  const step = new Float64Array(words.length * count * count)
  for (const [word, signs] of words.entries()) {
    addTo(own, word * count, weights.words, signs, count)
    addTo(step, word * count * count, weights.steps, steps[word] ?? [], count * count)
    for (let last = 0; last < count; last++)
      for (let role = 0; role < count; role++) {
        const isOnPage = last === begins || last === goesOn
        const isPossible = role === goesOn ? isOnPage : steps[word] || (last === role && role !== begins)
        if (!isPossible) step[(word * count + last) * count + role] = impossible
      }
  }
  own[goesOn] = impossible
  return { own, step }
}

function addTo(sums: Float64Array, from: number, weights: Float32Array, signs: readonly number[], choices: number) {
  for (const sign of signs)
    for (let choice = 0; choice < choices; choice++) sums[from + choice]! += weights[sign * choices + choice]!
}

/**
 * The likeliest roles with at most one headline: all others are there twice, before and after it. With a `doubt` words have to be so
 * much surer to be said to whoever designs.
 */
export function rolesOf(signs: Signs, weights: Weights, doubt = 0): readonly Role[] {
  const length = signs.words.length
  if (length === 0) return []
  const { own, step } = weigh(signs, weights)
  const best = new Float64Array(length * stages.length).fill(Number.NEGATIVE_INFINITY)
  const from = new Int32Array(best.length)
  for (let word = 0; word < length; word++)
    for (const [stage, role] of stages.entries()) {
      const place = word * stages.length + stage
      if (word === 0) best[place] = stage <= turning ? 0 : Number.NEGATIVE_INFINITY
      else
        for (const [last, former] of stages.entries()) {
          if (stage > turning ? last < turning : stage < turning ? last >= turning : last > turning) continue
          const sum = best[(word - 1) * stages.length + last]! + step[(word * count + former) * count + role]!
          if (sum > best[place]!) [best[place], from[place]] = [sum, last]
        }
      best[place]! += own[word * count + role]! - (role === told ? doubt : 0)
    }
  const ends = [...best.slice(-stages.length)].map((sum, stage) => sum - (stage < turning ? withoutHeadline : 0))
  let stage = ends.indexOf(Math.max(...ends))
  const found: Role[] = []
  for (let word = length - 1; word >= 0; word--) {
    found.unshift(roles[stages[stage]!]!)
    stage = from[word * stages.length + stage]!
  }
  return found
}

const others = roles.flatMap((_, role) => (role === headline ? [] : [role]))
const stages = [...others, headline, ...others]
const turning = others.length
