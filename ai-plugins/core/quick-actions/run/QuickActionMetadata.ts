import type { TrelvoEngine } from 'editor-kit/engine'
import { quickActionMetadataKey } from '../../contract'
import { BlockMetadataStore } from '../../history'

/** What a block says of the quick action that it is in. */
export interface QuickActionMetadata {
  readonly status: 'processing' | 'confirmation'
  readonly quickActionId: string
  /** While the result waits to be applied: the block shows how it was before. */
  readonly showsBefore?: boolean
}

export const quickActionMetadata = (engine: TrelvoEngine) =>
  new BlockMetadataStore<QuickActionMetadata>(engine, quickActionMetadataKey)
