import { rgbOf } from 'basics/colors'
import type { CSSProperties } from 'react'
import type { LinkDetails, PaintMap } from 'renderer/bridge'

/** Times the unit of the sheet. */
export const unitCalc = (value: number): string => `calc(var(--u) * ${Number(value.toFixed(4))})`

/** A detail's colour in a scheme; that of the first scheme where it states none. */
export function paintCss(paints: PaintMap | null | undefined, scheme: string): string | undefined {
  const paint = paints?.[scheme] ?? Object.values(paints ?? {})[0]
  if (!paint) return undefined
  return paint.alpha >= 1 ? paint.hex : `rgb(${rgbOf(paint.hex).join(' ')} / ${paint.alpha})`
}

/** A link or a term within running text. */
export function runCss(detail: LinkDetails, scheme: string): CSSProperties {
  const { underline, offset, thickness, style, weight } = detail
  return {
    color: paintCss(detail.color, scheme),
    ...(underline != null && { textDecorationLine: underline ? 'underline' : 'none' }),
    ...(underline && {
      textUnderlineOffset: offset == null ? undefined : `${offset}em`,
      textDecorationThickness: thickness == null ? undefined : unitCalc(thickness),
      textDecorationStyle: (style ?? undefined) as CSSProperties['textDecorationStyle'],
      textDecorationColor: paintCss(detail.lineColor, scheme),
    }),
    ...(weight != null && { fontWeight: weight }),
  }
}
