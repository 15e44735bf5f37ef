/*
 * Draws small pages as text, turns each sign into a box with words, and compares the order in
 * which `asRead` returns the signs with the expected string.
 */
import { expect, test } from 'vitest'
import { asRead } from './asRead'

/** A page in signs, each of which is a text; the same one below or beside itself makes it larger. Digits are prices. */
function read(page: string): string {
  // Indentation goes with the line breaks, so an index in a row is a column.
  const rows = page.trim().split(/\n\s*/)
  const signs = [...new Set(page.replace(/[\s.]/g, ''))]
  const texts = signs.map((sign) => {
    const lines = rows.flatMap((row, line) => (row.includes(sign) ? line : []))
    const [first = 0, last = 0] = [lines[0], lines.at(-1)]
    // Only the first row is measured, so a sign must span the same columns in all its rows.
    const [left, right] = [rows[first]!.indexOf(sign), rows[first]!.lastIndexOf(sign)]
    const words = /\d/.test(sign) ? `${sign} €` : 'Words'
    // Boxes count upwards, hence the minus. Neighbours stay a tenth apart: `cc` in row 2 gets x 3,
    // y -2, width 1.9, height 0.9.
    return { sign, words, box: { x: left, y: -last, width: right - left + 0.9, height: last - first + 0.9 } }
  })
  // Reversed, so that texts returned as they came would fail: `dcba` in the first case.
  return asRead(texts.toReversed())
    .map(({ sign }) => sign)
    .join('')
}

test.each([
  [
    'words along the edge of a page stand beside all others',
    `a.bbbb
     a.....
     a..cc.
     a.dddd`,
    'abcd',
  ],
  [
    'a column beside a longer one',
    `aaaaaaa
     bbb.ccc
     bbb.ddd
     bbb.eee`,
    'abcde',
  ],
  [
    'titles stand above their texts',
    `aaaaaaaaaaa
     bb..dd..ff.
     ccc.eee.ggg`,
    'abcdefg',
  ],
  [
    'prices belong to their dishes, also in two columns',
    `aa.....ddd.
     bbb..1.eee.3
     cc...2.ff..4`,
    'ab1c2de3f4',
  ],
  [
    'hours stand before what happens',
    `1..aaaa
     2..bbbbbb`,
    '1a2b',
  ],
  [
    'a line at the foot comes last',
    `aaa.bbb
     .......
     .......
     .......
     ccc....`,
    'abc',
  ],
])('%s', (_, page, order) => {
  expect(read(page)).toBe(order)
})
