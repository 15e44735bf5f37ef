export { AdjustmentsInspector } from './AdjustmentsInspector'
export { isInUse as hasAdjustments } from './adjustmentValues'
export { BlurInspector } from './BlurInspector'
