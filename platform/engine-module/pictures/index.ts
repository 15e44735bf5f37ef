export { measuredOperations } from './measuredOperations'
export { Pictures } from './Pictures'
