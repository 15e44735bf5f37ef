import type { CtaVariant, StyleDocument } from 'renderer/bridge'
import { bodySize } from '../../document'

/** Lengths of a button are stored in em and told in pixels, as the label stands at body size. */
export function labelPixels(canvas: StyleDocument, { ratio }: CtaVariant) {
  const size = bodySize(canvas) * (ratio && ratio > 0 ? ratio : 1)
  return {
    fromEm: (em: number) => Number((em * size).toFixed(2)),
    toEm: (pixels: number) => Number((pixels / size).toFixed(3)),
  }
}
