export { OverlayPortal, Portal } from './Portal'
export { useOverlay } from './useOverlay'
