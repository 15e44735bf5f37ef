export { FocusTrap } from './FocusTrap'
