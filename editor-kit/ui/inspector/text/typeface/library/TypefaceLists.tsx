/*
 * Draws the typefaces of one or more sources, either as short previews by source or group or as
 * one list that loads on while scrolling. The number of shown sources decides first; for a single
 * source, its groups and the current search decide next. Previews push an entry to the navigator,
 * and the screens for groups and sources read their payload from it. The lists take query and
 * language from the filter context, so a place that was entered follows later changes to them.
 */
import { InfiniteScrollAnchor, type ListedTypeface, SectionMoreButton } from 'editor-kit/ui/design-system'
import { InspectorSection } from 'editor-kit/ui/frame'
import { type Translate, type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useNavigator } from './Navigator'
import { TypefaceCards } from './TypefaceCards'
import { useTypefaceFilters } from './TypefaceFilters'
import styles from './TypefaceLibrary.module.css'
import {
  type TypefaceQuery,
  typefaceFilterList,
  useTypefaceGroups,
  useTypefacePages,
  useTypefacePreviews,
} from './typefaceQueries'
import { useTypefaceSources } from './useTypefaceSources'

/**
 * A source without a translation is shown by its id.
 */
export const sourceTitle = (t: Translate, sourceId: string): string =>
  t(`libraries.${sourceId}.label`, { defaultValue: sourceId })

/** Languages and groups are named alike. */
export const subsetTitle = (t: Translate, subset: string): string =>
  t(`component.typefaceLibrary.subset.${subset}`, { defaultValue: subset })

/** What the person is looking for, in one group or in all. */
function useSearch(): (group?: string) => Omit<TypefaceQuery, 'sourceId'> {
  const { query, language } = useTypefaceFilters().filters
  // The query is trimmed, and one of blanks becomes undefined, so that it isn't searched for.
  // Group and language go together into one filter.
  return (group) => ({ query: query.trim() || undefined, filter: typefaceFilterList(group, language) })
}

interface TypefaceSectionProps {
  readonly title: string
  readonly moreButtonName: string
  readonly typefaces: readonly ListedTypeface[]
  /**
   * The count shown on the button, which may be higher than the number of typefaces given here.
   */
  readonly total: number
  readonly onMore: () => void
}

/** The first few typefaces of many. */
function TypefaceSection({ title, moreButtonName, typefaces, total, onMore }: TypefaceSectionProps) {
  const t = useTranslate()
  // An empty section keeps its header and says there is nothing, in the place where the button
  // would be.
  const isEmpty = typefaces.length === 0
  return (
    <InspectorSection
      title={title}
      showHeaderWhenEmpty
      headingAreaRight={
        isEmpty ? (
          <span className={styles.nothing}>{t('component.library.noItems')}</span>
        ) : (
          <SectionMoreButton
            name={moreButtonName}
            onClick={onMore}
            moreLabel={t('common.more')}
            total={total}
            tooltipLabel={t('component.library.enterSection')}
          />
        )
      }
    >
      {!isEmpty && <TypefaceCards typefaces={typefaces} />}
    </InspectorSection>
  )
}

interface TypefaceListProps extends TypefaceQuery {
  readonly title?: string
  readonly sortKey?: string
}

/** All typefaces of a search, more of them as one scrolls. */
export function TypefaceList({ title, sortKey, ...asked }: TypefaceListProps) {
  const t = useTranslate()
  // What is left after taking out title and sortKey is the query itself, so a further prop would
  // become part of it.
  const { typefaces, isLoading, hasNextPage, loadNextPage } = useTypefacePages(asked, sortKey)
  // Emptiness is reported only once loading is over; before that, an empty list would wrongly read
  // as no result.
  if (!isLoading && typefaces.length === 0) return <p className={styles.empty}>{t('component.library.noItems')}</p>
  return (
    <InspectorSection title={title}>
      <TypefaceCards typefaces={typefaces} />
      <InfiniteScrollAnchor onLoad={loadNextPage} hasMoreToLoad={hasNextPage} isLoading={isLoading} />
    </InspectorSection>
  )
}

interface SourceViewProps {
  readonly sourceId: string
  /**
   * Reaches only the plain list; a view by groups has the group names as titles.
   */
  readonly title?: string
}

/** A source by its groups, as long as the person looks for nothing in particular. */
const TypefaceSourceView = observer(function TypefaceSourceView({ sourceId, title }: SourceViewProps) {
  const search = useSearch()
  const { filters, isSearching } = useTypefaceFilters()
  const { showsGroups } = useTypefaceSources()
  // A hook can't be called conditionally, so the flag is passed in.
  const groups = useTypefaceGroups(sourceId, showsGroups)
  // Stops only when there is no list of groups at all. An empty list passes and leads to the plain
  // list below.
  if (!groups) return null
  // A single group would only add a step, and a search or a language is meant to give one list of
  // results across the groups.
  if (groups.length > 1 && !isSearching && !filters.language)
    return <TypefaceGroupsOverview sourceId={sourceId} groups={groups} />
  return <TypefaceList {...search()} sourceId={sourceId} title={title} />
})

interface GroupsOverviewProps {
  readonly sourceId: string
  readonly groups: readonly string[]
}

function TypefaceGroupsOverview({ sourceId, groups }: GroupsOverviewProps) {
  const t = useTranslate()
  const { push } = useNavigator()
  const search = useSearch()
  // Each group is asked for with the same query and language, narrowed to that group, so preview
  // and entered screen agree.
  const previews = useTypefacePreviews(groups, (group) => ({ ...search(group), sourceId }))
  return previews.map(({ name: group, preview }) => {
    const label = subsetTitle(t, group)
    return (
      <TypefaceSection
        key={group}
        {...preview}
        title={label}
        moreButtonName={`typefaceLibrary.group.${group}.more`}
        onMore={() => push({ name: 'group', label, payload: { sourceId, group } })}
      />
    )
  })
}

function TypefaceSourcesOverview({ sourceIds }: { readonly sourceIds: readonly string[] }) {
  const t = useTranslate()
  const { push } = useNavigator()
  const search = useSearch()
  // No group is given here: a preview shows typefaces from the whole source. The name that comes
  // back with it is the source id.
  const previews = useTypefacePreviews(sourceIds, (sourceId) => ({ ...search(), sourceId }))
  return previews.map(({ name: id, preview }) => {
    const label = sourceTitle(t, id)
    return (
      <TypefaceSection
        key={id}
        {...preview}
        title={label}
        moreButtonName={`typefaceLibrary.source.${id}.more`}
        onMore={() => push({ name: 'source', label, payload: { sourceId: id } })}
      />
    )
  })
}

/** A group that one has entered. */
export function TypefaceGroupScreen() {
  const search = useSearch()
  const { name, payload } = useNavigator().current
  // The name is checked besides the payload, since an entry for a source has a payload too.
  if (name !== 'group' || !payload) return null
  return <TypefaceList {...search(payload.group)} sourceId={payload.sourceId} />
}

export function TypefaceSourceScreen() {
  const { name, payload } = useNavigator().current
  // No title is passed, as the breadcrumb already names the source.
  return name === 'source' && payload ? <TypefaceSourceView sourceId={payload.sourceId} /> : null
}

/** Of one source all, of several the first few of each. */
export const TypefacesOfShownSources = observer(function TypefacesOfShownSources({
  title,
}: {
  readonly title: TranslationKey
}) {
  const t = useTranslate()
  const { sourceIds } = useTypefaceSources()
  const { source } = useTypefaceFilters().filters
  const shown = source ? [source] : sourceIds
  // A chosen source or a sole one leaves `others` empty and is shown in full. Two or more go to
  // the overview, and so does an empty list, where `only` is undefined.
  const [only, ...others] = shown
  return only !== undefined && others.length === 0 ? (
    <TypefaceSourceView sourceId={only} title={t(title)} />
  ) : (
    <TypefaceSourcesOverview sourceIds={shown} />
  )
})
