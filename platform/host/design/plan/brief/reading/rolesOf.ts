import type { Word } from './wordsOf'

/** What a word of a brief is for. */
export const roles = ['told', 'wished', 'headline', 'begins', 'goesOn'] as const
export type Role = (typeof roles)[number]

export const isOnPage = (role: Role | 'withheld'): role is Exclude<Role, 'told' | 'wished'> =>
  !['told', 'wished', 'withheld'].includes(role)

/** What a word may be: all other roles are there twice, before the headline and after it, so that there is one at most. */
const stages = [0, 1, 2].flatMap((part) =>
  roles.flatMap((role) => ((role === 'headline') === (part === 1) ? { part, role } : [])),
)
type Stage = (typeof stages)[number]

/** The likeliest way to read a message up to a word. */
interface Way {
  readonly sum: number
  readonly stage?: Stage
  readonly before?: Way
}

/** How well each role suits each word, and how well it follows each other one. */
export interface Ratings {
  readonly ofWords: readonly Float32Array[]
  readonly ofSteps: Float32Array
}

/** The likeliest roles of the words. With `doubts` of a role it has to be so much surer. */
export function rolesOf(
  words: readonly Word[],
  { ofWords, ofSteps }: Ratings,
  doubts: Partial<Record<Role, number>>,
): readonly Role[] {
  let ways: readonly Way[] = [{ sum: 0 }]
  for (const [place, { isEnclosed }] of words.entries())
    ways = stages.map((stage) => {
      const own = ofWords[place]![roles.indexOf(stage.role)]! - (doubts[stage.role] ?? 0)
      return best(
        ways.map((before) => {
          const step = isPossible(before.stage, stage, isEnclosed)
            ? (ofSteps[placeOf(before.stage, stage)] ?? 0)
            : Number.NEGATIVE_INFINITY
          return { stage, before, sum: before.sum + step + own }
        }),
      )
    })
  const found: Role[] = []
  for (let way: Way | undefined = best(ways); way?.stage; way = way.before) found.push(way.stage.role)
  return found.reverse()
}

const best = (ways: readonly Way[]): Way => ways.reduce((one, other) => (other.sum > one.sum ? other : one))

const placeOf = (last: Stage | undefined, next: Stage): number =>
  last ? roles.indexOf(last.role) * roles.length + roles.indexOf(next.role) : -1

function isPossible(last: Stage | undefined, next: Stage, isEnclosed: boolean): boolean {
  const parts = next.part - (last?.part ?? 0)
  if (parts < 0 || parts > 1) return false
  if (next.role === 'goesOn') return last?.role === 'begins' || last?.role === 'goesOn'
  // Within a quotation or a bracket a role never changes.
  return !isEnclosed || (last?.role === next.role && next.role !== 'begins')
}
