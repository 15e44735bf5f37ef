export { Geometry, type Measure } from './Geometry'
export * from './matrix'
export { exportPixelsPerUnit, unitFactor, unitsPerPixel } from './units'
