import { ListedAssetSource } from 'ai-plugins/core'
import type { AssetDefinition } from 'editor-kit/module'

/** An asset whose label may be one text for all languages. */
export type SelectableAsset = Omit<AssetDefinition, 'label'> & {
  readonly label?: string | AssetDefinition['label']
  readonly thumbUri?: string
}

interface SelectableOptions {
  readonly translateLabel?: (label: string) => string
}

/** A list of which one asset is chosen, at first the first. */
export class SelectableAssetSource extends ListedAssetSource {
  constructor(id: string, assets: readonly SelectableAsset[], options?: SelectableOptions) {
    super(id, assets.map(complete), options)
    if (assets[0]) this.setAssetActive(assets[0].id)
  }

  /** The only active asset from now on. */
  select(id: string): void {
    this.clearActiveAssets()
    this.setAssetActive(id)
  }
}

const complete = ({ label, thumbUri, ...asset }: SelectableAsset): AssetDefinition => ({
  ...asset,
  label: typeof label === 'string' ? { en: label } : label,
  meta: thumbUri === undefined ? asset.meta : { ...asset.meta, thumbUri },
})
