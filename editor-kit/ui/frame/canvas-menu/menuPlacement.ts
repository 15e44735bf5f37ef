import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock } from 'editor-kit/ui/design-rules'

/** Whether a block stands on its head on the canvas, so that its handles are where others have none. */
export function isUpsideDown({ block }: TrelvoEngine, id: BlockId): boolean {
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
export function menuDistance({ isPage, isUpsideDown, isAlone }: MenuSubject, side: string): number {
  const isAtHandle = isUpsideDown ? side.startsWith('top') : side.startsWith('bottom')
  return isAlone && !isPage && isAtHandle ? 14 : 4
}
