import * as ink from "./inks";
import {
  arc,
  box,
  clipped,
  disc,
  facet,
  faded,
  fill,
  HEIGHT,
  line,
  type Paint,
  type Pen,
  poly,
  seq,
  shape,
  sin,
  steps,
  strew,
  stroke,
  upTo,
  WIDTH,
  wash,
} from "./pen";
import {
  alpha,
  brightness,
  darker,
  down,
  even,
  glow,
  lighter,
  lin,
  radial,
  type Stops,
} from "./shades";

export const sky = (g: Pen, h: number, stops: Stops) =>
  box(g, 0, 0, WIDTH, h, lin(g, 0, 0, 0, h, stops));

/** A sky whose colours are blended by long brush strokes, so that no two pieces of it look alike. */
export function brushed(g: Pen, h: number, stops: Stops): void {
  const next = seq(h);
  // a pale sky has too little contrast for that, so it gets some white
  const pale: Stops = stops.map(([offset, col]) => [
    offset,
    lighter(col, 0.8 * brightness(col) ** 4),
  ]);
  sky(g, h, stops);
  steps(6, h, 9).forEach((y, i) => {
    const x = 330 * ((0.618 * i) % 1) - 100;
    const w = 100 + 110 * next();
    const bow = 7 + 15 * next();
    const streak = `M${x} ${y}c${0.3 * w} ${-bow} ${0.6 * w} ${-bow / 3} ${w} ${-bow}c${-0.3 * w} ${1.5 * bow} ${-0.6 * w} ${bow / 2} ${-w} ${bow}Z`;
    const dragged = (i % 2 ? -1 : 1) * h * (0.1 + 0.14 * next());
    const paint = lin(g, 0, dragged, 0, h + dragged, i % 2 ? pale : stops);
    faded(g, 0.5, () => shape(g, streak, paint));
  });
}

/** A brushed sky down to `h`. Its last colour continues behind the land, so that no gap can show. */
export function backdrop(g: Pen, h: number, ...cols: string[]): void {
  wash(g, cols[cols.length - 1]);
  brushed(g, h, even(...cols));
}

/** A band of land or water with a wavy upper edge. Its outline stays the current path. */
export function ridge(
  g: Pen,
  y0: number,
  col: Paint,
  amp: number,
  len: number,
  ph: number,
  bottom = HEIGHT,
): void {
  const crest = steps(0, WIDTH, 6).flatMap((x) => [x, crestAt(x, y0, amp, len, ph)]);
  facet(g, [0, bottom, 0, y0, ...crest, WIDTH, bottom], col);
}

export const crestAt = (x: number, y0: number, amp: number, len: number, ph: number) =>
  y0 + amp * sin(x / len + ph) + 0.3 * amp * sin(x / (0.37 * len) + 2 * ph);

/** A ridge with light on its crest and folds that follow it. */
export function hill(
  g: Pen,
  y0: number,
  col: string,
  amp: number,
  len: number,
  ph: number,
  bottom = HEIGHT,
): void {
  const slope = lin(g, 0, y0 - amp, 14, y0 + 70, even(lighter(col, 0.14), col, darker(col, 0.16)));
  ridge(g, y0, slope, amp, len, ph, bottom);
  clipped(g, () => {
    for (const i of [1, 2, 3]) {
      ridge(g, y0 + 13 * i, alpha(darker(col, 0.5), 0.07), amp, len, ph + 0.7 * i, bottom);
    }
  });
}

/** Level ground from `top` to the bottom: paler in the distance, and gently rolling. */
export function ground(g: Pen, top: number, col: string): void {
  wash(g, down(g, top, HEIGHT, lighter(col, 0.2), col, darker(col, 0.1)), top);
  for (const i of [1, 2, 3, 4]) {
    const y = top + (HEIGHT - top) * (i / 5) ** 1.3;
    ridge(g, y, alpha(darker(col, 0.5), 0.05), (y - top) / 14, 34 + 6 * i, 2.1 * i);
  }
}

export function sun(g: Pen, x: number, y: number, r: number, col: string): void {
  glow(g, x, y, 3.6 * r, col, 0.8);
  disc(g, x, y, r, radial(g, x, y, r, lighter(col, 0.75), lighter(col, 0.55), lighter(col, 0.2)));
}

/** Scatters `n` stars down to `bottom`, except where `isTaken`. The largest have a halo. */
export function starfield(
  g: Pen,
  next: () => number,
  n: number,
  bottom: number,
  col: string,
  largest = 1.5,
  isTaken?: (x: number, y: number) => boolean,
): void {
  for (const [x, y] of strew(next, n, [0, 0, WIDTH, bottom], isTaken)) {
    const size = next();
    if (size > 0.7) glow(g, x, y, 4 * largest, col, 0.4);
    disc(g, x, y, 0.3 + (largest - 0.3) * size, col);
  }
}

export function snowfall(g: Pen, seed: number, n: number, smallest: number, largest: number): void {
  const next = seq(seed);
  for (const [x, y] of strew(next, n, [0, 0, WIDTH, HEIGHT])) {
    disc(g, x, y, smallest + (largest - smallest) * next(), alpha(ink.white, 0.9));
  }
}

export function ripples(g: Pen, y0: number, y1: number, n: number, col: Paint, seed: number): void {
  const next = seq(seed);
  for (const _ of upTo(n)) {
    const y = y0 + next() * (y1 - y0);
    const x = next() * 280;
    const w = 12 + next() * 26;
    line(g, `M${x} ${y}q${w / 2} -3 ${w} 0`, col, 1.5);
  }
}

/** The texture of water, ice or sand: flat translucent lenses, larger in the foreground. */
export function swell(g: Pen, y0: number, y1: number, n: number, col: string, seed: number): void {
  const next = seq(seed);
  g.beginPath();
  for (const _ of upTo(n)) {
    const depth = next();
    const x = 340 * next() - 40;
    const y = y0 + depth * (y1 - y0);
    const w = (24 + 50 * next()) * (0.5 + depth);
    g.moveTo(x, y);
    g.quadraticCurveTo(x + 0.4 * w, y - 2 - 5 * depth, x + w, y);
    g.quadraticCurveTo(x + 0.6 * w, y + 1 + 2 * depth, x, y);
  }
  fill(g, col);
}

/** The texture of a meadow: tufts of three blades, larger in the foreground. */
export function tufts(g: Pen, y0: number, y1: number, n: number, col: string, seed: number): void {
  const next = seq(seed);
  g.beginPath();
  for (const _ of upTo(n)) {
    const depth = next();
    const x = WIDTH * next();
    const y = y0 + depth * (y1 - y0);
    const tall = 2.5 + 5 * depth;
    for (const lean of [-0.5, 0.1, 0.6]) {
      g.moveTo(x + 2 * lean, y);
      g.quadraticCurveTo(x + 2 * lean, y - tall / 2, x + lean * tall, y - tall * (1 - lean ** 2));
    }
  }
  stroke(g, col, 0.8);
}

/**
 * Water from `y` down, with a scene reflected in it. The scene is painted opaque and then covered by
 * translucent water, so that its hidden parts don't show through.
 */
export function reflection(
  g: Pen,
  y: number,
  opacity: number,
  water: Paint,
  scene: () => void,
): void {
  wash(g, water, y);
  g.save();
  poly(g, [0, y, WIDTH, y, WIDTH, HEIGHT, 0, HEIGHT]);
  g.clip();
  g.save();
  g.transform(1, 0, 0, -1, 0, 2 * y);
  scene();
  g.restore();
  g.globalAlpha *= 1 - opacity;
  wash(g, water, y);
  g.restore();
}

/** A mountain, lit from the left. Its snow has a jagged lower edge around `snowLine`. */
export function peak(
  g: Pen,
  [left, x, right]: number[],
  top: number,
  foot: number,
  col: string,
  snowLine?: number,
): void {
  const next = seq(x);
  const tall = foot - top;
  /** Points from the summit down to `end`, each slightly off the straight line. */
  const crag = (end: number, rough: number) =>
    upTo(9).map((i) => [
      x + ((end - x) * i) / 8 + (i % 8 ? rough * (next() - 0.5) : 0),
      top + (tall * i) / 8,
    ]);
  poly(g, [...crag(left, 9).reverse(), ...crag(right, 9)].flat());
  fill(g, down(g, top, foot, col, col, lighter(col, 0.25)));
  clipped(g, () => {
    if (snowLine) {
      const teeth = steps(left, right, 8).flatMap((tx, i) => [
        tx,
        snowLine + (i % 2 ? 13 : -11) * (0.2 + next()),
      ]);
      facet(g, [left, top, ...teeth, right, top], ink.snow);
    }
    const gloom = alpha(ink.navy, 0.13);
    for (const share of [0.2, 0.4, 0.55, 0.8]) {
      const gully = crag(left + share * (right - left), 13).slice(1);
      const back = gully.map(([gx, gy], i) => [gx + i * (1 + next()), gy]).reverse();
      facet(g, [...gully, ...back].flat(), gloom);
    }
    facet(g, [...crag(x + 16, 22).flat(), right + 9, foot, right, top], alpha(ink.navy, 0.24));
  });
}

/** A cloud of puffs, each given as x, y and radius, with a shaded underside. */
export function cloud(g: Pen, puffs: number[][], col: string, belly: string): void {
  for (const [x, y, r] of puffs) disc(g, x, y, r, down(g, y - r, y + r, col, col, belly));
  for (const [x, y, r] of puffs) glow(g, x - 0.15 * r, y - 0.2 * r, 0.8 * r, col, 1);
}

/** A moon with another disc cut out of it. Both are given as x, y and radius. */
export function crescent(
  g: Pen,
  [x, y, r]: number[],
  [biteX, biteY, biteR]: number[],
  col: string,
): void {
  g.save();
  arc(g, biteX, biteY, biteR);
  g.rect(0, 0, WIDTH, HEIGHT);
  g.clip("evenodd");
  disc(g, x, y, r, col);
  g.restore();
}
