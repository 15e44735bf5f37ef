import { type RefObject, useLayoutEffect } from 'react'
import { placeMenu } from './placeMenu'
import type { PopoverAlignment } from './placePopover'
import { useDismissal } from './useDismissal'

/** What a picker tells the menu or panel that it has open. */
export interface PickerSurface {
  readonly id: string
  readonly label: string
  readonly className: string
  readonly trigger: RefObject<HTMLElement | null>
  readonly align: PopoverAlignment
  /** The person has turned elsewhere. */
  readonly onDismiss: () => void
  /** Back to the trigger. */
  readonly onLeave: () => void
}

/** Keeps `surface` beside its trigger until the person turns elsewhere. What floats beside it belongs to it. */
export function usePickerSurface(
  { trigger, align, onDismiss }: PickerSurface,
  surface: RefObject<HTMLElement | null>,
  ...beside: RefObject<HTMLElement | null>[]
): void {
  useLayoutEffect(() => {
    const { current } = surface
    if (!current) return
    const place = () => trigger.current && placeMenu(current, trigger.current, align)
    place()
    // Entries come and go, and a panel can show another page.
    const observer = new ResizeObserver(place)
    observer.observe(current)
    return () => observer.disconnect()
  }, [surface, trigger, align])
  useDismissal(true, [trigger, surface, ...beside], onDismiss)
}
