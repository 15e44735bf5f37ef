import type { ResultAsset } from 'editor-kit/module'
import type { BlockInput, GenerationKind } from '../contract'
import { imageFacts, inputFor, unsupported, videoFacts } from './assetFacts'
import { loadingPicture } from './loadingPicture'

/** What stands in the design while something is made: its frame, with a picture that says so. */
export function createPlaceholderAsset(id: string, kind: GenerationKind, blockInput: BlockInput): ResultAsset {
  if (kind === 'video') {
    const input = inputFor(kind, blockInput)
    return { id, label: input.label, meta: { previewUri: loadingPicture, ...videoFacts(input) } }
  }
  if (kind === 'image' || kind === 'sticker')
    return { id, meta: { previewUri: loadingPicture, ...imageFacts(kind, inputFor(kind, blockInput)) } }
  throw unsupported(kind)
}
