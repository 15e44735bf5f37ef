export { Keyframes } from './Keyframes'
export { checkKeyframes, movedBy } from './movable'
export { growthOf, scaleWays, startWaysLater, writeNow } from './moveWay'
