export { designUnits } from './FormatFields'
export { PageResizeInspector, pageResizePanelId, ResizeAllPages } from './PageResize'
