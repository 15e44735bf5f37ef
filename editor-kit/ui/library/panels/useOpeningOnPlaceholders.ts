import { useStableCallback } from 'basics/react'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  assetLibraryPanelId,
  hasRolePermission,
  replaceEntriesForSelection,
  replacePanelId,
  selectedBlocksForReplace,
} from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useEffect, useRef } from 'react'
import { isPlaceholderTarget } from './isPlaceholderTarget'

/** Whether the selection asks for content that it may be given. */
function asksForContent(engine: TrelvoEngine): boolean {
  const selected = engine.block.findAllSelected()
  const [first] = selected
  return (
    first !== undefined &&
    engine.block.isAllowedByScope(first, 'fill/change') &&
    selected.some((id) => isPlaceholderTarget(engine, id))
  )
}

/** Offers the replace panel to whoever fills in a template, as soon as they select or press one of its open places. */
export function useOpeningOnPlaceholders(): void {
  const { engine, ui } = useEditorSDK()
  const store = useUserInterfaceStore()

  const openIfAsked = useStableCallback((clicked?: BlockId) => {
    const { block, editor } = engine
    const isCalledFor =
      clicked === undefined || (block.isSelected(clicked) && !editor.unstable_isInteractionHappening())
    if (!isCalledFor || !asksForContent(engine) || !hasRolePermission(engine, 'ui/replaceAssetOnSelect')) return
    const selectedBlocks = selectedBlocksForReplace(engine)
    if (ui.isPanelOpen(assetLibraryPanelId) || replaceEntriesForSelection(store, { selectedBlocks }).length === 0)
      return
    ui.openPanel(replacePanelId, { payload: { replaceIntent: 'fill' } })
  })
  useEffect(() => engine.block.onClicked(openIfAsked), [engine, openIfAsked])

  // While something is dragged it isn't clear yet what the press was for.
  const isAsked = useEngineSelector(engine, (current) => {
    const isBusy = current.block.findAllSelected().length > 0 && current.editor.unstable_isInteractionHappening()
    return isBusy ? undefined : asksForContent(current)
  })
  const wasAsked = useRef(false)
  useEffect(() => {
    if (isAsked === undefined || isAsked === wasAsked.current) return
    wasAsked.current = isAsked
    ui.closePanel(replacePanelId)
    if (isAsked) openIfAsked()
  }, [isAsked, ui, openIfAsked])
}
