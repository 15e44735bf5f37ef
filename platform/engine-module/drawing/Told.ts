import type { Image } from 'canvaskit-wasm'
import type { BlockId, Vec2 } from 'editor-kit/module'
import type { Matrix } from '../geometry'

/**
 * What the drawing library knows of its own objects and keeps to itself. Painters tell it where a page is to be written down
 * and not only drawn; what nobody tells becomes a picture there.
 */
export type Told =
  | { readonly type: 'color'; readonly color: Float32Array }
  | Gradient
  | ToldPicture
  | { readonly type: 'letters'; readonly letters: Letters }
  | { readonly type: 'dashes'; readonly lengths: readonly number[]; readonly offset: number }

export interface ToldPicture {
  readonly type: 'picture'
  readonly image: Image
  /** From its pixels to what is filled with it. */
  readonly map: Matrix
  /** The address of the file that it was decoded from, if it is all of that. */
  readonly file: string | undefined
  /** It may show inks that somebody has named: effects have made it of something else than pictures. */
  readonly hasInks: boolean
}

/** Runs from one point to another, or from a point outwards to a radius, and stays as it is beyond its ends. */
export interface Gradient {
  readonly type: 'gradient'
  readonly from: Vec2
  readonly to: Vec2
  readonly radius?: number
  /** In their order. */
  readonly colors: readonly Float32Array[]
  readonly places: readonly number[]
}

/** A row of letters that stay letters. */
export interface Letters {
  /** The block whose text they belong to. */
  readonly block: BlockId
  readonly face: Face
  readonly size: number
  readonly glyphs: readonly number[]
  /** How far each takes the writing on. */
  readonly widths: readonly number[]
  /** Four numbers for each glyph: the cosine and sine of its turn, and where it begins on its line. */
  readonly forms: readonly number[]
  /** What each says: letters that became one glyph together, or nothing where another glyph has said it. */
  readonly texts: readonly string[]
}

/** What letters are drawn in. */
export interface Face {
  /** As the font calls itself. */
  readonly family: string
  /** Where the drawing library has looked for the letters, one file after the other. */
  readonly files: readonly string[]
  /** How a variable font is set, by its axes. */
  readonly variation: Readonly<Record<string, number>>
}

export type Tell = (thing: object, told: Told) => void
