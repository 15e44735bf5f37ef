export { attachKeyboard, attachKeys } from './attachKeyboard'
export { editByHand } from './editByHand'
