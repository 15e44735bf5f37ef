import { expect, test } from 'vitest'
import { examineInTime } from './examineInTime'

/** A font of one table, which gives glyphs to four thousand million characters. */
function endlessFont(): Uint8Array {
  const [head, entry] = [
    [0x10000, 0x10000, 0],
    [0x636d6170, 0, 28, 40],
  ]
  const [table, group] = [
    [1, 0x3000a, 12, 0xc0000, 28, 0, 1],
    [0, 0xffffffff, 0],
  ]
  const view = new DataView(new ArrayBuffer(68))
  for (const [index, word] of [head, entry, table, group].flat().entries()) view.setUint32(index * 4, word)
  return new Uint8Array(view.buffer)
}

test('a font that would be read for minutes is given up, and the next one is read', async () => {
  const read = async (address: string) => new Uint8Array(await (await fetch(address)).arrayBuffer())
  const host = { readModuleFile: () => read('/assets/core/fonts.js') }
  let longest = 0
  let last = performance.now()
  const timer = setInterval(() => {
    longest = Math.max(longest, performance.now() - last)
    last = performance.now()
  }, 20)
  const start = performance.now()
  await expect(examineInTime(host, endlessFont())).rejects.toThrow('its file is none')
  const patience = performance.now() - start
  const { metrics } = await examineInTime(host, await read('/assets/ui/fonts/InterVariable.woff2'))
  clearInterval(timer)
  expect(metrics.unitsPerEm).toBe(2048)
  // A busy machine holds the window up as well, but not all that time.
  expect(longest).toBeLessThan(patience / 2)
})
