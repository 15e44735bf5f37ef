import type { Color } from 'editor-kit/api'
import type { RGBA } from 'editor-kit/module'
import { type HSVColor, rgbToHsv } from 'editor-kit/ui/design-rules'
import { useState } from 'react'
import { isSameColor } from './isSameColor'

/**
 * The colour being edited by hue, saturation and brightness. Black and greys don't carry all of these: while the person edits, they
 * stay what they were, and only a colour from elsewhere changes them.
 */
export function useFollowedHsv(color: Color, rgba: RGBA): [HSVColor, (set: Color, hsv: HSVColor) => void] {
  const [state, setState] = useState(() => {
    const hsv = rgbToHsv(rgba)
    return { given: color, hsv, chosen: { color, hsv } }
  })
  const { given, hsv, chosen } = state
  // An undo may bring back what the person has chosen before a colour from elsewhere.
  if (!isSameColor(color, given))
    setState({ ...state, given: color, hsv: isSameColor(color, chosen.color) ? chosen.hsv : rgbToHsv(rgba, hsv) })
  return [hsv, (color, hsv) => setState((current) => ({ ...current, hsv, chosen: { color, hsv } }))]
}
