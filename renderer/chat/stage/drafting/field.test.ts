/*
 * Checks how many marks a field holds, how styles are weighted, how a mark fades and how colours
 * are replaced. Fixed seeds make the dice repeatable, so a whole run of the field can be stepped
 * through with plain numbers for the time and without a canvas.
 */
import { expect, test } from 'vitest'
import { draftingColors, inkedWith, withInk } from './colors'
import { seededDice } from './dice'
import { advanceField, markCapacity, seedField } from './field'
import { chooseStyle, createMark, lifeOf, presence } from './Mark'
import { markStyles } from './marks'

const size = { width: 1600, height: 1000 }

test('large fields hold more marks, within limits', () => {
  // 1600 × 1000 / 170,000 rounds to 9; the small field would get 3 and is raised to 5, the large
  // one 47 and is cut to 9.
  expect([size, { width: 800, height: 600 }, { width: 4000, height: 2000 }].map(markCapacity)).toEqual([9, 5, 9])
})

test('styles are chosen by their weight', () => {
  expect(Object.values(markStyles).reduce((sum, { weight }) => sum + weight, 0)).toBe(80)
  // An upper bound still belongs to its style: 6 gives the bar of weight 6, and 6.1 the next.
  expect([0, 6, 6.1, 79.9, 80].map(chooseStyle)).toEqual(['bar', 'bar', 'plumb', 'swatches', 'swatches'])
})

test('a mark fades in, stays and fades out', () => {
  const mark = { ...createMark(seededDice(1), size, 0), tIn: 2000, hold: 5000, tOut: 4000 }
  expect([0, 1000, 2000, 7000, 9000, 11_000].map((age) => presence(mark, age))).toEqual([0, 0.5, 1, 1, 0.5, 0])
})

test('a field starts full, stays full and never shows a mark beyond its life', () => {
  const dice = seededDice(7)
  let field = seedField(dice, size, 50_000)
  expect(field.marks).toHaveLength(9)
  expect(field.marks.every((mark) => presence(mark, 50_000 - mark.t0) > 0.6)).toBe(true)
  for (let now = 50_000; now < 250_000; now += 50) {
    field = advanceField(field, dice, size, now)
    expect(field.marks.length).toBeLessThanOrEqual(9)
    expect(field.marks.length).toBeGreaterThan(2)
    expect(field.marks.every((mark) => now - mark.t0 < lifeOf(mark))).toBe(true)
  }
})

test('the ink follows the theme, and a coloured mark brings its own', () => {
  const night = withInk(draftingColors, 'rgba(242, 237.5, 227, 0.9)')
  expect(night).toMatchObject({ ink: 'rgb(242,237.5,227)', inkRGB: '242,237.5,227', accent: '#ff6900' })
  // `toBe` asks for the very same object, not an equal copy.
  expect(withInk(night, 'transparent')).toBe(night)
  expect(inkedWith(night, 'tint')).toMatchObject({ ink: '#00cfa0', inkRGB: '0,207,160' })
})
