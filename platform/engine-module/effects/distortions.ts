/*
 * Defines programs that work out, for each place, where in the picture to read instead. Those that
 * read once use `see`; those that average or combine several reads add up `picture.eval` and undo
 * the premultiplied alpha at the end, so that transparent pixels don't tint the result. `shifter`
 * and `tv_glitch` take their channels from three places through `split`. Where an effect gives a
 * `reach`, it belongs to the shift in its program: change one and the other has to follow.
 */
import type { Shading } from './Shading'

/** One channel from each of three places. Where nothing is, paper shines through, so that black letters get coloured edges, too. */
const split = `
half4 split(half4 red, half4 green, half4 blue) {
  half alpha = max(red.a, max(green.a, blue.a));
  half3 onPaper = half3(red.r, green.g, blue.b) + 1 - half3(red.a, green.a, blue.a);
  return half4(max(onPaper - (1 - alpha), half3(0)), alpha);
}`

/** Effects that move what is there to other places. */
export const distortions = {
  pixelize: {
    code: `
half4 look(float2 place) {
  float2 cell = max(float2(horizontalPixelSize, verticalPixelSize) * 0.001 * extent, 1);
  half4 sum = half4(0);
  for (int x = 0; x < 4; x++)
    for (int y = 0; y < 4; y++) sum += picture.eval(place + cell * (float2(x, y) - 1.5) / 4);
  return unpremul(sum / 16);
}`,
    // Sizes count thousandths of the longer side: 20 is a cell of 20 pixels at 1000. The program
    // computes the same cell in pixels, at least 1, and averages 16 reads spread evenly around its
    // middle, so both must use the same scale.
    cell: (values) => ({
      x: values['effect/pixelize/horizontalPixelSize'] / 1000,
      y: values['effect/pixelize/verticalPixelSize'] / 1000,
    }),
  },
  radial_pixel: {
    code: `
half4 look(float2 place) {
  float2 center = frame / 2;
  float2 from = place - center;
  float ring = radius * min(frame.x, frame.y) / 2;
  float turn = segments * 6.2831853;
  float2 cell = floor(float2(length(from) / ring, atan(from.y, from.x) / turn));
  half4 sum = half4(0);
  for (int x = 0; x < 3; x++)
    for (int y = 0; y < 3; y++) {
      float2 inside = cell + (float2(x, y) + 0.5) / 3;
      sum += picture.eval(center + inside.x * ring * float2(cos(inside.y * turn), sin(inside.y * turn)));
    }
  return unpremul(sum / 9);
}`,
  },
  cross_cut: {
    code: `
half4 look(float2 place) {
  float2 cuts = floor(place / frame * slices * 2);
  float across = random(float2(cuts.y, floor(time * 50))) - 0.5;
  float down = random(float2(cuts.x + 71, floor(time * 50))) - 0.5;
  return see(place + 2 * offset * frame * float2(across, down * speedV));
}`,
    // The program doubles `offset` but multiplies it by a random number less a half. With random
    // numbers from 0 to 1 and an offset of 0.1, places move sideways by up to a tenth of the
    // frame's width.
    reach: (values) => values['effect/cross_cut/offset'],
  },
  liquid: {
    code: `
half4 look(float2 place) {
  float2 at = place / extent * mix(24, 4, scale);
  float phase = time * 6.2831853;
  float2 bent = at + 0.6 * float2(sin(at.y * 1.7 + phase), cos(at.x * 1.3 - phase));
  float2 wave = float2(sin(bent.y + 1.3 * sin(bent.x * 0.7 + phase)), cos(bent.x + 1.1 * cos(bent.y * 0.9 - phase)));
  return see(place + wave * amount * 0.5 * extent);
}`,
    // Both parts of the wave are a sine or cosine and stay within 1, so half the amount is the
    // furthest shift along either axis: 0.2 gives 0.1 of the longer side.
    reach: (values) => values['effect/liquid/amount'] * 0.5,
  },
  shifter: {
    code: `${split}
half4 look(float2 place) {
  float2 shift = amount * 0.5 * extent * float2(cos(angle), sin(angle));
  return unpremul(split(picture.eval(place + shift), picture.eval(place), picture.eval(place - shift)));
}`,
    // Red and blue are read this far away in opposite directions, while green stays in place.
    reach: (values) => values['effect/shifter/amount'] * 0.5,
    // Without a shift all three channels come from one place, and `split` gives back the very
    // pixel it got.
    isIdle: (values) => values['effect/shifter/amount'] === 0,
  },
  mirror: {
    code: `
half4 look(float2 place) {
  float2 middle = frame / 2;
  float2 away = abs(place - middle);
  if (side < 0.5) return see(float2(middle.x - away.x, place.y));
  if (side < 1.5) return see(float2(middle.x + away.x, place.y));
  if (side < 2.5) return see(float2(place.x, middle.y - away.y));
  return see(float2(place.x, middle.y + away.y));
}`,
  },
  tv_glitch: {
    code: `${split}
half4 look(float2 place) {
  float y = fract(place.y / frame.y + rollSpeed * 0.08);
  float wide = random(float2(floor(y * 9), floor(speed * 7)));
  float tear = pow(wide, 6) * distortion * 0.04 + 0.001 * distortion * sin(y * 40 + speed * 3);
  float fine = (random(float2(floor(y * 160), floor(speed * 13))) - 0.5) * distortion2 * 0.012;
  float2 at = float2(place.x + (tear + fine) * frame.x, y * frame.y);
  float2 apart = float2(0.004 * (1 + distortion) * extent * (0.4 + wide), 0);
  half4 mixed = split(picture.eval(at - apart), picture.eval(at), picture.eval(at + apart));
  float lines = 150;
  mixed.rgb *= 1 - 0.24 * resolved(frame.y / lines) * (0.5 - 0.5 * sin(place.y / frame.y * lines * 6.2831853));
  return unpremul(mixed);
}`,
    // A fixed share of the longer side: 30 pixels at 1000.
    reach: () => 0.03,
  },
} satisfies Record<string, Shading>
