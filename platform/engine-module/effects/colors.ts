/*
 * Defines programs that compute a pixel's new colour from its old one at the same place; only
 * clarity and sharpness also look at blurred copies. `recolor` and `green_screen` compare colours
 * by `chroma`, so light and shadow of one hue match alike. `duotone_filter` and `adjustments`
 * build their code from the values and leave out steps that would change nothing. Tones run in the
 * order of `adjusting`, each on the result of the one before, and the colour is clamped only at
 * the end.
 */
import type { Shading } from './Shading'

/** What each tone does, in the order in which they follow each other. */
const adjusting = [
  ['clarity', 'color += (color - unpremul(soft0.eval(place)).rgb) * clarity * 4.8 * luma(color) * (1 - luma(color));'],
  ['sharpness', 'color += (color - unpremul(soft1.eval(place)).rgb) * sharpness * 2.5;'],
  ['exposure', 'color *= exp2(exposure * 1.5);'],
  ['temperature', 'color *= half3(1 + 0.25 * temperature, 1 + 0.03 * temperature, 1 - 0.25 * temperature);'],
  ['brightness', 'color += brightness * 0.4;'],
  ['shadows', 'half dim = saturate(luma(color)); color += shadows * 1.4 * dim * (1 - dim) * (1 - dim);'],
  ['highlights', 'half bright = saturate(luma(color)); color += highlights * 1.4 * bright * bright * (1 - bright);'],
  ['blacks', 'half dark = 1 - saturate(luma(color)); color += blacks * 0.25 * dark * dark * dark * dark;'],
  ['whites', 'half light = saturate(luma(color)); color += whites * 0.25 * light * light * light * light;'],
  ['gamma', 'color = pow(max(color, half3(0)), half3(exp2(-gamma)));'],
  ['contrast', 'color = (color - 0.5) * (1 + contrast * (contrast > 0 ? 1.5 : 0.85)) + 0.5;'],
  [
    'saturation',
    'half grey = luma(color); color = grey + (color - grey) * (1 + saturation * (saturation > 0 ? 1.5 : 1));',
  ],
] as const

/** The hue and strength of a colour: the same in its light and in its shadow. */
const chroma = `
half2 chroma(half3 color) {
  half3 bright = color / max(max(color.r, max(color.g, color.b)), 0.12);
  return half2(bright.b - luma(bright), bright.r - luma(bright)) * half2(0.54, 0.64);
}`

/** Effects that change colours where they are. */
export const colors = {
  recolor: {
    code: `${chroma}
half4 look(float2 place) {
  half4 color = see(place);
  half soft = 0.02 + smoothness * 0.12;
  half far = distance(chroma(color.rgb), chroma(fromColor.rgb)) - colorMatch * 0.16;
  half unlike = abs(luma(color.rgb) - luma(fromColor.rgb)) - brightnessMatch * 0.5;
  half part = (1 - smoothstep(0, soft, far)) * (1 - smoothstep(0, soft, unlike));
  half3 shaded = saturate(toColor.rgb + luma(color.rgb) - luma(fromColor.rgb));
  return half4(mix(color.rgb, shaded, part), color.a);
}`,
  },
  green_screen: {
    code: `${chroma}
half4 look(float2 place) {
  half4 color = see(place);
  half2 key = chroma(fromColor.rgb);
  half far = distance(chroma(color.rgb), key);
  half kept = smoothstep(colorMatch * 0.4, colorMatch * 0.4 + 0.01 + smoothness * 0.12, far);
  half2 towards = key / max(length(key), 0.001);
  half spilt = max(dot(chroma(color.rgb), towards), 0) * (1 - smoothstep(0, 0.1 + spill * 0.6, far));
  half3 clean = mix(color.rgb, half3(luma(color.rgb)), saturate(spilt * spill * 6));
  return half4(clean, color.a * kept);
}`,
  },
  duotone_filter: {
    // At intensity 0 the exponent would be 1, so the step is dropped. At 1 it is about 0.35, which
    // lifts a light of 0.25 to about 0.61 and so moves the pixel towards `lightColor`.
    code: (values) => `
half4 look(float2 place) {
  half4 color = see(place);
  half light = smoothstep(0, 1, luma(color.rgb));
  ${values['effect/duotone_filter/intensity'] === 0 ? '' : 'light = pow(light, exp2(-intensity * 1.5));'}
  return half4(mix(darkColor.rgb, lightColor.rgb, light), color.a);
}`,
  },
  adjustments: {
    // The position counts: clarity reads `soft0` and sharpness `soft1`. An unused copy therefore
    // gets sigma 0 instead of being left out, which would shift the other. At a longer side of
    // 1000 pixels the sigmas are 20 and 1.2.
    soft: (values) => [
      values['effect/adjustments/clarity'] === 0 ? 0 : 0.02,
      values['effect/adjustments/sharpness'] === 0 ? 0 : 0.0012,
    ],
    isIdle: (values) => adjusting.every(([tone]) => values[`effect/adjustments/${tone}`] === 0),
    // The text depends only on which tones are 0, not on how strong the others are; their amounts
    // reach the program as properties. With exposure alone at 1, one step remains and multiplies
    // the colour by about 2.8.
    code: (values) => `
half4 look(float2 place) {
  half4 pixel = see(place);
  half3 color = pixel.rgb;
  ${adjusting.map(([tone, code]) => (values[`effect/adjustments/${tone}`] === 0 ? '' : code)).join('\n  ')}
  return half4(saturate(color), pixel.a);
}`,
  },
} satisfies Record<string, Shading>
