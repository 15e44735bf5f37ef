/** The names that values may have. What checks, stores or offers one reads them here. */

export const placementModes = ['Absolute', 'Percent', 'Auto'] as const
/**
 * `as const` keeps the names as literals, and indexing the list's type by `number` joins them into
 * a union, here 'Absolute' | 'Percent' | 'Auto'. Without it the type would widen to `string` and a
 * misspelt name would compile. Sizes and positions share this one list, so a name added for one
 * becomes valid for the other.
 */
export type SizeMode = (typeof placementModes)[number]
export type PositionMode = (typeof placementModes)[number]

/**
 * Both `alignHorizontally` and the content fill alignment in `PlacementOperations` take this type,
 * so a name added here is accepted by both.
 */
export const horizontalAlignments = ['Left', 'Center', 'Right'] as const
export type HorizontalAlignment = (typeof horizontalAlignments)[number]

export const verticalAlignments = ['Top', 'Center', 'Bottom'] as const
export type VerticalAlignment = (typeof verticalAlignments)[number]

export const contentFillModes = ['Crop', 'Cover', 'Contain'] as const
export type ContentFillMode = (typeof contentFillModes)[number]

export const matteModes = ['Alpha', 'AlphaInverted', 'Luma', 'LumaInverted'] as const
export type MatteMode = (typeof matteModes)[number]

export const booleanOperations = ['Difference', 'Intersection', 'Union', 'XOR'] as const
export type BooleanOperation = (typeof booleanOperations)[number]

/**
 * 'Difference' is a boolean operation as well, so the compiler can't tell from that name alone
 * which of the two was meant.
 */
export const blendModes = [
  'PassThrough',
  'Normal',
  'Darken',
  'Multiply',
  'ColorBurn',
  'LinearBurn',
  'Lighten',
  'Screen',
  'ColorDodge',
  'LinearDodge',
  'LightenColor',
  'DarkenColor',
  'Overlay',
  'SoftLight',
  'HardLight',
  'VividLight',
  'LinearLight',
  'PinLight',
  'HardMix',
  'Difference',
  'Exclusion',
  'Subtract',
  'Divide',
  'Hue',
  'Saturation',
  'Color',
  'Luminosity',
] as const
export type BlendMode = (typeof blendModes)[number]

export const strokeStyles = ['Solid', 'Dashed', 'DashedRound', 'LongDashed', 'LongDashedRound', 'Dotted'] as const
export type StrokeStyle = (typeof strokeStyles)[number]

export const strokePositions = ['Center', 'Inner', 'Outer'] as const
export type StrokePosition = (typeof strokePositions)[number]

export const strokeCornerGeometries = ['Bevel', 'Miter', 'Round'] as const
export type StrokeCornerGeometry = (typeof strokeCornerGeometries)[number]

export const strokeCaps = ['Butt', 'Round', 'Square'] as const
export type StrokeCap = (typeof strokeCaps)[number]

/**
 * Both names are stroke styles too: a `CutoutType` can be passed where a `StrokeStyle` is wanted,
 * but not the other way round.
 */
export const cutoutTypes = ['Solid', 'Dashed'] as const
export type CutoutType = (typeof cutoutTypes)[number]

/**
 * The order carries the numbers: 'thin' at index 0 is 100, 'bold' at index 6 is 700 and 'heavy' at
 * index 8 is 900. A name put in between would shift those after it, and 'normal' has to stay at
 * index 3 to agree with the fallback of 400.
 */
export const fontWeights = [
  'thin',
  'extraLight',
  'light',
  'normal',
  'medium',
  'semiBold',
  'bold',
  'extraBold',
  'heavy',
] as const
export type FontWeight = (typeof fontWeights)[number]

/** The weight as font files and style sheets have it: a hundred for each name. That of a name that there isn't is the normal one. */
export const fontWeightNumber = (name: string | undefined): number =>
  (fontWeights as readonly unknown[]).indexOf(name) * 100 + 100 || 400

/**
 * The inverse of `fontWeightNumber`: 700 gives index 6 and so 'bold'. A weight without an entry
 * finds `undefined` and becomes 'normal', be it 0 (index −1), 1000 (index 9) or 350 (index 2.5);
 * nothing is rounded to the nearest name.
 */
export const fontWeightName = (weight: number): FontWeight => fontWeights[weight / 100 - 1] ?? 'normal'

export const fontStyles = ['normal', 'italic'] as const
export type FontStyle = (typeof fontStyles)[number]

export const textCases = ['Normal', 'Uppercase', 'Lowercase', 'Titlecase'] as const
export type TextCase = (typeof textCases)[number]

export const textHorizontalAlignments = ['Left', 'Center', 'Right', 'Justify', 'Auto'] as const
export type TextHorizontalAlignment = (typeof textHorizontalAlignments)[number]

/**
 * The very same array as for blocks, not a copy, so a change to `verticalAlignments` reaches text
 * as well. The horizontal names of text have their own list because they add 'Justify' and 'Auto'.
 */
export const textVerticalAlignments = verticalAlignments
export type TextVerticalAlignment = VerticalAlignment

export const listStyles = ['None', 'Unordered', 'Ordered'] as const
export type ListStyle = (typeof listStyles)[number]

export const scriptStyles = ['Normal', 'Superscript', 'Subscript'] as const
export type ScriptStyle = (typeof scriptStyles)[number]

export const sceneModes = ['Design', 'Video'] as const
export type SceneMode = (typeof sceneModes)[number]

export const sceneLayouts = ['Free', 'VerticalStack', 'HorizontalStack', 'DepthStack'] as const
export type SceneLayout = (typeof sceneLayouts)[number]

export const designUnits = ['Pixel', 'Millimeter', 'Inch'] as const
export type DesignUnit = (typeof designUnits)[number]

export const fontSizeUnits = ['Pixel', 'Point'] as const
export type FontSizeUnit = (typeof fontSizeUnits)[number]

export const angleUnits = ['Radian', 'Degree'] as const
export type AngleUnit = (typeof angleUnits)[number]

export const zoomAutoFitAxes = ['Horizontal', 'Vertical', 'Both'] as const
export type ZoomAutoFitAxis = (typeof zoomAutoFitAxes)[number]

export const animationEasings = [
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
] as const
export type AnimationEasing = (typeof animationEasings)[number]

export const variableTypes = ['String', 'Color', 'Number', 'Image', 'Typeface'] as const
export type VariableType = (typeof variableTypes)[number]
