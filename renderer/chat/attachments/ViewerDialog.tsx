import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { IkCloseButton } from 'renderer/inspector-kit'
import './attachment-viewer.css'

interface Properties {
  readonly name: string
  /** The dialog asks to be closed; its owner takes it away. */
  readonly onClose: () => void
  /** The picture, or what there is to say instead. */
  readonly children: ReactNode
}

/** One picture as large as the window allows. */
export function ViewerDialog({ name, onClose, children }: Properties) {
  const dialog = useRef<HTMLDialogElement>(null)
  // Closed before it leaves the page: only then does the focus return to where it was.
  useLayoutEffect(() => {
    const element = dialog.current
    element?.showModal()
    return () => element?.close()
  }, [])
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape closes, by the dialog's own cancel event
    <dialog
      ref={dialog}
      className="attachment-viewer"
      aria-label={name}
      onCancel={(event) => {
        event.preventDefault()
        onClose()
      }}
      onClick={(event) => {
        if (event.target === event.currentTarget) onClose()
      }}
    >
      <figure>
        {children}
        <figcaption>{name}</figcaption>
      </figure>
      <div className="attachment-viewer-close ik">
        <IkCloseButton onClose={onClose} />
      </div>
    </dialog>
  )
}
