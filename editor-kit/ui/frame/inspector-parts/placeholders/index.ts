export type { PlaceholderSetting } from './placeholderSettings'
export {
  countPlaceholderSettings,
  type ShownSettingGroup,
  shownPlaceholderSettings,
  syncPlaceholderEnabled,
} from './shownSettings'
