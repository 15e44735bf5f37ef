import { clamp } from 'basics/numbers'
import type { PageSize } from 'configurations'

interface Place {
  readonly left: number
  readonly top: number
}

const gap = 12
const edge = 8
const rise = 48

/** Beside a box in a frame: to its right, or to its left where the window ends. */
export function placeStepPopover(
  box: { readonly x: number; readonly y: number; readonly width: number; readonly height: number },
  frame: Place,
  size: PageSize,
  viewport: PageSize,
): Place {
  const right = frame.left + box.x + box.width + gap
  const left = right + size.width > viewport.width - edge ? frame.left + box.x - size.width - gap : right
  const top = frame.top + box.y + box.height / 2 - rise
  return { left: Math.max(edge, left), top: clamp(top, edge, viewport.height - size.height - edge) }
}
