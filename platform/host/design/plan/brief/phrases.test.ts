import { expect, test } from 'vitest'
import { linesIn } from './phrases'

test.each([
  [
    'What I learned. 1 say less, 2 write it down 3 wait 20 minutes\n4 rest',
    ['say less', 'write it down', 'wait 20 minutes', 'rest'],
  ],
  ['1 day £10, 2 days £18, 3 days £24, 4 days £30', []],
  ['1 pm Yoga, 2 pm Spin, 3 pm Boxing, 4 pm Stretch', []],
  ['Week 1 Ada, week 2 Bo, week 3 Cem, week 4 Dora', []],
  ['1 onion, 2 carrots, 3 potatoes', []],
  ['1. Woche Ada\n2. Woche Bo', ['1. Woche Ada', '2. Woche Bo']],
])('%j: a list is what is counted, not how many there are', (message, marked) => {
  expect(linesIn(message).flatMap(({ text, isMarked }) => (isMarked ? text : []))).toEqual(marked)
})
