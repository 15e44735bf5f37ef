export { useEngineSelector } from './useEngineSelector'
export { withEngine } from './withEngine'
