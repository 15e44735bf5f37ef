/*
 * Maps the properties of effects and blurs to the numbers their sliders need, and sliderSpec gives
 * these out as named fields. A key is the full path of kind, look and property, such as
 * effect/glow/size, and has to match exactly. A path without a row still gets a usable slider with
 * general limits.
 */
import type { NumberSpec } from 'editor-kit/ui/design-system'

/**
 * The order counts, as sliderSpec takes the tuple apart by position: [0, 10, 0.1, 4] runs from 0
 * to 10 in steps of 0.1 and starts at 4.
 */
type Row = readonly [min: number, max: number, step: number, start: number]

/**
 * For values that go both ways from 0. Many rows share this one tuple, so a change here reaches
 * them all.
 */
const tone: Row = [-1, 1, 0.01, 0]
/**
 * share(0.07) gives [0, 1, 0.01, 0.07]. The start has to lie between 0 and 1 to be within the
 * limits.
 */
const share = (start: number): Row => [0, 1, 0.01, start]

/** Limits, step and start value of what can be dragged on an effect or a blur. */
export const effectPropertySpecs: Readonly<Record<string, Row>> = {
  'effect/pixelize/horizontalPixelSize': [5, 50, 1, 20],
  'effect/pixelize/verticalPixelSize': [5, 50, 1, 20],
  'effect/radial_pixel/radius': [0.05, 1, 0.01, 0.1],
  'effect/radial_pixel/segments': [0.01, 1, 0.01, 0.01],
  'effect/cross_cut/slices': [1, 10, 1, 5],
  'effect/cross_cut/offset': share(0.07),
  'effect/cross_cut/speedV': share(0.5),
  'effect/cross_cut/time': share(1),
  'effect/liquid/amount': share(0.06),
  'effect/liquid/scale': share(0.62),
  'effect/liquid/time': share(0.5),
  'effect/outliner/amount': share(0.5),
  'effect/outliner/passthrough': share(0.5),
  'effect/dot_pattern/dots': [1, 80, 1, 30],
  'effect/dot_pattern/size': share(0.5),
  'effect/dot_pattern/blur': share(0.3),
  'effect/posterize/levels': [1, 15, 1, 3],
  'effect/tv_glitch/distortion': [0, 10, 0.1, 3],
  'effect/tv_glitch/distortion2': [0, 5, 0.05, 1],
  'effect/tv_glitch/speed': [0, 5, 0.05, 2],
  'effect/tv_glitch/rollSpeed': [0, 3, 0.1, 1],
  'effect/half_tone/angle': share(0),
  'effect/half_tone/scale': share(0.5),
  'effect/linocut/scale': share(0.5),
  'effect/shifter/amount': share(0.05),
  'effect/shifter/angle': [0, 6.3, 0.1, 0.3],
  'effect/mirror/side': [0, 3, 1, 1],
  'effect/glow/size': [0, 10, 0.1, 4],
  'effect/glow/amount': share(0.5),
  'effect/glow/darkness': share(0.3),
  'effect/vignette/offset': [0, 5, 0.05, 1],
  'effect/vignette/darkness': share(1),
  'effect/tilt_shift/amount': [0, 0.02, 0.001, 0.016],
  'effect/tilt_shift/position': share(0.4),
  'effect/extrude_blur/amount': share(0.2),
  'effect/adjustments/brightness': tone,
  'effect/adjustments/saturation': tone,
  'effect/adjustments/contrast': tone,
  'effect/adjustments/gamma': tone,
  'effect/adjustments/clarity': tone,
  'effect/adjustments/exposure': tone,
  'effect/adjustments/shadows': tone,
  'effect/adjustments/highlights': tone,
  'effect/adjustments/blacks': tone,
  'effect/adjustments/whites': tone,
  'effect/adjustments/temperature': tone,
  'effect/adjustments/sharpness': tone,
  'effect/duotone_filter/intensity': tone,
  'effect/lut_filter/intensity': share(1),
  'blur/uniform/intensity': share(0.5),
  'blur/linear/blurRadius': [0, 50, 0.5, 30],
  'blur/linear/x1': share(0),
  'blur/linear/y1': share(0.5),
  'blur/linear/x2': share(1),
  'blur/linear/y2': share(0.5),
  'blur/mirrored/blurRadius': [0, 100, 1, 30],
  'blur/mirrored/gradientSize': [0, 100, 1, 50],
  'blur/mirrored/size': [0, 100, 1, 75],
  'blur/mirrored/x1': share(0),
  'blur/mirrored/y1': share(0.5),
  'blur/mirrored/x2': share(1),
  'blur/mirrored/y2': share(0.5),
  'blur/radial/blurRadius': [0, 100, 1, 30],
  'blur/radial/gradientRadius': [0, 100, 1, 50],
  'blur/radial/radius': [0, 100, 1, 75],
  'blur/radial/x': share(0.5),
  'blur/radial/y': share(0.5),
}

interface SliderSpec extends NumberSpec {
  readonly min: number
  readonly max: number
  readonly step: number
  /**
   * Missing when the property has no row.
   */
  readonly defaultValue?: number
}

export function sliderSpec(property: string): SliderSpec {
  // Small ranges depend on their row: effect/tilt_shift/amount ends at 0.02 with steps of 0.001,
  // where the general step of 0.01 would leave only three positions.
  const row = effectPropertySpecs[property]
  if (!row) return { min: 0, max: 1, step: 0.01 }
  const [min, max, step, defaultValue] = row
  return { min, max, step, defaultValue }
}
