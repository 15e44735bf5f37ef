export { CircularProgress, type CircularProgressProps } from './CircularProgress'
export { Progress } from './Progress'
export { percentLabel } from './percentLabel'
