export { cropOf, cropTo, hasPicture, pictureMap, pictureSize, resetCrop, takeCrop, writeCrop } from './blockCrop'
export { type CropOperations, cropOperations } from './cropOperations'
