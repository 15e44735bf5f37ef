import { type KeyboardEvent, type ReactNode, useContext, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { classNames } from '../react/classNames'
import { mergeRefs } from '../react/mergeRefs'
import { useStableCallback } from '../react/useStableCallback'
import { useScrollFadeMarkers } from '../scroll-fade'
import { ThemeContext } from '../theme'
import type { LayerDropTarget, LayerListMode } from './drag/computeLayerDropTarget'
import { DropIndicator, LayerDragGhost } from './drag/LayerDragOverlay'
import { type SelectMode, useLayerDrag } from './drag/useLayerDrag'
import styles from './LayerList.module.css'
import { LayerSlot, type LayerSlotActions } from './LayerSlot'
import type { LayerListLabels, LayerRowProperties } from './row/LayerListRow'
import { findLayerRowElement, scrollToLayerRow } from './row/layerRowElement'
import { activeGroup } from './rows/activeGroup'
import {
  enclosingTrackIndices,
  isInsideTrack,
  type LayerRowNode,
  parentRowIndices,
  setPositions,
} from './rows/LayerRowNode'
import { type ArrangeDirection, layerListKeyAction } from './rows/layerListKeyAction'
import { useLayerGeometry } from './view/useLayerGeometry'
import { useLayerRowFocusKeeper } from './view/useLayerRowFocusKeeper'
import { type FocusManner, useRowFocus } from './view/useRowFocus'
import { useRowMotion } from './view/useRowMotion'
import { useRowsInSight } from './view/useRowsInSight'

export interface LayerListProps {
  readonly mode: LayerListMode
  readonly labels: LayerListLabels
  readonly 'aria-label': string
  readonly activePageId?: number
  readonly nodes: readonly LayerRowNode[]
  /** The parent of the rows at the top. */
  readonly rootId: number
  readonly selection: ReadonlySet<number>
  /** The row that the keyboard reaches. */
  readonly focusedId?: number
  readonly editingId?: number
  readonly onEditingIdChange: (id: number | undefined) => void
  /** Comes into sight when it changes, or its place does. */
  readonly revealId?: number
  readonly isReorderEnabled?: boolean
  readonly isRenameEnabled?: boolean
  readonly onSelect: (id: number, mode: SelectMode) => void
  readonly onFocusChange: (id: number) => void
  readonly onToggleVisible: (id: number, solo: boolean) => void
  readonly onToggleLocked: (id: number, solo: boolean) => void
  readonly onRename: (id: number, name: string) => void
  readonly onToggleExpand: (id: number) => void
  readonly onMove: (ids: readonly number[], target: LayerDropTarget) => void
  readonly onArrange: (direction: ArrangeDirection) => void
  readonly onSelectAll: () => void
  readonly renderRow: (node: LayerRowNode, row: LayerRowProperties) => ReactNode
  readonly renderRowMenu?: (node: LayerRowNode, isTabStop: boolean) => ReactNode
  readonly renderGhostContent: (node: LayerRowNode) => ReactNode
  readonly renderThumbnail?: (node: LayerRowNode) => ReactNode
  readonly className?: string
  readonly emptyState?: ReactNode
}

const ghostStart = 14

/** The tree of a design's layers. What it shows is its owner's, and so is every change; it only says what the person asks for. */
export function LayerList(props: LayerListProps) {
  const { scale } = useContext(ThemeContext)
  const className = classNames(styles.list, scale === 'modern' && styles.isModern, props.className)
  const isRenamedRowGone = props.editingId !== undefined && !props.nodes.some(({ id }) => id === props.editingId)
  useLayoutEffect(() => {
    // Else no key or press would reach the list, and the name would be open again when the row comes back.
    if (isRenamedRowGone) props.onEditingIdChange(undefined)
  }, [isRenamedRowGone])
  if (props.nodes.length > 0 || !props.emptyState) return <LayerTree {...props} className={className} />
  return (
    <div role="tree" aria-label={props['aria-label']} tabIndex={0} className={className}>
      <p className={styles.empty}>{props.emptyState}</p>
    </div>
  )
}
LayerList.displayName = 'designsystem/LayerList'

function LayerTree(props: LayerListProps) {
  const { nodes, selection, editingId, labels, isReorderEnabled = true, isRenameEnabled = true } = props
  const [tree, setTree] = useState<HTMLElement | null>(null)
  const [rowsElement, setRowsElement] = useState<HTMLElement | null>(null)
  const fades = useScrollFadeMarkers('block')
  const treeRef = useMemo(() => mergeRefs<HTMLElement>(setTree, fades), [fades])

  const shape = useMemo(() => {
    const parents = parentRowIndices(nodes)
    return { parents, tracks: enclosingTrackIndices(nodes, parents), positions: setPositions(parents) }
  }, [nodes])
  const isInGroup = useMemo(
    () => activeGroup(nodes, shape.parents, selection, props.activePageId),
    [nodes, shape, selection, props.activePageId],
  )
  const isHighlighted = (index: number) => isInGroup[index] || selection.has(nodes[index]?.id)

  const tabStop = Math.max(
    nodes.findIndex(({ id }) => id === props.focusedId),
    0,
  )
  const { requestedId, focusRow } = useRowFocus(tree)
  const geometry = useLayerGeometry(rowsElement, nodes.length)
  const inSight = useRowsInSight(tree, geometry.rowHeight, nodes.length)
  const revealed = nodes.findIndex(({ id }) => id === props.revealId)
  const drawn = useMemo(() => {
    const isWanted = ({ id }: LayerRowNode, index: number) =>
      index === tabStop || index === revealed || id === editingId || id === requestedId
    return nodes.flatMap((node, index) =>
      (index >= inSight.first && index < inSight.end) || isWanted(node, index) ? index : [],
    )
  }, [nodes, inSight, tabStop, revealed, editingId, requestedId])

  const drag = useLayerDrag({
    ...props,
    tree,
    rowsElement,
    rows: nodes,
    geometry,
    isReorderEnabled,
    isRenaming: editingId !== undefined,
  })
  const dragged = useMemo(() => new Set(drag.draggedIds), [drag.draggedIds])
  const goOn = useStableCallback((id: number, manner: FocusManner) => {
    if (id !== props.focusedId) props.onFocusChange(id)
    focusRow(id, manner)
  })
  useRowMotion(rowsElement, nodes, props.rootId, geometry.rowHeight, drawn)
  useLayerRowFocusKeeper(rowsElement, nodes, goOn)
  useReveal(tree, props.revealId, revealed)

  const { current: actions } = useRef<LayerSlotActions>({
    press: drag.start,
    startRename: useStableCallback((id: number) => props.onEditingIdChange(id)),
    toggleExpand: useStableCallback((id: number) => props.onToggleExpand(id)),
    toggleVisible: useStableCallback((id: number, solo: boolean) => props.onToggleVisible(id, solo)),
    toggleLocked: useStableCallback((id: number, solo: boolean) => props.onToggleLocked(id, solo)),
    commitName: useStableCallback((id: number, text: string, origin: 'keyboard' | 'blur') => {
      props.onEditingIdChange(undefined)
      props.onRename(id, text)
      if (origin === 'keyboard') focusRow(id)
    }),
    cancelRename: useStableCallback((id: number) => {
      props.onEditingIdChange(undefined)
      focusRow(id)
    }),
  })

  const answerKey = (event: KeyboardEvent<HTMLElement>) => {
    const pressedOn = event.target as Element
    // Keys of a row's menu are told here too, though it is drawn elsewhere.
    if (editingId !== undefined || !event.currentTarget.contains(pressedOn)) return
    if ((event.key === 'Enter' || event.key === ' ') && pressedOn.closest('button')) return
    const action = layerListKeyAction(event, nodes, tabStop)
    if (!action || (action.type === 'rename' && !isRenameEnabled)) return
    event.preventDefault()
    switch (action.type) {
      case 'focusAndSelect':
      case 'extendSelection':
        props.onSelect(action.id, action.type === 'extendSelection' ? 'range' : 'replace')
        props.onFocusChange(action.id)
        return focusRow(action.id)
      case 'expand':
      case 'collapse':
        return props.onToggleExpand(action.id)
      case 'rename':
        return props.onEditingIdChange(action.id)
      case 'openMenu':
        return findLayerRowElement(tree, action.id)?.querySelector<HTMLElement>('[data-layer-menu-trigger]')?.click()
      case 'arrange':
        return props.onArrange(action.to)
      case 'selectAll':
        return props.onSelectAll()
    }
  }

  return (
    <div
      ref={treeRef}
      role="tree"
      aria-label={props['aria-label']}
      aria-multiselectable="true"
      tabIndex={nodes.length > 0 ? -1 : 0}
      className={classNames(props.className, dragged.size > 0 && styles.isDragActive)}
      onKeyDown={answerKey}
    >
      <div
        ref={setRowsElement}
        role="none"
        className={styles.rows}
        style={{ '--layer-count': nodes.length } as React.CSSProperties}
      >
        {drawn.map((index) => {
          const node = nodes[index]
          return (
            <LayerSlot
              key={node.id}
              node={node}
              index={index}
              actions={actions}
              labels={labels}
              isSelected={selection.has(node.id)}
              isInActiveGroup={isInGroup[index]}
              isRunStart={!isHighlighted(index - 1)}
              isRunEnd={!isHighlighted(index + 1)}
              isTabStop={index === tabStop}
              isInTrack={isInsideTrack(shape.tracks, index)}
              isDragging={dragged.has(node.id)}
              isEditing={node.id === editingId}
              isRenameEnabled={isRenameEnabled}
              ariaPosInSet={shape.positions[index].position}
              ariaSetSize={shape.positions[index].size}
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
function useReveal(tree: HTMLElement | null, id: number | undefined, index: number) {
  useLayoutEffect(() => {
    const row = id === undefined || index === -1 ? null : findLayerRowElement(tree, id)
    if (tree && row) scrollToLayerRow(tree, row)
  }, [tree, id, index])
}
