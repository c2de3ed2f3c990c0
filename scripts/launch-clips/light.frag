#version 300 es
precision highp float;

/* The microphone in the light of one moment, before a breath of haze. */

uniform sampler2D lamps[8];
uniform float share;
uniform vec4 box;
uniform vec3 strips[16];
uniform vec3 ring[12];
uniform vec3 sky, heart, lantern, haze;
out vec4 color;

void main() {
  vec2 place = (gl_FragCoord.xy - vec2(432, 500)) / vec2(240, 360);
  vec3 light = haze * exp(-dot(place, place));

  vec2 uv = (gl_FragCoord.xy - box.xy) / box.zw;
  if (uv.x > 0.0 && uv.x < 1.0 && uv.y < 1.0) {
    vec4 rest = texture(lamps[7], uv) * share;
    light *= 1.0 - rest.w;
    light += rest.x * sky + rest.y * heart + rest.z * lantern;

    vec4 strip0 = texture(lamps[0], uv), strip1 = texture(lamps[1], uv);
    vec4 strip2 = texture(lamps[2], uv), strip3 = texture(lamps[3], uv);
    vec4 ring0 = texture(lamps[4], uv), ring1 = texture(lamps[5], uv), ring2 = texture(lamps[6], uv);
    for (int i = 0; i < 4; i++) {
      light += (strip0[i] * strips[i] + strip1[i] * strips[4 + i] +
                strip2[i] * strips[8 + i] + strip3[i] * strips[12 + i] +
                ring0[i] * ring[i] + ring1[i] * ring[4 + i] + ring2[i] * ring[8 + i]) * share;
    }
  }
  color = vec4(light, 1);
}
