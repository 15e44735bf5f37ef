export { CaptionPanelControl } from './CaptionPanelControl'
export { InspectorPanel } from './InspectorPanel'
