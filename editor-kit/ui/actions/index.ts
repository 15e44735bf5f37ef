export type { ActionHost } from './ActionHost'
export { animateCamera, getScreenZoomLevel, normalizeCameraAnimation } from './animateCamera'
export { registerEditingActions } from './registerEditingActions'
export { removeEmptyTracks } from './removeEmptyTracks'
