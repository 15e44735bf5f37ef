import { type ReactNode, useId } from 'react'
import { useModalDialog } from './useModalDialog'
import './form-dialog.css'

interface Properties {
  readonly className: string
  readonly dark: boolean
  readonly heading: string
  readonly onSubmit: () => void
  readonly onCancel: () => void
  /** A click beside the dialog cancels it, too. */
  readonly cancelsBeside?: boolean
  readonly footer: ReactNode
  readonly children?: ReactNode
}

/** A form over the window, modal from its first drawing until its owner takes it away. */
export function FormDialog({
  className,
  dark,
  heading,
  onSubmit,
  onCancel,
  cancelsBeside,
  footer,
  children,
}: Properties) {
  const headingId = useId()
  const modal = useModalDialog(onCancel, !!cancelsBeside)
  return (
    <dialog
      {...modal}
      className={`design-dialog form-dialog ${className}${dark ? ' dark' : ''}`}
      aria-labelledby={headingId}
    >
      <form
        onSubmit={(event) => {
          event.preventDefault()
          onSubmit()
        }}
      >
        <h2 id={headingId}>{heading}</h2>
        {children}
        <footer className="dialog-actions">{footer}</footer>
      </form>
    </dialog>
  )
}
