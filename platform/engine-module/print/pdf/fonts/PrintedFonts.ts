import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { Font } from 'opentype.js'
import type { Letters } from '../../../drawing'
import { addLetters, fontOf } from '../../../text/fonts/fontOf'
import type { OpenFonts } from '../../../text/fonts/OpenFonts'
import type { ColoredOutline, LetterShapes } from '../../record/Arranging'
import type { PrintFile } from '../PrintFile'
import { PrintedFont } from './PrintedFont'

/** The fonts of one PDF: which there are, and what of each comes with the file. */
export class PrintedFonts implements LetterShapes {
  private readonly opened = new Map<string, Font | undefined>()
  private readonly fonts = new WeakMap<Letters, Font>()
  private readonly printed = new Map<Font, Map<string, PrintedFont>>()
  /** For words that are only to be read. */
  readonly unseen: PrintedFont

  constructor(
    private readonly kit: CanvasKit,
    private readonly file: PrintFile,
    private readonly files: OpenFonts,
    /** Deletes an outline when the file is written. */
    private readonly own: (path: Path) => Path,
  ) {
    this.unseen = new PrintedFont(file, 'Unseen')
  }

  /** Reads the files that some letters are drawn in. Only then can anything be said of these. */
  async prepare(letters: Letters): Promise<void> {
    for (;;) {
      let missing: string | undefined
      const font = fontOf(letters.face, letters.texts, (file) => {
        if (!this.opened.has(file)) missing ??= file
        return missing ? undefined : this.opened.get(file)
      })
      if (missing) this.opened.set(missing, await this.files.open(missing))
      else {
        if (font) this.fonts.set(letters, font)
        return
      }
    }
  }

  readonly outlinesOf = (letters: Letters): Path | undefined => {
    const font = this.fonts.get(letters)
    return font && this.pathOf({ ...letters, variation: letters.face.variation }, font)
  }

  readonly layersOf = (letters: Letters): readonly ColoredOutline[] | undefined => {
    const font = this.fonts.get(letters)
    if (!font || letters.glyphs.every((glyph) => !font.layers.get(glyph)?.length)) return undefined
    return letters.glyphs.flatMap((glyph, index) => {
      const forms = letters.forms.slice(index * 4, index * 4 + 4)
      const layers = font.layers.get(glyph) ?? []
      return layers.map(({ glyph, paletteIndex }) => {
        const path = this.pathOf({ forms, glyphs: [glyph.index], size: letters.size, variation: {} }, font)
        const color = font.palettes.getColor(paletteIndex, 0, 'bgra')
        if (color === 'currentColor') return { path }
        return { path, color: Float32Array.of(color.r / 255, color.g / 255, color.b / 255, color.a) }
      })
    })
  }

  /** Whether letters may come with the file as such, and their font can be read. */
  readonly mayBePrinted = (letters: Letters): boolean => {
    const rights = this.fonts.get(letters)?.tables.os2.fsType
    return rights !== undefined && (rights & forbidding) === 0 && (rights & allRights) !== restricted
  }

  fontFor(letters: Letters): PrintedFont {
    const font = this.fonts.get(letters)
    if (!font) return this.unseen
    const { family, variation } = letters.face
    const key = font.tables.fvar ? JSON.stringify(variation) : ''
    const faces = this.printed.get(font) ?? new Map<string, PrintedFont>()
    const face = faces.get(key) ?? new PrintedFont(this.file, family, { font, variation })
    this.printed.set(font, faces.set(key, face))
    return face
  }

  /** Writes all fonts, once no page needs another letter. */
  finish(): void {
    for (const faces of this.printed.values()) for (const font of faces.values()) font.finish()
    this.unseen.finish()
  }

  private pathOf(letters: Parameters<typeof addLetters>[2], font: Font): Path {
    const builder = new this.kit.PathBuilder()
    addLetters(this.kit, builder, letters, font)
    return this.own(builder.detachAndDelete())
  }
}

/** How fonts write what others may do with them: one of four rights, and what is forbidden beside it. */
const allRights = 0b1111
const restricted = 0b10
const forbidding = 0x100 | 0x200
