import { useLayoutEffect, useMemo, useState } from 'react'
import { flushSync } from 'react-dom'
import type { StyleDocument } from 'renderer/bridge'
import { textStyleOf } from '../../document/textRoles'
import { displayFit, fitScale, type MeasureText } from './displayFit'

interface SheetUnit {
  /** Pixels of body text, to which everything on the sheet refers. */
  readonly unit: number
  readonly scale: number
  /** Pixels; 0 until it is measured. */
  readonly columnWidth: number
  readonly column: (element: HTMLElement | null) => void
}

export function useSheetUnit(
  document: StyleDocument | null,
  styleId: string,
  scheme: string,
  measure: MeasureText,
): SheetUnit {
  const [column, setColumn] = useState<HTMLElement | null>(null)
  const [columnWidth, setColumnWidth] = useState(0)
  useLayoutEffect(() => {
    if (!column) return undefined
    // At once, or the sheet would be drawn in its old size for a frame.
    const observer = new ResizeObserver(([entry]) =>
      flushSync(() => entry && setColumnWidth(Math.round(entry.contentRect.width))),
    )
    setColumnWidth(Math.round(column.getBoundingClientRect().width))
    observer.observe(column)
    return () => observer.disconnect()
  }, [column])

  const fontLoads = useFontLoads()
  const found = useMemo(
    () => displayFit(document, styleId, scheme, measure),
    [document, styleId, scheme, measure, fontLoads],
  )
  const body = document && textStyleOf(document, 'body')?.size
  const size = body && body > 0 ? body : 16
  // biome-ignore lint/correctness/useExhaustiveDependencies: fits with the same key are equal
  const scale = useMemo(() => fitScale(found, size, columnWidth), [found?.key, size, columnWidth])
  return { unit: Number((size * scale).toFixed(3)), scale, columnWidth, column: setColumn }
}

/** Counts how often typefaces have arrived in the window: texts then have other widths. */
function useFontLoads(): number {
  const [loads, setLoads] = useState(0)
  useLayoutEffect(() => {
    const count = () => setLoads((before) => before + 1)
    window.document.fonts?.addEventListener('loadingdone', count)
    return () => window.document.fonts?.removeEventListener('loadingdone', count)
  }, [])
  return loads
}
