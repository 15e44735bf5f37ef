import { examples } from './examples'

export type Voice = keyof typeof examples

const voices = ['wish', 'talk', 'page'] as const

/** What there is to a phrase: its words, their beginnings, which word follows which, and how it begins. */
function marksOf(text: string): readonly string[] {
  const words =
    text
      .toLowerCase()
      .replaceAll('’', "'")
      .match(/[\p{L}']+|\d+|[€$£%?]/gu) ?? []
  const said = words.map((word) => (/\d/.test(word) ? '#' : word))
  const marks = said.flatMap((word, place) => [
    word,
    `${said[place - 1] ?? '^'} ${word}`,
    ...(word.length > 5 ? [`${word.slice(0, 5)}…`] : []),
  ])
  return [...new Set(marks)]
}

/** How much each mark speaks for each of the voices. */
type Weights = ReadonlyMap<string, readonly number[]>

/** How likely each of the voices is. */
function heard(marks: readonly string[], weights: Weights): readonly number[] {
  const sums = voices.map((_, voice) => marks.reduce((sum, mark) => sum + (weights.get(mark)?.[voice] ?? 0), 0))
  const powers = sums.map((sum) => Math.exp(sum / Math.sqrt(marks.length || 1)))
  const total = powers.reduce((sum, power) => sum + power)
  return powers.map((power) => power / total)
}

const rounds = 30
const pace = 0.6

/** Logistic regression: whatever is heard wrongly shifts the weights of its marks a little. */
function learn(): Weights {
  const weights = new Map<string, number[]>()
  const all = voices.flatMap((voice, wanted) =>
    examples[voice].split(/[|\n]/).flatMap((text) => (text.trim() ? [{ marks: marksOf(text), wanted }] : [])),
  )
  for (let round = 0; round < rounds; round++)
    for (let turn = 0; turn < all.length; turn++) {
      // A stride that shares no divisor with their number takes all of them in turn, one voice after another.
      const { marks, wanted } = all[(turn * 389) % all.length]!
      const shifts = heard(marks, weights).map(
        (one, voice) => (pace * (Number(voice === wanted) - one)) / Math.sqrt(marks.length),
      )
      for (const mark of marks) {
        const former = weights.get(mark) ?? voices.map(() => 0)
        weights.set(
          mark,
          former.map((weight, voice) => weight + shifts[voice]!),
        )
      }
    }
  return weights
}

let learned: Weights | undefined

/** Whom a phrase speaks to, and of what. */
export function voiceOf(text: string): Readonly<Record<Voice, number>> {
  learned ??= learn()
  const [wish = 0, talk = 0, page = 0] = heard(marksOf(text), learned)
  return { wish, talk, page }
}
