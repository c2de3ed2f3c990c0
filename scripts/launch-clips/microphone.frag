#version 300 es
precision highp float;
precision highp int;

/*
 * One sample per pixel of the microphone, for all lamps at once: a path that leaves the scene
 * is counted for every lamp in whose light it ends. The frames then only mix the lamps.
 */

uniform vec2 origin;
uniform float seed;

layout(location = 0) out vec4 out0;
layout(location = 1) out vec4 out1;
layout(location = 2) out vec4 out2;
layout(location = 3) out vec4 out3;
layout(location = 4) out vec4 out4;
layout(location = 5) out vec4 out5;
layout(location = 6) out vec4 out6;
layout(location = 7) out vec4 out7;

const float PI = 3.14159265;
const float TURN = 0.42;

/* The plane of the sound rings: y = 0.02 + 0.13 x - 0.08 z. */
const vec3 RING_AXIS = vec3(-0.13, 1, 0.08);
const float RING_LEVEL = 0.02;

const int STEEL = 0;
const int CHROME = 1;
const int WIRE = 2;
const int MEMBRANE = 3;
const int INSIDE = 4;

const float HEAD_TOP = 1.25;
const float PITCH = 0.06;
const float WIRE_RADIUS = 0.012;

uint state;
float random() {
  state = state * 747796405u + 2891336453u;
  uint word = ((state >> ((state >> 28u) + 4u)) ^ state) * 277803737u;
  return float((word >> 22u) ^ word) / 4294967296.0;
}

float box(vec2 p, vec2 size, float round) {
  vec2 q = abs(p) - size + round;
  return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - round;
}

float segment(vec2 p, vec2 a, vec2 b) {
  vec2 q = p - a, d = b - a;
  return length(q - d * clamp(dot(q, d) / dot(d, d), 0.0, 1.0));
}

/* The service's mark, a hundredth of its drawing's size. */
float emblem(vec2 p) {
  p.x = abs(p.x);
  return min(length(p - vec2(0, 0.68)) - 0.32, segment(p, vec2(0.84, 0.54), vec2(0, -0.78)) - 0.28);
}

float mesh(vec3 p) {
  float axis = clamp(p.y, 0.0, HEAD_TOP);
  vec3 q = vec3(p.x, p.y - axis, p.z);
  float far = length(q);
  float depth = far - 0.97;
  if (abs(depth) > 0.06) return abs(depth) - 0.035;
  vec2 side = q.xy / far;
  float sine = min(length(side), 1.0);
  vec2 grid = (side * (sine > 0.001 ? asin(sine) / sine : 1.0) + vec2(0, axis)) / PITCH;
  vec2 cell = round(grid);
  vec2 off = (grid - cell) * PITCH;
  vec2 sign = 1.0 - 2.0 * mod(cell, 2.0);
  float weave = WIRE_RADIUS * 0.9;
  float across = length(vec2(off.y, depth - weave * cos(PI * grid.x) * sign.y)) - WIRE_RADIUS;
  float along = length(vec2(off.x, depth + weave * cos(PI * grid.y) * sign.x)) - WIRE_RADIUS;
  return min(across, along) * 0.85;
}

vec2 nearer(vec2 a, float distance, int material) {
  return distance < a.x ? vec2(distance, material) : a;
}

vec2 scene(vec3 p) {
  float radius = length(p.xz);
  vec2 hit = vec2(p.y > -0.1 ? mesh(p) : 1e3, WIRE);

  /* The hoop that holds the mesh, and the collar under it. */
  float outline = length(vec2(p.x, max(p.y - HEAD_TOP, 0.0))) - 1.0;
  float hoop = max(box(vec2(outline, p.z), vec2(0.042, 0.085), 0.03), -0.1 - p.y);
  hit = nearer(hit, hoop, CHROME);
  hit = nearer(hit, box(vec2(radius, p.y + 0.075), vec2(1.06, 0.075), 0.03), CHROME);

  /* The body narrows downwards, and the mark stands out from it. */
  float width = 0.975 + 0.045 * min(p.y, 0.0);
  float mark = 0.0;
  if (p.z > 0.0 && abs(p.y + 0.92) < 0.4) {
    float badge = emblem(vec2(asin(clamp(p.x / max(radius, 0.1), -1.0, 1.0)), p.y + 0.92) / 0.2) * 0.2;
    mark = smoothstep(0.008, -0.012, badge);
  }
  float body = box(vec2(radius - 0.014 * mark, p.y + 2.66), vec2(width, 2.4), 0.05) * 0.9;
  hit = nearer(hit, body, mark > 0.5 ? CHROME : STEEL);
  hit = nearer(hit, box(vec2(radius, p.y + 0.2), vec2(0.92, 0.1), 0.0), INSIDE);

  /* The capsule behind the mesh. */
  vec3 c = p - vec3(0, 1.12, 0);
  float disc = length(c.xy);
  hit = nearer(hit, box(vec2(disc, c.z), vec2(0.55, 0.05), 0.01), MEMBRANE);
  hit = nearer(hit, box(vec2(disc - 0.6, c.z), vec2(0.05, 0.1), 0.025), CHROME);
  hit = nearer(hit, max(length(vec2(p.x, p.z)) - 0.1, p.y - 0.55), INSIDE);
  return hit;
}

vec3 normalAt(vec3 p) {
  const vec2 e = vec2(1, -1) * 0.0006;
  return normalize(e.xyy * scene(p + e.xyy).x + e.yyx * scene(p + e.yyx).x +
                   e.yxy * scene(p + e.yxy).x + e.xxx * scene(p + e.xxx).x);
}

/* Where the ray enters and leaves the cylinder around the microphone. */
vec2 bounds(vec3 p, vec3 d) {
  float a = dot(d.xz, d.xz), b = dot(p.xz, d.xz), c = dot(p.xz, p.xz) - 1.17;
  float root = b * b - a * c;
  if (root < 0.0) return vec2(1, -1);
  root = sqrt(root);
  vec2 around = vec2(-b - root, -b + root) / max(a, 1e-6);
  vec2 levels = (vec2(-5.2, 2.34) - p.y) / (abs(d.y) < 1e-5 ? 1e-5 : d.y);
  return vec2(max(around.x, min(levels.x, levels.y)), min(around.y, max(levels.x, levels.y)));
}

float march(vec3 p, vec3 d, out int material) {
  vec2 range = bounds(p, d);
  float t = max(range.x, 0.0);
  for (int i = 0; i < 220 && t < range.y; i++) {
    vec2 hit = scene(p + d * t);
    if (hit.x < 0.0005) {
      material = int(hit.y);
      return t;
    }
    t += hit.x;
  }
  return -1.0;
}

vec3 scatter(vec3 n, vec3 d, float roughness, vec2 chance) {
  float a = roughness * roughness;
  float turn = 2.0 * PI * chance.y;
  float cosine = sqrt((1.0 - chance.x) / (1.0 + (a * a - 1.0) * chance.x));
  float sine = sqrt(1.0 - cosine * cosine);
  vec3 side = normalize(abs(n.y) < 0.9 ? cross(n, vec3(0, 1, 0)) : cross(n, vec3(1, 0, 0)));
  vec3 h = n * cosine + (side * cos(turn) + cross(n, side) * sin(turn)) * sine;
  return reflect(d, h);
}

/* The angle to a point on the wall of the given radius around the microphone, and its height. */
vec2 wall(vec3 p, vec3 d, float radius) {
  float a = max(dot(d.xz, d.xz), 1e-5), b = dot(p.xz, d.xz), c = dot(p.xz, p.xz) - radius * radius;
  float t = (-b + sqrt(max(b * b - a * c, 0.0))) / a;
  vec3 q = p + d * t;
  return vec2(atan(q.x, q.z), q.y);
}

float lobe(float angle, int index, int count) {
  float step = 2.0 * PI / float(count);
  float off = mod(angle - float(index) * step + PI, 2.0 * PI) - PI;
  return exp(-2.0 * off * off / (step * step));
}

vec4 lobes(float angle, int first, int count) {
  return vec4(lobe(angle, first, count), lobe(angle, first + 1, count),
              lobe(angle, first + 2, count), lobe(angle, first + 3, count));
}

void main() {
  vec2 pixel = gl_FragCoord.xy + origin;
  /* Samples of a pixel lie evenly, each pixel starting elsewhere: far less noise than by chance alone. */
  state = uint(gl_FragCoord.x) * 1973u + uint(gl_FragCoord.y) * 9277u;
  random();
  vec4 start = vec4(random(), random(), random(), random());
  vec4 even = fract(start + seed * vec4(0.85667488, 0.73389186, 0.62870672, 0.53859725));
  state ^= uint(seed) * 668265263u;
  random();

  /* A camera at the singer's eyes; the plane through the microphone's axis is 150 pixels a unit. */
  vec2 shift = even.xy * 2.0 - 1.0;
  shift = sign(shift) * (1.0 - sqrt(1.0 - abs(shift)));
  vec3 aim = vec3((pixel + shift - vec2(432, 479)) / 150.0, 0);
  vec3 p = vec3(0, 0.75, 10);
  vec3 d = normalize(aim - p);
  mat2 turn = mat2(cos(TURN), -sin(TURN), sin(TURN), cos(TURN));
  p.xz = turn * p.xz;
  d.xz = turn * d.xz;

  out0 = out1 = out2 = out3 = out4 = out5 = out6 = out7 = vec4(0);
  float light = 1.0;
  for (int bounce = 0; bounce < 7; bounce++) {
    int material;
    float t = march(p, d, material);
    if (t < 0.0) {
      if (bounce == 0) return;
      /* Back to the camera's side of things: lamps stand still when the microphone is turned. */
      mat2 back = mat2(cos(TURN), sin(TURN), -sin(TURN), cos(TURN));
      p.xz = back * p.xz;
      d.xz = back * d.xz;
      vec2 far = wall(p, d, 7.0);
      float tall = smoothstep(-10.0, -3.0, far.y) * smoothstep(9.0, 3.0, far.y) * light;
      out0 += lobes(far.x, 0, 16) * tall;
      out1 += lobes(far.x, 4, 16) * tall;
      out2 += lobes(far.x, 8, 16) * tall;
      out3 += lobes(far.x, 12, 16) * tall;
      float sink = dot(d, RING_AXIS);
      vec3 near = p + d * max((RING_LEVEL - dot(p, RING_AXIS)) / (abs(sink) < 1e-4 ? 1e-4 : sink), 0.0);
      float far2 = length(near.xz), angle = atan(near.x, near.z);
      float band = far2 > 1.1 ? smoothstep(1.3, 1.5, far2) * smoothstep(2.5, 1.5, far2) / max(abs(sink), 0.15) * light : 0.0;
      out4 += lobes(angle, 0, 12) * band;
      out5 += lobes(angle, 4, 12) * band;
      out6 += lobes(angle, 8, 12) * band;
      out7.x += smoothstep(0.5, 0.95, d.y) * light;
      return;
    }
    if (bounce == 0) out7.w = 1.0;
    p += d * t;
    vec3 n = normalAt(p);
    float base = 0.6, roughness = 0.3;
    if (material == STEEL) { base = 0.16; roughness = 0.34; }
    if (material == CHROME) { base = 0.72; roughness = 0.2; }
    if (material == WIRE) { base = 0.5; roughness = 0.36; }
    if (material == INSIDE) { base = 0.08; roughness = 0.6; }
    if (material == MEMBRANE) {
      out7.y += light * smoothstep(0.56, 0.1, length(p.xy - vec2(0, 1.12)));
      base = 0.45;
      roughness = 0.4;
    }
    if (abs(p.y) < 0.01 && length(p.xz) < 0.9) out7.z += light;
    vec3 next = scatter(n, d, roughness, bounce == 0 ? even.zw : vec2(random(), random()));
    /* Also stops a path that lost its way to a division by zero. */
    if (!(dot(next, n) > 0.0)) return;
    float fresnel = pow(1.0 - max(dot(next, n), 0.0), 5.0);
    light *= base + (1.0 - base) * fresnel;
    p += n * 0.002;
    d = next;
  }
}
