import { expect, test } from 'vitest'
import { sampleStyle } from '../../testing/sampleStyle'
import { type DisplayFit, displayFit, fitScale, lineCount } from './displayFit'

const measure = (text: string) => text.length * 0.5

test('the largest headline decides how large the sheet is drawn', () => {
  const fit = displayFit(sampleStyle, 's', 'light', measure)
  // "A clear voice, carried through every detail" at four times the body text.
  expect(fit).toMatchObject({ ratio: 4, maxLines: 3, padding: 0 })
  expect(fitScale(fit, 16, 600)).toBe(1)
  expect(fitScale(fit, 16, 0)).toBe(1)
  const narrow = fitScale(fit, 16, 400)
  expect(narrow).toBeLessThan(1)
  const width = (scale: number) => 400 / (4 * 16 * scale)
  expect(lineCount(fit!.words, fit!.space, width(narrow))).toBeLessThanOrEqual(3)
  expect(lineCount(fit!.words, fit!.space, width(narrow + 0.01))).toBeGreaterThan(3)
})

test('a word that never fits leaves the sheet at half its size', () => {
  const fit: DisplayFit = { key: '', ratio: 4, words: [99], space: 0, maxLines: 3, padding: 0 }
  expect(fitScale(fit, 16, 600)).toBe(0.5)
})

test('a style without a large text is drawn as it is', () => {
  const small = { ...sampleStyle, textStyles: sampleStyle.textStyles.map((style) => ({ ...style, ratio: 1.9 })) }
  expect(displayFit(small, 's', 'light', measure)).toBeNull()
})
