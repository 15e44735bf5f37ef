/*
 * Renders the place that the library's navigation points at: a loading notice, an overview of
 * sections or a grid of assets. Place turns a location into one of the latter two, and entering a
 * section pushes a further location, which comes back as the current one. A name made from the
 * location keys the animated wrapper, so a new name mounts a fresh view, and the same name decides
 * about focus and fading in. The audio element that is playing is shared with the cards through a
 * context.
 */
import { isDocumentFocusIdle, Separator } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { motion } from 'motion/react'
import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react'
import { tabbable } from 'tabbable'
import { useAssetLibrary } from '../AssetLibraryContext'
import { AssetLibraryGrid } from '../grid/AssetLibraryGrid'
import { AssetAudioPlaybackContext } from '../media/AssetAudioPlaybackContext'
import { AssetLibraryBreadcrumb } from '../navigation/AssetLibraryBreadcrumb'
import { resolveLibraryLabelKey } from '../navigation/labels'
import { type AssetLibraryLocation, locationOfEntry, locationOfSource } from '../navigation/locations'
import styles from './AssetLibraryContent.module.css'
import { AssetLibraryOverview, type LibrarySection } from './AssetLibraryOverview'
import type { SectionActions } from './AssetLibrarySection'
import { AssetLibraryLoading } from './AssetLibraryStates'

/** What is at the place where the person is. */
export function AssetLibraryContent(actions: SectionActions) {
  const { navigation } = useAssetLibrary()
  const { isLoading, currentLocation, locationStack, popLocation, assetPanelOpen } = navigation
  const content = useRef<HTMLDivElement>(null)
  const [currentPlayingElement, setCurrentPlayingElement] = useState<HTMLAudioElement | null>(null)
  // The context value stays the same object until another element plays, so other renders of this
  // component don't pass through to all who read the context.
  const playback = useMemo(() => ({ currentPlayingElement, setCurrentPlayingElement }), [currentPlayingElement])
  const place = currentLocation && placeName(currentLocation, locationStack.length)
  const isFirst = useIsFirst(place)

  // Runs for a change of place but does nothing for the first one, so opening the library doesn't
  // move the focus. If the new place has nothing that can take focus, nothing happens.
  useEffect(() => {
    // What was pressed has gone with the place that was left.
    if (!isFirst && content.current && isDocumentFocusIdle())
      tabbable(content.current, { getShadowRoot: true })[0]?.focus({ preventScroll: true })
  }, [place, isFirst])

  // While the panel is open, loading hides even a known location. Once it is closed, a known
  // location stays rendered, and the notice appears only if there is none.
  const view = (): ReactNode => {
    // A panel on its way out goes as it was.
    if (isLoading && (assetPanelOpen || !currentLocation)) return <AssetLibraryLoading isLoading />
    if (!currentLocation) return null
    return (
      <motion.div
        key={place}
        className={styles.view}
        initial={isFirst ? false : { opacity: 0.25 }}
        animate={{ opacity: 1 }}
        transition={{ duration: 0.2, ease: 'easeIn' }}
      >
        {locationStack.length > 1 && currentLocation.view !== 'entriesOverview' && (
          <>
            <AssetLibraryBreadcrumb locationStack={locationStack} popLocation={popLocation} />
            <Separator />
          </>
        )}
        <Place {...actions} location={currentLocation} />
      </motion.div>
    )
  }
  return (
    <AssetAudioPlaybackContext value={playback}>
      <div ref={content} id="asset-library-content" className={styles.block}>
        {view()}
      </div>
    </AssetAudioPlaybackContext>
  )
}

/**
 * The depth tells apart the levels below one entry, which share its id: entry 'a' is 'a.2' at
 * depth 2 and 'a.3' one step further. The overview of entries has the same name at every depth.
 */
const placeName = (location: AssetLibraryLocation, depth: number): string =>
  location.view === 'entriesOverview' ? 'initial' : `${location.entry.id}.${depth}`

/** Whether nothing else has been shown before. */
function useIsFirst(place: string | undefined): boolean {
  // The first place that is defined counts as the first, so a start without a location isn't taken
  // for a move. For undefined, 'initial', 'a.2', 'initial' the answers are true, true, false,
  // false: once moved, it stays that way.
  const first = useRef(place)
  first.current ??= place
  const hasMoved = useRef(false)
  hasMoved.current ||= first.current !== place
  return !hasMoved.current
}

function Place({ location, ...actions }: SectionActions & { readonly location: AssetLibraryLocation }) {
  const t = useTranslate()
  const { query, navigation } = useAssetLibrary()
  // Refs rather than state, because a press must see the current value at once and neither of them
  // changes what is rendered.
  const entering = useRef(false)
  const isLeft = useRef(false)
  // The reset on mounting matters in React's Strict Mode, which in development runs the cleanup
  // and the effect once more on the same refs. Without it the place would count as left and no
  // press would lead anywhere.
  useEffect(() => {
    isLeft.current = false
    return () => {
      isLeft.current = true
    }
  }, [])
  /** Finding out where a press leads takes a moment, in which another press, or another place, may come. */
  const enter = async (next: Promise<AssetLibraryLocation>) => {
    // The look-up has already begun when it is handed in, so a second press can only be ignored.
    // The empty catch keeps its failure from turning up as an unhandled rejection. The finally
    // below frees the way for the next press even when a look-up fails.
    if (entering.current) return void next.catch(() => {})
    entering.current = true
    try {
      const found = await next
      if (!isLeft.current) navigation.pushLocation(found)
    } finally {
      entering.current = false
    }
  }
  const overview = (sections: readonly LibrarySection[], onEnter: (section: LibrarySection) => unknown) => (
    <AssetLibraryOverview {...actions} query={query} sections={sections} onEnter={onEnter} />
  )

  switch (location.view) {
    case 'entriesOverview':
      return overview(
        location.entries.flatMap((entry) => {
          // Entries without a source are left out. Taking the first one separately also proves to
          // the type checker that the list isn't empty.
          const [first, ...others] = entry.getSources()
          return first ? [{ entry, sources: [first, ...others] }] : []
        }),
        ({ entry }) => enter(locationOfEntry(entry)),
      )
    case 'sourcesOverview': {
      const { entry, sources } = location
      return overview(
        sources.map((source) => ({
          entry,
          sources: [source],
          label: resolveLibraryLabelKey(t, { entry, sourceId: source.id }),
          dataCy: `asset-library-section-${source.id}`,
        })),
        ({ sources: [source], label }) => enter(locationOfSource(entry, source, label)),
      )
    }
    // Source and groups are already known here, so a press goes straight to the grid, with no
    // look-up to wait for.
    case 'groupsOverview': {
      const { entry, source, groups } = location
      return overview(
        groups.map((group) => ({
          entry,
          sources: [source],
          group,
          label: resolveLibraryLabelKey(t, { entry, sourceId: source.id, group }),
        })),
        ({ group }) => navigation.pushLocation({ view: 'grid', entry, source, group }),
      )
    }
    case 'grid':
      return (
        <AssetLibraryGrid
          {...actions}
          query={query}
          entry={location.entry}
          source={location.source}
          group={location.group}
        />
      )
  }
}
