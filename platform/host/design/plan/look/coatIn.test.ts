/*
 * Checks which fur colours and stripes are read from English and German notices, and that the
 * colour of a collar, an eye or a street name doesn't count.
 */
import { expect, test } from 'vitest'
import { coatIn } from './coatIn'

/**
 * These repeat the hex values in `furs`, since coats are compared exactly.
 */
const [black, white, grey, ginger] = ['#2b2930', '#f7f3ea', '#8b9097', '#dd8035']

test.each([
  ['Ginger tom called Oskar', ginger, undefined, false],
  ['Last seen in Black Lion Road\nGrau getigert', grey, undefined, true],
  ['Black with white paws, red collar', black, white, false],
  ['Schwarz-weißer Kater, rotes Halsband', black, white, false],
  ['Lost white cat Snowy', white, undefined, false],
  ['Tabby with white paws', '#a08a6c', white, true],
])('%s', (text, color, second, isStriped) => {
  expect(coatIn(text)).toEqual({ color, ...(second && { second }), isStriped })
})

test('what else has a colour says nothing of the animal', () => {
  expect(coatIn('Lost cat\nGreen eyes, red collar\nBlack Lion Road')).toBeUndefined()
})
