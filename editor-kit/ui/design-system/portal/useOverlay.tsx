import { AnimatePresence } from 'motion/react'
import { type ReactNode, useRef } from 'react'
import { OverlayPortal } from './Portal'

/** Over everything else, what comes and goes. Of the many places for it that a list has, few ever show anything. */
export function useOverlay(content: ReactNode): ReactNode {
  const hasShown = useRef(false)
  hasShown.current ||= Boolean(content)
  return (
    hasShown.current && (
      <OverlayPortal>
        <AnimatePresence>{content}</AnimatePresence>
      </OverlayPortal>
    )
  )
}
