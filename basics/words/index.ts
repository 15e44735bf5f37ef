export { capitalized } from './capitalized'
export { messageOf } from './messageOf'
