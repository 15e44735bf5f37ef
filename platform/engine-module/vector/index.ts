export { vectorOperations } from './vectorOperations'
