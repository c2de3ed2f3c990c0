#version 300 es
precision highp float;

uniform sampler2D cover;
uniform float share;
uniform vec4 box;
in float across, depth;
in vec3 light;
out vec4 color;

void main() {
  vec2 uv = (gl_FragCoord.xy - box.xy) / box.zw;
  bool isBehind = depth < 0.0 && uv.x > 0.0 && uv.x < 1.0 && uv.y < 1.0;
  float hidden = isBehind ? texture(cover, uv).w * share : 0.0;
  color = vec4(light * exp(-across * across) * (1.0 - hidden), 0);
}
