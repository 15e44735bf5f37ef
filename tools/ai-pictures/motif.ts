/**
 * One view, which every style paints in its own way: the sun, clouds and a mountain over the sea, with a boat. It is written for the
 * drawing library's shaders. Places go from 0 to 1, down and to the right; `layer` says what is seen at one.
 */
export const motif = /* glsl */ `
  const float SKY = 0, SUN = 1, CLOUD = 2, PEAK = 3, SNOW = 4, HILL = 5, SEA = 6, HULL = 7, SAIL = 8, JIB = 9;

  float square(float x) { return x * x; }
  float hash(float2 p) {
    p = fract(p * float2(123.34, 456.21));
    p += dot(p, p + 45.32);
    return fract(p.x * p.y);
  }
  float noise(float2 p) {
    float2 i = floor(p);
    float2 f = fract(p);
    f = f * f * (3 - 2 * f);
    return mix(mix(hash(i), hash(i + float2(1, 0)), f.x), mix(hash(i + float2(0, 1)), hash(i + 1), f.x), f.y);
  }
  float clouds(float2 p) {
    float sum = 0;
    float share = 0.5;
    for (int i = 0; i < 5; i++) {
      sum += share * noise(p);
      p = p * 2.03 + float2(17, 9);
      share *= 0.5;
    }
    return sum;
  }

  float side(float2 p, float2 a, float2 b) { return (b.x - a.x) * (p.y - a.y) - (b.y - a.y) * (p.x - a.x); }
  bool inTriangle(float2 p, float2 a, float2 b, float2 c) {
    return side(p, a, b) > 0 && side(p, b, c) > 0 && side(p, c, a) > 0;
  }

  const float HORIZON = 0.63;
  float peakLine(float x) {
    float away = abs(x - 0.69);
    return HORIZON - 0.37 * exp(-pow(away / 0.17, 1.25)) - 0.012 * noise(float2(x * 30, 1));
  }
  float hillLine(float x) {
    return HORIZON - 0.085 * smoothstep(0.42, -0.1, x) - 0.07 * smoothstep(0.72, 1.1, x) - 0.014 * noise(float2(x * 14, 5));
  }

  float boatAt(float2 p) {
    p.x += 0.035 * (p.y - 0.7);
    if (inTriangle(p, float2(0.345, 0.42), float2(0.515, 0.735), float2(0.345, 0.735))) return SAIL;
    if (inTriangle(p, float2(0.325, 0.47), float2(0.325, 0.735), float2(0.215, 0.735))) return JIB;
    float low = (p.y - 0.755) / 0.055;
    bool isHull = low > 0 && low < 1 && p.x > 0.2 + 0.07 * low * low && p.x < 0.53 - 0.06 * low;
    return isHull ? HULL : -1;
  }

  float layerWith(float2 p, float2 sun, float sailed) {
    float boat = boatAt(p - float2(sailed, 0));
    if (boat >= 0) return boat;
    if (p.y > HORIZON) return SEA;
    if (p.y > hillLine(p.x)) return HILL;
    float peak = peakLine(p.x);
    if (p.y > peak) return p.y < 0.37 + 0.035 * sin(p.x * 70) + 0.02 * sin(p.x * 31) ? SNOW : PEAK;
    float puff = clouds(float2(p.x * 3.2, p.y * 7)) - 0.5 - 0.9 * abs(p.y - 0.44);
    if (puff > 0) return CLOUD;
    return distance(p, sun) < 0.125 ? SUN : SKY;
  }
  /** Whether a line of the drawing runs through a place, however far to the side. */
  float drawnLine(float2 p, float reach) {
    float2 sun = float2(0.27, 0.25);
    float own = layerWith(p, sun, 0);
    return layerWith(p + float2(reach, 0), sun, 0) != own || layerWith(p + float2(0, reach), sun, 0) != own ? 1 : 0;
  }
  /** Read from a picture of all layers, since styles ask for it many times around each place. */
  uniform shader layers;
  uniform float size;
  float layer(float2 p) { return floor(layers.eval(clamp(p, 0, 0.999) * size).r * 25.5 + 0.5); }

  /** How much of the neighbourhood, so far away, is something else. */
  float edge(float2 p, float reach) {
    float own = layer(p);
    float others = 0;
    for (int i = 0; i < 12; i++) {
      float angle = float(i) * 0.5236;
      others += layer(p + reach * float2(cos(angle), sin(angle))) == own ? 0 : 1;
    }
    return others / 12;
  }
  /** Light from above on the left: 1 on the edges that it meets, -1 on those that turn away. */
  float relief(float2 p, float reach) {
    float own = layer(p);
    float sum = 0;
    for (int i = 1; i <= 10; i++) {
      float2 step = reach * float(i) / 10 * float2(0.6, 0.8);
      sum += (layer(p - step) == own ? 0 : 1) - (layer(p + step) == own ? 0 : 1);
    }
    return sum / 10;
  }
  half3 pick(float id, half3 sky, half3 sun, half3 cloud, half3 peak, half3 snow, half3 hill, half3 sea, half3 hull, half3 sail, half3 jib) {
    if (id == SKY) return sky;
    if (id == SUN) return sun;
    if (id == CLOUD) return cloud;
    if (id == PEAK) return peak;
    if (id == SNOW) return snow;
    if (id == HILL) return hill;
    if (id == SEA) return sea;
    if (id == HULL) return hull;
    return id == SAIL ? sail : jib;
  }
  half3 hex(float r, float g, float b) { return half3(r, g, b) / 255; }
  /** A light out of focus: a disc with a brighter rim. */
  float lamp(float away) { return away > 1.05 ? 0 : (0.62 + 0.38 * smoothstep(0.7, 0.97, away)) * smoothstep(1.05, 0.97, away); }
  float grain(float2 p) { return hash(floor(p * 512)) - 0.5; }
`
