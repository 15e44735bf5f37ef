export { SliderField, type SliderFieldProps } from './SliderField'
export {
  FreeSliderField,
  LabeledSliderField,
  type LabeledSliderFieldProps,
  SliderInput,
  type SliderInputProps,
} from './SliderInput'
export { roundToThousandths, SliderMath } from './sliderValues'
