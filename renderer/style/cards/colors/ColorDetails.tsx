/*
 * Shows the selected colour family with fields for its name, value, use and note, and sends each
 * change as an edit of its own. Name and value belong to the ramp and hold for every scheme, while
 * use and note are sent for the current scheme. What is shown and changed as the value is the
 * family's key swatch, not all of its shades.
 */
import type { ColorFamily, StyleEdit } from 'renderer/bridge'
import { IkField, IkGroup, IkRow, IkSelect, IkTag } from 'renderer/inspector-kit'
import { swatchEdge } from '../../canvas/swatchEdge'
import { colorTiers } from '../../document'
import { DeleteButton } from '../../inspectors/frame/DeleteButton'
import { semanticRoleLabel } from '../../inspectors/graphics/graphicLook'
import { normaliseHex } from '../../pickers/colors'
import type { CardInputs } from '../CardInputs'

const tierOptions = colorTiers.map(({ id, name }) => ({ id, label: name }))

/** What can be said and changed about one colour family. */
export function ColorDetails({ canvas, scheme, busy, onEdit, family }: CardInputs & { readonly family: ColorFamily }) {
  const swatch = canvas.swatches.find(({ id }) => id === family.key)
  // A family whose key has no swatch on the canvas has nothing to show or edit.
  if (!swatch) return null
  const { ramp, step, hex } = swatch
  const { tier, note } = family
  // Sends just the fields that are given, so a new tier goes out without the note, and the note
  // without the tier. An emptied note is sent as null.
  const use = (fields: Partial<Extract<StyleEdit, { readonly op: 'colorUse' }>>) =>
    onEdit({ op: 'colorUse', scheme, family: family.id, ...fields })
  const own = canvas.swatches.filter(({ id }) => family.colors.includes(id))
  const roles = own.flatMap(({ semanticRoles }) => semanticRoles.filter((entry) => entry.scheme === scheme))
  // Several shades can have roles with the same label. Each label is shown once, and has to be
  // unique as it is also the key of its tag.
  const labels = [...new Set(roles.map(({ role }) => semanticRoleLabel(role)))]
  // Removal is offered when the key swatch has no roles in any scheme, though the tags above list
  // those of the current scheme from all shades. It takes away that one swatch, hence the other
  // wording when the family has more. A value that normaliseHex can't read is sent as it was
  // typed.
  return (
    <div className="style-colors-detail ik">
      <span className="style-colors-big" style={{ background: hex }} data-edge={swatchEdge(hex)} />
      <div className="style-colors-fields">
        <IkRow label="Name">
          <IkField
            label="Name"
            value={family.rampName || family.name}
            disabled={busy}
            onCommit={(name) => onEdit({ op: 'colourName', ramp, step: '', name })}
          />
        </IkRow>
        <IkRow label="Value">
          <IkField
            label="Value"
            value={hex}
            disabled={busy}
            onCommit={(next) => onEdit({ op: 'colour', ramp, step, hex: normaliseHex(next) ?? next })}
          />
        </IkRow>
        <IkRow label="Use">
          <IkSelect
            label="Use"
            value={tier}
            options={tierOptions}
            disabled={busy}
            onChange={(next) => use({ tier: next })}
          />
        </IkRow>
        <IkRow label="Note">
          <IkField
            label="Note"
            value={note ?? ''}
            placeholder={tier === 'available' ? 'When to use it' : family.roleNote || 'What it is for'}
            allowEmpty
            maxLength={1000}
            disabled={busy}
            onCommit={(text) => use({ note: text || null })}
          />
        </IkRow>
        {labels.length > 0 && (
          <IkRow label="Roles">
            <IkGroup label="Roles">
              <span className="style-chips">
                {labels.map((label) => (
                  <IkTag key={label}>{label}</IkTag>
                ))}
              </span>
            </IkGroup>
          </IkRow>
        )}
      </div>
      <small>
        {tier === 'available' && 'An available color is used only when you ask for it or its note applies. '}
        Roles are set in the inspector.
      </small>
      {!swatch.roles.length && !swatch.semanticRoles.length && (
        <DeleteButton disabled={busy} onClick={() => onEdit({ op: 'colorRemove', ramp, step })}>
          {family.colors.length > 1 ? 'Remove this shade' : 'Remove color'}
        </DeleteButton>
      )}
    </div>
  )
}
