export { anyOf, inTurn } from './inTurn'
export { isSameList } from './isSameList'
export { paired } from './paired'
