import type { TrelvoEngine } from 'editor-kit/engine'
import type { HistoryEvents, InterfaceEvents, UndoManager as UndoManagerFace } from 'editor-kit/ui/editor-context'

type HistoryChange = Parameters<Parameters<UndoManagerFace['onHistoryChange']>[0]>[0]

const none = -1

/** Said on the same channel as what a person does to the design, but no change of it. */
const eventsWithoutStep: readonly string[] = ['element.register', 'element.group.change']

/** Makes one undo step of each thing that a person does, named by its event, and takes steps back. */
export class UndoManager implements UndoManagerFace {
  /** The person's history while a preview has its own. */
  private history = none
  private previewHistory = none
  private readonly listeners = new Set<(change: HistoryChange) => void>()
  private readonly endings = new Set<() => void>()

  constructor(
    private readonly engine: TrelvoEngine,
    interfaceEvents: InterfaceEvents,
    private readonly historyEvents: HistoryEvents,
  ) {
    this.endings.add(
      interfaceEvents.addGlobalListener((events) => {
        for (const { event, options } of events)
          if (!eventsWithoutStep.includes(event)) this.addUndoStep(event, options?.resyncCameraFromSnapshot)
      }),
    )
  }

  addUndoStep(name: string, resyncCamera = false): void {
    // The step stands when the call returns; what comes later can only be a refusal.
    this.engine._legacyApi
      .execute('ozm/editor/history/createSnapshot', [name, resyncCamera])
      .catch((error) => console.error(error))
    this.notify('step')
  }

  undo(): void {
    const { editor } = this.engine
    const isPossible = editor.canUndo()
    editor.undo()
    this.announce('undo', isPossible)
  }

  redo(): void {
    const { editor } = this.engine
    const isPossible = editor.canRedo()
    editor.redo()
    this.announce('redo', isPossible)
  }

  onHistoryChange(listener: (change: HistoryChange) => void): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  activatePreviewUndoStack(): void {
    if (this.previewHistory !== none) return
    const { editor } = this.engine
    this.history = editor.getActiveHistory()
    this.previewHistory = editor.createHistory()
    editor.setActiveHistory(this.previewHistory)
    this.addUndoStep('preview')
    this.notify('reset')
  }

  deactivatePreviewUndoStack(): void {
    if (this.previewHistory === none) return
    const { editor } = this.engine
    editor.setActiveHistory(this.history)
    editor.destroyHistory(this.previewHistory)
    this.history = none
    this.previewHistory = none
    this.notify('reset')
  }

  reset(): void {
    const { editor } = this.engine
    const former = editor.getActiveHistory()
    const history = editor.createHistory()
    editor.setActiveHistory(history)
    editor.destroyHistory(former)
    // A preview goes on in the new one.
    if (former === this.previewHistory) this.previewHistory = history
    this.notify('reset')
  }

  dispose(): void {
    this.deactivatePreviewUndoStack()
    for (const end of this.endings) end()
    this.endings.clear()
    this.listeners.clear()
  }

  private announce(kind: 'undo' | 'redo', hasChanged: boolean): void {
    if (hasChanged) this.notify(kind)
    this.tellAfterUpdate(kind)
  }

  /** Whoever listens there reads the restored state, which is whole with the engine's next update of the history. */
  private tellAfterUpdate(kind: 'undo' | 'redo'): void {
    const end = this.engine.editor.onHistoryUpdatedWithKind((update) => {
      if (update === 'Activated' || !this.endings.delete(end)) return
      end()
      this.historyEvents.emit(kind)
    })
    this.endings.add(end)
  }

  private notify(change: HistoryChange): void {
    for (const listener of [...this.listeners]) listener(change)
  }
}
