/*
 * Shows the three colour sliders together for a blue, a grey and a disabled set. Each set keeps
 * its own state, so moving the hue also recolours the other two tracks.
 */
import type { HSVColor } from 'editor-kit/ui/design-rules'
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { HueSlider, OpacitySlider, TintSlider } from './ColorSlider'

const toggle = { toggleNumberInputAriaLabel: 'Display direct value input' }

function Sliders({ isDisabled, ...start }: HSVColor & { isDisabled?: boolean }) {
  // The props only seed the state; later changes come from the hue slider.
  const [color, setColor] = useState<HSVColor>(start)
  // Opacity and tint share this number, so moving one moves the other.
  const [share, setShare] = useState(0.6)
  const common = { ...toggle, isDisabled, hsvColor: color }
  return (
    <div style={{ width: 264, paddingInlineStart: 8 }}>
      <HueSlider {...common} label="Hue" onChange={setColor} />
      <OpacitySlider {...common} label="Opacity" value={share} onChange={setShare} />
      <TintSlider {...common} label="Tint" value={share} onChange={setShare} />
    </div>
  )
}

export default {
  part: 'ColorSliders',
  states: {
    blue: <Sliders h={0.62} s={0.7} v={0.9} />,
    'grey keeps its hue': <Sliders h={0.1} s={0} v={0.5} />,
    disabled: <Sliders h={0.4} s={0.8} v={0.7} isDisabled />,
  },
} satisfies Specimens
