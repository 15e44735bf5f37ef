import type { BlendModeEnumValues } from 'canvaskit-wasm'
import type { BlendMode } from 'editor-kit/module'

/** The library's mode for each of ours. Where it has none, the nearest stands in. */
export const blendModes: Readonly<Record<BlendMode, Exclude<keyof BlendModeEnumValues, 'values'>>> = {
  PassThrough: 'SrcOver',
  Normal: 'SrcOver',
  Darken: 'Darken',
  Multiply: 'Multiply',
  ColorBurn: 'ColorBurn',
  LinearBurn: 'Multiply',
  Lighten: 'Lighten',
  Screen: 'Screen',
  ColorDodge: 'ColorDodge',
  LinearDodge: 'Plus',
  LightenColor: 'Lighten',
  DarkenColor: 'Darken',
  Overlay: 'Overlay',
  SoftLight: 'SoftLight',
  HardLight: 'HardLight',
  VividLight: 'HardLight',
  LinearLight: 'HardLight',
  PinLight: 'HardLight',
  HardMix: 'HardLight',
  Difference: 'Difference',
  Exclusion: 'Exclusion',
  Subtract: 'Difference',
  Divide: 'ColorDodge',
  Hue: 'Hue',
  Saturation: 'Saturation',
  Color: 'Color',
  Luminosity: 'Luminosity',
}
