export { drawingContext } from './drawingContext'
