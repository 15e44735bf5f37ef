/*
 * Draws one button per page, as a row or a column, and turns clicks, keys and drags into calls to
 * its owner. It changes no pages itself: the owner passes a new `pages` or `selected`, and the
 * strip is drawn from that. Buttons are found by the page id in `data-page`, so focus can follow a
 * page whose position has changed. Dragging, pictures and restoring focus are left to hooks, while
 * the arrow keys are handled here.
 */
import { PlusIcon } from '@phosphor-icons/react/dist/csr/Plus'
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash'
import { classNames } from 'basics/react'
import type { BlockId } from 'editor-kit/module'
import { Fragment, type KeyboardEvent, useRef, useState } from 'react'
import type { EditorController } from '../controller/EditorController'
import { thumbnailOptions } from '../previews/thumbnails/thumbnailOptions'
import { usePageThumbnails } from '../previews/thumbnails/usePageThumbnails'
import { arrowsAlong, nextPageIndex } from './dropPlace'
import { useFocusAfterMove } from './useFocusAfterMove'
import { usePageDrag } from './usePageDrag'
import { useSelectedInSight } from './useSelectedInSight'

export interface FilmstripProperties {
  readonly controller: EditorController
  readonly pages: readonly BlockId[]
  readonly selected?: BlockId
  onSelect(page: BlockId): void
  /**
   * The button for it needs both this and `showAdd`.
   */
  onAdd?(): void
  /** Without it the pages stay in their order. */
  readonly onReorder?: (page: BlockId, target: BlockId, isAfter: boolean) => void
  /**
   * Also places the buttons in grid rows, with the delete button in the row of its page.
   */
  readonly onDelete?: (page: BlockId) => void
  /** A column beside the canvas, not a row below. */
  readonly vertical?: boolean
  /** Names only, without pictures. */
  readonly overview?: boolean
  /** What one page is called, where it is something of its own. */
  readonly itemName?: string
  /**
   * Keeps the button in sight but without effect, where `showAdd` as false removes it.
   */
  readonly addDisabled?: boolean
  readonly showAdd?: boolean
  /** Whether the editor is on screen. */
  readonly visible?: boolean
  readonly designId?: string
  readonly tabId?: string
}

/** A picture of every page, by which one goes to it and puts it elsewhere. */
export function Filmstrip({ controller, pages, selected, vertical = false, itemName, ...rest }: FilmstripProperties) {
  const { overview = false } = rest
  const { onSelect, onAdd, onReorder, onDelete, addDisabled, showAdd = true, visible = true, designId, tabId } = rest
  const strip = useRef<HTMLElement>(null)
  // Read out by screen readers through the live region below, since a new order is otherwise only
  // seen.
  const [announcement, announce] = useState('')
  // By id and not by index, as the page has another index after the move.
  const keepFocus = useFocusAfterMove(pages, (page) =>
    strip.current?.querySelector<HTMLElement>(`button[data-page="${page}"]`)?.focus(),
  )
  useSelectedInSight(() => strip.current, pages, selected)
  const drag = usePageDrag(vertical, (page, target, isAfter) => {
    onReorder?.(page, target, isAfter)
    announce('Slide order updated')
  })
  // None are asked for while the editor is hidden or only names are shown. The variant and the
  // size in the options have to change together.
  const pictures = usePageThumbnails(controller, {
    pages,
    designId,
    tabId,
    variant: vertical ? 'slides-480' : 'pages-120',
    options: (page) => thumbnailOptions(controller.engine.block, page, vertical ? 480 : 120),
    enabled: visible && !overview,
  })
  const noun = itemName ?? (vertical ? 'slide' : 'page')
  const addText = `Add ${noun}`

  // Alt with an arrow along the strip moves the page; a navigation key without modifiers goes to
  // another page. Any other key passes through untouched.
  const takeKey = (event: KeyboardEvent, page: BlockId, index: number) => {
    const { key, altKey, ctrlKey, metaKey, shiftKey } = event
    const [previous, next] = arrowsAlong(vertical)
    if (altKey && !ctrlKey && !metaKey && onReorder && (key === previous || key === next)) {
      // Comes before the check for the ends, so that Alt and an arrow on the first or last page
      // doesn't fall through to the browser, where it may mean going back.
      event.preventDefault()
      event.stopPropagation()
      const target = index + (key === next ? 1 : -1)
      if (pages[target] === undefined) return
      // Has to be noted before the owner changes the order.
      keepFocus(page)
      // From index 1, the next key gives target 2 and places the page after that one; the previous
      // key gives target 0 and places it before.
      onReorder(page, pages[target], target > index)
      announce(`Slide moved to position ${target + 1}`)
      return
    }
    const target =
      altKey || ctrlKey || metaKey || shiftKey ? undefined : nextPageIndex(key, index, pages.length, vertical)
    const shown = target === undefined ? undefined : pages[target]
    if (shown === undefined) return
    // Only once there is a page to go to, so that other keys keep their usual effect.
    event.preventDefault()
    event.stopPropagation()
    const button = strip.current?.querySelector<HTMLElement>(`button[data-page="${shown}"]`)
    // Focus alone would scroll in the browser's own way; the next line moves the strip no further
    // than needed.
    button?.focus({ preventScroll: true })
    button?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
    // Selection goes with focus, but a key that ends on the same page doesn't select it again.
    if (shown !== page) onSelect(shown)
  }

  const keys = vertical ? '↑/↓' : '←/→'
  return (
    <nav
      ref={strip}
      className={`filmstrip${vertical ? ' slide-navigator' : ''}`}
      aria-label={vertical ? 'Slide navigator' : 'Page filmstrip'}
      {...drag.strip}
    >
      <div className="slide-announcement" role="status" aria-live="polite">
        {announcement}
      </div>
      {pages.map((page, index) => {
        // Also decides which button Tab reaches: the selected one, or the first if the selected
        // page isn't in the list. The arrow keys lead to the rest.
        const isSelected = page === selected
        const isMarked = drag.marker?.page === page
        const marker = isMarked && (drag.marker?.isAfter ? 'drop-after' : 'drop-before')
        const picture = pictures.get(page)
        // Takes focus after a deletion: the next page, or the one before when the last goes. A
        // single page has none, which disables its delete button.
        const beside = pages[index + 1] ?? pages[index - 1]
        return (
          <Fragment key={page}>
            <button
              type="button"
              data-page={page}
              className={classNames(isSelected && 'selected', marker) || undefined}
              aria-current={isSelected ? 'page' : undefined}
              aria-label={`Show ${noun} ${index + 1}`}
              style={onDelete && { gridRow: index + 1 }}
              tabIndex={isSelected || (index === 0 && (selected === undefined || !pages.includes(selected))) ? 0 : -1}
              draggable={!!onReorder}
              title={onReorder && `Drag to reorder · Alt + ${keys} to move`}
              onClick={() => onSelect(page)}
              onKeyDown={(event) => takeKey(event, page, index)}
              {...drag.page(page)}
            >
              {!overview &&
                (picture ? <img src={picture} alt="" draggable={false} /> : <span className="thumbnail-placeholder" />)}
              {itemName && 'Screenshot '}
              {index + 1}
            </button>
            {onDelete && (
              <button
                type="button"
                className="listing-row-delete delete-button"
                aria-label={`Delete screenshot ${index + 1}`}
                title="Delete screenshot"
                disabled={beside === undefined}
                style={{ gridRow: index + 1 }}
                onClick={(event) => {
                  event.stopPropagation()
                  // The pressed button disappears with its page, and focus would be lost with it.
                  if (beside !== undefined) keepFocus(beside)
                  onDelete(page)
                }}
              >
                <TrashIcon size={16} />
              </button>
            )}
          </Fragment>
        )
      })}
      {showAdd && onAdd && (
        <button type="button" className="filmstrip-add" aria-label={addText} disabled={addDisabled} onClick={onAdd}>
          {vertical ? <PlusIcon size={16} /> : <span className="filmstrip-plus">+</span>}
          {addText}
        </button>
      )}
    </nav>
  )
}
