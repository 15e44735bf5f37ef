import { itemAt } from 'basics/lists'
import { rowOf, signsOf } from '../../../design/plan/brief/reading/signsOf'
import type { Word } from '../../../design/plan/brief/reading/wordsOf'
import { valuesIn } from '../../../design/values/valuesIn'
import { hasWords, wordsIn } from '../Found'

/** What there is to notice about each word of a request: besides the word itself, what it has to do with the texts of the design. */
export function signsIn(
  request: string,
  words: readonly Word[],
  texts: readonly string[],
): readonly (readonly number[])[] {
  const there = texts.flatMap((text) => valuesIn(text))
  const values = valuesIn(request)
  /** The texts that have each word. */
  const found = words.map(({ text }) => {
    const said = wordsIn(text)
    return said.length > 0 ? texts.flatMap((text, at) => (hasWords(said, text) ? at : [])) : []
  })
  const isTogether = (place: number, other: number) =>
    found[place]?.some((text) => found[other]?.includes(text)) ?? false
  return signsOf(words).map((signs, place) => {
    const word = itemAt(words, place)
    const [first, ...others] = itemAt(found, place)
    const value = values.find(({ from, to }) => from <= word.from && word.to <= to)
    const alike = there.filter(({ kind }) => kind === value?.kind)
    return [
      ...signs,
      ...[
        `there ${others.length > 0 ? 'often' : first === undefined ? 'no' : first === 0 ? 'first' : 'once'}`,
        `there on ${isTogether(place, place - 1)} ${isTogether(place, place + 1)}`,
        `value ${value?.kind} ${alike.length > 0} ${alike.some(({ text }) => text === value?.text)}`,
      ].map(rowOf),
    ]
  })
}
