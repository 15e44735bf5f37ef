export { addAreaPainters } from './areaPainters'
export { Belongings } from './Belongings'
export { cutLineOf } from './cutLine'
export {
  areaInPicture,
  drawPicture,
  type PictureInks,
  type PictureOptions,
  paintOnce,
  paintPicture,
} from './drawPicture'
export { contentReady, type DrawAtOnce, drawReady, drawReadyPicture } from './drawReadyPicture'
export { addFillPainters, alphaOf, inkOf, isOverprinted, overprinted, paintColor } from './fillPainters'
export { makeSurface, surfaceLike } from './makeSurface'
export { outlineOf } from './outlines'
export {
  type ContentPainter,
  changed,
  type FillPainter,
  type LookFilter,
  type Painting,
  type PictureMemory,
} from './Painters'
export { isMixed, type Portion, paintBlock } from './paintBlock'
export { paintLook, pictureFill, rasterOfDrawing } from './paintLook'
export { type Edges, edgesOf, paintStroke, setDashes } from './paintStroke'
export { combinePaths } from './pathSpace'
export { pictureBox } from './pictureBox'
export { pictureShader } from './pictureShader'
export { drawInPixels, pixelsOf, type Raster, redraw, withSmallerCopies } from './Raster'
export { infoOf, opacityOf, readPixels, withPixels } from './readPixels'
export { recordInk } from './recordInk'
export { Shaders } from './Shaders'
export { type Segment, segmentsOf } from './segmentsOf'
export type { Face, Gradient, Letters, Tell, Told, ToldPicture } from './Told'
export { onCard } from './Workshop'
