export { ClickOutside, ClickOutsideManager } from './ClickOutside'
export { ClickOutsideEvent } from './ClickOutsideEvent'
