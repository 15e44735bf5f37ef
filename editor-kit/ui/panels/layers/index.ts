export { type LayerRowMenuContextValue, useLayerRowMenu } from './LayerRowMenu'
export { LayersPanelContainer } from './LayersPanel'
export { dissolveEmptyGroups } from './rows/reorderLayerRows'
