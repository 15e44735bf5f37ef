/*
 * Resolves a colour pick of a text detail to its title and its paints, and turns paints into the
 * hex and caption that a row shows for a scheme.
 */
import type { DetailPaint, PaintMap, StyleDocument, TextDetails } from 'renderer/bridge'
import { textColorRoleLabel } from '../../document'

/** Which colour of a text role's details is being chosen. */
export type DetailPick =
  { readonly part: 'link' | 'list' | 'fill' | 'border' } | { readonly part: 'run'; readonly name: string }

export function detailPickTitle(pick: DetailPick): string {
  if (pick.part === 'run') return `Run color: ${pick.name}`
  return { link: 'Link color', list: 'Marker color', fill: 'Surface fill', border: 'Surface line' }[pick.part]
}

export function detailPaintsOf(details: TextDetails | null | undefined, pick: DetailPick): PaintMap | null | undefined {
  if (pick.part === 'run') return details?.runs?.find(({ name }) => name === pick.name)?.color
  // Fill and border lie directly on the surface, whereas a link or list keeps its paints under
  // color.
  return pick.part === 'fill' || pick.part === 'border' ? details?.surface?.[pick.part] : details?.[pick.part]?.color
}

/**
 * A scheme without an entry of its own borrows the first paint in the map; an empty or missing map
 * gives undefined.
 */
export const paintIn = (paints: PaintMap | null | undefined, scheme: string): DetailPaint | undefined =>
  paints?.[scheme] ?? Object.values(paints ?? {})[0]

/** A detail's colour in a scheme, in words. */
export function detailCaption(document: StyleDocument, paints: PaintMap | null | undefined, scheme: string) {
  const paint = paintIn(paints, scheme)
  if (!paint) return {}
  const { hex, alpha, ref, role } = paint
  const name = role ? textColorRoleLabel(role) : document.swatches.find(({ id }) => id === ref)?.name
  // A swatch named Ink at alpha 0.5 reads "Ink · 50%". Without a name the hex stands in, but only
  // below full opacity; an opaque unnamed colour has no caption.
  const caption = alpha < 1 ? `${name ?? hex.toUpperCase()} · ${Math.round(alpha * 100)}%` : name
  return { paint, hex, caption }
}
