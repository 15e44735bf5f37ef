/*
 * Checks with short sentences such as `A 0-4 ~1, B 3-7` that real times become shown ones and that
 * shown ones, changed or not, lead back to real times. `rowOf` reads such a sentence into a row
 * and `inWords` writes it out again, so a case is compared as text. The last test uses plain
 * elements, since the sentences have no place for trims.
 */
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { expect, test } from 'vitest'
import type { ClipElement, ClipRow } from '../rows/ClipRow'
import { realRows } from './realRows'
import { shownRows } from './shownRows'

/** `A 0-4 ~1, B 3-7`: clips with the seconds from which to which they last, and how long their transition would. */
const rowOf = (words: string): ClipRow => ({
  id: 0,
  elements: [...words.matchAll(/(\w) ([\d.]+)-([\d.]+)(?: ~([\d.]+))?/g)].map(([, name, from, to, transition]) => ({
    id: name!.charCodeAt(0),
    start: Number(from),
    duration: Number(to) - Number(from),
    transition: Number(transition ?? 0),
  })),
})
const short = (seconds: number) => +seconds.toFixed(3)
const inWords = ({ elements }: ClipRow) =>
  elements
    .map(({ id, transition, ...times }) => {
      // The letter comes back from its character code, which is the id: `A` is 65. A transition of
      // 0 is left out, so the text matches sentences without `~`.
      const ends = `${String.fromCharCode(id)} ${short(times.start)}-${short(endOf(times as ClipElement))}`
      return transition ? `${ends} ~${transition}` : ends
    })
    .join(', ')

test.each([
  ['that is whole', 'A 0-4 ~1, B 3-7', 'A 0-3.5 ~1, B 3.5-7'],
  ['that is shorter than it was meant', 'A 0-3.4 ~1, B 3-7', 'A 0-3.2 ~1, B 3.2-7'],
  ['without clips that touch', 'A 0-3 ~1, B 3.5-7', 'A 0-3 ~1, B 3.5-7'],
  ['under which the first clip goes on', 'A 0-6 ~1, B 3-9', 'A 0-3.5 ~1, B 3.5-9'],
  ['on both sides', 'A 0-4 ~1, B 3-5 ~3, C 4-9', 'A 0-3.5 ~1, B 3.5-4.5 ~3, C 4.5-9'],
])('a timeline shows a transition %s', (_, real, shown) => {
  // In the first case the clips share 3 to 4 and meet at 3.5. In the fourth, `A` goes on to 6, so
  // 2.5 seconds of it are hidden, and the way back has to restore them.
  const [row] = shownRows([rowOf(real)])
  expect(inWords(row!)).toBe(shown)
  expect(inWords(realRows([rowOf(real)], [row!])[0]!)).toBe(real)
})

/**
 * The two meet at 3.5, and `B` really starts at 3. When the end of `A` is pulled to 3.2, the clips
 * still share something on both sides of it, so `A` really ends at 2 * 3.2 - 3 = 3.4. Pulled to
 * 2.5, it shares nothing, and 2.5 is its real end.
 */
const joined = 'A 0-4 ~1, B 3-7'
test.each([
  ['the first one is pulled at its end', joined, 'A 0-3.2, B 3.5-7', 'A 0-3.4 ~1, B 3-7'],
  ['it is pulled further', joined, 'A 0-2.5, B 3.5-7', 'A 0-2.5 ~1, B 3-7'],
  ['the second one is pulled at its start', joined, 'A 0-3.5, B 3.8-7', 'A 0-4 ~1, B 3.6-7'],
  ['the second one is moved a little', joined, 'A 0-3.5, B 3.8-7.3', 'A 0-4 ~1, B 3.6-7.6'],
  ['it is moved away', joined, 'A 0-3.5, B 6-9.5', 'A 0-4 ~1, B 6-10'],
  ['it comes back', 'A 0-4 ~1, B 6-10', 'A 0-4, B 4-8', 'A 0-4 ~1, B 3-7'],
  ['the first one pushes it', joined, 'A 0-5, B 5-8.5', 'A 0-5.5 ~1, B 4.5-8.5'],
  ['a third comes between them', `${joined}, C 9-11`, 'A 0-3.5, C 3.5-5.5, B 5.5-9', 'A 0-4 ~1, C 3-5, B 5-9'],
  ['they change places', joined, 'B 0-3.5, A 3.5-7', 'B 0-4, A 4-8 ~1'],
  ['the second one leaves', `${joined}, C 7-9`, 'A 0-3.5, C 7-9', 'A 0-4 ~1, C 7-9'],
  ['another one moves', `${joined}, C 9-11`, 'A 0-3.5, B 3.5-7, C 8-10', `${joined}, C 8-10`],
])('of two clips that a transition joins, %s', (_, before, changed, after) => {
  const rows = [rowOf(before)]
  const shown = new Map(shownRows(rows)[0]!.elements.map((element) => [element.id, element]))
  const row = rowOf(changed)
  // The sentence gives only order and times. What is hidden and the transition come from the shown
  // clip, and without `hidden` the clips would no longer count as joined.
  const elements = row.elements.map(({ id, start, duration }) => ({ ...shown.get(id)!, start, duration }))
  const real = realRows(rows, [{ ...row, elements }])
  expect(inWords(real[0]!)).toBe(after)
  // What is seen now leads to the same times.
  expect(inWords(realRows(real, shownRows(real))[0]!)).toBe(after)
})

test('what is hidden of a film is nothing to pull out, and what is pulled in at the start is cut from it', () => {
  const film = { duration: 4, trimOffset: 2, maxDuration: 6 }
  const rows: ClipRow[] = [
    {
      id: 0,
      elements: [
        { id: 1, start: 0, ...film, transition: 1 },
        { id: 2, start: 3, ...film },
      ],
    },
  ]
  const [row] = shownRows(rows)
  const [first, second] = row!.elements as [ClipElement, ClipElement]
  // Each clip hides half a second, which leaves 5.5 - 2 - 3.5 = 0 to pull out.
  for (const { duration, maxDuration, trimOffset } of [first, second])
    expect(maxDuration! - trimOffset! - duration).toBe(0)
  // The start goes from 3.5 to 4.5 and the end stays at 7. The clips are now apart, so the hidden
  // half second is cut off as well: the trim becomes 3 + 0.5 = 3.5, and 3.5 + 2.5 reaches the end
  // of the film at 6.
  const pulled = { ...second, start: 4.5, duration: 2.5, trimOffset: 3 }
  expect(realRows(rows, [{ ...row!, elements: [first, pulled] }])[0]!.elements[1]).toMatchObject({
    start: 4.5,
    duration: 2.5,
    trimOffset: 3.5,
    maxDuration: 6,
  })
})
