export { prepareEditor } from '../creation/createDesignEditor'
export { EditorSurface } from './EditorSurface'
