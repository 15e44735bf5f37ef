import type { Size } from 'basics/geometry'
import { clamp } from 'basics/numbers'

interface Box {
  readonly left: number
  readonly top: number
  readonly bottom: number
  readonly width: number
}

export interface IkPopoverPlacement {
  readonly left: number
  readonly top: number
  readonly maxHeight: number
  readonly side: 'below' | 'above'
}

/** Centred under its anchor, or over it where that has more room; never outside of the viewport's margin at its left. */
export function placeIkPopover(anchor: Box, popover: Size, viewport: Size, gap = 4, margin = 8): IkPopoverPlacement {
  const centred = anchor.left + anchor.width / 2 - popover.width / 2
  const left = clamp(centred, margin, viewport.width - margin - popover.width)
  const below = viewport.height - margin - (anchor.bottom + gap)
  const above = anchor.top - gap - margin
  if (popover.height <= below || below >= above) {
    return { left, top: anchor.bottom + gap, maxHeight: below, side: 'below' }
  }
  return { left, top: anchor.top - gap - Math.min(popover.height, above), maxHeight: above, side: 'above' }
}
