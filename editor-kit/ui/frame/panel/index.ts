export { Panel, type PanelProps } from './Panel'
export { PartBoundary } from './PanelBoundary'
export { PanelPortalContainer } from './PanelPortal'
export { usePanelFloating, usePanelGroup, usePanelOpen, usePanelPayload, usePanelPosition } from './usePanelState'
