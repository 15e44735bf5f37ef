import type { HistoryUpdate } from 'editor-kit'

/** After the agent has taken over, only what was under way is still the person's. */
const graceAfterHold = 1000
const mostRendersCounted = 900

interface Circumstances {
  /** A revision is being shown in place of another. */
  readonly reloading: boolean
  /** Pages are being drawn for pictures, which also touches the history. */
  readonly rendering: boolean
  /** Milliseconds since the agent took over; nothing while the person is free. */
  readonly heldFor?: number
}

/** Whether a change of the history is the person's edit. */
export function classifyHistoryUpdate(kind: HistoryUpdate, now: Circumstances): 'none' | 'maybe' | 'edit' {
  if (kind === 'Activated' || now.reloading || (now.heldFor ?? 0) >= graceAfterHold) return 'none'
  return now.rendering ? 'maybe' : 'edit'
}

/** Tells whether the editor still equals what is stored, from the updates since it did. */
export class UpdateCounter {
  private updates = 0
  private stored = true

  reset(stored: boolean): void {
    this.updates = 0
    this.stored = stored
  }

  /** The content differs for good, whatever can be undone. */
  depart(): void {
    this.stored = false
  }

  /** Counts an update. True while nothing but drawing pictures has happened. */
  countsAsUnchanged(canUndo: boolean): boolean {
    this.updates++
    return this.stored && !canUndo && this.updates <= mostRendersCounted
  }
}
