const MINT = [0.1, 1, 0.62];
const WHITE = [1, 0.98, 0.95];
const MOON = [0.82, 0.95, 1];
const HAZE = [0.5, 0.9, 0.75];

const TURN = 2 * Math.PI;
const FROM_LEFT = -1.25;
const FROM_RIGHT = 2.2;
const FROM_BEHIND = -2.3;

const scale = (color, amount) => color.map((value) => value * amount);
const add = (...colors) =>
  colors[0].map((_, index) => colors.reduce((sum, color) => sum + color[index], 0));
/** 1 at the angle 0, falling off to both sides; the same function as in the rings' shader. */
const bump = (angle, sharpness) => Math.exp(sharpness * (Math.cos(angle) - 1));

function ease(value, from, to) {
  const share = Math.min(Math.max((value - from) / (to - from), 0), 1);
  return share * share * (3 - 2 * share);
}

/**
 * The brightness of every lamp: a soft box that sways on the left, edges of moonlight from behind,
 * and the mint light of the rings and inside the head. `opening` runs from 0, dark, to 1.
 */
export function lightsAt(moment, opening) {
  const sway = Math.cos(moment);
  const drift = 0.3 * Math.sin(moment);
  const key = ease(opening, 0.15, 0.85);
  const rim = ease(opening, 0.05, 0.6);
  const rings = ease(opening, 0.1, 0.7);
  const breath = 1 + 0.5 * Math.sin(moment) ** 2;
  const pulse = ease(opening, 0, 0.2) * (breath + 1.2 * (1 - ease(opening, 0.15, 0.8)));

  const strips = Array.from({ length: 16 }, (_, index) => {
    const angle = (index / 16) * TURN;
    const left = bump(angle - FROM_LEFT - 0.4 * sway + 1.3 * (1 - key), 16);
    const right = bump(angle - FROM_RIGHT + 0.25 * sway - 0.8 * (1 - rim), 16);
    return add(
      scale(WHITE, (0.62 * left + 0.004) * key),
      scale(MOON, (0.8 * right + 0.5 * bump(angle - FROM_BEHIND, 16)) * rim),
    );
  });
  const ring = Array.from({ length: 12 }, (_, index) => {
    const angle = (index / 12) * TURN;
    return scale(
      MINT,
      (0.015 + 0.2 * bump(angle - 1.15 - drift, 9) + 0.17 * bump(angle + 2 - drift, 9)) * rings,
    );
  });
  return {
    strips,
    ring,
    sky: scale(MOON, 0.045 * key),
    heart: scale(MINT, 0.015 * pulse),
    lantern: scale(MINT, 0.36 * pulse),
    haze: scale(HAZE, 0.006 * rings),
  };
}
