import { type PointerEvent, type ReactNode, useId, useLayoutEffect, useRef } from 'react'
import { useHeldFocus } from '../useHeldFocus'
import './form-dialog.css'

interface Properties {
  readonly className: string
  readonly dark: boolean
  readonly heading: string
  readonly onSubmit: () => void
  readonly onCancel: () => void
  /** A click beside the dialog cancels it, unless the press began inside. */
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
  const dialog = useHeldFocus<HTMLDialogElement>('dialog')
  const headingId = useId()
  const pressedBeside = useRef(false)
  useLayoutEffect(() => {
    const { current } = dialog
    if (!current || current.open) return
    current.showModal()
    current.querySelector<HTMLElement>('[data-initial-focus]')?.focus()
    // Closing gives the focus back to where the person came from; only taking the element away would lose it.
    return () => current.close()
  }, [])
  // The backdrop belongs to the dialog element, whose own box its form fills.
  const isBeside = ({ target }: { readonly target: EventTarget }) => target === dialog.current
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape cancels by itself
    <dialog
      ref={dialog}
      className={`design-dialog form-dialog ${className}${dark ? ' dark' : ''}`}
      aria-labelledby={headingId}
      onCancel={(event) => {
        event.preventDefault()
        onCancel()
      }}
      onPointerDown={(event: PointerEvent) => {
        pressedBeside.current = isBeside(event)
      }}
      onClick={(event) => {
        if (cancelsBeside && pressedBeside.current && isBeside(event)) onCancel()
      }}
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
