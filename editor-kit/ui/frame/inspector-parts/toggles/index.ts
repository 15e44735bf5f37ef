export { AspectLock, AspectLockBracket, type AspectLockProps } from './AspectLock'
export { PropertyToggle, PropertyToggleGap, type PropertyToggleProps } from './PropertyToggle'
