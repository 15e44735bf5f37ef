import type { TrelvoEngine } from 'editor-kit/engine'
import { isTouchDevice } from 'editor-kit/ui/design-system'
import { useEffect } from 'react'
import { virtualKeyboardOverlap } from './virtualKeyboardOverlap'

/** Pixels that stay free around the caret. */
const margin = 50
/** Less is a bar of the browser's. */
const smallestKeyboard = 100

/** On touch devices: keeps the caret in sight, and ends the text with the keyboard. */
export function useTouchTyping(engine: TrelvoEngine): void {
  useEffect(() => {
    const view = window.visualViewport
    if (!isTouchDevice || !engine.element) return undefined
    const { editor, block } = engine
    let handled = 0
    const followCaret = () => {
      if (editor.getEditMode() !== 'Text' || block.findAllSelected().length !== 1) return
      const caret = editor.getTextCursorPositionInScreenSpaceY() / engine._camera.settings.value().pixelRatio
      if (!caret || caret === handled) return
      handled = caret
      const { top, bottom } = editor.getSafeAreaInsets()
      const shift = caretShift(caret, margin + top, (engine.element?.clientHeight ?? 0) - margin - bottom)
      if (shift) engine._camera.scroll({ x: 0, y: shift })
    }
    let frame = 0
    let wasOpen = false
    const resized = () => {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(followCaret)
      if (view?.scale !== 1) return
      const isOpen = virtualKeyboardOverlap() > smallestKeyboard
      if (wasOpen && !isOpen && editor.getEditMode() === 'Text') editor.setEditMode('Transform')
      wasOpen = isOpen
    }
    const stopFollowing = editor.onStateChanged(followCaret)
    view?.addEventListener('resize', resized)
    return () => {
      cancelAnimationFrame(frame)
      stopFollowing()
      view?.removeEventListener('resize', resized)
    }
  }, [engine])
}

/** How far the view must move for the caret to stand between two edges; not at all where they leave no room. */
function caretShift(caret: number, start: number, end: number): number {
  if (end <= start) return 0
  const shift = caret > end ? caret - end : caret < start ? caret - start : 0
  return Math.abs(shift) < 1 ? 0 : shift
}
