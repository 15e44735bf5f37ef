export { AboutEditor } from './AboutEditor'
