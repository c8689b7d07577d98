/*
 * Paints the food and the bodies onto a pen whose coordinates are already arena units. Food is
 * sorted into reused buckets by colour, so each colour in view costs two fills however many pieces
 * there are. A body is a single path, built once and stroked several times with different widths,
 * with the head drawn over its front end. Callers test bodies with isSeen first, because drawSnake
 * itself draws whatever it gets.
 */
import { beginLine, fillOval, type Pen, TURN } from "../../game-kit/boards/shapes";
import { COLOURS, type Food, radius, type Snake, SP } from "./arena";
import type { Palette, Skin } from "./palette";

/** The visible part of the arena. */
export interface Bounds {
  x0: number;
  x1: number;
  y0: number;
  y1: number;
}

/**
 * Lengths of dash and gap in arena units, so the stripes grow and shrink with the zoom.
 */
const STRIPES = [1.4 * SP, 2.2 * SP];
const SOLID: number[] = [];
const buckets: Food[][] = Array.from({ length: COLOURS }, () => []); // by colour, reused

const isIn = ({ x0, x1, y0, y1 }: Bounds, x: number, y: number, margin = 0): boolean =>
  x > x0 - margin && x < x1 + margin && y > y0 - margin && y < y1 + margin;

/** Adds a disc to the path. */
export function addDisc(pen: Pen, x: number, y: number, r: number): void {
  // Without this move, arc would join each disc to the previous one with a straight line, which
  // would show up in the fill.
  pen.moveTo(x + r, y);
  pen.arc(x, y, r, 0, TURN);
}

/**
 * A value of 1 gives a radius of 4.1. The added part stops at 6, so from a value of 3.75 on the
 * radius stays at 8.5.
 */
const coreOf = ({ v }: Food): number => 2.5 + Math.min(6, 1.6 * v);

/** Draws all food of a colour with only two paths. */
export function drawFood(
  pen: Pen,
  colors: Palette,
  food: Food[],
  seen: Bounds,
  seconds: number,
): void {
  for (const bucket of buckets) bucket.length = 0;
  for (const item of food) {
    // The mask turns any whole number into a valid bucket index, as long as COLOURS is a power of
    // two.
    if (isIn(seen, item.x, item.y)) buckets[item.c & (COLOURS - 1)].push(item);
  }
  buckets.forEach((bucket, color) => {
    if (bucket.length === 0) return;
    pen.fillStyle = colors.food[color];
    pen.globalAlpha = colors.glow;
    pen.beginPath();
    for (const item of bucket) {
      // Swings between -0.25 and 0.25, so the glow is 1.85 to 2.35 times as wide as the core. The
      // position shifts the phase, so that the food doesn't pulse in unison.
      const breath = 0.25 * Math.sin(3 * seconds + 0.07 * item.x + 0.05 * item.y);
      addDisc(pen, item.x, item.y, coreOf(item) * (2.1 + breath));
    }
    pen.fill();
    pen.globalAlpha = 1;
    pen.beginPath();
    for (const item of bucket) addDisc(pen, item.x, item.y, coreOf(item));
    pen.fill();
  });
}

export function isSeen({ pts }: Snake, seen: Bounds): boolean {
  // Two numbers make a point, so this tests every fourth point. The margin of 40 units also
  // accepts points just outside the view.
  for (let i = 0; i < pts.length; i += 8) if (isIn(seen, pts[i], pts[i + 1], 40)) return true;
  return false;
}

function strokeAs(pen: Pen, color: string, width: number, opacity = 1): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.globalAlpha = opacity;
  pen.stroke();
}

/** `at` returns the coordinates to draw, by their index in `pts`. */
export function drawSnake(
  pen: Pen,
  { pts, len, ang, boost }: Snake,
  skin: Skin,
  at: (i: number) => number,
): void {
  const r = radius(len);
  beginLine(pen, skin.body, 2 * r);
  // Goes from the tail to the head, so the dashes are measured from the tail. Stroking keeps the
  // path, so the calls below share it, each covering part of the one before.
  for (let i = pts.length - 2; i >= 0; i -= 2) pen.lineTo(at(i), at(i + 1));
  if (boost) strokeAs(pen, skin.body, 2 * r + 12, 0.28);
  strokeAs(pen, skin.edge, 2 * r + 2.5);
  strokeAs(pen, skin.body, 2 * r);
  pen.setLineDash(STRIPES);
  strokeAs(pen, skin.stripe, 1.1 * r);
  // The dash pattern stays on the pen, so it would break up later strokes if it weren't reset.
  pen.setLineDash(SOLID);

  const eye = 0.38 * r;
  pen.save();
  pen.translate(at(0), at(1));
  pen.rotate(ang);
  fillOval(pen, skin.body, 0, 0, 1.08 * r);
  for (let side = -1; side <= 1; side += 2) {
    fillOval(pen, "#FFFFFF", 0.35 * r, side * 0.5 * r, eye);
    fillOval(pen, "#10122A", 0.35 * r + 0.4 * eye, side * 0.5 * r, 0.55 * eye);
  }
  pen.restore();
}
