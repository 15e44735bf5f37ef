export {
  SaturationBrightnessSelector,
  type SaturationBrightnessSelectorProps,
} from './area/SaturationBrightnessSelector'
export { GradientControls, type GradientControlsProps } from './gradient/GradientControls'
export type { StopsChange } from './gradient/useGradientStops'
export { ColorBox, type ColorBoxProps } from './modes/ColorBox'
export { ColorModeMismatchNotice, type ColorModeMismatchNoticeProps } from './modes/ColorModeMismatchNotice'
export { ColorModeSelect, type ColorModeSelectProps } from './modes/ColorModeSelect'
export { ColorSpaceSelect, type ColorSpaceSelectProps } from './modes/ColorSpaceSelect'
export { EyeDropperButton, type EyeDropperButtonProps } from './modes/EyeDropperButton'
export { useEyeDropper } from './modes/useEyeDropper'
export {
  HueSlider,
  type HueSliderProps,
  OpacitySlider,
  type ShareSliderProps,
  TintSlider,
} from './sliders/ColorSlider'
export { CMYKControls, type CMYKControlsProps } from './values/CMYKControls'
export { HexColorField, type HexColorFieldProps } from './values/HexColorField'
export { RGBControls, type RGBControlsProps } from './values/RGBControls'
