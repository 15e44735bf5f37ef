/*
 * Draws the inspector bar's button that opens the replace panel for a selected sound, or nothing
 * if a replacement isn't possible.
 */
import { Button } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, replacePanelId, useReplaceLibraryState } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

/**
 * One payload for opening the panel and for asking whether it is open, so the button is disabled
 * exactly for that panel.
 */
const payload = { replaceIntent: 'fill' }

/** Offers the library for another sound in the place of the selected one. */
export const AudioReplaceButton = followsDesign(function AudioReplaceButton({ engine }) {
  const t = useTranslate()
  const { feature, ui } = useEditorSDK()
  const { selectedBlocks, entries } = useReplaceLibraryState()
  const [first] = selectedBlocks
  const isOn = feature.isEnabled('zv.zelvan.replace') && feature.isEnabled('zv.zelvan.replace.audio')
  // Both features must be on, the library must have entries, and the first selected block must
  // allow its fill to change.
  if (!first || !isOn || entries.length === 0 || !engine.block.isAllowedByScope(first.id, 'fill/change')) return null
  return (
    <Button
      name="inspector-bar-replace"
      variant="plain"
      icon="@zelvan/Replace"
      aria-label={t('action.audio.replace')}
      isDisabled={ui.isPanelOpen(replacePanelId, { payload })}
      onClick={() => ui.openPanel(replacePanelId, { payload })}
    >
      {t('common.replace')}
    </Button>
  )
})
