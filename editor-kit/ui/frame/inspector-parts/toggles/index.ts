export { AspectLock } from './AspectLock'
export { PropertyToggle, PropertyToggleGap } from './PropertyToggle'
