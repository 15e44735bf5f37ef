export { anyOf, inTurn } from './inTurn'
export { isSameList } from './isSameList'
export { itemAt } from './itemAt'
export { paired } from './paired'
