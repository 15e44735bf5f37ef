import type { ResultAsset } from 'editor-kit/module'
import type { InterfaceEventOptions } from 'editor-kit/ui/editor-context'
import { useUIEventListener } from 'editor-kit/ui/frame'

/** Told when a person has set, or set back, something of an asset from one of these sources. */
export function usePropertyChangeOf(sourceIds: readonly string[], onChange: (asset: ResultAsset) => void): void {
  const listen = (options: InterfaceEventOptions | undefined) => {
    const { assetContext } = options ?? {}
    if (assetContext && sourceIds.includes(assetContext.sourceId)) onChange(assetContext.asset)
  }
  useUIEventListener('action.property.update', listen)
  useUIEventListener('action.property.reset', listen)
}
