/*
 * Carries a new colour to the places in a style that hold a copy of it. Such a place stores the
 * colour together with a reference to its swatch, and `mapReferences` offers each pair to a
 * `Change`, which answers with the pair to store. `followSwatch` uses this to replace the colour,
 * `forgetSwatch` to drop the reference. What names a scheme role is looked up afresh by
 * `followRoles`, which `followSwatch` also runs. Gradient stops and the ink on pairings come last,
 * since no reference leads to them.
 */
import type { DetailPaint, StyleDocument, StyleEffect, TextDetails, TextStyle } from 'renderer/bridge'
import { recoloredCss, swatchIdOfHex } from 'renderer/style/document'
import { roleColor } from 'renderer/style/edits'
import { colorWithInk } from './pairingColors'

// Everything in a style that follows one of its swatches or scheme roles.

interface Reference {
  readonly color: string | null
  readonly ref: string | null
}

type Change = (reference: Reference) => Reference

/** Gives every place that names a swatch the colour and the reference that `change` makes of its own. */
function mapReferences(document: StyleDocument, change: Change): StyleDocument {
  const effect = (old: StyleEffect) => effectFollowing(old, change)
  const referred = <Part extends ReferredPart | null | undefined>(part: Part): Part => part && following(part, change)
  return {
    ...document,
    textStyles: document.textStyles.map(
      (old): TextStyle => ({
        ...following(old, change),
        ...(old.stroke && { stroke: following(old.stroke, change) }),
        ...(old.background && { background: following(old.background, change) }),
        ...(old.effects && { effects: old.effects.map(effect) }),
        ...(old.details && {
          details: mapPaints(old.details, (paint) => {
            const { color, ref } = change({ color: paint.hex, ref: paint.ref })
            // A paint always has a hex value, so a change that answers null keeps the old one.
            return color === paint.hex && ref === paint.ref ? paint : { ...paint, hex: color ?? paint.hex, ref }
          }),
        }),
      }),
    ),
    highlights: document.highlights.map(effect),
    cta: {
      primary: document.cta.primary && ctaFollowing(document.cta.primary, change),
      secondary: document.cta.secondary && ctaFollowing(document.cta.secondary, change),
    },
    pairings: document.pairings.map((old) => ({
      ...old,
      ...(old.ground && { ground: referred(old.ground) }),
      ...(old.surface && { surface: { ...referred(old.surface), border: referred(old.surface.border) } }),
    })),
  }
}

interface ReferredPart {
  readonly color: string | null
  readonly colorRef: string | null
}

function following<Part extends ReferredPart>(part: Part, change: Change): Part {
  // An unchanged part is returned as the same object, without a copy.
  const { color, ref } = change({ color: part.color, ref: part.colorRef })
  return color === part.color && ref === part.colorRef ? part : { ...part, color, colorRef: ref }
}

function effectFollowing(old: StyleEffect, change: Change): StyleEffect {
  const { color, ref } = change({ color: old.color ?? null, ref: old.colorRef ?? null })
  const tones =
    old.tones &&
    Object.fromEntries(
      Object.entries(old.tones).map(([scheme, tone]) => {
        const lead = change({ color: tone.lead, ref: tone.leadRef })
        const rest = change({ color: tone.rest, ref: tone.restRef })
        return [scheme, { lead: lead.color, leadRef: lead.ref, rest: rest.color, restRef: rest.ref }]
      }),
    )
  // The css holds the colour as text, so the new one can only be put in by searching for the old
  // one. That takes two colours that differ. When a swatch is forgotten the colour stays the same,
  // and the css is left alone.
  const isRecolored = old.color && color && old.color !== color
  return {
    ...old,
    ...(old.color !== undefined && { color, colorRef: ref }),
    ...(tones && { tones }),
    ...(isRecolored && old.css && { css: recoloredCss(old.css, old.color, color) }),
  }
}

type Cta = NonNullable<StyleDocument['cta']['primary']>

function ctaFollowing(cta: Cta, change: Change): Cta {
  const colors = Object.fromEntries(
    Object.entries(cta.colors).map(([scheme, old]) => {
      const changed = (['ground', 'label', 'border', 'underline'] as const).flatMap((part) => {
        // Each colour lies beside its reference under a matching name, such as `ground` and
        // `groundRef`.
        const { color, ref } = change({ color: old[part], ref: old[`${part}Ref`] })
        return [
          [part, color],
          [`${part}Ref`, ref],
        ]
      })
      return [scheme, { ...old, ...Object.fromEntries(changed) }]
    }),
  )
  return { ...cta, colors }
}

/** Every paint of a role's details, wherever it lies in them. */
function mapPaints(details: TextDetails, change: (paint: DetailPaint, scheme: string) => DetailPaint): TextDetails {
  // Details nest paints at several depths, so a paint is known by its shape and not by its path.
  const isPaint = (value: object): value is DetailPaint => 'hex' in value && 'alpha' in value
  // `name` is the key directly above a value, and for a paint that is its scheme. In `runs: [{
  // color: { dark: paint } }]` the walk passes 'runs', 'color' and 'dark', and `change` gets
  // 'dark'. Entries of an array keep the array's name.
  const map = (value: unknown, name: string): unknown => {
    if (typeof value !== 'object' || value === null) return value
    if (Array.isArray(value)) return value.map((entry) => map(entry, name))
    if (isPaint(value)) return change(value, name)
    return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, map(member, key)]))
  }
  return map(details, '') as TextDetails
}

/** A swatch has another colour than `before`: whatever follows it has, too, and letters on it can still be read. */
export function followSwatch(before: StyleDocument, document: StyleDocument, id: string, hex: string): StyleDocument {
  const followed = followRoles(mapReferences(document, (old) => (old.ref === id ? { color: hex, ref: id } : old)))
  // Stops are bare hex values, so they can be matched only by the swatch's former colour, and
  // `document` already has the new one. If two swatches had that colour, the stops belong to the
  // one that `swatchIdOfHex` names. With 'sun' going from '#f2a03d' to '#aa0000', the stops
  // '#17616b' and '#f2a03d' become '#17616b' and '#aa0000'.
  const old = before.swatches.find((swatch) => swatch.id === id)?.hex
  const withStops = (effect: StyleEffect): StyleEffect => {
    // Two chosen colours are known by what they were; a gradient with a name has its own.
    if (!old || effect.gradient || !effect.stops?.includes(old) || swatchIdOfHex(before, old) !== id) return effect
    const stops = effect.stops.map((stop) => (stop === old ? hex : stop))
    return { ...effect, stops, css: effect.css && recoloredCss(effect.css, old, hex) }
  }
  // The reference is still there after `mapReferences`, so it tells which grounds need a new ink.
  // It is worked out from `followed`, where the colours are up to date: a ground that turns
  // '#ffffee' gets the dark ink '#0e2b3a'.
  const withInk = <Ground extends ReferredPart | null | undefined>(ground: Ground): Ground =>
    ground?.colorRef === id ? { ...ground, ...colorWithInk(followed, id) } : ground
  return {
    ...followed,
    highlights: followed.highlights.map(withStops),
    textStyles: followed.textStyles.map((style) =>
      style.effects ? { ...style, effects: style.effects.map(withStops) } : style,
    ),
    pairings: followed.pairings.map((pairing) => ({
      ...pairing,
      ...(pairing.ground && { ground: withInk(pairing.ground) }),
      ...(pairing.surface && { surface: withInk(pairing.surface) }),
    })),
  }
}

/** A swatch is gone. What followed it keeps its colour. */
export const forgetSwatch = (document: StyleDocument, id: string): StyleDocument =>
  mapReferences(document, (old) => (old.ref === id ? { color: old.color, ref: null } : old))

/** The schemes' roles may have other colours: texts and details that follow them take these. */
export function followRoles(document: StyleDocument): StyleDocument {
  const colorOf = (role: string | null | undefined) => (role ? roleColor(document, role) : undefined)
  return {
    ...document,
    textStyles: document.textStyles.map((old) => {
      const found = colorOf(old.colorRole)
      const details =
        old.details &&
        mapPaints(old.details, (paint, scheme) => {
          // Without a role, or without a colour for it in this scheme, there is no hex and the
          // paint stays as it is.
          const hex = colorOf(paint.role)?.roleColors[scheme]
          return hex && hex !== paint.hex ? { ...paint, hex } : paint
        })
      // `found` comes after `old` so that the role's present colours win. For a text without a
      // role it is undefined, which spreads to nothing.
      return { ...old, ...found, ...(details && { details }) }
    }),
  }
}
