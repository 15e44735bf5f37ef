import type { FinishedGeneration, GenerationKind, StreamedGeneration } from '../../contract'
import type { AppliedResult, ResultTarget } from './AppliedResult'
import { applyImageResult } from './applyImageResult'
import { applyTextResult } from './applyTextResult'

const nothing = () => {}

/** Puts a result into the blocks that a quick action was for. With one of them deleted meanwhile, there is nothing to do. */
export async function applyQuickActionResult(
  result: FinishedGeneration | StreamedGeneration,
  { kind, ...target }: ResultTarget & { readonly kind: GenerationKind },
): Promise<AppliedResult> {
  const { block } = target.trelvo.engine
  if (!target.blockIds.every((id) => block.isValid(id)))
    return { applyCallbacks: { onBefore: nothing, onAfter: nothing, onCancel: nothing, onApply: nothing } }
  switch (kind) {
    case 'text':
      return applyTextResult(result, target)
    case 'image':
      return applyImageResult(result, target)
    case 'video':
    case 'audio':
      throw new Error('Function not implemented.')
    default:
      throw new Error(`Unsupported output kind for quick actions: ${kind}`)
  }
}
