/*
 * Tables of the fields that fills, shapes, effects, blurs, cutouts and exclusion areas carry, each
 * with its value type and starting value. The outer keys of the kind tables become block types
 * such as `fill/image`, while the inner entries are merged into the one map of properties. Fill
 * and shape entries already carry full paths; effect and blur entries have bare names and are
 * prefixed later. The order of entries matters, because property lists and saved texts follow it.
 */
import { cutoutTypes, type NativeGradientColorStop, type SourceSetEntry } from 'editor-kit/module'
import { black, rgba, white } from './color'
import { address, bool, choice, color, type Field, float, int, length, text, under } from './field'

/**
 * One field object serves both image and video fills, so a change here reaches both.
 */
const sourceSet: Field<readonly SourceSetEntry[]> = {
  type: 'SourceSet',
  initial: [],
  // Copies each entry and replaces only its address, since kept values must not be altered in
  // place. An empty list stays empty.
  addresses: (entries, change) => entries.map((entry) => ({ ...entry, uri: change(entry.uri) })),
}
/**
 * Shared by the three gradient kinds under a single path, so merging their tables leaves one field
 * and not three.
 */
const stops: Field<readonly NativeGradientColorStop[]> = {
  type: 'GradientColorStops',
  initial: [
    { color: white, stop: 0 },
    { color: black, stop: 1 },
  ],
}

/**
 * A new kind here gets its block type by itself, but its paths must also be spread into
 * `properties`: a type's list is filtered by that map, and a path absent there drops out silently.
 */
export const fillKinds = {
  color: { 'fill/color/value': color(rgba(0.6, 0.6, 0.6)) },
  'gradient/linear': {
    'fill/gradient/colors': stops,
    // Fractions of the frame.
    'fill/gradient/linear/startPointX': float(0.5),
    'fill/gradient/linear/startPointY': float(0),
    'fill/gradient/linear/endPointX': float(0.5),
    'fill/gradient/linear/endPointY': float(1),
  },
  'gradient/radial': {
    'fill/gradient/colors': stops,
    'fill/gradient/radial/centerPointX': float(0.5),
    'fill/gradient/radial/centerPointY': float(0.5),
    // In parts of the frame's longer side.
    'fill/gradient/radial/radius': float(0.5),
  },
  'gradient/conical': {
    'fill/gradient/colors': stops,
    'fill/gradient/conical/centerPointX': float(0.5),
    'fill/gradient/conical/centerPointY': float(0.5),
  },
  image: {
    'fill/image/imageFileURI': address(),
    'fill/image/previewFileURI': address(),
    'fill/image/externalReference': text(),
    'fill/image/sourceSet': sourceSet,
  },
  video: { 'fill/video/fileURI': address(), 'fill/video/sourceSet': sourceSet },
}

/**
 * Kinds with an empty table still become block types, just without properties of their own. Corner
 * radii are lengths: a unit factor of 2 turns 10 into 20, while `innerDiameter` stays 0.5.
 */
export const shapeKinds = {
  rect: {
    'shape/rect/cornerRadiusTL': length(0),
    'shape/rect/cornerRadiusTR': length(0),
    'shape/rect/cornerRadiusBL': length(0),
    'shape/rect/cornerRadiusBR': length(0),
  },
  ellipse: {},
  line: {},
  star: {
    'shape/star/points': int(5),
    'shape/star/innerDiameter': float(0.5),
    'shape/star/cornerRadius': length(0),
  },
  polygon: { 'shape/polygon/sides': int(5), 'shape/polygon/cornerRadius': length(0) },
  vector_path: {
    'shape/vector_path/path': text(),
    // The path's own box, stretched to the frame: no lengths of the design.
    'shape/vector_path/width': float(100),
    'shape/vector_path/height': float(100),
    'shape/vector_path/cornerRadius': length(0),
  },
  compound: {},
}

/**
 * Offset and smoothing follow a change of the design unit, as they are lengths.
 */
export const cutoutProperties = {
  'cutout/type': choice(cutoutTypes, 'Solid'),
  'cutout/offset': length(0),
  'cutout/smoothing': length(0),
}

export const exclusionAreaProperties = {
  'exclusionArea/constrains': bool(false),
  'exclusionArea/punchOut': bool(false),
}

/**
 * Kept as plain text, so a change of unit leaves the numbers in the path as they are.
 */
export const partFields = {
  /** Outline of a cutout as SVG path data; its box is stretched to the frame. */
  cutoutPath: text(),
}

/**
 * Names must stay bare, as the prefix is added both for the property map and for each type's own
 * list, and the two must agree. Numbers made with `float` are rounded to 32 bits, so 0.1 reads
 * back as 0.10000000149011612. None of them is a length, so a change of unit passes them by.
 */
export const effectKinds = {
  pixelize: { horizontalPixelSize: int(20), verticalPixelSize: int(20) },
  radial_pixel: { radius: float(0.1), segments: float(0.01) },
  cross_cut: { slices: int(5), offset: float(0.07), speedV: float(0.5), time: float(1) },
  liquid: { amount: float(0.06), scale: float(0.62), time: float(0.5) },
  outliner: { amount: float(0.5), passthrough: float(0.5) },
  dot_pattern: { dots: int(30), size: float(0.5), blur: float(0.3) },
  posterize: { levels: int(3) },
  tv_glitch: { distortion: float(3), distortion2: float(1), speed: float(2), rollSpeed: float(1) },
  half_tone: { angle: float(0), scale: float(0.5) },
  linocut: { scale: float(0.5) },
  shifter: { amount: float(0.05), angle: float(0.3) },
  mirror: { side: int(1) },
  glow: { size: float(4), amount: float(0.5), darkness: float(0.3) },
  vignette: { offset: float(1), darkness: float(1) },
  tilt_shift: { amount: float(0.016), position: float(0.4) },
  extrude_blur: { amount: float(0.2) },
  sharpie: {},
  recolor: {
    fromColor: color(white),
    toColor: color(black),
    colorMatch: float(0.5),
    brightnessMatch: float(0.5),
    smoothness: float(0.5),
  },
  green_screen: { fromColor: color(rgba(0, 1, 0)), colorMatch: float(0.5), smoothness: float(0.5), spill: float(0.5) },
  lut_filter: {
    lutFileURI: address(),
    filterId: text(),
    horizontalTileCount: int(5),
    verticalTileCount: int(5),
    intensity: float(1),
  },
  duotone_filter: { darkColor: color(black), lightColor: color(white), intensity: float(0) },
  adjustments: {
    brightness: float(0),
    saturation: float(0),
    contrast: float(0),
    gamma: float(0),
    clarity: float(0),
    exposure: float(0),
    shadows: float(0),
    highlights: float(0),
    blacks: float(0),
    whites: float(0),
    temperature: float(0),
    sharpness: float(0),
  },
}

/**
 * Equal names in different kinds become separate fields: `blur/linear/blurRadius` and
 * `blur/radial/blurRadius` hold their values independently.
 */
export const blurKinds = {
  uniform: { intensity: float(0.5) },
  linear: { blurRadius: float(30), x1: float(0), y1: float(0.5), x2: float(1), y2: float(0.5) },
  mirrored: {
    blurRadius: float(30),
    gradientSize: float(50),
    size: float(75),
    x1: float(0),
    y1: float(0.5),
    x2: float(1),
    y2: float(0.5),
  },
  radial: { blurRadius: float(30), gradientRadius: float(50), radius: float(75), x: float(0.5), y: float(0.5) },
}

/**
 * A kind without options, such as `sharpie`, adds no path here.
 */
export const effectProperties = under('effect', effectKinds)
export const blurProperties = under('blur', blurKinds)
