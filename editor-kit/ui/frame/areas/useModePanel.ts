import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEffect, useRef } from 'react'
import { useEditMode } from './useEditMode'

interface ModePanel {
  readonly mode: string
  readonly panelId: string
  /** The panel comes with the mode. */
  readonly opensItself: boolean
  /** The mode goes with the panel. */
  readonly endsItself?: boolean
}

/**
 * A way of working on the canvas and the panel for it begin and end together. To be called by a part that follows the stores and
 * stands while there is something to work on.
 */
export function useModePanel({ mode, panelId, opensItself, endsItself = true }: ModePanel): void {
  const { ui } = useEditorSDK()
  const { editor } = useEngineFacade().engine
  const isInMode = useEditMode() === mode
  const isOpen = ui.isPanelOpen(panelId)
  const before = useRef({ isOpen: false, isInMode: false })
  useEffect(() => {
    const was = before.current
    before.current = { isOpen, isInMode }
    // Whichever has changed leads.
    if (isOpen !== was.isOpen) {
      if (isOpen && !isInMode) editor.setEditMode(mode)
      else if (!isOpen && isInMode && endsItself) editor.setEditMode('Transform')
    } else if (isInMode !== was.isInMode) {
      if (isInMode && !isOpen && opensItself) ui.openPanel(panelId)
      else if (!isInMode && isOpen) ui.closePanel(panelId)
    }
  }, [editor, ui, mode, panelId, isOpen, isInMode, opensItself, endsItself])
  useEffect(
    () => () => {
      if (editor.getEditMode() === mode) editor.setEditMode('Transform')
    },
    [editor, mode],
  )
}
