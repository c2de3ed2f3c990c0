#version 300 es
precision highp float;

/* From light to film: glow, contrast, and edges that melt into the app's canvas. */

uniform sampler2D picture, glow;
out vec4 color;

const float CANVAS = 9.0 / 255.0;

/* Even noise that hides the steps between dark shades. */
float grain(vec2 p) { return fract(52.9829189 * fract(dot(p, vec2(0.06711056, 0.00583715)))); }

void main() {
  vec2 uv = gl_FragCoord.xy / vec2(864, 1064);
  vec3 light = texture(picture, uv).rgb + texture(glow, uv).rgb * 0.2;

  vec3 edge = smoothstep(vec3(0), vec3(0.2, 0.3, 0.44), vec3(0.5 - abs(uv.x - 0.5), 1.0 - uv.y, uv.y - 0.05));
  float fade = edge.x * edge.y * edge.z;
  light *= 1.45 * fade * fade;

  light = light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14);
  vec3 shown = pow(clamp(light, 0.0, 1.0), vec3(1.0 / 2.2));
  shown = mix(shown, shown * shown * (3.0 - 2.0 * shown), 0.5);
  shown = mix(vec3(CANVAS), vec3(1), shown);
  color = vec4(shown + (grain(gl_FragCoord.xy) - 0.5) / 255.0, 1);
}
