export { type ScrollAxis, setScrollFadeEdges, useScrollFadeMarkers } from './useScrollFadeMarkers'
