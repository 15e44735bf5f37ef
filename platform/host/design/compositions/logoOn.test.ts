/*
 * Checks which version of a logo logoOn returns for a ground, by comparing file names. The grounds
 * are picked to collide with one colour of a logo at a time, so a row fails if any colour of a
 * version is ignored.
 */
import { expect, test } from 'vitest'
import { logoOn } from './logoOn'

const file = (name: string, ...colors: readonly string[]) => ({ file: name, ratio: 3, colors })
/**
 * Two colours: #d9623a swallows the second, #1a1a1a the first, and either loss alone must rule the
 * file out.
 */
const dotted = file('as drawn', '#111111', '#d65a31')
const red = file('as drawn', '#d65a31')

test.each([
  ['#ffffff', { light: dotted, dark: dotted, plain: file('plate') }, 'as drawn'],
  ['#2a7f8e', { light: dotted, dark: dotted, plain: file('plate') }, 'as drawn'],
  // Its dot would be lost, or its letters.
  ['#d9623a', { light: dotted, dark: dotted, plain: file('plate') }, 'plate'],
  ['#1a1a1a', { light: dotted, dark: dotted, plain: file('plate') }, 'plate'],
  ['#ffffff', { light: red, dark: red, white: file('white', '#ffffff') }, 'as drawn'],
  ['#d9623a', { light: red, dark: red, white: file('white', '#ffffff') }, 'white'],
  // A box with letters on it.
  ['#111111', { light: file('as drawn'), dark: file('as drawn'), plain: file('plate') }, 'as drawn'],
])('on %s a logo shows whole', (ground, logo, shown) => {
  expect(logoOn(logo, ground).file).toBe(shown)
})
