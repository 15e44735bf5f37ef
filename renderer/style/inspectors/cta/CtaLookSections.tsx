/*
 * Edits the look of a button: its corners, style, padding and border, then its colours, gradient
 * and shadow. Radius and border width are stored in em and shown in pixels through labelPixels,
 * while padding stays a multiple of the label. A colour row doesn't edit anything itself but asks
 * the inspector to open the picker for its part. Gradient and shadow can only be removed here,
 * which sends null for the field.
 */
import type { ReactNode } from 'react'
import { IkColorRow, IkIcon, IkRow, IkSection, IkSegmented, IkStepper, IkTag } from 'renderer/inspector-kit'
import { ctaShapes } from '../../canvas/cta/ctaPaint'
import { shortNumber } from '../../document'
import type { CtaSectionProps } from './CtaInspector'
import { type CtaPart, shownPart } from './ctaParts'
import { labelPixels } from './pixels'

/**
 * Radii for the small preview drawings, in units of their 20 by 14 view box; they have no bearing
 * on the button's real radius.
 */
const corners = { square: 0, rounded: 3, pill: 5 }
const shapes = ctaShapes.map(({ id, label }) => ({
  id,
  label,
  content: (
    <svg width="20" height="14" viewBox="0 0 20 14" aria-hidden="true">
      <rect x="1" y="1" width="18" height="12" rx={corners[id]} fill="none" stroke="currentColor" />
    </svg>
  ),
}))

const styles = [
  { id: 'fill', label: 'Filled', content: 'Filled' },
  { id: 'outline', label: 'Outline', content: 'Outline' },
  { id: 'text', label: 'Text only', content: 'Text' },
] as const

export function CtaShapeSection({ canvas, busy, cta, edit }: CtaSectionProps) {
  // With a body size of 16 and a ratio of 1.25 the label is 20 px. The radius then goes up to 40
  // px, and a committed 1 px is stored as 0.05 em.
  const { fromEm, toEm } = labelPixels(canvas, cta)
  // A text button has no box to shape, so corners, padding and border are disabled and the radius
  // row is left out. An outline button keeps a border of at least 0.02 em, 0.4 px on a 20 px
  // label, while a filled one may go down to 0.
  const isText = cta.style === 'text'
  return (
    <IkSection title="Shape">
      <IkRow label="Corners" disabled={isText}>
        <IkSegmented
          label="Corners"
          value={isText ? null : cta.shape}
          options={shapes}
          disabled={busy || isText}
          onChange={(shape) => edit({ shape })}
        />
      </IkRow>
      {!isText && cta.radius !== null && (
        <IkRow label="Radius">
          <IkStepper
            label="Corner radius"
            value={fromEm(cta.radius)}
            step={1}
            min={0}
            max={fromEm(2)}
            unit="px"
            disabled={busy}
            onCommit={(pixels) => edit({ radius: toEm(pixels) })}
          />
        </IkRow>
      )}
      <IkRow label="Style">
        <IkSegmented
          label="Style"
          value={cta.style}
          options={styles}
          disabled={busy}
          onChange={(style) => edit({ style })}
        />
      </IkRow>
      <IkRow label="Padding" disabled={isText}>
        <IkStepper
          label="Padding"
          value={cta.padding.y}
          step={0.1}
          min={0}
          max={3}
          unit="× label"
          disabled={busy || isText}
          onCommit={(padding) => edit({ padding })}
        />
      </IkRow>
      <IkRow label="Border" disabled={isText}>
        <IkStepper
          label="Border width"
          value={fromEm(cta.borderWidth)}
          step={0.5}
          min={cta.style === 'outline' ? fromEm(0.02) : 0}
          max={fromEm(0.5)}
          unit="px"
          disabled={busy || isText}
          onCommit={(pixels) => edit({ borderWidth: toEm(pixels) })}
        />
      </IkRow>
    </IkSection>
  )
}

export function CtaColorsSection({ canvas, scheme, busy, cta, edit, onPick }: CtaSectionProps) {
  const { gradient, shadow } = cta
  // A gradient takes the place of the ground colour, so the row gets no hex and its placeholder
  // reads "Gradient". The last argument disables a row on top of busy, for parts that the button's
  // style doesn't show.
  const row = (part: CtaPart, label: string, placeholder: string, disabled = false) => (
    <IkColorRow
      label={label}
      name={label}
      hex={part === 'ground' && gradient ? null : shownPart(canvas, cta, scheme, part).hex}
      placeholder={placeholder}
      disabled={busy || disabled}
      eyeGap={false}
      onOpen={() => onPick(part)}
    />
  )
  // Shows a value that can be taken away but not changed here; the label also names the remove
  // button for screen readers.
  const removable = (label: string, text: string, remove: () => void): ReactNode => (
    <IkRow label={label}>
      <IkTag
        action={
          <button
            type="button"
            aria-label={`Remove ${label.toLowerCase()}`}
            title="Remove"
            disabled={busy}
            onClick={remove}
          >
            <IkIcon name="Cross" />
          </button>
        }
      >
        {text}
      </IkTag>
    </IkRow>
  )
  // The border colour can't be opened on a text button or at a border width of 0. A gradient
  // without a name is described by its stops, such as "#FF0000 → #0000FF".
  return (
    <IkSection title="Colors">
      {row('ground', 'Ground', gradient ? 'Gradient' : 'None', cta.style === 'text')}
      {row('label', 'Label', 'None')}
      {row('border', 'Border', 'No border', cta.style === 'text' || cta.borderWidth === 0)}
      {gradient &&
        removable('Gradient', gradient.name || gradient.stops.map((stop) => stop.toUpperCase()).join(' → '), () =>
          edit({ gradient: null }),
        )}
      {shadow && removable('Shadow', shadowText(shadow), () => edit({ shadow: null }))}
    </IkSection>
  )
}

/**
 * The spread is mentioned only when it isn't zero: offsets 0 and 2 with a blur of 8 read "0 · 2 ·
 * blur 8".
 */
function shadowText({ x, y, blur, spread }: NonNullable<CtaSectionProps['cta']['shadow']>): string {
  const text = `${shortNumber(x)} · ${shortNumber(y)} · blur ${shortNumber(blur)}`
  return spread ? `${text} · spread ${shortNumber(spread)}` : text
}
