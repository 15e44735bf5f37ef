import { expect, test } from 'vitest'
import { colorsWished } from './colorsWished'
import { shirtColorIn } from './shirtColors'

test.each([
  ['Ivory and dark green', '#efe4cf', '#334b32'],
  ['Gold on dark blue', '#214460', '#f0b429'],
  ['Navy on white', '#ffffff', '#1f3a63'],
  ['Rosa und Hellblau', '#acc5d9', '#17161b'],
])('“%s” are letters on a page', (wish, ground, ink) => {
  expect(colorsWished(wish)).toMatchObject({ ground, ink })
})

test.each([
  ['White print on a navy shirt', 'blue'],
  ['Cream letters, brown shirt', 'black'],
  ['Hoodie, burgundy', 'red'],
  ['Pink auf Weiß', 'white'],
])('“%s” is printed on %s', (wish, cloth) => {
  expect(shirtColorIn(wish)).toBe(cloth)
})
