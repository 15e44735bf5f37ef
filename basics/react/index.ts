export { classNames } from './classNames'
export { useStableCallback } from './useStableCallback'
export { useSteadyValue } from './useSteadyValue'
