export { classNames } from './classNames'
export { useDrawnElement } from './useDrawnElement'
export { useStableCallback } from './useStableCallback'
export { useSteadyValue } from './useSteadyValue'
