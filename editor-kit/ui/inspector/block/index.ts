export { CaptionPanelControl } from './CaptionPanelControl'
export { InspectorPanel } from './InspectorPanel'
export type { InspectorNeighbours } from './neighbours'
