export { clamp } from './clamp'
export { seededRandom } from './seededRandom'
export { toHex } from './toHex'
