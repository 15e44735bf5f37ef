export { measuredOperations } from './measuredOperations'
export { Pictures } from './Pictures'
export type { DrawingSize } from './PrintedPictures'
export { pngFile } from './pngFile'
