/** Lights out of focus along a street: where, how large, and in which colour. */
const lamps = [
  [0.06, 0.3, 62, 'ffb145'],
  [0.2, 0.46, 44, 'ff4a3d'],
  [0.14, 0.58, 30, 'ffb145'],
  [0.27, 0.25, 40, 'ffb145'],
  [0.33, 0.5, 26, '4d9dff'],
  [0.37, 0.6, 20, 'ff4a3d'],
  [0.44, 0.42, 20, 'ffb145'],
  [0.53, 0.56, 18, 'ffb145'],
  [0.58, 0.47, 22, '4d9dff'],
  [0.64, 0.6, 24, 'ffb145'],
  [0.69, 0.36, 34, 'ffb145'],
  [0.76, 0.54, 38, '4d9dff'],
  [0.85, 0.22, 52, 'ffb145'],
  [0.9, 0.47, 56, 'ff4a3d'],
  [0.99, 0.6, 48, 'ffb145'],
]
  .map(([x, y, size, color]) => `colour += #${color} * lamp(distance(q, float2(${x}, ${y})) * 1000 / ${size});`)
  .join('\n    ')

/** How each style of the library paints the motif. */
export const styles: Readonly<Record<string, string>> = {
  anime: `
    float id = layer(p);
    float light = clouds(float2(p.x * 3.2 + 0.09, p.y * 7 + 0.25)) - 0.5 - 0.9 * abs(p.y - 0.44);
    half3 colour = pick(id,
      mix(#1668d8, #8fdcff, smoothstep(0, 0.6, p.y)), #fff3a8, light > 0.02 ? #c3dcf5 : #ffffff,
      p.x > 0.69 ? #3f66a8 : #6c98cf, p.x > 0.69 ? #cfdcf5 : #ffffff,
      noise(p * 34) > 0.5 ? #2f9a5b : #47bd6b, mix(#3fc3dd, #0f5fae, smoothstep(0.63, 1, p.y)),
      p.y > 0.78 ? #8e2f3a : #d94a4a, p.x > 0.42 ? #dfe6f2 : #ffffff, #ffd65c);
    if (id == SEA && sin(p.y * 120 + 3 * noise(p * float2(9, 60))) > 0.86) colour = #c9f5ff;
    colour += 0.55 * half3(1, 0.93, 0.7) * exp(-6 * distance(p, float2(0.27, 0.25)));
    return mix(colour, #1d2b53, id == SEA ? 0 : 0.75 * step(0.3, edge(p, 0.004)));
  `,
  flatVector: `
    float id = layer(p);
    return pick(id, distance(p, float2(0.27, 0.25)) < 0.21 ? #ffd98a : distance(p, float2(0.27, 0.25)) < 0.32 ? #ffcf70 : #ffc456, #ff6b4a, #fff4dc, p.x > 0.69 ? #1f4e5f : #2f6f7e, #fff4dc, #174050,
      sin(p.y * 70) > 0.75 ? #3fb0a6 : #2a9d96, #ff6b4a, #fff4dc, #ffe0ae);
  `,
  popArt: `
    float id = layer(p);
    float2 turned = float2(p.x + p.y, p.y - p.x) * 0.7071 * 46;
    float dot = distance(fract(turned), float2(0.5));
    half3 colour = pick(id, dot < 0.2 + 0.3 * (1 - p.y) ? #1ea7e8 : #ffffff, #ffe21f, #ffffff, dot < 0.3 ? #ee2a3a : #ffffff, #ffffff, #ffe21f,
      dot < 0.12 + 0.45 * (p.y - 0.6) ? #ffffff : #1357c9, #ee2a3a, dot < 0.16 ? #ee2a3a : #ffe21f, #ffffff);
    return mix(colour, #0b0b12, step(0.25, edge(p, 0.0085)));
  `,
  filmPhotography: `
    half3 sum = half3(0);
    for (int i = 0; i < 8; i++) {
      float angle = float(i) * 0.785;
      float2 q = p + 0.004 * float2(cos(angle), sin(angle));
      float id = layer(q);
      float glitter = pow(noise(q * float2(26, 150)), 3) * exp(-9 * abs(q.x - 0.27 - 0.06 * noise(q * 12)));
      sum += pick(id, mix(#8fa3a0, #f3cf9f, smoothstep(0.05, 0.62, q.y)), #fff3d2, mix(#f5dcb8, #c9b59c, smoothstep(0.35, 0.6, q.y)),
        mix(#77817c, #c0a688, smoothstep(0.3, 0.66, q.y) + 0.35 * clouds(q * 13) - 0.2), mix(#f6e6cf, #b9aa98, clouds(q * 16)), mix(#57594a, #7d6f55, noise(q * 40)),
        mix(#b39a7c, #39514f, smoothstep(0.6, 0.98, q.y)) + glitter * 2.2 * #ffd9a0, #5b2f25, mix(#f4e5cd, #c8ab8b, smoothstep(0.35, 0.5, q.x)), #e3c8a4) / 8;
    }
    sum += 0.35 * #ffb56b * exp(-4.5 * distance(p, float2(0.27, 0.25))) + 0.28 * #f0592b * smoothstep(0.82, 1.04, p.x + 0.12 * noise(p * 3));
    sum = mix(half3(0.09, 0.085, 0.1), half3(0.97, 0.94, 0.88), sum) * (1.08 - 0.75 * pow(distance(p, float2(0.5)), 2));
    return sum + 0.085 * grain(p);
  `,
  watercolor: `
    float2 q = p + 0.016 * (float2(clouds(p * 9), clouds(p * 9 + 40)) - 0.5);
    float id = layer(q);
    half3 wash = pick(id, mix(#a8cfe6, #fbe3d0, smoothstep(0.1, 0.6, q.y + 0.25 * clouds(p * 3) - 0.12)), #f7c56b, #fdfaf4, mix(#8f9fc9, #d9c7dc, smoothstep(0.3, 0.63, q.y)), #fcf8f2,
      mix(#9cc08d, #6fa58f, clouds(q * 7)), mix(#b4dde0, #5a9dbd, smoothstep(0.6, 1, q.y + 0.3 * clouds(float2(p.x * 3, p.y * 12)) - 0.15)), #b3655a, #fbf3e6, #f1c9a0);
    float pigment = 0.75 + 0.5 * clouds(p * 5 + 3);
    half3 colour = mix(#fbf7ee, wash, saturate(pigment));
    colour *= 1 - 0.3 * edge(q, 0.006) - 0.09 * (noise(p * 190) - 0.3);
    float border = min(min(p.x, 1 - p.x), min(p.y, 1 - p.y)) + 0.035 * (clouds(p * 12) - 0.5);
    return mix(#fbf7ee * (1 - 0.05 * noise(p * 170)), colour, smoothstep(0.035, 0.048, border));
  `,
  cyberpunk: `
    bool below = p.y > HORIZON;
    float2 q = below ? float2(p.x + 0.02 * (noise(float2(p.x * 5, p.y * 90)) - 0.5), 2 * HORIZON - p.y) : p;
    float column = floor(q.x * 17);
    float roof = HORIZON - 0.1 - 0.42 * hash(float2(column, 3)) * smoothstep(0.1, 0.75, q.x);
    float2 window = float2(fract(q.x * 17) * 4, q.y * 62);
    bool lit = hash(floor(window) + column * 7) > 0.62 && fract(window.x) > 0.3 && fract(window.y) > 0.45;
    half3 lamp = hash(float2(column, floor(q.y * 9))) > 0.5 ? #2ff3ff : #ff3fb4;
    half3 sky = mix(#140631, #c2247f, pow(saturate(q.y / HORIZON), 2.2));
    half3 colour = distance(q, float2(0.27, 0.25)) < 0.125 ? mix(#ff5fc8, #ff9a5a, (q.y - 0.12) * 4) : sky;
    if (q.y > roof) {
      colour = mix(#0d0726, #47145f, 0.7 * q.y);
      if (lit) colour = lamp;
      if (fract(q.x * 17) < 0.07) colour = lamp * 0.8;
    }
    colour += 0.5 * #ff3fb4 * exp(-5 * distance(q, float2(0.27, 0.25))) + 0.22 * #18d8ff * exp(-16 * abs(q.y - HORIZON));
    if (below) colour = colour * (0.85 - 0.9 * (p.y - HORIZON)) * (0.55 + 0.6 * noise(float2(p.x * 7, p.y * 110)));
    float boat = boatAt(p);
    if (boat >= 0) colour = mix(#0a0420, #ff3fb4, 0.25 * p.y) + #2ff3ff * smoothstep(0.12, 0.4, edge(p, 0.009));
    return colour;
  `,
  darkFantasy: `
    float2 q = p + 0.006 * (float2(noise(p * 60), noise(p * 60 + 9)) - 0.5);
    float id = layerWith(q, float2(0.27, 0.23), 0);
    half3 colour = pick(id, mix(#07130f, #3b5a45, pow(q.y / HORIZON, 1.6)), #e9e3b8, #21382c, mix(#12211a, #33493a, clouds(q * 14)), mix(#1d2f26, #47604d, clouds(q * 20)), #060d0a,
      mix(#27412f, #030706, smoothstep(0.62, 0.95, q.y)) + 0.4 * #cfc98f * pow(noise(q * float2(18, 130)), 4) * exp(-10 * abs(q.x - 0.27)), #050606, mix(#4a3a26, #17130e, clouds(q * 9)), #2b2418);
    for (int i = 0; i < 5; i++) {
      float x = 0.615 + float(i) * 0.04;
      float top = 0.23 + 0.05 * abs(float(i) - 2) - (i == 2 ? 0.06 : 0);
      float wide = abs(q.x - x);
      if (q.y < 0.47 && (wide < 0.0125 && q.y > top || wide < 0.4 * (q.y - top + 0.055) && wide < 0.018 && q.y <= top)) {
        colour = mix(#0a120e, #22352a, wide * 50);
        if (wide < 0.004 && fract(q.y * 19 + float(i) * 0.37) < 0.3) colour = #ffb84a;
      }
    }
    float mist = smoothstep(0.35, 0.75, clouds(float2(p.x * 3, p.y * 8) + 4)) * exp(-60 * pow(p.y - 0.57, 2));
    colour = mix(colour, #8ca58c, 0.62 * mist);
    colour += 0.3 * #b9c994 * exp(-5 * distance(p, float2(0.27, 0.23))) + 0.5 * #ff9a33 * exp(-26 * distance(p, float2(0.36, 0.715)));
    return colour * (0.82 + 0.36 * clouds(p * float2(50, 16))) * (1.15 - 1.5 * pow(distance(p, float2(0.5)), 2));
  `,
  vaporwave: `
    float2 sun = float2(0.5, 0.4);
    float away = distance(p, sun);
    half3 colour = mix(#3a1c8c, #ff86c8, pow(p.y / HORIZON, 1.4));
    if (hash(floor(p * 70)) > 0.985 && p.y < 0.4) colour = #ffffff;
    if (away < 0.26 && fract(p.y * 21) > (p.y - 0.3) * 1.9) colour = mix(#fff06a, #ff4fa3, smoothstep(0.18, 0.62, p.y));
    float ridge = HORIZON - 0.2 * abs(p.x - 0.5) * (0.5 + 1.1 * abs(2 * fract(p.x * 5.5) - 1));
    if (p.y > ridge) colour = mix(#5a2bb8, #1fc8d8, smoothstep(-0.08, 0.2, p.y - ridge - 0.05 * fract(p.x * 11)));
    if (p.y > HORIZON) {
      float depth = 0.07 / (p.y - HORIZON + 0.015);
      float2 tile = float2((p.x - 0.5) * depth * 9, depth * 5);
      float line = min(abs(fract(tile.x) - 0.5), abs(fract(tile.y) - 0.5));
      colour = mix(#2a0f6b, #7a2fc0, p.y - 0.4) + #39f0e6 * smoothstep(0.06 + 0.03 * depth, 0, line);
      colour += 0.55 * #ff6fc0 * exp(-14 * (p.y - HORIZON));
    }
    float boat = boatAt(p * float2(0.8, 0.9) + float2(-0.035, 0.055));
    if (boat == HULL) colour = #ff5fa8;
    else if (boat >= 0) colour = mix(#ffffff, #62e6ea, smoothstep(0.4, 0.8, p.y)) - 0.14 * smoothstep(0.06, 0, abs(noise(p * float2(7, 4)) - 0.5));
    return colour;
  `,
  animation3d: `
    float id = layer(p);
    half3 colour = pick(id, mix(#54b9f5, #d5f1ff, smoothstep(0, 0.62, p.y)), #ffd34d, #ffffff, #8f7fe0, #ffffff, #5fcf72, mix(#39c6e6, #1b76d1, smoothstep(0.62, 1, p.y + 0.02 * sin(p.x * 40))), #ff5a4f, #fff3e0, #ffb545);
    if (id != SKY && id != SEA) {
      float shape = relief(p, id == PEAK ? 0.09 : 0.055);
      colour *= 1 + 0.42 * shape;
      colour += 0.5 * pow(saturate(relief(p, 0.03)), 2) * half3(1);
    }
    if (id == SEA) {
      float wave = sin(p.y * 95 + 1.6 * sin(p.x * 21));
      colour += 0.1 * smoothstep(0.2, 1, wave) - 0.25 * smoothstep(0.07, 0, distance(float2(p.x * 0.42 + 0.2, p.y), float2(0.355, 0.835)));
    }
    return colour + 0.25 * half3(1, 0.9, 0.65) * exp(-5 * distance(p, float2(0.27, 0.25)));
  `,
  ukiyoE: `
    float id = layer(p);
    float wood = 0.5 + 0.5 * sin(p.y * 210 + 16 * clouds(float2(p.x * 1.7, p.y * 6)));
    float2 scale = float2(p.x * 11, (p.y - HORIZON) * 26);
    scale.x += 0.5 * mod(floor(scale.y), 2);
    float arc = distance(fract(scale), float2(0.5, 1));
    half3 sea = fract(arc * 3.2) < 0.3 ? #e9dfc4 : mix(#2f5f8a, #16325c, smoothstep(0.65, 1, p.y));
    half3 colour = pick(id, mix(mix(#1f3f70, #e8d3a2, smoothstep(0, 0.2, p.y)), #e6b877, smoothstep(0.35, 0.63, p.y)), #c8402f, #f3ead2, mix(#8e3b26, #47614f, smoothstep(0.42, 0.64, p.y)), #f3ead2, #34563f, sea, #7a4a2b, #f3ead2, #d9a94e);
    colour = mix(colour, #14264a, 0.9 * step(0.3, edge(p, 0.0045)));
    colour = mix(colour, #f0e4c6, 0.13 * wood);
    float border = min(min(p.x, 1 - p.x), min(p.y, 1 - p.y));
    if (border < 0.04) colour = border > 0.032 ? #14264a : #f0e4c6;
    if (p.x > 0.86 && p.x < 0.925 && p.y > 0.09 && p.y < 0.25) colour = abs(fract(p.y * 19) - 0.5) < 0.17 && abs(p.x - 0.8925) < 0.018 || abs(p.x - 0.8925) < 0.004 ? #f0e4c6 : #b8372a;
    return colour;
  `,
  surreal: `
    float dune = HORIZON + 0.05 * sin(p.x * 5 + 1) + 0.02;
    half3 colour = mix(#4f7f86, #f2c88e, pow(saturate(p.y / HORIZON), 1.5));
    if (p.y > peakLine(p.x) + 0.06 && p.y < dune) colour = mix(#a9805f, #d6a878, smoothstep(0.69, 0.6, p.x));
    if (p.y > dune) colour = mix(#e0a96a, #9c5c34, smoothstep(0.6, 1, p.y)) * (1 + 0.05 * sin(150 * p.y + 12 * p.x + 5 * noise(p * 6)));
    float2 ray = float2(p.x - 1.9 * (p.y - 0.86), 0.86 - 2.6 * (p.y - 0.86));
    if (p.y > 0.86 && boatAt(ray + float2(0, -0.05)) >= 0) colour *= half3(0.5, 0.45, 0.55);
    float2 egg = (p - float2(0.72, 0.2)) / float2(0.085, 0.11);
    if (length(egg) < 1) colour = mix(#fff6e4, #a98a78, smoothstep(-0.3, 1.1, egg.x * 0.6 + egg.y * 0.8));
    float boat = boatAt(p);
    if (boat == HULL) colour = mix(#a5583a, #4a2319, (p.y - 0.755) * 18);
    if (boat == SAIL || boat == JIB) {
      colour = mix(#1c6fc0, #a9dcf7, smoothstep(0.42, 0.74, p.y));
      colour = mix(colour, half3(1), smoothstep(0.5, 0.6, clouds(p * float2(11, 19))));
      if (edge(p, 0.006) > 0.2) colour = #f6e3c2;
    }
    return colour * (1.06 - 0.4 * pow(distance(p, float2(0.5)), 2));
  `,
  steampunk: `
    float2 hub = p - float2(0.27, 0.25);
    float away = length(hub);
    float tooth = 0.128 + 0.016 * smoothstep(-0.25, 0.25, sin(14 * atan(hub.y, hub.x)));
    float id = layerWith(p, float2(-1), 0);
    float tone = pick(id, half3(0.2 + 0.25 * p.y), half3(0), half3(0.06), half3(p.x > 0.69 ? 0.75 : 0.42), half3(p.x > 0.69 ? 0.3 : 0.05), half3(0.8), half3(0.35 + 0.6 * (p.y - 0.6)), half3(0.85), half3(0.12 + 0.8 * (p.x - 0.34)), half3(0.3)).r;
    float bend = id == SEA ? 0.01 * sin(p.x * 50) : id == PEAK || id == SNOW ? 0.9 * abs(p.x - 0.69) : 0;
    float line = abs(fract((p.y + bend) * 62) - 0.5) * 2;
    half3 colour = mix(#3a2414, #eed9ae, smoothstep(tone - 0.12, tone + 0.12, line));
    if (id == SKY && away < tooth || id == HULL) {
      float sheen = 0.5 + 0.5 * sin(id == HULL ? p.x * 40 : 3 * atan(hub.y, hub.x) + 1);
      colour = mix(#8f5a20, #f6cf7a, sheen);
      if (id == SKY && (away < 0.026 || away > 0.062 && away < 0.094 && sin(5 * atan(hub.y, hub.x)) > -0.72)) colour = #4a2c14;
      if (id == SKY && abs(away - 0.112) < 0.003) colour = #6b4218;
      if (id == HULL && distance(float2(fract(p.x * 26), (p.y - 0.766) * 26 + 0.5), float2(0.5)) < 0.16) colour = #4a2c14;
    }
    colour = mix(colour, #2c190c, step(0.25, edge(p, 0.005)));
    return colour * (1.05 - 0.7 * pow(distance(p, float2(0.5)), 2)) * (0.94 + 0.12 * clouds(p * 6));
  `,
  nightBokeh: `
    float ground = 0.66;
    bool wet = p.y > ground;
    float2 q = wet ? float2(p.x + 0.03 * (noise(p * float2(8, 60)) - 0.5), ground - (p.y - ground) * 0.9) : p;
    half3 colour = mix(#0a1230, #3a2f58, q.y) + 0.5 * #ffa040 * exp(-9 * abs(q.y - 0.6));
    ${lamps}
    if (wet) colour *= (0.45 + 0.8 * noise(p * float2(30, 170))) * (1 - 0.9 * (p.y - ground));
    float2 person = p - float2(0.46, 0.52);
    float body = 0.045 + 0.03 * smoothstep(0, 0.2, person.y);
    float shape = min(length(person / float2(0.9, 1.1)) - 0.036, max(abs(person.x) - body, abs(person.y - 0.17) - 0.12));
    float roof = max(length(person - float2(0, 0.02)) - 0.15, person.y + 0.03);
    colour = mix(colour, #05070f, smoothstep(0.008, -0.004, min(shape, roof)));
    if (person.y > 0.28) colour *= 1 - 0.75 * smoothstep(0.09, 0.03, abs(person.x)) * smoothstep(0.5, 0.25, person.y);
    colour += #ffb145 * 0.5 * smoothstep(0.006, 0, abs(roof)) * step(person.y, -0.04);
    return colour + 0.03 * grain(p);
  `,
}
