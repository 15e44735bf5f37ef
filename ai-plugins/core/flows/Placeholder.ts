import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, ResultAsset } from 'editor-kit/module'
import { placeholderMetadataKey } from '../contract'
import { BlockMetadataStore } from '../history'
import { isClosed } from '../run'

/** Where fills have their files, by their types. Until there is one, the drawing of a preview is all that they show. */
const files: Readonly<Record<string, readonly [address: string, sources: string]>> = {
  '//zv.zelvan.ozm/fill/image': ['fill/image/imageFileURI', 'fill/image/sourceSet'],
  '//zv.zelvan.ozm/fill/video': ['fill/video/fileURI', 'fill/video/sourceSet'],
}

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
    // Also after a failure, and when an undo brings it back.
    engine.event.subscribe([], () => {
      if (this.isThere && this.marks.hasData(block) && !this.isEmpty) this.release()
    })
  }

  /** The person may have deleted it, or undone the step that it came with. */
  get isThere(): boolean {
    return !isClosed(this.engine) && this.engine.block.isValid(this.block)
  }

  /** One that isn't there gets its content when it comes back. */
  async fill(asset: ResultAsset): Promise<void> {
    const { engine, block } = this
    await this.whenThere(async () => {
      // What the person has put there meanwhile is theirs.
      if (!this.isEmpty) return
      await engine.asset.defaultApplyAssetToBlock(asset, block)
      this.release()
      engine.editor.forgetChanges([block])
    })
  }

  fail(): void {
    this.whenThere(() => {
      if (this.isEmpty) this.engine.block.setState(this.block, { type: 'Error', error: 'Unknown' })
    })
  }

  /** As if nothing had been asked for. */
  remove(): void {
    if (isClosed(this.engine)) return
    if (!this.isThere || this.isEmpty) this.engine.editor.forgetBlocks([this.block])
    else this.release()
  }

  private get isEmpty(): boolean {
    const { block } = this.engine
    const fill = block.getFill(this.block)
    const [address, sources] = files[block.getType(fill)] ?? []
    return address !== undefined && !block.getString(fill, address) && block.getSourceSet(fill, sources!).length === 0
  }

  private release(): void {
    const { block } = this.engine
    block.setIncludedInExport(this.block, true)
    block.setState(this.block, { type: 'Ready' })
    this.marks.clear(this.block)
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
