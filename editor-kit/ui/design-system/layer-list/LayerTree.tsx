/*
 * Draws the layer list as a flat run of positioned rows with the role of a tree. The nodes are
 * placed first, useDrawnRows picks those to draw, and each of these gets a key, its flags and the
 * shared actions in a LayerSlot. Presses go to the drag and keys to answerLayerKey, and both
 * report through the props. The outer element scrolls, while the inner one holds the rows and is
 * where heights are counted from.
 */
import { classNames, useStableCallback } from 'basics/react'
import { useLayoutEffect, useMemo, useState } from 'react'
import { mergeRefs } from '../react/mergeRefs'
import { useScrollFadeMarkers } from '../scroll-fade'
import { answerLayerKey } from './answerLayerKey'
import { DropIndicator, LayerDragGhost } from './drag/LayerDragOverlay'
import { useLayerDrag } from './drag/useLayerDrag'
import styles from './LayerList.module.css'
import type { LayerListProps } from './LayerListProps'
import { LayerSlot } from './LayerSlot'
import { scrollToPlace } from './row/layerRowElement'
import { placeRows } from './rows/placeRows'
import { useRowPlaces } from './rows/useRowPlaces'
import { useLayerSlotActions } from './useLayerSlotActions'
import { useDrawnRows } from './view/useDrawnRows'
import { useLayerGeometry } from './view/useLayerGeometry'
import { useLayerRowFocusKeeper } from './view/useLayerRowFocusKeeper'
import { type FocusManner, useRowFocus } from './view/useRowFocus'
import { useRowKeys } from './view/useRowKeys'
import { useRowMotion } from './view/useRowMotion'

const ghostStart = 14

/** The rows of a list, of which there may be none. */
export function LayerTree(props: LayerListProps) {
  const { nodes, selection, editingId, isReorderEnabled = true, isRenameEnabled = true } = props
  // Both elements are state rather than refs, so the hooks that take them run again once they
  // exist; on the first render they are null.
  const [tree, setTree] = useState<HTMLElement | null>(null)
  const [rowsElement, setRowsElement] = useState<HTMLElement | null>(null)
  const fades = useScrollFadeMarkers('block')
  // Kept between renders, as React detaches and attaches a ref anew whenever its function changes,
  // which would call setTree each time.
  const treeRef = useMemo(() => mergeRefs<HTMLElement>(setTree, fades), [fades])

  // A focused id that is missing or no longer in the list gives -1, so the first row becomes the
  // tab stop. An empty list gives 0 too, where there is no node.
  const tabStop = Math.max(
    nodes.findIndex(({ id }) => id === props.focusedId),
    0,
  )
  const { requestedId, focusRow } = useRowFocus(tree)
  const geometry = useLayerGeometry(rowsElement, nodes.length)
  const rows = useMemo(() => placeRows(nodes), [nodes])
  // These three rows matter even out of sight: the tab stop, the one being renamed and the one
  // waiting for focus. A row without an element can't hold the focus.
  const drawn = useDrawnRows(tree, geometry.rowHeight, rows, [nodes[tabStop]?.id, editingId, requestedId])
  const { keys, touches } = useRowKeys(nodes, drawn)
  const placeOf = useRowPlaces(rows, selection, props.activePageId)

  // The spread comes first, so that the defaulted isReorderEnabled replaces a prop that was left
  // out.
  const drag = useLayerDrag({
    ...props,
    tree,
    rowsElement,
    rows: nodes,
    geometry,
    isReorderEnabled,
    isRenaming: editingId !== undefined,
  })
  // Holds only the rows taken up themselves; children that travel inside a dragged group are not
  // marked.
  const dragged = useMemo(() => new Set(drag.draggedIds), [drag.draggedIds])
  // The focus is moved even when the id stays the same, but the owner is told only of a real
  // change.
  const goOn = useStableCallback((id: number, manner: FocusManner) => {
    if (id !== props.focusedId) props.onFocusChange(id)
    focusRow(id, manner)
  })
  useRowMotion(rowsElement, nodes, props.rootId, geometry.rowHeight, drawn)
  useLayerRowFocusKeeper(rowsElement, nodes, goOn)
  // The index is looked up among all nodes, so a row can be revealed before it is drawn.
  useReveal(
    rowsElement,
    props.revealId,
    nodes.findIndex(({ id }) => id === props.revealId),
    geometry.rowHeight,
  )
  const actions = useLayerSlotActions(props, drag.start, focusRow)

  // With rows present the tree itself is out of the tab order and one row is the tab stop; an
  // empty tree takes the stop itself, so that the keyboard still reaches it.
  return (
    <div
      ref={treeRef}
      role="tree"
      aria-label={props['aria-label']}
      aria-multiselectable="true"
      tabIndex={nodes.length > 0 ? -1 : 0}
      className={classNames(props.className, dragged.size > 0 && styles.isDragActive)}
      onKeyDown={(event) => answerLayerKey(event, props, tabStop, focusRow)}
    >
      <div
        {...touches}
        ref={setRowsElement}
        role="none"
        className={styles.rows}
        style={{ '--layer-count': nodes.length } as React.CSSProperties}
      >
        {drawn.map((row, order) => {
          // The order counts drawn rows and fits the keys; the index counts all rows and fits the
          // tab stop.
          const { node, index } = row
          return (
            <LayerSlot
              key={keys[order]}
              node={node}
              index={index}
              actions={actions}
              labels={props.labels}
              isSelected={selection.has(node.id)}
              isTabStop={index === tabStop}
              isDragging={dragged.has(node.id)}
              isEditing={node.id === editingId}
              isRenameEnabled={isRenameEnabled}
              {...placeOf(row)}
              renderRow={props.renderRow}
              renderRowMenu={props.renderRowMenu}
              renderThumbnail={props.renderThumbnail}
            />
          )
        })}
        {drag.target && <DropIndicator target={drag.target} {...geometry} />}
        {dragged.size > 0 && (
          <LayerDragGhost
            nodes={nodes.filter(({ id }) => dragged.has(id))}
            top={drag.ghostTop}
            start={ghostStart}
            renderContent={props.renderGhostContent}
            renderThumbnail={props.renderThumbnail}
          />
        )}
      </div>
    </div>
  )
}

/** Scrolls a row into sight when it is named, and when it then moves to another place in the list. */
function useReveal(rows: HTMLElement | null, id: number | undefined, index: number, rowHeight: number) {
  // Runs before the browser paints, so the row isn't first seen at the old scroll position. An id
  // not in the list has index -1 and waits until it appears. With rows starting at 8 and a row
  // height of 32, index 10 scrolls to 328.
  useLayoutEffect(() => {
    const tree = rows?.parentElement
    if (tree && id !== undefined && index !== -1) scrollToPlace(tree, rows.offsetTop + index * rowHeight, rowHeight)
  }, [rows, id, index, rowHeight])
}
