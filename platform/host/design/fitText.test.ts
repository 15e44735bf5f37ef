/*
 * Checks line breaking with real typeface widths: which words stay together at any width, which
 * breaks win when lines are balanced, and how an absent weight is measured.
 */
import { expect, test } from 'vitest'
import { balanced, wrapped } from './fitText'
import { textWidth } from './typefaces'

test.each([
  ['Call or text 07700 900 148 any day', '07700 900 148'],
  ['Anrufen unter +49 (0)221 4710 486 bis abends', '+49 (0)221 4710 486'],
  ['Wir feiern am 6. Juni in Oberndorf', '6. Juni'],
  ['Hartley & Daughter', '& Daughter'],
  ['Back in 10 minutes', '10 minutes'],
  ['Ashcombe Rovers 3 – 1 Northgate United', '3 – 1'],
])('“%s” never breaks within %s', (text, whole) => {
  // At width 0 a line ends at each allowed break, so the phrase survives there only if no break
  // lies within it.
  for (let width = 0; width < 2000; width += 50)
    expect(wrapped(text, { family: 'DM Sans', weight: 600 }, 100, width).some((line) => line.includes(whole))).toBe(
      true,
    )
})

test.each([
  ['Closed on Mondays', ['Closed', 'on Mondays']],
  ['Bahnhofstraße 12, 50667 Köln', ['Bahnhofstraße 12,', '50667 Köln']],
  ['Alles Gute zum 75. Geburtstag, lieber Opa', ['Alles Gute zum', '75. Geburtstag,', 'lieber Opa']],
])('“%s” breaks where it reads well', (text, lines) => {
  const face = { family: 'DM Sans', weight: 600 }
  // The widest expected line sets the room, with 5 % to spare for narrower trial widths.
  const width = Math.max(...lines.map((line) => textWidth(line, face, 100)))
  expect(balanced(text, face, 100, width * 1.05)).toEqual(lines)
})

test('a text in a weight that its typeface doesn’t have is measured in the nearest one', () => {
  const widths = [400, 800].map((weight) => textWidth('Nightjar', { family: 'Instrument Serif', weight }, 100))
  // Exactly equal widths show that both weights were measured with the same font.
  expect(widths[1]).toBe(widths[0])
})
