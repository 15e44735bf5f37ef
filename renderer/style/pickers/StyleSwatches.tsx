/*
 * Draws two sets of colour buttons that differ in what a click hands back. A style swatch goes to
 * the caller whole, while a scheme colour goes as its role name, so that the text can follow the
 * scheme instead of holding a hex. Neither set keeps state: the caller says what is pressed.
 */
import type { StyleDocument, Swatch } from 'renderer/bridge'
import { swatchEdge } from '../canvas/swatchEdge'
import { textColorRoleLabel } from '../document'
import './picker.css'

interface StyleSwatchesProps {
  readonly swatches: readonly Swatch[]
  /**
   * Asked for each swatch, so the caller decides what counts as the chosen colour, and several
   * buttons may show as pressed.
   */
  readonly isPressed: (swatch: Swatch) => boolean
  readonly disabled?: boolean
  readonly onPick: (swatch: Swatch) => void
}

/** The style's own colours to choose from. */
export function StyleSwatches({ swatches, isPressed, disabled, onPick }: StyleSwatchesProps) {
  return (
    <fieldset className="style-picker-swatches" aria-label="Style colors">
      {swatches.map((swatch) => {
        const label = `${swatch.name} ${swatch.hex.toUpperCase()}`
        return (
          <button
            key={swatch.id}
            type="button"
            aria-label={label}
            aria-pressed={isPressed(swatch)}
            title={label}
            data-edge={swatchEdge(swatch.hex)}
            disabled={disabled}
            style={{ background: swatch.hex }}
            onClick={() => onPick(swatch)}
          />
        )
      })}
    </fieldset>
  )
}

const followedRoles = ['foreground', 'muted', 'accent'] as const

interface SchemeSwatchesProps {
  readonly canvas: StyleDocument
  readonly scheme: string
  /**
   * A role name; null, undefined or a role that has no button leaves them all unpressed.
   */
  readonly pressed: string | null | undefined
  readonly disabled: boolean
  readonly onPick: (role: string) => void
}

/** What a text may follow: the colours that the scheme states for its roles. */
export function SchemeSwatches({ canvas, scheme, pressed, disabled, onPick }: SchemeSwatchesProps) {
  // An unknown scheme id ends in an empty record, so no role finds a colour and nothing is drawn.
  const colors = canvas.schemes.find(({ id }) => id === scheme)?.colors ?? {}
  // Roles without a colour fall out and the rest keep the order of `followedRoles`: a scheme with
  // only accent and foreground gives two buttons, foreground first.
  const roles = followedRoles.flatMap((role) => {
    const hex = colors[role]
    return hex ? [{ role, hex }] : []
  })
  if (!roles.length) return null
  return (
    <fieldset className="style-picker-swatches" aria-label="Scheme colors">
      {roles.map(({ role, hex }) => {
        const label = textColorRoleLabel(role)
        return (
          <button
            key={role}
            type="button"
            aria-label={`${label}, the scheme's ${role} color ${hex.toUpperCase()}`}
            aria-pressed={pressed === role}
            title={`${label}: follows the scheme`}
            data-edge={swatchEdge(hex)}
            disabled={disabled}
            style={{ background: hex }}
            onClick={() => onPick(role)}
          />
        )
      })}
    </fieldset>
  )
}
