import { parseHexColor } from 'editor-kit/ui/design-rules'
import type { RGB } from './StyleLibraries'

/** Styles write their colours as `#rrggbb`; anything else is none. */
export const isHexColor = (text: string | null | undefined): text is string => /^#[\da-f]{6}$/i.test(text ?? '')

export function hexToRgb(text: string | null | undefined): RGB | null {
  if (!isHexColor(text)) return null
  const { r, g, b } = parseHexColor(text)
  return { r, g, b }
}
