import { lateChangesOf } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { GenerationOutput } from '../../contract'

export interface ResultTarget {
  readonly engine: TrelvoEngine
  /** Something stands in for each of them, also for deleted ones, until the person has undone it. */
  readonly blockIds: readonly BlockId[]
  /** Gets a copy of what can be used again. */
  readonly historyAssetSourceId?: string
  readonly abortSignal: AbortSignal
}

/** A result that the canvas shows in place of blocks. */
export interface ShownResult {
  /** As it can be shown again. */
  readonly output: GenerationOutput
  /** Makes it a block's own. */
  readonly accept: (block: BlockId) => void
}

/** Makes a result the design's own, as one step beside all others. */
export function accept(engine: TrelvoEngine, blockIds: readonly BlockId[], shown: ShownResult): void {
  for (const id of blockIds) shown.accept(id)
  lateChangesOf(engine).addStepOf(blockIds)
}

export const standInsOf = (engine: TrelvoEngine, blockIds: readonly BlockId[]): readonly BlockId[] =>
  blockIds.flatMap((id) => lateChangesOf(engine).proposalFor(id) ?? [])
