/*
 * Draws the controls for one effect and turns each choice into an edit of that effect.
 * `EffectEditor` finds the effect by index and role, picks the rows for its kind and gives them
 * all the same props, with an `edit` that already knows its target. Nothing is held in state here:
 * the rows read the document, so a control shows a new value when the changed document comes back.
 * Colours are chosen elsewhere, and the rows only ask for that through `onPick`. Marker sizes are
 * the one thing that is also previewed while dragged.
 */
import type { CSSProperties, ReactNode } from 'react'
import type { EffectFields, EffectKind, StyleDocument, StyleEdit, StyleEffect } from 'renderer/bridge'
import { IkColorRow, IkRow, IkSelect, IkSlider, IkStepper } from 'renderer/inspector-kit'
import { brandFileUrl } from 'renderer/rules'
import { type EffectReference, effectKindTitle, effectOf, highlightKinds, textEffectKinds } from '../document/effects'
import { effectEdit, newEffectDefaults, weightEffectOptions } from '../edits/effectEdits'
import { type EffectPick, tonesIn, twoColorIds } from './effectColours'
import { weightLabel } from './weightNames'
import './effect-editor.css'

export interface HighlightPreview extends EffectReference {
  /**
   * The whole size, with the fields that aren't being dragged as well.
   */
  readonly size: NonNullable<StyleEffect['size']>
}

interface EffectEditorProps extends EffectReference {
  readonly kitId: string
  readonly canvas: StyleDocument
  /**
   * The scheme in which the effect's colours are read, and for which a new kind gets its defaults.
   */
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
  /**
   * Optional: without it the marker's sliders still commit, but nothing is shown on the way.
   */
  readonly onPreviewHighlight?: (preview: HighlightPreview | null) => void
  /** Opens the choice of a colour. */
  readonly onPick: (pick: EffectPick) => void
}

/** What the rows of one kind of effect read and send. */
interface EffectRowsProps extends EffectEditorProps {
  readonly effect: StyleEffect
  /**
   * Takes only the fields to change; index and role are already bound to it.
   */
  readonly edit: (fields: EffectFields) => void
}

/**
 * A kind without an entry has no rows of its own and shows just the shared ones below. The rows
 * are function declarations further down and are hoisted; as arrow constants they wouldn't exist
 * yet when this object is built.
 */
const rowsOfKind: Readonly<Partial<Record<EffectKind, (props: EffectRowsProps) => ReactNode>>> = {
  twoTone: TwoToneRows,
  marker: MarkerRows,
  weight: WeightRow,
  gradient: GradientRows,
}

/** Edits one effect of a text role, or with no role a highlight of the style. */
export function EffectEditor(props: EffectEditorProps) {
  const { canvas, scheme, busy, onEdit, onPick, index, role } = props
  const effect = effectOf(canvas, { index, role })
  // Index and role may point to an effect that the document doesn't have, and then nothing is
  // drawn.
  if (!effect) return null
  const edit = (fields: EffectFields) => onEdit(effectEdit({ index, role }, fields))
  const Rows = rowsOfKind[effect.kind]
  const rows: EffectRowsProps = { ...props, effect, edit }
  // A highlight and a text role offer different kinds, and a missing role is what marks a
  // highlight.
  const kinds = role === undefined ? highlightKinds : textEffectKinds
  // A font effect can't be turned into another kind here: its select holds a single entry, with
  // the family's name if there is one, and is disabled.
  const isFont = effect.kind === 'font'
  // These share the single colour row. The two-tone and gradient rows bring their own colours.
  const hasOneColor = ['color', 'marker', 'underline', 'outline'].includes(effect.kind)
  // With two or more stops there is no single hex to show, so the row says "Gradient" in place of
  // a colour.
  const isGradient = (effect.stops?.length ?? 0) > 1
  return (
    <>
      <IkRow label="Kind">
        <IkSelect
          label="Kind"
          value={effect.kind}
          options={
            isFont
              ? [{ id: 'font', label: ['Font', effect.family].filter(Boolean).join(' · ') }]
              : kinds.map((id) => ({ id, label: effectKindTitle(id) }))
          }
          disabled={busy || isFont}
          onChange={(kind) => edit(newEffectDefaults(canvas, effect, kind, scheme))}
        />
      </IkRow>
      {Rows && <Rows {...rows} />}
      {hasOneColor && (
        <IkColorRow
          label="Color"
          name="Effect"
          hex={isGradient ? null : effect.color}
          placeholder={isGradient ? 'Gradient' : isLine(effect) ? 'Text color' : 'No color'}
          disabled={busy}
          eyeGap={false}
          onOpen={() => onPick('color')}
        />
      )}
      {isLine(effect) && <LineRows {...rows} />}
    </>
  )
}

/**
 * Both are drawn as a line. They share `LineRows`, and without a colour of their own their row
 * says "Text color".
 */
const isLine = ({ kind }: StyleEffect) => kind === 'underline' || kind === 'outline'

function TwoToneRows({ effect, scheme, busy, edit, onPick }: EffectRowsProps) {
  // There may be no tones for this scheme; both rows then say "Text color".
  const tones = tonesIn(effect, scheme)
  // `split` is either a word, such as 'sentence', or a number for the share. Choosing "Share"
  // starts at 0.5, which makes the stepper appear at 50 %; one step up commits 0.55. A missing
  // split shows as 'sentence'.
  const share = typeof effect.split === 'number' ? effect.split : null
  return (
    <>
      <IkColorRow
        label="Opening"
        name="Opening"
        hex={tones?.lead}
        placeholder="Text color"
        disabled={busy}
        eyeGap={false}
        onOpen={() => onPick('lead')}
      />
      <IkColorRow
        label="Continuation"
        name="Continuation"
        hex={tones?.rest}
        placeholder="Text color"
        disabled={busy}
        eyeGap={false}
        onOpen={() => onPick('rest')}
      />
      <IkRow label="Split">
        <IkSelect
          label="Split"
          value={typeof effect.split === 'number' ? 'share' : (effect.split ?? 'sentence')}
          options={[
            { id: 'sentence', label: 'After the first sentence' },
            { id: 'phrase', label: 'After the first phrase' },
            { id: 'share', label: 'Share' },
          ]}
          disabled={busy}
          onChange={(split) => edit({ split: split === 'share' ? 0.5 : split })}
        />
      </IkRow>
      {share !== null && (
        <IkRow label="Share">
          <IkStepper
            label="Share"
            value={Math.round(share * 100)}
            step={5}
            min={5}
            max={95}
            decimals={0}
            unit="%"
            disabled={busy}
            onCommit={(percent) => edit({ split: percent / 100 })}
          />
        </IkRow>
      )}
    </>
  )
}

/**
 * The bounds are in percent, while the size holds shares: a height of 1.2 shows as 120, and the
 * slider's end of 160 is stored as 1.6. Width and offset may go below zero.
 */
const markerSizes = [
  { field: 'height', label: 'Height', min: 20, max: 160 },
  { field: 'width', label: 'Width', min: -10, max: 60 },
  { field: 'offset', label: 'Offset', min: -30, max: 30 },
] as const

function MarkerRows({ canvas, effect, busy, edit, index, role, onPreviewHighlight }: EffectRowsProps) {
  const { size, strokeFile, strokeName } = effect
  // Sends the size as it would be with one field changed. With a stored height of 1, dragging to
  // 120 % previews 1.2 with the other fields kept, and dragging back to 100 % sends null, which
  // ends the preview. The commit differs: it sends just the one field.
  const preview = (field: (typeof markerSizes)[number]['field'], share: number) => {
    // The sliders only show when there is a size; the check also tells the type so within this
    // function.
    if (!size) return
    const next = { ...size, [field]: share }
    onPreviewHighlight?.(next[field] === size[field] ? null : { index, role, size: next })
  }
  return (
    <>
      <IkRow label="Stroke">
        <div className="ik-tiles style-stroke-tiles" role="radiogroup" aria-label="Stroke">
          {canvas.strokes.map(({ id, label, width, height, path }) => (
            <Tile
              key={id}
              label={label}
              checked={effect.stroke === id}
              disabled={busy}
              onPick={() => edit({ stroke: id })}
            >
              <svg viewBox={`0 0 ${width} ${height}`} preserveAspectRatio="none" aria-hidden="true">
                <path d={path} fill={effect.color ?? effect.stops?.[0] ?? 'currentColor'} />
              </svg>
            </Tile>
          ))}
        </div>
      </IkRow>
      {strokeFile && <p className="style-note">Custom mark: {strokeName ?? strokeFile.split('/').at(-1)}</p>}
      {size &&
        markerSizes.map(({ field, label, min, max }) => (
          <IkRow key={field} label={label}>
            <IkSlider
              label={label}
              value={Math.round(size[field] * 100)}
              min={min}
              max={max}
              unit="%"
              disabled={busy}
              onPreview={(percent) => preview(field, percent / 100)}
              onCommit={(percent) => edit({ size: { [field]: percent / 100 } })}
            />
          </IkRow>
        ))}
    </>
  )
}

/**
 * The select works with text, so a weight of 700 goes in as '700' and is turned back into a number
 * for the edit. The loose comparison with null covers a missing weight too, which shows as "Not
 * set". Each option is drawn in its own weight.
 */
function WeightRow({ canvas, effect, busy, edit }: EffectRowsProps) {
  return (
    <IkRow label="Weight">
      <IkSelect
        label="Effect weight"
        value={effect.weight == null ? null : String(effect.weight)}
        options={weightEffectOptions(canvas, effect).options.map((weight) => ({
          id: String(weight),
          label: weightLabel(weight),
          style: { fontWeight: weight },
        }))}
        placeholder="Not set"
        disabled={busy}
        onChange={(weight) => edit({ weight: Number(weight) })}
      />
    </IkRow>
  )
}

/**
 * An effect either names a gradient of the style or has two colours of its own. A tile for each
 * named gradient comes first, then one for the two colours. The rows for the colours and the angle
 * show only in the second case.
 */
function GradientRows({ canvas, effect, scheme, busy, edit, onPick }: EffectRowsProps) {
  // Graphics of other kinds and gradients with fewer than two stops get no tile.
  const gradients = canvas.graphics.filter(({ kind, stops }) => kind === 'gradient' && (stops?.length ?? 0) >= 2)
  // Stays undefined when the effect names no gradient or one that isn't in the list. The "Two
  // colors" tile is then the checked one.
  const named = gradients.find(({ name }) => name === effect.gradient)
  // Ids of swatches, not hex values, and they are sent as they are in the edit's `stops`. Without
  // a pair the tile is disabled and its rows are left out.
  const pair = twoColorIds(canvas, effect, scheme)
  // Looks the swatch up in the present document, so a change to the swatch shows in the tile and
  // rows. An unknown id gives undefined.
  const hexOf = (swatchId: string) => canvas.swatches.find(({ id }) => id === swatchId)?.hex
  // A missing angle counts as 90 degrees, which runs from left to right, the same default as in
  // the stepper and the edit. An angle of 0 is kept, since `??` only replaces null and undefined.
  const paint = (angle: number | null | undefined, stops: readonly (string | undefined)[]): CSSProperties => ({
    background: `linear-gradient(${angle ?? 90}deg, ${stops.join(', ')})`,
  })
  return (
    <>
      <IkRow label="Gradient">
        <div className="ik-tiles" role="radiogroup" aria-label="Gradient">
          {gradients.map(({ name, angle, stops }) => (
            <Tile
              key={name}
              label={name}
              checked={effect.gradient === name}
              disabled={busy}
              onPick={() => edit({ gradient: name })}
            >
              <span style={paint(angle, stops ?? [])} />
            </Tile>
          ))}
          <Tile
            label="Two colors"
            checked={!named}
            disabled={busy || !pair}
            onPick={() => pair && edit({ stops: pair, angle: effect.angle ?? 90 })}
          >
            <span style={pair && paint(effect.angle, pair.map(hexOf))} />
          </Tile>
        </div>
      </IkRow>
      {!named && pair && (
        <>
          {(['from', 'to'] as const).map((pick, position) => (
            <IkColorRow
              key={pick}
              label={pick === 'from' ? 'From' : 'To'}
              name={pick === 'from' ? 'From' : 'To'}
              hex={hexOf(pair[position]!)}
              disabled={busy}
              eyeGap={false}
              onOpen={() => onPick(pick)}
            />
          ))}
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

/**
 * The id is the label in lower case, so 'Wavy' is sent as 'wavy'. A new label has to give a style
 * name that the edit accepts.
 */
const lineStyles = ['Solid', 'Wavy', 'Dotted', 'Dashed', 'Double', 'Bar'].map((label) => ({
  id: label.toLowerCase(),
  label,
}))

/**
 * Rows for underline and outline. The outline has just the width; the line's style and the picture
 * of a drawn stroke belong to the underline.
 */
function LineRows({ kitId, effect, busy, edit }: EffectRowsProps) {
  // A drawn stroke goes before the decoration's style in the select, as an extra entry that is
  // there only while the effect has the file. Choosing that entry again sends no edit.
  const { decoration, strokeFile, kind } = effect
  // The list has no 'svg' entry, so that style shows as 'wavy'. Without a style the line counts as
  // solid.
  const style = decoration?.style === 'svg' ? 'wavy' : (decoration?.style ?? 'solid')
  // Only a thickness in em can be shown: '0.05em' gives 0.05, while '2px' or none gives undefined
  // and leaves the stepper empty. What is committed is the bare number, without the unit.
  const thickness = /^([\d.]+)em$/.exec(decoration?.thickness ?? '')?.[1]
  // Both kinds store this in `decoration.thickness`; only the word differs.
  const label = kind === 'underline' ? 'Thickness' : 'Width'
  return (
    <>
      {kind === 'underline' && (
        <IkRow label="Line">
          <IkSelect
            label="Line"
            value={strokeFile ? 'stroke' : style}
            options={[...(strokeFile ? [{ id: 'stroke', label: 'Drawn stroke' }] : []), ...lineStyles]}
            disabled={busy}
            onChange={(next) => next !== 'stroke' && edit({ decoration: { style: next } })}
          />
        </IkRow>
      )}
      {kind === 'underline' && strokeFile && (
        <img className="style-effect-stroke" src={brandFileUrl(kitId, strokeFile)} alt="The drawn stroke" />
      )}
      <IkRow label={label}>
        <IkStepper
          label={label}
          value={thickness === undefined ? null : Number(thickness)}
          start={0.05}
          step={0.01}
          min={0.01}
          max={1}
          unit="em"
          disabled={busy}
          onCommit={(next) => edit({ decoration: { thickness: next } })}
        />
      </IkRow>
    </>
  )
}

interface TileProps {
  /**
   * The tile's content is only a drawing, so this is its name for screen readers and its tooltip.
   */
  readonly label: string
  /**
   * Comes from the effect in the document, so at most the tile that matches it is marked.
   */
  readonly checked: boolean
  readonly disabled: boolean
  readonly onPick: () => void
  readonly children: ReactNode
}

/**
 * Holds no state of its own. A press only calls `onPick`, and the mark moves when the changed
 * effect comes back through `checked`. The `radio` role needs the `radiogroup` that the callers
 * put around the tiles.
 */
function Tile({ label, checked, disabled, onPick, children }: TileProps) {
  return (
    // biome-ignore lint/a11y/useSemanticElements: a tile shows what it does, which a radio input can't
    <button
      type="button"
      role="radio"
      className="ik-button"
      aria-checked={checked}
      aria-label={label}
      title={label}
      disabled={disabled}
      onClick={onPick}
    >
      {children}
    </button>
  )
}
