export { cameraOperations } from './cameraOperations'
