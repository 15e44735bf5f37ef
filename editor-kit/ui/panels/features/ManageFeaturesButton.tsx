/*
 * Draws a button that opens the feature list, or closes it when it is already open.
 */
import { Button, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { featureManagerPanelId } from './FeatureManagerPanel'

/** The way to the list of features, beside the settings. */
export const ManageFeaturesButton = observer(function ManageFeaturesButton() {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  // Read during render so that the observer can follow it. Look and click action both rest on this
  // value, and so agree.
  const isOpen = ui.isPanelOpen(featureManagerPanelId)
  return (
    <SectionRow>
      <Button
        name="manage-features"
        variant={isOpen ? 'regular' : 'plain'}
        trailingIcon="@zelvan/ChevronRight"
        onClick={() => (isOpen ? ui.closePanel(featureManagerPanelId) : ui.openPanel(featureManagerPanelId))}
      >
        {t('settings.feature.manage')}
      </Button>
    </SectionRow>
  )
})
