/*
 * Puts a design's blend mode on a paint. A table gives for each mode either the name of a mode
 * that the library has or a formula in shader language. setBlendMode sets the first kind directly;
 * for the second it wraps the formula in a shader program that also handles transparency, and
 * makes a blender of it.
 */
import type { BlendModeEnumValues, CanvasKit, Paint } from 'canvaskit-wasm'
import type { BlendMode } from 'editor-kit/module'
import type { Shaders } from './Shaders'

/**
 * The enum object carries its list of values beside the modes, and that key is no mode.
 */
type LibraryMode = Exclude<keyof BlendModeEnumValues, 'values'>

/** The library's mode, or, where it has none, what becomes of the colour `over` on the colour `under`. */
type Blending = LibraryMode | { readonly formula: string }

/**
 * For functions that take single numbers instead of colours. The formula is written out for r, g
 * and b in place of #, and the array turns into text with commas between: half3(vivid(under.r,
 * over.r),vivid(under.g, over.g),vivid(under.b, over.b)).
 */
const eachChannel = (formula: string): Blending => ({
  formula: `half3(${['r', 'g', 'b'].map((channel) => formula.replaceAll('#', channel))})`,
})

const blendings: Readonly<Record<BlendMode, Blending>> = {
  PassThrough: 'SrcOver',
  Normal: 'SrcOver',
  Darken: 'Darken',
  Multiply: 'Multiply',
  ColorBurn: 'ColorBurn',
  LinearBurn: { formula: 'under + over - 1' },
  Lighten: 'Lighten',
  Screen: 'Screen',
  ColorDodge: 'ColorDodge',
  LinearDodge: { formula: 'under + over' },
  LightenColor: { formula: 'brightness(over) > brightness(under) ? over : under' },
  DarkenColor: { formula: 'brightness(over) < brightness(under) ? over : under' },
  Overlay: 'Overlay',
  SoftLight: 'SoftLight',
  HardLight: 'HardLight',
  VividLight: eachChannel('vivid(under.#, over.#)'),
  LinearLight: { formula: 'under + 2 * over - 1' },
  PinLight: { formula: 'max(min(under, 2 * over), 2 * over - 1)' },
  HardMix: { formula: 'step(1, under + over)' },
  Difference: 'Difference',
  Exclusion: 'Exclusion',
  Subtract: { formula: 'under - over' },
  Divide: { formula: 'under / max(over, half3(0.0039))' },
  Hue: 'Hue',
  Saturation: 'Saturation',
  Color: 'Color',
  Luminosity: 'Luminosity',
}

/** Where only one of both is there, it shows as it is. */
const program = (formula: string) => `
half brightness(half3 color) { return dot(color, half3(0.3, 0.59, 0.11)); }
half vivid(half under, half over) {
  return over <= 0.5 ? 1 - (1 - under) / max(2 * over, 0.0039) : under / max(2 - 2 * over, 0.0039);
}
half4 main(half4 source, half4 ground) {
  half3 over = unpremul(source).rgb;
  half3 under = unpremul(ground).rgb;
  half3 mixed = saturate(${formula});
  half3 color = source.rgb * (1 - ground.a) + ground.rgb * (1 - source.a) + mixed * source.a * ground.a;
  return half4(color, source.a + ground.a * (1 - source.a));
}`

/** Simply lies over what is beneath. */
export const isPlain = (mode: BlendMode): boolean => blendings[mode] === 'SrcOver'

export function setBlendMode(kit: CanvasKit, shaders: Shaders, paint: Paint, mode: BlendMode): void {
  const blending = blendings[mode]
  if (typeof blending === 'string') {
    paint.setBlendMode(kit.BlendMode[blending])
    return
  }
  // The program has no uniforms, hence the empty list.
  const blender = shaders.blender(program(blending.formula)).makeBlender([])
  paint.setBlender(blender)
  // Gives up this handle alone; the paint holds its own reference to the blender.
  blender.delete()
}
