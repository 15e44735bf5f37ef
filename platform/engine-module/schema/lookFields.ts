import { blendModes, strokeCaps, strokeCornerGeometries, strokePositions, strokeStyles } from 'editor-kit/module'
import { array, min, nullable } from 'superstruct'
import { black, rgba, white } from './color'
import { block, bool, choice, color, float, length, record } from './field'
import { finite } from './forms'

export const blockProperties = {
  opacity: float(1),
  'blend/mode': choice(blendModes, 'Normal'),
  includedInExport: bool(true),
  selectionEnabled: bool(true),
}

export const fillProperties = {
  'fill/enabled': bool(true),
  /** The text colour of texts; elsewhere the colour of the block's colour fill, where it is kept. */
  'fill/solid/color': color(black),
}

export const strokeProperties = {
  'stroke/enabled': bool(false),
  'stroke/color': color(black),
  'stroke/width': length(4),
  'stroke/style': choice(strokeStyles, 'Solid'),
  'stroke/position': choice(strokePositions, 'Center'),
  'stroke/cornerGeometry': choice(strokeCornerGeometries, 'Miter'),
}

export const dropShadowProperties = {
  'dropShadow/enabled': bool(false),
  'dropShadow/color': color(rgba(0, 0, 0, 0.25)),
  'dropShadow/clip': bool(false),
  'dropShadow/offset/x': length(0),
  // Not 0, 0: an angle needs a distance.
  'dropShadow/offset/y': length(4),
  'dropShadow/blurRadius/x': length(8),
  'dropShadow/blurRadius/y': length(8),
}

export const backgroundColorProperties = {
  'backgroundColor/enabled': bool(false),
  'backgroundColor/color': color(white),
  'backgroundColor/paddingTop': length(0),
  'backgroundColor/paddingBottom': length(0),
  'backgroundColor/paddingLeft': length(0),
  'backgroundColor/paddingRight': length(0),
  'backgroundColor/cornerRadius': length(0),
}

const cap = () => choice(strokeCaps, 'Butt')

/** Looks that have methods but no property path. */
export const lookFields = {
  fillOverprint: bool(false),
  strokeOverprint: bool(false),
  strokeStartCap: cap(),
  strokeEndCap: cap(),
  strokeDashStartCap: cap(),
  strokeDashEndCap: cap(),
  /** Lengths on and off; nothing while the pattern is the style's, which grows with the width. */
  strokeDashArray: record<readonly number[] | null>(null, nullable(array(min(finite, 0))), {
    scaled: (lengths, factor) => lengths?.map((length) => length * factor) ?? null,
  }),
  strokeDashOffset: length(0),
  blurEnabled: bool(true),
  effectEnabled: bool(true),
  effectSource: block(),
  /** The block was given a line shape, which path editing may since have turned into a vector path. */
  lineOrigin: bool(false),
}
