/*
 * Renders a button that toggles the caption panel, as a compact one in a bar or as a labelled row
 * in the inspector. It appears only while the first selected block is a caption and the feature is
 * enabled, and both forms share the same toggle.
 */
import { Button, Field, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, PropertyToggleGap } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'

const captionPanelId = '//zv.zelvan.panel/inspector/caption'

/** Opens and closes the panel with all captions. */
export const CaptionPanelControl = followsDesign<{ readonly inBar?: boolean }>(function CaptionPanelControl({
  engine: { block: api },
  inBar = false,
}) {
  const t = useTranslate()
  const { feature, ui } = useEditorSDK()
  // Undefined when nothing is selected, which the next line turns into no control.
  const [block] = api.findAllSelected()
  const isCaption = block !== undefined && api.getType(block) === '//zv.zelvan.ozm/caption'
  if (!isCaption || !feature.isEnabled('zv.zelvan.video.caption')) return null
  // Asks whether the panel is in front, not just open, so a click on the button for a covered
  // panel asks to open it instead of closing it.
  const isOpen = ui.isPanelInFront(captionPanelId)
  const toggle = () => (isOpen ? ui.closePanel(captionPanelId) : ui.openPanel(captionPanelId))
  if (inBar)
    return (
      <Button
        name="caption-panel-control-inbar"
        data-cy="captions-panel-control"
        variant={isOpen ? 'regular' : 'plain'}
        icon="@zelvan/Caption"
        onClick={toggle}
      >
        {t('input.caption.edit')}
      </Button>
    )
  return (
    <SectionRow>
      <Field name="caption-panel-toggle-inspector" label={t('common.edit')}>
        <Field.Control>
          <Button data-cy="animations" icon="@zelvan/Caption" trailingIcon="@zelvan/ChevronRight" onClick={toggle}>
            {t('input.caption.inputLabel')}
          </Button>
        </Field.Control>
      </Field>
      <PropertyToggleGap />
    </SectionRow>
  )
})
