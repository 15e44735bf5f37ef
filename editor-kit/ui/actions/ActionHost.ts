import type { ApplyAssetOptions } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, ResultAsset } from 'editor-kit/module'

/** What the built-in actions need of the editor that runs them. */
export interface ActionHost {
  readonly engine: TrelvoEngine
  /** Says that a person has changed the design: it becomes an undo step, which the event names. */
  emit(event: string, options?: { readonly elements: readonly BlockId[] }): void
  undo(): void
  redo(): void
  /** Gives the copies. */
  duplicateBlocks(blocks: readonly BlockId[]): readonly BlockId[]
  isFeatureEnabled(feature: string): boolean
  /** Moves the keyboard focus to what stands for a block; −1 to none. */
  requestFocus(block: BlockId): void
  /** Ends when there is something to look at. */
  waitForCanvas(): Promise<unknown>
  /** Screen pixels that a fitted page keeps free on both sides of each axis. */
  viewportPadding(): { readonly paddingX: number; readonly paddingY: number }
  /** Keeps the times of grouped blocks in order, where there is a timeline. */
  readonly groupTimes: {
    dissolveEmptied(groups: readonly BlockId[]): void
    refitAround(block: BlockId): void
  }
  readonly assets: AssetHost
}

/** Says itself to the person what fails. */
export interface AssetHost {
  /** Hands the asset on once it has been found, and confirmed where that is asked for. */
  applyById(sourceId: string, assetId: string, apply: (asset: ResultAsset) => Promise<void>): Promise<void>
  /** Whether the block shows the asset now. */
  replaceOnBlock(asset: ResultAsset, block: BlockId): Promise<boolean>
  addToScene(asset: ResultAsset, options: ApplyAssetOptions): Promise<BlockId | undefined>
  announceDrop(status: 'added' | 'cancelled' | 'replaced'): void
}
