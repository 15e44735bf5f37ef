/*
 * Edits one effect, found by index and role, and sends each change through onEdit. A select
 * changes the kind, then come the rows that belong to that kind, then a shared colour row and the
 * line rows where the kind has them. All rows get the same props with the effect and a bound edit
 * function, so they need not know which effect they change.
 */
import type { ReactNode } from 'react'
import type { EffectFields, EffectKind, StyleDocument, StyleEdit, StyleEffect } from 'renderer/bridge'
import { IkColorRow, IkRow, IkSelect } from 'renderer/inspector-kit'
import {
  type EffectReference,
  effectKindTitle,
  effectOf,
  highlightKinds,
  textEffectKinds,
  weightLabel,
} from '../../document'
import { effectEdit, newEffectDefaults, weightEffectOptions } from '../../edits'
import type { HighlightPreview } from '../../panel/previews/previewedDocument'
import type { EffectPick } from './effectColors'
import { GradientRows } from './GradientRows'
import { LineRows } from './LineRows'
import { MarkerRows } from './MarkerRows'
import { TwoToneRows } from './TwoToneRows'
import './effect-editor.css'

interface EffectEditorProps extends EffectReference {
  readonly kitId: string
  readonly canvas: StyleDocument
  readonly scheme: string
  readonly busy: boolean
  readonly onEdit: (edit: StyleEdit) => void
  readonly onPreviewHighlight?: (preview: HighlightPreview | null) => void
  /** Opens the choice of a colour. */
  readonly onPick: (pick: EffectPick) => void
}

/** What the rows of one kind of effect read and send. */
export interface EffectRowsProps extends EffectEditorProps {
  readonly effect: StyleEffect
  readonly edit: (fields: EffectFields) => void
}

/**
 * Kinds without an entry have no rows of their own and make do with the shared ones below.
 * WeightRow can stand here ahead of its definition because function declarations are hoisted; as a
 * const arrow function it would throw when the module loads.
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
  if (!effect) return null
  // Binds index and role, so that rows pass only the fields that change.
  const edit = (fields: EffectFields) => onEdit(effectEdit({ index, role }, fields))
  const Rows = rowsOfKind[effect.kind]
  const rows: EffectRowsProps = { ...props, effect, edit }
  // A missing role marks a highlight of the style, which has its own list of kinds. The test is
  // for undefined, so another falsy role still counts as a text effect.
  const kinds = role === undefined ? highlightKinds : textEffectKinds
  // A font effect keeps its kind: the select is disabled and holds a single option, made of "Font"
  // and the family if there is one.
  const isFont = effect.kind === 'font'
  const hasOneColor = ['color', 'marker', 'underline', 'outline'].includes(effect.kind)
  // Two or more stops have no single hex to show, so the colour row then passes null and reads
  // "Gradient".
  const isGradient = (effect.stops?.length ?? 0) > 1
  // A new kind is sent together with the fields from newEffectDefaults, which are worked out from
  // the present effect and scheme. In the colour row, an unset underline or outline reads "Text
  // color" and the other kinds "No color".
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
 * Underline and outline share the line rows. As a const this exists only once the module has run
 * to this point, which suffices because it is called during rendering.
 */
const isLine = ({ kind }: StyleEffect) => kind === 'underline' || kind === 'outline'

function WeightRow({ canvas, effect, busy, edit }: EffectRowsProps) {
  // Select ids are strings, so a weight of 700 goes in as "700" and comes back through Number. The
  // loose null test also catches undefined, which would otherwise become the text "undefined"
  // instead of showing "Not set".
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
