/*
 * Translates between a button's colour parts and the document. shownPart reads what a part looks
 * like under a scheme and whether its own colour can be dropped; partEdit builds the fields that
 * set or drop it.
 */
import type { CtaEdit, CtaVariant, StyleDocument } from 'renderer/bridge'
import { ctaPaint, ctaUnderlinePaint } from '../../canvas/cta/ctaPaint'

// The colours of a button, each of which can be one of the style's or follow another.

export type CtaPart = 'ground' | 'label' | 'border' | 'underline'

export type CtaFields = Omit<CtaEdit, 'op' | 'variant'>

export const ctaPartTitles: Readonly<Record<CtaPart, string>> = {
  ground: 'Ground',
  label: 'Label',
  border: 'Border',
  underline: 'Underline',
}

interface ShownPart {
  readonly hex: string | null | undefined
  readonly ref: string | null | undefined
  /** Takes the part's own colour away, where it has one that can go. */
  readonly reset?: string
}

/**
 * The reset wording tells what the part falls back to. Ground offers it only on an outline button
 * and label only on a filled one, each only when painted.
 */
export function shownPart(canvas: StyleDocument, cta: CtaVariant, scheme: string, part: CtaPart): ShownPart {
  const paint = ctaPaint(canvas, cta, scheme)
  switch (part) {
    case 'ground': {
      const isOwn = cta.style === 'outline' && paint.ground
      return { hex: paint.ground, ref: paint.groundRef, reset: isOwn ? 'None' : undefined }
    }
    case 'label': {
      const isOwn = cta.style === 'fill' && paint.label
      return { hex: paint.ink, ref: paint.labelRef, reset: isOwn ? 'Use the color that reads best' : undefined }
    }
    case 'border':
      return { hex: paint.border, ref: paint.borderRef, reset: paint.borderOwn ? 'Same as the label' : undefined }
    case 'underline': {
      // There may be no underline paint, in which case all three values are undefined.
      const line = ctaUnderlinePaint(canvas, cta, scheme)
      return { hex: line?.color, ref: line?.ref, reset: line?.own ? 'Same as the label' : undefined }
    }
  }
}

/**
 * A null colour drops the part's own one. Underline is nested under decoration, and border is
 * written as borderColor.
 */
export function partEdit(part: CtaPart, scheme: string, color: string | null): CtaFields {
  if (part === 'underline') return { scheme, decoration: { color } }
  return { scheme, [part === 'border' ? 'borderColor' : part]: color }
}
