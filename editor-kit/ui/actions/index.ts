export type { ActionHost, AssetHost } from './ActionHost'
export { animateCamera, getScreenZoomLevel, normalizeCameraAnimation } from './animateCamera'
export { placeBeside } from './placeBeside'
export { registerEditingActions } from './registerEditingActions'
