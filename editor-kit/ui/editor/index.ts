/** The editor object: a whole design editor on any element of a page. */
export type { EditorOptions } from './configuration/normalizeEditorConfig'
export type { EditorShortcut } from './EditorShortcutsAPI'
export type { EditorPlugin } from './plugins'
export { TrelvoEditorSDK } from './TrelvoEditorSDK'
