/** What the stand-ins use of the font reader, which comes without types of its own. */
declare module 'opentype.js' {
  export interface TextOptions {
    readonly kerning?: boolean
    /** In em. */
    readonly letterSpacing?: number
  }

  /** Places are counted downwards. */
  export type PathCommand =
    | { readonly type: 'M' | 'L'; readonly x: number; readonly y: number }
    | { readonly type: 'Q'; readonly x1: number; readonly y1: number; readonly x: number; readonly y: number }
    | {
        readonly type: 'C'
        readonly x1: number
        readonly y1: number
        readonly x2: number
        readonly y2: number
        readonly x: number
        readonly y: number
      }
    | { readonly type: 'Z' }

  export interface Path {
    readonly commands: readonly PathCommand[]
    toPathData(decimals: number): string
  }

  export interface Glyph {
    readonly index: number
    /** `variation` sets the axes of a variable font. */
    getPath(
      x: number,
      y: number,
      size: number,
      options: { readonly variation?: Readonly<Record<string, number>> },
      font: Font,
    ): Path
  }

  export type NameKey = 'fontFamily' | 'fontSubfamily' | 'preferredFamily' | 'preferredSubfamily'

  /** By language. The preferred family has all its weights, where the other has fewer. */
  export type Names = Readonly<Partial<Record<NameKey, Readonly<Record<string, string>>>>>

  export interface Font {
    /** By platform. */
    readonly names: Readonly<Record<string, Names | undefined>>
    readonly unitsPerEm: number
    readonly ascender: number
    readonly descender: number
    readonly tables: {
      readonly hhea: { readonly lineGap: number }
      readonly os2: {
        readonly sCapHeight: number
        readonly sxHeight: number
        readonly yStrikeoutPosition: number
        readonly yStrikeoutSize: number
        readonly usWeightClass: number
        /** What others may do with the file. */
        readonly fsType: number
        /** Bit 0 for italics. */
        readonly fsSelection: number
      }
      readonly post: { readonly underlinePosition: number; readonly underlineThickness: number }
      readonly fvar?: {
        readonly axes: readonly { readonly tag: string; readonly minValue: number; readonly maxValue: number }[]
      }
    }
    readonly glyphs: { get(index: number): Glyph }
    /** Glyphs in colours, from back to front. */
    readonly layers: {
      get(index: number): readonly { readonly glyph: Glyph; readonly paletteIndex: number }[] | undefined
    }
    readonly palettes: {
      /** From 0 to 255, and the opacity from 0 to 1. A layer may also be in the colour of the text. */
      getColor(
        index: number,
        palette: number,
        format: 'bgra',
      ): Readonly<Record<'r' | 'g' | 'b' | 'a', number>> | 'currentColor'
    }
    /** Of a variable font. */
    readonly variation?: {
      /** The axes that are meant where nothing else is said. */
      set(axes: Readonly<Record<string, number>>): void
      getTransform(glyph: Glyph): Glyph
    }
    stringToGlyphs(text: string): readonly Glyph[]
    /** 0 for characters that the font lacks. */
    charToGlyphIndex(character: string): number
    getAdvanceWidth(text: string, size: number, options?: TextOptions): number
    getPath(text: string, x: number, y: number, size: number, options?: TextOptions): Path
  }

  const opentype: { parse(file: ArrayBuffer): Font }
  export default opentype
}
