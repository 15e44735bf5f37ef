export { nextPopoverContentGroupId } from './layerIds'
export { type Placement, useFloatingLayer } from './useFloatingLayer'
