import { expect, test } from 'vitest'
import { colorsWished } from './colorsWished'
import { shirtColorIn } from './shirtColors'

test.each([
  ['Ivory and dark green', '#efe4cf', '#334b32'],
  ['Gold on dark blue', '#214460', '#d9a941'],
  ['Navy and gold', '#1f3a63', '#d9a941'],
  ['Navy on white', '#ffffff', '#1f3a63'],
  ['Rosa und Hellblau', '#acc5d9', '#17161b'],
  ['Soft blue', '#acc5d9', '#162330'],
])('“%s” are letters on a page', (wish, ground, ink) => {
  expect(colorsWished(wish)).toMatchObject({ ground, ink })
})

test('every colour has its place', () => {
  expect(colorsWished('Sage green and cream')).toMatchObject({ ground: '#efe4cf', second: '#8fa68a' })
  expect(colorsWished('rot weiß grün')).toMatchObject({ ground: '#ffffff', second: '#cf2e2e', accent: '#4f7b4a' })
})

test.each([
  ['White print on a navy shirt', 'blue'],
  ['Cream letters, brown shirt', 'black'],
  ['Hoodie, burgundy', 'red'],
  ['Pink auf Weiß', 'white'],
])('“%s” is printed on %s', (wish, cloth) => {
  expect(shirtColorIn(wish)).toBe(cloth)
})
