#version 300 es
precision highp float;

// Edges fade over one pixel; ends are flat, or round like the tip of a pen.

in vec2 place;
flat in float reach;
flat in float halfWidth;
flat in float roundness;
flat in float alpha;
flat in vec3 color;

out vec4 ink;

void main() {
  float square = clamp(halfWidth + 0.5 - abs(place.y), 0.0, 1.0);
  float capsule = clamp(halfWidth + 0.5 - distance(place, vec2(clamp(place.x, 0.0, reach), 0.0)), 0.0, 1.0);
  ink = vec4(color, alpha * mix(square, capsule, roundness));
}
