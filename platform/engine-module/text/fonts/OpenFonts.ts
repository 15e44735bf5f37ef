import type { FontMetrics } from 'editor-kit/module'
import opentype, { type Font } from 'opentype.js'
import { Failure } from '../../native/Failure'
import { fileOf, type ReadFile } from './Fonts'

/** What font files tell of themselves and the drawing library keeps back: their measures and the outlines of their glyphs. */
export class OpenFonts {
  private readonly opened = new Map<string, Font>()
  /** Files that have been read and wait for somebody who needs the font. */
  private readonly unpacked = new Map<string, Uint8Array>()
  private readonly unpacking = new Map<string, Promise<Uint8Array>>()

  constructor(
    private readonly read: ReadFile,
    private readonly peek: (uri: string) => Uint8Array | undefined,
  ) {}

  /** The font, if its file is at hand. The first question for any other one starts its reading. */
  find(address: string): Font | undefined {
    const uri = fileOf(address)
    const known = this.opened.get(uri)
    if (known) return known
    const bytes = this.unpacked.get(uri) ?? this.peek(uri)
    if (bytes && !isCompressed(bytes)) return this.open(uri, bytes)
    this.prepare(uri)
    return undefined
  }

  /** Reads a file in the background, so that `find` has it. Whoever needs the font is told of a failure. */
  prepare(address: string): void {
    const uri = fileOf(address)
    if (!this.opened.has(uri) && !this.unpacked.has(uri)) this.unpack(uri).catch(() => {})
  }

  async measure(address: string): Promise<FontMetrics> {
    const uri = fileOf(address)
    const { unitsPerEm, ascender, descender, tables } = this.open(uri, await this.unpack(uri))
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

  private open(uri: string, bytes: Uint8Array): Font {
    const font = this.opened.get(uri) ?? parse(bytes)
    this.opened.set(uri, font)
    this.unpacked.delete(uri)
    return font
  }

  private unpack(uri: string): Promise<Uint8Array> {
    const work =
      this.unpacking.get(uri) ??
      this.read(uri)
        .then((bytes) => (isCompressed(bytes) ? decompressed(bytes) : bytes))
        .then((bytes) => {
          this.unpacked.set(uri, bytes)
          return bytes
        })
        .finally(() => this.unpacking.delete(uri))
    this.unpacking.set(uri, work)
    return work
  }
}

/** Web fonts, whose compression takes a while to undo. The reader of fonts would never end with a damaged one. */
const isCompressed = (bytes: Uint8Array): boolean => ['wOFF', 'wOF2'].includes(signatureOf(bytes))

const signatureOf = (bytes: Uint8Array): string => String.fromCharCode(...bytes.subarray(0, 4))

/** The code for it comes when it is needed. */
async function decompressed(bytes: Uint8Array): Promise<Uint8Array> {
  const { woff2Decode, woffDecode } = await import('woff-lib/decode')
  return signatureOf(bytes) === 'wOF2' ? woff2Decode(bytes) : woffDecode(bytes)
}

function parse(bytes: Uint8Array): Font {
  try {
    return opentype.parse(bytes.slice().buffer)
  } catch {
    throw new Failure('A font could not be read: its file is none.')
  }
}
