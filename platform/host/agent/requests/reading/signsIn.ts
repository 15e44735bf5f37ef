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
  const own = texts.map(wordsIn)
  const there = texts.flatMap((text) => valuesIn(text))
  const values = valuesIn(request)
  /** The texts that have all of these words. */
  const textsWith = (...said: readonly (Word | undefined)[]) => {
    const wanted = said.flatMap((word) => (word ? wordsIn(word.text) : []))
    return wanted.length < said.length ? [] : own.flatMap((_, at) => (hasWords(wanted, itemAt(texts, at)) ? at : []))
  }
  return signsOf(words).map((signs, place) => {
    const word = itemAt(words, place)
    const [found, next, last] = [textsWith(word), textsWith(word, words[place + 1]), textsWith(words[place - 1], word)]
    const value = values.find(({ from, to }) => from <= word.from && word.to <= to)
    const alike = there.filter(({ kind }) => kind === value?.kind)
    return [
      ...signs,
      ...[
        `there ${found.length > 1 ? 'often' : found.length > 0 ? (found[0] === 0 ? 'first' : 'once') : 'no'}`,
        `there on ${place > 0 && last.length > 0} ${place < words.length - 1 && next.length > 0}`,
        `value ${value?.kind} ${alike.length > 0} ${alike.some(({ text }) => text === value?.text)}`,
      ].map(rowOf),
    ]
  })
}
