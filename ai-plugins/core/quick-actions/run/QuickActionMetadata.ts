import { lateChangesOf } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type GenerationOutput, quickActionMetadataKey } from '../../contract'
import { BlockMetadataStore } from '../../history'

/** What a quick action has come to. */
export type QuickActionStatus = { readonly quickActionId: string } & (
  | { readonly status: 'processing' }
  | { readonly status: 'confirmation'; readonly output: GenerationOutput }
)

/** It stands with what the canvas shows in a block's place, and not in the design. */
export const quickActionMetadata = (engine: TrelvoEngine) =>
  new BlockMetadataStore<QuickActionStatus>(engine, quickActionMetadataKey)

/** The quick action that a block is in. `showsBefore`: its result waits, and the block is seen as it is. */
export function quickActionIn(
  engine: TrelvoEngine,
  id: BlockId,
): (QuickActionStatus & { readonly showsBefore: boolean }) | undefined {
  const changes = lateChangesOf(engine)
  const standIn = changes.proposalFor(id)
  if (standIn === null) return undefined
  const status = quickActionMetadata(engine).get(standIn)
  return status && { ...status, showsBefore: !changes.isShown(standIn) }
}
