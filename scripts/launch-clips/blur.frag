#version 300 es
precision highp float;

/* A wide halo with a brighter middle, one direction at a time. */

uniform sampler2D picture;
uniform vec2 direction;
out vec4 color;

const vec2 SIZE = vec2(216, 266);

void main() {
  float weights = 0.0;
  color = vec4(0);
  for (float i = -24.0; i <= 24.0; i++) {
    float weight = exp(-i * i / 160.0) + 0.6 * exp(-i * i / 14.0);
    color += texture(picture, (gl_FragCoord.xy + direction * i) / SIZE) * weight;
    weights += weight;
  }
  color /= weights;
}
