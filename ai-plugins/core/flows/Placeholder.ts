import type { BlockState } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { placeholderMetadataKey } from '../contract'
import { BlockMetadataStore } from '../history'
import { isClosed, whenBlockIsThere } from '../run'

/** The block that stands in the design for what is being made. However its run ends, it doesn't stay waiting. */
export class Placeholder {
  private readonly marks: BlockMetadataStore<true>

  constructor(
    private readonly engine: TrelvoEngine,
    readonly block: BlockId,
  ) {
    this.marks = new BlockMetadataStore(engine, placeholderMetadataKey)
    this.marks.set(block, true)
    engine.block.setState(block, { type: 'Pending', progress: 0 })
  }

  /** The person may have deleted it, or undone the step that it came with. */
  get isThere(): boolean {
    return !isClosed(this.engine) && this.engine.block.isValid(this.block)
  }

  fill(): void {
    this.settle({ type: 'Ready' })
    this.marks.clear(this.block)
  }

  fail(): void {
    this.settle({ type: 'Error', error: 'Unknown' })
  }

  remove(): void {
    this.fail()
    if (this.isThere) this.engine.block.destroy(this.block)
  }

  private settle(state: BlockState): void {
    whenBlockIsThere(this.engine, this.block, () => this.engine.block.setState(this.block, state))
  }
}
