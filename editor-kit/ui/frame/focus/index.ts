export { findClipFocusTarget } from './findClipFocusTarget'
export { ShortcutScope } from './ShortcutScope'
export { useFocusActions } from './useFocusActions'
