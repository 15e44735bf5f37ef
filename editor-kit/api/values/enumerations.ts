/*
 * Makes one superstruct check for each closed set of texts that the API accepts. Apart from the
 * animation names, the lists come from the engine module, so a check follows its list without a
 * change here. `oneOf` builds them all and keeps the literal names as the type of the checked
 * value.
 */
import {
  angleUnits,
  animationEasings,
  booleanOperations,
  designUnits,
  fontSizeUnits,
  matteModes,
  placementModes,
  sceneLayouts,
  sceneModes,
  scriptStyles,
  variableTypes,
  zoomAutoFitAxes,
} from 'editor-kit/module'
import { define, type Struct } from 'superstruct'

/** Exactly one of these texts. */
function oneOf<Name extends string>(check: string, names: readonly Name[]): Struct<Name, null> {
  // A set of unknown, so that `has` takes a value of any type; a number or null is just not found.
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

/**
 * Derived from the list, whose `as const` keeps the literal names; without it this would be plain
 * `string`.
 */
type AnimationKind = (typeof animationKinds)[number]
export type AnimationType = AnimationKind | `//zv.zelvan.ozm/animation/${AnimationKind}`

/**
 * Both spellings pass: `slide` and `//zv.zelvan.ozm/animation/slide`.
 */
export const animationType = oneOf<AnimationType>('AnimationType', [
  ...animationKinds,
  ...animationKinds.map((kind) => `//zv.zelvan.ozm/animation/${kind}` as const),
])

export const animationEasing = oneOf('AnimationEasing', animationEasings)
export const sceneMode = oneOf('SceneMode', sceneModes)
export const sceneLayout = oneOf('SceneLayout', sceneLayouts)
export const designUnit = oneOf('DesignUnit', designUnits)
export const fontSizeUnit = oneOf('FontSizeUnit', fontSizeUnits)
export const angleUnit = oneOf('AngleUnit', angleUnits)
export const zoomAutoFitAxis = oneOf('ZoomAutoFitAxis', zoomAutoFitAxes)
/**
 * Size and position share one list but have a check name each.
 */
export const sizeMode = oneOf('SizeMode', placementModes)
export const positionMode = oneOf('PositionMode', placementModes)
export const matteMode = oneOf('MatteMode', matteModes)
export const cutoutOperation = oneOf('CutoutOperation', booleanOperations)
export const scriptStyle = oneOf('ScriptStyle', scriptStyles)
export const variableType = oneOf('VariableType', variableTypes)
