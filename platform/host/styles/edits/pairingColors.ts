/*
 * Applies an edit of a pairing in two parts: plain fields go through applyStyleEdit, while scheme,
 * ground and surface are worked out here and laid over its result. Colours are looked up in the
 * style, and a ground gets its ink from the foregrounds and backgrounds of the schemes.
 */
import { readableOn } from 'basics/colors'
import type { Pairing, PairingEdit, StyleDocument } from 'renderer/bridge'
import { pairingsOf, schemeColors, schemeIds } from 'renderer/style/document'
import { applyStyleEdit, styleColorLookup } from 'renderer/style/edits'
import { found, refuse } from '../refusals'

/** The colours of a pairing, each with letters that can be read on it. */
export function withColoredPairing(document: StyleDocument, edit: PairingEdit): StyleDocument {
  const { ground, scheme, surface, ...others } = edit
  const old = found(pairingsOf(document), ({ id }) => id === edit.id, 'pairing')
  if (scheme && !document.schemes.some(({ id }) => id === scheme)) return refuse()
  const changed = applyStyleEdit(document, others) ?? refuse()
  // A field that is left out keeps its old value, whereas null clears the ground or the surface,
  // so the two must not be merged into one check.
  const colored: Partial<Pairing> = {
    ...(scheme !== undefined && { scheme }),
    ...(ground !== undefined && { ground: ground === null ? null : colorWithInk(document, ground) }),
    ...(surface !== undefined && { surface: surface && changedSurface(document, old.surface, surface) }),
  }
  return {
    ...changed,
    pairings: changed.pairings.map((pairing) => (pairing.id === edit.id ? { ...pairing, ...colored } : pairing)),
  }
}

/** A ground with the letters that read best on it. */
export function colorWithInk(document: StyleDocument, value: string) {
  const color = styleColorLookup(document, value) ?? refuse()
  const inks = schemeIds(document).flatMap((id) => {
    const { foreground, background } = schemeColors(document, id)
    return [foreground, background].filter((ink) => ink !== undefined)
  })
  return { ...color, ink: readableOn(color.color, ...inks) }
}

type Surface = NonNullable<Pairing['surface']>

function changedSurface(
  document: StyleDocument,
  old: Pairing['surface'],
  edit: NonNullable<PairingEdit['surface']>,
): Surface {
  const colored = edit.ground === undefined ? undefined : colorWithInk(document, edit.ground)
  // A new surface needs a ground to start from and is refused without one. An existing surface can
  // change in part: an edit with just a padding keeps its ground, ink and radius.
  const start = old ?? (colored ? { ...colored, radius: 0.5, padding: 1.5, border: null } : refuse())
  // Undefined keeps the border, null takes it away, an object changes it.
  const line = edit.border
  return {
    ...start,
    ...colored,
    radius: edit.radius ?? start.radius,
    padding: edit.padding ?? start.padding,
    border: line === undefined ? start.border : line && changedBorder(document, start.border, line),
  }
}

function changedBorder(
  document: StyleDocument,
  old: Surface['border'],
  { color, width }: { readonly color?: string; readonly width?: number },
): NonNullable<Surface['border']> {
  // A width alone keeps the old colour and therefore needs a border to be there. A colour alone
  // keeps the old width, or gets 0.0625 where there was no border.
  const found = color === undefined ? old : styleColorLookup(document, color)
  if (!found) return refuse()
  return { color: found.color, colorRef: found.colorRef, width: width ?? old?.width ?? 0.0625 }
}
