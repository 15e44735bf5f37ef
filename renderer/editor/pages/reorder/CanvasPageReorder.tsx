/*
 * Lays grips over the pages seen on the canvas and turns a drag or a key into a new order. The
 * places of the pages, the pointer, the marker and the ghost are all measured from the corner of
 * one layer, so they can be compared directly. A press starts a drag state, moves update it, and a
 * release works out the target with `dropPlace` and hands it to the controller. The keys skip the
 * drag and name the neighbour as the target. Both ways end in `reorder`, which also looks after
 * the focus and announces the new position.
 */
import { DotsSixVerticalIcon } from '@phosphor-icons/react/dist/csr/DotsSixVertical'
import type { BlockId } from 'editor-kit/module'
import { type PointerEvent, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { announce } from 'renderer/interface'
import type { SeenPage } from '../../canvas/following/followPages'
import { useKeysOnCanvas } from '../../canvas/hand/useKeysOnCanvas'
import type { EditorController } from '../../controller/EditorController'
import { selectPage } from '../../previews/host/useSelectedPage'
import { dropPlace } from '../dropPlace'
import { useFocusAfterMove } from '../useFocusAfterMove'
import styles from './reorder.css?inline'
import { useGhost } from './useGhost'
import { useHoveredPage } from './useHoveredPage'
import { useSeenPages } from './useSeenPages'

/** Pixels from which on a press is a drag. */
const slip = 5
const ghostOffset = 16
const ghostMost = 160
const markerGap = 8

/**
 * Made by a press and dropped by a release, a cancel or Escape. `startX` stays where the press was
 * while `x` and `y` follow the pointer.
 */
interface Drag {
  readonly page: BlockId
  readonly startX: number
  readonly isMoving: boolean
  /** From the layer's upper left corner. */
  readonly x: number
  readonly y: number
}

interface Properties {
  readonly controller: EditorController
  /** Holds the editor. */
  readonly within: HTMLElement
  /** Runs an action and reports its failure. */
  readonly run: (action: () => unknown) => void
}

/**
 * One shared array, so that drawings without seen pages pass the same value to the hooks.
 */
const none: readonly SeenPage[] = []

/** A grip on each page of a row, by which it is dragged or moved by keys to another place. */
export function CanvasPageReorder({ controller, within, run }: Properties) {
  // Made once and kept through all drawings: the hooks get it before anything is drawn, and the
  // portal below fills it.
  const [layer] = useState(() => document.createElement('div'))
  const seen = useSeenPages(controller, layer, within)
  const pages = seen ?? none
  const hovered = useHoveredPage(pages, layer)
  const [drag, setDrag] = useState<Drag>()
  // Whoever zooms has let go.
  if (drag && !seen) setDrag(undefined)
  // Until the press has become a drag there is neither ghost nor marker, so a plain press just
  // selects.
  const moved = drag?.isMoving ? drag : undefined
  const ghost = useGhost(controller, moved?.page)
  const place = moved && placeFor(pages, moved)

  const gripOf = (page: BlockId) => layer.querySelector<HTMLElement>(`button[data-page="${page}"]`)
  const keepFocus = useFocusAfterMove(
    pages.map(({ page }) => page),
    (page) => gripOf(page)?.focus({ preventScroll: true }),
  )
  const reorder = (page: BlockId, target: BlockId, isAfter: boolean) =>
    run(() => {
      // Told before the order changes, since the grip that has the focus may be moved in the
      // document by it.
      keepFocus(page)
      controller.pageEditing.reorder(page, target, isAfter)
      // Asked after the move, and counted from one for the listener.
      announce(`Page moved to position ${controller.pages().indexOf(page) + 1}`)
    })
  const pointerOf = ({ clientX, clientY }: PointerEvent) => {
    const { left, top } = layer.getBoundingClientRect()
    return { x: clientX - left, y: clientY - top }
  }
  const press = (event: PointerEvent<HTMLButtonElement>, page: BlockId) => {
    // Just the main button drags; others keep what they do.
    if (event.button !== 0) return
    // This also stops the browser from focusing the button, so the next line does it, without
    // scrolling.
    event.preventDefault()
    event.currentTarget.focus({ preventScroll: true })
    event.currentTarget.setPointerCapture(event.pointerId)
    // Selects on the press already. The click handler therefore acts just on clicks with a
    // `detail` of 0, which come from keys.
    selectPage(controller, page)
    const pointer = pointerOf(event)
    setDrag({ page, startX: pointer.x, isMoving: false, ...pointer })
  }
  const follow = (event: PointerEvent) => {
    const pointer = pointerOf(event)
    // Starts from the latest state, so a late move after the end finds nothing and doesn't bring
    // the drag back.
    setDrag((former) => former && dragTo(former, pointer))
  }
  const letGo = (event: PointerEvent) => {
    setDrag(undefined)
    // `drag` is still the value of this drawing, though the state was just cleared. The position
    // of the release is applied to it, since it may be further than the last move.
    const last = drag && dragTo(drag, pointerOf(event))
    const place = last?.isMoving && placeFor(pages, last)
    if (place) reorder(last.page, place.page, place.isAfter)
  }
  const end = () => setDrag(undefined)
  // Returns true for a key that was used and false for one that others may have.
  const takeKey = ({ key, altKey }: KeyboardEvent) => {
    const isAfter = key === 'ArrowRight'
    if (key === 'Escape' && drag) end()
    else if (altKey && (isAfter || key === 'ArrowLeft')) {
      const order = controller.pages()
      const page = order.find((id) => gripOf(id)?.matches(':focus'))
      // Right goes behind the next page and left before the previous one. From index 1, right
      // targets index 2 and left index 0. At the ends there is no neighbour: nothing moves, but
      // the key still counts as used.
      const neighbour = page === undefined ? undefined : order[order.indexOf(page) + (isAfter ? 1 : -1)]
      if (page !== undefined && neighbour !== undefined) reorder(page, neighbour, isAfter)
    } else return false
    return true
  }
  useKeysOnCanvas(useRef(layer), takeKey)

  return createPortal(
    <div className="canvas-page-reorder" hidden={!seen}>
      <style>{styles}</style>
      {pages.map(({ page, index, x, y, width }) => (
        <button
          key={page}
          data-page={page}
          type="button"
          className="canvas-page-grip"
          data-shown={page === (drag?.page ?? hovered) || undefined}
          style={{ transform: `translate(${x + width - 28}px, ${y - 32}px)` }}
          aria-label={`Reorder page ${index + 1}`}
          title="Drag to reorder · Alt + Left/Right to move"
          onPointerDown={(event) => press(event, page)}
          onPointerMove={drag && follow}
          onPointerUp={letGo}
          onPointerCancel={end}
          onLostPointerCapture={end}
          onClick={({ detail }) => detail === 0 && selectPage(controller, page)}
        >
          <DotsSixVerticalIcon size={16} weight="bold" />
        </button>
      ))}
      {place && <div className="canvas-page-drop" style={markerStyle(place)} />}
      {moved && ghost && <img className="canvas-page-ghost" src={ghost} alt="" style={ghostStyle(moved)} />}
    </div>,
    layer,
  )
}

/**
 * Just the way along the row counts. Pressed at 100, a pointer at 105 is still a press and one at
 * 106 is a drag. Once moving it stays a drag, even back at the start, so the page can be returned
 * to its place.
 */
const dragTo = (drag: Drag, pointer: Pick<Drag, 'x' | 'y'>): Drag => ({
  ...drag,
  ...pointer,
  isMoving: drag.isMoving || Math.abs(pointer.x - drag.startX) > slip,
})

interface Place extends SeenPage {
  readonly isAfter: boolean
}

/** Where the dragged page would come to stand if it were let go now. */
function placeFor(pages: readonly SeenPage[], { page, x }: Drag): Place | undefined {
  // The dragged page is left out, so it can't become its own target. Take pages 100 wide at 0, 120
  // and 240: with the first one dragged to 200, the middles left are 170 and 290, and it lands
  // before the third.
  const others = pages.filter((other) => other.page !== page)
  const place = dropPlace(
    others.map((other) => ({ page: other.page, middle: other.x + other.width / 2 })),
    x,
  )
  // `dropPlace` gives back just the id, while the marker needs the whole rectangle. With no other
  // page there is no place.
  const target = others.find((other) => other.page === place?.page)
  return place && target && { ...target, isAfter: place.isAfter }
}

/**
 * The line stands 8 pixels outside the target's edge and reaches 8 beyond it above and below: for
 * a page at 120 that is 100 wide, it is at 112 before and 228 after.
 */
const markerStyle = ({ x, y, width, height, isAfter }: Place) => ({
  transform: `translate(${isAfter ? x + width + markerGap : x - markerGap}px, ${y - markerGap}px)`,
  height: height + 2 * markerGap,
})

/**
 * Kept right of and below the pointer, so that the ghost doesn't cover the spot being aimed at.
 */
const ghostStyle = ({ x, y }: Drag) => ({
  transform: `translate(${x + ghostOffset}px, ${y + ghostOffset}px)`,
  maxWidth: ghostMost,
})
