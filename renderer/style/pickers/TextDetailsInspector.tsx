/*
 * Shows the details of one text style in groups and turns each change into a `textDetail` edit.
 * `detailSections` decides which groups appear; each gets the parent's props and an `edit` that
 * already knows the role, so it states only what changed. Choosing a colour takes another way:
 * PaintRow calls `onPick` and leaves the choice to the caller. The values shown come from the
 * style itself, and only RunRows holds typed text for a while. Lengths shown in pixels pass
 * through PixelRow, which converts them to and from multiples of the body text.
 */
import type { PaintMap, StyleDocument, StyleEdit, TextDetailEdit, TextStyle } from 'renderer/bridge'
import {
  IkAddField,
  IkColorRow,
  IkField,
  IkGroup,
  IkRow,
  IkSection,
  IkSegmented,
  IkSelect,
  IkStepper,
  IkSwitch,
  useTypedEntry,
} from 'renderer/inspector-kit'
import { distinctAscending } from '../document/fontWeights'
import { activeSwatches } from '../document/schemes'
import { bodySize, shortNumber } from '../document/textRoles'
import { useRelations } from '../panel/relations'
import { detailSections } from './detailSections'
import { type DetailPick, detailCaption } from './details'
import { weightLabel } from './weightNames'

interface TextDetailsInspectorProps {
  readonly canvas: StyleDocument
  readonly style: TextStyle
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
  /** Opens the choice of a colour. */
  readonly onPick: (pick: DetailPick) => void
}

interface DetailRowsProps extends TextDetailsInspectorProps {
  /**
   * Takes just the fields that change, such as `{ link: { underline } }`. Null in place of a whole
   * part, as in `{ surface: null }`, is how a group takes that part away.
   */
  readonly edit: (fields: Omit<TextDetailEdit, 'op' | 'role'>) => void
}

/** What belongs to a text role beside its letters: how headlines are written, links, lists, a surface, coloured runs. */
export function TextDetailsInspector(props: TextDetailsInspectorProps) {
  const { style, onEdit } = props
  const sections = detailSections(style)
  const rows: DetailRowsProps = {
    ...props,
    // Fills in the operation and the role once for all groups. The fields are spread last, but
    // their type leaves out both names, so a group cannot replace them by mistake.
    edit: (fields) => onEdit({ op: 'textDetail', role: style.id, ...fields }),
  }
  return (
    <IkSection title="Details">
      {sections.includes('writing') && <WritingRows {...rows} />}
      {sections.includes('link') && <LinkRows {...rows} />}
      {sections.includes('list') && <ListRows {...rows} />}
      {sections.includes('surface') && <SurfaceRows {...rows} />}
      {sections.includes('runs') && <RunRows {...rows} />}
    </IkSection>
  )
}

function WritingRows({ style, busy, edit }: DetailRowsProps) {
  // Without writing details the controls read as "As written" with the full stop off. That is only
  // shown: nothing is sent until a control changes, and then only its own field.
  const writing = style.details?.writing
  return (
    <IkGroup label="Headline writing">
      <IkRow label="Writing">
        <IkSelect
          label="Headline writing"
          value={writing?.case ?? 'asWritten'}
          options={[
            { id: 'asWritten', label: 'As written' },
            { id: 'sentence', label: 'Sentence case' },
            { id: 'title', label: 'Title Case' },
            { id: 'upper', label: 'UPPER CASE' },
          ]}
          disabled={busy}
          onChange={(next) => edit({ writing: { case: next } })}
        />
      </IkRow>
      <IkRow label="Full stop">
        <IkSwitch
          label="Full stop"
          checked={writing?.fullStop === true}
          disabled={busy}
          onChange={(fullStop) => edit({ writing: { fullStop } })}
        />
      </IkRow>
    </IkGroup>
  )
}

/**
 * Offset and thickness appear only while the underline is on. Going back to "As the text" depends
 * on what else the link states: a link with nothing but weight 600 is sent as null, while one with
 * weight 600 and `underline: false` is sent `{ weight: null }`, because a stated false still
 * counts as a detail.
 */
function LinkRows(props: DetailRowsProps) {
  const { canvas, style, busy, edit } = props
  const link = style.details?.link
  // Changes only the unit beside the number; the value shown and committed is the same multiple
  // either way.
  const unit = useRelations() ? '× text' : undefined
  // The link's own weight joins the usual four, so that the select has an option for it: 450 would
  // otherwise have none to show. A weight that is null or undefined adds nothing, and the select
  // then stands on "As the text".
  const weights = distinctAscending([400, 500, 600, 700, ...(link?.weight == null ? [] : [link.weight])])
  // A link that had nothing but its weight is no link detail without it.
  const withoutWeight = () => edit({ link: link?.color || link?.underline != null ? { weight: null } : null })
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

function ListRows(props: DetailRowsProps) {
  const { style, busy, edit } = props
  // Until the style has a list, only the marker field is drawn, so a list begins with its marker.
  // The indent of 1.2 and the item space of 0.4 stand in for values the list does not state; they
  // are shown, not saved, until someone changes them.
  const list = style.details?.list
  // List lengths are labelled against the body text, unlike the link's offset and the surface's
  // padding, which are labelled against the text itself.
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

/**
 * Choosing "None" sends null for the whole surface, and with it go the rows below. Choosing a kind
 * sends the kind alone, without touching the fill, line or padding in the same edit.
 */
function SurfaceRows(props: DetailRowsProps) {
  const { canvas, style, busy, edit } = props
  const surface = style.details?.surface
  const unit = useRelations() ? '× text' : undefined
  // A pill has a fill, and a line that can be switched off. An outlined surface gets no
  // `onToggle`, so its line can be recoloured here but not removed. Switching a pill's line on
  // sends a starting colour; switching it off sends null, and the line width row goes once the
  // style has no border.
  const isPill = surface?.kind === 'pill'
  // The two rows read as one setting: only the first has a visible label, and `name` tells the
  // steppers apart. `as const` keeps each axis as the literal 'x' or 'y', which is needed to index
  // `surface.padding` and to send one side without the other.
  const padding = [
    { axis: 'y', label: 'Padding', name: 'Surface padding, above and below' },
    { axis: 'x', label: '', name: 'Surface padding, at the sides' },
  ] as const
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

/**
 * Limits adding, not showing: a style that already holds more runs still gets a row for each, but
 * no field to add another.
 */
const maxRuns = 4

function RunRows(props: DetailRowsProps) {
  const { canvas, style, busy, edit } = props
  const runs = style.details?.runs ?? []
  // There is no value to fall back on, hence null: the field stays empty until someone types.
  // Leaving it and pressing Enter both call `end`.
  const { entry, type, end } = useTypedEntry(null, (typed) => {
    const name = typed.trim()
    // A run is known by its name, which is both the row's key and what `onPick` passes on, so a
    // second one of the same name is dropped, as is a blank. The comparison is exact: "Sale" and
    // "sale" are two runs, while " Sale " is trimmed and counts as "Sale".
    if (name && !runs.some((run) => run.name === name)) {
      edit({ run: { name, color: defaultDetailColour(canvas, 'accent') } })
    }
  })
  return (
    <IkGroup label="Run colors">
      {runs.map(({ name, color }) => (
        <PaintRow key={name} {...props} label={name} name={`${name} run`} paints={color} pick={{ part: 'run', name }} />
      ))}
      {runs.length < maxRuns && (
        <IkAddField
          label="Add a run color"
          placeholder="+ Add color"
          value={entry ?? ''}
          disabled={busy}
          onChange={type}
          onBlur={end}
          onKeyDown={(event) => event.key === 'Enter' && end()}
        />
      )}
    </IkGroup>
  )
}

/** The colour that a detail begins with: the scheme's where it states one, so that the detail follows it. */
function defaultDetailColour(document: StyleDocument, role: 'accent' | 'foreground'): string {
  // One scheme that states the role is enough, whichever it is; the scheme on show is not asked.
  // The result is then the role's name, not a hex.
  if (document.schemes.some(({ colors }) => colors[role])) return role
  // Without such a scheme the first active swatch's id is taken, which ties the detail to that
  // swatch. If there is no swatch either, the role name is returned all the same, so callers
  // always get a string.
  return activeSwatches(document)[0]?.id ?? role
}

interface PaintRowProps extends DetailRowsProps {
  readonly label: string
  readonly name: string
  readonly paints: PaintMap | null | undefined
  /**
   * Names the part whose colour the row opens. It also picks the words for an unset colour: "Text
   * color" for links and list markers, "None" for a fill, a line or a run.
   */
  readonly pick: DetailPick
  /**
   * Used with `onToggle` by the surface's line alone; the other rows leave both undefined.
   */
  readonly enabled?: boolean
  readonly onToggle?: (enabled: boolean) => void
}

function PaintRow({ canvas, scheme, busy, onPick, paints, pick, label, name, enabled, onToggle }: PaintRowProps) {
  // The scheme goes in as well, because the same paints may show another colour in another scheme.
  const { hex, caption } = detailCaption(canvas, paints, scheme)
  return (
    <IkColorRow
      label={label}
      name={name}
      hex={hex}
      caption={caption}
      placeholder={pick.part === 'link' || pick.part === 'list' ? 'Text color' : 'None'}
      enabled={enabled}
      disabled={busy}
      // A surface's line has an eye, with which its fill lines up.
      eyeGap={pick.part === 'fill'}
      onToggle={onToggle}
      onOpen={() => onPick(pick)}
    />
  )
}

/**
 * The limits mix two units: `min` reaches the stepper as it is, while `max` is first multiplied by
 * the body size. A `min` and `max` of 0.5 are therefore a real range: with a body of 16 pixels it
 * runs from 0.5 to 8.
 */
interface PixelRowProps {
  readonly canvas: StyleDocument
  readonly label: string
  readonly name: string
  /** Times the body text, as the style keeps it. */
  readonly value: number | null
  /**
   * Pixels, as is `step`: both reach the stepper unscaled.
   */
  readonly start?: number
  readonly step: number
  /** Pixels. */
  readonly min: number
  /** Times the body text. */
  readonly max: number
  readonly onCommit: (value: number) => void
}

/** A length that people know in pixels and that the style keeps relative to its body text. */
function PixelRow({ canvas, label, name, value, start, step, min, max, onCommit }: PixelRowProps) {
  // The factor for both directions, which must not be zero since a commit divides by it. With a
  // body of 16, a kept 0.125 shows as 2 px, and a step of 0.5 up to 2.5 px commits 0.15625. Null
  // stays null instead of becoming 0, so that an unset length does not look like a chosen one.
  const body = bodySize(canvas)
  return (
    <IkRow label={label}>
      <IkStepper
        label={name}
        value={value === null ? null : Number(shortNumber(value * body))}
        start={start}
        step={step}
        min={min}
        max={max * body}
        unit="px"
        onCommit={(pixels) => onCommit(pixels / body)}
      />
    </IkRow>
  )
}
