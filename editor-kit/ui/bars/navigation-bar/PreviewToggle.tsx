import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, isSmallViewport } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, inspectorPanelId } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { runInAction } from 'mobx'
import { useEffect, useRef } from 'react'

/** Lets an author see the design as those who fill it in will. What is tried there is gone afterwards. */
export const PreviewToggle = followsDesign(function PreviewToggle({ engine }: { readonly engine: TrelvoEngine }) {
  const t = useTranslate()
  const { feature, ui } = useEditorSDK()
  const facade = useEngineFacade()
  const { block, editor, scene } = engine
  const { roles } = facade
  const isPreviewing = roles.previewRole !== null
  const timeBefore = useRef<number>(undefined)
  const state = useRef(isPreviewing)
  state.current = isPreviewing
  useEffect(
    () =>
      editor.onHistoryUpdatedWithKind(() => {
        const current = scene.get()
        if (state.current || timeBefore.current === undefined || current === null) return
        block.setPlaybackTime(current, timeBefore.current)
        timeBefore.current = undefined
      }),
    [editor, scene, block],
  )
  if (roles.regularRole !== 'Creator' || !feature.isEnabled('zv.zelvan.preview') || isSmallViewport()) return null

  const toggle = () => {
    for (const page of scene.getPages()) if (block.isPlaying(page)) block.setPlaying(page, false)
    runInAction(() => {
      const undoManager = facade.getUndoManager()
      if (isPreviewing) {
        undoManager.deactivatePreviewUndoStack()
        roles.setPreviewRole(null)
        return
      }
      roles.setPreviewRole('Adopter')
      undoManager.activatePreviewUndoStack()
      const selected = block.findAllSelected()
      const first = selected[0] ?? scene.get()
      if (first === null || block.isAllowedByScope(first, 'editor/select')) return
      ui.closePanel(inspectorPanelId)
      for (const id of selected) block.setSelected(id, false)
    })
    editor.setSetting('doubleClickSelectionMode', 'Direct')
    const current = scene.get()
    if (!isPreviewing && current !== null && block.supportsPlaybackTime(current))
      timeBefore.current = block.getPlaybackTime(current)
  }
  return (
    <Button
      name="previewButton"
      icon={isPreviewing ? '@zelvan/ToggleIconOn' : '@zelvan/ToggleIconOff'}
      isActive={isPreviewing}
      onClick={toggle}
    >
      {t('common.mode.preview')}
    </Button>
  )
})
