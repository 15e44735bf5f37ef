export { type Block, Blocks, type ChangeObserver } from './Blocks'
export { type CameraView, History } from './History'
export { sameValue } from './sameValue'
export * from './tree'
