/** The places of the interface that show an order of registered components. */
export * from './builders/areaBuilders'
export { CanvasBar, CanvasBars } from './canvas-bars/CanvasBars'
export { DockBuilder, DockEntryIcon } from './dock/DockBuilder'
export { EditorDock } from './dock/EditorDock'
export { InspectorBar } from './inspector-bar/InspectorBar'
export { isEditablePageTitle } from './isEditablePageTitle'
export { NavigationBar } from './navigation-bar/NavigationBar'
export { useAreaOrder, useEditMode } from './useEditMode'
