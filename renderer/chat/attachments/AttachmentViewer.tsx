/*
 * Asks the host for the large picture of one attachment and shows it in a dialog, with a status
 * line while waiting. A null answer, a rejected request and a picture that fails to load all end
 * in the same sentence.
 */
import { useSteadyValue } from 'basics/react'
import { useEffect, useState } from 'react'
import { type AttachmentSource, invoke } from 'renderer/bridge'
import { ViewerDialog } from './ViewerDialog'

interface AttachmentViewerProps {
  readonly name: string
  readonly source: AttachmentSource
  readonly onClose: () => void
}

type View = 'loading' | { readonly image: string | null }

/** An attachment as large as the window allows. */
export function AttachmentViewer({ name, source, onClose }: AttachmentViewerProps) {
  const [view, setView] = useState<View>('loading')

  const steadySource = useSteadyValue(source)
  useEffect(() => {
    // Each run of the effect has its own flag, so an answer that arrives after closing or after a
    // change of source is dropped and can't replace the newer view.
    let wanted = true
    const show = (image: string | null) => {
      if (wanted) setView({ image })
    }
    invoke('attachmentView', steadySource).then(
      (answer) => show(answer?.image ?? null),
      () => show(null),
    )
    return () => {
      wanted = false
    }
  }, [steadySource])

  return (
    <ViewerDialog name={name} onClose={onClose}>
      {view === 'loading' ? (
        <p role="status">Loading…</p>
      ) : view.image ? (
        <img src={view.image} alt={name} draggable={false} onError={() => setView({ image: null })} />
      ) : (
        <p role="status">This file can’t be shown.</p>
      )}
    </ViewerDialog>
  )
}
