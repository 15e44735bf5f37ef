/*
 * Draws the button that opens and closes the advanced text panel, either as a bare icon for a bar
 * or as a labelled row for the inspector. Both forms share one set of button props, so name,
 * disabled state and click behave alike in them.
 */
import { Button, Field, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import type { ControlProps } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'

export const advancedTextPanelId = '//zv.zelvan.panel/inspector/text/advanced'

/** Opens the panel with what is set of a text less often. */
export const AdvancedTextControl = observer(function AdvancedTextControl({
  inBar = false,
  isDisabled,
  onClick,
}: ControlProps) {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  const description = t('input.text.advanced.description')
  const isOpen = ui.isPanelInFront(advancedTextPanelId)
  const button = {
    name: 'advanced-text-inspector',
    'data-cy': 'advanced-text-properties-panel',
    isDisabled,
    // The caller's handler runs before the panel changes. The panel closes if it was in front at
    // the last render, and any other state leads to openPanel.
    onClick: () => {
      onClick?.()
      if (isOpen) ui.closePanel(advancedTextPanelId)
      else ui.openPanel(advancedTextPanelId)
    },
  }
  // The icon has no visible text, so the description serves as both tooltip and aria-label. This
  // form also shows through its variant whether the panel is in front.
  if (inBar) {
    return (
      <Tooltip label={description}>
        <Button
          {...button}
          aria-label={description}
          icon="@zelvan/AdvancedTextSettings"
          variant={isOpen ? 'regular' : 'plain'}
        />
      </Tooltip>
    )
  }
  return (
    <SectionRow>
      <Field name="advanced-text-inspector" label={t('input.text.advanced')} isDisabled={isDisabled}>
        <Tooltip label={description}>
          <Field.Control>
            <Button {...button} trailingIcon="@zelvan/ChevronRight">
              {description}
            </Button>
          </Field.Control>
        </Tooltip>
      </Field>
    </SectionRow>
  )
})
