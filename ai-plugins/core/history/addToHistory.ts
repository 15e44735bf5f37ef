import type { TrelvoEngine } from 'editor-kit/engine'
import type { ResultAsset } from 'editor-kit/module'

/** Keeps a result among the past ones of its provider, and lets the libraries show it. */
export function addToHistory({ asset }: TrelvoEngine, assetSourceId: string, { label, ...result }: ResultAsset): void {
  const now = Date.now()
  asset.addAssetToSource(assetSourceId, {
    ...result,
    id: `${now}-${result.id}`,
    label: label ? { en: label } : {},
    tags: {},
    meta: { ...result.meta, insertedAt: now },
  })
  asset.assetSourceContentsChanged(assetSourceId)
}
