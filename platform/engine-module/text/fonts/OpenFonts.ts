import type { FontMetrics } from 'editor-kit/module'
import opentype, { type Font } from 'opentype.js'
import { woff2Decode } from 'woff-lib/woff2/decode'
import { Failure } from '../../native/Failure'
import { fileOf, type ReadFile } from './Fonts'

/** What font files tell of themselves and the drawing library keeps back: their measures and the outlines of their glyphs. */
export class OpenFonts {
  private readonly opened = new Map<string, Font>()
  private readonly opening = new Map<string, Promise<Font>>()

  constructor(
    private readonly read: ReadFile,
    private readonly peek: (uri: string) => Uint8Array | undefined,
  ) {}

  /** The font if it can be opened at once. Of the others the first question starts the work, and a later one gets them. */
  find(address: string): Font | undefined {
    const uri = fileOf(address)
    const known = this.opened.get(uri)
    const bytes = known ? undefined : this.peek(uri)
    if (bytes && !isCompressed(bytes)) return this.keep(uri, parse(bytes))
    if (!known) this.open(uri).catch(() => {})
    return known
  }

  open(address: string): Promise<Font> {
    const uri = fileOf(address)
    const known = this.opened.get(uri)
    if (known) return Promise.resolve(known)
    const running = this.opening.get(uri) ?? this.load(uri).finally(() => this.opening.delete(uri))
    this.opening.set(uri, running)
    return running
  }

  async measure(uri: string): Promise<FontMetrics> {
    const { unitsPerEm, ascender, descender, tables } = await this.open(uri)
    const { hhea, os2, post } = tables
    return {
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
    }
  }

  private async load(uri: string): Promise<Font> {
    const bytes = await this.read(uri)
    return this.keep(uri, parse(isCompressed(bytes) ? await woff2Decode(bytes) : bytes))
  }

  private keep(uri: string, font: Font): Font {
    this.opened.set(uri, font)
    return font
  }
}

/** WOFF2, whose compression takes a while to undo. */
const isCompressed = (bytes: Uint8Array): boolean => String.fromCharCode(...bytes.subarray(0, 4)) === 'wOF2'

function parse(bytes: Uint8Array): Font {
  try {
    return opentype.parse(bytes.slice().buffer)
  } catch {
    throw new Failure('A font could not be read: its file is none.')
  }
}
