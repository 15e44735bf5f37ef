import { AnimatePresence, motion } from 'motion/react'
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
import { useKeyboardShortcuts } from '../keyboard'
import { OverlayPortal } from '../portal'
import { classNames } from '../react/classNames'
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
  'data-cy': dataCy,
}: TooltipProps) {
  const [id] = useState(nextPopoverContentGroupId)
  const isActive = !disabled && !paused && label.trim() !== '' && !isTouchDevice
  const [anchor, setAnchor] = useState<HTMLElement | null>(null)
  const childRef = children.props.ref
  const anchorRef = useMemo(() => mergeRefs<HTMLElement>(setAnchor, childRef, ref), [childRef, ref])
  const { isShown, hide } = useShown(anchor, isActive, delay)

  useKeyboardShortcuts(
    isActive ? { keys: 'Escape', description: 'Dismiss the tooltip', when: () => isShown, run: hide } : null,
  )
  const ownLabel = children.props['aria-label']
  useLayoutEffect(() => {
    if (!anchor || !isActive || anchor.ariaLabel === label) return
    return withAttribute(anchor, 'aria-describedby', id)
  }, [anchor, isActive, label, ownLabel, id])
  useLayoutEffect(() => {
    if (anchor && isShown) return withAttribute(anchor, 'data-tooltip-open', id)
  }, [anchor, isShown, id])

  return (
    <>
      {cloneElement(children, { ref: anchorRef })}
      <OverlayPortal>
        <AnimatePresence>
          {isShown && (
            <TooltipPanel
              id={id}
              anchor={anchor}
              label={label}
              placement={placement}
              fallbackPlacements={fallbackPlacements}
              variant={variant}
              data-cy={dataCy}
            />
          )}
        </AnimatePresence>
      </OverlayPortal>
    </>
  )
}

function withAttribute(element: Element, name: string, value: string) {
  const before = element.getAttribute(name)
  element.setAttribute(name, value)
  return () => (before === null ? element.removeAttribute(name) : element.setAttribute(name, before))
}

function useShown(anchor: HTMLElement | null, isActive: boolean, delay: number) {
  const [isShown, setShown] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const shown = useRef(false)
  const change = useCallback((next: boolean) => {
    clearTimeout(timer.current)
    timer.current = undefined
    if (shown.current && !next) lastTooltipHideTime = performance.now()
    shown.current = next
    setShown(next)
  }, [])
  const hide = useCallback(() => change(false), [change])

  useEffect(() => {
    if (!anchor || !isActive) return
    const show = () => {
      if (timer.current || shown.current) return
      const wait = performance.now() - lastTooltipHideTime < readingOn ? 0 : delay
      if (wait === 0) change(true)
      else timer.current = setTimeout(change, wait, true)
    }
    const showForKeys = ({ target }: Event) => {
      if ((target as Element).matches(':focus-visible')) show()
    }
    const listeners = [
      ['pointerenter', show],
      ['focusin', showForKeys],
      ['pointerleave', hide],
      ['pointercancel', hide],
      ['focusout', hide],
    ] as const
    for (const [type, listener] of listeners) anchor.addEventListener(type, listener)
    return () => {
      for (const [type, listener] of listeners) anchor.removeEventListener(type, listener)
      hide()
    }
  }, [anchor, isActive, delay, change, hide])
  return { isShown: isShown && isActive, hide }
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
