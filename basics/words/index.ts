export { askWhetherMeant } from './askWhetherMeant'
export { capitalized } from './capitalized'
export { clockTime } from './clockTime'
export { messageOf } from './messageOf'
