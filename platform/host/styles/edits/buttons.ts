import type { CtaColors, CtaEdit, CtaVariant, StyleDocument } from 'renderer/bridge'
import { schemeIds, textStyleOf } from 'renderer/style/document'
import { applyStyleEdit } from 'renderer/style/edits'
import { found, refuse } from '../refusals'

const noCtaColors: CtaColors = {
  ground: null,
  groundRef: null,
  groundAlpha: 1,
  label: null,
  labelRef: null,
  border: null,
  borderRef: null,
  borderAlpha: 1,
  shadow: null,
  shadowAlpha: null,
  underline: null,
  underlineRef: null,
}

export function newCta(document: StyleDocument, variant: 'primary' | 'secondary'): CtaVariant {
  const body = textStyleOf(document, 'body')
  const style = variant === 'primary' ? 'fill' : 'outline'
  return {
    style,
    shape: 'rounded',
    radius: 0.35,
    borderWidth: style === 'outline' ? 0.1 : 0,
    padding: { x: 1.02, y: 0.6 },
    role: 'body',
    font: body?.font ?? 'body',
    family: body?.family ?? null,
    weight: body?.weight ?? null,
    ratio: body?.ratio ?? 1,
    lineHeight: 1,
    tracking: body?.tracking ?? null,
    case: body?.case ?? null,
    own: { weight: false, size: false, case: false, tracking: false, lineHeight: false },
    decoration: null,
    gradient: null,
    shadow: null,
    icon: null,
    provisional: true,
    source: null,
    found: null,
    colors: Object.fromEntries(schemeIds(document).map((scheme) => [scheme, noCtaColors])),
  }
}

/** Buttons take their letters from a text role: after it has changed they have its typeface, and what else they don't state. */
export function withLettersOf(document: StyleDocument, role: string): StyleDocument {
  const dressed = (variant: 'primary' | 'secondary') => {
    const old = document.cta[variant]
    if (old?.role !== role) return old
    const cta = applyStyleEdit(document, { op: 'cta', variant, role })?.cta[variant]
    return cta ? { ...cta, provisional: old.provisional } : old
  }
  return { ...document, cta: { primary: dressed('primary'), secondary: dressed('secondary') } }
}

/** Buttons in a new scheme: in the scheme's colours, since those of another may be lost on its ground. */
export function withButtonsIn(document: StyleDocument, scheme: string): StyleDocument {
  const dressed = (cta: CtaVariant | null) => cta && { ...cta, colors: { ...cta.colors, [scheme]: noCtaColors } }
  return { ...document, cta: { primary: dressed(document.cta.primary), secondary: dressed(document.cta.secondary) } }
}

/** What the window can't show by itself: a button's first own colour in a scheme, and parts that lose theirs. */
export function withHostedCta(document: StyleDocument, edit: CtaEdit): StyleDocument {
  const old = found([document.cta[edit.variant] ?? []].flat(), () => true, 'button')
  const { scheme } = edit
  const [shown = noCtaColors] = Object.values(old.colors)
  if (!scheme || old.colors[scheme] || !schemeIds(document).includes(scheme)) return withClearedCta(document, old, edit)
  const cta = { ...old, colors: { ...old.colors, [scheme]: shown } }
  const begun = { ...document, cta: { ...document.cta, [edit.variant]: cta } }
  return applyStyleEdit(begun, edit) ?? withClearedCta(begun, cta, edit)
}

/** A label or a ground without a colour of its own: it is then painted in what reads best in the scheme. */
function withClearedCta(document: StyleDocument, old: CtaVariant, edit: CtaEdit): StyleDocument {
  const { label, style, ...rest } = edit
  const isFilled = style === 'fill' && old.style !== 'fill'
  const start: CtaVariant = isFilled
    ? {
        ...old,
        style: 'fill',
        borderWidth: 0,
        colors: Object.fromEntries(
          Object.entries(old.colors).map(([scheme, colors]) => [
            scheme,
            { ...colors, ground: null, groundRef: null, groundAlpha: 1, label: null, labelRef: null },
          ]),
        ),
      }
    : old
  const begun = { ...document, cta: { ...document.cta, [edit.variant]: start } }
  const changed = applyStyleEdit(begun, {
    ...rest,
    ...(label !== null && { label }),
    ...(!isFilled && { style }),
  })
  const cta = changed?.cta[edit.variant]
  if (!changed || !cta || !(isFilled || label === null)) return refuse()
  if (label !== null) return changed
  const scheme = edit.scheme ?? Object.keys(cta.colors)[0] ?? ''
  const colors = cta.colors[scheme] ?? refuse()
  const unlabelled = { ...cta.colors, [scheme]: { ...colors, label: null, labelRef: null } }
  return { ...changed, cta: { ...changed.cta, [edit.variant]: { ...cta, colors: unlabelled } } }
}
