import type { FontMetrics } from 'editor-kit/module'
import type { Font } from 'opentype.js'
import { type ExaminedFont, UnreadableFont } from './ExaminedFont'
import { parseFont } from './parseFont'
import { unpackFont } from './unpackFont'

/** Reads a font file from its beginning to its end. A damaged one may keep it busy for good. */
export async function examineFont(file: Uint8Array): Promise<ExaminedFont> {
  try {
    // The reader of fonts unpacks some by itself, and would never end with a damaged one.
    const bytes = await unpackFont(file)
    return { bytes, metrics: metricsOf(parseFont(bytes)) }
  } catch {
    throw new UnreadableFont()
  }
}

const metricsOf = ({ ascender, descender, unitsPerEm, tables: { hhea, os2, post } }: Font): FontMetrics => ({
  ascender,
  descender,
  unitsPerEm,
  lineGap: hhea.lineGap,
  capHeight: os2.sCapHeight,
  xHeight: os2.sxHeight,
  underlineOffset: post.underlinePosition,
  underlineSize: post.underlineThickness,
  strikeoutOffset: os2.yStrikeoutPosition,
  strikeoutSize: os2.yStrikeoutSize,
})
