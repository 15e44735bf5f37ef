export { DisabledOverlay } from './DisabledOverlay'
