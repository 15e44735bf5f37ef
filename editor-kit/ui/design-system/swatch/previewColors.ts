import type { RGBA } from 'editor-kit/module'
import { parseCssColor, rgbaToCss, rgbaToHex } from 'editor-kit/ui/design-rules'

type OneColor = RGBA | string

/** What a swatch shows: one colour or any background of a style sheet, several for a mixed selection, or none. */
export type PreviewColor = OneColor | readonly OneColor[] | null

export interface PreviewProps {
  readonly previewColor?: PreviewColor
  readonly hidePreviewLabel?: boolean
  /** Stands in place of the colour's code. */
  readonly customPreviewLabel?: string
  /** Legible on any ground, such as a gradient. */
  readonly invertedLabel?: boolean
}

const isList = (colors: PreviewColor): colors is readonly OneColor[] => Array.isArray(colors)

export const previewColors = (colors: PreviewColor | undefined): readonly OneColor[] =>
  colors ? (isList(colors) ? colors : [colors]) : []

export const toRGBA = (color: OneColor): RGBA | undefined => (typeof color === 'string' ? parseCssColor(color) : color)

export const toBackground = (color: OneColor): string => (typeof color === 'string' ? color : rgbaToCss(color))

/** Only a single colour has a label. */
export function previewLabel({ previewColor, hidePreviewLabel, customPreviewLabel }: PreviewProps): string | undefined {
  const [color, ...others] = previewColors(previewColor)
  if (hidePreviewLabel || !color || others.length > 0) return undefined
  const rgba = toRGBA(color)
  return customPreviewLabel || (rgba && rgbaToHex(rgba).toUpperCase())
}
