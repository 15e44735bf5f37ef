export { currentPage, pagesShownAlone } from './currentPage'
export { needScene, newScene, pagesOf, startScene } from './newScene'
export { type CameraOperations, sceneOperations } from './sceneOperations'
