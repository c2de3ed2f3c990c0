/*
 * Draws a microphone and its rings in WebGL and hands each frame over as base64 text. sample() has
 * to run first, at least once: it adds to one sum per lamp, and those sums serve all later frames.
 * draw() passes them on with 1 / samples and the lamps' brightness at that moment, adds the rings
 * and the glow, and reads the finished canvas back. window.stage is set last, once the shaders
 * have loaded, so a caller can wait for it.
 */
import { createProgram, createTarget, prepare } from './gl.js';
import { lightsAt } from './lights.js';

const WIDTH = 864;
const HEIGHT = 1064;
/** The part of the picture that the microphone takes. */
const BOX = { x: 240, y: 0, width: 384, height: 860 };
const GLOW = { width: WIDTH / 4, height: HEIGHT / 4 };
const RINGS = 52;
const RING_STEPS = 720;

const canvas = document.createElement('canvas');
canvas.width = WIDTH;
canvas.height = HEIGHT;
const gl = canvas.getContext('webgl2', { preserveDrawingBuffer: true });
// The lamps' 32-bit float textures need these to be drawn into, blended and read with linear
// filtering.
for (const name of ['EXT_color_buffer_float', 'EXT_float_blend', 'OES_texture_float_linear'])
  gl.getExtension(name);
gl.blendFunc(gl.ONE, gl.ONE);

const [microphone, light, rings, blur, grade] = await Promise.all([
  createProgram(gl, 'microphone'),
  createProgram(gl, 'light'),
  createProgram(gl, 'rings', true),
  createProgram(gl, 'blur'),
  createProgram(gl, 'grade'),
]);

const lamps = createTarget(gl, { ...BOX, format: gl.RGBA32F, count: 8 });
const picture = createTarget(gl, { width: WIDTH, height: HEIGHT, format: gl.RGBA16F });
const halfBlurred = createTarget(gl, { ...GLOW, format: gl.RGBA16F });
const glow = createTarget(gl, { ...GLOW, format: gl.RGBA16F });

const box = [BOX.x, BOX.y, BOX.width, BOX.height];
const pixels = new Uint8Array(WIDTH * HEIGHT * 4);
let samples = 0;

function paint(program, target, uniforms) {
  prepare(gl, program, target, uniforms);
  gl.drawArrays(gl.TRIANGLES, 0, 3);
}

/** Adds one more sample of every pixel to the microphone's pictures, one per lamp. */
function sample(seed) {
  gl.enable(gl.BLEND);
  // The target holds only the box, so its pixel (0, 0) is (240, 0) of the picture; origin carries
  // that shift.
  paint(microphone, lamps, { origin: [BOX.x, BOX.y], seed });
  gl.disable(gl.BLEND);
  /* Reading waits until the sample is drawn; finish() doesn't. */
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.FLOAT, new Float32Array(4));
  samples++;
}

/** Draws a moment of the loop, a share of its length, and hands over the pixels. */
function draw(loopShare, opening) {
  // A whole loop is one turn, so the shares 0 and 1 light the lamps alike, and a share below 0
  // works too.
  const moment = loopShare * 2 * Math.PI;
  const { textures } = lamps;
  paint(light, picture, { lamps: textures, share: 1 / samples, box, ...lightsAt(moment, opening) });

  prepare(gl, rings, picture, {
    cover: textures[7],
    share: 1 / samples,
    box,
    moment,
    opening,
    rings: RINGS,
    steps: RING_STEPS,
  });
  gl.enable(gl.BLEND);
  // Two vertices at each of the 721 edges of 720 steps make 1,442 per ring; each ring is one
  // instance.
  gl.drawArraysInstanced(gl.TRIANGLE_STRIP, 0, 2 * RING_STEPS + 2, RINGS);
  gl.disable(gl.BLEND);

  paint(blur, halfBlurred, { picture: picture.textures[0], direction: [1, 0] });
  paint(blur, glow, { picture: halfBlurred.textures[0], direction: [0, 1] });
  paint(grade, null, { picture: picture.textures[0], glow: glow.textures[0] });

  gl.readPixels(0, 0, WIDTH, HEIGHT, gl.RGBA, gl.UNSIGNED_BYTE, pixels);
  let text = '';
  // Every byte becomes an argument of fromCharCode, and engines limit how many a call may take, so
  // the 3,677,184 bytes go in 113 pieces.
  for (let start = 0; start < pixels.length; start += 32768) {
    text += String.fromCharCode(...pixels.subarray(start, start + 32768));
  }
  return btoa(text);
}

window.stage = { sample, draw };
