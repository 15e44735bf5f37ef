import { useMemo } from 'react'
import type { StyleDocument } from 'renderer/bridge'
import { usePreviewValue } from 'renderer/inspector-kit'
import type { LogoPreview } from '../relations'
import { type ColorPreview, type HighlightPreview, previewedDocument, type TextPreview } from './previewedDocument'

/** What of the style is shown ahead of its edit. Each preview stays until the edit that it anticipates is stored. */
export function useStylePreviews(document: StyleDocument | null, busy: boolean) {
  const [color, setColor] = usePreviewValue<ColorPreview | null>(null, busy)
  const [highlight, setHighlight] = usePreviewValue<HighlightPreview | null>(null, busy)
  const [text, setText] = usePreviewValue<TextPreview | null>(null, busy)
  const [logo, setLogo] = usePreviewValue<LogoPreview | null>(null, busy)
  const shown = useMemo(
    () => document && previewedDocument(document, { color, highlight, text, logo }),
    [document, color, highlight, text, logo],
  )
  /** Of the element that was selected. */
  const clearSelected = () => {
    setColor(null)
    setHighlight(null)
    setText(null)
  }
  const clear = () => {
    clearSelected()
    setLogo(null)
  }
  return { shown, setColor, setHighlight, setText, setLogo, clearSelected, clear }
}
