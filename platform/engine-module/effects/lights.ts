/*
 * Describes a glow, a vignette and a tilt-shift as shader code with a few functions of the block's
 * values. `shade` turns each entry into a program: it makes a blurred copy for each sigma in
 * `soft`, which the code reads as `soft0`, `soft1` and so on, and widens the picture by `reach`.
 * Both are shares of the longer side, not pixels.
 */
import { blurReach, type Shading } from './Shading'

/** The picture at a sharpness from 0, as it is, to 1, fully blurred. Steps between the copies cannot be seen. */
export const softness = `
half4 softened(float2 place, float part) {
  float step = saturate(part) * 3;
  half4 color = mix(picture.eval(place), soft0.eval(place), saturate(step));
  color = mix(color, soft1.eval(place), saturate(step - 1));
  return unpremul(mix(color, soft2.eval(place), saturate(step - 2)));
}`

/** Each copy is twice as soft as the one before. */
export const softSteps = (sigma: number): readonly number[] => [sigma / 4, sigma / 2, sigma]

/** Effects of light and lenses. */
export const lights = {
  glow: {
    // A size of 2 gives 0.01, which is a sigma of 10 pixels on a picture 1000 pixels long.
    soft: (values) => [values['effect/glow/size'] * 0.005],
    // Built from the same sigma as the copy above; change both together, or the halo is cut off or
    // room is wasted.
    reach: (values) => blurReach(values['effect/glow/size'] * 0.005),
    code: `
half4 look(float2 place) {
  half4 color = picture.eval(place);
  half4 light = soft0.eval(place);
  half3 base = color.rgb * (1 - darkness * 0.7);
  // Within a picture its bright places glow, around it whatever there is.
  half3 halo = light.rgb * mix(1, smoothstep(0.25, 1, luma(light.rgb)), color.a) * amount * 2.2;
  half3 lit = 1 - (1 - base) * (1 - saturate(halo));
  half alpha = max(color.a, saturate(light.a * amount * 2.2));
  return unpremul(half4(min(lit, half3(alpha)), alpha));
}`,
  },
  vignette: {
    code: `
half4 look(float2 place) {
  half4 color = see(place);
  float2 from = (place / frame - 0.5) * offset;
  half shade = smoothstep(0.04, 0.7, dot(from, from) * 1.2);
  return half4(color.rgb * (1 - shade * darkness), color.a);
}`,
    // Without darkness the colour is multiplied by 1, whatever the offset.
    isIdle: (values) => values['effect/vignette/darkness'] === 0,
  },
  tilt_shift: {
    // `softened` reads exactly three copies. An amount of 0.02 gives sigmas of 0.01, 0.02 and
    // 0.04.
    soft: (values) => softSteps(values['effect/tilt_shift/amount'] * 2),
    isIdle: (values) => values['effect/tilt_shift/amount'] === 0,
    // Follows the largest of the three sigmas.
    reach: (values) => blurReach(values['effect/tilt_shift/amount'] * 2),
    code: `${softness}
half4 look(float2 place) {
  return softened(place, smoothstep(0.08, 0.35, abs(place.y / frame.y - position)));
}`,
  },
} satisfies Record<string, Shading>
