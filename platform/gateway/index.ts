export type { FaultOrder } from './Faults'
export { Gateway } from './Gateway'
export { speak } from './speech'
export { waveFile } from './speech/waveFile'
