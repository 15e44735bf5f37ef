export { revealFocused } from './revealFocused'
export { useScrollFadeMarkers } from './useScrollFadeMarkers'
