import { rng } from "../../../core/random";

export type Pen = CanvasRenderingContext2D;
export type Paint = string | CanvasGradient;

/** The size of every picture. Angles go clockwise; `UP` points to the top. */
export const WIDTH = 300;
export const HEIGHT = 400;
export const { PI, sin, cos } = Math;
export const TAU = 2 * PI;
export const UP = -PI / 2;

/** Random numbers in [0, 1) that depend only on the seed. */
export const seq = (seed: number): (() => number) => rng(seed);

/** 0 to n - 1. */
export const upTo = (n: number) => Array.from({ length: n }, (_, i) => i);

/** `from`, `from + step` and so on, up to `to`. */
export const steps = (from: number, to: number, step: number) =>
  upTo(Math.floor((to - from) / step) + 1).map((i) => from + i * step);

/** The item at an index that wraps round the list in both directions. */
export const cycle = <T>(list: readonly T[], i: number): T =>
  list[((Math.floor(i) % list.length) + list.length) % list.length];

/**
 * Scatters `n` places over a rectangle, given as x, y, width and height, except where `isTaken`. Purely
 * random places would leave clusters and gaps, so each is the one of a few tries with the most space.
 */
export function strew(
  next: () => number,
  n: number,
  [left, top, w, h]: number[],
  isTaken = (_x: number, _y: number) => false,
): number[][] {
  const places: number[][] = [];
  const room = ([x, y]: number[]) =>
    places.reduce((least, [px, py]) => Math.min(least, (x - px) ** 2 + (y - py) ** 2), w * h);
  function anyFree(): number[] {
    const x = left + w * next();
    const y = top + h * next();
    return isTaken(x, y) ? anyFree() : [x, y];
  }
  while (places.length < n) {
    const tries = upTo(6).map(anyFree);
    const rooms = tries.map(room);
    places.push(tries[rooms.indexOf(Math.max(...rooms))]);
  }
  return places;
}

/** `n` places that fill a disc evenly, like the seeds of a sunflower of radius `r` around x, y. */
export const spiral = (x: number, y: number, r: number, n: number) =>
  upTo(n).map((k) => [
    x + r * Math.sqrt(k / n) * cos(2.4 * k),
    y + r * Math.sqrt(k / n) * sin(2.4 * k),
  ]);

export function fill(g: Pen, col: Paint): void {
  g.fillStyle = col;
  g.fill();
}

function setLine(g: Pen, col: Paint, width: number): void {
  g.strokeStyle = col;
  g.lineWidth = width;
  g.lineCap = "round";
  g.lineJoin = "round";
}

export function stroke(g: Pen, col: Paint, width: number): void {
  setLine(g, col, width);
  g.stroke();
}

export function box(g: Pen, x: number, y: number, w: number, h: number, col: Paint): void {
  g.fillStyle = col;
  g.fillRect(x, y, w, h);
}

/** Fills the picture from `top` to the bottom. */
export const wash = (g: Pen, col: Paint, top = 0) => box(g, 0, top, WIDTH, HEIGHT - top, col);

/** Fills the picture except for a margin. */
export const inset = (g: Pen, by: number, col: Paint) =>
  box(g, by, by, WIDTH - 2 * by, HEIGHT - 2 * by, col);

export function disc(g: Pen, x: number, y: number, r: number, col: Paint): void {
  g.beginPath();
  g.arc(x, y, r, 0, TAU);
  fill(g, col);
}

export function oval(
  g: Pen,
  x: number,
  y: number,
  rx: number,
  ry: number,
  rot: number,
  col: Paint,
) {
  g.beginPath();
  g.ellipse(x, y, rx, ry, rot, 0, TAU);
  fill(g, col);
}

/** A path around a circle, or along part of it. */
export function arc(g: Pen, x: number, y: number, r: number, from = 0, to = TAU): void {
  g.beginPath();
  g.arc(x, y, r, from, to);
}

export function ring(g: Pen, x: number, y: number, r: number, col: Paint, width: number): void {
  arc(g, x, y, r);
  stroke(g, col, width);
}

/** An open path through x0, y0, x1, y1 and so on. */
export function trail(g: Pen, pts: number[]): void {
  g.beginPath();
  for (let i = 0; i < pts.length; i += 2) g.lineTo(pts[i], pts[i + 1]);
}

/** A closed path through x0, y0, x1, y1 and so on. */
export function poly(g: Pen, pts: number[]): void {
  trail(g, pts);
  g.closePath();
}

/** Fills a polygon. */
export function facet(g: Pen, pts: number[], col: Paint): void {
  poly(g, pts);
  fill(g, col);
}

/** Strokes straight lines through the points. */
export function rod(g: Pen, pts: number[], col: Paint, width: number): void {
  trail(g, pts);
  stroke(g, col, width);
}

/** Fills a rhombus that extends `rx` and `ry` from its centre. */
export const rhombus = (g: Pen, x: number, y: number, rx: number, ry: number, col: Paint) =>
  facet(g, [x, y - ry, x + rx, y, x, y + ry, x - rx, y], col);

/** The path of a star of `n` points, the first at the angle `rot`. */
export function star(
  g: Pen,
  cx: number,
  cy: number,
  n: number,
  outer: number,
  inner: number,
  rot: number,
): void {
  const corners = upTo(2 * n).flatMap((i) => {
    const reach = i % 2 ? inner : outer;
    return [cx + reach * cos(rot + (i * PI) / n), cy + reach * sin(rot + (i * PI) / n)];
  });
  poly(g, corners);
}

/** The path of a hexagon with a corner at its top. */
export const hexagon = (g: Pen, x: number, y: number, r: number) => star(g, x, y, 3, r, r, PI / 6);

/** The path of an arched window with its lower left corner at x, y. Its straight sides are `h` high. */
export function arch(g: Pen, x: number, y: number, w: number, h: number, isPointed: boolean): void {
  trail(g, [x, y, x, y - h]);
  if (isPointed) {
    g.quadraticCurveTo(x, y - h - 0.55 * w, x + w / 2, y - h - 0.75 * w);
    g.quadraticCurveTo(x + w, y - h - 0.55 * w, x + w, y - h);
  } else {
    g.arc(x + w / 2, y - h, w / 2, PI, 0);
  }
  g.lineTo(x + w, y);
  g.closePath();
}

/** Fills an outline, given as an SVG path. */
export function shape(g: Pen, outline: string, col: Paint): void {
  g.fillStyle = col;
  g.fill(new Path2D(outline));
}

/** Strokes an SVG path. */
export function line(g: Pen, course: string, col: Paint, width: number): void {
  setLine(g, col, width);
  g.stroke(new Path2D(course));
}

/** Paints with the origin at x, y, scaled and rotated. A negative scale mirrors left and right. */
export function at(g: Pen, x: number, y: number, scale: number, turn: number, paint: () => void) {
  g.save();
  g.translate(x, y);
  g.rotate(turn);
  g.scale(scale, Math.abs(scale));
  paint();
  g.restore();
}

/** Paints `n` times around x, y, starting at the angle `from`. The x axis always points outwards. */
export function around(
  g: Pen,
  x: number,
  y: number,
  n: number,
  from: number,
  paint: (i: number) => void,
): void {
  for (const i of upTo(n)) at(g, x, y, 1, from + (i * TAU) / n, () => paint(i));
}

/** Paints one half and its mirror image. The origin of both is on their common edge, at `x`. */
export function twice(g: Pen, x: number, paint: (side: number) => void): void {
  for (const side of [-1, 1]) at(g, x, 0, side, 0, () => paint(side));
}

/** Paints only inside the current path. */
export function clipped(g: Pen, paint: () => void): void {
  g.save();
  g.clip();
  paint();
  g.restore();
}

/** Fills an outline, and paints markings that are clipped to it. */
export function marked(g: Pen, outline: string, col: Paint, paint: () => void): void {
  shape(g, outline, col);
  g.save();
  g.clip(new Path2D(outline));
  paint();
  g.restore();
}

export function faded(g: Pen, opacity: number, paint: () => void): void {
  g.save();
  g.globalAlpha *= opacity;
  paint();
  g.restore();
}
