/** Drawings for pages that have no engine at hand. */
export { drawAlone } from './drawDrawing'
