export { cropOf, cropTo, hasPicture, pictureMap, pictureSize, resetCrop, swapPictures, writeCrop } from './blockCrop'
export { type CropOperations, cropOperations } from './cropOperations'
