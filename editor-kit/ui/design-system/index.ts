/** The parts that the editor's interface is made of: their looks, their keys, and how they follow the engine. */
export { Button, type ButtonProps, PlainToggleButton } from './button'
export { ClickOutside, ClickOutsideEvent, ClickOutsideManager } from './click-outside'
export { inertReaction, useEngineSelector, withEngine } from './engine-binding'
export { nextPopoverContentGroupId, type Placement } from './floating'
export { FocusTrap, type FocusTrapProps } from './focus-trap'
export { Icon, type IconProps } from './icon'
export { EditorIconSprite, EditorLoadingSymbol, FileIconSprite, pluginIconSet } from './icon-sheets'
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
export {
  Popover,
  PopoverContext,
  type PopoverProps,
  PopoverReferenceContext,
  type PopoverTriggerProps,
} from './popover'
export { OverlayPortal, Portal } from './portal'
export { CircularProgress, type CircularProgressProps } from './progress'
export { classNames } from './react/classNames'
export { mergeRefs } from './react/mergeRefs'
export { reportUncaughtError } from './react/reportUncaughtError'
export { useStableCallback } from './react/useStableCallback'
export { setScrollFadeEdges, useScrollFadeMarkers } from './scroll-fade'
export * from './theme'
export { ConditionalTooltip, Tooltip, type TooltipProps, useIsTruncated } from './tooltip'
