import type { FontMetrics } from 'editor-kit/module'
import type { Font } from 'opentype.js'
import { type ExaminedFont, UnreadableFont } from './ExaminedFont'
import { fileOf, type ReadFile } from './Fonts'
import { parseFont } from './parseFont'

/** What font files tell of themselves and the drawing library keeps back: their measures and the outlines of their glyphs. */
export class OpenFonts {
  private readonly opened = new Map<string, Font>()
  private readonly examined = new Map<string, ExaminedFont | UnreadableFont>()
  private readonly examining = new Map<string, Promise<ExaminedFont>>()

  constructor(
    private readonly read: ReadFile,
    /** Foreign fonts are examined before they are opened here, where a damaged one would hold everything up. */
    private readonly examine: (file: Uint8Array) => Promise<ExaminedFont>,
    /** Files that are at hand and known to be sound. */
    private readonly peek: (uri: string) => Uint8Array | undefined,
  ) {}

  /** The font, if its file is at hand. The first question for any other one starts its reading. */
  find(address: string): Font | undefined {
    const uri = fileOf(address)
    const known = this.opened.get(uri)
    if (known) return known
    const examined = this.examined.get(uri)
    if (examined instanceof UnreadableFont) throw examined
    const bytes = examined?.bytes ?? this.peek(uri)
    if (bytes && !isCompressed(bytes)) return this.parse(uri, bytes)
    this.prepare(uri)
    return undefined
  }

  /** Whether it has been found out yet if the font can be opened. */
  isKnown(address: string): boolean {
    const uri = fileOf(address)
    return this.opened.has(uri) || this.examined.has(uri)
  }

  /** The font once its file has been read. Nothing for one that can't be. */
  async open(address: string): Promise<Font | undefined> {
    try {
      await this.look(fileOf(address))
      return this.find(address)
    } catch {
      return undefined
    }
  }

  /** Reads a file in the background, so that `find` has it. Whoever needs the font is told of a failure. */
  prepare(address: string): void {
    const uri = fileOf(address)
    if (!this.opened.has(uri) && !this.examined.has(uri)) this.look(uri).catch(() => {})
  }

  async measure(address: string): Promise<FontMetrics> {
    const { metrics } = await this.look(fileOf(address))
    return metrics
  }

  private parse(uri: string, bytes: Uint8Array): Font {
    try {
      const font = parseFont(bytes)
      this.opened.set(uri, font)
      return font
    } catch {
      throw new UnreadableFont()
    }
  }

  private look(uri: string): Promise<ExaminedFont> {
    const work = this.examining.get(uri) ?? this.start(uri).finally(() => this.examining.delete(uri))
    this.examining.set(uri, work)
    return work
  }

  private async start(uri: string): Promise<ExaminedFont> {
    const result = this.examined.get(uri) ?? (await this.examine(await this.read(uri)).catch(unreadable))
    this.examined.set(uri, result)
    if (result instanceof UnreadableFont) throw result
    return result
  }
}

/** Any other failure may be gone the next time. */
function unreadable(error: unknown): UnreadableFont {
  if (error instanceof UnreadableFont) return error
  throw error
}

const isCompressed = (bytes: Uint8Array): boolean =>
  ['wOFF', 'wOF2'].includes(String.fromCharCode(...bytes.subarray(0, 4)))
