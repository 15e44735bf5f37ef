// What the window needs from its start. The folders with large tables or their own subject have faces of their own, so that they
// can be loaded later: jobs, placements, purposes (what pages are for), safe-zones (their geometry), skills.

export { serializeFlowSettings } from './flow/flowFile'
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
  isPreviewOnly,
  withFlowSetting,
} from './flow/flowSettings'
export { checkSafeZoneSettings } from './safe-zones/checkSafeZoneSettings'
export type { CustomSafeZone, SafeZoneSettings } from './safe-zones/SafeZoneSettings'
export type { Artboard, EditorConfig, EditorMode, PageSize } from './setups/EditorConfig'
export { configForSetup, editorSetups, flowSettingsForSetup, setupPages } from './setups/editorCatalog'
export { resolveConfig } from './setups/resolveConfig'
export { type SetupId, setupFacts, setupFactsOf, setupIdOf } from './setups/setupFacts'
export { shellVariables, type ThemeName, themeColors } from './themes/themeColors'
