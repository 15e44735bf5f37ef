import type { Canvas, CanvasKit, Path, Shader, SkPicture, Surface } from 'canvaskit-wasm'
import type { Block } from '../document'
import type { Size } from '../geometry'
import type { Raster } from './Raster'
import type { Tell } from './Told'
import type { Workshop } from './Workshop'

/** One pass of drawing, onto the screen or into a picture. */
export interface Painting {
  readonly kit: CanvasKit
  readonly canvas: Canvas
  readonly painters: Painters
  /** Handles, titles, grids and the like are for the screen only; so are clips that play. */
  readonly purpose: 'screen' | 'picture'
  /** Device pixels for one design unit. */
  readonly scale: number
  /** The same for pixels that are kept from frame to frame: it changes in steps while a person zooms. */
  readonly resolution: number
  /** In pixels, from one corner of a picture to the other and more: what lies farther away from anything can't be seen. */
  readonly sight?: number
  /** For the picture of one block, which becomes coarser where it would have more. */
  readonly mostPixels?: number
  /** Blocks that are drawn by other means, such as cut lines in a printed page. */
  readonly leavesOut?: (block: Block) => boolean
  /** Set where pictures are kept from frame to frame. */
  readonly memory?: PictureMemory | undefined
  /** Deletes a drawing object when the pass is over: the library does not by itself. */
  own<Thing extends { delete(): void }>(thing: Thing): Thing
  /** Clear pixels beside the canvas, of the same kind. Nothing when there are too many of them. */
  makeSurface(size: Size): Surface | null
  readonly workshop: Workshop
  /** Set where the page is written down and not only drawn. */
  readonly tell?: Tell
}

/** The same pass with something else in part, such as the canvas of a recording. */
export function changed(
  painting: Painting,
  change: Partial<Pick<Painting, 'canvas' | 'resolution' | 'makeSurface' | 'memory'>>,
): Painting {
  // Derived and not copied: whoever keeps drawings watches which values are read.
  const others = Object.entries(change).map(([name, value]) => [name, { value }])
  return Object.create(painting, Object.fromEntries(others))
}

export interface PictureMemory {
  /** The block lies outside what is being drawn. */
  misses(block: Block): boolean
  /** What the block itself shows, without its children. */
  pictureOf(painting: Painting, block: Block): SkPicture
}

/** What a fill puts inside an outline; `host` has the frame of `size` and the crop. Nothing while there is nothing to show. */
export type FillPainter = (painting: Painting, fill: Block, host: Block, size: Size) => Shader | undefined

/**
 * A kind of content that is more than an outline with a fill, such as text. It draws in the block's own coordinates, fill
 * and stroke included.
 */
export interface ContentPainter {
  paint(painting: Painting, block: Block, size: Size): void
  /** For combining, cutouts and hits: the caller deletes it. */
  outline?(kit: CanvasKit, block: Block, size: Size): Path
}

/** Turns the pixels of a block into others. The painting is the workshop's; what is made on the way goes with it. */
export type LookPass = (painting: Painting, raster: Raster) => Raster

/** What an effect or a blur does; nothing while it changes nothing. */
export type LookFilter = (part: Block) => LookPass | undefined

/** Drawn over the whole design in device pixels: handles, carets, titles. */
export type Overlay = (painting: Painting) => void

/** Who draws what, by the type of the block: each folder enters its own. */
export class Painters {
  readonly fills = new Map<string, FillPainter>()
  readonly contents = new Map<string, ContentPainter>()
  readonly filters = new Map<string, LookFilter>()
  readonly overlays: Overlay[] = []
  /** Blocks that are out of their time or otherwise not to be seen now. */
  readonly hides: ((block: Block, purpose: Painting['purpose']) => boolean)[] = []
  /** Draws a block in its parent's coordinates as `draw` does, and moved, faded or in part while it is on its way. */
  paintMoving: (painting: Painting, block: Block, draw: () => void) => void = (_painting, _block, draw) => draw()
}
