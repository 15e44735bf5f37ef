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

/** How much a mark speaks for each of the voices. */
type Weights = number[]

/** How likely each of the voices is. */
function heard(marks: readonly Weights[], count = marks.length): readonly number[] {
  const powers = voices.map((_, voice) => {
    let sum = 0
    for (const weights of marks) sum += weights[voice]!
    return Math.exp(sum / Math.sqrt(count || 1))
  })
  const total = powers.reduce((sum, power) => sum + power)
  return powers.map((power) => power / total)
}

const rounds = 30
const pace = 0.6

/** Logistic regression: whatever is heard wrongly shifts the weights of its marks a little. */
function learn(): ReadonlyMap<string, Weights> {
  const known = new Map<string, Weights>()
  const weightsOf = (mark: string): Weights => {
    const weights = known.get(mark) ?? voices.map(() => 0)
    known.set(mark, weights)
    return weights
  }
  const all = voices.flatMap((voice, wanted) =>
    examples[voice]
      .split(/[|\n]/)
      .filter((text) => text.trim())
      .map((text) => ({ marks: marksOf(text).map(weightsOf), wanted })),
  )
  for (let round = 0; round < rounds; round++)
    for (let turn = 0; turn < all.length; turn++) {
      // Steps of a large prime number take each of them once, and the voices in turns.
      const { marks, wanted } = all[(turn * 7919) % all.length]!
      for (const [voice, likely] of heard(marks).entries()) {
        const shift = (pace * (Number(voice === wanted) - likely)) / Math.sqrt(marks.length)
        for (const weights of marks) weights[voice]! += shift
      }
    }
  return known
}

let learned: ReadonlyMap<string, Weights> | undefined

/** Whom a phrase speaks to, and of what. */
export function voiceOf(text: string): Readonly<Record<Voice, number>> {
  const weights = (learned ??= learn())
  const marks = marksOf(text)
  const known = marks.map((mark) => weights.get(mark)).filter((found) => found !== undefined)
  const [wish = 0, talk = 0, page = 0] = heard(known, marks.length)
  return { wish, talk, page }
}
