import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, ResultAsset } from 'editor-kit/module'
import { placeholderMetadataKey } from '../contract'
import { BlockMetadataStore } from '../history'
import { isClosed } from '../run'

/**
 * The block that stands in the design for what is being made. It comes as a step, so that undoing something else leaves it where it
 * is. However its run ends, it doesn't stay waiting, nor does an undo or redo bring it back so.
 */
export class Placeholder {
  private readonly marks: BlockMetadataStore<true>
  private end?: () => unknown
  private historyUpdates = 0

  constructor(
    private readonly engine: TrelvoEngine,
    readonly block: BlockId,
  ) {
    this.marks = new BlockMetadataStore(engine, placeholderMetadataKey)
    this.marks.set(block, true)
    engine.block.setState(block, { type: 'Pending', progress: 0 })
    engine.editor.addUndoStep()
    engine.editor.onHistoryUpdated(() => {
      this.historyUpdates++
      if (this.marks.hasData(block)) this.end?.()
    })
  }

  /** The person may have deleted it, or undone the step that it came with. */
  get isThere(): boolean {
    return !isClosed(this.engine) && this.engine.block.isValid(this.block)
  }

  async fill(asset: ResultAsset): Promise<void> {
    await this.endWith(async () => {
      await this.engine.asset.defaultApplyAssetToBlock(asset, this.block)
      if (!this.isThere) return
      this.engine.block.setState(this.block, { type: 'Ready' })
      this.marks.clear(this.block)
    })
  }

  fail(): void {
    this.endWith(() => this.engine.block.setState(this.block, { type: 'Error', error: 'Unknown' }))
  }

  remove(): void {
    if (this.isThere) this.takeBackStep()
    this.endWith(() => this.engine.block.destroy(this.block))
  }

  /** What is worth storing is a step: the one with which it came, unless something else was done since. */
  keep(): void {
    this.takeBackStep()
    this.engine.editor.addUndoStep()
  }

  private endWith<Outcome>(end: () => Outcome): Outcome | undefined {
    this.end = end
    return this.isThere ? end() : undefined
  }

  private takeBackStep(): void {
    // The first update tells of the step itself.
    if (this.historyUpdates < 2) this.engine.editor.removeUndoStep()
  }
}
