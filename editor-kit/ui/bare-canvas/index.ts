export { attachKeyboard } from './attachKeyboard'
export { editByHand } from './editByHand'
