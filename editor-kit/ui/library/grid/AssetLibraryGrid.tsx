/*
 * Shows the assets of one source as a scrolling masonry grid and loads further pages at its end.
 * AssetLibraryGrid measures the width, fetches pages and chooses between the empty state and
 * GridCards. GridCards asks an AssetGridLayout which cards lie in the visible stretch and draws
 * only those, plus the one with the focus. The layout lives in a ref, grows with new pages, and is
 * replaced when its measures or earlier pages change.
 */
import { itemAt } from 'basics/lists'
import type { AssetResult } from 'editor-kit/module'
import {
  Card,
  InfiniteScrollAnchor,
  isDocumentFocusIdle,
  useMasonryColumns,
  useThemePixelToken,
} from 'editor-kit/ui/design-system'
import type { AssetSourceHandle } from 'editor-kit/ui/editor-context'
import { useUploadAction } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { type RefObject, useCallback, useLayoutEffect, useRef, useState } from 'react'
import { useAssetSelection } from '../cards/useAssetSelection'
import { useCardSettings } from '../cards/useCardSettings'
import type { SectionActions } from '../content/AssetLibrarySection'
import { AssetLibraryGridState } from '../content/AssetLibraryStates'
import { ListedAsset } from '../content/ListedAsset'
import { useSourcePages } from '../content/sourceQueries'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import { useTopOnSearch } from '../search/useTopOnSearch'
import { LocalSourceGridUpload } from '../uploads/LocalSourceUpload'
import { useCanAddToSource } from '../uploads/useCanAddToSource'
import { AssetGridLayout, type GridMeasures } from './AssetGridLayout'
import styles from './AssetLibraryGrid.module.css'
import { useInnerWidth } from './useInnerWidth'
import { useVisibleStretch } from './useVisibleStretch'

interface AssetLibraryGridProps extends SectionActions {
  readonly query: string
  readonly entry: LibraryEntry
  readonly source: AssetSourceHandle
  readonly group?: string
}

/**
 * One array for all renders without data, so that the list keeps its identity.
 */
const noPages: readonly AssetResult[] = []

/** Every asset of a source. Only the cards in sight, and a few around them, are there. */
export const AssetLibraryGrid = observer(function AssetLibraryGrid(props: AssetLibraryGridProps) {
  const { query, entry, source, group, onUpload } = props
  const scroller = useRef<HTMLDivElement>(null)
  useTopOnSearch(scroller, query)
  const width = useInnerWidth(scroller)
  const columns = useMasonryColumns(width, entry.gridColumns)
  const answer = useSourcePages(source, { entry, group, query })
  const pages = answer.data?.pages ?? noPages
  const canAdd = useCanAddToSource(entry, [source.id])
  const { action } = useUploadAction()
  // Also true while no page has arrived, so the state component stands in during the first load
  // and after an error without data.
  const isEmpty = pages.every(({ assets }) => assets.length === 0)
  // Cards wait until the columns have a width, because the layout derives heights from it. The
  // anchor is there in either case.
  return (
    <div ref={scroller} className={styles.block} data-cy="assetLibrary-scroll-container">
      {isEmpty ? (
        <AssetLibraryGridState
          sourceId={source.id}
          group={group}
          isError={answer.isError}
          isLoading={answer.isFetching}
          masonryGridWidth={width}
          masonryGridColumnCount={entry.gridColumns}
          prependedSourceUIComponent={canAdd ? LocalSourceGridUpload : undefined}
          onUpload={onUpload}
        />
      ) : (
        columns.columnWidth > 0 && (
          <GridCards
            {...props}
            {...columns}
            pages={pages}
            scroller={scroller}
            hasUploadCard={canAdd && action !== undefined && onUpload !== undefined}
          />
        )
      )}
      <InfiniteScrollAnchor
        hasMoreToLoad={answer.hasNextPage}
        isLoading={answer.isFetching}
        onLoad={() => void answer.fetchNextPage()}
      />
    </div>
  )
})

interface GridCardsProps extends AssetLibraryGridProps, Pick<GridMeasures, 'columnWidth' | 'gap'> {
  readonly pages: readonly AssetResult[]
  readonly scroller: RefObject<HTMLDivElement | null>
  /**
   * True only if the source takes files, an upload action exists and onUpload is given. The layout
   * then moves each asset by one place, so a change here needs a new layout.
   */
  readonly hasUploadCard: boolean
}

/**
 * Returns a layout that has taken in the current pages, reusing the last one where possible so
 * that cards already placed needn't be measured again.
 */
function useGridLayout({ entry, pages, columnWidth, gap, hasUploadCard }: GridCardsProps): AssetGridLayout {
  const lineHeight = useThemePixelToken('--ozm-typography-label-s-line_height', 14)
  const margin = useThemePixelToken('--ozm-margin-s', 8)
  // Its identity stands for the inputs: a changed entry or measure makes a new function, and with
  // it a new layout.
  const create = useCallback(
    () => new AssetGridLayout(entry, { columnWidth, gap, lineHeight, margin }, hasUploadCard),
    [entry, columnWidth, gap, lineHeight, margin, hasUploadCard],
  )
  // Keeps the layout next to the function that made it, to tell whether it still fits.
  const latest = useRef<{ create: typeof create; layout: AssetGridLayout }>(undefined)
  // The order matters: follow changes the layout, so it is called only on one that fits. It
  // appends new pages, and adds nothing when there are none. False means that a page taken in
  // earlier has been replaced, as after a new search, and the layout starts over.
  if (latest.current?.create !== create || !latest.current.layout.follow(pages)) {
    latest.current = { create, layout: create() }
    // A fresh layout has no pages to compare with, so this call can't fail and its result isn't
    // needed.
    latest.current.layout.follow(pages)
  }
  return latest.current.layout
}

function GridCards(props: GridCardsProps) {
  const { entry, source, group, columnWidth, gap, scroller, hasUploadCard, onUpload } = props
  const { onSelect, onSelectWhenActive, assetsDraggable } = props
  const settings = useCardSettings(assetsDraggable)
  const layout = useGridLayout(props)
  const stretch = useVisibleStretch(scroller)
  const { isAdding, handleSelect } = useAssetSelection({ onSelect })
  // The card that has the focus stays, wherever one scrolls.
  const [focused, setFocused] = useState(-1)
  // The upload card comes back from the layout as −1. It is drawn separately below, so it is left
  // out here.
  const near = layout.between(stretch.top, stretch.bottom).filter((index) => index >= 0)
  const isKept = focused >= 0 && focused < layout.items.length && !near.includes(focused)
  // Sorted to keep the cards in the document in the order of the list, which the Tab key follows.
  // With 4, 5 and 6 in sight and the focus on 1, the result is 1, 4, 5, 6.
  const shown = isKept ? [...near, focused].sort((a, b) => a - b) : near
  const cards = useRef<HTMLDivElement>(null)
  const count = layout.items.length
  // True as soon as one loaded asset is active, even one out of sight; each card is told.
  const isChoice = layout.items.some(({ asset }) => asset.active)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a card that is deleted leaves the focus nowhere.
  useLayoutEffect(() => {
    // Runs when the number of assets changes. Leaves the focus alone if no card had it or if it
    // has gone elsewhere in the meantime.
    if (focused < 0 || !isDocumentFocusIdle()) return
    // Its card has been deleted, and another one has moved up.
    const next = cards.current?.querySelector<HTMLElement>(`[data-index="${Math.min(focused, count - 1)}"] button`)
    // If card 5 of six was the last and is deleted, the count is 5 and Math.min(5, 4) picks card
    // 4. Where that card isn't drawn, nothing happens. Focusing it also updates the index through
    // onFocus.
    next?.focus()
  }, [count])

  // Turns the layout's column into pixels: column 2 with a width of 100 and a gap of 8 starts at
  // 216. The index −1 gives the place of the upload card.
  const placeOf = (index: number) => {
    const { top, column, height } = layout.placeOf(index)
    return { top, left: column * (columnWidth + gap), height, width: columnWidth }
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only notices where the focus is.
    <div
      ref={cards}
      className={styles.cards}
      style={{ height: layout.height }}
      onFocus={({ target }) => setFocused(Number(target.closest<HTMLElement>('[data-index]')?.dataset.index ?? -1))}
      onBlur={() => setFocused(-1)}
    >
      {hasUploadCard && (
        <div className={styles.card} style={placeOf(-1)}>
          <LocalSourceGridUpload
            sourceId={source.id}
            group={group}
            onUpload={onUpload}
            cardProps={{ height: Card.Height.Auto }}
            masonryItemProps={{ ...placeOf(-1), gap }}
          />
        </div>
      )}
      {shown.map((index) => {
        const { key, asset } = itemAt(layout.items, index)
        // The key comes from the asset and its page rather than the index, so a card keeps its
        // state when one before it goes. The index is written to data-index, where the focus
        // handling reads it.
        return (
          <div key={key} className={styles.card} style={placeOf(index)} data-index={index}>
            <ListedAsset
              entry={entry}
              asset={asset}
              sourceId={source.id}
              matchCardHeightToLabelLines={layout.labelLinesOf(asset)}
              {...settings}
              isAdding={isAdding(asset.id)}
              onSelect={handleSelect}
              onClickWhenActive={onSelectWhenActive}
              isChoice={isChoice}
            />
          </div>
        )
      })}
    </div>
  )
}
