/** What can be told of a picture without drawing it. */

export { resizedDrawing } from './drawingSize'
export { isDrawable } from './isDrawable'
export { measurePicture } from './measurePicture'
export { readPictureSize } from './readPictureSize'
export type { Size } from './Size'
