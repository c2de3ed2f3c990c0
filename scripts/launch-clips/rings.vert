#version 300 es
precision highp float;

/*
 * Sound spreads around the microphone in rings like the grooves of a record.
 * Every speed is a whole number of turns, so that the loop closes.
 */

uniform float moment, opening, rings, steps;
out float across, depth;
out vec3 light;

const float TURN = 6.2831853;
const vec3 EYE = vec3(0, 0.75, 10);
const float BLUR_REACH = 3.0;

float bump(float angle, float sharpness) { return exp(sharpness * (cos(angle) - 1.0)); }

/* How far the ring has opened, the inner ones first. */
float opened(float ring) { return smoothstep(0.0, 0.55, opening - 0.03 - 0.2 * ring); }

vec3 place(float angle, float ring) {
  float radius = mix(1.0, 1.42 + 1.05 * ring, opened(ring));
  float voice = 0.3 + bump(angle + moment, 2.0) + 0.6 * bump(angle - moment - 2.4, 3.0);
  float wave = sin(ring * 21.0 - moment * 5.0 + angle * 2.0) + sin(ring * 9.0 - moment * 3.0 - angle * 3.0);
  float level = 0.02 + radius * (0.13 * sin(angle) - 0.08 * cos(angle));
  level += 0.03 * voice * wave * smoothstep(0.0, 0.25, ring) * (1.0 + 2.0 * (1.0 - opened(ring)));
  return vec3(sin(angle) * radius, level, cos(angle) * radius);
}

vec2 project(vec3 p) {
  vec3 d = p - EYE;
  return vec2(432, 479) + (EYE.xy - d.xy * EYE.z / d.z) * 150.0;
}

void main() {
  float ring = float(gl_InstanceID) / (rings - 1.0);
  float angle = float(gl_VertexID / 2) / steps * TURN;
  vec3 p = place(angle, ring);
  vec2 here = project(p);
  vec2 along = normalize(project(place(angle + 0.004, ring)) - here);
  float side = float(gl_VertexID % 2) * 2.0 - 1.0;

  /* In focus just before the microphone, softer in front of and behind that. */
  float blur = 0.75 + 0.5 * abs(p.z - 0.8);
  vec2 at = here + vec2(-along.y, along.x) * side * blur * BLUR_REACH;
  gl_Position = vec4(at / vec2(432, 532) - 1.0, 0, 1);
  across = side * BLUR_REACH;
  depth = p.z;

  /* The grooves shine where they lie across the light, and small lights run along them. */
  float drift = 0.3 * sin(moment) - 2.4 * pow(1.0 - opening, 2.0);
  float shine = 0.012 + bump(angle - 1.15 - drift, 9.0) + 0.8 * bump(angle + 2.0 - drift, 9.0) +
                0.35 * bump(angle + 0.6 + drift, 14.0);
  float start = fract(sin(ring * 913.7) * 437.5) * TURN;
  shine += 0.4 * bump(angle - moment * (1.0 + mod(float(gl_InstanceID), 2.0)) - start, 60.0);
  float groove = 0.55 + 0.45 * sin(ring * 57.0 + sin(ring * 31.0) * 2.0);
  float wake = opened(ring) * (1.0 + 3.0 * (1.0 - opened(ring)));
  vec3 color = mix(vec3(0.8, 0.92, 0.88), vec3(0.06, 1.0, 0.6), smoothstep(0.05, 0.7, ring));
  light = 0.5 * color * shine * groove * wake * smoothstep(1.0, 0.35, ring) / blur;
}
