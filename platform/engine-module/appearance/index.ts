export { appearanceOperations } from './appearanceOperations'
