// What the window needs from its start. The folders with large tables or their own subject have faces of their own, so that they
// can be loaded later: jobs, placements, purposes (what pages are for), safe-zones (their geometry), skills.

export { resolveFlowSettings, serializeFlowSettings } from './flow/flowFile'
export {
  defaultFlowSettings,
  type FlowSettingGroup,
  type FlowSettingKey,
  type FlowSettingOption,
  type FlowSettings,
  type FlowSettingValue,
  flowChoice,
  flowOption,
  flowSettingGroups,
  flowSettingOptions,
  flowSettingValue,
  flowValueField,
  isPreviewOnly,
  withFlowSetting,
} from './flow/flowSettings'
export { checkSafeZoneSettings } from './safe-zones/checkSafeZoneSettings'
export type { CustomSafeZone, SafeZoneSettings } from './safe-zones/SafeZoneSettings'
export { builtInConfigurations } from './setups/builtInConfigurations'
export type { Artboard, EditorConfig, EditorMode, PageSize } from './setups/EditorConfig'
export { configForSetup, editorSetups, flowSettingsForSetup, setupPages } from './setups/editorCatalog'
export { resolveConfig } from './setups/resolveConfig'
export { type SetupId, setupFacts, setupFactsOf, setupIdOf, setupIds, setupLetterCodes } from './setups/setupFacts'
export { type EditorCatalog, validateEditorCatalog } from './setups/validateEditorCatalog'
export { shellVariables, type ThemeName, themeColors } from './themes/themeColors'
