export { appearanceOperations } from './appearanceOperations'
export { dashesOf } from './strokeOperations'
