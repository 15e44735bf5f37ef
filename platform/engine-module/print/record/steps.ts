import type { Canvas, Path } from 'canvaskit-wasm'
import type { Letters, Told } from '../../drawing'
import type { Matrix } from '../../geometry'
import type { NotedPaint } from './PaintBook'

/** What a page is made of, from back to front: drawings, and layers of them that are mixed with the rest as a whole. */
export type Step = Drawing | Layer | Words

interface Placed {
  /** From its own coordinates to the page's. */
  readonly map: Matrix
  readonly clips: readonly Clip[]
}

/** A call of the drawing library's canvas. */
export interface Drawing extends Placed {
  readonly type: 'drawing'
  readonly method: DrawingMethod
  readonly parameters: readonly unknown[]
  readonly paint?: NotedPaint
  /** What the painter has told of the first thing that it draws. */
  readonly told?: Told
}

export interface Layer extends Placed {
  readonly type: 'layer'
  readonly steps: readonly Step[]
  readonly paint?: NotedPaint
}

/** What is to be read here, whatever becomes of the letters on their way to the page. */
interface Words extends Placed {
  readonly type: 'words'
  readonly letters: Letters
}

/** Where something is seen: inside of a path or around it. */
export interface Clip {
  readonly path: Path
  readonly map: Matrix
  readonly isAround: boolean
}

export type DrawingMethod = Extract<keyof Canvas, `draw${string}`>
