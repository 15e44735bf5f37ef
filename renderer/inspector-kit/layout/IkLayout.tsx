import { type ReactNode, useId } from 'react'
import { IkCloseButton } from '../buttons/IkCloseButton'
import './layout.css'

interface IkSectionProps {
  readonly title: string
  readonly action?: ReactNode
  readonly children?: ReactNode
}

export function IkSection({ title, action, children }: IkSectionProps) {
  const id = useId()
  const filled = children !== undefined && children !== null && children !== false
  return (
    <section className="ik-section" aria-labelledby={id}>
      <h3>
        <span id={id}>{title}</span>
        {action}
      </h3>
      {filled && <div className="ik-section-content">{children}</div>}
    </section>
  )
}

interface IkRowProps {
  readonly label: string
  readonly disabled?: boolean
  readonly children: ReactNode
}

/** A control with its label in the column before it. The control is named by itself, so a screen reader needs no label. */
export function IkRow({ label, disabled, children }: IkRowProps) {
  return (
    <div className={disabled ? 'ik-row is-disabled' : 'ik-row'}>
      <span className="ik-label" aria-hidden="true">
        {label}
      </span>
      {children}
    </div>
  )
}

export function IkGroup({ label, children }: { readonly label: string; readonly children: ReactNode }) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset takes no grid gap between its rows in every engine
    <div className="ik-group" role="group" aria-label={label}>
      {children}
    </div>
  )
}

interface IkHeaderProps {
  readonly title: string
  /** What the title is one of, such as "Text style". */
  readonly kind?: string
  readonly onClose: () => void
}

export function IkHeader({ title, kind, onClose }: IkHeaderProps) {
  return (
    <header className="ik-header is-sticky">
      <div>
        {kind && <small>{kind}</small>}
        <h2>{title}</h2>
      </div>
      <IkCloseButton onClose={onClose} />
    </header>
  )
}

interface IkSubpanelProps {
  readonly title: string
  readonly onClose: () => void
  readonly children: ReactNode
}

export function IkSubpanel({ title, onClose, children }: IkSubpanelProps) {
  return (
    <div className="ik-subpanel">
      <IkHeader title={title} onClose={onClose} />
      {children}
    </div>
  )
}

/** A chip; its action is the button that removes it. */
export function IkTag({ action, children }: { readonly action?: ReactNode; readonly children: ReactNode }) {
  return (
    <span className="ik-tag">
      <span>{children}</span>
      {action}
    </span>
  )
}
