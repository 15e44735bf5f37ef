export { revealFocused } from './revealFocused'
export { type ScrollAxis, setScrollFadeEdges, useScrollFadeMarkers } from './useScrollFadeMarkers'
