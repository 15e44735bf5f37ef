export { Geometry } from './Geometry'
export * from './matrix'
export { exportPixelsPerUnit, unitFactor, unitsPerPixel } from './units'
