import { useEditorSDK } from 'editor-kit/ui/editor-context'
import type { AssetLibraryCardProps } from './AssetLibraryCard'

/** What holds for all cards of a list: whether they can be dragged, and how their pictures are fetched. */
export function useCardSettings(
  assetsDraggable = true,
): Pick<AssetLibraryCardProps, 'assetsDraggable' | 'crossOrigin'> {
  const { engine, feature } = useEditorSDK()
  return {
    assetsDraggable: assetsDraggable && feature.isEnabled('zv.zelvan.dragAndDrop.asset', { engine }),
    crossOrigin: engine.editor.getSetting('web/fetchCredentials') === 'include' ? 'use-credentials' : 'anonymous',
  }
}
