export { LayerRowMenu, type LayerRowMenuContextValue, useLayerRowMenu } from './LayerRowMenu'
export { LayersPanel } from './LayersPanel'
export { dissolveEmptyGroups } from './moveLayers'
