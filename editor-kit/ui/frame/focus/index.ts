export { findClipFocusTarget } from './findClipFocusTarget'
export {
  cycleFocusRegion,
  focusRegionByName,
  type OriginRegion,
  originOfFocused,
  originOfPress,
  originRegionOf,
  type RegionHandlers,
  regionOf,
} from './regions'
export { ShortcutScope } from './ShortcutScope'
export { useFocusActions } from './useFocusActions'
