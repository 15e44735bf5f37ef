export {
  SaturationBrightnessSelector,
  type SaturationBrightnessSelectorProps,
} from './area/SaturationBrightnessSelector'
export { GradientControls, type GradientControlsProps } from './gradient/GradientControls'
export type { StopsChange } from './gradient/useGradientStops'
export {
  HueSlider,
  type HueSliderProps,
  OpacitySlider,
  type ShareSliderProps,
  TintSlider,
} from './sliders/ColorSlider'
