export { PageResizeInspector, pageResizePanelId, ResizeAllPages } from './PageResize'
