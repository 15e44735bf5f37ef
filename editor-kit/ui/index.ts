/** The interface of the design editor. */
export * from './actions'
export * from './files'
