import type { ReactNode } from 'react'
import { createPortal } from 'react-dom'

/** The layer over the window in which everything that belongs to `near` floats, so that no scrolling box cuts it off. */
export function MenuLayer({ near, children }: { readonly near: Element | null; readonly children: ReactNode }) {
  return createPortal(<div className="plus-menu-layer">{children}</div>, near?.closest('.app') ?? document.body)
}
