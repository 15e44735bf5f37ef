export { Texts } from './Texts'
export { textOperations } from './textOperations'
export { addTextProperties } from './textProperties'
