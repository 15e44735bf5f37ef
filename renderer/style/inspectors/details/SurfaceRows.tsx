/*
 * Shows the controls for the surface of a text role: its kind, and once it has one, its fill,
 * line, radius and padding. Values are read from the style's details, and each control sends an
 * edit with just the field that it changes. Colours are not chosen here; their rows hand a pick to
 * the parent.
 */
import { IkGroup, IkRow, IkSegmented, IkStepper } from 'renderer/inspector-kit'
import { useRelations } from '../../panel/relations'
import { defaultDetailColour, PaintRow, PixelRow } from './detailRows'
import type { DetailRowsProps } from './TextDetailsInspector'

/** The pill or the frame around the text. */
export function SurfaceRows(props: DetailRowsProps) {
  const { canvas, style, busy, edit } = props
  const surface = style.details?.surface
  // The unit is shown only when useRelations gives a truthy value; the padding numbers are the
  // same with or without it.
  const unit = useRelations() ? '× text' : undefined
  const isPill = surface?.kind === 'pill'
  // The second row has a blank visible label, so that both read as one "Padding" group, and the
  // steppers are told apart by name. The const assertion keeps axis as the literals "y" and "x",
  // with which surface.padding is indexed and the edit is keyed.
  const padding = [
    { axis: 'y', label: 'Padding', name: 'Surface padding, above and below' },
    { axis: 'x', label: '', name: 'Surface padding, at the sides' },
  ] as const
  // PixelRow takes min in pixels but max as a multiple of the body text. With a body size of 16,
  // the line width therefore runs from 0.5 px to 8 px, although both props are 0.5, and the radius
  // from 0 to 64 px. Only a pill gets a toggle for its line: off sends a null border, on sends the
  // default foreground colour. Choosing "None" as the kind sends a null surface.
  return (
    <IkGroup label="Surface">
      <IkRow label="Surface">
        <IkSegmented
          label="Surface kind"
          value={surface?.kind ?? 'none'}
          options={[
            { id: 'none', label: 'No surface', content: 'None' },
            { id: 'pill', label: 'Pill', content: 'Pill' },
            { id: 'outlined', label: 'Outlined', content: 'Outlined' },
          ]}
          disabled={busy}
          onChange={(kind) => edit({ surface: kind === 'none' ? null : { kind } })}
        />
      </IkRow>
      {surface && (
        <>
          {isPill && (
            <PaintRow {...props} label="Fill" name="Surface fill" paints={surface.fill} pick={{ part: 'fill' }} />
          )}
          <PaintRow
            {...props}
            label="Line"
            name="Surface line"
            paints={surface.border}
            pick={{ part: 'border' }}
            enabled={!!surface.border}
            onToggle={
              isPill
                ? (on) => edit({ surface: { border: on ? defaultDetailColour(canvas, 'foreground') : null } })
                : undefined
            }
          />
          {surface.border && (
            <PixelRow
              canvas={canvas}
              label="Line width"
              name="Surface line width"
              value={surface.borderWidth}
              step={0.5}
              min={0.5}
              max={0.5}
              onCommit={(borderWidth) => edit({ surface: { borderWidth } })}
            />
          )}
          <PixelRow
            canvas={canvas}
            label="Radius"
            name="Surface radius"
            value={surface.radius}
            step={1}
            min={0}
            max={4}
            onCommit={(radius) => edit({ surface: { radius } })}
          />
          {padding.map(({ axis, label, name }) => (
            <IkRow key={axis} label={label}>
              <IkStepper
                label={name}
                value={surface.padding[axis]}
                step={0.05}
                min={0}
                max={3}
                unit={unit}
                onCommit={(value) => edit({ surface: { padding: { [axis]: value } } })}
              />
            </IkRow>
          ))}
        </>
      )}
    </IkGroup>
  )
}
