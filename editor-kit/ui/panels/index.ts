/** The editor's own panels, each shown while the stores say that it is open. */
export * from './document'
export { FeatureManagerPanel } from './features'
export * from './layers'
export { PageResizeInspector, ResizeAllPages } from './page-format'
export { GridsAndGuidesControl, GridsAndGuidesPanel, PrintSetup } from './print'
export * from './settings'
