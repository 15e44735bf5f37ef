export { type Actions, actionOperations, ownAction } from './actionOperations'
export { addOwnActions } from './addOwnActions'
