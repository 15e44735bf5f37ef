import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

export interface ResultTarget {
  readonly engine: TrelvoEngine
  /** Something stands in for each of them that is still there. */
  readonly blockIds: readonly BlockId[]
  /** Gets a copy of what can be used again. */
  readonly historyAssetSourceId?: string
  readonly abortSignal: AbortSignal
}

/** Makes a result the design's own. */
export type Accept = () => void

/** Those that stand in for the blocks, as far as these are there. */
export const standInsOf = ({ block }: TrelvoEngine, blockIds: readonly BlockId[]): readonly BlockId[] =>
  blockIds.flatMap((id) => (block.isValid(id) ? (block.getStandIn(id) ?? []) : []))
