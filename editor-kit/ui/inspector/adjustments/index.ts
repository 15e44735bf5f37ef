export { AdjustmentsInspector } from './AdjustmentsInspector'
export { BlurInspector } from './BlurInspector'
export { isInUse as hasAdjustments } from './adjustmentValues'
