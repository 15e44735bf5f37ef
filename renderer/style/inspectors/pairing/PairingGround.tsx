/*
 * Shows the ground colour of a pairing, which opens the colour picker, and a choice of scheme when
 * the canvas has more than one. The id 'shown' exists in the select alone: a pairing without a
 * scheme displays it, and choosing it sends null, so it never reaches an edit as a scheme.
 */
import { IkColorRow, IkRow, IkSection, IkSelect } from 'renderer/inspector-kit'
import { schemeIds, schemeLabel } from '../../document'
import type { PairingSectionProps } from './PairingInspector'

/** What a pairing stands on, and in which scheme. */
export function PairingGround({ canvas, busy, pairing, edit, onPick }: PairingSectionProps) {
  const schemes = schemeIds(canvas)
  return (
    <IkSection title="Ground">
      <IkColorRow
        label="Ground"
        name="Ground"
        hex={pairing.ground?.color}
        disabled={busy}
        eyeGap={false}
        onOpen={() => onPick('ground')}
      />
      {schemes.length > 1 && (
        <IkRow label="Scheme">
          <IkSelect
            label="Scheme"
            value={pairing.scheme ?? 'shown'}
            options={[
              { id: 'shown', label: 'As shown' },
              ...schemes.map((scheme) => ({ id: scheme, label: schemeLabel(scheme) })),
            ]}
            disabled={busy}
            onChange={(scheme) => edit({ scheme: scheme === 'shown' ? null : scheme })}
          />
        </IkRow>
      )}
    </IkSection>
  )
}
