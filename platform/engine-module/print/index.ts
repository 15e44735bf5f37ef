export { exportOperations } from './exportOperations'
