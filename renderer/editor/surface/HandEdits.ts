import type { HistoryUpdate } from 'editor-kit'
import type { BlockEvent } from 'editor-kit/module'
import { getDeepActiveElement, isTextEntryElement } from 'editor-kit/ui/design-system'
import type { EditorController } from '../controller/EditorController'
import { classifyHistoryUpdate, UpdateCounter } from './editsByHand'

interface Reports {
  /** The person has changed something. */
  edited(): void
  /** The content differs from what is stored. */
  changed(): void
  /** It is again, or still, what is stored. */
  unchanged(): void
  /** The window knows that there is something to store. */
  isKnownAsChanged(): boolean
}

/** Tells the person's edits from revisions that come in, pictures that are drawn, and the agent's work. */
export class HandEdits {
  private readonly counter = new UpdateCounter()
  private readonly endings: readonly (() => void)[]
  private heldSince: number | undefined
  /** The editor went back to edits that are stored nowhere, after another revision could not be shown. */
  private hasFailedOverEdits = false
  /** What was typed is known as an edit, and the history doesn't have it yet. */
  private hasTyped = false

  /** An editor that was built while the agent worked was never the person's. */
  constructor(
    private readonly controller: EditorController,
    private readonly reports: Reports,
    held: boolean,
  ) {
    this.heldSince = held ? Number.NEGATIVE_INFINITY : undefined
    const { engine } = controller
    this.endings = [
      engine.editor.onHistoryUpdatedWithKind(this.takeUpdate),
      engine.event.subscribe([], this.takeTyping),
    ]
  }

  /** The agent works on the design, or has given it back. */
  hold(held: boolean): void {
    this.heldSince = held ? (this.heldSince ?? performance.now()) : undefined
  }

  /** From now on another state is stored than the one that undoing leads to. */
  noteSave(): void {
    if (this.canUndo) this.counter.depart()
  }

  /** Another revision is on screen, after which everything counts again. */
  revisionShown(): void {
    this.hasFailedOverEdits = false
  }

  /** The editor shows again what it had before, be it stored or not. */
  revisionFailed(isStored: boolean): void {
    this.hasFailedOverEdits = !isStored
    this.counter.reset(isStored)
  }

  /** The person writes something that the history gets only when they have done. */
  readonly noteWriting = (): void => {
    this.reports.edited()
    if (!this.reports.isKnownAsChanged()) this.reports.changed()
  }

  /** A quick hand has edited what came in before that was over. */
  catchUp(): void {
    if (this.canUndo) this.takeUpdate('Updated')
  }

  dispose(): void {
    for (const end of this.endings) end()
  }

  private readonly takeUpdate = (kind: HistoryUpdate): void => {
    const { controller, counter, heldSince, reports } = this
    const { reloading, renderingThumbnail: rendering } = controller
    const heldFor = heldSince === undefined ? undefined : performance.now() - heldSince
    const change = classifyHistoryUpdate(kind, { reloading, rendering, heldFor })
    const isKnown = this.hasTyped && !controller.engine.editor.canRedo()
    this.hasTyped = false
    if (change === 'none') {
      if (reloading && kind !== 'Activated') counter.reset(!this.hasFailedOverEdits)
      return
    }
    if (isKnown) return
    const isUnchanged = counter.countsAsUnchanged(this.canUndo)
    // Also what was done while pictures were being drawn.
    if (change === 'edit' || !isUnchanged) reports.edited()
    if (isUnchanged) reports.unchanged()
    else reports.changed()
  }

  /**
   * A text becomes a step of the history after a pause. Whoever leaves or sends a message before that must not lose it. A save
   * may write to other blocks meanwhile.
   */
  private readonly takeTyping = (events: readonly BlockEvent[]): void => {
    const { engine, reloading } = this.controller
    const isOnCanvas = engine.editor.getEditMode() === 'Text'
    if (reloading || !(isOnCanvas ? this.canUndo : isInField())) return
    const selected = engine.block.findAllSelected()
    if (!events.some(({ block }) => selected.includes(block))) return
    if (!isOnCanvas) return void this.noteWriting()
    this.hasTyped = false
    if (this.reports.isKnownAsChanged()) this.reports.edited()
    else this.takeUpdate('Updated')
    this.hasTyped = true
  }

  private get canUndo(): boolean {
    return this.controller.engine.editor.canUndo()
  }
}

/** Some texts of a design, such as captions, are written in the editor's panels. */
function isInField(): boolean {
  const focused = getDeepActiveElement()
  return isTextEntryElement(focused) && focused?.getRootNode() !== document
}
