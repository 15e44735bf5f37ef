import { classNames, useStableCallback } from 'basics/react'
import { motion } from 'motion/react'
import {
  cloneElement,
  type ReactElement,
  type Ref,
  useCallback,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { nextPopoverContentGroupId, type Placement, useFloatingLayer } from '../floating'
import { isFocusInside, useKeyboardShortcuts } from '../keyboard'
import { useOverlay } from '../portal'
import { mergeRefs } from '../react/mergeRefs'
import { isTouchDevice, useThemePixelToken } from '../theme'
import styles from './Tooltip.module.css'

export interface TooltipProps {
  /** One element that takes a reference. */
  readonly children: ReactElement<{ ref?: Ref<HTMLElement>; 'aria-label'?: string }>
  readonly ref?: Ref<HTMLElement>
  readonly label?: string
  readonly placement?: Placement
  /** Tried where the preferred one has no room. */
  readonly fallbackPlacements?: readonly Placement[]
  /** Milliseconds that the pointer rests before it shows. */
  readonly delay?: number
  readonly variant?: 'regular' | 'warning' | 'error'
  readonly disabled?: boolean
  readonly paused?: boolean
  /** Escape hides the tooltip, and does what it else would as well: the same as the child. */
  readonly sharesEscape?: boolean
  readonly 'data-cy'?: string
}

/** When one has just gone, the next shows at once: the person is reading along a row. */
const readingOn = 200
let lastTooltipHideTime = Number.NEGATIVE_INFINITY

/** A short label beside its child, for a resting pointer or the keyboard's focus. */
export function Tooltip({
  children,
  ref,
  label = '',
  placement,
  fallbackPlacements,
  delay = 500,
  variant = 'regular',
  disabled = false,
  paused = false,
  sharesEscape = false,
  'data-cy': dataCy,
}: TooltipProps) {
  const [id] = useState(nextPopoverContentGroupId)
  const isActive = !disabled && !paused && label.trim() !== '' && !isTouchDevice
  const anchor = useRef<HTMLElement>(null)
  const { shownFor, hide, listen } = useShown(isActive, delay)
  const childRef = children.props.ref
  const anchorRef = useMemo(() => mergeRefs<HTMLElement>(anchor, listen, childRef, ref), [listen, childRef, ref])

  const takesEscape = () => !sharesEscape && Boolean(shownFor) && isFocusInside(anchor)
  useKeyboardShortcuts(
    isActive ? { keys: 'Escape', description: 'Dismiss the tooltip', when: takesEscape, run: hide } : null,
  )
  // Where only the pointer rests on it, the key is meant for whatever has the focus, and the tooltip just goes.
  useEffect(() => {
    if (!shownFor) return
    const dismiss = ({ key }: KeyboardEvent) => key === 'Escape' && hide()
    document.addEventListener('keydown', dismiss, true)
    return () => document.removeEventListener('keydown', dismiss, true)
  }, [shownFor, hide])
  const ownLabel = children.props['aria-label']
  const { type } = children
  useLayoutEffect(() => {
    if (!anchor.current || !isActive || anchor.current.ariaLabel === label) return
    return withAttribute(anchor.current, 'aria-describedby', id)
  }, [type, isActive, label, ownLabel, id])
  useLayoutEffect(() => {
    if (shownFor) return withAttribute(shownFor, 'data-tooltip-open', id)
  }, [shownFor, id])

  const overlay = useOverlay(
    shownFor && (
      <TooltipPanel
        id={id}
        anchor={shownFor}
        label={label}
        placement={placement}
        fallbackPlacements={fallbackPlacements}
        variant={variant}
        data-cy={dataCy}
      />
    ),
  )
  return (
    <>
      {cloneElement(children, { ref: anchorRef })}
      {overlay}
    </>
  )
}

function withAttribute(element: Element, name: string, value: string) {
  const before = element.getAttribute(name)
  element.setAttribute(name, value)
  return () => (before === null ? element.removeAttribute(name) : element.setAttribute(name, before))
}

/** The element that the tooltip shows for, if it does; `listen` is a reference for it, which renders nothing by itself. */
function useShown(isActive: boolean, delay: number) {
  const [shownFor, setShownFor] = useState<HTMLElement | null>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const shown = useRef<HTMLElement>(null)
  const change = useCallback((next: HTMLElement | null) => {
    clearTimeout(timer.current)
    timer.current = undefined
    if (shown.current && !next) lastTooltipHideTime = performance.now()
    shown.current = next
    setShownFor(next)
  }, [])
  const hide = useCallback(() => change(null), [change])
  const show = useStableCallback((element: HTMLElement) => {
    if (!isActive || timer.current || shown.current) return
    const wait = performance.now() - lastTooltipHideTime < readingOn ? 0 : delay
    if (wait === 0) change(element)
    else timer.current = setTimeout(change, wait, element)
  })
  const listen = useCallback(
    (element: HTMLElement | null) => {
      if (!element) return
      const listeners = [
        ['pointerenter', () => show(element)],
        ['focusin', ({ target }: Event) => (target as Element).matches(':focus-visible') && show(element)],
        ['pointerleave', hide],
        // What a press opens stands where the tooltip would.
        ['pointerdown', hide],
        ['click', hide],
        ['pointercancel', hide],
        ['focusout', hide],
      ] as const
      for (const [type, listener] of listeners) element.addEventListener(type, listener)
      return () => {
        for (const [type, listener] of listeners) element.removeEventListener(type, listener)
        hide()
      }
    },
    [show, hide],
  )
  useEffect(() => (isActive ? undefined : hide()), [isActive, hide])
  return { shownFor: isActive ? shownFor : null, hide, listen }
}

type PanelProps = Pick<TooltipProps, 'label' | 'placement' | 'fallbackPlacements' | 'variant' | 'data-cy'> & {
  readonly id: string
  readonly anchor: HTMLElement | null
}

function TooltipPanel({ id, anchor, label, placement, fallbackPlacements, variant, 'data-cy': dataCy }: PanelProps) {
  const [panel, setPanel] = useState<HTMLElement | null>(null)
  const [fallbacks] = useState(fallbackPlacements)
  const { floatingStyles, isPositioned } = useFloatingLayer({
    reference: anchor,
    floating: panel,
    placement,
    fallbackPlacements: fallbacks,
    distance: useThemePixelToken('--ozm-scale-base', 4),
    padding: 8,
  })
  return (
    <motion.div
      ref={setPanel}
      id={id}
      role="tooltip"
      aria-hidden={false}
      data-cy={dataCy}
      className={classNames(styles.block, (variant === 'warning' || variant === 'error') && styles[variant])}
      style={{ ...floatingStyles, visibility: isPositioned ? 'visible' : 'hidden' }}
      exit={{ opacity: 0 }}
      transition={{ duration: 0.1 }}
    >
      {label}
    </motion.div>
  )
}
