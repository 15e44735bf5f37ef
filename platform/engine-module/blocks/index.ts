export { blockOperations } from './blockOperations'
export { newBlock } from './newBlock'
export { enteredGroup, enterGroup, select, selectedBlocks, setSelected } from './selection'
export { variableOperations } from './variables'
