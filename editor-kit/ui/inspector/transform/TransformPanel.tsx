/*
 * Shows the transform panel for the first selected block and closes it when the selection is gone.
 * The outer component watches the selection; the inner one draws the fields and holds the
 * proportion lock.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, Panel, SubInspectorPanel } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useState } from 'react'
import { PositionAndSizeSection } from './PositionAndSizeSection'

export const transformPanelId = '//zv.zelvan.panel/inspector/transform'

/** Position and size of the first selected block. Without a selection the panel closes. */
export const TransformPanel = followsDesign(function TransformPanel({ engine }) {
  const { ui } = useEditorSDK()
  const hasSelection = engine.block.findAllSelected().length > 0
  // Closing changes the state of the editor's UI, so it waits until drawing is done.
  useEffect(() => {
    if (!hasSelection) ui.closePanel(transformPanelId)
  }, [hasSelection, ui])
  return (
    <SubInspectorPanel id={transformPanelId} data-cy="transform-subinspector-panel">
      <TransformPanelContent />
    </SubInspectorPanel>
  )
})

const TransformPanelContent = followsDesign(function TransformPanelContent({ engine }) {
  const t = useTranslate()
  // Starts unlinked, and isn't tied to a block: selecting another one leaves it as it is.
  const [isLocked, setIsLocked] = useState(false)
  const [block] = engine.block.findAllSelected()
  // The selection can be gone before the effect has closed the panel.
  if (block === undefined) return null
  return (
    <>
      <Panel.Header>
        <Panel.Title>{t('common.transform')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <PositionAndSizeSection block={block} aspectRatioLocked={isLocked} setAspectRatioLocked={setIsLocked} />
      </Panel.Content>
    </>
  )
})
