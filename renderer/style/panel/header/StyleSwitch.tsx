/*
 * Renders a button with the role of a switch, whose state is held by the caller.
 */
import { classNames } from 'basics/react'
import type { ReactNode } from 'react'
import './style-switch.css'

interface StyleSwitchProps {
  readonly checked: boolean
  /**
   * Receives the wanted state, the opposite of checked. The switch moves only when the caller
   * passes the new value back.
   */
  readonly onChange: (checked: boolean) => void
  readonly disabled?: boolean
  readonly className?: string
  readonly title?: string
  readonly children: ReactNode
}

export function StyleSwitch({ checked, onChange, disabled, className, title, children }: StyleSwitchProps) {
  return (
    <button
      type="button"
      role="switch"
      aria-checked={checked}
      className={classNames('style-switch', className, checked && 'is-on')}
      title={title}
      disabled={disabled}
      onClick={() => onChange(!checked)}
    >
      <span className="style-switch-track" aria-hidden="true" />
      {children}
    </button>
  )
}
