import * as ink from "./inks";
import { box, clipped, facet, type Paint, type Pen, poly, rod, seq, steps, wash } from "./pen";
import { down, even, glow, light, lin, shadow } from "./shades";

/** Bricks, `long` by `high`, over a rectangle of any colour. Each has a slightly different tone. */
export function courses(
  g: Pen,
  x: number,
  y: number,
  w: number,
  h: number,
  long: number,
  high: number,
): void {
  const next = seq(Math.round(Math.abs(x) + 3 * y + w));
  poly(g, [x, y, x + w, y, x + w, y + h, x, y + h]);
  clipped(g, () => {
    steps(y, y + h, high).forEach((top, row) => {
      for (const left of steps(x - (row % 2) * 0.5 * long, x + w, long)) {
        const tone = next() - 0.5;
        box(
          g,
          left,
          top,
          long - 0.6,
          high - 0.6,
          tone > 0 ? light(0.3 * tone) : shadow(-0.24 * tone),
        );
      }
      box(g, x, top + high - 0.6, w, 0.6, shadow(0.1));
    });
  });
}

/** A wall that gets darker towards its lower right, with the shadow of a roof at the top. */
export function wall(g: Pen, x: number, y: number, w: number, h: number, col: string): void {
  box(g, x, y, w, h, col);
  box(g, x, y, w, h, lin(g, x, y, x + w, y + h, even(light(0.14), light(0), shadow(0.2))));
  box(g, x, y, w, Math.min(h, 7), down(g, y, y + 7, shadow(0.28), shadow(0)));
}

/** A window with four panes and a frame. */
export function casement(
  g: Pen,
  x: number,
  y: number,
  w: number,
  h: number,
  glass: Paint,
  frame: string,
): void {
  const bar = Math.min(w, h) / 10;
  box(g, x - bar, y - bar, w + 2 * bar, h + 2 * bar, frame);
  box(g, x, y, w, h, glass);
  facet(g, [x, y, x + 0.8 * w, y, x, y + 0.7 * h], light(0.16));
  box(g, x + (w - bar) / 2, y, bar, h, frame);
  box(g, x, y + 0.42 * h, w, bar, frame);
}

/** A window with a lamp behind it. */
export function litWindow(g: Pen, x: number, y: number, w: number, h: number, frame: string): void {
  glow(g, x + w / 2, y + h / 2, 1.5 * h, ink.amber, 0.55);
  casement(g, x, y, w, h, down(g, y, y + h, ink.primrose, ink.yellow), frame);
}

/** The four latticed sails of a windmill around x, y, the first at the angle `from`. */
export function sails(g: Pen, x: number, y: number, len: number, from: number, wood: string): void {
  g.save();
  g.translate(x, y);
  g.rotate(from);
  for (let i = 0; i < 4; i++) {
    box(g, 0.25 * len, 0, 0.75 * len, 0.22 * len, light(0.85));
    for (const along of steps(0.25, 1.01, 0.15)) {
      rod(g, [along * len, 0, along * len, 0.22 * len], wood, len / 55);
    }
    rod(g, [0.25 * len, 0.22 * len, len, 0.22 * len], wood, len / 45);
    rod(g, [0, 0, len, 0], wood, 2.4);
    g.rotate(Math.PI / 2);
  }
  g.restore();
}

/** Light across a whole pattern, so that its repeats look different from corner to corner. */
export function sheen(g: Pen, strength = 1): void {
  const veil = even(light(0.16 * strength), light(0), shadow(0), shadow(0.26 * strength));
  wash(g, lin(g, 0, 0, 300, 400, veil));
}
