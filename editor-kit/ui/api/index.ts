/** How hosts and plugins change an editor's interface: `ui` and `feature` of the editor object. */
export type {
  InsertedOrder,
  InsertRequest,
  MatchRequest,
  OrderRequest,
  RemovedOrder,
  UpdatedOrder,
} from './ComponentOrdersAPI'
export { ExperimentalUserInterfaceAPI } from './ExperimentalUserInterfaceAPI'
export { FeatureAPI } from './FeatureAPI'
export type { ForceCropOptions } from './forceCrop'
export { NavigationPosition, type OpenPanelOptions, type PanelFilter, UserInterfaceAPI } from './UserInterfaceAPI'
export { exportErrorMessages } from './utils/exportWithDialog'
export { UtilsAPI } from './utils/UtilsAPI'
export type { ViewportPadding } from './utils/viewportPadding'
