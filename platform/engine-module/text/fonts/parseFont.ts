import opentype, { type Font } from 'opentype.js'

/** What a font tells of itself and its glyphs. How letters are put together is the drawing library's business. */
const needed: readonly string[] = [
  ...['cmap', 'head', 'hhea', 'hmtx', 'maxp', 'name', 'OS/2', 'post'],
  ...['loca', 'glyf', 'CFF ', 'CFF2'],
  ...['fvar', 'avar', 'gvar', 'COLR', 'CPAL'],
]

/** Reads a font without those tables that nobody asks for here: they take the longest, and may well be damaged. */
export function parseFont(bytes: Uint8Array): Font {
  const font = bytes.slice()
  const data = new DataView(font.buffer)
  const tables = Math.min(data.getUint16(4), Math.floor((font.length - 12) / 16))
  for (let table = 0; table < tables; table++) {
    const name = font.subarray(12 + table * 16, 16 + table * 16)
    // The reader passes over names that it doesn't know.
    if (!needed.includes(String.fromCharCode(...name))) name.fill(0)
  }
  return opentype.parse(font.buffer)
}
