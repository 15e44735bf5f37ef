/*
 * Picks by kind how a result is shown, and passes on what the text or image function returns or
 * throws. For other kinds the returned promise rejects, as the function is async.
 */
import type { FinishedGeneration, GenerationKind, StreamedGeneration } from '../../contract'
import type { ResultTarget, ShownResult } from './ResultTarget'
import { showPicture } from './showPicture'
import { showText } from './showText'

/** Shows a result in place of the blocks that a quick action was for. */
export async function showResult(
  result: FinishedGeneration | StreamedGeneration,
  kind: GenerationKind,
  target: ResultTarget,
): Promise<ShownResult> {
  switch (kind) {
    case 'text':
      return showText(result, target)
    case 'image':
      return showPicture(result, target)
    case 'video':
    case 'audio':
      throw new Error('Function not implemented.')
    default:
      throw new Error(`Unsupported output kind for quick actions: ${kind}`)
  }
}
