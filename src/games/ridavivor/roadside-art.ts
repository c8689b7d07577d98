/*
 * Draws what stands or moves beside the road. drawRoadside asks for the scenery and animals in
 * view, moves the pen to the foot of each on the ground, and lets a small function draw it around
 * that origin; fences are the exception and use road coordinates. Snow and wet weather have no
 * flag of their own: the optional palette colours `flake` and `sheen` switch the extra strokes on.
 */
import { beginLine, fillOval, type Pen, through } from "../../game-kit/boards/shapes";
import { type Course, height } from "./course";
import type { Palette } from "./palette";
import type { Span } from "./road-art";
import { type AnimalKind, animalAt, animals, type Scenery, scenery } from "./roadside";

// Everything here is drawn in metres, with y upwards.

/** How far below the road's surface things beside it stand, so that the road covers their feet. */
const SINK = 0.35;

/** Draws the scenery and animals beside the road at time `t`, in seconds. */
export function drawRoadside(
  pen: Pen,
  colors: Palette,
  S: Course,
  { x0, x1 }: Span,
  t: number,
): void {
  for (const item of scenery(S.seed, x0, x1)) {
    if (item.kind === "fence") drawFence(pen, colors, S, item.x);
    else drawThing(pen, colors, item, height(S, item.x) - SINK);
  }
  // Animals come after the scenery, so they pass in front of it.
  for (const animal of animals(S.seed, x0, x1)) {
    const { x, up, dir } = animalAt(animal, t);
    pen.save();
    pen.translate(x, height(S, x) - SINK + up);
    // The art faces right, so a negative `dir` mirrors it.
    pen.scale(dir, 1);
    // Adding `ph` shifts the animal's clock, so animals with different values don't move in step.
    ANIMAL_ART[animal.kind](pen, colors, t + animal.ph);
    pen.restore();
  }
}

function drawThing(pen: Pen, colors: Palette, { kind, x, s, v }: Scenery, foot: number): void {
  pen.save();
  pen.translate(x, foot);
  // A sign ignores `s` and keeps its full size; the other things are scaled from their foot, so
  // they stay on the ground at any size.
  if (kind === "sign") drawSign(pen, colors);
  else {
    pen.scale(s, s);
    if (kind === "bush") drawBush(pen, colors);
    else if (kind === "stone") drawStone(pen, colors);
    else if (v < 0.5) drawPine(pen, colors);
    else drawBroadleaf(pen, colors);
  }
  pen.restore();
}

/** Draws a cap of snow on something, `wide` across; nothing in other weather. */
function drawCap(pen: Pen, colors: Palette, x: number, y: number, wide: number): void {
  // Snow takes the grass colour, the same one the road's surface is drawn in. A `wide` of 0.8
  // gives an oval 0.8 across and 0.384 high.
  if (colors.flake) fillOval(pen, colors.grass, x, y, wide / 2, 0.24 * wide);
}

function drawPine(pen: Pen, colors: Palette): void {
  pen.fillStyle = colors.trunk;
  pen.fillRect(-0.1, 0, 0.2, 1.1);
  // The tiers start at 0.8, 1.55 and 2.3 and are 1.2 high, so each one overlaps the tier below by
  // 0.45. They must be drawn from the bottom up for the upper ones to lie on top.
  for (let tier = 0; tier < 3; tier++) {
    const base = 0.8 + 0.75 * tier;
    const half = 1 - 0.24 * tier;
    fillPeak(pen, tier === 1 ? colors.treeDk : colors.tree, half, base, base + 1.2);
    if (!colors.flake) continue;
    // the tier above hides most of the snow on a tier, so the lower ones have more
    const from = tier === 2 ? 0.72 : 0.54;
    // The width shrinks in proportion to the height cut off, so the snow's edges run along those
    // of the tier. On the lowest tier, 0.54 of 1.2 is cut off, which leaves a half width of 0.55.
    fillPeak(pen, colors.grass, (1 - from / 1.2) * half, base + from, base + 1.2);
  }
}

function fillPeak(pen: Pen, color: string, half: number, base: number, top: number): void {
  pen.fillStyle = color;
  pen.beginPath();
  through(pen, -half, base, 0, top, half, base);
  pen.fill();
}

function drawBroadleaf(pen: Pen, colors: Palette): void {
  pen.fillStyle = colors.trunk;
  pen.fillRect(-0.1, 0, 0.2, 1.3);
  fillOval(pen, colors.treeDk, 0.45, 1.6, 0.7);
  fillOval(pen, colors.tree, -0.25, 1.75, 0.75);
  fillOval(pen, colors.tree, 0.1, 2.25, 0.65);
  drawCap(pen, colors, 0.1, 2.78, 0.8);
  drawCap(pen, colors, -0.62, 2.28, 0.6);
}

function drawBush(pen: Pen, colors: Palette): void {
  fillOval(pen, colors.bush, -0.38, 0.45, 0.4);
  fillOval(pen, colors.bush, 0.38, 0.42, 0.38);
  fillOval(pen, colors.bush, 0, 0.7, 0.43);
  drawCap(pen, colors, 0, 1.05, 0.84);
}

function drawStone(pen: Pen, colors: Palette): void {
  fillOval(pen, colors.stoneDk, 0, 0.38, 0.6, 0.45);
  fillOval(pen, colors.stone, -0.06, 0.43, 0.48, 0.36);
  drawCap(pen, colors, -0.04, 0.76, 0.66);
  if (!colors.sheen) return;
  beginLine(pen, colors.sheen, 0.06);
  // With y upwards, the angles 1.7 to 2.7 put the shine on the stone's upper left.
  pen.ellipse(-0.06, 0.43, 0.34, 0.25, 0, 1.7, 2.7);
  pen.stroke();
}

function drawSign(pen: Pen, colors: Palette): void {
  pen.fillStyle = colors.fence;
  pen.fillRect(-0.05, 0, 0.1, 1.9);
  // The dark square is 0.12 larger and drawn first, which leaves a border 0.06 wide around the
  // other one.
  fillDiamond(pen, colors.signDk, 0.72);
  fillDiamond(pen, colors.sign, 0.6);
  pen.fillStyle = colors.signDk;
  pen.beginPath();
  // The three points form a wedge that rises to the right.
  through(pen, -0.24, 1.83, 0.24, 1.83, 0.24, 2.07);
  pen.fill();
  drawCap(pen, colors, 0, 2.4, 0.34);
}

/** Fills a square standing on its corner. */
function fillDiamond(pen: Pen, color: string, side: number): void {
  // Half the diagonal: a side of 0.6 puts the corners about 0.42 from the centre, which is at a
  // height of 1.95.
  const arm = side * Math.SQRT1_2;
  pen.fillStyle = color;
  pen.beginPath();
  through(pen, 0, 1.95 - arm, arm, 1.95, 0, 1.95 + arm, -arm, 1.95);
  pen.fill();
}

/** Draws four posts that follow the ground. */
function drawFence(pen: Pen, colors: Palette, S: Course, x: number): void {
  // Each post takes the height of the road at its own x, so the fence can't be drawn from one
  // shared origin like the other things.
  const feet = [0, 1.2, 2.4, 3.6].map((along) => ({
    x: x + along,
    y: height(S, x + along) - SINK,
  }));
  beginLine(pen, colors.fence, 0.12);
  for (const foot of feet) through(pen, foot.x, foot.y, foot.x, foot.y + 1.05);
  pen.stroke();
  beginLine(pen, colors.fence, 0.08);
  // The rails join points at a fixed height above each foot, so they bend with the slope.
  for (const up of [0.5, 0.88]) through(pen, ...feet.flatMap((foot) => [foot.x, foot.y + up]));
  pen.stroke();
  if (!colors.flake) return;
  for (const foot of feet) drawCap(pen, colors, foot.x, foot.y + 1.1, 0.2);
}

/** Draws each kind of animal facing right; `t` is the animal's own time, in seconds. */
const ANIMAL_ART: Record<AnimalKind, (pen: Pen, colors: Palette, t: number) => void> = {
  // The rabbit's shape doesn't change with time; its movement comes from animalAt alone. The tail
  // is drawn first so that the body covers its inner half.
  rabbit(pen, colors) {
    fillOval(pen, "#FFFFFF", -0.29, 0.24, 0.09);
    fillOval(pen, colors.rabbit, 0, 0.22, 0.28, 0.2);
    fillOval(pen, colors.rabbit, -0.12, 0.08, 0.15, 0.07);
    fillOval(pen, colors.rabbit, 0.25, 0.38, 0.13);
    fillOval(pen, colors.rabbit, 0.2, 0.6, 0.04, 0.14, 0.12);
    fillOval(pen, colors.rabbit, 0.28, 0.6, 0.04, 0.14, -0.1);
  },
  bird(pen, colors, t) {
    // The wing tips swing between -0.04 and 0.4 around the body at 0, about 1.4 times a second.
    const tip = 0.18 + 0.22 * Math.sin(9 * t);
    beginLine(pen, colors.bird, 0.08);
    pen.moveTo(-0.45, tip);
    pen.quadraticCurveTo(-0.2, 0.5 * tip + 0.1, 0, 0);
    pen.quadraticCurveTo(0.2, 0.5 * tip + 0.1, 0.45, tip);
    pen.stroke();
  },
  deer(pen, colors, t) {
    // Runs from 0, head lowered, to 1, head raised, and back in about nine seconds.
    const nod = 0.5 + 0.5 * Math.sin(0.7 * t);
    beginLine(pen, colors.deerDk, 0.09);
    for (const x of [-0.45, -0.3, 0.28, 0.42]) through(pen, x, 0, x, 0.65);
    pen.stroke();
    fillOval(pen, colors.deer, 0, 0.85, 0.62, 0.26);
    fillOval(pen, "#FFFFFF", -0.6, 0.93, 0.07, 0.1);

    const x = 0.86;
    // The head's height follows the nod, from 0.95 to 1.5, and the neck is drawn to just short of
    // it.
    const y = 0.95 + 0.55 * nod;
    beginLine(pen, colors.deer, 0.2);
    through(pen, 0.46, 0.93, x - 0.08, y - 0.03);
    pen.stroke();
    // From here on everything is relative to the head, so the body, legs and neck have to be drawn
    // before. The restore in drawRoadside undoes this shift.
    pen.translate(x, y);
    // The nose points down by 0.65 radians when the head is lowered and by only 0.05 when it is
    // raised.
    pen.rotate(-(0.3 - 0.6 * nod) - 0.35);
    fillOval(pen, colors.deer, 0.05, 0, 0.2, 0.11);
    fillOval(pen, colors.deer, -0.16, 0.1, 0.1, 0.045, 2.4);
    fillOval(pen, colors.deerDk, 0.24, -0.01, 0.035);
    beginLine(pen, colors.deerDk, 0.045);
    through(pen, -0.06, 0.1, -0.12, 0.34, -0.04, 0.46);
    through(pen, -0.1, 0.26, -0.24, 0.36);
    through(pen, 0.02, 0.1, 0.06, 0.32, 0.16, 0.42);
    pen.stroke();
  },
};
