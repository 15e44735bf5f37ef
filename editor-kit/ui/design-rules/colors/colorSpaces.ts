/*
 * Tells engine colours apart by space and brings them to sRGB where they have to be drawn. Engine
 * colours are recognised by type guards, asset colours by their `colorSpace` tag. A CMYK asset is
 * first made an engine colour with full tint, then takes the same conversion as the others. The
 * converter is handed in by the caller, so no state is kept here.
 */
import { type CMYKColor, type Color, type EditorAPI, isCMYKColor, isRGBAColor, isSpotColor } from 'editor-kit/api'
import type { AssetColor, ColorSpaceName, RGBA } from 'editor-kit/module'

/** What the colour picker may be held to. */
export type ColorMode = 'Any' | 'RGB' | 'CMYK'

export const colorModeToColorSpace = { RGB: 'sRGB', CMYK: 'CMYK' } as const satisfies Partial<
  Record<ColorMode, ColorSpaceName>
>

export type Converter = Pick<EditorAPI, 'convertColorToColorSpace'>

export function getColorSpace(color: Color): ColorSpaceName {
  if (isRGBAColor(color)) return 'sRGB'
  if (isCMYKColor(color)) return 'CMYK'
  if (isSpotColor(color)) return 'SpotColor'
  throw new Error('Unknown color space!')
}

export function toSRGBColors(color: Color, editor: Converter): RGBA
export function toSRGBColors(colors: readonly Color[], editor: Converter): RGBA[]
export function toSRGBColors(colors: Color | readonly Color[], editor: Converter): RGBA | RGBA[] {
  const convert = (color: Color) =>
    isRGBAColor(color) ? color : (editor.convertColorToColorSpace(color, 'sRGB') as RGBA)
  return Array.isArray(colors) ? colors.map(convert) : convert(colors as Color)
}

/** The colour of a colour asset as it is shown, always opaque. */
export function assetColorToRGBA(color: AssetColor, engine: { readonly editor: Converter }): RGBA {
  // A spot colour is shown by its representation; without one, `shown` is undefined and ends in
  // the error below.
  const shown = color.colorSpace === 'SpotColor' ? color.representation : color
  switch (shown?.colorSpace) {
    case 'sRGB': {
      const { r, g, b } = shown
      return { r, g, b, a: 1 }
    }
    case 'CMYK': {
      const { c, m, y, k } = shown
      return toSRGBColors({ c, m, y, k, tint: 1 }, engine.editor)
    }
    default:
      throw new Error('Error parsing color')
  }
}

/**
 * The tint has no part in the label: m 0.5 reads "M 50" at whatever tint.
 */
export const cmykColorToLabelString = (color: CMYKColor): string =>
  (['c', 'm', 'y', 'k'] as const)
    .map((ink) => `${ink.toUpperCase()} ${Math.round(100 * color[ink])}`)
    .join('\u00a0\u00a0')
