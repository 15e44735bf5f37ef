/*
 * Frames free content as a dialog beside the trigger, puts the focus on the element the content
 * has marked, and turns Escape into a return to the trigger.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { takeKey } from './menuFocus'
import { type PickerSurface, usePickerSurface } from './usePickerSurface'

interface Properties {
  readonly surface: PickerSurface
  readonly children: ReactNode
}

/** What a picker opens in place of a menu. */
export function PickerPanel({ surface, children }: Properties) {
  const panel = useRef<HTMLDivElement>(null)
  usePickerSurface(surface, panel)
  // Runs after the placement above. Without a marked element the focus stays where it was.
  useLayoutEffect(() => panel.current?.querySelector<HTMLElement>('[data-initial-focus]')?.focus(), [])
  return (
    <div
      ref={panel}
      id={surface.id}
      className={surface.className}
      role="dialog"
      aria-label={surface.label}
      onKeyDown={(event) => {
        // Other keys, Tab included, are left to the content and the browser.
        if (event.key !== 'Escape') return
        takeKey(event)
        surface.onLeave()
      }}
    >
      {children}
    </div>
  )
}
