export { type VectorOperations, vectorOperations } from './vectorOperations'
