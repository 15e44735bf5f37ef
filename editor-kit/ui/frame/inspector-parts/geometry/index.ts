export { afterNextEngineUpdate } from './afterNextEngineUpdate'
export { toRelativePosition, toRelativeSize } from './relativeLengths'
export { blockSizeSnapshot, cropStateSnapshot } from './snapshots'
