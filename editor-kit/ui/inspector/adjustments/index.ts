export { AdjustmentsInspector } from './AdjustmentsInspector'
export { BlurInspector } from './BlurInspector'
