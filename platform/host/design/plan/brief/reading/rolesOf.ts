import { likeliest } from './likeliest'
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

/** How well each role suits each word, and how well it follows each other one. */
interface Ratings {
  readonly ofWords: readonly Float32Array[]
  readonly ofSteps: Float32Array
}

/** The likeliest roles of the words. With more `caution` it has to be surer that they are for the page. */
export const rolesOf = (words: readonly Word[], { ofWords, ofSteps }: Ratings, caution: number): readonly Role[] =>
  likeliest(words.length, stages, {
    suits: (place, { role }) => ofWords[place]![roles.indexOf(role)]! - (isOnPage(role) ? caution : 0),
    follows: (before, stage, place) =>
      isPossible(before, stage, words[place]!.isEnclosed)
        ? (ofSteps[placeOf(before, stage)] ?? 0)
        : Number.NEGATIVE_INFINITY,
  }).map(({ role }) => role)

const placeOf = (last: Stage | undefined, next: Stage): number =>
  last ? roles.indexOf(last.role) * roles.length + roles.indexOf(next.role) : -1

function isPossible(last: Stage | undefined, next: Stage, isEnclosed: boolean): boolean {
  const parts = next.part - (last?.part ?? 0)
  if (parts < 0 || parts > 1) return false
  if (next.role === 'goesOn') return last?.role === 'begins' || last?.role === 'goesOn'
  // Within a quotation or a bracket a role never changes.
  return !isEnclosed || (last?.role === next.role && next.role !== 'begins')
}
