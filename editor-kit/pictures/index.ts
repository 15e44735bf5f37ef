/** What can be told of a picture, and done with its pixels, without drawing it. */

export { cutOut, type PicturePixels } from './cutOut'
export { resizedDrawing } from './drawingSize'
export { isDrawable } from './isDrawable'
export { isFrame, jpegSegments, orientationIn } from './jpegSegments'
export { measurePicture } from './measurePicture'
export { readPictureSize } from './readPictureSize'
