export {
  coveringCrop,
  cropOf,
  forgetCrop,
  hasPicture,
  leastRatio,
  pictureMap,
  pictureSize,
  resetCrop,
  swapPictures,
  writeCrop,
} from './blockCrop'
export { type Crop, looksSame } from './Crop'
export { type CropOperations, cropOperations } from './cropOperations'
export { cropTo, reframe } from './reframe'
