/*
 * Shows one image of the style's imagery, lets its role be changed or the image be removed, and
 * tells where it was found. Everything shown is read from the canvas, and changes leave only as
 * edits that name the image by its index. The select can't hold null, so no role is the empty
 * string there and becomes null again in the edit.
 */
import type { StyleImage } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { imageRoles } from '../document'
import { DeleteButton } from './frame/DeleteButton'
import type { InspectorInputs } from './frame/InspectorInputs'
import { StyleInspectorPanel } from './frame/StyleInspectorPanel'

export function ImageInspector({ index, ...inputs }: InspectorInputs & { readonly index: number }) {
  const { kitId, canvas, busy, onSelect, onEdit } = inputs
  // A style may have no imagery at all, which ends in the same empty panel as an unknown index.
  // The title counts from 1, so index 0 reads "Image 1".
  const image = canvas.imagery?.images.find((candidate) => candidate.index === index)
  if (!image) return null
  return (
    <StyleInspectorPanel kind="Image" title={`Image ${index + 1}`} onDone={() => onSelect(null)}>
      <img className="style-image-preview" src={brandFileUrl(kitId, image.file)} alt="" />
      {image.generated && (
        <p className="style-inspector-note">
          <span className="style-generated-chip">Generated</span> Made in this conversation, not found in a source.
        </p>
      )}
      <label className="style-field">
        <span>Role</span>
        <select
          value={image.role ?? ''}
          disabled={busy}
          onChange={({ target }) =>
            onEdit({ op: 'imageryImage', index, role: (target.value || null) as StyleImage['role'] })
          }
        >
          <option value="">No role</option>
          {imageRoles.map(({ id, label }) => (
            <option key={id} value={id}>
              {label}
            </option>
          ))}
        </select>
      </label>
      <p className="style-found">Found: {foundWhere(image)}</p>
      <DeleteButton
        className="style-remove"
        disabled={busy}
        onClick={() => {
          // Both calls use the same index: the edit names the image, then the selection lets go of
          // it.
          onEdit({ op: 'imageryImageRemove', index })
          onSelect(null)
        }}
      >
        Remove image
      </DeleteButton>
    </StyleInspectorPanel>
  )
}

/**
 * Parts that are missing drop out together with their separator. The size needs both width and
 * height, while an area of 0 still counts and reads "0%"; 0.256 reads "26%".
 */
const foundWhere = ({ source, width, height, area }: StyleImage): string =>
  [
    source,
    width && height && `${width} × ${height} px`,
    area != null && `${Math.round(area * 100)}% of the first screens`,
  ]
    .filter(Boolean)
    .join(' · ')
