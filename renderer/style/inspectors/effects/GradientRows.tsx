/*
 * Offers the canvas's gradients as tiles, plus one tile for a gradient between two swatches. A
 * named gradient is stored by name; the two-colour one is stored as stops and an angle, and only
 * it shows rows for its ends and angle. The ends open the colour choice through onPick instead of
 * changing anything here.
 */
import type { CSSProperties } from 'react'
import { IkColorRow, IkRow, IkStepper } from 'renderer/inspector-kit'
import type { EffectRowsProps } from './EffectEditor'
import { EffectTile } from './EffectTile'
import { type EffectPick, twoColorIds } from './effectColors'

/** One of the style's gradients, or one between two of its colours. */
export function GradientRows({ canvas, effect, scheme, busy, edit, onPick }: EffectRowsProps) {
  // Graphics of other kinds, and gradients with fewer than two stops, are left out, since there is
  // nothing to blend between.
  const gradients = canvas.graphics.filter(({ kind, stops }) => kind === 'gradient' && (stops?.length ?? 0) >= 2)
  // A name that matches none of the listed gradients counts as no name, so "Two colors" is then
  // checked and its rows appear.
  const named = gradients.find(({ name }) => name === effect.gradient)
  // Holds swatch ids, which are sent as stops just as they are; hexOf turns them into hexes for
  // drawing. It can be undefined, and the two-colour tile is then disabled.
  const pair = twoColorIds(canvas, effect, scheme)
  const hexOf = (swatchId: string) => canvas.swatches.find(({ id }) => id === swatchId)?.hex
  // An angle of 45 with #fff and #000 gives linear-gradient(45deg, #fff, #000). A missing angle is
  // drawn at 90, the same value that the stepper shows, while an angle of 0 is kept.
  const paint = (angle: number | null | undefined, stops: readonly (string | undefined)[]): CSSProperties => ({
    background: `linear-gradient(${angle ?? 90}deg, ${stops.join(', ')})`,
  })
  const end = (pick: EffectPick, label: string, swatchId: string) => (
    <IkColorRow
      label={label}
      name={label}
      hex={hexOf(swatchId)}
      disabled={busy}
      eyeGap={false}
      onOpen={() => onPick(pick)}
    />
  )
  return (
    <>
      <IkRow label="Gradient">
        <div className="ik-tiles" role="radiogroup" aria-label="Gradient">
          {gradients.map(({ name, angle, stops }) => (
            <EffectTile
              key={name}
              label={name}
              checked={effect.gradient === name}
              disabled={busy}
              onPick={() => edit({ gradient: name })}
            >
              <span style={paint(angle, stops ?? [])} />
            </EffectTile>
          ))}
          <EffectTile
            label="Two colors"
            checked={!named}
            disabled={busy || !pair}
            onPick={() => pair && edit({ stops: pair, angle: effect.angle ?? 90 })}
          >
            <span style={pair && paint(effect.angle, pair.map(hexOf))} />
          </EffectTile>
        </div>
      </IkRow>
      {!named && pair && (
        <>
          {end('from', 'From', pair[0])}
          {end('to', 'To', pair[1])}
          <IkRow label="Angle">
            <IkStepper
              label="Angle"
              value={effect.angle ?? 90}
              step={5}
              min={0}
              max={360}
              unit="°"
              disabled={busy}
              onCommit={(angle) => edit({ angle })}
            />
          </IkRow>
        </>
      )}
    </>
  )
}
