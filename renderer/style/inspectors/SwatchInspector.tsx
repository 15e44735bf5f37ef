/*
 * Shows and edits one colour of the style, found by its id on the canvas at each render. The
 * value, name and role edits address the colour by ramp and step, while selecting and previewing
 * use its id. Below the name come the settings for each scheme: the role the colour plays there
 * and how its family is used. The closing lines tell where the colour was found and which schemes
 * were made on request.
 */
import { capitalized } from 'basics/words'
import { colorTiers, familyOfSwatch, schemeIds, schemeLabel, schemeRequested, schemeRoles } from '../document'
import { ColorPicker } from '../pickers/ColorPicker'
import { StyleSwatches } from '../pickers/StyleSwatches'
import { StyleField } from './frame/fields'
import type { InspectorInputs } from './frame/InspectorInputs'
import { StyleInspectorPanel } from './frame/StyleInspectorPanel'

/** One colour: its value, its name, and what it is used for. */
export function SwatchInspector({ id, ...inputs }: InspectorInputs & { readonly id: string }) {
  const { canvas, busy, onSelect, onEdit, onPreviewColor } = inputs
  // The id may match no swatch on the canvas, and then nothing is rendered.
  const swatch = canvas.swatches.find((candidate) => candidate.id === id)
  if (!swatch) return null
  // A colour picked in the ColorPicker is previewed under the id and written through ramp and
  // step. A null preview is passed on as null, not as a swatch with an empty colour.
  const { ramp, step, hex, name, roles, found, provisional } = swatch
  // These ids drive the role selects, the use selects and the notes at the end. A swatch without a
  // role on a scheme falls back to '', which matches the disabled "No role" option, so a role can
  // be changed here but not cleared.
  const schemes = schemeIds(canvas)
  return (
    <StyleInspectorPanel kind="Color" title={name} onDone={() => onSelect(null)}>
      <ColorPicker
        key={id}
        hex={hex}
        disabled={busy}
        onPreview={(next) => onPreviewColor(next === null ? null : { id, hex: next })}
        onCommit={(next) => onEdit({ op: 'colour', ramp, step, hex: next })}
      />
      <StyleSwatches
        swatches={canvas.swatches}
        isPressed={(other) => other.id === id}
        onPick={(other) => onSelect({ kind: 'swatch', id: other.id })}
      />
      <StyleField
        label="Name"
        value={name}
        disabled={busy}
        onCommit={(text) => onEdit({ op: 'colourName', ramp, step, name: text })}
      />
      {schemes.map((scheme) => (
        <label key={scheme} className="style-field">
          <span>Role on {schemeLabel(scheme)}</span>
          <select
            value={roles.find((role) => role.scheme === scheme)?.role ?? ''}
            disabled={busy}
            onChange={({ target }) =>
              onEdit({ op: 'role', scheme, role: target.value as (typeof schemeRoles)[number], ramp, step })
            }
          >
            <option value="" disabled>
              No role
            </option>
            {schemeRoles.map((role) => (
              <option key={role} value={role}>
                {capitalized(role)}
              </option>
            ))}
          </select>
        </label>
      ))}
      {schemes.map((scheme) => {
        // The edit below carries the family's id instead of ramp and step, so a new tier applies
        // to the family and not to this swatch alone. A scheme where the swatch belongs to no
        // family gets no select.
        const family = familyOfSwatch(canvas, scheme, id)
        if (!family) return null
        return (
          <label key={scheme} className="style-field">
            <span>Use on {schemeLabel(scheme)}</span>
            <select
              value={family.tier}
              disabled={busy}
              onChange={({ target }) =>
                onEdit({ op: 'colorUse', scheme, family: family.id, tier: target.value as typeof family.tier })
              }
            >
              {colorTiers.map((tier) => (
                <option key={tier.id} value={tier.id}>
                  {tier.name}: {tier.hint.toLowerCase()}
                </option>
              ))}
            </select>
          </label>
        )
      })}
      <p className="style-found">
        Found: {found ?? canvas.source ?? 'not recorded'}
        {provisional && ' · sampled, provisional'}
      </p>
      {schemes
        .filter((scheme) => schemeRequested(canvas, scheme))
        .map((scheme) => (
          <p key={scheme} className="style-found">
            {schemeLabel(scheme)} scheme: made on request, not from a source
          </p>
        ))}
    </StyleInspectorPanel>
  )
}
