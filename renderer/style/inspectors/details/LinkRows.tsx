/*
 * Edits the link details of a text style: colour, underline and weight. A style may have no link
 * detail at all, so the controls fall back to "off" and "As the text" until something is set.
 * Offset and thickness show only while the underline is on.
 */
import { IkGroup, IkRow, IkSelect, IkStepper, IkSwitch } from 'renderer/inspector-kit'
import { distinctAscending, weightLabel } from '../../document'
import { useRelations } from '../../panel/relations'
import { PaintRow, PixelRow } from './detailRows'
import type { DetailRowsProps } from './TextDetailsInspector'

/** How links look in the text. */
export function LinkRows(props: DetailRowsProps) {
  const { canvas, style, busy, edit } = props
  const link = style.details?.link
  const unit = useRelations() ? '× text' : undefined
  // The link's present weight joins the usual four, so a weight of 300 still has its option in the
  // select.
  const weights = distinctAscending([400, 500, 600, 700, ...(link?.weight == null ? [] : [link.weight])])
  // A link that had nothing but its weight is no link detail without it.
  const withoutWeight = () => edit({ link: link?.color || link?.underline != null ? { weight: null } : null })
  // Switching the underline off stores false, not null, so the link detail stays. Going back to
  // "As the text" then clears only the weight, whereas a link with nothing but a weight of 600 is
  // removed as a whole.
  return (
    <IkGroup label="Link">
      <PaintRow {...props} label="Link color" name="Link" paints={link?.color} pick={{ part: 'link' }} />
      <IkRow label="Underline">
        <IkSwitch
          label="Link underline"
          checked={link?.underline === true}
          disabled={busy}
          onChange={(underline) => edit({ link: { underline } })}
        />
      </IkRow>
      {link?.underline && (
        <>
          <IkRow label="Offset">
            <IkStepper
              label="Link underline offset"
              value={link.offset ?? null}
              start={0.1}
              step={0.01}
              min={0}
              max={0.5}
              unit={unit}
              onCommit={(offset) => edit({ link: { offset } })}
            />
          </IkRow>
          <PixelRow
            canvas={canvas}
            label="Thickness"
            name="Link underline thickness"
            value={link.thickness ?? null}
            start={1}
            step={0.5}
            min={0.5}
            max={0.5}
            onCommit={(thickness) => edit({ link: { thickness } })}
          />
        </>
      )}
      <IkRow label="Link weight">
        <IkSelect
          label="Link weight"
          value={link?.weight == null ? 'text' : String(link.weight)}
          options={[
            { id: 'text', label: 'As the text' },
            ...weights.map((weight) => ({ id: String(weight), label: weightLabel(weight) })),
          ]}
          disabled={busy}
          onChange={(weight) => (weight === 'text' ? withoutWeight() : edit({ link: { weight: Number(weight) } }))}
        />
      </IkRow>
    </IkGroup>
  )
}
