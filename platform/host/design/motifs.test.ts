/*
 * Checks which drawable things a text is taken to name, in English and German, including words
 * that only look like one.
 */
import { sights } from 'platform/gateway'
import { expect, test } from 'vitest'
import { thingsIn } from './motifs'

test('whatever has a name is the only thing that this name means', () => {
  // Sights without `names` are skipped, since `thingsIn` can't find them by name.
  for (const [name, { names }] of Object.entries(sights)) if (names) expect(thingsIn(name)).toEqual([name])
})

test.each([
  ['An arrow pointing left and a glass of wine', ['arrow left', 'wine glass']],
  ['Hot dogs and ice cream', ['hot dog', 'ice cream']],
  ['Pfeil nach rechts, Luftballons', ['arrow', 'balloons']],
  ['Key facts, presented by Mrs Fox', []],
  ['A five-star hen party, Sun 12 May', []],
  ['Bear with us, the ring road is closed', []],
  ['Birnen, erdbeerrot', ['pear']],
  ['A table tent in dusty rose', []],
])('“%s” speaks of %j', (text, things) => expect(thingsIn(text)).toEqual(things))
