import type { BlockId } from 'editor-kit/module'
import type { Block, Blocks } from './Blocks'
import { applyEdits, Changes, type Edits, eraseFrom, isStep } from './Changes'

export interface CameraView {
  readonly x: number
  readonly y: number
  readonly zoomLevel: number
}

interface Step {
  /** Steps made later have higher numbers. */
  readonly number: number
  /** "" for steps without one; the notice of an undo names it. */
  readonly name: string
  readonly edits: Edits
  /** Where the camera was before and after, for steps that move the view with them. */
  readonly views: { readonly before: CameraView; readonly after: CameraView } | undefined
}

/**
 * One line of undo steps. Every history takes note of all changes, also of those made while another one is active, so that
 * each of them can always go back to its own states.
 */
export class History {
  private lastNumber = 0
  private readonly undone: Step[] = []
  private readonly done: Step[] = []
  private readonly blocks: Blocks
  private readonly pending: Changes
  private stopNoting: () => void
  /** Where the camera stood at the last step, or at the beginning. */
  private view: CameraView | undefined

  constructor(blocks: Blocks) {
    this.blocks = blocks
    this.pending = new Changes(blocks)
    this.stopNoting = blocks.observe(this.pending)
  }

  get canUndo(): boolean {
    return this.done.length > 0
  }

  get canRedo(): boolean {
    return this.undone.length > 0
  }

  /** The number of the step that would be undone next. */
  get latest(): number {
    return this.done.at(-1)?.number ?? 0
  }

  /**
   * Closes everything since the last step into one. Nothing new but the selection makes no step. `movesView`: undoing the
   * step takes the camera back to where it was at the step before.
   */
  addStep(name = '', view?: CameraView, movesView = false): boolean {
    const edits = this.pending.read()
    const views = movesView && view && this.view ? { before: this.view, after: view } : undefined
    this.view = view
    if (!isStep(edits)) return false
    this.done.push({ number: ++this.lastNumber, name, edits: this.withSelection(edits), views })
    this.undone.length = 0
    this.pending.clear()
    return true
  }

  /** Takes the newest step away: its changes stay and go with the next one. */
  removeStep(): void {
    const step = this.done.pop()
    if (step) this.pending.reachBackTo(step.edits)
  }

  /** What has changed about these blocks since the last step goes and comes with them. */
  forget(blocks: readonly Block[]): void {
    this.pending.forget(blocks)
  }

  /** As if these blocks had never been there: steps that were about nothing else go with them. */
  erase(gone: ReadonlySet<BlockId>): void {
    for (const steps of [this.done, this.undone]) {
      const left = steps.map((step) => ({ ...step, edits: eraseFrom(step.edits, gone) }))
      steps.splice(0, steps.length, ...left.filter(({ edits }) => isStep(edits)))
    }
    this.pending.erase(gone)
  }

  /** The blocks that steps know, also those that are undone at the moment. */
  get known(): readonly Block[] {
    return [...this.done, ...this.undone].flatMap(({ edits }) => edits.map(({ block }) => block))
  }

  /** To the state before the newest step. Changes since then go with it, and come back with it. */
  undo(): Step | undefined {
    const step = this.done.pop()
    if (!step) return undefined
    this.pending.reachBackTo(step.edits)
    const edits = this.pending.read()
    this.apply(edits, 'before')
    this.undone.push({ ...step, edits: this.withSelectionOf(step.edits, edits) })
    return step
  }

  /** To the undone step; what has changed since is dropped. */
  redo(): Step | undefined {
    const step = this.undone.pop()
    if (!step) return undefined
    this.apply(this.pending.read(), 'before')
    this.apply(step.edits, 'after')
    this.done.push(step)
    return step
  }

  /** What this makes becomes the state that nothing goes back behind: it is not worth noting. */
  restartWith<Made>(make: () => Made, viewThen: () => CameraView | undefined): Made {
    this.end()
    try {
      return make()
    } finally {
      this.done.length = 0
      this.undone.length = 0
      this.pending.clear()
      this.view = viewThen()
      this.stopNoting = this.blocks.observe(this.pending)
    }
  }

  /** What has been made without a step so far becomes that state, too, if nothing has been undone or closed yet. */
  takeAsGiven(view: CameraView | undefined): void {
    if (this.canUndo || this.canRedo) return
    this.pending.clear()
    this.view = view
  }

  end(): void {
    this.stopNoting()
  }

  /** A step that leaves the selection alone still knows it: whoever undoes it later finds it selected again. */
  private withSelection(edits: Edits): Edits {
    const { document } = this.blocks
    const { selection } = document.values
    if (edits.some(({ values }) => values.some(([field]) => field === 'selection'))) return edits
    return [...edits, { block: document, existed: true, exists: true, values: [['selection', selection, selection]] }]
  }

  /** Whoever redoes a step finds selected what was so when they made it, not what they looked at before undoing it. */
  private withSelectionOf(step: Edits, edits: Edits): Edits {
    const selections = step.flatMap(({ values }) => values.filter(([field]) => field === 'selection'))
    const others = edits.map((edit) => ({ ...edit, values: edit.values.filter(([field]) => field !== 'selection') }))
    return [...others, { block: this.blocks.document, existed: true, exists: true, values: selections }]
  }

  private apply(edits: Edits, side: 'before' | 'after'): void {
    applyEdits(this.blocks, edits, side)
    this.pending.clear()
  }
}
