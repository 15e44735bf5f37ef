/*
 * Shows the shade area with an owner that keeps the colour as HSV and prints its hex form below.
 */
import { type HSVColor, hsvToRgb, rgbaToHex } from 'editor-kit/ui/design-rules'
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { SaturationBrightnessSelector } from './SaturationBrightnessSelector'

function Area({ isDisabled, ...start }: HSVColor & { isDisabled?: boolean }) {
  const [color, setColor] = useState<HSVColor>(start)
  return (
    <div style={{ width: 200 }}>
      <SaturationBrightnessSelector value={color} onChange={setColor} isDisabled={isDisabled} aria-label="Shade" />
      <output>{rgbaToHex({ ...hsvToRgb(color), a: 1 })}</output>
    </div>
  )
}

/**
 * Black looks the same at every hue, but the state still holds h 0.1, so dragging up and to the
 * right brings out that hue.
 */
export default {
  part: 'SaturationBrightnessSelector',
  states: {
    blue: <Area h={0.62} s={0.7} v={0.9} />,
    'black keeps its hue': <Area h={0.1} s={0} v={0} />,
    disabled: <Area h={0.4} s={0.5} v={0.5} isDisabled />,
  },
} satisfies Specimens
