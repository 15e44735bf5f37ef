export { type MountedParts, mountParts, type PartsSetting } from './mountParts'
export { sharedEngine, showPart } from './showPart'
