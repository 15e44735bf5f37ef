/*
 * Tests how fonts are read from files: damaged ones, contradictory names and weights, and
 * collections. The names are checked on made-up tables, the rest on font files from installed
 * packages. As no package here supplies a collection, one is put together from two single fonts.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { expect, test } from 'vitest'
import { readFonts } from './fontFacts'
import { familyOf, weightOf } from './fontNames'

const { resolve } = createRequire(import.meta.url)

test('a font with a single wrong byte is refused, and keeps nobody busy', async () => {
  const font = readFileSync(resolve('@fontsource/dm-sans/files/dm-sans-latin-400-normal.woff'))
  await expect(readFonts('whole.woff', font)).resolves.toMatchObject([{ family: 'DM Sans', weight: 400 }])
  // The same bytes were read without complaint just before, so this one change is what gets the
  // file refused.
  font[374] = 157
  await expect(readFonts('damaged.woff', font)).rejects.toThrow('damaged.woff is no font that can be used.')
})

test.each([
  ['Gant', 'Gant Black', 'Black', 900, 'Gant', 900],
  [undefined, 'Gant Black', 'Regular', 900, 'Gant', 900],
  [undefined, 'Gant Extra Bold', 'Regular', 800, 'Gant', 800],
  [undefined, 'Archivo Black', 'Regular', 400, 'Archivo Black', 400],
  [undefined, 'Gant Rg', 'Bold', 700, 'Gant', 700],
  [undefined, 'Gant', 'Bold Italic', 400, 'Gant', 700],
  ['Gant', 'Gant Thin', 'Thin', 250, 'Gant', 100],
  ['Gant', 'Gant Cond', 'Condensed Bold', 7, 'Gant Condensed', 700],
])(
  'a font of %s, to others %s %s of weight %s, is %s in %s',
  (preferredFamily, fontFamily, subfamily, weightClass, family, weight) => {
    // "Gant Black" of 900 loses its last word because word and weight agree; "Archivo Black" of
    // 400 keeps it because they don't. A weight of 400 or 250 gives way to the word in the
    // subfamily, and 7 counts as 700.
    const named = { preferredFamily, fontFamily, subfamily, weightClass }
    expect([familyOf(named), weightOf(named)]).toEqual([family, weight])
  },
)

/** A collection as programs write it: the fonts one after the other, with places counted from its beginning. */
function collectionOf(fonts: readonly Buffer[]): Buffer {
  const head = Buffer.alloc(12 + fonts.length * 4)
  head.write('ttcf')
  head.writeUInt32BE(0x00010000, 4)
  head.writeUInt32BE(fonts.length, 8)
  let place = head.length
  const moved = fonts.map((given, index) => {
    // Fills up to a multiple of four: 10 bytes get 2 more. `concat` copies, so the fonts given
    // stay unchanged when places are rewritten below.
    const font = Buffer.concat([given, Buffer.alloc(-given.length & 3)])
    head.writeUInt32BE(place, 12 + index * 4)
    // Table records start at byte 12 and take 16 bytes each, with the table's place 8 bytes in,
    // hence 20. Each place moves by as much as the font does.
    for (let table = 0; table < font.readUInt16BE(4); table++)
      font.writeUInt32BE(font.readUInt32BE(20 + table * 16) + place, 20 + table * 16)
    place += font.length
    return font
  })
  return Buffer.concat([head, ...moved])
}

test('each font of a collection becomes a file of its own', async () => {
  const [regular, bold] = ['400Regular', '700Bold'].map((kind) =>
    readFileSync(resolve(`@expo-google-fonts/caveat/${kind}/Caveat_${kind}.ttf`)),
  ) as [Buffer, Buffer]
  const collection = collectionOf([regular, bold])
  const fonts = await readFonts('Caveat.ttc', collection)
  expect(fonts).toMatchObject([
    { name: 'Caveat 1.ttf', family: 'Caveat', weight: 400 },
    { name: 'Caveat 2.ttf', family: 'Caveat', weight: 700 },
  ])
  // Opens only if the places of its tables count from its own beginning again.
  await expect(readFonts('alone.ttf', Buffer.from(fonts[1]!.content))).resolves.toMatchObject([{ weight: 700 }])
  // It claims to have more fonts than anybody could read.
  collection.writeUInt32BE(0xffffffff, 8)
  await expect(readFonts('Caveat.ttc', collection)).rejects.toThrow('Caveat.ttc is no font that can be used.')
})
