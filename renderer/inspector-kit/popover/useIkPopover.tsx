/*
 * Keeps a popover's open state, measures it against its button and closes it again. Opening draws
 * it once without a placement; the layout effect then measures that element and stores the
 * placement before the browser paints. While it is open, window listeners place it anew or close
 * it. The caller has to attach `button` to the opening button and render what `draw` returns.
 */
import { useDrawnElement } from 'basics/react'
import { type HTMLAttributes, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { type IkPopoverPlacement, placeIkPopover } from './placeIkPopover'
import './popover.css'

/** What opens beside a button: where it stands, and how it goes away again. Its content and its own keys are the caller's. */
export function useIkPopover(disabled = false) {
  const [open, setOpen] = useState(false)
  const [placement, setPlacement] = useState<IkPopoverPlacement | null>(null)
  const button = useDrawnElement<HTMLButtonElement>()
  /** Nothing while it is closed. */
  const popover = useRef<HTMLDivElement>(null)

  // Puts the focus back on the button unless told not to, as the focused element may vanish with
  // the popover.
  const close = useCallback((refocus = true) => {
    setOpen(false)
    if (refocus) button.current.focus()
  }, [])
  const toggle = () => {
    // Drops the last placement, so that the next opening isn't first drawn at an old position.
    setPlacement(null)
    setOpen(!open)
  }
  // Set while rendering, so React renders again at once; the check for `open` keeps this from
  // looping. The focus stays where it is.
  if (disabled && open) setOpen(false)

  useLayoutEffect(() => {
    const floating = popover.current
    if (!floating) return
    const place = () => {
      // `scrollHeight` is the full content height even when `maxHeight` cuts it, but it lacks the
      // borders.
      const borders = floating.offsetHeight - floating.clientHeight
      setPlacement(
        placeIkPopover(
          button.current.getBoundingClientRect(),
          { width: floating.offsetWidth, height: floating.scrollHeight + borders },
          { width: window.innerWidth, height: window.innerHeight },
        ),
      )
    }
    place()
    const ended = new AbortController()
    const early = { capture: true, signal: ended.signal }
    const isInside = (event: Event) => floating.contains(event.target as Node)
    // Scroll events don't bubble, so only capturing hears those of inner scrollers. Scrolling the
    // popover's own content doesn't move its anchor.
    window.addEventListener('scroll', (event) => !isInside(event) && place(), early)
    window.addEventListener('resize', place, early)
    return () => ended.abort()
  }, [open])

  useEffect(() => {
    if (!open) return
    const ended = new AbortController()
    const early = { capture: true, signal: ended.signal }
    const onPress = ({ target }: Event) => {
      // The button counts as own: closing on its press would let the click that follows open the
      // popover again.
      const isOwn = [button, popover].some(({ current }) => current?.contains(target as Node))
      if (!isOwn) close()
    }
    // Before all others, so that the same key doesn't also close what the popover was opened from.
    const onKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' && event.key !== 'Tab') return
      event.preventDefault()
      event.stopPropagation()
      close()
    }
    window.addEventListener('pointerdown', onPress, early)
    window.addEventListener('keydown', onKey, early)
    return () => ended.abort()
  }, [open, close])

  const draw = (attributes: HTMLAttributes<HTMLDivElement>, children: ReactNode) =>
    open &&
    createPortal(
      <div
        {...attributes}
        ref={popover}
        className="ik ik-popover"
        data-side={placement?.side}
        style={{
          left: placement?.left ?? 0,
          top: placement?.top ?? 0,
          maxHeight: placement ? Math.max(placement.maxHeight, 64) : undefined,
        }}
      >
        {children}
      </div>,
      button.current.closest('.app') ?? document.body,
    )

  return { open, button, popover, close, toggle, draw }
}
