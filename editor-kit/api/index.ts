/** The typed API over a rendering engine: it checks what callers give, asks the engine once and frees what it gets. */
export * from './frame/answers'
export * from './frame/callbacks'
export { documentationHost } from './frame/documentation'
export * from './frame/EngineError'
export * from './frame/marks'
export * from './frame/operations'
