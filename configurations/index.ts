// What the window needs from its start. The folders with large tables or their own subject have faces of their own, so that they
// can be loaded later: jobs, placements, purposes (what pages are for), safe-zones (their geometry), skills.

export { resolveFlowSettings, serializeFlowSettings } from './flow/flowFile'
export {
  defaultFlowSettings,
  type FlowChoice,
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
export { isPlainObject } from './plainObject'
export { checkSafeZoneSettings } from './safe-zones/checkSafeZoneSettings'
export type {
  CustomSafeZone,
  FormatPlacements,
  PagePlacements,
  SafeZoneSettings,
  SafeZoneUnit,
} from './safe-zones/SafeZoneSettings'
export { builtInConfigurations } from './setups/builtInConfigurations'
export type {
  Artboard,
  BrandLimits,
  CustomizeControl,
  EditorConfig,
  EditorMode,
  PageSize,
} from './setups/EditorConfig'
export { configForSetup, editorSetups, flowSettingsForSetup, setupPages } from './setups/editorCatalog'
export { resolveConfig } from './setups/resolveConfig'
export {
  type SetupFacts,
  type SetupId,
  setupFacts,
  setupFactsOf,
  setupIdOf,
  setupIds,
  setupLetterCodes,
} from './setups/setupFacts'
export {
  type EditorCatalog,
  type EditorSetup,
  type SetupPages,
  validateEditorCatalog,
} from './setups/validateEditorCatalog'
export { shellVariables, type ThemeColors, type ThemeName, themeColors } from './themes/themeColors'
