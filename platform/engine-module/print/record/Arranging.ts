import type { CanvasKit, Image, Path } from 'canvaskit-wasm'
import type { Letters } from '../../drawing'
import type { Size } from '../../geometry'
import type { Pauses } from '../Pauses'

/** What those need who make items of steps. */
export interface Arranging {
  readonly kit: CanvasKit
  /** What is seen of the page, in its pixels. */
  readonly page: Size
  /** Deletes a thing when the page is written. */
  readonly own: <Thing extends { delete(): void }>(thing: Thing) => Thing
  readonly fonts: LetterShapes
  readonly pictures: { isSolid(image: Image): boolean }
  readonly pauses: Pauses
  /** Names of the ways to mix that can be told. */
  readonly blends: ReadonlySet<string>
  /** Whether inks that colours name are to stay what they are. */
  readonly keepsInks: boolean
}

export interface LetterShapes {
  /** Whether letters may stay letters in a file for others. */
  readonly mayBePrinted: (letters: Letters) => boolean
  /** Nothing for letters whose font tells no outlines. */
  readonly outlinesOf: (letters: Letters) => Path | undefined
  /** The layers of emoji, from back to front; nothing for letters that are in the colour of their text. */
  readonly layersOf: (letters: Letters) => readonly ColoredOutline[] | undefined
}

export interface ColoredOutline {
  readonly path: Path
  /** None is that of the text. */
  readonly color?: Float32Array
}
