import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { quickActionMetadataKey } from '../../contract'
import { BlockMetadataStore } from '../../history'

/** What a quick action has come to. */
export interface QuickActionStatus {
  readonly status: 'processing' | 'confirmation'
  readonly quickActionId: string
}

/** It stands with what the canvas shows in a block's place, and not in the design. */
export const quickActionMetadata = (engine: TrelvoEngine) =>
  new BlockMetadataStore<QuickActionStatus>(engine, quickActionMetadataKey)

export interface QuickActionInBlock extends QuickActionStatus {
  /** The result waits, and the block is seen as it is. */
  readonly showsBefore: boolean
}

/** The quick action that a block is in. */
export function quickActionIn(engine: TrelvoEngine, id: BlockId): QuickActionInBlock | undefined {
  const standIn = engine.block.getStandIn(id)
  const status = standIn === null ? undefined : quickActionMetadata(engine).get(standIn)
  return status && { ...status, showsBefore: !engine.block.isVisible(standIn!) }
}
