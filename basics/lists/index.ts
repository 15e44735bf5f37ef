export { anyOf, inTurn } from './inTurn'
