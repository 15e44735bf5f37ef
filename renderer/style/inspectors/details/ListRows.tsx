/*
 * Edits the list details of a text style, starting with the marker. Colour, indent and item space
 * appear only once the style has a list detail, which committing a marker asks for. Each control
 * sends just its own field.
 */
import { IkField, IkGroup, IkRow, IkStepper } from 'renderer/inspector-kit'
import { useRelations } from '../../panel/relations'
import { PaintRow } from './detailRows'
import type { DetailRowsProps } from './TextDetailsInspector'

/** What marks the items of a list, and where they stand. */
export function ListRows(props: DetailRowsProps) {
  const { style, busy, edit } = props
  // Without an indent or gap of its own, a list shows 1.2 and 0.4 in the steppers. These are
  // display values and are not written to the style until the user commits one.
  const list = style.details?.list
  const unit = useRelations() ? '× body' : undefined
  return (
    <IkGroup label="List">
      <IkRow label="List marker">
        <IkField
          label="List marker"
          value={list?.marker ?? ''}
          placeholder="None"
          allowEmpty
          disabled={busy}
          onCommit={(marker) => edit({ list: { marker } })}
        />
      </IkRow>
      {list && (
        <>
          <PaintRow {...props} label="Marker color" name="Marker" paints={list.color} pick={{ part: 'list' }} />
          <IkRow label="Indent">
            <IkStepper
              label="List indent"
              value={list.indent ?? 1.2}
              step={0.1}
              min={0}
              max={4}
              unit={unit}
              onCommit={(indent) => edit({ list: { indent } })}
            />
          </IkRow>
          <IkRow label="Item space">
            <IkStepper
              label="List item space"
              value={list.gap ?? 0.4}
              step={0.05}
              min={0}
              max={3}
              unit={unit}
              onCommit={(gap) => edit({ list: { gap } })}
            />
          </IkRow>
        </>
      )}
    </IkGroup>
  )
}
