import { type Color, isCMYKColor, isRGBAColor } from 'editor-kit/api'
import type { RGBA } from 'editor-kit/module'
import { type HSVColor, hsvToRgb, rgbToHsv } from 'editor-kit/ui/design-rules'
import type { OwnerAnswer } from 'editor-kit/ui/design-system/field'
import { useFollowedHsv } from './useFollowedHsv'

export interface EditedColor {
  readonly color: Color
  /** May answer the colour that was really stored. */
  readonly setColor: (color: Color) => OwnerAnswer<Color>
  /** Without it, a colour stays in its space. */
  readonly convertColorSpace?: (color: Color, space: 'sRGB' | 'CMYK') => Color
  readonly includeAlpha?: boolean
}

const black: RGBA = { r: 0, g: 0, b: 0, a: 1 }

/** A colour of any space as it is shown on the screen and picked by hue, saturation and brightness. */
export function useEditedColor({ color, setColor, convertColorSpace, includeAlpha }: EditedColor) {
  const toRGBA = (given: Color): RGBA => {
    const shown = isRGBAColor(given) ? given : convertColorSpace?.(given, 'sRGB')
    return shown && isRGBAColor(shown) ? shown : black
  }
  const rgba = toRGBA(color)
  const [hsv, follow] = useFollowedHsv(color, rgba)

  /** Answers the colour that was stored. */
  const write = (next: Color, nextHsv = rgbToHsv(toRGBA(next), hsv)): Color => {
    follow(next, nextHsv)
    return setColor(next) ?? next
  }
  const pick = (next: HSVColor) => {
    // What one picks is meant to be seen.
    const picked: RGBA = { ...hsvToRgb(next), a: includeAlpha && rgba.a === 0 ? 1 : rgba.a }
    if (!isCMYKColor(color)) return void write(picked, next)
    if (!convertColorSpace) throw new Error('convertColorSpace is required for CMYK color space')
    write(convertColorSpace(picked, 'CMYK'), next)
  }
  return { rgba, hsv, write, pick }
}
