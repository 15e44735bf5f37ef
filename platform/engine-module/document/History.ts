import type { BlockId } from 'editor-kit/module'
import type { Block, Blocks } from './Blocks'
import { applyEdits, Changes, type Edits, eraseFrom, isStep, layUnder } from './Changes'

export interface CameraView {
  readonly x: number
  readonly y: number
  readonly zoomLevel: number
}

interface Step {
  /** "" for steps without one; the notice of an undo names it. */
  readonly name: string
  readonly edits: Edits
  /** Where the camera was before and after, for steps that move the view with them. */
  readonly views: { readonly before: CameraView; readonly after: CameraView } | undefined
}

/** What a person is shown and hasn't decided about. It has its turn in undoing like a step, though it changes nothing in the design. */
export interface Suggestion {
  /** It is undone; what still has to come never does then. */
  putAside(): void
  bringBack(): void
  /** Nobody can get it back any more. */
  end(): void
}

type Turn = Step | Suggestion

const isChange = (turn: Turn): turn is Step => 'edits' in turn

const nothingChanged = { name: '', views: undefined }

const remove = (turns: Turn[], turn: Turn): void => {
  const index = turns.indexOf(turn)
  if (index >= 0) turns.splice(index, 1)
}

/** Nobody gets back to these. */
const endAll = (turns: Turn[]): void => {
  for (const turn of turns.splice(0)) if (!isChange(turn)) turn.end()
}

/**
 * One line of undo steps. Every history takes note of all changes, also of those made while another one is active, so that
 * each of them can always go back to its own states.
 */
export class History {
  private readonly undone: Turn[] = []
  private readonly done: Turn[] = []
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

  /**
   * Closes everything since the last step into one. Nothing new but the selection makes no step. `movesView`: undoing the
   * step takes the camera back to where it was at the step before.
   */
  addStep(name = '', view?: CameraView, movesView = false): boolean {
    const edits = this.pending.read()
    const views = movesView && view && this.view ? { before: this.view, after: view } : undefined
    this.view = view
    if (!isStep(edits)) return false
    this.done.push({ name, edits: this.withSelection(edits), views })
    endAll(this.undone)
    this.pending.clear()
    return true
  }

  /** Closes what has changed about these blocks. Other changes wait for a step of their own, and what is undone comes after this one. */
  addStepOf(blocks: readonly Block[]): void {
    const edits = this.pending.read().filter(({ block }) => blocks.includes(block))
    if (!isStep(edits)) return
    this.pending.forget(blocks)
    this.done.push({ name: '', edits: this.withSelection(edits), views: undefined })
    const upon = layUnder(edits)
    for (const [index, turn] of [...this.undone.entries()].reverse())
      if (isChange(turn)) this.undone[index] = { ...turn, edits: upon(turn.edits) }
  }

  /** Takes the newest step away: its changes stay and go with the next one. */
  removeStep(): void {
    const step = this.done.findLast(isChange)
    if (!step) return
    remove(this.done, step)
    this.pending.reachBackTo(step.edits)
  }

  /** What has just come is taken back first. */
  suggest(suggestion: Suggestion): void {
    this.withdraw(suggestion)
    this.done.push(suggestion)
  }

  withdraw(suggestion: Suggestion): void {
    for (const turns of [this.done, this.undone]) remove(turns, suggestion)
  }

  /** What has changed about these blocks since the last step goes and comes with them. */
  forget(blocks: readonly Block[]): void {
    this.pending.forget(blocks)
  }

  /** As if these blocks had never been there: steps that were about nothing else go with them. */
  erase(gone: ReadonlySet<BlockId>): void {
    for (const block of this.known) if (!this.blocks.has(block)) this.blocks.leaveOut(block, gone)
    for (const turns of [this.done, this.undone]) {
      const left = turns.map((turn) => (isChange(turn) ? { ...turn, edits: eraseFrom(turn.edits, gone) } : turn))
      turns.splice(0, turns.length, ...left.filter((turn) => !isChange(turn) || isStep(turn.edits)))
    }
    this.pending.erase(gone)
  }

  /** The blocks that steps know, also those that are undone at the moment. */
  get known(): readonly Block[] {
    return [...this.done, ...this.undone].filter(isChange).flatMap(({ edits }) => edits.map(({ block }) => block))
  }

  /** To the state before the newest step. Changes since then go with it, and come back with it. */
  undo(): Pick<Step, 'name' | 'views'> | undefined {
    const step = this.done.pop()
    if (!step) return undefined
    if (!isChange(step)) {
      this.undone.push(step)
      step.putAside()
      return nothingChanged
    }
    this.pending.reachBackTo(step.edits)
    const edits = this.pending.read()
    this.apply(edits, 'before')
    this.undone.push({ ...step, edits: this.withSelectionOf(step.edits, edits) })
    return step
  }

  /** To the undone step; what has changed since is dropped. */
  redo(): Pick<Step, 'name' | 'views'> | undefined {
    const step = this.undone.pop()
    if (!step) return undefined
    if (!isChange(step)) {
      this.done.push(step)
      step.bringBack()
      return nothingChanged
    }
    this.apply(this.pending.read(), 'before')
    this.apply(step.edits, 'after')
    this.done.push(step)
    return step
  }

  /** What this makes becomes the state that nothing goes back behind: it is not worth noting. */
  restartWith<Made>(make: () => Made, viewThen: () => CameraView | undefined): Made {
    this.stopNoting()
    try {
      return make()
    } finally {
      endAll(this.done)
      endAll(this.undone)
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

  /** Gives what still has its turn, in another line. */
  end(): readonly Suggestion[] {
    this.stopNoting()
    endAll(this.undone)
    return this.done.flatMap((turn) => (isChange(turn) ? [] : [turn]))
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
