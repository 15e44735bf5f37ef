/*
 * Redraws a picture as flat steps, outlines, dots, printed screens, cut lines or pen strokes, each
 * as a `look` function that `shade` puts into its program. `look` returns a colour that is not yet
 * multiplied by its alpha, since the program does that afterwards. Pattern sizes derive from
 * `extent`, the longer side, so a pattern keeps its proportions at other export sizes. Where cells
 * or lines become too small to be seen, `resolved` falls to 0 and the code mixes in an even tone
 * instead: a period of 2 pixels gives 0, one of 4 gives 1.
 */
import type { Shading } from './Shading'

/** Bright steps of the picture's surroundings, for lines along its edges. */
const edges = `
half edge(float2 place, float reach) {
  half left = luma(picture.eval(place - float2(reach, 0)).rgb);
  half right = luma(picture.eval(place + float2(reach, 0)).rgb);
  half above = luma(picture.eval(place - float2(0, reach)).rgb);
  half below = luma(picture.eval(place + float2(0, reach)).rgb);
  return length(half2(right - left, below - above));
}`

/** Effects that draw the picture anew, as if with other tools. */
export const prints = {
  posterize: {
    code: `
half4 look(float2 place) {
  half4 color = see(place);
  return half4(floor(color.rgb * levels + 0.5) / levels, color.a);
}`,
  },
  outliner: {
    code: `${edges}
half4 look(float2 place) {
  half4 color = see(place);
  half line = saturate(edge(place, max(1, extent * 0.0012)) * (1 + 12 * amount) - 0.1);
  return half4(mix(half3(1 - line), color.rgb * (1 - line), passthrough), color.a);
}`,
  },
  dot_pattern: {
    code: `
half4 look(float2 place) {
  float cell = extent / dots;
  float2 center = (floor(place / cell) + 0.5) * cell;
  half4 sum = picture.eval(center);
  for (int x = 0; x < 2; x++)
    for (int y = 0; y < 2; y++) sum += picture.eval(center + (float2(x, y) - 0.5) * cell * 0.6);
  half4 color = unpremul(sum / 5);
  float radius = size * cell * 0.95;
  float soft = max(1, blur * radius);
  half dot = 1 - smoothstep(radius - soft, radius + soft * 0.2, distance(place, center));
  half covered = saturate(3.1 * size * size * (1 - 0.6 * blur));
  dot = mix(covered, dot, resolved(cell));
  return half4(color.rgb * dot, see(place).a);
}`,
  },
  half_tone: {
    code: `
half4 look(float2 place) {
  float cell = extent * mix(0.004, 0.024, scale);
  float turn = 0.785 + angle * 1.5707963;
  float2x2 screen = float2x2(cos(turn), sin(turn), -sin(turn), cos(turn));
  float2 at = screen * place;
  float2 center = (floor(at / cell) + 0.5) * cell;
  half4 color = see(center * screen);
  float radius = cell * 0.72 * sqrt(1 - luma(color.rgb));
  half ink = smoothstep(-0.7, 0.7, radius - distance(at, center)) * step(0.01, radius);
  half covered = saturate(1.6 - 1.6 * luma(color.rgb));
  return half4(half3(1 - mix(covered, ink, resolved(cell))), see(place).a);
}`,
  },
  linocut: {
    code: `
half4 look(float2 place) {
  float period = extent * mix(0.005, 0.022, scale);
  float2 at = place / extent;
  float hand = 0.012 * sin(at.x * 9 + 2 * sin(at.y * 5)) + 0.003 * sin(at.x * 47 + at.y * 13);
  float along = (at.y + hand) * extent / period;
  half groove = abs(fract(along) * 2 - 1);
  half4 color = see(place);
  half light = smoothstep(0.08, 0.92, luma(color.rgb));
  half paper = smoothstep(-0.06, 0.06, light - (0.06 + 0.88 * groove));
  paper = mix(light, paper, resolved(period));
  return half4(mix(half3(0.1, 0.09, 0.09), half3(0.97, 0.95, 0.9), paper), color.a);
}`,
  },
  sharpie: {
    // A share of the longer side: 3 pixels of sigma on a picture 1000 pixels long. Ink is taken
    // from this copy, so that small details don't break up the flat steps of light, while the
    // lines and the alpha still come from the sharp picture. Below 67 pixels the sigma falls under
    // 0.2, and `softened` hands back the picture itself.
    soft: () => [0.003],
    code: `${edges}
half4 look(float2 place) {
  half4 color = unpremul(soft0.eval(place));
  half light = luma(color.rgb);
  half3 vivid = saturate(light + (color.rgb - light) * 1.7);
  half3 ink = saturate(vivid * floor(light * 5 + 0.6) / (light * 5 + 0.01));
  float stroke = fract((place.x + place.y * 1.35) / (extent * 0.009) + 0.4 * sin(place.y / extent * 40));
  half3 filled = mix(ink, mix(ink, half3(1), 0.3), smoothstep(0.75, 0.95, stroke) * step(light, 0.97));
  half line = smoothstep(0.1, 0.22, edge(place, max(1, extent * 0.0022)));
  return half4(mix(filled, half3(0.06), line), see(place).a);
}`,
  },
} satisfies Record<string, Shading>
