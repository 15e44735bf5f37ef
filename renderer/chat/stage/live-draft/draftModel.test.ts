/*
 * Pins down what a brief turns into: headline, palette and page shape, and how large the headline
 * may be set.
 */
import { expect, test } from 'vitest'
import { headlineSize } from './draftHeadline'
import { draftModel, draftPalette } from './draftModel'

// An undefined palette marks a brief without a palette word, where a hash picks one: "ecology"
// doesn't count as "eco", because the patterns match whole words. A comma or colon ends the
// headline, and words that would take it past 48 characters are dropped.
test.each([
  ['Make a poster called Summer Jazz Night for our club', 'Summer Jazz Night', 'dusk', 3 / 4],
  ['A poster with the text “Open Late” for a bakery', 'Open Late', 'ember', 3 / 4],
  ['A page titled Café Noir with plants', 'Café Noir', 'dusk', 4 / 5],
  [
    'please can you create me a flyer for a neighbourhood jazz night, with photos',
    'Flyer for a neighbourhood jazz night',
    'dusk',
    3 / 4,
  ],
  ['Design menu cards, simple ones', 'Menu cards', 'paper', 3 / 4],
  ['ecology in 16:9', 'Ecology in 16', undefined, 16 / 9],
  ['a story that announces our poster, blue', 'Story that announces our poster', 'tide', 9 / 16],
  ['?', 'Your design', undefined, 4 / 5],
  ['ßtraße am Meer', 'ßtraße am Meer', undefined, 4 / 5],
  [
    'give me unforgettable internationalisation counterrevolutionary pages',
    'Unforgettable internationalisation',
    undefined,
    4 / 5,
  ],
])('%s', (brief, headline, palette, ratio) => {
  const model = draftModel(brief)
  expect(model).toMatchObject({ headline, ratio })
  if (palette) expect(model.palette.name).toBe(palette)
  // The very same object has to come back, also for a brief whose palette is picked by hash.
  expect(draftPalette(brief)).toBe(model.palette)
})

test('the page’s own size decides the shape, and a size without area doesn’t', () => {
  expect(draftModel('a story', { width: 1000, height: 500 }).ratio).toBe(2)
  expect(draftModel('a story', { width: 0, height: 500 }).ratio).toBe(9 / 16)
})

test('a long headline stays in the upper half of its page, and a long word on its line', () => {
  // One line of 40 letters is limited by its width: 83 / (0.72 × 40) is about 2.88. "Jazz" would
  // get 28.8 and stops at the cap of 24.
  expect(headlineSize('W'.repeat(40), 1)).toBeCloseTo(2.88, 2)
  expect(headlineSize('Jazz', 3 / 4)).toBe(24)
  const headline = 'Six words that need many lines'
  const size = headlineSize(headline, 16 / 9)
  expect(Math.ceil((headline.length * 0.55 * size) / 84) * size * 1.1).toBeLessThanOrEqual((55 * 9) / 16)
})
