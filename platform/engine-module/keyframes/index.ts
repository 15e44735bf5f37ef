export { Keyframes } from './Keyframes'
export { movedBy, problemOf } from './movable'
export { growthOf, scaleWays, startWaysLater, writeNow } from './moveWay'
