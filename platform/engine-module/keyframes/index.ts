export { Keyframes } from './Keyframes'
export { checkKeyframes, movedBy } from './movable'
export { scaleWays, startWaysLater, writeNow } from './moveWay'
