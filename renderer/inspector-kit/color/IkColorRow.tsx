import { useId } from 'react'
import { IkIcon } from '../icons/IkIcon'
import { IkRow } from '../layout/IkLayout'
import { chipInk } from './chipInk'
import './color-row.css'

interface IkColorRowProps {
  readonly label: string
  /** Of what has the colour: the button is called "<name> color". */
  readonly name: string
  readonly hex?: string | null
  /** Stands in place of the colour's digits, such as the name of its swatch. */
  readonly caption?: string | null
  readonly placeholder?: string
  readonly enabled?: boolean
  readonly disabled?: boolean
  readonly onOpen: () => void
  readonly onToggle?: (enabled: boolean) => void
  /** Without a toggle, keeps its place free, so that the row lines up with those that have one. */
  readonly eyeGap?: boolean
}

export function IkColorRow(props: IkColorRowProps) {
  const { label, name, hex, caption, placeholder = 'None', enabled = true, disabled, onOpen, onToggle } = props
  const shown = useId()
  return (
    <IkRow label={label} disabled={!enabled}>
      <button
        type="button"
        className="ik-color"
        aria-label={`${name} color`}
        aria-describedby={shown}
        disabled={disabled || !enabled}
        onClick={onOpen}
      >
        <span className="ik-color-fill" style={hex ? { background: hex, color: chipInk(hex) } : undefined}>
          <span id={shown}>{hex ? (caption ?? hex.toUpperCase()) : placeholder}</span>
        </span>
        <span className="ik-color-chip">
          <IkIcon name="ChevronRight" />
        </span>
      </button>
      {onToggle ? (
        <button
          type="button"
          className="ik-icon-button ik-eye"
          aria-label={`${enabled ? 'Disable' : 'Enable'} ${name}`}
          aria-pressed={enabled}
          disabled={disabled}
          onClick={() => onToggle(!enabled)}
        >
          <IkIcon name={enabled ? 'EyeOpen' : 'EyeClosed'} />
        </button>
      ) : (
        (props.eyeGap ?? true) && <span className="ik-eye-gap" />
      )}
    </IkRow>
  )
}
