import type { BlockId } from 'editor-kit/module'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'

/** A button that gets another place in the document loses the focus. To be told which page's button is to have it again. */
export function useFocusAfterMove(pages: readonly BlockId[], focus: (page: BlockId) => void): (moved: BlockId) => void {
  const moved = useRef<BlockId>(undefined)
  const focusMoved = useEffectEvent(focus)
  useLayoutEffect(() => {
    if (moved.current !== undefined) focusMoved(moved.current)
    moved.current = undefined
  }, [pages.join()])
  return (page) => {
    moved.current = page
  }
}
