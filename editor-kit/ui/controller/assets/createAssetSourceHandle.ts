import type { TrelvoEngine } from 'editor-kit/engine'
import type { AssetSourceHandle } from 'editor-kit/ui/editor-context'

export function createAssetSourceHandle(id: string, { asset: assets }: Pick<TrelvoEngine, 'asset'>): AssetSourceHandle {
  return {
    id,
    credits: assets.getCredits(id),
    license: assets.getLicense(id),
    canManageAssets: assets.canManageAssets(id),
    findAssets: (query) => assets.findAssets(id, query),
    fetchAsset: (assetId) => assets.fetchAsset(id, assetId),
    applyAsset: (asset) => assets.apply(id, asset),
    getGroups: () => assets.getGroups(id),
    removeAsset: (assetId) => assets.removeAssetFromSource(id, assetId),
    addAsset: (asset) => assets.addAssetToSource(id, asset),
    getSupportedMimeTypes: () => assets.getSupportedMimeTypes(id),
  }
}
