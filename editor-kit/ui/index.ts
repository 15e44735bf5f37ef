/** The interface of the design editor. */
export * from './actions'
export * from './bare-canvas'
export * from './files'
