/*
 * Makes two short films one after the other, then both at once, and compares the bytes of each
 * pair.
 */
import { expect, test } from 'vitest'
import { filmThing } from '.'

test('films that are made at the same time are what each is alone', async () => {
  const colors = { pale: '#f6f1e7', dark: '#1d2b3a', accent: '#e07a4b', second: '#3f7f8c', soft: '#cfe0dc' }
  const film = (thing: string) => filmThing({ thing, colors, seed: 4 }, { ratio: 1, seconds: 0.5 })
  const things = ['hills', 'city']
  const alone: Uint8Array[] = []
  // Awaited one by one, so that no other film of this test is in the making.
  for (const thing of things) alone.push(await film(thing))
  for (const [index, bytes] of (await Promise.all(things.map(film))).entries()) {
    // Compared first, as the count below wouldn't notice bytes missing at the end.
    expect(bytes.length).toBe(alone[index]!.length)
    // They say when they were made.
    expect(bytes.filter((byte, place) => byte !== alone[index]![place]).length).toBeLessThan(16)
  }
})
