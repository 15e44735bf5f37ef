export { containsDeeply, getDeepActiveElement, isDocumentFocusIdle, isFocusInside, isTextEntryElement } from './focus'
export { matchesShortcut, modifierNames, normalizeShortcutKeys, platformModKey } from './shortcutKeys'
export type { Shortcut, ShortcutContext } from './shortcutRegistry'
export { useKeyboardShortcuts } from './useKeyboardShortcuts'
