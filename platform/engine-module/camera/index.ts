export { cameraOperations } from './cameraOperations'
export type { Sides } from './look'
