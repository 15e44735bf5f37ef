/*
 * Lets the editing commands work on an engine alone, without the editor's interface around it. It
 * holds one event emitter, an undo manager that is given that emitter, and a copy and paste
 * manager that works through the facade itself. Page and block changes go straight to the engine
 * and are then announced on the same emitter.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditingFacade } from 'editor-kit/ui/actions'
import {
  ActivePageTracker,
  BatchedEventEmitter,
  CopyPasteManager,
  placeBeside,
  selectParentOrDeselectAll,
  UndoManager,
  ungroupBlocks,
} from 'editor-kit/ui/controller'
import type { InterfaceEventOptions } from 'editor-kit/ui/editor-context'

/** What the commands at the canvas ask of an editor's facade, where there is no editor. */
export class BareFacade implements EditingFacade {
  private readonly events = new BatchedEventEmitter<string, InterfaceEventOptions>('ui')
  private readonly undoManager: UndoManager
  /**
   * Made before the constructor's body runs, so `getUndoManager` still gives undefined while this
   * manager is being constructed.
   */
  readonly copyPasteActions = new CopyPasteManager(this)

  constructor(readonly engine: TrelvoEngine) {
    this.undoManager = new UndoManager(engine, this.events, new BatchedEventEmitter('history-state'))
  }

  /** Everything may be copied here, and what shows the canvas keeps the view to itself. */
  readonly trelvo = { feature: { isEnabled: () => true }, actions: { run: async () => {} } }

  getUIEventEmitter() {
    return this.events
  }
  getUndoManager() {
    return this.undoManager
  }
  getPageManager() {
    return { getSelectedOrCurrentPage: () => this.engine.scene.getCurrentPage() ?? undefined }
  }
  getParentPageOfDesignElement(id: BlockId) {
    return new ActivePageTracker(this.engine, () => undefined).getPageOfBlock(id)
  }
  addPage(page: BlockId): BlockId {
    const { block, scene } = this.engine
    const [first] = scene.getPages()
    // A new page joins the parent of the first page, which need not be the scene itself; the scene
    // takes it directly only when there are no pages.
    const parent = first === undefined ? scene.get() : block.getParent(first)
    if (parent !== null) block.appendChild(parent, page)
    block.setSelected(page, true)
    this.events.emit('action.page.add', { element: page })
    return page
  }
  addOffsetToDesignElement(id: BlockId, steps = 1): void {
    placeBeside(this.engine, id, steps)
  }
  duplicateBlocks(originals: readonly BlockId[]): BlockId[] {
    const { block } = this.engine
    // Copies are returned in the order of the originals. The selection moves from originals to
    // copies, yet the event names the originals.
    const copies = originals.map((id) => block.duplicate(id))
    for (const id of originals) block.setSelected(id, false)
    for (const copy of copies) {
      placeBeside(this.engine, copy)
      block.setSelected(copy, true)
    }
    this.events.emit('action.block.duplicate', { elements: originals })
    return copies
  }
  ungroupBlocks(group: BlockId): void {
    ungroupBlocks(this, group)
  }
  selectParentOrDeselectAll(): void {
    selectParentOrDeselectAll(this)
  }
  async waitForCanvas(): Promise<void> {}
  /** There is nothing but the canvas that could have it. */
  requestFocus(): void {}

  /**
   * The engine was handed in and isn't disposed here; that stays with whoever made it.
   */
  dispose(): void {
    this.undoManager.dispose()
  }
}
