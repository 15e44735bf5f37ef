/*
 * Draws a field's label and refines what a press on it does. Pointer down notes whether the
 * control's popup is open, and the click that follows uses that note. Text inputs get focus with
 * their content selected, an open popup's control gets just focus, and other controls keep the
 * browser's label behaviour.
 */
import { type MouseEvent, type ReactNode, useRef } from 'react'
import { useFieldContext } from './FieldContext'
import { GenericLabel } from './GenericLabel'

interface FieldLabelProps {
  readonly className?: string
  readonly children?: ReactNode
}

const textLikeInputTypes = ['text', 'number', 'search', 'email', 'tel', 'url', 'password']

export function FieldLabel({ className, children }: FieldLabelProps) {
  const { id, isDisabled } = useFieldContext('Field.Label')
  // A ref suffices, as the note only has to last from pointer down to click and changes nothing on
  // screen.
  const wasOpen = useRef(false)

  const reachControl = (event: MouseEvent<HTMLLabelElement>) => {
    const control = event.currentTarget.control
    // Without a control, or with a disabled one, the browser's default stands.
    if (!control || control.matches(':disabled')) return
    if (isTextLike(control)) {
      event.preventDefault()
      control.focus()
      control.select()
    } else if (wasOpen.current) {
      // The press has closed the popup already; the label's own click would open it again.
      event.preventDefault()
      control.focus()
    }
  }

  return (
    <GenericLabel
      labelFor={id}
      isDisabled={isDisabled}
      className={className}
      onPointerDown={({ currentTarget: { control } }) => {
        wasOpen.current = Boolean(control?.matches('[aria-haspopup][aria-expanded="true"]'))
      }}
      onClick={reachControl}
    >
      {children}
    </GenericLabel>
  )
}

const isTextLike = (control: HTMLElement): control is HTMLInputElement | HTMLTextAreaElement =>
  control instanceof HTMLTextAreaElement ||
  (control instanceof HTMLInputElement && textLikeInputTypes.includes(control.type))
