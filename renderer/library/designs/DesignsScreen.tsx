/*
 * Draws the screen of saved designs: a head with its controls, a bar while files are chosen, the
 * offer to import earlier designs, and the library itself. The view, the order and the query are
 * kept here, while the selection belongs to the caller and changes through onSelection. The search
 * field follows each keystroke, and the library gets the deferred query. From the chosen files the
 * bar makes the start of a pack, which goes to onCreatePack.
 */
import { useDeferredValue, useRef, useState } from 'react'
import type { DesignSummary, FreshStart, ImportResult, LibraryDesign } from 'renderer/bridge'
import { useLibraryView, useListSort } from 'renderer/interface'
import { designSortKeys } from 'renderer/rules'
import { LibraryHead } from '../collection/LibraryHead'
import { LibraryViewToggle } from '../collection/LibraryViewToggle'
import { ListSearch } from '../collection/ListSearch'
import { SortMenu } from '../collection/SortMenu'
import { useFocusLeftBehind } from '../collection/useFocusLeftBehind'
import { type PackStart, stylesOfFiles } from '../packs/packStart'
import { DesignLibrary } from './DesignLibrary'
import { FreshStartBanner } from './FreshStartBanner'
import '../collection/collection.css'
import './selection.css'

/** The chosen files by their addresses. */
export type LibrarySelection = ReadonlyMap<string, LibraryDesign>

export interface DesignsScreenProperties {
  /** Gives the saved files; another function loads them again. */
  readonly load: () => Promise<readonly LibraryDesign[]>
  /** What the last load came to, so that the screen's head is complete from its first frame. */
  readonly hasDesigns: boolean
  /**
   * Called for a pressed tile only while files aren't being chosen; otherwise the press adds the
   * file or takes it out.
   */
  readonly onOpen: (item: LibraryDesign) => void
  readonly onReveal: (item: LibraryDesign) => Promise<unknown>
  /**
   * Called once the person has agreed to the question. The list loads again whether this succeeds
   * or fails.
   */
  readonly onDelete: (item: LibraryDesign) => Promise<unknown>
  readonly onCreate: () => void

  /**
   * Null and undefined mean the same to the banner: there is nothing to offer.
   */
  readonly freshStart: FreshStart | null | undefined
  readonly onImport: () => Promise<ImportResult>
  readonly onDismiss: () => Promise<unknown>

  /** Files are chosen for a pack; nothing while they aren't. */
  readonly selection: LibrarySelection | null
  /**
   * An empty map begins choosing with no file chosen, and null ends it, so the two must not be
   * mixed up.
   */
  readonly onSelection: (selection: LibrarySelection | null) => void
  /** The conversations, which know the styles of the chosen files. */
  readonly documents: readonly DesignSummary[]
  /** Only while packs can be made. */
  readonly onCreatePack?: (start: PackStart) => void
}

/** The saved design files. */
export function DesignsScreen(properties: DesignsScreenProperties) {
  const { load, hasDesigns, freshStart, selection, onSelection, documents, onCreatePack } = properties
  const [view, setView] = useLibraryView()
  const [sort, setSort] = useListSort('designs', designSortKeys)
  const [query, setQuery] = useState('')
  // Typing stays light while a thousand tiles come or go.
  const shownQuery = useDeferredValue(query)
  // Shared by the head, which has the heading, and the banner, which needs a place for the focus
  // once it is gone.
  const heading = useRef<HTMLHeadingElement>(null)
  const selectButton = useRef<HTMLButtonElement>(null)
  // The checkboxes and the bar go away when choosing ends, so the Select button is named as the
  // place for a focus that was in them.
  useFocusLeftBehind(!!selection, selectButton)
  const toggle = (item: LibraryDesign) => {
    // A copy, because the caller's map is read-only and React sees a change only in a new object.
    // From null it starts empty.
    const next = new Map(selection)
    // Map.delete tells whether the file was there. If the poster is chosen, a second press removes
    // it and the condition is false; a file that isn't there yet is added at the end.
    if (!next.delete(item.uri)) next.set(item.uri, item)
    onSelection(next)
  }
  // Until there are designs, the head has no Select button, search or order, but the view can
  // still be switched. A null selection is handed on as undefined, by which the tiles know that
  // they open files rather than choose them.
  return (
    <section className="collection" data-library-view={view}>
      <LibraryHead
        title="Your designs"
        heading={heading}
        create={{ label: 'Create a design', onCreate: properties.onCreate }}
      >
        {onCreatePack && hasDesigns && (
          <button
            ref={selectButton}
            type="button"
            className="library-select-toggle quiet is-small"
            aria-pressed={!!selection}
            onClick={() => onSelection(selection ? null : new Map())}
          >
            {selection ? 'Done' : 'Select'}
          </button>
        )}
        {hasDesigns && (
          <>
            <ListSearch noun="designs" query={query} onQuery={setQuery} />
            <SortMenu sort={sort} sorts={designSortKeys} onChange={setSort} />
          </>
        )}
        <LibraryViewToggle view={view} onChange={setView} />
      </LibraryHead>
      {onCreatePack && selection && (
        <SelectionBar selection={selection} documents={documents} onCreatePack={onCreatePack} />
      )}
      <FreshStartBanner
        freshStart={freshStart}
        canDismiss={!!freshStart?.canDismiss}
        onImport={properties.onImport}
        onDismiss={properties.onDismiss}
        above={heading}
      />
      <DesignLibrary
        load={load}
        onOpen={properties.onOpen}
        selected={selection ?? undefined}
        onToggle={toggle}
        onReveal={properties.onReveal}
        onDelete={properties.onDelete}
        query={shownQuery}
        sort={sort}
        empty={
          <div className="empty">
            <h2>Your next idea starts here.</h2>
          </div>
        }
      />
    </section>
  )
}

interface SelectionBarProperties {
  /**
   * Not null here, as the screen draws the bar only while files are being chosen.
   */
  readonly selection: LibrarySelection
  readonly documents: readonly DesignSummary[]
  readonly onCreatePack: (start: PackStart) => void
}

/**
 * Tells how many files are chosen and starts a pack from them. With none chosen the button is
 * disabled, so no pack starts without a design.
 */
function SelectionBar({ selection, documents, onCreatePack }: SelectionBarProperties) {
  // The designs go in the order in which they were chosen, cut down to address and title. The
  // styles come from the chats: with a poster and a menu chosen that both apply “tidewater”, the
  // pack starts with that one style.
  const create = () =>
    onCreatePack({
      designs: [...selection.values()].map(({ uri, title }) => ({ uri, title })),
      styles: stylesOfFiles(documents, (uri) => selection.has(uri)),
    })
  return (
    <div className="library-selection" role="toolbar" aria-label="Selection">
      <span className="tabular" role="status">
        {selection.size} selected
      </span>
      <button type="button" className="primary is-small" disabled={selection.size === 0} onClick={create}>
        Create pack…
      </button>
    </div>
  )
}
