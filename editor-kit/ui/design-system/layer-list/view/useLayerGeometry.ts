/*
 * Measures the row height and the indents from the rendered rows and measures again whenever their
 * container changes size. Until the first measurement, and where one yields nothing, the usual
 * values stand in.
 */
import { useLayoutEffect, useState } from 'react'
import { parseThemePixelValue } from '../../theme'
import type { LayerGeometry } from '../drag/computeLayerDropTarget'

const usual: LayerGeometry = { rowHeight: 32, indentWidth: 12, indentOffset: 22 }

/** How large rows and their indents are at the editor's scale. */
export function useLayerGeometry(rows: HTMLElement | null, rowCount: number): LayerGeometry {
  const [geometry, setGeometry] = useState(usual)
  const hasRows = rowCount > 0
  // `hasRows` is a dependency so that the height is measured again once an empty list gets its
  // first row.
  useLayoutEffect(() => {
    if (!rows) return
    const measure = () =>
      setGeometry((current) => {
        const next = measureRows(rows)
        const isSame = Object.entries(next).every(([name, value]) => current[name as keyof LayerGeometry] === value)
        // Returning the same object lets React skip the render when nothing has changed.
        return isSame ? current : next
      })
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(rows)
    return () => observer.disconnect()
  }, [rows, hasRows])
  return geometry
}

function measureRows(rows: HTMLElement): LayerGeometry {
  const style = getComputedStyle(rows)
  const pixels = (token: string, fallback: number) =>
    parseThemePixelValue(style.getPropertyValue(token).trim(), token, fallback)
  // Without a row, or with one that has no height, `||` falls back to the usual height; `??` would
  // let 0 through.
  return {
    rowHeight: rows.querySelector<HTMLElement>('[data-layer-id]')?.offsetHeight || usual.rowHeight,
    indentWidth: pixels('--ozm-margin-m', usual.indentWidth),
    indentOffset: pixels('--layer-indent-offset', usual.indentOffset),
  }
}
