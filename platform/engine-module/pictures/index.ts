export { measuredOperations } from './measuredOperations'
export { Pictures } from './Pictures'
export { pngFile } from './pngFile'
