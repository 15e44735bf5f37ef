// The main window. Views below `App` reach its state and actions through `useStudio` (studio/StudioContext).

export { App } from './App'
export { PackInstallSheet } from './dialogs/PackInstallSheet'
export { SetupChooser } from './dialogs/SetupChooser'
