/*
 * Draws the critters of a field on a canvas. The pen is moved to the critter and scaled; then a
 * painter for its kind works in fixed units around the origin, while a light is stamped from a
 * ready-made glow. Critters are only read here: their age sets the size, and their phase, which
 * the motion code advances, moves tails, feet, legs and wings.
 */
import type { Stamp } from "../../game-kit/boards/canvas";
import { beginLine, fillOval, type Pen, through } from "../../game-kit/boards/shapes";
import type { Critter, Kind } from "./field";
import { BUG_DARK, BUTTERFLY_BODY, type Palette, SHELLS, WINGS } from "./palette";

/** The radius at which a light's glow is painted: that of the largest light. */
export const GLOW_RADIUS = 80;

const GROW_S = 0.3; // time that a new critter takes to reach its full size
const OUTLINE_WIDTH = 1.6;

interface Look {
  colors: Palette;
  /** The lights, by variant. */
  glows: Stamp[];
  /** Set for reduced motion: nothing grows, and no wings flap. */
  isStill: boolean;
}

/** Draws a critter with its head to the right, for a radius of 30. */
type Painter = (pen: Pen, critter: Critter, look: Look) => void;

/**
 * Lights are left out because `drawCritter` stamps them. The record type makes a further kind
 * without a painter a compile error.
 */
const PAINTERS: Record<Exclude<Kind, "light">, Painter> = {
  mouse: paintMouse,
  bug: paintBug,
  butterfly: paintButterfly,
};

export function drawCritter(pen: Pen, critter: Critter, look: Look): void {
  const { kind, x, y, a, r, age, variant } = critter;
  const grown = look.isStill ? 1 : Math.min(1, age / GROW_S);
  // A critter of age 0 has no size yet; leaving before `save` keeps saves and restores in pairs.
  if (grown === 0) return;
  pen.save();
  pen.translate(x, y);
  if (kind === "light") {
    // The largest radius, 64, gives 1.25 * 64 / 80 = 1, so a glow is not enlarged beyond its
    // painted size.
    const scale = (1.25 * r * grown) / GLOW_RADIUS;
    pen.scale(scale, scale);
    look.glows[variant](0, 0);
  } else {
    // Growth starts fast and eases out: at an age of 0.15, `grown` is 0.5 and the critter already
    // has 1 - 0.5 ** 3 = 0.875 of its size.
    const scale = (r / 30) * (1 - (1 - grown) ** 3);
    pen.rotate(a);
    pen.scale(scale, scale);
    PAINTERS[kind](pen, critter, look);
  }
  pen.restore();
}

/** Paints a light around the origin; `color` is its red, green and blue. */
export function paintGlow(pen: Pen, color: string): void {
  const glow = pen.createRadialGradient(0, 0, 0, 0, 0, GLOW_RADIUS);
  glow.addColorStop(0, `rgba(${color}, .95)`);
  glow.addColorStop(0.28, `rgba(${color}, .55)`);
  glow.addColorStop(1, `rgba(${color}, 0)`);
  pen.fillStyle = glow;
  // The square's corners lie beyond the last colour stop, where the gradient stays transparent, so
  // no edge shows.
  pen.fillRect(-GLOW_RADIUS, -GLOW_RADIUS, 2 * GLOW_RADIUS, 2 * GLOW_RADIUS);
  fillOval(pen, "#FFF", 0, 0, 0.17 * GLOW_RADIUS);
}

/** Fills an ellipse and draws its outline. */
function outlined(
  pen: Pen,
  { line }: Palette,
  ...oval: [color: string, x: number, y: number, rx: number, ry?: number, tilt?: number]
): void {
  fillOval(pen, ...oval);
  pen.strokeStyle = line;
  pen.lineWidth = OUTLINE_WIDTH;
  pen.stroke();
}

function paintMouse(pen: Pen, { phase }: Critter, { colors }: Look): void {
  const { mouse, skin, eye } = colors;
  const sway = 0.5 * Math.sin(1.2 * phase);
  const stride = 4 * Math.sin(phase);

  // The tail comes first so that the body, which reaches back to x = -34, covers its root at -26.
  beginLine(pen, skin, 3);
  pen.moveTo(-26, 0);
  pen.quadraticCurveTo(-40, 14 * sway, -52, -10 * sway + stride);
  pen.stroke();
  outlined(pen, colors, mouse, -4, 0, 30, 17);
  outlined(pen, colors, mouse, 19, 0, 12);
  for (const y of [-12, 12]) {
    outlined(pen, colors, mouse, 14, y, 7.5);
    fillOval(pen, skin, 14, y, 4.2);
  }
  fillOval(pen, skin, 8 + stride, -14, 3.2);
  fillOval(pen, skin, 8 - stride, 14, 3.2);
  fillOval(pen, skin, 30.5, 0, 3.2);
  for (const y of [-4.5, 4.5]) fillOval(pen, eye, 22, y, 1.8);
}

const SPOTS = [
  [-9, -8],
  [-9, 8],
  [5, -9],
  [5, 9],
  [-1, 0],
];

function paintBug(pen: Pen, { phase, variant }: Critter, { colors }: Look): void {
  beginLine(pen, colors.line, 2);
  for (let leg = 0; leg < 3; leg++) {
    const x = -10 + 11 * leg;
    // 2.1 radians are about a third of a cycle, so the three legs of a side swing one after
    // another.
    const foot = x + 5 * Math.sin(phase + 2.1 * leg);
    for (const side of [-1, 1]) through(pen, x, 8 * side, foot, 21 * side);
  }
  pen.stroke();
  fillOval(pen, BUG_DARK, 19, 0, 8);
  outlined(pen, colors, SHELLS[variant], 0, 0, 22, 18);
  beginLine(pen, BUG_DARK, 2);
  through(pen, -22, 0, 22, 0);
  pen.stroke();
  for (const [x, y] of SPOTS) fillOval(pen, BUG_DARK, x, y, 2.8);
  for (const y of [-3.5, 3.5]) fillOval(pen, "#FFF", 23, y, 1.7);
}

function paintButterfly(pen: Pen, { phase, variant }: Critter, { colors, isStill }: Look): void {
  const { wing, spot } = WINGS[variant];
  const flap = isStill ? 0.8 : 0.6 + 0.4 * Math.abs(Math.cos(0.55 * phase));
  for (const side of [1, -1]) {
    // Without a save and restore per side, the second pair of wings would be squeezed by both
    // scales.
    pen.save();
    pen.scale(1, side * flap);
    outlined(pen, colors, wing, -2, 15, 15, 20, -0.35);
    fillOval(pen, spot, -10, 18, 7, 9, -0.35);
    outlined(pen, colors, wing, 7, 8, 11, 13, 0.5);
    pen.restore();
  }
  fillOval(pen, BUTTERFLY_BODY, 0, 0, 15, 4.2);
  fillOval(pen, BUTTERFLY_BODY, 15, 0, 4);
  beginLine(pen, BUTTERFLY_BODY, 1.5);
  for (const side of [-1, 1]) {
    pen.moveTo(17, 1.5 * side);
    pen.quadraticCurveTo(25, 7 * side, 28, 11 * side);
  }
  pen.stroke();
}
