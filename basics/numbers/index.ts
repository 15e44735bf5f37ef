export { clamp } from './clamp'
