export { cameraOperations } from './cameraOperations'
export { noSides, type Sides } from './look'
export { Viewpoint } from './Viewpoint'
