// The main window. Views below `App` reach its state and actions through `useStudio` (studio/StudioContext).

export { StudioWindow } from './StudioWindow'
