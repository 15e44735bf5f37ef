export { removeBackgroundFromFill } from '../plugin/removeBackgroundFromFill'
