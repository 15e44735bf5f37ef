/*
 * Runs `OpenFonts` with the real `examineFont` on font files from installed packages, which are
 * damaged in memory only.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import { examineFont } from './examineFont'
import { OpenFonts } from './OpenFonts'

const { resolve } = createRequire(import.meta.url)

test('a web font is measured and found, and a damaged one is named as none', async () => {
  const font = readFileSync(resolve('@fontsource/dm-sans/files/dm-sans-latin-400-normal.woff'))
  const damaged = Buffer.from(font)
  damaged[374] = 157
  const fonts = new OpenFonts(
    async (uri) => (uri === 'whole' ? font : damaged),
    examineFont,
    () => damaged,
  )
  await expect(fonts.measure('whole')).resolves.toMatchObject({ unitsPerEm: 1000 })
  expect(fonts.find('whole')?.charToGlyphIndex('A')).toBeGreaterThan(0)
  // Nothing is examined yet, and the bytes at hand are still compressed, so `find` starts the
  // reading and returns nothing. After `measure` has failed, the same question throws.
  expect(fonts.find('damaged')).toBeUndefined()
  await expect(fonts.measure('damaged')).rejects.toThrow('its file is none')
  expect(() => fonts.find('damaged')).toThrow('its file is none')
})

test('letters of a font have outlines also where its tables for joining them are damaged', async () => {
  const file = readFileSync(resolve('@expo-google-fonts/bebas-neue/400Regular/BebasNeue_400Regular.ttf'))
  const table = file.indexOf('GPOS')
  // The entry in the file's table directory holds the table's offset eight bytes after its tag;
  // the first eight bytes of the table itself are overwritten.
  file.fill(0xff, file.readUInt32BE(table + 8), file.readUInt32BE(table + 8) + 8)
  const fonts = new OpenFonts(
    async () => file,
    examineFont,
    () => undefined,
  )
  const font = (await fonts.open('joined'))!
  expect(font.glyphs.get(font.charToGlyphIndex('A')).getPath(0, 0, 10, {}, font).toPathData(0)).toMatch(/^M/)
})
