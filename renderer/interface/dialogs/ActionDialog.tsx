import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import { type ReactNode, useId } from 'react'
import { useModalDialog } from './useModalDialog'
import './action-dialog.css'

interface Properties {
  readonly heading: string
  /** The button that does it, and whether what it does is hard to undo. */
  readonly submitLabel: string
  readonly destructive?: boolean
  readonly submitDisabled?: boolean
  /** The action runs: nothing can be pressed, and the dialog can't be left. */
  readonly working: boolean
  readonly error?: string
  readonly onSubmit: () => void
  readonly onClose: () => void
  readonly children?: ReactNode
}

/** Asks for one thing before an action, and stays with its failure. Without a field that takes the focus, "Cancel" has it. */
export function ActionDialog(properties: Properties) {
  const { heading, submitLabel, destructive, submitDisabled, working, error, onSubmit, onClose, children } = properties
  const headingId = useId()
  const close = () => {
    if (!working) onClose()
  }
  const modal = useModalDialog(close)
  return (
    <dialog {...modal} className="design-dialog action-dialog" aria-labelledby={headingId}>
      <form
        onSubmit={(event) => {
          event.preventDefault()
          if (!working && !submitDisabled) onSubmit()
        }}
      >
        <header>
          <h2 id={headingId}>{heading}</h2>
          <button type="button" className="icon-button" aria-label="Close" disabled={working} onClick={close}>
            <XIcon size={18} />
          </button>
        </header>
        {children}
        {error && (
          <p className="design-action-error" role="alert">
            {error}
          </p>
        )}
        <footer className="dialog-actions">
          <button type="button" className="button" disabled={working} data-initial-focus="" onClick={close}>
            Cancel
          </button>
          <button
            type="submit"
            className={destructive ? 'primary is-danger design-delete-confirm' : 'primary'}
            disabled={working || submitDisabled}
          >
            {submitLabel}
          </button>
        </footer>
      </form>
    </dialog>
  )
}
