export { type Point, smooth } from './paths'
