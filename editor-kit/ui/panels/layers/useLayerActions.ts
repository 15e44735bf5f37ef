/*
 * Turns gestures on layer rows into changes of the engine: selecting, showing, locking, renaming,
 * moving and arranging. The selection is read from the engine at each gesture, while the order and
 * the reach of a gesture come from the rows. The anchor is owned by the caller and goes back
 * through setAnchor. Visibility and locking first gather the rows that are meant, then write them
 * together and add one undo step.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { ArrangeDirection, LayerDropTarget, LayerSelectMode } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { isTransformLockedInPage } from 'editor-kit/ui/frame'
import type { LayerTreeRow } from './rows/layerTreeSections'
import { reorderLayerRows } from './rows/reorderLayerRows'
import { selectLayerRows } from './rows/selectLayerRows'

const arrangeActions: Readonly<Record<ArrangeDirection, string>> = {
  forward: 'selection.bringForward',
  backward: 'selection.sendBackward',
  front: 'selection.bringToFront',
  back: 'selection.sendToBack',
}

/** Where the person is in the list. */
export interface LayersPosition {
  readonly focusedId?: BlockId
  /** Where a range begins. */
  readonly anchorId?: BlockId
}

/**
 * The flag is passed in, so that a gesture on many rows reads the feature once. Pages are refused
 * whatever their scope says.
 */
export const canToggleLayerVisibility = (
  { block }: Pick<TrelvoEngine, 'block'>,
  { id, kind }: Pick<LayerTreeRow, 'id' | 'kind'>,
  isFeatureOn: boolean,
): boolean => isFeatureOn && kind !== 'page' && block.isAllowedByScope(id, 'layer/visibility')

/** What the gestures on rows do to the design. */
export function useLayerActions(
  rows: readonly LayerTreeRow[],
  { focusedId, anchorId }: LayersPosition,
  setAnchor: (id: BlockId | undefined) => void,
) {
  const trelvo = useEditorSDK()
  const facade = useEngineFacade()
  const { engine, feature, actions } = trelvo
  const { block, editor } = engine
  const rowOf = (id: BlockId | undefined) => rows.find((row) => row.id === id)

  const applySelection = (ids: readonly BlockId[]) => {
    // Blocks that may not be selected drop out here, and are deselected below if they were
    // selected before.
    const chosen = new Set(ids.filter((id) => block.isAllowedByScope(id, 'editor/select')))
    for (const id of block.findAllSelected()) if (!chosen.has(id)) block.setSelected(id, false)
    for (const id of chosen) block.setSelected(id, true)
  }
  /** Of a button on a row that is selected, the whole selection is meant; with Alt, what lies beside it. */
  const meantRows = (id: BlockId, isSolo: boolean) => {
    if (!rowOf(id) || !block.isValid(id)) return []
    const parent = block.getParent(id)
    const selected = block.findAllSelected()
    // The siblings include the block itself. Selected blocks without a row, such as those in a
    // closed group, are left out by the filter below.
    const ids = new Set(isSolo && parent !== null ? block.getChildren(parent) : selected.includes(id) ? selected : [id])
    return rows.filter((row) => ids.has(row.id) && block.isValid(row.id))
  }

  const select = (id: BlockId, mode: LayerSelectMode) => {
    const before = { selected: block.findAllSelected(), anchor: anchorId, focused: focusedId }
    const next = selectLayerRows(rows, before, id, mode)
    // Rows can be older than the engine's state, so a block that is gone changes neither selection
    // nor anchor.
    if (!next || !block.isValid(id)) return
    applySelection(next.selected)
    setAnchor(next.anchor)
    if (!feature.isEnabled('zv.zelvan.layerList.canvasFollow')) return
    if (rowOf(id)?.kind === 'page') void actions.run('scroll.toPage', { pageId: id, animate: true })
    else void actions.run('scroll.toBlock', id, { animate: true })
  }

  return {
    select,
    clear() {
      applySelection([])
      setAnchor(undefined)
    },
    /** Menus and names are opened on what is selected. */
    selectToWork(id: BlockId) {
      // A row that is already selected keeps the others selected with it, so a menu can act on all
      // of them.
      if (!block.isSelected(id)) select(id, 'replace')
    },
    /** What a row's menu acts on, in the order of the rows. */
    menuBlocks(id: BlockId): readonly BlockId[] {
      const selected = new Set(block.findAllSelected())
      return selected.has(id) ? rows.filter((row) => selected.has(row.id)).map((row) => row.id) : [id]
    },
    selectAll() {
      // The focused row decides what all means: the pages, or the layers of its own page. Like
      // this, pages and layers aren't selected together.
      const from = rowOf(focusedId) ?? rows[0]
      if (!from) return
      const belongs = (row: LayerTreeRow) =>
        from.kind === 'page' ? row.kind === 'page' : row.kind !== 'page' && row.pageId === from.pageId
      applySelection(rows.filter(belongs).map(({ id }) => id))
    },
    toggleVisible(id: BlockId, isSolo: boolean) {
      const isOn = feature.isEnabled('zv.zelvan.layerList.visibility')
      const meant = meantRows(id, isSolo).filter((row) => canToggleLayerVisibility(engine, row, isOn))
      if (meant.length === 0) return
      // The pressed block decides for all: if it is visible, the whole selection is hidden,
      // including blocks that were hidden already.
      const isShown = !block.isVisible(id)
      // True when the pressed block is the only visible one. With A, B and C visible, Alt on B
      // hides A and C, and a second time shows all three. It is worked out before the loop, which
      // changes what it reads.
      const isOnly = meant.every((row) => block.isVisible(row.id) === (row.id === id))
      for (const row of meant) block.setVisible(row.id, isSolo ? isOnly || row.id === id : isShown)
      editor.addUndoStep()
    },
    toggleLocked(id: BlockId, isSolo: boolean) {
      const meant = meantRows(id, isSolo)
      if (meant.length === 0) return
      const isLocked = !block.isTransformLocked(id)
      // True when the pressed block is the only unlocked one. Alt on B locks A and C and unlocks
      // B; a second time it unlocks all three.
      const isOnly = meant.every((row) => block.isTransformLocked(row.id) !== (row.id === id))
      for (const row of meant) block.setTransformLocked(row.id, isSolo ? !isOnly && row.id !== id : isLocked)
      editor.addUndoStep()
    },
    rename(id: BlockId, name: string) {
      // An unchanged name is neither written nor reported.
      if (!block.isValid(id) || block.getName(id) === name) return
      block.setName(id, name)
      facade.getUIEventEmitter().emit('action.block.rename')
    },
    move(ids: readonly BlockId[], target: LayerDropTarget) {
      const dragged = new Set(ids)
      // The ids are put in the order of the rows, since reorderLayerRows keeps the order it is
      // given.
      reorderLayerRows(
        engine,
        rows.map(({ id }) => id).filter((id) => dragged.has(id) && block.isValid(id)),
        target,
      )
    },
    arrange(direction: ArrangeDirection) {
      const canMove = (id: BlockId) => !isTransformLockedInPage(engine, id) && block.isAllowedByScope(id, 'layer/move')
      const isOn = ['layerList.reorder', 'position.arrange'].every((name) => feature.isEnabled(`zv.zelvan.${name}`))
      // One block that can't be moved stops the action for the whole selection.
      if (isOn && block.findAllSelected().every(canMove)) void actions.run(arrangeActions[direction])
    },
  }
}
