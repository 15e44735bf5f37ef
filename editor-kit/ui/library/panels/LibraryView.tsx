import { useEditorSDK } from 'editor-kit/ui/editor-context'
import type { AssetLibrarySectionViewProps, AssetLibraryViewProps } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { AssetLibrary } from '../AssetLibrary'
import { AssetLibrarySection, type SectionActions } from '../content/AssetLibrarySection'
import { normalizeAssetLibraryEntries } from '../navigation/LibraryEntry'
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
export const LibraryView = ({ entries, ...content }: AssetLibraryViewProps) => (
  <AssetLibrary entries={entries} assetPanelOpen>
    <SearchableContent {...content} />
  </AssetLibrary>
)

/** One row of a library among other things. */
export function LibrarySectionView({ entry, ...section }: AssetLibrarySectionViewProps) {
  const trelvo = useEditorSDK()
  const [shown] = normalizeAssetLibraryEntries([entry], trelvo, trelvo.engine)
  return shown && <AssetLibrarySection {...section} query="" entry={shown} sources={shown.getSources()} />
}
