export { prepareEditor } from './CanvasEditor'
export { EditorSurface } from './EditorSurface'
