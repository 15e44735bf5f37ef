/*
 * Switches between editing and preview by setting or clearing the preview role and the undo stack
 * that goes with it. On the way in it notes the current page and its playback time; an effect puts
 * that time back once the role is gone.
 */
import type { BlockId } from 'editor-kit/module'
import { Button, isSmallViewport } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { followsDesign, inspectorPanelId } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { runInAction } from 'mobx'
import { useEffect, useRef } from 'react'

/** Lets an author see the design as those who fill it in will, with a history of its own. */
export const PreviewToggle = followsDesign(function PreviewToggle({ engine }) {
  const t = useTranslate()
  const { feature, ui } = useEditorSDK()
  const facade = useEngineFacade()
  const { block, editor, scene } = engine
  const { roles } = facade
  const isPreviewing = roles.previewRole !== null
  const before = useRef<{ readonly page: BlockId; readonly time: number }>(undefined)
  useEffect(() => {
    const head = before.current
    // Emptied before use, so one preview restores the time once. The page may have been deleted
    // meanwhile, hence the check that it is still valid.
    if (isPreviewing || !head) return
    before.current = undefined
    if (block.isValid(head.page)) block.setPlaybackTime(head.page, head.time)
  }, [block, isPreviewing])
  if (roles.regularRole !== 'Creator' || !feature.isEnabled('zv.zelvan.preview') || isSmallViewport()) return null

  const toggle = () => {
    // Playback stops in both directions, and before the time is read below, so the noted time is
    // where the page came to rest.
    for (const page of scene.getPages()) if (block.isPlaying(page)) block.setPlaying(page, false)
    // One action, so that MobX observers react to the finished switch and not to a role without
    // its undo stack.
    runInAction(() => {
      const undoManager = facade.getUndoManager()
      if (isPreviewing) {
        undoManager.deactivatePreviewUndoStack()
        roles.setPreviewRole(null)
        return
      }
      const page = scene.getCurrentPage()
      before.current = page === null ? undefined : { page, time: block.getPlaybackTime(page) }
      roles.setPreviewRole('Adopter')
      undoManager.activatePreviewUndoStack()
      const selected = block.findAllSelected()
      // The first selected block answers for the whole selection, or the scene if nothing is
      // selected. Where it may not be selected, the inspector closes and the selection is dropped.
      const first = selected[0] ?? scene.get()
      if (first === null || block.isAllowedByScope(first, 'editor/select')) return
      ui.closePanel(inspectorPanelId)
      for (const id of selected) block.setSelected(id, false)
    })
    // Reached on leaving the preview too: the returns above end only the inner function.
    editor.setSetting('doubleClickSelectionMode', 'Direct')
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
