/*
 * A button with a trash icon, and a text beside it when children are given. It only reports the
 * click; what is deleted, and whether to ask first, is up to the caller.
 */
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash'
import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import './delete-button.css'

interface DeleteButtonProps {
  /** Its name where no text stands beside the icon. */
  readonly label?: string
  readonly title?: string
  readonly disabled?: boolean
  readonly className?: string
  readonly onClick: () => void
  readonly children?: ReactNode
}

export function DeleteButton({ label, title, disabled, className, onClick, children }: DeleteButtonProps) {
  // Children such as null or an empty string count as no text, so the button keeps its icon-only
  // look.
  const classes = classNames('delete-button', !!children && 'is-text', className)
  return (
    <button type="button" className={classes} aria-label={label} title={title} disabled={disabled} onClick={onClick}>
      <TrashIcon size={16} aria-hidden="true" />
      {children}
    </button>
  )
}
