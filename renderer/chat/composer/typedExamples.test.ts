/*
 * Pins the texts and pauses of an endless generator by taking just its first thirteen frames.
 */
import { expect, test } from 'vitest'
import { typedExamples } from './typedExamples'

test('examples are typed, held, deleted and followed by the next', () => {
  // A random of 0 leaves the fixed share of each pause: 13 for a letter, and 13 + 60 = 73 after
  // the comma.
  const frames = typedExamples('Describe…', ['Hi, you', 'Ok'], () => 0)
  // Thirteen is the opening frame, seven letters, three frames of deleting and the two letters of
  // 'Ok'.
  const seen = Array.from({ length: 13 }, () => frames.next().value).map(({ text, pause }) => `${text} ${pause}`)
  expect(seen).toEqual([
    'Describe… 1200',
    ...['H 13', 'Hi 13', 'Hi, 73', 'Hi,  13', 'Hi, y 13', 'Hi, yo 13', 'Hi, you 5000'],
    ...['Hi,  10', 'H 10', ' 180', 'O 13', 'Ok 5000'],
  ])
})
