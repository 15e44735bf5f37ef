/*
 * Follows a single press on a row until it is released or cancelled. The start records a gesture
 * and listens on the window; moves far enough turn it into a drag and find its target; the release
 * reports the move and the selection. The gesture lives in a ref, where handlers read the latest
 * values at once, while state holds only what must be drawn. Release and cancel both finish
 * through end, which drops the listeners and clears the state.
 */
import { useStableCallback } from 'basics/react'
import { type MotionValue, useMotionValue } from 'motion/react'
import { type PointerEvent as ReactPointerEvent, useEffect, useRef, useState } from 'react'
import type { LayerRowNode } from '../rows/LayerRowNode'
import {
  computeLayerDropTarget,
  type LayerDropTarget,
  type LayerGeometry,
  type LayerListMode,
  rowsToDrag,
} from './computeLayerDropTarget'
import { useEdgeScrolling } from './useEdgeScrolling'
import { useRowsOpenedByDrag } from './useRowsOpenedByDrag'

export type SelectMode = 'replace' | 'toggle' | 'range'

interface LayerDragSetting {
  /** The list, which scrolls. */
  readonly tree: HTMLElement | null
  readonly rowsElement: HTMLElement | null
  readonly rows: readonly LayerRowNode[]
  readonly selection: ReadonlySet<number>
  readonly rootId: number
  readonly mode: LayerListMode
  readonly geometry: LayerGeometry
  readonly isReorderEnabled: boolean
  readonly isRenaming: boolean
  readonly onSelect: (id: number, mode: SelectMode) => void
  readonly onFocusChange: (id: number) => void
  readonly onToggleExpand: (id: number) => void
  readonly onMove: (ids: readonly number[], target: LayerDropTarget) => void
}

export interface LayerDrag {
  readonly target: LayerDropTarget | undefined
  /** Empty while nothing is dragged. */
  readonly draggedIds: readonly number[]
  /**
   * Counted from the top of the rows element. As a motion value it moves the ghost without
   * rendering the list again.
   */
  readonly ghostTop: MotionValue<number>
  readonly start: (row: LayerRowNode, press: ReactPointerEvent<HTMLElement>) => void
}

/** From the press on a row to the release. */
interface Gesture {
  readonly rowId: number
  /**
   * Noted before the press changes anything, as the release decides by it.
   */
  readonly wasSelected: boolean
  /** A modifier has chosen the selection at the press. */
  readonly isSelected: boolean
  readonly pointerId: number
  readonly pressedAt: { readonly x: number; readonly y: number }
  /**
   * Aborting it removes all the window listeners of this gesture together.
   */
  readonly listening: AbortController
  /**
   * Empty until the pointer has gone far enough, which is how the release tells a drag from a
   * click.
   */
  draggedIds: readonly number[]
  target: LayerDropTarget | undefined
  /**
   * The last height in the window, from which the ghost is placed again when the list scrolls
   * under a resting pointer.
   */
  lastY: number
}

const ghostDistance = 18
const dragDistance = 4
/**
 * One shared array, so that setting it again after a plain click changes no state.
 */
const nothing: readonly number[] = []

/** What a press on a row selects, and how rows follow the pointer to another place. */
export function useLayerDrag(setting: LayerDragSetting): LayerDrag {
  const gesture = useRef<Gesture>(undefined)
  const [target, setTarget] = useState<LayerDropTarget>()
  const [draggedIds, setDraggedIds] = useState(nothing)
  const ghostTop = useMotionValue(0)

  const openedRows = useRowsOpenedByDrag(setting.rows, setting.onToggleExpand)
  // Scrolling moves the rows element but not the pointer, so the ghost's place within it must be
  // worked out anew.
  const edgeScrolling = useEdgeScrolling(setting.tree, setting.rowsElement, () => {
    if (gesture.current) placeGhost(gesture.current.lastY)
  })
  const placeGhost = (y: number) => {
    // With the rows' top scrolled to -100 and the pointer at 200, the ghost goes to 200 + 100 + 18
    // = 318.
    if (setting.rowsElement) ghostTop.set(y - setting.rowsElement.getBoundingClientRect().top + ghostDistance)
  }

  /** Takes up the rows once the pointer has gone far enough from where it was pressed. */
  const takeUp = (current: Gesture, event: PointerEvent) => {
    const { x, y } = current.pressedAt
    // Measured in a straight line: 3 across and 3 down is about 4.2 and starts a drag, 3 across
    // alone doesn't.
    const isFar = Math.hypot(event.clientX - x, event.clientY - y) >= dragDistance
    if (!isFar || !setting.isReorderEnabled) return
    // Reads the selection as it is now, so a row added by the modifier of this very press brings
    // the others along.
    current.draggedIds = rowsToDrag(setting.rows, setting.selection, current.rowId)
    // Nothing movable, such as a lone locked row, leaves the gesture a click.
    if (current.draggedIds.length > 0) setDraggedIds(current.draggedIds)
  }

  const move = useStableCallback((event: PointerEvent) => {
    const current = gesture.current
    const { tree, rowsElement, rows } = setting
    if (!current || event.pointerId !== current.pointerId || !tree || !rowsElement) return
    if (current.draggedIds.length === 0) takeUp(current, event)
    // Asked again because takeUp may just have filled the list.
    if (current.draggedIds.length === 0) return
    current.lastY = event.clientY
    placeGhost(event.clientY)
    // Measured on each move, since scrolling shifts the rows.
    const { left, top } = rowsElement.getBoundingClientRect()
    const next = computeLayerDropTarget(
      rows,
      { x: event.clientX - left, y: event.clientY - top },
      current.draggedIds,
      setting.rootId,
      setting.mode,
      setting.geometry,
    )
    // Each computation makes a new object, so targets are compared by content; otherwise every
    // move of the pointer would render the list.
    if (!isSameTarget(current.target, next)) {
      current.target = next
      setTarget(next)
    }
    // An edge between rows passes undefined, which stops the wait to open a row.
    openedRows.holdOver(next?.kind === 'into' ? rows[next.rowIndex] : undefined)
    edgeScrolling.dragAt(event.clientY)
  })

  // Without a gesture this does nothing, so it can be called at any time. Without droppedIn, the
  // rows opened on the way are closed again.
  const end = useStableCallback((droppedIn?: number) => {
    if (!gesture.current) return
    gesture.current.listening.abort()
    gesture.current = undefined
    openedRows.leave(droppedIn)
    edgeScrolling.stop()
    setDraggedIds(nothing)
    setTarget(undefined)
  })

  const release = useStableCallback((event: PointerEvent) => {
    const current = gesture.current
    if (!current || event.pointerId !== current.pointerId) return
    const { rowId, wasSelected, isSelected, draggedIds: moved, target: place } = current
    const isDrag = moved.length > 0
    if (isDrag && place) setting.onMove(moved, place)
    // A plain click selects just this row, even out of a larger selection. A drag does so only if
    // it had a target and the row wasn't selected before; dragging a selected row keeps the
    // selection. After a modifier the choice was already made at the press.
    if (!isSelected && (isDrag ? place && !wasSelected : true)) setting.onSelect(rowId, 'replace')
    end(place?.parentId)
  })

  const start = useStableCallback((row: LayerRowNode, press: ReactPointerEvent<HTMLElement>) => {
    const pressed = press.target as Element
    // A menu that belongs to the row is drawn elsewhere, yet its presses are told here too.
    if (press.button !== 0 || setting.isRenaming || !press.currentTarget.contains(pressed)) return
    // A button in the row answers its own click, so pressing it neither selects nor drags.
    if (pressed.closest('button')) return
    // A second pointer may press while the first is still down; the earlier gesture must end
    // before the ref is overwritten, or its listeners would stay.
    end()
    const wasSelected = setting.selection.has(row.id)
    const isToggle = press.ctrlKey || press.metaKey
    // Ctrl or Meta wins when Shift is held as well.
    if (isToggle) setting.onSelect(row.id, 'toggle')
    else if (press.shiftKey) setting.onSelect(row.id, 'range')
    setting.onFocusChange(row.id)

    const listening = new AbortController()
    const { pointerId, clientX: x, clientY: y } = press
    gesture.current = {
      rowId: row.id,
      wasSelected,
      isSelected: isToggle || press.shiftKey,
      pointerId,
      pressedAt: { x, y },
      listening,
      draggedIds: nothing,
      target: undefined,
      lastY: y,
    }
    const cancel = (event: Event) => {
      // A blur of the window is no PointerEvent and always ends the gesture, while a pointercancel
      // counts only for the pointer that pressed.
      if (!(event instanceof PointerEvent) || event.pointerId === pointerId) end()
    }
    const { signal } = listening
    // Listens on the window, because the pointer leaves the pressed row during a drag.
    window.addEventListener('pointermove', move, { signal })
    window.addEventListener('pointerup', release, { signal })
    window.addEventListener('pointercancel', cancel, { signal })
    window.addEventListener('blur', cancel, { signal })
  })

  // On unmount only the listeners and the gesture are dropped; no state is set any more.
  useEffect(
    () => () => {
      gesture.current?.listening.abort()
      gesture.current = undefined
    },
    [],
  )
  return { target, draggedIds, ghostTop, start }
}

function isSameTarget(one: LayerDropTarget | undefined, other: LayerDropTarget | undefined): boolean {
  // With one side missing, this is true only if both are. Two targets of different kind or parent
  // are different objects, so it gives false.
  if (!one || !other || one.kind !== other.kind || one.parentId !== other.parentId) return one === other
  if (one.kind === 'into') return one.rowIndex === (other as typeof one).rowIndex
  // The depth is left out, as the parent already settles it.
  return one.index === (other as typeof one).index && one.gap === (other as typeof one).gap
}
