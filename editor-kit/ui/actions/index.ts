export type { ActionHost, AssetHost } from './ActionHost'
export { animateCamera, getScreenZoomLevel, normalizeCameraAnimation } from './animateCamera'
export { registerEditingActions } from './registerEditingActions'
export { removeEmptyTracks } from './removeEmptyTracks'
