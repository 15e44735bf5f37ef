import './theme/theme.css'

// What every screen of the window stands on. The look and its classes are explained at the head of theme/theme.css.

export { EditorErrorBoundary } from './errors/EditorErrorBoundary'
export { messageOf, RegionErrorBoundary } from './errors/RegionErrorBoundary'
export { hardwareInfo, probeWebGl2 } from './graphics/graphicsHardware'
export { MenuEntries, type MenuEntry, menuDescription } from './menus/MenuEntries'
export { MenuLayer } from './menus/MenuLayer'
export { menuItems, moveFocus, nextMenuIndex } from './menus/menuFocus'
export { Picker, type PickerProperties } from './menus/Picker'
export { placePopover } from './menus/placePopover'
export { useDismissal } from './menus/useDismissal'
