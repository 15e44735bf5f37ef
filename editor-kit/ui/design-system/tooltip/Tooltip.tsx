import { classNames, useStableCallback } from 'basics/react'
import { motion } from 'motion/react'
import {
  cloneElement,
  type ReactElement,
  type Ref,
  type RefObject,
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
  /** It shows only while the text in here is cut off. */
  readonly cutText?: RefObject<HTMLElement | null>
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
  cutText,
  paused = false,
  sharesEscape = false,
  'data-cy': dataCy,
}: TooltipProps) {
  const [id] = useState(nextPopoverContentGroupId)
  const isActive = !disabled && !paused && label.trim() !== '' && !isTouchDevice
  const anchor = useRef<HTMLElement>(null)
  const { shownFor, hide, listen } = useShown(isActive, delay, cutText)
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
    // A screen reader reads a text that is cut off as a whole.
    if (!anchor.current || !isActive || cutText || anchor.current.ariaLabel === label) return
    return withAttribute(anchor.current, 'aria-describedby', id)
  }, [type, isActive, cutText, label, ownLabel, id])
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

const isCut = (text: HTMLElement | null) => text !== null && text.scrollWidth > text.clientWidth

/** Whatever takes the pointer or the focus away. What a press opens stands where the tooltip would. */
const endings = ['pointerleave', 'pointerdown', 'click', 'pointercancel', 'focusout'] as const

/** The element that the tooltip shows for, if it does; `listen` is a reference for it, which renders nothing by itself. */
function useShown(isActive: boolean, delay: number, cutText: TooltipProps['cutText']) {
  const [shownFor, setShownFor] = useState<HTMLElement | null>(null)
  /** Ends the showing, or the wait for it. */
  const end = useRef<() => void>(undefined)
  const hide = useCallback(() => end.current?.(), [])
  const show = useStableCallback((element: HTMLElement) => {
    if (!isActive || end.current || (cutText && !isCut(cutText.current))) return
    let isShown = false
    const appear = () => {
      isShown = true
      setShownFor(element)
    }
    const timer = setTimeout(appear, performance.now() - lastTooltipHideTime < readingOn ? 0 : delay)
    // Of the hundreds of parts that have a tooltip, one at a time needs to listen for these.
    for (const ending of endings) element.addEventListener(ending, hide)
    end.current = () => {
      end.current = undefined
      clearTimeout(timer)
      for (const ending of endings) element.removeEventListener(ending, hide)
      if (!isShown) return
      lastTooltipHideTime = performance.now()
      setShownFor(null)
    }
  })
  const listen = useCallback(
    (element: HTMLElement | null) => {
      if (!element) return
      const onPoint = () => show(element)
      const onFocus = ({ target }: Event) => (target as Element).matches(':focus-visible') && show(element)
      element.addEventListener('pointerenter', onPoint)
      element.addEventListener('focusin', onFocus)
      return () => {
        element.removeEventListener('pointerenter', onPoint)
        element.removeEventListener('focusin', onFocus)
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
