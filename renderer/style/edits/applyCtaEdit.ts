/*
 * Applies an edit of a call-to-action button to one variant of the style document. The edit passes
 * through a fixed chain of small steps, each taking the button the last one returned and giving
 * back a changed copy. As soon as a step returns undefined the whole edit counts as not applied,
 * so a half-changed button never gets out. Steps see the results of earlier ones: shape still sees
 * the old style, while measures and colours see the new one.
 */
import type { CtaColors, CtaEdit, CtaVariant, StyleDocument } from 'renderer/bridge'
import { textStyleOf } from '../document/textRoles'
import { styleColorLookup } from './colorValues'

type Change = (cta: CtaVariant, edit: CtaEdit, document: StyleDocument) => CtaVariant | undefined

/** Each looks only at its own fields. They run in this order: a new look comes before the colours put on it. */
const changes: readonly Change[] = [
  withShape,
  withStyle,
  withMeasures,
  withColors,
  withoutOrnaments,
  withType,
  withDecoration,
  withIcon,
]

export function applyCtaEdit(document: StyleDocument, edit: CtaEdit): StyleDocument | undefined {
  // A variant the document doesn't hold can't be edited here, and none is created for it.
  const old = document.cta[edit.variant]
  if (!old) return undefined
  // Any edit that goes through settles the button: `provisional` becomes false even if no other
  // value changes.
  let cta: CtaVariant | undefined = { ...old, provisional: false }
  // The `cta &&` keeps an undefined from one step, so the steps after it are skipped.
  for (const change of changes) cta = cta && change(cta, edit, document)
  return cta && { ...document, cta: { ...document.cta, [edit.variant]: cta } }
}

/**
 * The radius stored when only a shape is chosen. A pill has null here, but a pill reached through
 * a radius of 1 or more keeps that number.
 */
const shapeRadius = { pill: null, square: 0, rounded: 0.35 } as const

function withShape(cta: CtaVariant, { shape, radius }: CtaEdit): CtaVariant | undefined {
  // The shape goes in first so that a radius in the same edit overrides both values.
  const shaped = shape === undefined ? cta : { ...cta, shape, radius: shapeRadius[shape] }
  if (radius === undefined) return shaped
  // A text button takes no radius. The style tested is the one before this edit, since `withStyle`
  // runs later.
  if (cta.style === 'text') return undefined
  // The shape name follows the number: 0 gives square, 0.6 rounded, 1 pill. Without this the two
  // stored values could contradict each other.
  return { ...shaped, radius, shape: radius === 0 ? 'square' : radius >= 1 ? 'pill' : 'rounded' }
}

/**
 * Colour, reference and alpha are cleared together, so that no reference or transparency of a
 * removed colour stays behind.
 */
const noGround: Partial<CtaColors> = { ground: null, groundRef: null, groundAlpha: 1 }
const noBorder: Partial<CtaColors> = { border: null, borderRef: null, borderAlpha: 1 }

/**
 * Runs the change on the colours of every scheme, because a style holds for the whole button and
 * not for one scheme.
 */
const mapColors = (cta: CtaVariant, change: (colors: CtaColors) => CtaColors) =>
  Object.fromEntries(Object.entries(cta.colors).map(([scheme, colors]) => [scheme, change(colors)]))

function withStyle(cta: CtaVariant, { style }: CtaEdit): CtaVariant | undefined {
  // Choosing the style it already has must change nothing, or a repeated edit would move the
  // colours again.
  if (style === undefined || style === cta.style) return cta
  if (style === 'fill') {
    // A fill needs a ground in every scheme. If one scheme lacks it, no colour is made up here and
    // the edit is refused.
    const hasGround = Object.values(cta.colors).every(({ ground }) => ground)
    return hasGround ? { ...cta, style, borderWidth: 0 } : undefined
  }
  // What was filled keeps its colour, now in the letters.
  const emptied =
    cta.style === 'fill'
      ? {
          ...cta,
          gradient: null,
          colors: mapColors(cta, (colors) => ({
            ...colors,
            ...(colors.ground && { label: colors.ground, labelRef: colors.groundRef }),
            ...noGround,
            ...noBorder,
          })),
        }
      : cta
  // `||` rather than `??`, because a filled button has a border width of 0 and an outline of that
  // width wouldn't show. An existing width above 0 is kept.
  if (style === 'outline') return { ...emptied, style, borderWidth: cta.borderWidth || 0.1 }
  // Needed for a button that was an outline, which skipped the emptying above. Its border colours
  // stay stored, and only the width goes to 0.
  const colors = mapColors(emptied, (colors) => ({ ...colors, ...noGround }))
  return { ...emptied, style, borderWidth: 0, gradient: null, shadow: null, colors }
}

function withMeasures(cta: CtaVariant, { borderWidth, padding: y }: CtaEdit): CtaVariant | undefined {
  if (borderWidth !== undefined && cta.style === 'text') return undefined
  // Padding is edited by its vertical measure alone, and the horizontal one keeps its proportion.
  // With y 0 there is nothing to divide by, so 1.7 stands in. If x is twice y, a new y of 0.5
  // gives x 1, and a y of 2 would give 4 but is held at 3.
  const proportion = cta.padding.y ? cta.padding.x / cta.padding.y : 1.7
  return {
    ...cta,
    borderWidth: borderWidth ?? cta.borderWidth,
    padding: y === undefined ? cta.padding : { y, x: Number(Math.min(3, y * proportion).toFixed(3)) },
  }
}

/**
 * Pairs the field of the edit with the stem of the stored keys: `borderColor` is written to
 * `border` and `borderRef`, and cleared along with `borderAlpha`.
 */
const colorFields = [
  { field: 'ground', part: 'ground' },
  { field: 'label', part: 'label' },
  { field: 'borderColor', part: 'border' },
] as const

/** The colours that an edit changes: those of its scheme, else the first. */
const editedScheme = (cta: CtaVariant, { scheme }: CtaEdit) => scheme ?? Object.keys(cta.colors)[0] ?? ''

function withColors(cta: CtaVariant, edit: CtaEdit, document: StyleDocument): CtaVariant | undefined {
  const scheme = editedScheme(cta, edit)
  let result = cta
  // Each round builds on `result`, so a ground and a label sent in one edit both arrive.
  for (const { field, part } of colorFields) {
    const value = edit[field]
    if (value === undefined) continue
    const old = result.colors[scheme]
    // Null removes a colour, while undefined was skipped above as not mentioned. A value that the
    // lookup can't resolve refuses the whole edit.
    const found = value === null ? { color: null, colorRef: null } : styleColorLookup(document, value)
    // Which letters read best on a ground is worked out by the host.
    if (!old || !found || (value === null && part === 'label')) return undefined
    // Alpha returns to 1 only when the colour is removed; a new colour takes over the alpha that
    // was there.
    const colors = {
      ...old,
      [part]: found.color,
      [`${part}Ref`]: found.colorRef,
      ...(value === null && { [`${part}Alpha`]: 1 }),
    }
    // A plain ground replaces a gradient. Removing the ground leaves the gradient alone.
    const gradient = part === 'ground' && value !== null ? null : result.gradient
    result = { ...result, gradient, colors: { ...result.colors, [scheme]: colors } }
  }
  return result
}

/**
 * Only null has an effect, and it takes the ornament away. Anything else leaves the button's own
 * shadow or gradient in place.
 */
function withoutOrnaments(cta: CtaVariant, { shadow, gradient }: CtaEdit): CtaVariant {
  return {
    ...cta,
    shadow: shadow === null ? null : cta.shadow,
    gradient: gradient === null ? null : cta.gradient,
  }
}

/** What the button doesn't state itself it takes from its text role, again at every change. */
function withType(cta: CtaVariant, edit: CtaEdit, document: StyleDocument): CtaVariant | undefined {
  const textStyle = textStyleOf(document, edit.role ?? cta.role ?? '')
  // Only a role named by this edit has to exist. A button whose stored role has no text style goes
  // on with the fallbacks below.
  if (edit.role !== undefined && !textStyle) return undefined
  const { lineHeight, weight, size, case: letters, tracking } = edit
  // Undefined leaves ownership as it was, null gives the value back to the role, and any other
  // value makes it the button's own.
  const isOwn = (value: unknown, before: boolean) => (value === undefined ? before : value !== null)
  const own = {
    weight: isOwn(weight, cta.own.weight),
    size: isOwn(size, cta.own.size),
    case: isOwn(letters, cta.own.case),
    tracking: isOwn(tracking, cta.own.tracking),
    lineHeight: isOwn(lineHeight, cta.own.lineHeight),
  }
  // Each measure takes the edit's value first, then the button's if it is its own, then the
  // role's, then a fallback. With weight null, `own.weight` turns false and the role's weight
  // moves in. Line height is the exception: null gives 1, whatever the role says.
  return {
    ...cta,
    own,
    ...(edit.role !== undefined && textStyle
      ? { role: textStyle.id, font: textStyle.font, family: textStyle.family }
      : {}),
    lineHeight: lineHeight === undefined ? cta.lineHeight : (lineHeight ?? 1),
    weight: weight ?? (own.weight ? cta.weight : (textStyle?.weight ?? null)),
    ratio: size ?? (own.size ? cta.ratio : (textStyle?.ratio ?? 1)),
    case: letters ?? (own.case ? cta.case : (textStyle?.case ?? null)),
    tracking: tracking ?? (own.tracking ? cta.tracking : (textStyle?.tracking ?? null)),
  }
}

/**
 * The starting point for a button without a decoration, so that even an empty edit `{}` yields a
 * solid underline. A thickness of null stands for `auto`.
 */
const newDecoration = { line: 'underline', style: 'solid', thickness: null, offset: 0 }

function withDecoration(cta: CtaVariant, edit: CtaEdit, document: StyleDocument): CtaVariant | undefined {
  const { decoration } = edit
  if (decoration === undefined) return cta
  // Null removes the line but leaves the underline colours of the schemes stored.
  if (decoration === null) return { ...cta, decoration }
  const { style, thickness, offset, color } = decoration
  const old = cta.decoration ?? newDecoration
  const changed = {
    ...old,
    style: style ?? old.style,
    thickness: thickness === undefined ? old.thickness : thickness === 'auto' ? null : thickness,
    offset: offset ?? old.offset,
  }
  if (color === undefined) return { ...cta, decoration: changed }
  const scheme = editedScheme(cta, edit)
  const colors = cta.colors[scheme]
  // The line's colour lives with the scheme's colours and not in the decoration, so it can differ
  // by scheme. Null clears it.
  const found = color === null ? { color: null, colorRef: null } : styleColorLookup(document, color)
  if (!colors || !found) return undefined
  return {
    ...cta,
    decoration: changed,
    colors: { ...cta.colors, [scheme]: { ...colors, underline: found.color, underlineRef: found.colorRef } },
  }
}

function withIcon(cta: CtaVariant, { icon }: CtaEdit): CtaVariant | undefined {
  if (icon === undefined) return cta
  if (icon === null) return { ...cta, icon }
  // Name and file displace each other: an edit that gives only a name drops the old file, and the
  // reverse. An edit of the position alone keeps both, and is refused if there is no icon yet.
  const name = icon.name ?? (icon.file ? null : (cta.icon?.name ?? null))
  const file = icon.file ?? (icon.name ? null : (cta.icon?.file ?? null))
  if (!name && !file) return undefined
  return { ...cta, icon: { name, file, position: icon.position ?? cta.icon?.position ?? 'after' } }
}
