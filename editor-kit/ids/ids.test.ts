/*
 * Checks that hashes and ids keep their form when `crypto` offers nothing but random bytes.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { hashOf, newId } from '.'

afterEach(() => vi.unstubAllGlobals())

test('pages without encryption name things and contents as all others do', async () => {
  // 55 bytes are the most whose ending fits one block of 64; 56 need two.
  const contents = [0, 1, 55, 56, 63, 64, 65, 1000].map((length) => new Uint8Array(length).map((_, at) => at * 7))
  const hashes = await Promise.all(contents.map(hashOf))
  // Without `subtle` and `randomUUID`, both functions take their own way.
  vi.stubGlobal('crypto', { getRandomValues: (bytes: Uint8Array) => bytes.fill(0xff) })
  expect(await Promise.all(contents.map(hashOf))).toEqual(hashes)
  expect(newId()).toBe('ffffffff-ffff-4fff-bfff-ffffffffffff')
})
