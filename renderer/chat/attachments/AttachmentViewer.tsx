import { type MouseEvent, type SyntheticEvent, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { type AttachmentSource, invoke } from 'renderer/bridge'
import { IkCloseButton } from 'renderer/inspector-kit'
import './attachment-viewer.css'

interface AttachmentViewerProps {
  readonly name: string
  readonly source: AttachmentSource
  /** The viewer asks to be closed; its owner takes it away. */
  readonly onClose: () => void
}

type View = 'loading' | { readonly image: string | null }

/** An attachment as large as the window allows. */
export function AttachmentViewer({ name, source, onClose }: AttachmentViewerProps) {
  const dialog = useRef<HTMLDialogElement>(null)
  const [view, setView] = useState<View>('loading')

  // Closed before it leaves the page: only then does the focus return to where it was.
  useLayoutEffect(() => {
    const element = dialog.current
    element?.showModal()
    return () => element?.close()
  }, [])

  useEffect(() => {
    let wanted = true
    const show = (image: string | null) => {
      if (wanted) setView({ image })
    }
    invoke('attachmentView', source).then(
      (answer) => show(answer?.image ?? null),
      () => show(null),
    )
    return () => {
      wanted = false
    }
  }, [])

  const cancel = (event: SyntheticEvent) => {
    event.preventDefault()
    onClose()
  }
  const pressBackdrop = (event: MouseEvent) => {
    if (event.target === event.currentTarget) onClose()
  }

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape closes, by the dialog's own cancel event
    <dialog ref={dialog} className="attachment-viewer" aria-label={name} onCancel={cancel} onClick={pressBackdrop}>
      <figure>
        {view === 'loading' ? (
          <p role="status">Loading…</p>
        ) : view.image ? (
          <img src={view.image} alt={name} draggable={false} onError={() => setView({ image: null })} />
        ) : (
          <p role="status">This file can’t be shown.</p>
        )}
        <figcaption>{name}</figcaption>
      </figure>
      <div className="attachment-viewer-close ik">
        <IkCloseButton onClose={onClose} />
      </div>
    </dialog>
  )
}
