/** The editor's own panels, each shown while the stores say that it is open. */
export * from './document'
export * from './layers'
export { GridsAndGuidesControl, GridsAndGuidesPanel, PrintSetup } from './print'
