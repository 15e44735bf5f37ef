export type {
  CustomSafeZone,
  FormatPlacements,
  PagePlacements,
  SafeZoneSettings,
  SafeZoneUnit,
} from './safe-zones/SafeZoneSettings'
export {
  type Artboard,
  type BrandLimits,
  type CustomizeControl,
  type EditorConfig,
  type EditorMode,
  type PageSize,
  type SetupId,
  setupIds,
} from './setups/EditorConfig'
