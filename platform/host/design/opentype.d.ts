/** What the host uses of the font reader, which comes without types of its own. */
declare module 'opentype.js' {
  export interface TextOptions {
    readonly kerning?: boolean
    /** In em. */
    readonly letterSpacing?: number
  }

  export interface Font {
    readonly unitsPerEm: number
    readonly ascender: number
    readonly descender: number
    readonly tables: { readonly os2: { readonly sCapHeight: number; readonly sxHeight: number } }
    getAdvanceWidth(text: string, size: number, options?: TextOptions): number
    getPath(
      text: string,
      x: number,
      y: number,
      size: number,
      options?: TextOptions,
    ): { toPathData(decimals: number): string }
  }

  const opentype: { parse(file: ArrayBuffer): Font }
  export default opentype
}
