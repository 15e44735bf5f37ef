export { addTypingShortcuts, attachKeyboard } from './attachKeyboard'
export { editByHand } from './editByHand'
