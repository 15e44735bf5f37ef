export { isRecord } from './isRecord'
export { ownValue } from './ownValue'
