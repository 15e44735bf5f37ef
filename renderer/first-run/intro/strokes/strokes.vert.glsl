#version 300 es
precision highp float;

// Four vertices make the quad of one ink segment. It stands in the drawing, or it is on its way between the drawing, the
// air and the ring that turns around the window's centre. Lengths are device pixels from the centre, y points down.

// Each segment has two texels (x0, y0, x1, y1 in drawing heights; width, alpha, cap, tone), and while it moves a third (where it
// starts and ends along its streamer, lane, phase).
uniform highp sampler2D uSegments;

uniform vec2 uRes;
uniform float uScale;       // height of the drawing
uniform vec2 uOffset;       // its centre
uniform vec3 uTones[3];
uniform vec3 uInk;

uniform bool uMoving;
uniform float uProgress;    // 0 in the ring, 1 in the drawing
uniform float uTime;
uniform float uSeed;
uniform vec2 uWind;
uniform float uTurn;
uniform float uAppear;
uniform bool uArriving;
uniform bool uFromRing;     // arriving, and wound up out of the ring
uniform float uGather;

uniform float uRing;        // pixels of one ring unit
uniform float uSpin;
uniform float uDrift;
uniform float uArc;
uniform float uLane;
uniform float uBump;
uniform float uLobes;
uniform float uWobble;
uniform float uLine;
uniform float uInkRing;

uniform float uTurb;        // size of the cloud in the air
uniform float uInSpread;
uniform float uRise;
uniform float uDrop;
uniform float uSlant;
uniform float uJoin;
uniform float uSizeEase;
uniform float uSpiralFrom;
uniform float uSpiralTurns;
uniform float uSpiralEase;

out vec2 place;             // along and across the segment
flat out float reach;       // its length
flat out float halfWidth;
flat out float roundness;
flat out float alpha;
flat out vec3 color;

const float PI = 3.14159265358979;
const float RING_RADIUS = 0.405;

float ease(float from, float to, float x) {
  float t = clamp((x - from) / (to - from), 0.0, 1.0);
  return t * t * t * (t * (6.0 * t - 15.0) + 10.0);
}

vec2 perp(vec2 v) { return vec2(-v.y, v.x); }

vec2 turned(vec2 v, float angle) {
  float c = cos(angle), s = sin(angle);
  return vec2(v.x * c - v.y * s, v.x * s + v.y * c);
}

vec2 polar(float angle) { return vec2(cos(angle), sin(angle)); }

vec2 hash(float x) { return fract(sin(vec2(12.9898, 78.233) * x + uSeed) * 43758.5453); }

vec2 wave(vec2 q, vec2 direction, float number, float phase) { return perp(direction) * sin(number * dot(q, direction) + phase); }

// Four shear waves: air that swirls and never piles up.
vec2 swirl(vec2 q, float t) {
  return wave(q, vec2(0.80, 0.60), 2.3, 1.3 * t)
       + wave(q, vec2(-0.45, 0.89), 3.7, -1.1 * t + 1.7) * 0.7
       + wave(q, vec2(0.97, -0.26), 6.1, 1.9 * t + 4.1) * 0.4
       + wave(q, vec2(0.20, 0.98), 9.3, -2.3 * t + 0.6) * 0.22;
}

// Vortices that wander, then gusts along the wind.
vec2 weather(vec2 m, float strength) {
  for (float i = 0.0; i < 5.0; i++) {
    vec2 h = hash(i + 1.0), g = hash(i + 31.0);
    vec2 centre = (h - 0.5) * vec2(0.62, 0.74) + 0.05 * vec2(sin(0.5 * uTime + 2.1 * i), cos(0.4 * uTime + 1.3 * i));
    float radius = mix(0.10, 0.20, g.x);
    float speed = mix(5.0, 9.0, g.x) * (g.y < 0.5 ? -1.0 : 1.0);
    vec2 away = m - centre;
    m = centre + turned(away, speed * strength * exp(-dot(away, away) / (radius * radius)));
  }
  for (float i = 0.0; i < 5.0; i++) {
    vec2 h = hash(i + 57.0), g = hash(i + 83.0);
    vec2 away = m - (h - 0.5) * vec2(0.6, 0.7);
    vec2 gust = turned(uWind, 3.2 * (g.x - 0.5));
    float a = dot(away, gust), b = dot(away, perp(gust));
    m += gust * mix(0.06, 0.12, g.y) * strength * exp(-a * a / 0.035 - b * b / 0.0025) * (0.7 + 0.3 * sin(0.9 * uTime + i));
  }
  return m;
}

struct Ring {
  float angle;
  float radius;
};

Ring ringAt(float along, float lane, float phase) {
  float angle = 2.0 * PI * fract(7.31 * phase) + (along - 0.5) * uArc + uSpin * (1.0 - 1.1 * lane);
  float bumps = 0.6 * sin(uLobes * angle + 6.0 * lane + 0.6 * uDrift)
              + 0.4 * sin((uLobes - 1.0) * angle - 4.0 * lane - 0.45 * uDrift);
  return Ring(angle, RING_RADIUS + lane * uLane + uBump * bumps + uWobble * sin(5.0 * angle + 17.0 * phase + 1.3 * uDrift));
}

// The ring on a smaller circle, its lanes further apart and wound back: `along` 0 is the spiral's start, 1 the ring itself.
vec2 spiralAt(Ring ring, float along, float smallest, float spread) {
  float grow = pow(along, uSpiralEase);
  float size = mix(smallest, 1.0, pow(along, uSizeEase));
  float bands = RING_RADIUS + (ring.radius - RING_RADIUS) * mix(spread, 1.0, grow);
  return polar(ring.angle - uTurn * uSpiralTurns * 2.0 * PI * (1.0 - grow)) * bands * uRing * size;
}

// Where a streamer flies in the air, in units of the cloud.
vec2 airAt(float along, float lane, float phase, float launched, float airborne) {
  vec2 wind = turned(uWind, 0.9 * uTurn * uProgress);
  float a = 0.74 * (along - 0.5) + 0.3 * (fract(7.31 * phase) - 0.5) + 0.3 * (launched - 0.5);
  float l = 1.45 * lane + 0.02 * sin(9.0 * a + 2.0 * PI * phase + 1.4 * uTime);
  vec2 m = a * wind + l * perp(wind);
  m = turned(m, uTurn * (0.4 + 1.9 * airborne) * (1.0 - smoothstep(0.0, 0.55, length(m))));
  vec2 q = 3.2 * m + 0.3 * uTime * uWind;
  vec2 slow = swirl(q, 1.4 * uTime);
  vec2 quick = swirl(2.1 * q + 0.5 * slow, 2.1 * uTime + 5.0);
  m += (0.055 * slow + 0.04 * quick) * (0.25 + airborne);
  return weather(m, 0.2 + airborne);
}

struct Flight {
  vec2 place;
  float settled;  // 1 once it lies in the drawing
  float ink;
  float ring;     // 1 while it flies in the ring
};

Flight leave(vec2 home, Ring ring, float phase, float progress, float settled) {
  float q = 1.0 - progress;
  float join = ease(uJoin, uJoin + 0.42, q);
  float along = ease(uJoin + 0.06, 1.0, q);
  vec2 loose = vec2(0.0);
  if (join < 1.0) {
    float up = ease(0.0, 0.26, q) * (1.0 - ease(0.14, 0.56, q));
    float down = ease(0.12, 0.62, q);
    float lift = 0.6 + 0.8 * fract(7.31 * phase);
    loose = home * (1.0 + 0.9 * down) + uOffset * (1.0 - down)
          + vec2(0.16 * sin(31.0 * phase + 7.0 * q) * (up + down), -lift * up) * uRise
          + vec2(uTurn * uSlant * sin(0.5 * PI * down), uDrop * down)
          + swirl(2.0 * home / uScale + phase, 0.9 * uTime) * 0.35 * uScale * down;
  }
  float ink = mix(1.0, mix(0.55, 1.0, pow(along, uSpiralEase)), join);
  return Flight(mix(loose, spiralAt(ring, along, uSpiralFrom, 2.4), join), settled, ink, join);
}

Flight arrive(vec2 home, Ring ring, float u, float lane, float phase, float progress, float settled) {
  float launched = ease(0.0, 0.42, progress);
  float airborne = launched * (1.0 - settled);
  float lift = 1.0 - ease(0.5, 1.0, progress);
  float widen = 1.0 - ease(0.12, 0.95, progress);
  vec2 rise = vec2(0.14 * sin(31.0 * phase + 6.0 * progress), 0.6 + 0.8 * fract(7.31 * phase)) * uRise * lift;
  vec2 centre = uFromRing ? uOffset : (uOffset + vec2(0.0, 0.8 * uRise)) * (1.0 - widen);
  float cloud = mix(1.1 * uScale, uFromRing ? 0.95 * uScale : 1.35 * uTurb, widen * widen);

  vec2 at = polar(ring.angle) * ring.radius * uRing;
  if (airborne > 0.0) at = mix(at, airAt(u, lane, phase, launched, airborne) * cloud * uInSpread + centre, launched);
  Flight flight = Flight(mix(at, home + uOffset + rise, settled), settled, 1.0 - 0.83 * airborne, 1.0 - launched);
  if (!uFromRing) return flight;

  // The ring winds up to a small circle around the drawing's place before its lines go through the air.
  float q = 1.0 - clamp(1.12 * uGather - 0.12 * fract(5.3 * phase), 0.0, 1.0);
  float along = ease(uJoin + 0.06, 1.0, q);
  float released = 1.0 - ease(uJoin, uJoin + 0.42, q);
  vec2 spiral = spiralAt(ring, along, 0.55 * uSpiralFrom, 1.7) + uOffset * (1.0 - along);
  flight.place = mix(spiral, flight.place, released);
  flight.ring = 1.0 - released;
  return flight;
}

// `home` is the point's place in the drawing, seen from the drawing's centre; `u` its place along the streamer.
Flight fly(vec2 home, float u, float lane, float phase) {
  // The top leaves first and arrives last, and a streamer's end follows its start.
  float delay = uFromRing ? 0.18 : 0.36 * clamp(0.5 - home.y / uScale, 0.0, 1.0);
  float progress = clamp(1.5 * uProgress - delay - 0.14 * u, 0.0, 1.0);
  float settled = ease(0.36, 1.0, progress);
  Ring ring = ringAt(u, lane, phase);
  if (uArriving) return arrive(home, ring, u, lane, phase, progress, settled);
  return leave(home, ring, phase, progress, settled);
}

vec3 toneColor(float tone) {
  if (tone <= 3.5) return tone < 2.5 ? uTones[int(tone + 0.5)] : uInk;
  float code = tone - 4.0;
  return vec3(floor(code / 65536.0), floor(mod(code, 65536.0) / 256.0), mod(code, 256.0)) / 255.0;
}

float toneWeight(float tone) { return tone > 3.2 ? 2.2 : tone > 2.5 ? 1.0 : 2.6; }

vec4 texel(int index) {
  int width = textureSize(uSegments, 0).x;
  return texelFetch(uSegments, ivec2(index % width, index / width), 0);
}

void main() {
  int first = gl_VertexID / 4 * (uMoving ? 3 : 2);
  vec2 corner = vec2(gl_VertexID & 1, gl_VertexID & 2);  // along 0 or 1, across 0 or 2
  vec4 segment = texel(first);
  vec4 style = texel(first + 1);
  vec2 from = segment.xy * uScale;
  vec2 to = segment.zw * uScale;
  float width = style.x * uScale;
  float weight = toneWeight(style.w);
  alpha = style.y;
  roundness = style.z;
  color = toneColor(style.w);

  if (uMoving) {
    vec4 streamer = texel(first + 2);
    float lane = streamer.z, phase = streamer.w;
    Flight start = fly(from, streamer.x, lane, phase);
    Flight end = fly(to, streamer.y, lane, phase);
    from = start.place;
    to = end.place;
    float flying = 1.0 - start.settled;
    // In the air a streamer has one colour, an accent; those of the fourth kind take any, at the weight of ink.
    float kind = floor(phase);
    color = mix(color, uTones[int(kind < 3.0 ? kind : floor(3.0 * fract(5.3 * phase)))], flying);
    weight = mix(weight, toneWeight(kind), flying);
    width *= 1.0 - 0.8 * roundness * flying;
    width = mix(width, uLine * (0.45 + fract(13.7 * phase + 91.0 * lane)), end.ring);
    alpha = mix(alpha, 0.075, 0.9 * flying) * (1.0 - roundness * min(1.0, 3.0 * flying));
    alpha *= (1.0 - 0.6 * flying * flying) * (1.0 + 1.3 * flying);
    alpha *= uAppear * end.ink * mix(1.0, uInkRing, end.ring);
  } else {
    from += uOffset;
    to += uOffset;
  }

  vec2 span = to - from;
  reach = length(span);
  vec2 direction = reach > 1e-4 ? span / reach : vec2(1.0, 0.0);
  halfWidth = 0.5 * width;
  float pad = halfWidth + 0.75;
  place = vec2(mix(-roundness * pad, reach + roundness * pad, corner.x), (corner.y - 1.0) * pad);
  vec2 at = from + direction * place.x + perp(direction) * place.y;
  alpha = min(1.0, alpha * weight);
  gl_Position = vec4(at.x / (0.5 * uRes.x), -at.y / (0.5 * uRes.y), 0.0, 1.0);
}
