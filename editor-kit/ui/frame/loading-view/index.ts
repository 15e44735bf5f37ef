export { CanvasState } from './CanvasState'
export { useFirstPicture } from './useFirstPicture'
