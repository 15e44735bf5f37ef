import { isHexColor, rgbaOf } from 'basics/colors'
import type { RGB } from './StyleLibraries'

/** Styles write their colours as `#rrggbb`; anything else is none. */
export function hexToRgb(text: string | null | undefined): RGB | null {
  if (!isHexColor(text)) return null
  const { r, g, b } = rgbaOf(text)
  return { r, g, b }
}
