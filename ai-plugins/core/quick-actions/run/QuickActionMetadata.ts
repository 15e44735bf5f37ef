import type { TrelvoEngine } from 'editor-kit/engine'
import { quickActionMetadataKey } from '../../contract'
import { BlockMetadataStore } from '../../history'

/** What a quick action has come to. */
export interface QuickActionStatus {
  readonly status: 'processing' | 'confirmation'
  readonly quickActionId: string
  /** While the result waits to be applied: the block shows how it was before. */
  readonly showsBefore?: boolean
}

/** What a block says of the quick action that it is in. */
interface QuickActionMetadata extends QuickActionStatus {
  /** An undo or redo may bring back what the block said in an earlier run. */
  readonly runId: string
}

export const quickActionMetadata = (engine: TrelvoEngine) =>
  new BlockMetadataStore<QuickActionMetadata>(engine, quickActionMetadataKey)
