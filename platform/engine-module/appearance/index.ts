export { appearanceOperations } from './appearanceOperations'
export { drawnDashes } from './strokeOperations'
