export { currentPage, pagesShownAlone } from './currentPage'
export { needScene, newScene, pagesOf, replaceScene } from './newScene'
export { type CameraOperations, sceneOperations } from './sceneOperations'
export { setDesignUnit } from './setDesignUnit'
