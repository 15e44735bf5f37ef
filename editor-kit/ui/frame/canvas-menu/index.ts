export { CanvasAction } from './CanvasAction'
export { CanvasMenu, type MenuAnchor } from './CanvasMenu'
