import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import { OpenFonts } from './OpenFonts'

const { resolve } = createRequire(import.meta.url)

test('a web font is measured, and a damaged one holds nothing up', async () => {
  const font = readFileSync(resolve('@fontsource/dm-sans/files/dm-sans-latin-400-normal.woff'))
  const damaged = Buffer.from(font)
  damaged[374] = 157
  const fonts = new OpenFonts(
    async (uri) => (uri === 'whole' ? font : damaged),
    () => damaged,
  )
  await expect(fonts.measure('whole')).resolves.toMatchObject({ unitsPerEm: 1000 })
  await expect(fonts.measure('damaged')).rejects.toThrow()
  expect(fonts.find('other')).toBeUndefined()
})
