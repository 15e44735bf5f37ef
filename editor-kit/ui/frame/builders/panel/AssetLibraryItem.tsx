import type { ResultAsset } from 'editor-kit/module'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type ComponentType, createContext, useContext, useLayoutEffect } from 'react'
import type { LibraryItem } from '../itemProps'
import styles from './LibraryPanel.module.css'

export interface AssetLibraryViewProps {
  readonly entries: readonly string[]
  readonly searchable: boolean
  /** Without it, what is chosen goes into the design. */
  readonly onSelect?: (asset: ResultAsset) => Promise<void> | void
  /** Called for an asset that the selection carries already. */
  readonly onSelectWhenActive?: (asset: ResultAsset) => void
  readonly assetsDraggable?: boolean
}

/** The asset library, which is made of panels itself and so lies above them: whoever draws an editor puts it here. */
export const AssetLibraryViewContext = createContext<ComponentType<AssetLibraryViewProps> | null>(null)

/** A library within a panel. What is chosen goes into the design, unless the panel has other plans. */
export function AssetLibraryItem({ entries, searchable = false, onSelect }: LibraryItem) {
  const AssetLibraryView = useContext(AssetLibraryViewContext)
  const { ui } = useEditorSDK()
  useLayoutEffect(() => {
    for (const entry of entries)
      if (typeof entry !== 'string' && !ui.getAssetLibraryEntry(entry.id)) ui.addAssetLibraryEntry(entry)
  }, [ui, entries])
  return (
    <div className={styles.panelContent}>
      {AssetLibraryView && (
        <AssetLibraryView
          entries={entries.map((entry) => (typeof entry === 'string' ? entry : entry.id))}
          searchable={searchable}
          onSelect={onSelect}
        />
      )}
    </div>
  )
}
