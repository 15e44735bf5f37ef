export { anyOf, inTurn } from './inTurn'
export { paired } from './paired'
