/*
 * Draws the button that opens the settings panel, or closes it when it is already in front. It
 * needs its feature to be on, and drops its text where the container is narrow.
 */
import { Button, Tooltip, useContainerSize } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useFeature } from 'editor-kit/ui/frame'
import { settingsPanelId } from 'editor-kit/ui/panels'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'

/** Narrower canvases have room for the icon alone. */
const roomForText = 480

/** The way to the editor's settings. */
export const SettingsButton = observer(function SettingsButton() {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  const isOffered = useFeature('zv.zelvan.settings')
  // At a width of 480 the text is shown; at 479 the icon stands alone and the tooltip gives the
  // description, which is the accessible name in both cases.
  const hasText = useContainerSize().width >= roomForText
  if (!isOffered) return null
  const description = t('component.settings.toggle.description')
  return (
    <Tooltip label={hasText ? undefined : description}>
      <Button
        name="show-settings"
        variant="plain"
        icon="@zelvan/Adjustments"
        aria-label={description}
        onClick={() =>
          ui.isPanelInFront(settingsPanelId) ? ui.closePanel(settingsPanelId) : ui.openPanel(settingsPanelId)
        }
      >
        {hasText && t('component.settings.toggle')}
      </Button>
    </Tooltip>
  )
})
