export {
  SaturationBrightnessSelector,
  type SaturationBrightnessSelectorProps,
} from './area/SaturationBrightnessSelector'
