export { isRecord } from './isRecord'
export { need } from './need'
export { ownValue } from './ownValue'
export { parsedJson } from './parsedJson'
