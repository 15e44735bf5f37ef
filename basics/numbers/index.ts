export { clamp } from './clamp'
export { toHex } from './toHex'
