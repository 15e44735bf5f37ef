export { CircularProgress, type CircularProgressProps } from './CircularProgress'
export { Progress, type ProgressProps } from './Progress'
export { percentLabel } from './percentLabel'
