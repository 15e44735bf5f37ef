/*
 * Edits the surface of a pairing: its colour, corner radius, padding and line. Radius and line
 * width are kept in multiples of the body size but shown in pixels, so they are converted on the
 * way in and out; padding stays in body multiples throughout. Controls appear in stages: radius,
 * padding and line colour need a surface, and the line width needs a line. Edits name just the
 * changed field, nested as it is in the pairing.
 */
import { IkColorRow, IkRow, IkSection, IkStepper } from 'renderer/inspector-kit'
import { bodySize } from '../../document'
import type { PairingSectionProps } from './PairingInspector'

/** The card that a pairing may stand on. */
export function PairingSurface({ canvas, busy, pairing: { surface }, edit, onPick }: PairingSectionProps) {
  const size = bodySize(canvas)
  // With a body size of 16, a radius of 0.5 shows as 8, and the upper limit of 4 shows as 64.
  // Limits go through this too, so they follow the body size.
  const toPixels = (units: number) => Number((units * size).toFixed(2))
  // Four decimals are enough for a pixel value to survive the round trip: at body size 15, 5
  // pixels become 0.3333, which shows as 4.9995 rounded to 5.
  const toUnits = (pixels: number) => Number((pixels / size).toFixed(4))
  return (
    <IkSection title="Surface">
      <IkColorRow
        label="Surface"
        name="Surface"
        hex={surface?.color}
        disabled={busy}
        eyeGap={false}
        onOpen={() => onPick('surface')}
      />
      {surface && (
        <>
          <IkRow label="Radius">
            <IkStepper
              label="Surface radius"
              value={toPixels(surface.radius)}
              step={1}
              min={0}
              max={toPixels(4)}
              unit="px"
              disabled={busy}
              onCommit={(pixels) => edit({ surface: { radius: toUnits(pixels) } })}
            />
          </IkRow>
          <IkRow label="Padding">
            <IkStepper
              label="Surface padding"
              value={surface.padding}
              step={0.1}
              min={0}
              max={6}
              unit="× body"
              disabled={busy}
              onCommit={(padding) => edit({ surface: { padding } })}
            />
          </IkRow>
          <IkColorRow
            label="Line"
            name="Line"
            hex={surface.border?.color}
            disabled={busy}
            eyeGap={false}
            onOpen={() => onPick('border')}
          />
          {surface.border && (
            <IkRow label="Line width">
              <IkStepper
                label="Surface line width"
                value={toPixels(surface.border.width)}
                step={0.5}
                min={0.5}
                max={toPixels(0.5)}
                unit="px"
                disabled={busy}
                onCommit={(pixels) => edit({ surface: { border: { width: toUnits(pixels) } } })}
              />
            </IkRow>
          )}
        </>
      )}
    </IkSection>
  )
}
