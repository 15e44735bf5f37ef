export type { FaultOrder } from './Faults'
export { Gateway, type GatewaySurroundings } from './Gateway'
