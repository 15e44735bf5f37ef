import type {
  AngleUnit,
  AnimationEasing,
  BooleanOperation,
  DesignUnit,
  FontSizeUnit,
  MatteMode,
  PositionMode,
  SceneLayout,
  SceneMode,
  ScriptStyle,
  SizeMode,
  VariableType,
  ZoomAutoFitAxis,
} from 'editor-kit/module'
import { define, type Struct } from 'superstruct'

/** Exactly one of these texts. */
function oneOf<Name extends string>(check: string, names: readonly Name[]): Struct<Name, null> {
  const known: ReadonlySet<unknown> = new Set(names)
  const expected = names.map((name) => `"${name}"`).join(', ')
  return define(check, (value) => known.has(value) || `expected one of ${expected}, but got "${value}"`)
}

const animationKinds = [
  'slide',
  'pan',
  'fade',
  'blur',
  'grow',
  'zoom',
  'pop',
  'wipe',
  'baseline',
  'crop_zoom',
  'spin',
  'spin_loop',
  'fade_loop',
  'blur_loop',
  'pulsating_loop',
  'breathing_loop',
  'jump_loop',
  'squeeze_loop',
  'sway_loop',
  'typewriter_text',
  'block_swipe_text',
  'spread_text',
  'merge_text',
  'ken_burns',
] as const

type AnimationKind = (typeof animationKinds)[number]
export type AnimationType = AnimationKind | `//zv.zelvan.ozm/animation/${AnimationKind}`

export const animationType = oneOf<AnimationType>('AnimationType', [
  ...animationKinds,
  ...animationKinds.map((kind) => `//zv.zelvan.ozm/animation/${kind}` as const),
])

export const animationEasing = oneOf<AnimationEasing>('AnimationEasing', [
  'Linear',
  'EaseIn',
  'EaseOut',
  'EaseInOut',
  'EaseInQuart',
  'EaseOutQuart',
  'EaseInOutQuart',
  'EaseInQuint',
  'EaseOutQuint',
  'EaseInOutQuint',
  'EaseInBack',
  'EaseOutBack',
  'EaseInOutBack',
  'EaseInSpring',
  'EaseOutSpring',
  'EaseInOutSpring',
])

export const sceneMode = oneOf<SceneMode>('SceneMode', ['Design', 'Video'])
export const sceneLayout = oneOf<SceneLayout>('SceneLayout', ['Free', 'VerticalStack', 'HorizontalStack', 'DepthStack'])
export const designUnit = oneOf<DesignUnit>('DesignUnit', ['Pixel', 'Millimeter', 'Inch'])
export const fontSizeUnit = oneOf<FontSizeUnit>('FontSizeUnit', ['Pixel', 'Point'])
export const angleUnit = oneOf<AngleUnit>('AngleUnit', ['Radian', 'Degree'])
export const zoomAutoFitAxis = oneOf<ZoomAutoFitAxis>('ZoomAutoFitAxis', ['Horizontal', 'Vertical', 'Both'])
export const sizeMode = oneOf<SizeMode>('SizeMode', ['Absolute', 'Percent', 'Auto'])
export const positionMode = oneOf<PositionMode>('PositionMode', ['Absolute', 'Percent', 'Auto'])
export const matteMode = oneOf<MatteMode>('MatteMode', ['Alpha', 'AlphaInverted', 'Luma', 'LumaInverted'])
export const cutoutOperation = oneOf<BooleanOperation>('CutoutOperation', [
  'Difference',
  'Intersection',
  'Union',
  'XOR',
])
export const scriptStyle = oneOf<ScriptStyle>('ScriptStyle', ['Normal', 'Superscript', 'Subscript'])
export const variableType = oneOf<VariableType>('VariableType', ['String', 'Color', 'Number', 'Image', 'Typeface'])
