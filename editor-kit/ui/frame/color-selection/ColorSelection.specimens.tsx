/*
 * Shows the colour picker in several states, each working on its own. Picker keeps the colour in
 * local state, so that the controls respond, and borrows the engine's conversion between colour
 * spaces. Gradient wraps it with state for the fill mode, the stops and the active stop.
 */
import type { Color } from 'editor-kit/api'
import type { FillMode, GradientStop } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { ColorSelection, type ColorSelectionProps } from '.'

/**
 * The start colour counts only on the first render. Props given by a state can replace the label
 * and includeAlpha, but not the colour or its setter, which are set after them.
 */
function Picker({ start, ...props }: { readonly start: Color } & Partial<ColorSelectionProps>) {
  const { editor } = useEditorSDK().engine
  const [color, setColor] = useState(start)
  return (
    <ColorSelection
      label="Fill"
      includeAlpha
      {...props}
      color={color}
      setColor={setColor}
      convertColorSpace={(given, space) => editor.convertColorToColorSpace(given, space)}
    />
  )
}

const red = { r: 0.9, g: 0.3, b: 0.2, a: 1 }
const firstStops: readonly GradientStop[] = [
  { id: 'a', stop: 0, color: red },
  { id: 'b', stop: 1, color: { r: 0.2, g: 0.3, b: 0.9, a: 1 } },
]

function Gradient() {
  const [mode, setMode] = useState<FillMode>('Linear')
  const [stops, setStops] = useState(firstStops)
  const [active, setActive] = useState('a')
  return (
    <Picker
      start={red}
      showGradientControls
      colorMode={mode}
      setColorMode={setMode}
      gradientStops={stops}
      onGradientStopsChange={setStops}
      activeGradientStopId={active}
      onActiveGradientStopChange={setActive}
      gradientAspectRatio={1}
    />
  )
}

/**
 * A state is an element, or a component such as Gradient where it needs hooks of its own. The RGB
 * colours bring up the opacity slider, the CMYK one the tint slider.
 */
export default {
  part: 'Color selection',
  states: {
    screen: <Picker start={{ r: 0.25, g: 0.4, b: 0.95, a: 0.8 }} />,
    press: <Picker start={{ c: 0.8, m: 0.2, y: 0, k: 0.1, tint: 0.9 }} />,
    gradient: Gradient,
    'switched off': <Picker start={{ r: 0.9, g: 0.4, b: 0.2, a: 1 }} isDisabled onContainerClick={() => {}} />,
  },
} satisfies Specimens
