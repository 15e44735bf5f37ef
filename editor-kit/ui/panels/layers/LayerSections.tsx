/*
 * Draws the lists of the panel and joins them to the engine. The selection is read from the engine
 * at render, while the anchor, the focused layer and the layer being renamed are held in one
 * position state. useLayerTrees gives the rows, and the action and focus hooks work on those same
 * rows and write back into the position. What happens in a list therefore goes through the actions
 * to the design, or through change to the position.
 */
import { useStableCallback } from 'basics/react'
import type { BlockId } from 'editor-kit/module'
import { LayerList, type LayerListProps, type LayerRowNode } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { EditorHeading, followsDesign, useBlockThumbnailRenderer } from 'editor-kit/ui/frame'
import { useEngineStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { type PointerEvent, useEffect, useMemo, useState } from 'react'
import { LayerGhost, LayerRow, LayerThumbnail, LayerThumbnailsContext } from './LayerRow'
import { LayerRowMenu } from './LayerRowMenu'
import styles from './LayersPanel.module.css'
import { layerListTexts, useLayerListLabels } from './layerListTexts'
import { useLayerTrees } from './rows/useLayerTrees'
import { useExpandedRows } from './useExpandedRows'
import { type LayersPosition, useLayerActions } from './useLayerActions'
import { PendingLayerFocus, useLayersFocus } from './useLayersFocus'
import { usePageInWork } from './usePageInWork'
import { useRevealSelected } from './useRevealSelected'

/** Lists follow by identity what they are given. */
const renderRow: LayerListProps['renderRow'] = (node, row) => <LayerRow node={node} row={row} />
const renderGhost = (node: LayerRowNode) => <LayerGhost node={node} />
/**
 * A track gets false, which React draws as nothing. The key makes a new thumbnail when the block
 * is another one, instead of reusing the one before.
 */
const renderThumbnail = ({ id, kind }: LayerRowNode) => kind !== 'track' && <LayerThumbnail key={id} id={id} />

interface Position extends LayersPosition {
  readonly editingId?: BlockId
}

/** The lists of the panel: one of all pages with what is on them, or one of pages and one of a page's layers. */
export const LayerSections = followsDesign(function LayerSections({ engine }) {
  const { feature } = useEditorSDK()
  const t = useTranslate()
  const store = useEngineStore()
  const { block, scene } = engine
  const isOn = (name: string) => feature.isEnabled(`zv.zelvan.layerList.${name}`)
  const [position, setPosition] = useState<Position>({})
  // Merges into the latest state, so calls that follow one another in one event keep each other's
  // fields. A field given as undefined is cleared: change({ editingId: undefined }) ends the
  // renaming and leaves anchor and focus as they were.
  const change = (part: Position) => setPosition((before) => ({ ...before, ...part }))
  const thumbnails = useBlockThumbnailRenderer(engine, isOn('thumbnails'))

  // Without a scene the selection counts as empty and the blocks are not asked.
  const selected = scene.get() === null ? [] : block.findAllSelected()
  const selection = useMemo(() => new Set(selected), [selected])
  useRevealSelected(engine, selected)
  const { activePage, shownPage } = usePageInWork(engine, selected)
  // The ids in the position belong to the scene that was active, so another scene starts with
  // none. What onActiveChanged returns serves the effect as its cleanup.
  useEffect(() => scene.onActiveChanged(() => setPosition({})), [scene])

  // 'combined' wins over the other two. With it off, each of 'pages' and 'layers' is shown if its
  // own feature is on; with both off there are no trees and the panel stays empty.
  const modes = isOn('combined') ? (['combined'] as const) : (['pages', 'layers'] as const).filter(isOn)
  const { trees, rows } = useLayerTrees(engine, modes, shownPage)
  // A list that stands alone has no heading, but keeps its label for screen readers.
  const isAlone = trees.length === 1
  const { toggle } = useExpandedRows()
  const actions = useLayerActions(rows, position, (anchorId) => change({ anchorId }))
  const focus = useLayersFocus(rows, (focusedId) => change({ focusedId }))
  const labels = useLayerListLabels()
  // Lists go by identity, and a plain inline function would be a new one at each render. The
  // menu's blocks are looked up when it asks for them, not when the row is drawn.
  const renderMenu = useStableCallback((node: LayerRowNode, isTabStop: boolean) => (
    <LayerRowMenu
      node={node}
      isTabStop={isTabStop}
      getBlocks={() => actions.menuBlocks(node.id)}
      onStartRename={() => change({ editingId: node.id })}
      onOpen={() => actions.selectToWork(node.id)}
    />
  ))
  return (
    <LayerThumbnailsContext value={thumbnails}>
      <div {...focus} className={styles.sections} onPointerDown={(press) => isBesideRows(press) && actions.clear()}>
        <PendingLayerFocus rows={rows} />
        {trees.map(({ mode, ...tree }) => {
          const label = t(layerListTexts[mode].label)
          return (
            <section key={mode} className={mode === 'pages' && !isAlone ? styles.isCompact : styles.section}>
              {!isAlone && (
                <EditorHeading level={2} className={styles.title}>
                  {label}
                </EditorHeading>
              )}
              <LayerList
                {...tree}
                mode={mode}
                aria-label={label}
                labels={labels}
                className={styles.list}
                activePageId={activePage}
                selection={selection}
                focusedId={position.focusedId}
                onFocusChange={(focusedId) => {
                  // The person has moved the focus, so a request still waiting in the store is
                  // dropped before the new place is noted.
                  store.clearFocusRequest()
                  change({ focusedId })
                }}
                editingId={position.editingId}
                onEditingIdChange={(editingId) => {
                  // A layer is selected before its name is edited. Undefined means that editing
                  // has ended, which leaves the selection alone.
                  if (editingId !== undefined) actions.selectToWork(editingId)
                  change({ editingId })
                }}
                revealId={selected[0]}
                isReorderEnabled={isOn('reorder')}
                isRenameEnabled={isOn('rename')}
                onSelect={actions.select}
                onSelectAll={actions.selectAll}
                onToggleVisible={actions.toggleVisible}
                onToggleLocked={actions.toggleLocked}
                onRename={actions.rename}
                onToggleExpand={toggle}
                onMove={actions.move}
                onArrange={actions.arrange}
                renderRow={renderRow}
                renderGhostContent={renderGhost}
                renderThumbnail={isOn('thumbnails') ? renderThumbnail : undefined}
                renderRowMenu={isOn('menu') ? renderMenu : undefined}
                emptyState={t(layerListTexts[mode].emptyState)}
              />
            </section>
          )
        })}
      </div>
    </LayerThumbnailsContext>
  )
})

/**
 * Whether a press landed in the free space of the lists, which clears the selection. React passes
 * events up through its own tree, even from elements placed elsewhere in the DOM, so contains() is
 * needed to sort those out.
 */
function isBesideRows({ currentTarget, target, clientX }: PointerEvent): boolean {
  const pressed = target as Element
  // clientWidth leaves out the scroll bar. An element at left 100 with a border of 1 and a
  // clientWidth of 280 ends its content at 381, and a press from there on is not taken as one on
  // free space.
  const isOnScrollBar = clientX >= pressed.getBoundingClientRect().left + pressed.clientLeft + pressed.clientWidth
  // Presses in a row's menu are told here too.
  return currentTarget.contains(pressed) && !pressed.closest('[role="treeitem"]') && !isOnScrollBar
}
