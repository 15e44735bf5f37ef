/*
 * Draws the button that opens the replace panel for the selected block. It is offered only if the
 * library has entries for the selection, the features are on and the block lets its fill be
 * changed.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { CanvasAction, followsDesign, replacePanelId, useReplaceLibraryState } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'

/**
 * Looked up by the fill type, or by the block type where there is no fill type, as the audio key
 * needs. Other types get the general label.
 */
const namesByContent: Readonly<Record<string, TranslationKey>> = {
  '//zv.zelvan.ozm/fill/video': 'action.video.replace',
  '//zv.zelvan.ozm/fill/image': 'action.image.replace',
  '//zv.zelvan.ozm/audio': 'action.audio.replace',
}

/** Offers the library for another picture, film or sound in the place of the selected one. */
export const ReplaceAction = followsDesign(function ReplaceAction({ engine }) {
  const { feature, ui } = useEditorSDK()
  const t = useTranslate()
  const { selectedBlocks, entries } = useReplaceLibraryState()
  const [first] = selectedBlocks
  const isOffered =
    first !== undefined &&
    entries.length > 0 &&
    feature.isEnabled('zv.zelvan.replace') &&
    (feature.isEnabled('zv.zelvan.replace.fill') || feature.isEnabled('zv.zelvan.replace.audio')) &&
    engine.block.isAllowedByScope(first.id, 'fill/change')
  if (!isOffered) return null
  // The same payload opens the panel and tests whether it is open, so the button is disabled only
  // while the panel shows this intent.
  const payload = { replaceIntent: 'fill' }
  return (
    <CanvasAction
      name="canvas-action-replace"
      icon="@zelvan/Replace"
      aria-label={t(namesByContent[first.fillType ?? first.blockType] ?? 'common.replace')}
      isDisabled={ui.isPanelOpen(replacePanelId, { payload })}
      onClick={() => {
        // Leaves text editing or another mode before the panel opens.
        engine.editor.setEditMode('Transform')
        ui.openPanel(replacePanelId, { payload })
      }}
    >
      {t('common.replace')}
    </CanvasAction>
  )
})
