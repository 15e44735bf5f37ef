import type { Variants } from 'motion/react'

/** How lists open and close: rows of the layer list, and what text cards hold. */
export const expandTiming = { duration: 0.15, ease: [0.16, 1, 0.3, 1] } as const

export const expandMotion: Variants = {
  show: { height: 'auto', opacity: 1, overflow: 'visible', transition: expandTiming },
  hide: { height: 0, opacity: 0, overflow: 'hidden', transition: expandTiming },
}
