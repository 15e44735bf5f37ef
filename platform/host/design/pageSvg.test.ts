/*
 * Checks the placing of a cropped picture in the page's SVG, and that special letters get real
 * outlines.
 */
import { expect, test } from 'vitest'
import { pageSvg } from './pageSvg'
import { textOutline } from './typefaces'

test('a drawing fills its place in its own proportions', () => {
  const frame = { x: 10, y: 20, width: 100, height: 200 }
  const block = { kind: 'picture', name: 'Picture', picture: 0, shape: 'box', ...frame } as const
  const page = { name: 'Page', width: 300, height: 400, ground: '#ffffff', blocks: [block] }
  const picture = { address: 'data:image/svg+xml,', size: { width: 30, height: 20 } }
  // Height decides: 200 / 20 = 10, so 30 × 20 becomes 300 × 200, centred at 10 + (100 - 300) / 2 =
  // -90.
  expect(pageSvg(page, [picture])).toContain('<image x="-90" y="20" width="300" height="200"')
})

test('letters of all Latin alphabets have outlines of their own', () => {
  const outlines = [...'łşő†'].map((letter) => textOutline(letter, { family: 'DM Sans', weight: 600 }, 100, 0, 0))
  expect(new Set(outlines).size).toBe(4)
})
