/*
 * Joins a trigger, drawn by the first child function, with a panel, drawn by the second while the
 * popover is open. The trigger's element is caught by a ref that also listens for clicks; clicks
 * and shortcut keys both go through the same toggle. The open state lives in usePopoverState, and
 * the panel is handed to useOverlay together with the trigger's element.
 */
import { useStableCallback } from 'basics/react'
import { type ReactNode, type Ref, useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { nextPopoverContentGroupId } from '../floating'
import { isFocusInside, KeyboardCommitContext, normalizeShortcutKeys, useKeyboardShortcuts } from '../keyboard'
import { useOverlay } from '../portal'
import { mergeRefs } from '../react/mergeRefs'
import { PopoverContext, type PopoverContextValue, PopoverReferenceContext } from './PopoverContext'
import { PopoverPanel, type PopoverPanelProps } from './PopoverPanel'
import { type PopoverStateProps, usePopoverState } from './usePopoverState'

/** What a popover's trigger spreads over its element. */
export interface PopoverTriggerProps {
  readonly ref: Ref<HTMLElement & HTMLButtonElement>
  readonly 'aria-controls': string
  readonly 'aria-haspopup': 'listbox' | true
  readonly 'aria-expanded': boolean
}

export interface PopoverProps extends PopoverStateProps, PopoverPanelProps {
  /** The trigger, and what opens beside it. */
  readonly children: readonly [
    trigger: (props: PopoverTriggerProps, popover: PopoverContextValue) => ReactNode,
    content: (popover: PopoverContextValue) => ReactNode,
  ]
  /**
   * Receives the trigger's element, not the panel.
   */
  readonly ref?: Ref<HTMLElement>
  /** Keys that open and close it. */
  readonly keyShortcutTrigger?: string | readonly string[]
  readonly keyShortcutTriggerOptions?: {
    /** The focused element doesn't see the keys. */
    readonly preventDefault?: boolean
    /** The keys act only while the focus is inside. */
    readonly elementRef?: React.RefObject<Element | null>
  }
}

/** A panel that a press on its trigger opens. */
export function Popover({
  children: [renderTrigger, renderContent],
  ref,
  open,
  defaultOpen,
  onOpenChange,
  onOpen,
  onClose,
  keyShortcutTrigger = [],
  keyShortcutTriggerOptions: { preventDefault = false, elementRef } = {},
  ...panel
}: PopoverProps) {
  // The function is passed, not called, so React takes an id when the popover mounts and keeps it
  // through later renders.
  const [contentId] = useState(nextPopoverContentGroupId)
  // Handed to the panel as a place for its update function. While it is empty, the callback below
  // does nothing.
  const updateRef = useRef<() => void>(null)
  const { context, toggle } = usePopoverState({ open, defaultOpen, onOpenChange, onOpen, onClose }, () =>
    updateRef.current?.(),
  )
  const { trigger, listen } = useTrigger(context.isOpen, toggle)
  // Kept the same between renders, since React detaches and attaches again whenever a ref function
  // changes, which would take the click listener off and on each time.
  const triggerRef = useMemo(() => mergeRefs<HTMLElement>(listen, ref), [listen, ref])

  // One string and a list are treated alike, and the empty default registers no keys.
  useKeyboardShortcuts(
    [keyShortcutTrigger].flat().map((combination) => ({
      keys: normalizeShortcutKeys(combination),
      description: `Popover trigger: ${combination}`,
      when: () => !elementRef || isFocusInside(elementRef),
      run: () => {
        toggle()
        return preventDefault
      },
    })),
  )

  const { contentIsListbox = false } = panel
  // Memoized so that readers of the context aren't drawn anew with each render of the popover. The
  // id is passed on only for a listbox.
  const reference = useMemo(
    () => ({ reference: trigger, id: contentIsListbox ? contentId : undefined }),
    [trigger, contentIsListbox, contentId],
  )
  // While closed this is false and renderContent isn't called. The commit context is emptied for
  // the content, so that fields in the panel don't reach the commit handler of a field around the
  // popover.
  const overlay = useOverlay(
    context.isOpen && (
      <PopoverPanel
        {...panel}
        trigger={trigger}
        contentId={contentId}
        close={context.closePopover}
        updateRef={updateRef}
      >
        <PopoverReferenceContext value={reference}>
          <KeyboardCommitContext value={undefined}>{renderContent(context)}</KeyboardCommitContext>
        </PopoverReferenceContext>
      </PopoverPanel>
    ),
  )
  return (
    <PopoverContext value={context}>
      {renderTrigger(
        {
          ref: triggerRef,
          'aria-controls': contentId,
          'aria-haspopup': contentIsListbox ? 'listbox' : true,
          'aria-expanded': context.isOpen,
        },
        context,
      )}
      {overlay}
    </PopoverContext>
  )
}

/** The element that opens the popover. Nothing is drawn anew for it before that: of the many that a list has, few ever open. */
function useTrigger(isOpen: boolean, toggle: () => void) {
  const element = useRef<HTMLElement>(null)
  const [trigger, setTrigger] = useState<HTMLElement | null>(null)
  // Called when the element comes and goes. If it is replaced while the popover is open, the state
  // follows at once; while closed, just the ref is changed, which draws nothing.
  const attach = useStableCallback((attached: HTMLElement | null) => {
    element.current = attached
    if (isOpen) setTrigger(attached)
  })
  // On opening, the element kept in the ref becomes state. A layout effect does this before the
  // browser paints, so a first render without a trigger isn't seen.
  useLayoutEffect(() => {
    if (isOpen) setTrigger(element.current)
  }, [isOpen])
  const listen = useCallback(
    (attached: HTMLElement) => {
      // An element with aria-disabled still gets clicks, unlike a disabled button, so the
      // attribute is checked at each press.
      const press = () => {
        if (attached.ariaDisabled !== 'true') toggle()
      }
      attach(attached)
      attached.addEventListener('click', press)
      return () => {
        attached.removeEventListener('click', press)
        attach(null)
      }
    },
    [attach, toggle],
  )
  return { trigger, listen }
}
