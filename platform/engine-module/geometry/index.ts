export { type Box, overlap, type Size } from 'basics/geometry'
export { Geometry } from './Geometry'
export * from './matrix'
export { exportPixelsPerUnit, unitFactor, unitsPerPixel } from './units'
