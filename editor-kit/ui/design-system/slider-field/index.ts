export { SliderField, type SliderFieldProps } from './SliderField'
export { FreeSliderField, LabeledSliderField, SliderInput, type SliderInputProps } from './SliderInput'
