import { XIcon } from '@phosphor-icons/react/dist/csr/X'
import './action-dialog.css'
import { type ReactNode, useId, useLayoutEffect, useRef } from 'react'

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

/**
 * Asks for one thing before an action, and stays with its failure. The focus begins at what is marked with
 * `data-initial-focus`, else at "Cancel".
 */
export function ActionDialog(properties: Properties) {
  const { heading, submitLabel, destructive, submitDisabled, working, error, onSubmit, onClose, children } = properties
  const dialog = useRef<HTMLDialogElement>(null)
  const cancel = useRef<HTMLButtonElement>(null)
  const headingId = useId()
  useLayoutEffect(() => {
    const { current } = dialog
    if (!current || current.open) return
    current.showModal()
    focusStart()
    // Closing gives the focus back to where the person came from; only taking the element away would lose it.
    return () => current.close()
  }, [])
  // A field or button that was disabled while the action ran has lost the focus.
  useLayoutEffect(() => {
    if (!working && !dialog.current?.contains(document.activeElement)) focusStart()
  }, [working])
  const focusStart = () => {
    const start = dialog.current?.querySelector<HTMLElement>('[data-initial-focus]') ?? cancel.current
    start?.focus()
    if (start instanceof HTMLInputElement) start.select()
  }
  const close = () => {
    if (!working) onClose()
  }
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape cancels by itself
    <dialog
      ref={dialog}
      className="design-dialog action-dialog"
      aria-labelledby={headingId}
      onCancel={(event) => {
        event.preventDefault()
        close()
      }}
      // The form fills the dialog, so that a click on the dialog itself is one on its backdrop.
      onClick={({ target, currentTarget }) => target === currentTarget && close()}
    >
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
          <button ref={cancel} type="button" className="button" disabled={working} onClick={close}>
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
