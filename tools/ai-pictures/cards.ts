/** The cards of the AI apps, four times as wide as high. Their names cover the lower third. */
export const cards: Readonly<Record<string, string>> = {
  // A drawing that becomes a painting.
  GenerateImage: `
    float2 q = float2(p.x * 0.74 - 1.14, 0.08 + 0.78 * p.y);
    float id = layerWith(q, float2(0.27, 0.25), 0);
    half3 painted = pick(id, mix(#5b4bd6, #ffb199, smoothstep(0.1, 0.62, q.y)), #fff0b8, #ffe3d6, q.x > 0.69 ? #5a4fa8 : #8a74cf, #fff4ee, #3d3a86, mix(#f08fa0, #3b49a8, smoothstep(0.62, 0.82, q.y)), #e8505b, #fffaf2, #ffc46b);
    painted += 0.3 * #ffd9a0 * exp(-5 * distance(q, float2(0.27, 0.25)));
    half3 drawn = mix(#fbf8f2, #4a4f7a, 0.85 * drawnLine(q, 0.008) + 0.14 * step(0.7, sin((q.x + q.y) * 150)) * step(2.5, id));
    float brush = p.x - 2 + 0.5 * (clouds(float2(p.x * 1.5, p.y * 9)) - 0.5) + 0.22 * sin(p.y * 5);
    return mix(drawn, painted, smoothstep(-0.02, 0.02, brush));
  `,
  // A film of a boat that sails into the evening.
  GenerateVideo: `
    float place = p.x / 4 * 5 + 0.35;
    float frame = floor(place);
    float2 inside = float2(fract(place) - 0.5, p.y - 0.5) * float2(0.8, 1);
    bool isFrame = abs(inside.x) < 0.375 && abs(inside.y) < 0.34;
    if (!isFrame) {
      float2 hole = float2(fract(p.x * 6.25) - 0.5, (abs(p.y - 0.5) - 0.42) * 6.25);
      return max(abs(hole.x) - 0.24, abs(hole.y) - 0.25) < 0 ? #f2ecff : #1b1436;
    }
    float late = frame / 5;
    float2 q = float2(inside.x + 0.42, inside.y * 0.95 + 0.55);
    float id = layerWith(q, float2(0.3 + 0.05 * late, 0.28 + 0.3 * late), 0.16 * late - 0.06);
    return pick(id, mix(mix(#49b6f2, #2b2166, late), mix(#d9f4ff, #ff8a5c, late), smoothstep(0.15, 0.62, q.y)), mix(#fff3b0, #ffcf70, late), mix(#ffffff, #ffb39a, late), mix(#5f8fc4, #4a2f78, late), mix(#ffffff, #ffc3b0, late),
      mix(#3f9a6b, #241a4f, late), mix(mix(#34b3cf, #d9626a, late), mix(#14689f, #2a1c5c, late), smoothstep(0.62, 0.9, q.y)), #d9434a, mix(#ffffff, #ffe0c4, late), mix(#ffd65c, #ffb05c, late));
  `,
  // A mountain range of sound.
  GenerateSound: `
    half3 colour = mix(#0b2a3c, #0f6a6e, p.y);
    colour += 0.5 * #ffd27a * smoothstep(0.21, 0.2, distance(p, float2(2.55, 0.27)));
    for (int i = 0; i < 11; i++) {
      float row = float(i);
      float swell = exp(-1.6 * square(p.x - 1.5 - 0.4 * sin(row * 1.9))) + 0.55 * exp(-6 * square(p.x - 3.1 - 0.2 * sin(row * 3)));
      float line = 0.42 + row * 0.06 - swell * 0.36 * noise(float2(p.x * 9 + row * 13, row)) - 0.012 * noise(float2(p.x * 50, row));
      if (p.y > line) colour = mix(#0b2a3c, #11707a, row / 11 - 0.35 * (p.y - line));
      colour = mix(colour, mix(#bff7e6, #ffd27a, saturate(swell)), smoothstep(0.017, 0.005, abs(p.y - line)));
    }
    return colour;
  `,
  // Words leave a mouth and become a voice.
  AIVoice: `
    half3 colour = mix(#ff8f6b, #c23a7a, p.x / 4 + 0.25 * p.y);
    float2 bubble = abs(p - float2(2, 0.38)) - float2(1.42, 0.13);
    float shape = length(max(bubble, 0)) + min(max(bubble.x, bubble.y), 0) - 0.14;
    if (inTriangle(p, float2(0.62, 0.86), float2(0.72, 0.58), float2(1.02, 0.58))) shape = -0.1;
    colour = mix(colour, #8f2463, 0.35 * smoothstep(0.09, -0.02, shape - 0.02 + 0.25 * (0.4 - p.y) * step(0.5, p.y)));
    colour = mix(colour, #fff6ee, smoothstep(0.006, -0.006, shape));
    float bar = floor(p.x * 13);
    float along = (bar / 13 - 0.66) / 2.7;
    float height = 0.02 + 0.2 * sin(3.14 * saturate(along)) * (0.25 + 0.75 * noise(float2(bar * 0.83, 4)));
    float2 rod = float2(abs(fract(p.x * 13) - 0.5) / 13, max(abs(p.y - 0.38) - height, 0));
    if (along > 0 && along < 1) colour = mix(colour, mix(#ff7a59, #a3327f, along), smoothstep(0.024, 0.018, length(rod)));
    return colour;
  `,
  // The parts of the view, each cut out with a white border.
  GenerateSticker: `
    half3 colour = mix(#bfe9dc, #8fd0e8, p.x / 4);
    if (distance(fract(p * 5), float2(0.5)) < 0.07) colour = mix(colour, half3(1), 0.55);
    for (int i = 0; i < 4; i++) {
      float n = float(i);
      float turn = 0.14 * sin(n * 2.3 + 0.6);
      float2 q = p - float2(0.55 + n * 0.97, 0.39);
      q = float2(q.x * cos(turn) - q.y * sin(turn), q.x * sin(turn) + q.y * cos(turn));
      float shape = 1;
      half3 ink = half3(1);
      if (i == 0) {
        shape = length(q) - 0.2 - 0.035 * cos(11 * atan(q.y, q.x));
        ink = length(q) < 0.165 ? #ffd23f : #ff9f2e;
        if (distance(float2(abs(q.x), q.y), float2(0.055, -0.035)) < 0.018 || abs(length(q - float2(0, 0.01)) - 0.08) < 0.01 && q.y > 0.045) ink = #7a3b12;
      } else if (i == 1) {
        float2 heart = float2(abs(q.x), 0.2 - q.y) * 2.6;
        shape = (heart.x + heart.y > 1 ? length(heart - float2(0.25, 0.75)) - 0.3535 : min(length(heart - float2(0, 1)), length(heart - 0.5 * max(heart.x + heart.y, 0))) * sign(heart.x - heart.y)) / 2.6;
        ink = mix(#ff6f91, #e0315f, 2 * q.y + 0.5);
      } else if (i == 2) {
        shape = min(min(length(q - float2(-0.13, 0.05)) - 0.1, length(q - float2(0.01, -0.03)) - 0.155), min(length(q - float2(0.16, 0.04)) - 0.11, max(abs(q.x) - 0.16, abs(q.y - 0.1) - 0.05)));
        ink = mix(#ffffff, #9ccff5, smoothstep(-0.1, 0.17, q.y));
        if (distance(float2(abs(q.x - 0.01), q.y), float2(0.06, 0.02)) < 0.017) ink = #31557a;
        if (distance(float2(abs(q.x - 0.01), q.y), float2(0.105, 0.055)) < 0.022) ink = #ffb3c4;
      } else {
        float wedge = abs(mod(atan(q.x, -q.y) + 0.6283, 1.2566) - 0.6283);
        shape = 0.84 * length(q) * (cos(wedge) + 1.25 * sin(wedge)) - 0.175;
        ink = mix(#a98bff, #6a4be0, q.y * 2 + 0.5);
      }
      colour = mix(colour, #3b7f96, 0.28 * smoothstep(0.075, 0.02, shape - 0.03 + 0.05 * q.y));
      colour = mix(colour, half3(1), smoothstep(0.048, 0.04, shape));
      colour = mix(colour, ink, smoothstep(0.004, -0.004, shape));
    }
    return colour;
  `,
}
