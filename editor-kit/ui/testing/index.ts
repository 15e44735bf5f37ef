export type { MountedParts, PartsSetting } from './mountParts'
export { sharedEngine, showPart } from './showPart'
