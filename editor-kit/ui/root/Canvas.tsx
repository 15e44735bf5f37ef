/*
 * Puts the canvas element that the engine already owns into a div, and takes it out again on
 * unmount or when the facade changes.
 */
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useLayoutEffect, useRef } from 'react'
import styles from './Canvas.module.css'

/** Shows the engine's own canvas element, which outlives this part. */
export function Canvas() {
  const facade = useEngineFacade()
  const container = useRef<HTMLDivElement>(null)
  const t = useTranslate()
  useLayoutEffect(() => {
    const { element } = facade.engine
    if (!element) return
    container.current?.append(element)
    element.classList.add(styles.canvas)
    facade.canvas = element
    return () => {
      facade.canvas = null
      element.remove()
    }
  }, [facade])
  // Separate from the effect above, so that a change of language renews the labels without taking
  // the canvas out of the page and putting it back.
  useLayoutEffect(() => {
    facade.engine.element?.setAttribute('aria-label', t('component.canvas'))
    facade.engine._setTextInputLabel(t('component.canvas.textInput'))
  }, [facade, t])
  return <div ref={container} className={styles.block} data-ozm-canvas="ozm-canvas-container" />
}
