export { ClickOutside, ClickOutsideManager } from './ClickOutside'
