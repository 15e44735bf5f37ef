/*
 * Joins one style's loading, edits, file additions, fonts and previews for the panel. The loaded
 * document goes through the edits, and the canvas they return is what the previews are laid over.
 * Files and edits share `reload`, `clearError` and `fail`, so the start of either takes away the
 * last error.
 */
import { useState } from 'react'
import { invoke, type StyleSummary } from 'renderer/bridge'
import { keepRefusedNotes } from '../../cards/noteDrafts'
import { useStyleDocument } from '../../document/useStyleDocument'
import { useStyleFonts } from '../../document/useStyleFonts'
import { useStyleEdits } from '../../edits/useStyleEdits'
import { useStylePreviews } from '../previews/useStylePreviews'
import { useStyleActions } from './useStyleActions'
import { useStyleFontServices } from './useStyleFontServices'

/** One style as it stands in the panel, all that changes it there, and why the last change failed. */
export function useStyleWork(summary: StyleSummary, designId: string | undefined, onError: (message: string) => void) {
  const { id: styleId } = summary
  const [error, setError] = useState<string | null>(null)
  const clearError = () => {
    // The window shows it until it hears otherwise.
    if (error !== null) onError('')
    setError(null)
  }
  const fail = (message: string) => {
    setError(message)
    onError(message)
  }

  // A failed load goes to `onError` directly and doesn't set `error`, which is kept for changes.
  const { canvas: loaded, reload } = useStyleDocument(summary, onError)
  const { busy: isAdding, inTurn, ...files } = useStyleActions({ styleId, reload, onStart: clearError, onError: fail })
  const edits = useStyleEdits(styleId, {
    canvas: loaded,
    write: (edit) => invoke('brandEdit', { id: styleId, edit }),
    reload,
    // `previews` is declared further down, because it needs the canvas from these edits. This
    // works as long as `onStart` isn't called during the render itself.
    onStart: () => {
      clearError()
      previews.clear()
    },
    onError: fail,
    onLost: (lost) => keepRefusedNotes(styleId, lost),
  })
  const { canvas, edit: onEdit, held } = edits
  // Previews are held by this joint flag, so adding a file counts as well as an edit.
  const busy = isAdding || edits.busy
  const previews = useStylePreviews(canvas, busy)
  const typefaces = useStyleFontServices({ styleId, designId, reload, inTurn })
  useStyleFonts(styleId, canvas?.fonts ?? [])

  return { canvas, previews, busy, held, error, clearError, onEdit, files, ...typefaces }
}
