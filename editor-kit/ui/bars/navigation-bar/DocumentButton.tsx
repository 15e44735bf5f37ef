/*
 * Toggles the document panel from a button in the navigation bar. As an observer, the button
 * renders again when observable state it read changes.
 */
import { Button, isSmallViewport, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useFeature } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'

const panelId = '//zv.zelvan.panel/document'

/** Opens what holds for the whole document. */
export const DocumentButton = observer(function DocumentButton() {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  // Decides where the label shows: in the tooltip on a small viewport, in the button otherwise.
  // The `aria-label` carries it in both cases.
  const isSmall = isSmallViewport()
  // `useFeature` is a hook inside a condition, which works because no return comes before it; keep
  // it that way.
  if (!useFeature('zv.zelvan.navigation.documentSettings')) return null
  const isOpen = ui.isPanelInFront(panelId)
  const label = t('document.title')
  return (
    <Tooltip label={isSmall ? label : undefined}>
      <Button
        name="documentSettingsButton"
        data-cy="document-settings-button"
        variant="regular"
        icon="@zelvan/FileSettings"
        aria-label={label}
        isActive={isOpen}
        activeStateStyle="outline"
        onClick={() => (isOpen ? ui.closePanel(panelId) : ui.openPanel(panelId))}
      >
        {!isSmall && label}
      </Button>
    </Tooltip>
  )
})
