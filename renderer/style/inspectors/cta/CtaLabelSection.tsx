/*
 * Edits how a button's label is set: text style, weight, size, spacing, letter case, underline and
 * icon. Each control shows a value from the button and sends only the field it changes through the
 * shared edit callback. The selects use string ids, so special choices such as 'role', 'none' and
 * the 'file:' prefix are turned back into null, a number or an object when picked. The option
 * builders at the end add the button's current choice to their lists, so the select can show it
 * even if the style wouldn't offer it otherwise.
 */
import { capitalized } from 'basics/words'
import type { CSSProperties } from 'react'
import type { StyleDocument } from 'renderer/bridge'
import { IkColorRow, IkRow, IkSection, IkSegmented, IkSelect, IkStepper, IkSwitch } from 'renderer/inspector-kit'
import { distinctAscending, fileWeights, styleFontFace, textStyleLabel, weightLabel } from '../../document'
import { useRelations } from '../../panel/relations'
import { letterCases } from '../letterCases'
import type { CtaSectionProps } from './CtaInspector'
import { shownPart } from './ctaParts'
import { labelPixels } from './pixels'

const lines = (['solid', 'dotted', 'dashed', 'wavy'] as const).map((id) => ({ id, label: capitalized(id) }))
const positions = [
  { id: 'before', label: 'Before the label', content: 'Before' },
  { id: 'after', label: 'After the label', content: 'After' },
] as const

/** How the words on a button are set, and the icon beside them. */
export function CtaLabelSection(props: CtaSectionProps) {
  // The weight select shows the button's weight only when it is the button's own; otherwise it
  // shows 'role', and picking 'role' sends null so the weight follows the text style again.
  const { canvas, busy, cta, edit } = props
  const relations = useRelations()
  // Both may be empty, and their extra rows show only when they are set. Switching the underline
  // on sends an empty decoration object, which sets no line, thickness or offset, and switching it
  // off sends null.
  const { decoration, icon } = cta
  return (
    <IkSection title="Label">
      <IkRow label="Text style">
        <IkSelect
          label="Text style"
          value={cta.role}
          options={roleOptions(canvas, cta.role)}
          disabled={busy}
          onChange={(role) => edit({ role })}
        />
      </IkRow>
      <IkRow label="Weight">
        <IkSelect
          label="Weight"
          value={cta.own.weight && cta.weight !== null ? String(cta.weight) : 'role'}
          options={weightOptions(props)}
          disabled={busy}
          onChange={(weight) => edit({ weight: weight === 'role' ? null : Number(weight) })}
        />
      </IkRow>
      <IkRow label="Size">
        <IkStepper
          label="Size"
          value={cta.ratio}
          step={0.05}
          min={0.5}
          max={3}
          unit={relations ? '× body' : undefined}
          disabled={busy}
          onCommit={(size) => edit({ size })}
        />
      </IkRow>
      <IkRow label="Line Height">
        <IkStepper
          label="Line Height"
          value={cta.lineHeight}
          step={0.05}
          min={0.8}
          max={3}
          unit={relations ? '× label' : undefined}
          disabled={busy}
          onCommit={(lineHeight) => edit({ lineHeight })}
        />
      </IkRow>
      <hr />
      <IkRow label="Letter Case">
        <IkSegmented
          label="Letter Case"
          value={cta.case ?? 'none'}
          options={letterCases}
          disabled={busy}
          onChange={(next) => edit({ case: next })}
        />
      </IkRow>
      <IkRow label="Letter Spacing">
        <IkStepper
          label="Letter Spacing"
          value={cta.tracking ?? 0}
          step={0.005}
          min={-0.5}
          max={0.5}
          decimals={3}
          disabled={busy}
          onCommit={(tracking) => edit({ tracking })}
        />
      </IkRow>
      <hr />
      <IkRow label="Underline">
        <IkSwitch
          label="Underline"
          checked={!!decoration}
          disabled={busy}
          onChange={(on) => edit({ decoration: on ? {} : null })}
        />
      </IkRow>
      {decoration && <UnderlineRows {...props} decoration={decoration} />}
      <hr />
      <IkRow label="Icon">
        <IkSelect
          label="Icon"
          value={icon?.name ?? (icon?.file ? `file:${icon.file}` : 'none')}
          options={iconOptions(props)}
          disabled={busy}
          onChange={(id) => {
            // File icons carry a prefix that tells them apart from named ones. 'file:' is five
            // characters long, so 'file:icons/arrow.svg' is sent as the file 'icons/arrow.svg',
            // while an id without the prefix is sent as a name.
            if (id === 'none') edit({ icon: null })
            else edit({ icon: id.startsWith('file:') ? { file: id.slice(5) } : { name: id } })
          }}
        />
      </IkRow>
      {icon && (
        <IkRow label="Position">
          <IkSegmented
            label="Icon position"
            value={icon.position}
            options={positions}
            disabled={busy}
            onChange={(position) => edit({ icon: { position } })}
          />
        </IkRow>
      )}
    </IkSection>
  )
}

type Decoration = NonNullable<CtaSectionProps['cta']['decoration']>

function UnderlineRows({
  canvas,
  scheme,
  busy,
  cta,
  edit,
  onPick,
  decoration: { style, thickness, offset },
}: CtaSectionProps & { readonly decoration: Decoration }) {
  // Thickness is stored in em but edited in pixels, so its value, start and limits all pass
  // through fromEm and the result goes back through toEm. With a body size of 16 and a ratio of 1,
  // the start of 0.06 em shows as 0.96 px, the maximum is 8 px, and a committed 1.5 px is stored
  // as 0.094 em. The offset stays relative to the label and isn't converted.
  const { fromEm, toEm } = labelPixels(canvas, cta)
  return (
    <>
      <IkRow label="Line">
        <IkSelect
          label="Underline line"
          value={lines.find(({ id }) => id === style)?.id ?? null}
          options={lines}
          disabled={busy}
          onChange={(next) => edit({ decoration: { style: next } })}
        />
      </IkRow>
      <IkRow label="Thickness">
        <IkStepper
          label="Underline thickness"
          value={thickness === null ? null : fromEm(thickness)}
          start={fromEm(0.06)}
          step={0.5}
          min={fromEm(0.01)}
          max={fromEm(0.5)}
          unit="px"
          disabled={busy}
          onCommit={(pixels) => edit({ decoration: { thickness: toEm(pixels) } })}
        />
      </IkRow>
      <IkRow label="Offset">
        <IkStepper
          label="Underline offset"
          value={offset}
          step={0.01}
          min={-0.25}
          max={1}
          decimals={3}
          unit="× label"
          disabled={busy}
          onCommit={(next) => edit({ decoration: { offset: next } })}
        />
      </IkRow>
      <IkColorRow
        label="Color"
        name="Underline"
        hex={shownPart(canvas, cta, scheme, 'underline').hex}
        disabled={busy}
        eyeGap={false}
        onOpen={() => onPick('underline')}
      />
    </>
  )
}

/**
 * Offers the stated styles that don't repeat another one, plus the current style whatever its
 * state, since the select needs an option for its value. The label joins the style's name and its
 * family, with an asterisk on a missing family, as in "Body · Serif*"; without a family the name
 * stands alone.
 */
const roleOptions = ({ textStyles }: StyleDocument, current: string | null) =>
  textStyles
    .filter(({ id, stated, sameAs }) => (stated && !sameAs) || id === current)
    .map((style) => ({
      id: style.id,
      label: [textStyleLabel(style), style.family && `${style.family}${style.missing ? '*' : ''}`]
        .filter(Boolean)
        .join(' · '),
    }))

/**
 * Lists the weights that the label's font files can give, after the choice to follow the text
 * style.
 */
function weightOptions({ kitId, canvas, cta }: CtaSectionProps) {
  // A font that isn't among the canvas fonts gives no files, which leaves only 'role' and the
  // button's own weight.
  const files = canvas.fonts.find(({ face }) => face === cta.font)?.files ?? []
  // Upright files decide the weights. Only when a font has none, such as one with italics alone,
  // do all its files count.
  const upright = files.filter(({ style }) => style === 'normal')
  // The button's own weight joins the list even if no file has it. With files for 400 and 700 and
  // an own weight of 500, all three are offered.
  const own = cta.own.weight && cta.weight !== null ? [cta.weight] : []
  const weights = distinctAscending([...(upright.length ? upright : files).flatMap(fileWeights), ...own])
  // Sets each option in the weight it stands for. JSON.stringify puts the face name in quotes, so
  // it is valid as a CSS font family even with spaces in it.
  const drawn = (fontWeight: number): CSSProperties => ({
    fontFamily: JSON.stringify(styleFontFace(kitId, cta.font ?? 'body')),
    fontWeight,
  })
  return [
    { id: 'role', label: 'As the text style' },
    ...weights.map((weight) => ({ id: String(weight), label: weightLabel(weight), style: drawn(weight) })),
  ]
}

/**
 * Drops everything up to the last slash, then the last extension: 'icons/arrow.left.svg' becomes
 * 'arrow.left'.
 */
const fileName = (path: string) => path.replace(/^.*\//, '').replace(/\.[^.]*$/, '')

function iconOptions({ canvas, cta }: CtaSectionProps) {
  const sets = canvas.graphics.filter(({ kind }) => kind === 'icons')
  // The set lists a file once even if several icon sets contain it. The button's current icon file
  // is added because it may belong to none of them.
  const files = new Set([...sets.flatMap((set) => set.files), ...(cta.icon?.file ? [cta.icon.file] : [])])
  return [
    { id: 'none', label: 'None' },
    ...canvas.ctaIcons.map(({ id, label }) => ({ id, label })),
    ...[...files].map((file) => ({ id: `file:${file}`, label: fileName(file) })),
  ]
}
