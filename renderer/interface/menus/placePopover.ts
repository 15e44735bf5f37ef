import type { Size } from 'basics/geometry'

interface Edges {
  readonly left: number
  readonly right: number
  readonly top: number
  readonly bottom: number
}

/** Pixels from the window's edges. `maxHeight` is there only when the popover has to scroll. */
type PopoverPlace = { readonly left: number; readonly maxHeight?: number } & (
  | { readonly top: number }
  | { readonly bottom: number }
)

/** Which edges of the anchor and its popover meet. */
export type PopoverAlignment = 'left' | 'right'

const gap = 8
const windowMargin = 16

/** Beside its anchor, on the side that has the room. */
export function placePopover(
  anchor: Edges,
  popover: Size,
  viewport: Size,
  alignment: PopoverAlignment = 'right',
): PopoverPlace {
  const usableHeight = Math.max(0, viewport.height - windowMargin)
  const height = Math.min(popover.height, usableHeight)
  const farthest = viewport.height - gap - height
  const wanted = alignment === 'right' ? anchor.right - popover.width : anchor.left
  const left = clamp(wanted, Math.max(gap, viewport.width - gap - popover.width))
  const scrolling = popover.height > usableHeight ? { maxHeight: usableHeight } : {}
  return opensAbove(anchor, popover.height, viewport.height)
    ? { left, bottom: clamp(viewport.height - anchor.top + gap, farthest), ...scrolling }
    : { left, top: clamp(anchor.bottom + gap, farthest), ...scrolling }
}

function opensAbove(anchor: Edges, height: number, viewportHeight: number): boolean {
  const above = anchor.top - windowMargin
  const below = viewportHeight - anchor.bottom - windowMargin
  const fitsAbove = height <= above
  const fitsBelow = height <= below
  const inLowerHalf = (anchor.top + anchor.bottom) / 2 > viewportHeight / 2
  return inLowerHalf ? fitsAbove || (!fitsBelow && above >= below) : !fitsBelow && (fitsAbove || above > below)
}

const submenuOverlap = 6
const submenuGap = 4

/** To the right of its menu where it fits, its last row level with the row that opened it. */
export function placeSubmenu(
  menu: Edges,
  row: Edges,
  submenu: Size,
  viewport: Size,
): { readonly left: number; readonly top: number } {
  const right = menu.right + submenuGap
  const fits = right + submenu.width + gap <= viewport.width
  return {
    left: fits ? right : Math.max(gap, menu.left - submenuGap - submenu.width),
    top: clamp(row.bottom + submenuOverlap - submenu.height, viewport.height - gap - submenu.height),
  }
}

/** Never nearer to the window's edge than the gap, which holds over the upper limit. */
const clamp = (value: number, most: number): number => Math.max(gap, Math.min(value, most))
