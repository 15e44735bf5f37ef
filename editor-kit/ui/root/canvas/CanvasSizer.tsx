/*
 * Compares an empty area element with the engine's canvas and sets the distances between their
 * edges as the safe area insets. The measuring happens in a callback before engine updates, slowed
 * down by a countdown that resize events set back to zero.
 */
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEffect, useRef } from 'react'
import styles from './CanvasSizer.module.css'
import { virtualKeyboardOverlap } from './virtualKeyboardOverlap'

const none = [0, 0, 0, 0]
/** So many updates pass between two looks. What changes its place and not its size is reported by nobody. */
const pace = 10

/** Tells the engine what of the canvas bars and panels leave free. */
export function CanvasSizer() {
  const { engine } = useEngineFacade()
  const area = useRef<HTMLDivElement>(null)
  useEffect(() => {
    let written: readonly number[] = none
    let updatesLeft = 0
    const lookAgain = () => {
      updatesLeft = 0
    }
    const sizes = new ResizeObserver(lookAgain)
    for (const element of [engine.element, area.current]) if (element) sizes.observe(element)
    window.visualViewport?.addEventListener('resize', lookAgain)
    const stop = engine.addPreUpdateCallback(() => {
      // After a look the count is 10, so the next ten updates return here and the eleventh
      // measures again.
      if (updatesLeft-- > 0) return
      updatesLeft = pace
      const canvas = engine.element?.getBoundingClientRect()
      const free = area.current?.getBoundingClientRect()
      if (!canvas?.width || !canvas.height || !free) return
      const left = Math.max(0, free.left - canvas.left)
      const top = Math.max(0, free.top - canvas.top)
      // Left and right together can't exceed the canvas: at a width of 800 and a left inset of
      // 300, right is at most 500.
      const right = Math.max(0, Math.min(canvas.width - left, canvas.right - free.right))
      const covered = engine.editor.getEditMode() === 'Text' ? virtualKeyboardOverlap() : 0
      const below = Math.max(0, canvas.bottom - free.bottom, covered)
      const insets = [left, top, right, Math.min(canvas.height - top, below)]
      // Unchanged insets aren't written again, which spares those who follow them.
      if (insets.every((inset, index) => inset === written[index])) return
      written = insets
      engine.editor.setSafeAreaInsets({ left, top, right, bottom: insets[3] })
    })
    return () => {
      stop()
      sizes.disconnect()
      window.visualViewport?.removeEventListener('resize', lookAgain)
    }
  }, [engine])
  return <div ref={area} className={styles.block} aria-hidden="true" />
}
