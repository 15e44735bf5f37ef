/*
 * Shows a subpanel of style swatches for one colour of a pairing and turns the pick into a partial
 * pairing edit. The current colour is read from the pairing by part, and the edit that goes back
 * is nested the same way. Picks are sent as swatch ids, not hex values; the None button sends null
 * and closes the panel.
 */
import type { Pairing } from 'renderer/bridge'
import { IkSubpanel } from 'renderer/inspector-kit'
import { activeSwatches } from '../../document'
import { SwatchChoice } from '../frame/SwatchChoice'
import type { PairingFields, PairingPart, PairingSectionProps } from './PairingInspector'

interface PairingColorPickerProps extends PairingSectionProps {
  readonly part: PairingPart
  readonly onClose: () => void
}

const partTitles: Readonly<Record<PairingPart, string>> = { ground: 'Ground', surface: 'Surface', border: 'Line' }

/**
 * A line lives inside its surface, so without a surface its entry is undefined, which the caller
 * turns into an empty object.
 */
const partOf = ({ ground, surface }: Pairing, part: PairingPart) => ({ ground, surface, border: surface?.border })[part]

/**
 * Null stands at the level of the part it clears: clearing the line gives { surface: { border:
 * null } } and leaves the surface itself in place.
 */
function partEdit(part: PairingPart, color: string | null): PairingFields {
  if (part === 'ground') return { ground: color }
  if (part === 'surface') return { surface: color === null ? null : { ground: color } }
  return { surface: { border: color === null ? null : { color } } }
}

/** One of the style's colours for the ground, the surface or its line. */
export function PairingColorPicker({ canvas, busy, pairing, edit, part, onClose }: PairingColorPickerProps) {
  const { color, colorRef } = partOf(pairing, part) ?? {}
  return (
    <IkSubpanel title={partTitles[part]} onClose={onClose}>
      <SwatchChoice
        swatches={activeSwatches(canvas)}
        swatchId={colorRef}
        hex={color}
        disabled={busy}
        onPick={(swatch) => edit(partEdit(part, swatch.id))}
      >
        {color && (
          <button
            type="button"
            className="style-text-button"
            disabled={busy}
            onClick={() => {
              edit(partEdit(part, null))
              onClose()
            }}
          >
            None
          </button>
        )}
      </SwatchChoice>
    </IkSubpanel>
  )
}
