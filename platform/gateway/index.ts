export type { FaultOrder } from './Faults'
export { Gateway, type GatewaySurroundings } from './Gateway'
export { speak } from './speech'
export { waveFile } from './speech/waveFile'
