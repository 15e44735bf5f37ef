export { Geometry, type Measure, type Resized } from './Geometry'
export * from './matrix'
export { exportPixelsPerUnit, unitFactor, unitsPerPixel } from './units'
