import type { BlockId, ResultAsset } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { aiId } from '../contract'

const temporarySource = aiId('temp')

/** Puts an asset into the design that belongs to no library. Answers its block. */
export function applyTemporaryAsset(
  { engine: { asset: assets } }: EditorObject,
  asset: ResultAsset,
): Promise<BlockId | undefined> {
  if (!assets.findAllSources().includes(temporarySource)) assets.addLocalSource(temporarySource)
  return assets.apply(temporarySource, asset)
}
