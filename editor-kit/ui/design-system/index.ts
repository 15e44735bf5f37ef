/** The parts that the editor's interface is made of: their looks, their keys, and how they follow the engine. */
export { Button, type ButtonProps, PlainToggleButton } from './button'
export { inertReaction, useEngineSelector, withEngine } from './engine-binding'
export { Icon, type IconProps } from './icon'
export {
  containsDeeply,
  getDeepActiveElement,
  isDocumentFocusIdle,
  isFocusInside,
  isTextEntryElement,
  KeyboardCommitContext,
  type KeyboardCommitHandler,
  matchesShortcut,
  normalizeShortcutKeys,
  platformModKey,
  type Shortcut,
  useKeyboardCommitHandler,
  useKeyboardShortcuts,
} from './keyboard'
export { CircularProgress, type CircularProgressProps } from './progress'
export { classNames } from './react/classNames'
export { mergeRefs } from './react/mergeRefs'
export { useStableCallback } from './react/useStableCallback'
export * from './theme'
