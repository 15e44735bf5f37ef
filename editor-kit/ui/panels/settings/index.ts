export { ConfiguredStateContext, ConfiguredStateSnapshot } from './ConfiguredStateSnapshot'
export { SettingsPanel, settingsPanelId } from './SettingsPanel'
