/** Drawings as plain shapes, for a host that keeps them. */
export { type DrawingFont, outlineDrawing } from './outlineDrawing'
