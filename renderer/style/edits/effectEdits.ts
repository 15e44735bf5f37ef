import type { EffectFields, EffectKind, StyleDocument, StyleEdit, StyleEffect, Swatch } from 'renderer/bridge'
import type { EffectReference } from '../document/effects'
import { distinctAscending } from '../document/fontWeights'
import { activeSwatches, swatchOfRole } from '../document/schemes'
import { textStyleOf } from '../document/textRoles'

/** An edit of a highlight, or with a role of that role's effect. */
export const effectEdit = ({ index, role }: EffectReference, fields: EffectFields): StyleEdit =>
  role === undefined ? { op: 'highlight', index, ...fields } : { op: 'effect', role, index, ...fields }

export const effectAddEdit = (document: StyleDocument, role: string, kind: EffectKind, scheme: string): StyleEdit => ({
  op: 'effectAdd',
  role,
  ...newEffectDefaults(document, freshEffect(kind, role), kind, scheme),
})

/** Without a role: the style's general highlight. */
export const highlightAddEdit = (
  document: StyleDocument,
  role: string | null,
  kind: EffectKind,
  scheme: string,
): StyleEdit => ({
  op: 'highlightAdd',
  ...(role !== null && { role }),
  ...newEffectDefaults(document, freshEffect(kind, role), kind, scheme),
})

type EffectLook = Pick<StyleEffect, 'kind' | 'appliesTo' | 'color' | 'stops' | 'weight'>

/** Of another kind than the new one, so that everything the new kind needs is chosen. */
const freshEffect = (kind: EffectKind, role: string | null): EffectLook => ({
  kind: kind === 'color' ? 'underline' : 'color',
  appliesTo: role === null ? [] : [role],
  color: null,
  weight: null,
})

const defaultSwatch = (document: StyleDocument, scheme: string): Swatch | undefined =>
  swatchOfRole(document, scheme, 'accent') ?? activeSwatches(document)[0]

/** The two colours of a gradient that no one has chosen yet. */
export function defaultColorPair(document: StyleDocument, scheme: string): readonly [Swatch, Swatch] | undefined {
  const first = defaultSwatch(document, scheme)
  const foreground = swatchOfRole(document, scheme, 'foreground')
  const second = [...(foreground ? [foreground] : []), ...activeSwatches(document)].find((swatch) => swatch !== first)
  return first && second && [first, second]
}

/** What to send when an effect takes another kind: the kind, and what that kind can't be drawn without. */
export function newEffectDefaults(
  document: StyleDocument,
  effect: EffectLook,
  kind: EffectKind,
  scheme: string,
): EffectFields {
  const color = defaultSwatch(document, scheme)?.id
  const hasStops = (effect.stops?.length ?? 0) >= 2
  if (kind === 'color') return { kind, ...(!effect.color && color && { color }) }
  if (kind === 'marker') return { kind, ...(!effect.color && !hasStops && color && { color }) }
  if (kind === 'weight') {
    const isPlain = effect.weight == null || effect.weight === roleWeight(document, effect)
    return { kind, ...(isPlain && { weight: weightEffectOptions(document, effect).initial }) }
  }
  if (kind !== 'gradient' || hasStops) return { kind }
  const graphic = document.graphics.find((entry) => entry.kind === 'gradient' && (entry.stops?.length ?? 0) >= 2)
  if (graphic) return { kind, gradient: graphic.name }
  const pair = defaultColorPair(document, scheme)
  return { kind, ...(pair && { stops: pair.map(({ id }) => id), angle: 90 }) }
}

const roleOf = ({ appliesTo }: Pick<StyleEffect, 'appliesTo'>) => appliesTo?.[0] ?? 'display'

const roleWeight = (document: StyleDocument, effect: Pick<StyleEffect, 'appliesTo'>) =>
  textStyleOf(document, roleOf(effect))?.weight ?? 400

/** The weights that emphasis can take in the typeface of its role, and the one to begin with. */
export function weightEffectOptions(
  document: StyleDocument,
  effect: Pick<StyleEffect, 'appliesTo' | 'weight'>,
): { readonly options: readonly number[]; readonly initial: number } {
  const face = textStyleOf(document, roleOf(effect))?.font
  const files = document.fonts.find((font) => font.face === face)?.files ?? []
  const upright = files.filter(({ style }) => style === 'normal')
  const weights = (upright.length ? upright : files).flatMap(({ weight }) => weight ?? [])
  const plain = roleWeight(document, effect)
  const initial = distinctAscending(weights).findLast((weight) => weight !== plain) ?? (plain >= 600 ? 400 : 700)
  return {
    options: distinctAscending([...weights, initial, ...(effect.weight == null ? [] : [effect.weight])]),
    initial,
  }
}
