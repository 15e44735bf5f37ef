/*
 * Holds `linesIn` to dropping the number of “1. Rinse” but keeping that of “1. Woche Ada”, both
 * marked.
 */
import { expect, test } from 'vitest'
import { linesIn } from './phrases'

test.each([
  ['1. Rinse\n2. Dry', ['Rinse', 'Dry']],
  ['1. Woche Ada\n2. Woche Bo', ['1. Woche Ada', '2. Woche Bo']],
])('%j: a mark that only counts the lines of a list is none of their words', (message, marked) => {
  expect(linesIn(message).flatMap(({ text, isMarked }) => (isMarked ? text : []))).toEqual(marked)
})
