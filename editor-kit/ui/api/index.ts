/** How hosts and plugins change an editor's interface: `ui` and `feature` of the editor object. */
export { ExperimentalUserInterfaceAPI } from './ExperimentalUserInterfaceAPI'
export { FeatureAPI } from './FeatureAPI'
export { guardedSetting } from './guarded'
export { UserInterfaceAPI } from './UserInterfaceAPI'
export { exportErrorMessages } from './utils/exportWithDialog'
export { UtilsAPI } from './utils/UtilsAPI'
export type { ViewportPadding } from './utils/viewportPadding'
