import type { FontMetrics } from 'editor-kit/module'
import type { Font } from 'opentype.js'
import { type ExaminedFont, UnreadableFont } from './ExaminedFont'
import { letterHeight } from './letterHeight'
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

function metricsOf(font: Font): FontMetrics {
  const { ascender, descender, unitsPerEm, tables } = font
  const { hhea, os2, post } = tables
  return {
    ascender,
    descender,
    unitsPerEm,
    lineGap: hhea.lineGap,
    capHeight: letterHeight(font, 'H'),
    xHeight: letterHeight(font, 'x'),
    underlineOffset: post.underlinePosition,
    underlineSize: post.underlineThickness,
    strikeoutOffset: os2.yStrikeoutPosition,
    strikeoutSize: os2.yStrikeoutSize,
  }
}
