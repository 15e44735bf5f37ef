/*
 * Offers the inspector's buttons as thin wrappers around the native element. None keeps state: the
 * caller passes what is pressed, checked or expanded, gets a call on a click and has to render
 * again with the new value. Each sets `type="button"`, because a plain button inside a form would
 * submit it.
 */
import { type CSSProperties, type ReactNode, useId } from 'react'
import { IkIcon } from '../icons/IkIcon'
import type { IkIconName } from '../icons/ikIcons'

interface IkMenuButtonProps {
  readonly label: string
  readonly disabled?: boolean
  readonly expanded?: boolean
  /**
   * Points right unless the caller names another icon.
   */
  readonly chevron?: IkIconName
  /** Of the content: a typeface's button shows its name in that typeface. */
  readonly style?: CSSProperties
  readonly onClick: () => void
  readonly children: ReactNode
}

/**
 * The `aria-label` takes the place of the content as the button's name, so the current value would
 * go unread. `aria-describedby` brings it back as the description, through an id that is unique to
 * each button.
 */
export function IkMenuButton(props: IkMenuButtonProps) {
  const { label, disabled, expanded, chevron = 'ChevronRight', style, onClick, children } = props
  const value = useId()
  return (
    <button
      type="button"
      className="ik-button ik-menu"
      aria-label={label}
      aria-describedby={value}
      aria-expanded={expanded}
      disabled={disabled}
      onClick={onClick}
    >
      <span id={value} style={style}>
        {children}
      </span>
      <IkIcon name={chevron} />
    </button>
  )
}

interface IkToggleButtonProps {
  readonly label: string
  readonly pressed: boolean
  readonly title?: string
  readonly disabled?: boolean
  readonly onChange: (pressed: boolean) => void
  readonly children: ReactNode
}

/**
 * `onChange` gets the state asked for, not the present one: a press while `pressed` is true calls
 * it with false. Without a `title`, the label also serves as the tooltip.
 */
export function IkToggleButton({ label, pressed, title = label, disabled, onChange, children }: IkToggleButtonProps) {
  return (
    <button
      type="button"
      className="ik-button"
      aria-label={label}
      aria-pressed={pressed}
      title={title}
      disabled={disabled}
      onClick={() => onChange(!pressed)}
    >
      {children}
    </button>
  )
}

/** Two toggle buttons side by side. */
export function IkToggles({ children }: { readonly children: ReactNode }) {
  return <div className="ik-toggles">{children}</div>
}

interface IkTextButtonProps {
  readonly icon?: IkIconName
  readonly title?: string
  readonly disabled?: boolean
  readonly onClick: () => void
  readonly children: ReactNode
}

/**
 * Has no `aria-label`, since its visible text names it. `children` should therefore hold readable
 * text.
 */
export function IkTextButton({ icon, title, disabled, onClick, children }: IkTextButtonProps) {
  return (
    <button type="button" className="ik-button ik-text-button" title={title} disabled={disabled} onClick={onClick}>
      {icon && <IkIcon name={icon} />}
      <span>{children}</span>
    </button>
  )
}

interface IkIconButtonProps {
  readonly label: string
  readonly title?: string
  readonly disabled?: boolean
  readonly onClick: () => void
  readonly children: ReactNode
}

/**
 * The content is usually just a picture, so `label` is required and gives both the name and, by
 * default, the tooltip.
 */
export function IkIconButton({ label, title = label, disabled, onClick, children }: IkIconButtonProps) {
  return (
    <button
      type="button"
      className="ik-icon-button"
      aria-label={label}
      title={title}
      disabled={disabled}
      onClick={onClick}
    >
      {children}
    </button>
  )
}

interface IkSwitchProps {
  readonly label: string
  readonly checked: boolean
  readonly disabled?: boolean
  readonly onChange: (checked: boolean) => void
}

/**
 * It has no content at all, so `label` is its only name. The switch role goes with `aria-checked`,
 * where the toggle button uses `aria-pressed`.
 */
export function IkSwitch({ label, checked, disabled, onChange }: IkSwitchProps) {
  return (
    <button
      type="button"
      role="switch"
      className="ik-switch"
      aria-label={label}
      aria-checked={checked}
      disabled={disabled}
      onClick={() => onChange(!checked)}
    />
  )
}
