export { classNames } from './classNames'
export { useStableCallback } from './useStableCallback'
