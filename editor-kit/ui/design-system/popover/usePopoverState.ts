import { useStableCallback } from 'basics/react'
import { useMemo, useState } from 'react'
import { flushSync } from 'react-dom'

export interface PopoverStateProps {
  /** With it, the owner decides; without it, the popover keeps its own state. */
  readonly open?: boolean
  readonly defaultOpen?: boolean
  readonly onOpenChange?: (open: boolean) => void
  readonly onOpen?: (popover: { forceUpdate: () => void }) => void
  readonly onClose?: () => void
}

export function usePopoverState(
  { open, defaultOpen = false, onOpenChange, onOpen, onClose }: PopoverStateProps,
  forceUpdate: () => void,
) {
  const [ownOpen, setOwnOpen] = useState(defaultOpen)
  const isOpen = open ?? ownOpen
  const setOpen = useStableCallback((requested: boolean) => {
    if (requested === isOpen) return
    // Drawn at once, so that the callbacks find the content in place.
    flushSync(() => (open === undefined ? setOwnOpen(requested) : onOpenChange?.(requested)))
    if (requested) onOpen?.({ forceUpdate })
    else onClose?.()
  })
  const toggle = useStableCallback(() => setOpen(!isOpen))
  const context = useMemo(() => ({ isOpen, closePopover: () => setOpen(false) }), [isOpen, setOpen])
  return { context, toggle }
}
