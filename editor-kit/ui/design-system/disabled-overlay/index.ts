export { DisabledOverlay, type DisabledOverlayProps } from './DisabledOverlay'
