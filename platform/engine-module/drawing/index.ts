export { addAreaPainters } from './areaPainters'
export { cutLineOf } from './cutLine'
export {
  areaInPicture,
  drawPicture,
  type PictureInks,
  type PictureOptions,
  paintOnce,
  paintPicture,
} from './drawPicture'
export { contentReady, drawReadyPicture } from './drawReadyPicture'
export { addFillPainters, paintColor } from './fillPainters'
export { makeSurface, surfaceLike } from './makeSurface'
export { outlineOf } from './outlines'
export type { ContentPainter, FillPainter, LookFilter, Overlay, Painting } from './Painters'
export { paintBlock } from './paintBlock'
export { paintLook, pictureFill, rasterOfDrawing } from './paintLook'
export { pictureBox } from './pictureBox'
export { drawInPixels, pixelsOf, type Raster, redraw, withSmallerCopies } from './Raster'
export { infoOf, opacityOf, readPixels, withPixels } from './readPixels'
export { recordInk } from './recordInk'
export { Shaders } from './Shaders'
export { type Segment, segmentsOf } from './segmentsOf'
export { onCard } from './Workshop'
