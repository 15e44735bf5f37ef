/*
 * Lays out a scrolling list of sections and leaves it to the caller which sections there are and
 * where entering one leads. Each section gets the shared query and actions and fetches its own
 * assets. One scrolling element serves both the fade markers and the hook that follows the query.
 */
import { mergeRefs, useScrollFadeMarkers } from 'editor-kit/ui/design-system'
import type { AssetSourceHandle } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useMemo, useRef } from 'react'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import { resolveLibraryLabelKey } from '../navigation/labels'
import { useTopOnSearch } from '../search/useTopOnSearch'
import styles from './AssetLibraryOverview.module.css'
import { AssetLibrarySection, type SectionActions } from './AssetLibrarySection'
import { AssetLibraryEmpty } from './AssetLibraryStates'

export interface LibrarySection {
  readonly entry: LibraryEntry
  /**
   * At least one source is required, since a section falls back to the first without checking.
   */
  readonly sources: readonly [AssetSourceHandle, ...AssetSourceHandle[]]
  readonly group?: string
  readonly label?: string
  readonly dataCy?: string
}

interface AssetLibraryOverviewProps extends SectionActions {
  readonly query: string
  readonly sections: readonly LibrarySection[]
  readonly onEnter: (section: LibrarySection) => void
}

/** A few assets of each place that can be entered. */
export function AssetLibraryOverview({ sections, onEnter, ...shared }: AssetLibraryOverviewProps) {
  const t = useTranslate()
  const fades = useScrollFadeMarkers('block')
  const scroller = useRef<HTMLDivElement>(null)
  // React detaches and attaches a callback ref again whenever its identity changes, so the merged
  // ref is kept between renders.
  const list = useMemo(() => mergeRefs<HTMLDivElement>(scroller, fades), [fades])
  useTopOnSearch(scroller, shared.query)
  // Stands after the hooks, which have to run in the same order on every render, with or without
  // sections.
  if (sections.length === 0) return <AssetLibraryEmpty />
  return (
    <div ref={list} className={styles.block}>
      {sections.map((section) => {
        // An entry may occur several times, once for each source or group, so the key below joins
        // all three: 'a,s,g' for group g of source s in entry a.
        const { entry, sources, group, dataCy } = section
        return (
          <AssetLibrarySection
            {...shared}
            key={[entry.id, ...sources.map(({ id }) => id), group].join()}
            entry={entry}
            sources={sources}
            group={group}
            label={section.label ?? resolveLibraryLabelKey(t, { entry, group })}
            data-cy={dataCy ?? `asset-library-section-${entry.id}`}
            onEnter={() => onEnter(section)}
          />
        )
      })}
    </div>
  )
}
