import { type HTMLAttributes, type ReactNode, useId } from 'react'
import './settings-parts.css'

interface SectionProperties {
  readonly id: string
  readonly title: string
  /** One line. */
  readonly description: string
  /** Stands at the end of the section's head. */
  readonly aside?: ReactNode
  readonly children: ReactNode
}

export function Section({ id, title, description, aside, children }: SectionProperties) {
  const titleId = `${id}-title`
  return (
    <section id={id} className="settings-section" aria-labelledby={titleId}>
      <header className="settings-section-head">
        <div>
          <h2 id={titleId}>{title}</h2>
          <p className="settings-section-description">{description}</p>
        </div>
        {aside}
      </header>
      {children}
    </section>
  )
}

/** The box around rows that belong together. */
export const Group = ({ children }: { readonly children: ReactNode }) => (
  <div className="settings-group">{children}</div>
)

/** What went wrong with a request of this group. */
export const GroupError = ({ text }: { readonly text: string }) =>
  text && (
    <p className="settings-error settings-group-note" role="alert">
      {text}
    </p>
  )

interface RowProperties extends Omit<HTMLAttributes<HTMLDivElement>, 'title'> {
  readonly title: ReactNode
  readonly description?: ReactNode
  readonly leading?: ReactNode
  readonly titleId?: string
  readonly descriptionId?: string
  /** Stands under the words. */
  readonly after?: ReactNode
  /** The row's controls. */
  readonly children?: ReactNode
}

export function Row({
  title,
  description,
  leading,
  className,
  titleId,
  descriptionId,
  after,
  children,
  ...attributes
}: RowProperties) {
  return (
    <div className={className ? `settings-row ${className}` : 'settings-row'} {...attributes}>
      {leading}
      <div className="settings-row-text">
        <div className="settings-row-title" id={titleId}>
          {title}
        </div>
        {description && (
          <div className="settings-row-description" id={descriptionId}>
            {description}
          </div>
        )}
        {after}
      </div>
      {children}
    </div>
  )
}

interface LinkRowProperties extends Pick<RowProperties, 'title' | 'description'> {
  readonly trailing?: ReactNode
  readonly onClick: () => void
}

/** A row that opens or adds something, pressed anywhere. */
export const LinkRow = ({ title, description, trailing, onClick }: LinkRowProperties) => (
  <button type="button" className="settings-row is-link" onClick={onClick}>
    <span className="settings-row-text">
      <span className="settings-row-title">{title}</span>
      {description && <span className="settings-row-description">{description}</span>}
    </span>
    {trailing}
  </button>
)

interface SwitchRowProperties extends Pick<RowProperties, 'title' | 'description' | 'className' | 'children'> {
  readonly checked: boolean
  readonly onChange: (checked: boolean) => void
  readonly disabled?: boolean
  /** What kind of setting this is, where that isn't plain. */
  readonly tag?: string
}

/** A setting that is on or off. Its words belong to the switch, so a click on them flips it too. */
export function SwitchRow({
  title,
  description,
  checked,
  onChange,
  disabled,
  tag,
  className,
  children,
}: SwitchRowProperties) {
  const id = useId()
  const [titleId, descriptionId, switchId] = [`${id}-title`, `${id}-description`, `${id}-switch`]
  return (
    <Row
      className={className}
      title={
        <>
          <label id={titleId} htmlFor={switchId}>
            {title}
          </label>
          {tag && <span className="settings-tag">{tag}</span>}
        </>
      }
      description={
        description && (
          <label id={descriptionId} htmlFor={switchId}>
            {description}
          </label>
        )
      }
    >
      {children}
      <ToggleSwitch
        id={switchId}
        checked={checked}
        onChange={onChange}
        disabled={disabled}
        labelledBy={titleId}
        describedBy={description ? descriptionId : undefined}
      />
    </Row>
  )
}

interface ToggleSwitchProperties {
  readonly checked: boolean
  readonly onChange: (checked: boolean) => void
  readonly disabled?: boolean
  readonly label?: string
  readonly labelledBy?: string
  readonly describedBy?: string
  readonly id?: string
}

/** For what applies at once; a check box would wait for a button. */
export const ToggleSwitch = ({
  checked,
  onChange,
  disabled,
  label,
  labelledBy,
  describedBy,
  id,
}: ToggleSwitchProperties) => (
  <input
    type="checkbox"
    // biome-ignore lint/a11y/useAriaPropsForRole: a check box says by itself whether it is checked
    role="switch"
    className="toggle-switch"
    id={id}
    checked={checked}
    disabled={disabled}
    aria-label={label}
    aria-labelledby={labelledBy}
    aria-describedby={describedBy}
    onChange={({ target }) => onChange(target.checked)}
  />
)
