import type { Box } from 'basics/geometry'
import { clamp } from 'basics/numbers'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock } from 'editor-kit/ui/design-rules'

/** Whether a block stands on its head on the canvas, so that its handles are where others have none. */
function isUpsideDown({ block }: TrelvoEngine, id: BlockId): boolean {
  const degrees = Math.floor((180 * Math.abs(block.getRotation(id))) / Math.PI)
  return block.getFlipVertical(id) ? degrees < 45 : degrees > 135 && degrees < 225
}

export interface MenuSubject {
  readonly isVisible: boolean
  readonly isPage: boolean
  readonly isUpsideDown: boolean
  readonly isAlone: boolean
}

/** What the menu has to know of the selection to find its place; nothing without one. */
export function readMenuSubject(engine: TrelvoEngine): MenuSubject | undefined {
  const { block, editor } = engine
  const selected = block.findAllSelected()
  const [first] = selected
  if (first === undefined) return undefined
  return {
    isVisible:
      !editor.unstable_isInteractionHappening() &&
      block.isVisible(first) &&
      block.isVisibleAtCurrentPlaybackTime(first),
    isPage: isPageBlock(engine, first),
    isUpsideDown: isUpsideDown(engine, first),
    isAlone: selected.length === 1,
  }
}

/** Times the scale: how far the menu stays away, so that it never covers the handle for turning. */
export function menuDistance({ isPage, isUpsideDown, isAlone }: MenuSubject, side: MenuSide): number {
  const isAtHandle = side === (isUpsideDown ? 'top' : 'bottom')
  return isAlone && !isPage && isAtHandle ? 14 : 4
}

interface MenuSetting {
  /** The room that it may take, from its own corner on, and what it keeps free at each side. */
  readonly area: Pick<Box, 'width' | 'height'>
  readonly padding: Readonly<Record<'top' | 'right' | 'bottom' | 'left', number>>
  /** Above or below the anchor, it needs this much more than its own height. */
  readonly spare: number
  readonly distance: (side: MenuSide) => number
  /** Where the person has just pressed or let go. */
  readonly pointer?: Pick<Box, 'x' | 'y'>
}

export type MenuSide = 'top' | 'bottom'

/** What the pointer does next is meant for what lies there: so far the menu stays away from it. */
const awayFromPointer = 8

/**
 * Above what it belongs to, or below where there is no room, but always in sight. It never comes up under the pointer, which may be
 * about to press a second time.
 */
export function placeMenu(
  anchor: Box,
  menu: Pick<Box, 'width' | 'height'>,
  { area, padding, spare, distance, pointer }: MenuSetting,
): { readonly x: number; readonly y: number; readonly side: MenuSide } {
  const above = anchor.y - menu.height - distance('top')
  const below = anchor.y + anchor.height + distance('bottom')
  const missing = { top: spare - above, bottom: below + menu.height + spare - area.height }
  const spareWidth = area.width - padding.left - padding.right - menu.width
  const inWidth = (x: number) =>
    spareWidth < 0 ? padding.left + spareWidth / 2 : clamp(x, padding.left, padding.left + spareWidth)
  const inHeight = (y: number) => clamp(y, padding.top, area.height - padding.bottom - menu.height)
  const middle = inWidth(anchor.x + (anchor.width - menu.width) / 2)
  const top = { side: 'top', x: middle, y: inHeight(above) } as const
  const bottom = { side: 'bottom', x: middle, y: inHeight(below) } as const
  const sides = missing.top > 0 && missing.bottom < missing.top ? ([bottom, top] as const) : ([top, bottom] as const)
  if (!pointer) return sides[0]
  const isFree = ({ x, y }: { readonly x: number; readonly y: number }) =>
    pointer.x < x - awayFromPointer ||
    pointer.x > x + menu.width + awayFromPointer ||
    pointer.y < y - awayFromPointer ||
    pointer.y > y + menu.height + awayFromPointer
  return sides.find(isFree) ?? sides[0]
}
