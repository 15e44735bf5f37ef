/** The design editor's engine and its API, without any interface: enough to build, read and save designs in a script. */
export * from './api'
export * from './engine'
