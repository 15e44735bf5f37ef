import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { FinishedGeneration, GenerationKind, StreamedGeneration } from '../../contract'
import { showPicture } from './showPicture'
import { showText } from './showText'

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

/** Shows a result in place of the blocks that a quick action was for. Gives what writes it into them. */
export async function showResult(
  result: FinishedGeneration | StreamedGeneration,
  kind: GenerationKind,
  target: ResultTarget,
): Promise<Accept> {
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

/** Those that stand in for the blocks, as far as these are there. */
export const standInsOf = ({ block }: TrelvoEngine, blockIds: readonly BlockId[]): readonly BlockId[] =>
  blockIds.flatMap((id) => (block.isValid(id) ? (block.getStandIn(id) ?? []) : []))
