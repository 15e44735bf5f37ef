import { type PointerEvent, type ReactNode, useId, useLayoutEffect, useRef } from 'react'
import './host-dialog.css'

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

/** A question that the host puts to the person. It is modal from its first drawing until its owner takes it away. */
export function HostDialog({
  className,
  dark,
  heading,
  onSubmit,
  onCancel,
  cancelsBeside,
  footer,
  children,
}: Properties) {
  const dialog = useRef<HTMLDialogElement>(null)
  const headingId = useId()
  const pressedBeside = useRef(false)
  useLayoutEffect(() => {
    if (!dialog.current?.open) dialog.current?.showModal()
    dialog.current?.querySelector<HTMLElement>('[data-initial-focus]')?.focus()
  }, [])
  // The backdrop belongs to the dialog element, whose own box its form fills.
  const isBeside = ({ target }: { readonly target: EventTarget }) => target === dialog.current
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: Escape cancels by itself
    <dialog
      ref={dialog}
      className={`design-dialog host-dialog ${className}${dark ? ' dark' : ''}`}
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
