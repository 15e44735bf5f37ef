export { type EngineSelectorOptions, inertReaction, useEngineSelector } from './useEngineSelector'
export { type WithEngineOptions, withEngine } from './withEngine'
