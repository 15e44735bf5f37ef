export { askWhetherMeant } from './askWhetherMeant'
export { capitalized } from './capitalized'
export { messageOf } from './messageOf'
