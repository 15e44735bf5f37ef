/*
 * Checks the colours read from wishes by what people call them rather than by hex value, so a
 * shade may shift while its name holds. Whole palettes come first, then the cloth of shirts, then
 * palettes with a refused hue.
 */
import { contrast } from 'basics/colors'
import { expect, test } from 'vitest'
import { colorName } from './colorName'
import { colorsWished } from './colorsWished'
import { withoutHues } from './palettes'
import { shirtColorIn } from './shirtColors'

// Where only letters are named, their contrast with white picks the page: blue has about 6, so it
// stays on white, while gold has about 2.3, under the 3 needed, and goes on the night ground.
test.each([
  ['Navy and gold', 'dark blue', 'yellow'],
  ['Red on navy', 'dark blue', 'red'],
  ['Green and cream', 'green', 'cream'],
  ['A white background with dark red letters', 'white', 'dark red'],
  ['Dark background with neon yellow', 'black', 'light yellow'],
  ['Blue letters', 'white', 'blue'],
  ['Gold letters', 'black', 'yellow'],
  ['Dunkelrot', 'dark red', 'white'],
  ['Hellblau', 'light blue', 'dark blue'],
  ['Pink with white letters and gold', 'pink', 'white'],
  ['Blue and green', 'blue', 'white'],
])('“%s” is a page that is %s, with letters that are %s', (wish, ground, ink) => {
  const palette = colorsWished(wish)!
  expect([palette.ground, palette.ink].map((color) => colorName(color).en)).toEqual([ground, ink])
})

// Gold on this pink has a contrast of about 1.5, under the 3 that a second colour needs to be
// letters.
test('what can’t be read on the first colour fills the pictures', () => {
  const { ground, accent, soft } = colorsWished('Pink and gold')!
  expect([ground, accent, soft].map((color) => colorName(color).en)).toEqual(['pink', 'yellow', 'yellow'])
})

test.each([
  ['White print on a navy shirt', 'blue'],
  ['Shirt ist dunkelblau', 'blue'],
  ['Cream letters, brown shirt', 'black'],
  ['Hoodie, burgundy', 'red'],
  ['Rosa Shirts, silberner Druck', 'red'],
  ['Sky blue shirt', 'cyan'],
  ['Pink auf Weiß', 'white'],
])('“%s” is printed on %s', (wish, cloth) => {
  expect(shirtColorIn(wish)).toBe(cloth)
})

test.each([
  ['Red', 'white'],
  ['White', 'black'],
])('%s, but nothing %s: letters can be read all the same', (wish, refused) => {
  const { ground, ink } = withoutHues(colorsWished(wish)!, [refused])
  expect(contrast(ink, ground)).toBeGreaterThan(4.5)
})
