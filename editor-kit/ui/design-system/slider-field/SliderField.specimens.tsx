import { useState } from 'react'
import type { Specimens } from 'tools/parts/Specimens'
import { FreeSliderField, LabeledSliderField, type SliderFieldProps, SliderInput, type SliderInputProps } from '.'

const toggleLabel = 'Display direct value input'

function Slider({ value: first, ...props }: Partial<SliderInputProps> & { value: number }) {
  const [value, setValue] = useState(first)
  return (
    <div style={{ paddingInlineStart: 32, width: 160 }}>
      <SliderInput
        name="amount"
        spec={{ min: 0, max: 100 }}
        toggleLabel={toggleLabel}
        rangeProps={{ 'aria-label': 'Amount' }}
        {...props}
        value={value}
        onWrite={setValue}
      />
    </div>
  )
}

function Labeled() {
  const [value, setValue] = useState(0.5)
  return (
    <div style={{ alignItems: 'center', display: 'grid', gridTemplateColumns: '96px 160px' }}>
      <LabeledSliderField
        name="opacity"
        label="Opacity"
        spec={{ min: 0, max: 1 }}
        defaultValue={1}
        toggleLabel={toggleLabel}
        value={value}
        onWrite={setValue}
      />
    </div>
  )
}

function Free(props: Partial<SliderFieldProps>) {
  const [value, setValue] = useState(200)
  return (
    <FreeSliderField
      name="hue"
      spec={{ min: 0, max: 360 }}
      hideTrackBackground
      style={{ background: 'linear-gradient(90deg, red, yellow, lime, cyan, blue, magenta, red)' }}
      rangeProps={{ 'aria-label': 'Hue' }}
      {...props}
      value={value}
      onWrite={setValue}
    />
  )
}

export default {
  part: 'SliderField',
  states: {
    regular: <Slider value={40} defaultValue={50} />,
    'at its default': <Slider value={50} defaultValue={50} />,
    'at its minimum': <Slider value={0} />,
    'at its maximum': <Slider value={100} />,
    'percent, centred': <Slider value={0.4} spec={{ min: -1, max: 1 }} defaultValue={0} centered />,
    'centred, below': <Slider value={-30} spec={{ min: -100, max: 100 }} defaultValue={0} centered />,
    decimals: <Slider value={1.25} spec={{ min: 0, max: 4, step: 0.05 }} />,
    'scale of its own': <Free />,
    disabled: <Slider value={40} isDisabled />,
    labelled: <Labeled />,
  },
} satisfies Specimens
