export {
  cropOf,
  forgetCrop,
  hasPicture,
  leastRatio,
  pictureMap,
  pictureSize,
  resetCrop,
  swapPictures,
  writeCoveringCrop,
  writeCrop,
} from './blockCrop'
export { type CropOperations, cropOperations } from './cropOperations'
export { cropTo, reframe } from './reframe'
