export { nextPopoverContentGroupId } from './layerIds'
export { type FloatingLayerSetting, type Placement, useFloatingLayer } from './useFloatingLayer'
