/** The root of an editor's interface, with what stands around every part of it. */
export { applyThemeColorsToEngine } from './applyThemeColorsToEngine'
export { EditorRoot, type EditorRootProps } from './EditorRoot'
export { applyDefaultPanelLayout } from './layout/applyDefaultPanelLayout'
