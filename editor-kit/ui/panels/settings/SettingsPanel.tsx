/*
 * Draws the settings panel from the table of sections, followed by a section about the editor.
 * Opening it notes the host's configuration, the rows then change the running editor directly, and
 * the reset button goes back to what was noted. Both the panel and the button take the same
 * snapshot from context, so they must be rendered below its provider.
 */
import { Button, isSmallViewport, Section } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, InspectorSection, Panel } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { AboutEditor } from '../credits'
import { useConfiguredState } from './ConfiguredStateSnapshot'
import { SettingRow } from './SettingRow'
import { settingsSections } from './settingsTable'

export const settingsPanelId = '//zv.zelvan.panel/settings'

/** Lies over the library, which the advanced view shows below the canvas too. */
const overLibrary = { zIndex: 55 }

/** Lets the person change how the running editor looks and works. */
export const SettingsPanel = observer(function SettingsPanel() {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  // Can be taken off its object because the snapshot class binds it.
  const { capture } = useConfiguredState()
  const isOpen = ui.isPanelOpen(settingsPanelId)
  const isSmall = isSmallViewport()
  // Runs once the panel is open, before the person can use its rows. Opening it again changes
  // nothing, as capture keeps an existing note.
  useEffect(() => {
    if (isOpen) capture()
  }, [isOpen, capture])
  // The raised style applies only to the advanced view in a small viewport; elsewhere the panel
  // keeps its usual layer.
  return (
    <Panel
      id={settingsPanelId}
      data-cy="settings-panel"
      style={ui.getView() === 'advanced' && isSmall ? overLibrary : undefined}
    >
      <Panel.Header action={<SettingsResetButton />}>
        <Panel.Title>{t('component.settingsPanel.header')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        {settingsSections.map(({ title, rows }) => (
          <InspectorSection key={title} title={t(title)}>
            {rows.map((row, index) => (
              <SettingRow key={index} row={row} />
            ))}
          </InspectorSection>
        ))}
        <Section title="TrelvoEditor SDK">
          <AboutEditor />
        </Section>
      </Panel.Content>
    </Panel>
  )
})

/** Brings back what the host has configured. */
const SettingsResetButton = followsDesign(function SettingsResetButton() {
  const t = useTranslate()
  const configured = useConfiguredState()
  // The button is active only while something differs from the snapshot, so it stays disabled
  // before the first capture. Restoring keeps the snapshot, and later changes can be reset as
  // well.
  return (
    <Button
      name="reset"
      data-cy="reset-settingspanel"
      variant="plain"
      icon="@zelvan/Reset"
      aria-label={t('common.reset')}
      isDisabledFocusable={!configured.isDifferent()}
      onClick={configured.restore}
    >
      {t('common.reset')}
    </Button>
  )
})
