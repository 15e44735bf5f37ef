export { StylePanel } from './StylePanel'
