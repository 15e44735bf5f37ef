export { OverlayPortal, Portal } from './Portal'
