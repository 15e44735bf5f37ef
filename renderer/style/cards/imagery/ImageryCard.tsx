/*
 * Renders the imagery of a style: its pictures with their roles, a description, words to show or
 * avoid, and signature shapes. Nothing is kept here but the drag state of `usePictureDrop`; each
 * control sends one small edit through `onEdit` and shows what the canvas then holds. Pictures are
 * added through `onAddImage` instead, from a button or by a drop on the card. The description,
 * tags and shapes appear as soon as there is imagery, even when it has no pictures yet.
 */
import type { CSSProperties } from 'react'
import type { Imagery, ImageryShape, StyleImage } from 'renderer/bridge'
import { IkField, IkIcon, IkRow, IkSelect, IkTextButton } from 'renderer/inspector-kit'
import { brandFileUrl, inkLogoUrl } from 'renderer/rules'
import { imageRoles, imageryHasGenerated, schemeColors, schemeVariables } from '../../document'
import { DeleteButton } from '../../inspectors/frame/DeleteButton'
import { GraphicsList } from '../../inspectors/graphics/GraphicsList'
import type { CardInputs } from '../CardInputs'
import { usePictureDrop } from '../usePictureDrop'
import { imageSourceLabel } from './imageSourceLabel'
import { TagList } from './TagList'
import './imagery-card.css'

interface ImageryCardProps extends CardInputs {
  /** Without a path the person is asked for a file. */
  readonly onAddImage: (path?: string) => void
}

/**
 * The ids are keys into `imagery` and are sent as `list` in the tag edits, so they must match the
 * fields there. `as const` keeps them as literal types, which the lookup needs.
 */
const tagLists = [
  { id: 'subjects', title: 'Subjects', hint: 'What the pictures show.' },
  { id: 'style', title: 'Image style', hint: 'How they look: camera, light, effect, treatment, framing.' },
] as const
/**
 * The second key of the lookup, as in `imagery.subjects.avoid`. The id also ends up in the
 * accessible label, here "Subjects to avoid".
 */
const sides = [
  { id: 'show', label: 'Show' },
  { id: 'avoid', label: 'Avoid' },
] as const

/** The pictures of a style, and in words what new ones should look like. */
export function ImageryCard({ onAddImage, ...inputs }: ImageryCardProps) {
  // `onAddImage` has been taken out of `inputs`, so the spreads below pass on just the common card
  // props.
  const { canvas, busy } = inputs
  const { isDragging, drops } = usePictureDrop(onAddImage)
  const imagery = canvas.imagery
  // Missing imagery counts as no pictures, so the count reads 0 and the large drop button takes
  // the place of the grid.
  const images = imagery?.images ?? []
  return (
    <div className={`style-imagery-card${isDragging ? ' is-dragging' : ''}`} {...drops}>
      <div className="style-card-toolbar ik">
        <span>
          Images <b className="style-count">{images.length}</b>
        </span>
        {images.length > 0 && (
          <IkTextButton icon="Plus" disabled={busy} onClick={() => onAddImage()}>
            Add image
          </IkTextButton>
        )}
      </div>
      {imagery && images.length > 0 ? (
        <div className="style-imagery-grid">
          {images.map((image, place) => (
            <ImageTile key={image.index} {...inputs} image={image} isFirst={place === 0} corners={imagery.corners} />
          ))}
        </div>
      ) : (
        <button
          type="button"
          className="style-logo-drop style-imagery-drop"
          disabled={busy}
          onClick={() => onAddImage()}
        >
          <IkIcon name="Upload" size={20} />
          <b>Drop images here</b>
          <span>Photos, illustrations, a moodboard: the pictures that show how the style looks.</span>
        </button>
      )}
      {imagery && (
        <>
          {imageryHasGenerated(imagery) && (
            <p className="style-generated">Generated images were created for this style, not found in a source.</p>
          )}
          <ImageryWords {...inputs} imagery={imagery} />
          {imagery.shapes.length > 0 && <SignatureShapes {...inputs} shapes={imagery.shapes} />}
        </>
      )}
      <p className="style-imagery-hint">Drop images here, or attach them or a folder and ask for them in the chat.</p>
    </div>
  )
}

interface ImageTileProps extends CardInputs {
  /**
   * Its `index` is what edits refer to, and it is the React key as well; the place in the grid
   * decides nothing but `isFirst`.
   */
  readonly image: StyleImage
  /**
   * The first tile gets a class of its own and is the only one to show its source.
   */
  readonly isFirst: boolean
  /**
   * Comes from the imagery as a whole, so all tiles share the same corners.
   */
  readonly corners: string | null | undefined
}

/**
 * A lookup by any other word gives undefined although the type says string; the tile then uses a
 * radius of 0. Null and undefined corners end there too.
 */
const cornerRadius: Readonly<Record<string, string>> = { rounded: '12px', circle: '50%' }
/**
 * A select option needs a string id, so "none" stands for a role of null. The tile translates in
 * both directions: null is shown as "none", and choosing "none" sends null.
 */
const roleOptions = [{ id: 'none', label: 'No role' }, ...imageRoles]

function ImageTile({ kitId, busy, onEdit, image, isFirst, corners }: ImageTileProps) {
  const { index, file, role, source } = image
  // People count from one while edits use the index: index 2 is labelled "Remove image 3" but
  // sends 2.
  const number = index + 1
  return (
    <figure className={`style-image-tile${isFirst ? ' is-first' : ''}`}>
      <img src={brandFileUrl(kitId, file)} alt="" style={{ borderRadius: cornerRadius[corners ?? ''] ?? 0 }} />
      <figcaption className="style-image-meta ik">
        <IkSelect
          label={`Role of image ${number}`}
          value={role ?? 'none'}
          options={roleOptions}
          disabled={busy}
          onChange={(next) =>
            onEdit({ op: 'imageryImage', index, role: next === 'none' ? null : (next as StyleImage['role']) })
          }
        />
        {isFirst && source && <small title={source}>{imageSourceLabel(source)}</small>}
        <DeleteButton
          label={`Remove image ${number}`}
          title="Remove"
          disabled={busy}
          onClick={() => onEdit({ op: 'imageryImageRemove', index })}
        />
      </figcaption>
    </figure>
  )
}

/**
 * Sends the change alone, not the whole list: added words go out as one array, since a text with
 * commas can hold several, and a removed one as an array of one. The description goes out as a
 * whole when the field commits it.
 */
function ImageryWords({ busy, onEdit, imagery }: CardInputs & { readonly imagery: Imagery }) {
  return (
    <>
      <div className="style-imagery-description ik">
        <span>Description</span>
        <IkField
          label="Description"
          value={imagery.description ?? ''}
          multiline
          maxLength={4000}
          disabled={busy}
          onCommit={(description) => onEdit({ op: 'imagery', description })}
        />
      </div>
      {tagLists.map(({ id: list, title, hint }) => (
        <section key={list} className="style-tag-group ik">
          <h3>
            {title} <span>{hint}</span>
          </h3>
          {sides.map(({ id: side, label }) => (
            <IkRow key={side} label={label}>
              <TagList
                label={`${title} to ${side}`}
                tags={imagery[list][side]}
                disabled={busy}
                onAdd={(add) => onEdit({ op: 'imageryTag', list, side, add })}
                onRemove={(tag) => onEdit({ op: 'imageryTag', list, side, remove: [tag] })}
              />
            </IkRow>
          ))}
        </section>
      ))}
    </>
  )
}

/**
 * Shapes come from two origins and are shown in two ways. Those of the imagery itself get plain
 * tiles with a remove button; those of origin "device" are references to graphics of the canvas
 * and go to `GraphicsList`, where they appear as those graphics.
 */
function SignatureShapes({ shapes, ...inputs }: CardInputs & { readonly shapes: readonly ImageryShape[] }) {
  const { kitId, canvas, scheme, busy, onEdit } = inputs
  // The `index` of these is the one that `imageryShapeRemove` takes, unlike that of the devices
  // below.
  const own = shapes.filter(({ origin }) => origin === 'imagery')
  // For a device `index` points into `canvas.graphics`, so the two kinds of index must not be
  // mixed. The set makes two shapes with the same graphic yield it once.
  const devices = new Set(shapes.filter(({ origin }) => origin === 'device').map(({ index }) => index))
  // Filtering the graphics keeps their canvas order, and a device without a matching graphic drops
  // out.
  const graphics = canvas.graphics.filter(({ index }) => devices.has(index))
  const address = (file: string) => {
    const plain = brandFileUrl(kitId, file)
    // An SVG inside an img element cannot inherit the page's text colour, so its address is built
    // with the foreground of the scheme. Other formats keep their plain address. The test ignores
    // case and looks at the end alone: "wave.SVG" matches, "wave.svg.png" does not.
    return /\.svg$/i.test(file) ? inkLogoUrl(plain, schemeColors(canvas, scheme).foreground) : plain
  }
  return (
    <section className="style-brand-shapes">
      <h3>Signature shapes</h3>
      {own.length > 0 && (
        <div className="style-graphics-grid">
          {own.map(({ index, name, files, kind, found, source }) => (
            <div key={`${index} ${name}`} className="style-graphic-tile">
              <div className="style-graphic-stage" style={schemeVariables(canvas, scheme) as CSSProperties}>
                {files[0] && <img src={address(files[0])} alt="" />}
              </div>
              <div className="style-graphic-meta">
                <h3>{name}</h3>
                <span title={source ?? undefined}>
                  {kind === 'pattern' ? 'Pattern' : 'Shape'}
                  {found !== null && ` · ${found}× in source`}
                </span>
              </div>
              <div className="style-graphic-settings">
                <DeleteButton
                  label={`Remove ${name}`}
                  title="Remove"
                  disabled={busy}
                  onClick={() => onEdit({ op: 'imageryShapeRemove', index })}
                />
              </div>
            </div>
          ))}
        </div>
      )}
      {graphics.length > 0 && <GraphicsList {...inputs} graphics={graphics} />}
    </section>
  )
}
