import type { TrelvoEngine } from 'editor-kit/engine'
import { reportUncaughtError } from 'editor-kit/ui/design-system'
import type { HistorySource } from 'editor-kit/ui/editor-context'
import { hasSameKeys, type Snapshot, snapshotsEqual } from './snapshots'

export interface RecordedEditOptions {
  /** The values that the control edits; nothing when there is nothing left to edit. */
  readonly capture: () => Snapshot | null | undefined
  /** Makes the undo step. */
  readonly record: () => void
  /** An undo has taken back what was edited so far. */
  readonly onRevert?: () => void
}

/** One gesture of one control: what is edited from its first write until the control lets go. */
class Burst {
  readonly pending = new Set<Promise<unknown>>()
  /** The values before the gesture; nothing after an undo took them away. */
  baseline: Snapshot | null

  constructor(
    baseline: Snapshot,
    public capture: RecordedEditOptions['capture'],
    readonly onRevert: () => void,
  ) {
    this.baseline = baseline
  }

  rebase(): void {
    if (this.baseline) this.baseline = this.read()
  }

  revert(): void {
    this.baseline = null
    this.onRevert()
  }

  hasChanged(): boolean {
    const { baseline } = this
    const now = baseline && this.read()
    return !!now && !snapshotsEqual(baseline, now)
  }

  private read(): Snapshot | null {
    try {
      return this.capture() ?? null
    } catch (error) {
      reportUncaughtError(error)
      return null
    }
  }
}

/** The gestures of all controls on one engine, kept consistent with each other and with the history. */
class EngineEdits {
  readonly bursts = new Set<Burst>()
  writing: Burst | undefined
  private isRecording = false
  /** The engine is about to tell of a change in the history that is known already. */
  private isUpdateDue = false
  private unsubscribe: (() => void) | undefined

  constructor(private readonly engine: TrelvoEngine) {}

  open(burst: Burst, history: HistorySource | undefined): void {
    this.bursts.add(burst)
    if (this.unsubscribe) return
    const stops = [
      this.engine.editor.onHistoryUpdatedWithKind((kind) => {
        if (kind !== 'Activated' && !this.isUpdateDue) this.revertAll()
        this.isUpdateDue = false
        this.release()
      }),
      history?.onHistoryChange((kind) => {
        if (kind !== 'reset') this.isUpdateDue = true
        if (kind !== 'step') this.revertAll()
        else if (!this.isRecording) this.rebaseAllBut(this.writing)
      }),
    ]
    this.unsubscribe = () => {
      for (const stop of stops) stop?.()
    }
  }

  finish(burst: Burst, record: () => void): void {
    this.bursts.delete(burst)
    try {
      if (!burst.hasChanged()) return
      this.isUpdateDue = true
      this.isRecording = true
      try {
        record()
      } finally {
        this.isRecording = false
      }
      // The step holds what the others have changed so far, too.
      this.rebaseAllBut(burst)
    } finally {
      this.release()
    }
  }

  private rebaseAllBut(spared: Burst | undefined): void {
    for (const burst of this.bursts) if (burst !== spared) burst.rebase()
  }

  private revertAll(): void {
    for (const burst of this.bursts) burst.revert()
  }

  private release(): void {
    if (this.bursts.size > 0 || this.isUpdateDue) return
    this.unsubscribe?.()
    this.unsubscribe = undefined
  }
}

const editsOfEngines = new WeakMap<TrelvoEngine, EngineEdits>()

function editsOf(engine: TrelvoEngine): EngineEdits {
  const edits = editsOfEngines.get(engine) ?? new EngineEdits(engine)
  editsOfEngines.set(engine, edits)
  return edits
}

/** Turns the writes of one control into one undo step for each gesture that changed something. */
export class RecordedEdit {
  private burst: Burst | undefined
  private readonly edits: EngineEdits

  constructor(
    engine: TrelvoEngine,
    private readonly history: HistorySource | undefined,
    private readonly options: () => RecordedEditOptions,
  ) {
    this.edits = editsOf(engine)
  }

  /** Runs one write of the gesture; without anything to edit it doesn't run. */
  readonly write = <Result>(edit: () => Result): Result | undefined => {
    const { capture } = this.options()
    const before = capture()
    if (!before) return undefined
    // The control has turned to something else.
    if (this.burst?.baseline && !hasSameKeys(this.burst.baseline, before)) this.end()
    const burst = this.continueOrOpen(before, capture)

    const outer = this.edits.writing
    this.edits.writing = burst
    try {
      const result = edit()
      if (result instanceof Promise) {
        burst.pending.add(result)
        const settle = () => burst.pending.delete(result)
        result.then(settle, settle)
      }
      return result
    } finally {
      this.edits.writing = outer
    }
  }

  /** The gesture is over: the control was let go, left or closed. */
  readonly end = (): void => {
    const { burst } = this
    this.burst = undefined
    if (!burst) return
    const finish = () => this.edits.finish(burst, () => this.options().record())
    if (burst.pending.size === 0) finish()
    else Promise.allSettled(burst.pending).then(finish).catch(reportUncaughtError)
  }

  private continueOrOpen(before: Snapshot, capture: RecordedEditOptions['capture']): Burst {
    if (this.burst) {
      this.burst.capture = capture
      this.burst.baseline ??= before
      return this.burst
    }
    this.burst = new Burst(before, capture, () => this.options().onRevert?.())
    this.edits.open(this.burst, this.history)
    return this.burst
  }
}
