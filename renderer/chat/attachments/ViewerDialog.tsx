import type { ReactNode } from 'react'
import { IkCloseButton } from 'renderer/inspector-kit'
import { useModalDialog } from 'renderer/interface'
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
  const modal = useModalDialog(onClose)
  return (
    <dialog {...modal} className="attachment-viewer" aria-label={name}>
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
