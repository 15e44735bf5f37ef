import type { Canvas, CanvasKit, ClipOp, Paint, Path } from 'canvaskit-wasm'
import type { Tell } from '../../drawing'
import { identity, type Matrix, matrixFrom, multiply, rotation, scaling, translation } from '../../geometry'
import { type NotedPaint, PaintBook } from './PaintBook'
import type { Clip, DrawingMethod, Layer, Step } from './steps'

interface State {
  readonly map: Matrix
  readonly clips: readonly Clip[]
  /** Where what is drawn now is written. */
  readonly steps: Step[]
  /** Ends with this state. */
  readonly layer?: Layer
}

type StateMethod =
  | 'clipPath'
  | 'clipRect'
  | 'concat'
  | 'getTotalMatrix'
  | 'restore'
  | 'rotate'
  | 'save'
  | 'saveLayer'
  | 'scale'
  | 'translate'

type Own = <Thing extends { delete(): void }>(thing: Thing) => Thing

/** Stands in for the drawing library's canvas, and writes down what it is asked to draw. */
export class PageRecorder {
  readonly steps: Step[] = []
  readonly canvas: Canvas
  private state: State = { map: identity, clips: [], steps: this.steps }
  private readonly former: State[] = []

  /** For painters: their paints are noted down. */
  readonly kit: CanvasKit
  private readonly book: PaintBook
  private readonly copies = new Map<Lent, Lent>()

  constructor(
    kit: CanvasKit,
    /** Deletes what was drawn when the page is written. Its painter may delete it at once. */
    readonly own: Own,
  ) {
    this.book = new PaintBook(kit)
    this.kit = this.book.kit
    const { former } = this
    const { ClipOp, PathBuilder } = kit
    const move = (map: Matrix) => {
      this.state = { ...this.state, map: multiply(this.state.map, map) }
    }
    const clip = (path: Path, op: ClipOp) => {
      const { clips, map } = this.state
      const next = { path: own(path), map, isAround: op === ClipOp.Difference }
      this.state = { ...this.state, clips: [...clips, next] }
    }
    const stateMethods: Pick<Canvas, StateMethod> = {
      save: () => {
        const { clips, map, steps } = this.state
        const count = former.push(this.state)
        this.state = { clips, map, steps }
        return count
      },
      saveLayer: (paint) => {
        const { clips, map } = this.state
        const steps: Step[] = []
        const layer: Layer = { type: 'layer', steps, map, clips, ...(paint && { paint: this.note(paint) }) }
        const count = former.push(this.state)
        // It is cut as a whole.
        this.state = { clips: [], map, steps, layer }
        return count
      },
      restore: () => {
        const { layer } = this.state
        this.state = former.pop() ?? this.state
        if (layer) this.state.steps.push(layer)
      },
      translate: (x, y) => move(translation(x, y)),
      scale: (x, y) => move(scaling(x, y)),
      rotate: (degrees) => move(rotation((degrees * Math.PI) / 180)),
      concat: (map) => move(matrixFrom(map as Iterable<number>)),
      getTotalMatrix: () => {
        const { a, b, c, d, e, f } = this.state.map
        return [a, c, e, b, d, f, 0, 0, 1]
      },
      clipPath: (path, op) => clip(path.copy(), op),
      clipRect: (box, op) => clip(new PathBuilder().addRect(box).detachAndDelete(), op),
    }
    // Every way to draw is written down, so that none can be forgotten.
    this.canvas = new Proxy({} as Canvas, {
      get: (_, name: keyof Canvas) =>
        name.startsWith('draw')
          ? (...parameters: readonly unknown[]) => this.draw(name as DrawingMethod, parameters)
          : stateMethods[name as StateMethod],
    })
  }

  /** For painters. Letters are written down at once: they may be on their way into a picture. */
  readonly tell: Tell = (thing, told) => {
    this.book.tell(thing, told.type === 'picture' ? { ...told, image: this.kept(told.image) } : told)
    const { clips, map, steps } = this.state
    if (told.type === 'letters') steps.push({ type: 'words', letters: told.letters, map, clips })
  }

  private draw(method: DrawingMethod, parameters: readonly unknown[]): void {
    const { clips, map, steps } = this.state
    const isPaint = (thing: unknown): thing is Paint => thing instanceof this.book.kit.Paint
    const set = parameters.find(isPaint)
    const paint = set && this.note(set)
    const told = this.book.toldOf(parameters[0])
    const kept = parameters.map((parameter) => {
      if (isPaint(parameter)) return paint?.paint
      return isLent(parameter) ? this.kept(parameter) : parameter
    })
    steps.push({
      type: 'drawing',
      method,
      parameters: kept,
      map,
      clips,
      ...(told && { told }),
      ...(paint && { paint }),
    })
  }

  /** The same for a thing that is drawn several times. */
  private kept<Thing extends object>(thing: Thing): Thing {
    const lent = thing as unknown as Lent
    const copy = this.copies.get(lent) ?? this.own(lent.clone())
    this.copies.set(lent, copy)
    return copy as unknown as Thing
  }

  private note(paint: Paint): NotedPaint {
    const noted = this.book.asItIs(paint)
    this.own(noted.paint)
    return noted
  }
}

/** The library's objects can be held by several, each of whom deletes its own hold. */
interface Lent {
  clone(): Lent
  delete(): void
}

const isLent = (thing: unknown): thing is Lent => typeof thing === 'object' && thing !== null && 'clone' in thing
