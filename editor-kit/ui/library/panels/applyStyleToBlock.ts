import type { BlockId, ResultAsset } from 'editor-kit/module'
import { showAssetError } from 'editor-kit/ui/controller'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

/** Gives a block the looks of a preset, as one undo step. Says whether it could; the person is told of a failure. */
export async function applyStyleToBlock(facade: EngineFacade, asset: ResultAsset, target: BlockId): Promise<boolean> {
  try {
    await facade.engine.asset.applyToBlock(asset.context?.sourceId ?? '', asset, target)
  } catch (error) {
    showAssetError(facade, error, 'error.replaceAsset')
    return false
  }
  facade.getUIEventEmitter().emit('action.property.update')
  return true
}
