import { useScrollFadeMarkers } from 'editor-kit/ui/design-system'
import { createElement, type ReactNode } from 'react'

interface ScrollFadeContainerProps {
  readonly as?: 'div' | 'ul'
  readonly className?: string
  readonly children?: ReactNode
}

/** What scrolls in a dropdown or popover, with edges that fade while more lies behind them. */
export function ScrollFadeContainer({ as = 'div', className, children }: ScrollFadeContainerProps) {
  return createElement(as, { ref: useScrollFadeMarkers(), className }, children)
}
