/** What can be told of a picture, and done with its pixels, without drawing it. */

export { cutOut, type PicturePixels } from './cutOut'
export { decodeBeside } from './decodeBeside'
export { resizedDrawing } from './drawingSize'
export { hasOwnColors } from './hasOwnColors'
export { isDrawable } from './isDrawable'
export { isoPicture } from './isoPicture'
export { isFrame, jpegSegments, orientationIn } from './jpegSegments'
export { measurePicture } from './measurePicture'
export { chunksOf, numbersIn, type PngChunk, pngFile, pngHeader } from './pngFile'
export { readPictureSize } from './readPictureSize'
export { beginsWithPreview } from './tiffSize'
