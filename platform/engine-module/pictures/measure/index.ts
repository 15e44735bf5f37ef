export { resizedDrawing } from './drawingSize'
export { readPictureSize } from './readPictureSize'
