export { type Actions, actionOperations, ownAction, pattern } from './actionOperations'
export { addOwnActions } from './addOwnActions'
