/*
 * Keeps a typed value per block as JSON text in the block's metadata. Reading and clearing go
 * through hasData first, so an invalid block or a missing key gives undefined or does nothing,
 * whereas writing makes no such check.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** A value for each block, kept in the design under one key. */
export class BlockMetadataStore<Value> {
  constructor(
    private readonly engine: TrelvoEngine,
    readonly key: string,
  ) {}

  hasData(id: BlockId): boolean {
    const { block } = this.engine
    return block.isValid(id) && block.hasMetadata(id, this.key)
  }

  get(id: BlockId): Value | undefined {
    return this.hasData(id) ? JSON.parse(this.engine.block.getMetadata(id, this.key)) : undefined
  }

  set(id: BlockId, value: Value): void {
    this.engine.block.setMetadata(id, this.key, JSON.stringify(value))
  }

  clear(id: BlockId): void {
    if (this.hasData(id)) this.engine.block.removeMetadata(id, this.key)
  }
}
