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
export const LibraryView = ({ entries, ...content }: AssetLibraryViewProps) => (
  <AssetLibrary entries={entries} assetPanelOpen>
    <SearchableContent {...content} />
  </AssetLibrary>
)
