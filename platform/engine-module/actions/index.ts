export { type Actions, actionOperations, pattern } from './actionOperations'
export { addOwnActions } from './addOwnActions'
