/*
 * Checks that `showParagraph` applies letter case and variable values, and that positions can be
 * mapped between the kept and the laid-out text in both directions.
 */
import { expect, test } from 'vitest'
import { rgba } from '../../schema'
import { showParagraph } from './shownText'
import { builtInFont } from './TextContent'

const look = (textCase: 'Normal' | 'Uppercase' | 'Titlecase') => ({
  textCase,
  color: rgba(0, 0, 0),
  backgroundColor: rgba(1, 1, 1, 0),
  font: builtInFont,
  fontSize: 16,
  decoration: { lines: ['None' as const] },
  scriptStyle: 'Normal' as const,
  kerning: 0,
  baselineShift: 0,
})

test('a paragraph is shown in its case and with the values of variables, and positions lead back', () => {
  const text = 'Straße an {{name}}'
  const paragraph = { from: 0, to: text.length }
  const shown = showParagraph(
    text,
    paragraph,
    [
      { from: 0, to: 3, look: look('Titlecase') },
      { from: 3, to: text.length, look: look('Uppercase') },
    ],
    [{ name: 'name', from: 10, to: 18, value: 'Ada' }],
  )
  expect(shown.text).toBe('StrASSE AN ADA')
  // A letter that became two, and the name of a variable, are crossed in one step.
  expect([3, 4, 5, 6, 10, 14, 18].map((position) => shown.toShown(position))).toEqual([3, 4, 6, 7, 11, 11, 14])
  // Inside a variable's value the nearer end wins: "ADA" fills 11 to 14, so 12 leads back to 10,
  // before the reference, and 13 to 18, behind it.
  expect([4, 6, 7, 11, 12, 13, 14].map((position) => shown.toKept(position))).toEqual([4, 5, 6, 10, 10, 18, 18])
  // The second run begins inside "half", so its "lf" continues a word and gets no capital, unlike
  // "a" and "word".
  const titled = showParagraph(
    'half a word',
    { from: 0, to: 11 },
    [
      { from: 0, to: 2, look: look('Normal') },
      { from: 2, to: 11, look: look('Titlecase') },
    ],
    [],
  )
  expect(titled.text).toBe('half A Word')
})
