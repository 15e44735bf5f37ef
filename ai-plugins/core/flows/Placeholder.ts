import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, ResultAsset } from 'editor-kit/module'
import { placeholderMetadataKey } from '../contract'
import { BlockMetadataStore } from '../history'
import { isClosed } from '../run'

/**
 * The block that stands in the design for what is being made. It comes as a step, and its content as a part of that step, whatever
 * else is done meanwhile. Until it has one, no export or picture of the design shows it.
 */
export class Placeholder {
  private readonly marks: BlockMetadataStore<true>

  constructor(
    private readonly engine: TrelvoEngine,
    readonly block: BlockId,
  ) {
    this.marks = new BlockMetadataStore(engine, placeholderMetadataKey)
    this.marks.set(block, true)
    engine.block.setIncludedInExport(block, false)
    engine.block.setState(block, { type: 'Pending', progress: 0 })
    engine.editor.addUndoStep()
  }

  /** The person may have deleted it, or undone the step that it came with. */
  get isThere(): boolean {
    return !isClosed(this.engine) && this.engine.block.isValid(this.block)
  }

  /** One that isn't there gets its content when it comes back. */
  async fill(asset: ResultAsset): Promise<void> {
    const { engine, block, marks } = this
    await this.whenThere(async () => {
      await engine.asset.defaultApplyAssetToBlock(asset, block)
      engine.block.setIncludedInExport(block, true)
      engine.block.setState(block, { type: 'Ready' })
      marks.clear(block)
      engine.editor.forgetChanges([block])
    })
  }

  fail(): void {
    this.whenThere(() => this.engine.block.setState(this.block, { type: 'Error', error: 'Unknown' }))
  }

  /** As if nothing had been asked for. */
  remove(): void {
    if (!isClosed(this.engine)) this.engine.editor.forgetBlocks([this.block])
  }

  private whenThere<Outcome>(act: () => Outcome): Outcome | undefined {
    if (this.isThere) return act()
    if (isClosed(this.engine)) return undefined
    const stop = this.engine.editor.onHistoryUpdated(() => {
      if (!this.isThere) return
      stop()
      act()
    })
    return undefined
  }
}
