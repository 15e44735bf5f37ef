export { measuredOperations } from './measuredOperations'
export type { DrawingSize } from './PrintedPictures'
