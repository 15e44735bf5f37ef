/*
 * Draws the floating half of a popover: it places the panel beside its trigger, fades it in and
 * out, holds the focus and passes every wish to close on through close. The panel and content
 * elements are kept in state, so the hooks that place, listen and trap run again once the elements
 * exist. During the exit fade the panel is still mounted, but it lets pointers through, is hidden
 * from assistive technology and no longer asks to close.
 */
import { classNames, useStableCallback } from 'basics/react'
import type { Options } from 'focus-trap'
import { motion, useIsPresent } from 'motion/react'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { ClickOutside } from '../click-outside'
import { type Placement, useFloatingLayer } from '../floating'
import { FocusTrap } from '../focus-trap'
import { containsDeeply, getDeepActiveElement, useKeyboardShortcuts } from '../keyboard'
import { useThemePixelToken } from '../theme'
import styles from './Popover.module.css'
import { triggerLabelProps } from './triggerLabelProps'

export interface PopoverPanelProps {
  readonly placement?: Placement
  readonly boundary?: { readonly padding?: number; readonly element?: Element | null }
  /** Twice as far from the trigger. */
  readonly doubleOffset?: boolean
  readonly closeOnOutsideClick?: boolean
  readonly closeOnWheel?: boolean
  /** Neither keeps the focus inside nor closes by Escape. */
  readonly disableFocusTrap?: boolean
  /** Where the focus goes at the end. */
  readonly returnFocus?: Element | boolean | ((focusedBefore: Element) => Element | false)
  /**
   * The content brings its own role, id and name, so the wrapper leaves out the menu role, the id
   * and the label.
   */
  readonly contentIsListbox?: boolean
  readonly noContentPadding?: boolean
  readonly className?: string
  readonly popperContainerClassname?: string
}

interface Props extends PopoverPanelProps {
  readonly trigger: Element | null
  readonly contentId: string
  readonly close: () => void
  readonly updateRef: Ref<() => void>
  readonly children: ReactNode
}

/** What floats while a popover is open, and while it fades. */
export function PopoverPanel({
  trigger,
  contentId,
  close,
  updateRef,
  placement,
  boundary: { padding = 8, element: boundary } = {},
  doubleOffset = false,
  closeOnOutsideClick = true,
  closeOnWheel = false,
  disableFocusTrap,
  returnFocus,
  contentIsListbox = false,
  noContentPadding = false,
  className,
  popperContainerClassname,
  children,
}: Props) {
  // Turns false when the presence around this panel starts to remove it, while it stays mounted
  // for the fade.
  const isOpen = useIsPresent()
  const [panel, setPanel] = useState<HTMLElement | null>(null)
  const [content, setContent] = useState<HTMLElement | null>(null)
  // With a base of 4 the distance to the trigger is 4, or 8 when doubled, and the least height is
  // 120.
  const base = useThemePixelToken('--ozm-scale-base', 4)
  const { floatingStyles, isPositioned, update } = useFloatingLayer({
    reference: trigger,
    floating: panel,
    placement,
    distance: doubleOffset ? 2 * base : base,
    padding,
    boundary: boundary ?? undefined,
    minHeight: 30 * base,
  })
  // The ref holds the repositioning function itself, renewed whenever update changes.
  useImperativeHandle(updateRef, () => update, [update])
  useWheel(panel, isOpen && closeOnWheel ? close : undefined)

  // Waits for the position, since until then the panel is transparent and not yet in its place.
  const focusTrap = useFocusInside(panel, isOpen && isPositioned, close, { disableFocusTrap, returnFocus })

  return (
    <ClickOutside
      onClickOutside={(press) => {
        // A press in the panel or on the trigger goes no further, so a popover around this one
        // doesn't take it for a press outside. The trigger toggles by itself; closing here as well
        // would undo that.
        if (!press.isOutside(panel, trigger)) press.stopPropagation()
        else if (isOpen && closeOnOutsideClick) close()
      }}
    >
      <motion.div
        ref={setPanel}
        className={classNames(
          styles.popover,
          noContentPadding && styles.noPadding,
          className,
          popperContainerClassname,
        )}
        style={{ ...floatingStyles, pointerEvents: isOpen ? undefined : 'none' }}
        initial={{ opacity: 0 }}
        animate={{ opacity: isPositioned ? 1 : 0 }}
        exit={{ opacity: 0 }}
        transition={{ duration: 0.2, ease: 'easeInOut' }}
      >
        <div
          ref={setContent}
          {...(!contentIsListbox && {
            id: contentId,
            role: 'menu',
            'aria-label': trigger?.textContent || undefined,
            ...triggerLabelProps(trigger),
          })}
          aria-hidden={!isOpen}
          tabIndex={-1}
          className={classNames(styles.popoverContent, contentIsListbox && styles.listContent)}
        >
          {children}
        </div>
      </motion.div>
      <FocusTrap container={content} {...focusTrap} />
    </ClickOutside>
  )
}

/** Keeps the focus in the panel until Escape closes it. */
function useFocusInside(
  panel: HTMLElement | null,
  isShown: boolean,
  close: () => void,
  { disableFocusTrap = false, returnFocus }: Pick<PopoverPanelProps, 'disableFocusTrap' | 'returnFocus'>,
) {
  // A trap that has begun only pauses: if it ended, the one around this popover would call the focus back.
  const hasTrapped = useRef(false)
  // Once true, it stays so. A panel that starts with the trap disabled is inactive; enabled later
  // it becomes active, and disabled again it is active but paused.
  hasTrapped.current ||= !disableFocusTrap
  useKeyboardShortcuts(
    isShown && !disableFocusTrap
      ? {
          keys: 'Escape',
          description: 'Dismiss the popover when focus is inside it',
          // Counts only while the focus is in this panel, so that of several nested popovers the
          // one in use answers.
          when: () => Boolean(panel && containsDeeply(panel, getDeepActiveElement())),
          run: close,
          isLast: true,
        }
      : null,
  )
  // Escape is left to the shortcut above, which goes through close; if the trap ended by itself,
  // the popover would stay open without it. A click outside ends the trap and still reaches what
  // was clicked.
  const focusTrapOptions = useMemo(
    (): Options => ({
      preventScroll: true,
      escapeDeactivates: false,
      clickOutsideDeactivates: true,
      setReturnFocus: returnFocus as Options['setReturnFocus'],
    }),
    [returnFocus],
  )
  return { active: isShown && hasTrapped.current, paused: disableFocusTrap, focusTrapOptions }
}

/** Keeps wheel turns over the panel from what lies below, and tells of those elsewhere. */
function useWheel(panel: HTMLElement | null, onWheelOutside: (() => void) | undefined) {
  const tell = useStableCallback(onWheelOutside)
  useEffect(() => {
    // The listener on the window lies further up the same path, so stopping the event at the panel
    // keeps it from tell.
    const stop = (event: Event) => event.stopPropagation()
    panel?.addEventListener('wheel', stop, { passive: true })
    return () => panel?.removeEventListener('wheel', stop)
  }, [panel])
  useEffect(() => {
    // Without a callback nothing listens on the window, which is so while closeOnWheel is off or
    // the panel fades.
    if (!tell) return
    window.addEventListener('wheel', tell, { passive: true })
    return () => window.removeEventListener('wheel', tell)
  }, [tell])
}
