/*
 * Combines the search field and the content of a library for use in panels. `SearchableContent`
 * expects an `AssetLibrary` around it, which `LibraryView` supplies and treats as open for as long
 * as it is rendered. Unless `searchable` is false, the search field comes first; the other props
 * go on to the content.
 */
import { addAssetToScene } from 'editor-kit/ui/controller'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import type { AssetLibraryViewProps } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { AssetLibrary } from '../AssetLibrary'
import type { SectionActions } from '../content/AssetLibrarySection'
import styles from './LibraryPanel.module.css'

/** The parts of a library as panels place them. */
export function SearchableContent({
  searchable = true,
  ...actions
}: SectionActions & { readonly searchable?: boolean }) {
  const t = useTranslate()
  return (
    <>
      {searchable && (
        <AssetLibrary.Search className={styles.search} placeholder={t('component.library.searchPlaceholder')} />
      )}
      <AssetLibrary.Content {...actions} />
    </>
  )
}

/** A library among other things in a panel. */
export function LibraryView({ entries, onSelect, ...content }: AssetLibraryViewProps) {
  // Serves the fallback: without an `onSelect` from the caller, a chosen asset is added to the
  // scene.
  const facade = useEngineFacade()
  return (
    <AssetLibrary entries={entries} assetPanelOpen>
      <SearchableContent {...content} onSelect={onSelect ?? ((asset) => addAssetToScene(facade, asset))} />
    </AssetLibrary>
  )
}
