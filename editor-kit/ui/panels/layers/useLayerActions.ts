import type { BlockId } from 'editor-kit/module'
import type { ArrangeDirection, LayerDropTarget, LayerSelectMode } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { isTransformLockedInPage } from 'editor-kit/ui/frame'
import { useState } from 'react'
import type { LayerTreeRow } from './layerRows'
import { moveLayers } from './moveLayers'
import { selectRow } from './selectedRows'

const arrangeActions: Readonly<Record<ArrangeDirection, string>> = {
  forward: 'selection.bringForward',
  backward: 'selection.sendBackward',
  front: 'selection.bringToFront',
  back: 'selection.sendToBack',
}

/** What the gestures on rows do to the design. */
export function useLayerActions(rows: readonly LayerTreeRow[]) {
  const trelvo = useEditorSDK()
  const facade = useEngineFacade()
  const { engine, feature, actions } = trelvo
  const { block, editor } = engine
  const [anchor, setAnchor] = useState<BlockId>()
  const rowOf = (id: BlockId) => rows.find((row) => row.id === id)

  const applySelection = (ids: readonly BlockId[]) => {
    const chosen = new Set(ids.filter((id) => block.isAllowedByScope(id, 'editor/select')))
    for (const id of block.findAllSelected()) if (!chosen.has(id)) block.setSelected(id, false)
    for (const id of chosen) block.setSelected(id, true)
  }
  /** Of a button on a row that is selected, the whole selection is meant; with Alt, what lies beside it. */
  const meantRows = (id: BlockId, isAlone: boolean) => {
    const parent = block.getParent(id)
    const selected = block.findAllSelected()
    const ids = isAlone && parent !== null ? block.getChildren(parent) : selected.includes(id) ? selected : [id]
    return rows.filter((row) => ids.includes(row.id) && block.isValid(row.id))
  }
  const canHide = ({ id, kind }: LayerTreeRow) =>
    kind !== 'page' &&
    feature.isEnabled('zv.zelvan.layerList.visibility') &&
    block.isAllowedByScope(id, 'layer/visibility')

  return {
    canHide,
    clear() {
      applySelection([])
      setAnchor(undefined)
    },
    select(id: BlockId, mode: LayerSelectMode) {
      const next = selectRow(rows, { selected: block.findAllSelected(), anchor }, id, mode)
      if (!next) return
      applySelection(next.selected)
      setAnchor(next.anchor)
      if (!feature.isEnabled('zv.zelvan.layerList.canvasFollow')) return
      const isPage = rowOf(id)?.kind === 'page'
      void actions.run(isPage ? 'scroll.toPage' : 'scroll.toBlock', {
        [isPage ? 'pageId' : 'blockId']: id,
        animate: true,
      })
    },
    selectAll(focusedId: BlockId | undefined) {
      const from = (focusedId === undefined ? undefined : rowOf(focusedId)) ?? rows[0]
      if (!from) return
      const belongs = (row: LayerTreeRow) =>
        from.kind === 'page' ? row.kind === 'page' : row.kind !== 'page' && row.pageId === from.pageId
      applySelection(rows.filter(belongs).map(({ id }) => id))
    },
    toggleVisible(id: BlockId, isSolo: boolean) {
      const meant = meantRows(id, isSolo).filter(canHide)
      const isShown = !block.isVisible(id)
      const isOnly = meant.every((row) => block.isVisible(row.id) === (row.id === id))
      for (const row of meant) block.setVisible(row.id, isSolo ? isOnly || row.id === id : isShown)
      editor.addUndoStep()
    },
    toggleLocked(id: BlockId, isSolo: boolean) {
      const meant = meantRows(id, isSolo)
      const isLocked = !block.isTransformLocked(id)
      const isOnly = meant.every((row) => block.isTransformLocked(row.id) !== (row.id === id))
      for (const row of meant) block.setTransformLocked(row.id, isSolo ? !isOnly && row.id !== id : isLocked)
      editor.addUndoStep()
    },
    rename(id: BlockId, name: string) {
      if (!block.isValid(id) || block.getName(id) === name) return
      block.setName(id, name)
      facade.getUIEventEmitter().emit('action.block.rename')
    },
    move(ids: readonly BlockId[], target: LayerDropTarget) {
      moveLayers(
        engine,
        rows.map(({ id }) => id).filter((id) => ids.includes(id)),
        target,
      )
    },
    arrange(direction: ArrangeDirection) {
      const canMove = (id: BlockId) => !isTransformLockedInPage(engine, id) && block.isAllowedByScope(id, 'layer/move')
      const isOn = ['layerList.reorder', 'position.arrange'].every((name) => feature.isEnabled(`zv.zelvan.${name}`))
      if (isOn && block.findAllSelected().every(canMove)) void actions.run(arrangeActions[direction])
    },
  }
}
