/**
 * Wraps the WebGL2 work of drawing: builds programs from shader files, makes textures to draw
 * into, and sets up each draw call. createProgram and createTarget run beforehand; prepare must
 * come right before a draw, since it binds the framebuffer, program and textures that the draw
 * then uses. A program without a vertex file gets the shader below, which needs no buffers: the
 * vertex numbers 0, 1 and 2 land on (-1, -1), (3, -1) and (-1, 3), one triangle that covers the
 * whole view.
 */
const WHOLE_PICTURE = `#version 300 es
void main() { gl_Position = vec4(vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4.0 - 1.0, 0, 1); }`;

async function load(name) {
  return (await fetch(name)).text();
}

/** A program that paints the whole picture, unless it has a vertex shader of its own. */
export async function createProgram(gl, name, hasVertices = false) {
  const program = gl.createProgram();
  const shaders = [
    [gl.VERTEX_SHADER, hasVertices ? await load(`${name}.vert`) : WHOLE_PICTURE],
    [gl.FRAGMENT_SHADER, await load(`${name}.frag`)],
  ];
  for (const [type, text] of shaders) {
    const shader = gl.createShader(type);
    gl.shaderSource(shader, text);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
    const faults = gl.getShaderInfoLog(shader);
    if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS)) throw new Error(`${name}: ${faults}`);
  }
  gl.linkProgram(program);
  if (!gl.getProgramParameter(program, gl.LINK_STATUS))
    throw new Error(gl.getProgramInfoLog(program));
  return program;
}

/** Textures that a program can draw into all at once. */
export function createTarget(gl, { width, height, format, count = 1 }) {
  const framebuffer = gl.createFramebuffer();
  gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
  const textures = Array.from({ length: count }, (_, index) => {
    const texture = gl.createTexture();
    gl.bindTexture(gl.TEXTURE_2D, texture);
    gl.texStorage2D(gl.TEXTURE_2D, 1, format, width, height);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
    gl.framebufferTexture2D(
      gl.FRAMEBUFFER,
      gl.COLOR_ATTACHMENT0 + index,
      gl.TEXTURE_2D,
      texture,
      0,
    );
    return texture;
  });
  // Without this list a framebuffer draws into its first attachment only, so with a count of 8 the
  // other seven textures would stay empty. The list belongs to the framebuffer bound above.
  gl.drawBuffers(textures.map((_, index) => gl.COLOR_ATTACHMENT0 + index));
  return { framebuffer, textures, width, height };
}

/** Starts drawing into a target, or onto the canvas, with the given numbers and textures. */
export function prepare(gl, program, target, uniforms) {
  gl.bindFramebuffer(gl.FRAMEBUFFER, target?.framebuffer ?? null);
  gl.viewport(0, 0, target?.width ?? gl.canvas.width, target?.height ?? gl.canvas.height);
  gl.useProgram(program);
  let unit = 0;
  for (const [name, value] of Object.entries(uniforms)) {
    // A name that the shader doesn't use gives null here, and WebGL skips a null location without
    // an error.
    const location = gl.getUniformLocation(program, name);
    const textures = [value].flat().filter((item) => item instanceof WebGLTexture);
    if (textures.length) {
      gl.uniform1iv(
        location,
        textures.map((_, index) => unit + index),
      );
      // Units run on through the whole call: a list of 8 textures takes 0 to 7, and the next one
      // gets 8.
      for (const texture of textures) {
        gl.activeTexture(gl.TEXTURE0 + unit++);
        gl.bindTexture(gl.TEXTURE_2D, texture);
      }
    } else if (typeof value === 'number') {
      gl.uniform1f(location, value);
    } else if (Array.isArray(value[0])) {
      // A list of lists is an array of vec3, so each inner list must hold three numbers.
      gl.uniform3fv(location, value.flat());
    } else {
      // The length picks the call, uniform2fv for two numbers and uniform4fv for four, so a flat
      // list can't be longer than four.
      gl[`uniform${value.length}fv`](location, value);
    }
  }
}
