/*
 * Fits a text area's height to its text before the browser paints, again whenever the value or the
 * window's size changes. When it is switched off, the last height stays.
 */
import { type RefObject, useLayoutEffect } from 'react'
import { composerHeight, parseNumberOr } from './composerHeight'

/**
 * For a `line-height` such as `normal`, which has no number.
 */
const usualLine = 22

export function useAutosizeTextarea(
  field: RefObject<HTMLTextAreaElement | null>,
  value: string,
  min: number,
  enabled = true,
): void {
  useLayoutEffect(() => {
    if (!enabled) return
    const resize = () => {
      const element = field.current
      if (!element) return
      // `scrollHeight` is never less than the element's present height, so without this the field
      // could grow but not shrink.
      element.style.height = 'auto'
      const { lineHeight, paddingTop, paddingBottom } = getComputedStyle(element)
      const height = composerHeight({
        content: element.scrollHeight,
        min,
        line: parseNumberOr(lineHeight, usualLine),
        padding: parseNumberOr(paddingTop, 0) + parseNumberOr(paddingBottom, 0),
        viewport: window.innerHeight,
      })
      element.style.height = `${height}px`
    }
    resize()
    window.addEventListener('resize', resize)
    return () => window.removeEventListener('resize', resize)
  }, [field, value, min, enabled])
}
