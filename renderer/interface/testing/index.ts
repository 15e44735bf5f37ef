// For browser tests of anything in the window.
export { recordBridge } from './recordBridge'
export { show } from './show'
