/*
 * Works out how a pairing looks when it brings its own scheme or colours. It layers these onto
 * copies of the document: first ground, then surface, then letters, highlights and buttons, so
 * that the rows can draw from the result without knowing of any override. The document passed in
 * is never changed. Beside it come the CSS variables for the band across the sheet, which exist
 * only with a ground or a scheme of the pairing's own.
 */
import type { CtaVariant, Pairing, StyleDocument, StyleEffect } from 'renderer/bridge'
import { recoloredCss } from '../../document/effects'
import { schemeVariables } from '../../document/schemes'

// A pairing may bring its own scheme, ground, surface and letters. It is then drawn from a document changed accordingly.

interface Band {
  readonly scheme: string
  /** The style as this pairing shows it. */
  readonly canvas: StyleDocument
  /** Colours for the full width of the sheet; null where the pairing lies on the sheet itself. */
  readonly variables: Readonly<Record<string, string>> | null
}

export function pairingBand(document: StyleDocument, pairing: Pairing, shownScheme: string): Band {
  const { ground, surface, inks, colors, cta } = pairing
  // A scheme id that the document does not have counts as none, and the pairing follows the scheme
  // shown.
  const ownScheme = document.schemes.find(({ id }) => id === pairing.scheme)?.id
  const scheme = ownScheme ?? shownScheme
  const highlight = colors?.highlight?.color
  // With nothing to override, the very same document is passed on instead of a copy.
  if (!ground && !surface && !ownScheme && !inks && !highlight && !cta) {
    return { scheme, canvas: document, variables: null }
  }
  const onGround = ground ? overrideScheme(document, scheme, ground) : document
  // Both write to the same scheme, so a surface's colours win over the ground's wherever both are
  // given.
  const onSurface = surface ? overrideScheme(onGround, scheme, surface) : onGround
  const roles = new Set(pairing.items.flatMap((item) => ('role' in item ? [item.role] : [])))
  const canvas: StyleDocument = {
    ...onSurface,
    textStyles: onSurface.textStyles.map((style) => {
      // Only roles that the pairing contains are touched. The style's own colour was meant for
      // another background, so on a new ground or surface it gives way to the letter colour set
      // here, or to null. The references are cleared with it, as they would still name the old
      // colour.
      const ink = inks?.[style.id]
      if (!roles.has(style.id) || !(ground || surface || ink)) return style
      return { ...style, color: ink ?? null, colorRef: null, colorRole: null, roleColors: null }
    }),
    highlights: highlight
      ? onSurface.highlights.map((effect) => recolourEffect(effect, highlight))
      : onSurface.highlights,
    cta: {
      primary: previewCtaPaint(onSurface.cta.primary, cta?.primary as CtaOverride | null | undefined, scheme),
      secondary: previewCtaPaint(onSurface.cta.secondary, cta?.secondary as CtaOverride | null | undefined, scheme),
    },
  }
  // Taken before the surface is applied: the band shows the ground, while the surface is painted
  // as a box within it.
  const variables = ground || ownScheme ? schemeVariables(onGround, scheme) : null
  return {
    scheme,
    canvas,
    variables: variables && { ...variables, '--sc-mark-hover': variables['--sc-foreground'] ?? 'currentcolor' },
  }
}

/** Muted text and lines follow from the new letters. */
function overrideScheme(
  document: StyleDocument,
  scheme: string,
  { color, ink }: { readonly color: string | null; readonly ink: string | null },
): StyleDocument {
  const old = document.schemes.find(({ id }) => id === scheme) ?? { id: scheme, colors: {} }
  const { muted: _, border: __, ...kept } = old.colors
  const changed = {
    ...old,
    colors: { ...kept, ...(color && { background: color }), ...(ink && { foreground: ink }) },
  }
  // A scheme made up above is not in the list and has to be appended, as the map would find
  // nothing to replace.
  const isKnown = document.schemes.includes(old)
  return {
    ...document,
    schemes: isKnown
      ? document.schemes.map((entry) => (entry === old ? changed : entry))
      : [...document.schemes, changed],
  }
}

interface OverrideColor {
  readonly color: string | null
  readonly colorRef: string | null
}

interface CtaOverride {
  readonly style?: CtaVariant['style']
  readonly ground?: OverrideColor | null
  readonly label?: OverrideColor
  readonly border?: OverrideColor
}

const borderOf = (cta: CtaVariant, style: CtaVariant['style']) => {
  if (style === 'text') return 0
  // An outline button without a border width would have no outline, so 0 becomes 0.1.
  return style === 'outline' ? cta.borderWidth || 0.1 : cta.borderWidth
}

function previewCtaPaint(
  cta: CtaVariant | null,
  override: CtaOverride | null | undefined,
  scheme: string,
): CtaVariant | null {
  if (!cta || !override) return cta
  const { ground, label, border } = override
  const style = override.style ?? cta.style
  const isRestyled = style !== cta.style
  // A button without colours for this scheme starts from the first set it has; the result is
  // stored under the scheme in use, and the other sets stay.
  const colors = cta.colors[scheme] ?? Object.values(cta.colors)[0]
  if (!colors) return cta
  // Later spreads win. A ground of undefined keeps the old one, whereas null removes it. Another
  // style clears the label colour, but a label given in the override comes after and is kept. The
  // underline goes whenever the label may have changed.
  const changed = {
    ...colors,
    ...(ground !== undefined && { ground: ground?.color ?? null, groundRef: ground?.colorRef ?? null, groundAlpha: 1 }),
    ...(isRestyled && { label: null, labelRef: null }),
    ...(label && { label: label.color, labelRef: label.colorRef }),
    ...((label || isRestyled) && { underline: null, underlineRef: null }),
    ...(border && { border: border.color, borderRef: border.colorRef, borderAlpha: 1 }),
  }
  return { ...cta, style, borderWidth: borderOf(cta, style), colors: { ...cta.colors, [scheme]: changed } }
}

/** The same effect in another colour, also inside the drawings of markers. */
export function recolourEffect(effect: StyleEffect, hex: string): StyleEffect {
  if (effect.kind === 'twoTone' && effect.tones) {
    // A two-tone effect changes only its rest colour, in every scheme.
    const tones = Object.entries(effect.tones).map(([scheme, tone]) => [scheme, { ...tone, rest: hex, restRef: null }])
    return { ...effect, tones: Object.fromEntries(tones) }
  }
  const old = effect.color ?? effect.stops?.[0]
  // With no former colour there is nothing to replace in the CSS, so the new one is simply added.
  if (!old) return { ...effect, css: { ...effect.css, color: hex } }
  return {
    ...effect,
    ...(effect.color && { color: hex }),
    colorRef: null,
    css: recoloredCss(effect.css ?? {}, old, hex),
  }
}
