export { isRecord } from './isRecord'
export { need } from './need'
export { ownValue } from './ownValue'
