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
  const [state, setState] = useState(() => ({ given: color, set: color, hsv: rgbToHsv(rgba) }))
  if (!isSameColor(color, state.given))
    setState({
      ...state,
      given: color,
      hsv: isSameColor(color, state.set) ? state.hsv : rgbToHsv(rgba, state.hsv),
    })
  return [state.hsv, (set, hsv) => setState((current) => ({ ...current, set, hsv }))]
}
