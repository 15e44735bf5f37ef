/*
 * Pins down which font stands for a typeface and how variants are ordered, with fonts written as
 * short text.
 */
import { expect, test } from 'vitest'
import { representativeFont, sortFontVariants, type TypefaceFont } from './typefaces'

/**
 * `- italic` gives an italic without a weight, and `bold` a font without a style. The whole text
 * becomes the `uri`, by which results are compared.
 */
const font = (text: string): TypefaceFont => {
  const [weight, style] = text.split(' ')
  return { uri: text, weight: weight === '-' ? undefined : weight, style: style as TypefaceFont['style'] }
}
const fonts = (text: string) => text.split(', ').map(font)

// A missing weight counts as normal.
test.each([
  ['normal italic, bold, normal', 'normal'],
  ['normal italic, bold', 'normal italic'],
  ['bold, - normal, normal', '- normal'],
  ['bold italic, light', 'bold italic'],
])('of %s, a typeface is shown in %s', (given, expected) => {
  expect(representativeFont(fonts(given))?.uri).toBe(expected)
})

test('variants stand from thin to heavy, upright before italic', () => {
  const sorted = sortFontVariants(fonts('bold italic, medium, - italic, bold, medium italic, normal, light'))
  expect(sorted.map(({ uri }) => uri).join(', ')).toBe(
    'light, normal, medium, bold, - italic, medium italic, bold italic',
  )
})
