import { expect, test } from 'vitest'
import { asRead } from './asRead'

/** A page in letters, each of which is a text; the same letter below or beside itself makes it larger. */
function read(page: string): string {
  const rows = page.trim().split(/\n\s*/)
  const letters = [...new Set(page.replace(/[\s.]/g, ''))]
  const texts = letters.map((letter) => {
    const lines = rows.flatMap((row, line) => (row.includes(letter) ? line : []))
    const [first, last] = [lines[0]!, lines.at(-1)!]
    const [left, right] = [rows[first]!.indexOf(letter), rows[first]!.lastIndexOf(letter)]
    return { letter, box: { x: left, y: -last, width: right - left + 0.9, height: last - first + 0.9 } }
  })
  return asRead(texts.toReversed())
    .map(({ letter }) => letter)
    .join('')
}

test.each([
  [
    'words along the edge of a page stand beside all others',
    `a.bbbb
     a.....
     a..cc.
     a.dddd`,
  ],
  [
    'a column beside a longer one',
    `aaaaaaa
     bbb.ccc
     bbb.ddd
     bbb.eee`,
  ],
  [
    'titles stand above their texts',
    `aaaaaaaaaaa
     bb..dd..ff.
     ccc.eee.ggg`,
  ],
  [
    'prices belong to their dishes',
    `aaaaaa..b
     cccc....d
     eeeee...f`,
  ],
  [
    'a line at the foot comes last',
    `aaa.bbb
     .......
     .......
     .......
     ccc....`,
  ],
])('%s', (_, page) => {
  expect(read(page)).toBe([...read(page)].sort().join(''))
})
