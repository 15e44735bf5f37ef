export { CanvasState } from './CanvasState'
