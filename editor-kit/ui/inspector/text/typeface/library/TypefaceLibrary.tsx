/*
 * Puts together the typeface library panel: a search field with a filter menu, and below it a
 * navigator for the results. Search and filters live in a provider around the content, and the
 * lists read them from there, so the field and the menu only write changes. Whether there is a
 * search decides which screen the navigator starts with. Entering a source or a group then adds a
 * place to its path.
 */
import { FilterPopover, SearchField } from 'editor-kit/ui/design-system'
import { Panel, useEditorConfig } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { Navigator } from './Navigator'
import { TypefaceFiltersProvider, useTypefaceFilters } from './TypefaceFilters'
import styles from './TypefaceLibrary.module.css'
import {
  sourceTitle,
  subsetTitle,
  TypefaceGroupScreen,
  TypefaceList,
  TypefaceSourceScreen,
  TypefacesOfShownSources,
} from './TypefaceLists'
import { useTypefaceLanguages, useTypefaceUpdates } from './typefaceQueries'
import { documentTypefaces, useTypefaceSources } from './useTypefaceSources'

/** The panel in which a typeface is found and chosen. */
export function TypefaceLibrary() {
  const t = useTranslate()
  return (
    <>
      <Panel.Header>
        <Panel.Title>{t('component.typefaceLibrary')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        {() => (
          <TypefaceFiltersProvider>
            <TypefaceLibraryContent />
          </TypefaceFiltersProvider>
        )}
      </Panel.Content>
    </>
  )
}

const TypefaceLibraryContent = observer(function TypefaceLibraryContent() {
  const t = useTranslate()
  const { filters, setFilters, isSearching } = useTypefaceFilters()
  const { showsGroups } = useTypefaceSources()
  // Called for its effect alone, once for the whole content and not in each list.
  useTypefaceUpdates()
  const placeholder = t('component.typefaceLibrary.searchPlaceholder')
  // A query of blanks is no search and keeps the overview. The navigator's key is made of this
  // flag and the source, so starting or ending a search or choosing another source mounts it anew
  // and drops the entered places. Going on from "a" to "ab", or changing the language, leaves the
  // key and the path alone.
  const initialEntry = isSearching
    ? { name: 'searchResults', label: t('component.typefaceLibrary.searchResults') }
    : { name: 'overview', label: t('component.typefaceLibrary') }
  return (
    <div className={styles.block}>
      <div className={styles.search}>
        <SearchField
          defaultValue={filters.query}
          onSearch={(query) => setFilters({ query })}
          clearLabel={t('component.library.clearSearch')}
          inputProps={{
            placeholder,
            'aria-label': placeholder,
            'data-cy': 'typefaceLibrarySearch',
            // The text in work stays marked, to be set in what is found.
            'data-exit-text-edit-mode': 'false',
          }}
          trailingActions={<TypefaceFilterMenu />}
        />
      </div>
      <Navigator key={`${isSearching} ${filters.source ?? ''}`} initialEntry={initialEntry}>
        <Navigator.Breadcrumb aria-label={t('component.library.breadcrumb')} />
        <div className={styles.results}>
          <Navigator.Screen name="overview" component={Overview} />
          <Navigator.Screen name="searchResults" component={SearchResults} />
          <Navigator.Screen name="source" component={TypefaceSourceScreen} />
          {showsGroups && <Navigator.Screen name="group" component={TypefaceGroupScreen} />}
        </div>
      </Navigator>
    </div>
  )
})

/**
 * The typefaces of the document come first, sorted by id, then those of the shown sources. Both
 * lists follow the language filter only as far as their queries carry it: the document's list is
 * given none.
 */
const Overview = observer(function Overview() {
  const t = useTranslate()
  return (
    <>
      <TypefaceList sourceId={documentTypefaces} title={t('component.typefaceLibrary.inThisFile')} sortKey="id" />
      <TypefacesOfShownSources title="component.typefaceLibrary.allTypefaces" />
    </>
  )
})

/**
 * The same lists as in the overview, without the document's own; the query reaches them through
 * the filter context.
 */
const SearchResults = observer(function SearchResults() {
  return <TypefacesOfShownSources title="component.typefaceLibrary.searchResults" />
})

const TypefaceFilterMenu = observer(function TypefaceFilterMenu() {
  const t = useTranslate()
  const { a11y } = useEditorConfig()
  const { filters, setFilters, isFiltering } = useTypefaceFilters()
  const { sourceIds } = useTypefaceSources()
  // Languages are gathered from all the sources and not just the chosen one, so choosing a source
  // doesn't change the languages asked for.
  const languages = useTypefaceLanguages(sourceIds)
  const title = t('component.typefaceLibrary.filter.title')
  // The select needs a string for "no filter", so the empty one stands for it here. The handlers
  // below turn it back into undefined, which is how the filter state says that nothing is chosen.
  const all = { value: '', label: t('component.typefaceLibrary.filter.all') }
  // With no languages and fewer than two sources there is nothing to choose between. This return
  // has to stay below the hooks, which must run in the same order at each render.
  if (languages.length === 0 && sourceIds.length < 2) return null
  return (
    <FilterPopover
      title={title}
      triggerAriaLabel={title}
      isActive={isFiltering}
      headingStart={a11y?.headingsHierarchyStart}
    >
      {languages.length > 0 && (
        <FilterPopover.Select
          name="typeface-filter-language"
          label={t('component.typefaceLibrary.filter.language')}
          value={filters.language ?? ''}
          options={[all, ...languages.map((value) => ({ value, label: subsetTitle(t, value) }))]}
          onSelect={(language) => setFilters({ language: language || undefined })}
        />
      )}
      {sourceIds.length > 1 && (
        <FilterPopover.Select
          name="typeface-filter-source"
          label={t('component.typefaceLibrary.filter.source')}
          value={filters.source ?? ''}
          options={[all, ...sourceIds.map((value) => ({ value, label: sourceTitle(t, value) }))]}
          onSelect={(source) => setFilters({ source: source || undefined })}
        />
      )}
    </FilterPopover>
  )
})
