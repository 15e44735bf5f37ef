/*
 * Lets the user choose between a tiled and a single image, and turns such a choice into background
 * CSS. The switch keeps no state: `value` decides which radio is checked, and a change only
 * reports the new id through `onChange`. `patternCss` takes the same two values, but doesn't
 * depend on the switch.
 */
import type { CSSProperties } from 'react'
import { IkIcon, type IkIconName } from 'renderer/inspector-kit'
import './pattern.css'

type PatternFit = 'repeat' | 'single'

const layouts: readonly { readonly id: PatternFit; readonly label: string; readonly icon: IkIconName }[] = [
  { id: 'repeat', label: 'Repeat', icon: 'Collage' },
  { id: 'single', label: 'Single image', icon: 'Image' },
]

interface PatternLayoutSwitchProps {
  readonly name: string
  readonly value: PatternFit
  readonly disabled?: boolean
  readonly compact?: boolean
  readonly onChange: (value: PatternFit) => void
}

export function PatternLayoutSwitch({ name, value, disabled, compact, onChange }: PatternLayoutSwitchProps) {
  return (
    <div
      className={`style-segmented${compact ? ' is-compact' : ''}`}
      role="radiogroup"
      aria-label={`Layout of ${name}`}
    >
      {layouts.map(({ id, label, icon }) => (
        <label key={id} title={compact ? label : undefined}>
          <input
            type="radio"
            className="visually-hidden"
            aria-label={label}
            checked={id === value}
            disabled={disabled}
            onChange={() => onChange(id)}
          />
          {compact ? <IkIcon name={icon} /> : label}
        </label>
      ))}
    </div>
  )
}

/** The background that a texture or pattern makes. `size` is that of one tile. */
export function patternCss(address: string | undefined, fit: PatternFit | null, size?: string): CSSProperties {
  if (!address) return {}
  // Quoting keeps an address with spaces or brackets whole; a bare bracket would end the `url()`
  // early.
  const backgroundImage = `url(${JSON.stringify(address)})`
  if (fit === 'single') {
    return { backgroundImage, backgroundSize: 'cover', backgroundPosition: 'center', backgroundRepeat: 'no-repeat' }
  }
  // A fit of null is tiled too. An undefined or empty size adds no key, so the tile keeps its
  // natural size.
  return { backgroundImage, backgroundRepeat: 'repeat', ...(size && { backgroundSize: size }) }
}
