import * as ink from "./inks";
import {
  around,
  at,
  box,
  cos,
  disc,
  facet,
  fill,
  line,
  oval,
  type Paint,
  type Pen,
  seq,
  shape,
  sin,
  TAU,
  UP,
  upTo,
} from "./pen";
import { across, alpha, barrel, darker, lighter, radial, sunlit } from "./shades";

/** A pointed petal or blade from its base at x, y along the angle `turn`; `w` is half its width. */
export function petal(
  g: Pen,
  x: number,
  y: number,
  len: number,
  w: number,
  turn: number,
  col: Paint,
): void {
  at(g, x, y, 1, turn, () => {
    g.beginPath();
    g.moveTo(0, 0);
    g.bezierCurveTo(0.2 * len, -1.35 * w, 0.68 * len, -1.3 * w, len, 0);
    g.bezierCurveTo(0.68 * len, 1.3 * w, 0.2 * len, 1.35 * w, 0, 0);
    fill(g, col);
  });
}

/** A petal folded along its midrib. Large ones have veins. */
export function leaf(
  g: Pen,
  x: number,
  y: number,
  len: number,
  w: number,
  turn: number,
  col: string,
): void {
  at(g, x, y, 1, turn, () => {
    petal(g, 0, 0, len, w, 0, across(g, 0, len, col, sunlit(col, 0.22)));
    const half = `M0 0C${0.2 * len} ${1.35 * w} ${0.68 * len} ${1.3 * w} ${len} 0Z`;
    shape(g, half, across(g, 0, len, darker(col, 0.25), darker(col, 0.08)));
    if (w < 6) return;
    const vein = alpha(darker(col, 0.5), 0.55);
    const pairs = Math.round(3 + len / 30);
    for (const i of upTo(pairs)) {
      const along = (0.66 * (i + 0.4)) / pairs;
      const dx = 0.15 * len;
      const dy = 0.85 * w * sin(0.55 + 2.9 * along);
      const fork = `M${along * len + dx} ${-dy}q${-dx / 3} ${0.7 * dy} ${-dx} ${dy}q${0.67 * dx} ${0.3 * dy} ${dx} ${dy}`;
      line(g, fork, vein, 0.4 + len / 220);
    }
    line(g, `M0 0H${0.94 * len}`, vein, 0.6 + len / 70);
  });
}

/** A flower from above: five round petals and an eye. */
export function floret(g: Pen, x: number, y: number, r: number, col: string, eye: string): void {
  around(g, x, y, 5, UP + x, () => disc(g, 0.56 * r, 0, 0.44 * r, col));
  disc(g, x, y, 0.28 * r, eye);
}

/** A ball of foliage covered with leaves, which are lighter where the sun reaches them. */
export function foliage(g: Pen, x: number, y: number, r: number, col: string, depth = 0.34): void {
  const tones = [darker(col, 0.7 * depth), col, sunlit(col, 0.9 * depth)];
  disc(
    g,
    x,
    y,
    r,
    radial(
      g,
      x - 0.35 * r,
      y - 0.4 * r,
      1.55 * r,
      sunlit(col, 0.7 * depth),
      col,
      darker(col, depth),
    ),
  );
  const next = seq(Math.round(97 * Math.abs(x) + 13 * r));
  const size = 0.9 + 0.075 * r;
  const dabs = upTo(Math.round(8 + 2.2 * r)).map(() => {
    const angle = TAU * next();
    const reach = next() ** 0.4;
    const lit = -reach * (0.5 * cos(angle) + 0.7 * sin(angle)) + 1.1 * (next() - 0.5);
    return {
      x: x + r * reach * cos(angle),
      y: y + r * reach * sin(angle),
      lit,
      turn: 2 * next() - 1,
    };
  });
  // one by one: a canvas fills many small shapes much faster than one path with all of them
  for (const { x: leafX, y: leafY, lit, turn } of dabs) {
    const tone = tones[1 + Math.sign(Math.round(1.6 * lit))];
    oval(g, leafX, leafY, 1.5 * size, 0.85 * size, turn, tone);
  }
}

/** A trunk standing on x, y that gets wider at its roots. */
export function trunk(g: Pen, x: number, y: number, w: number, h: number, col: string): void {
  const outline = `M${x - 0.85 * w} ${y}q${0.35 * w} ${-0.2 * w} ${0.35 * w} ${-w}V${y - h}h${w}V${y - w}q0 ${0.8 * w} ${0.35 * w} ${w}Z`;
  shape(g, outline, barrel(g, x - w / 2, x + w / 2, col));
}

/** A broadleaf tree standing on x, y. */
export function bush(g: Pen, x: number, y: number, r: number, col: string, wood = ink.bark): void {
  trunk(g, x, y, 0.24 * r, 1.1 * r, wood);
  foliage(g, x, y - 1.5 * r, r, col);
  foliage(g, x - 0.55 * r, y - 1.2 * r, 0.7 * r, col);
  foliage(g, x + 0.55 * r, y - 1.25 * r, 0.72 * r, col);
}

/** The three tiers of a conifer, lowest first. `w` is half the width of a tier. */
export const tiers = (y: number, h: number) =>
  upTo(3).map((i) => ({
    base: y - h * (0.1 + 0.24 * i),
    apex: y - h * (0.57 + 0.22 * i),
    w: h * (0.42 - 0.1 * i),
  }));

/** A conifer standing on x, y. Boughs hang from the base of each tier. */
export function pine(g: Pen, x: number, y: number, h: number, col: string, wood = ink.bark): void {
  box(g, x - 0.04 * h, y - 0.12 * h, 0.08 * h, 0.12 * h, wood);
  for (const { base, apex, w } of tiers(y, h)) {
    const boughs = upTo(11).flatMap((i) => [
      x - w + (i * w) / 5,
      base + (i % 2 ? -0.025 : 0.02) * h,
    ]);
    facet(
      g,
      [x, apex, ...boughs],
      across(g, x - w, x + w, lighter(col, 0.16), col, darker(col, 0.22)),
    );
  }
}

/** A cypress or a poplar standing on x, y: shaped like a flame, `w` wide on each side. */
export function cypress(g: Pen, x: number, y: number, w: number, h: number, col: string): void {
  box(g, x - 0.15 * w, y - 0.1 * h, 0.3 * w, 0.1 * h, ink.bark);
  petal(g, x, y - 0.04 * h, 0.96 * h, w, UP, darker(col, 0.15));
  petal(g, x - 0.22 * w, y - 0.16 * h, 0.74 * h, 0.5 * w, UP, sunlit(col, 0.12));
  const next = seq(Math.round(7 * Math.abs(x) + h));
  for (const _ of upTo(Math.round(h / 2.5))) {
    const up = 0.1 + 0.74 * next();
    const side = 2 * next() - 1;
    const sun = 0.3 * next() - 0.22 * side - 0.12;
    const tone = sun > 0 ? sunlit(col, sun) : darker(col, -sun);
    petal(
      g,
      x + 0.8 * side * w * sin(0.3 + 3 * up),
      y - up * h,
      0.13 * h,
      0.15 * w,
      UP + 0.2 * side,
      tone,
    );
  }
}

/** A rose from above: its petals curl more and more tightly towards the centre. */
export function rose(g: Pen, x: number, y: number, r: number, col: string): void {
  const whorls = r > 12 ? [1, 0.76, 0.54, 0.34] : [1, 0.6];
  whorls.forEach((share, k) => {
    around(g, x, y, k < 2 ? 5 : 3, x + 0.9 * k, () => {
      const reach = share * r;
      const blade = across(g, 0.3 * reach, reach, darker(col, 0.42), col, lighter(col, 0.24));
      const wide = (k < 2 ? 0.95 : 1.3) * reach;
      shape(
        g,
        `M0 0C${0.3 * reach} ${-wide} ${reach} ${-0.6 * wide} ${reach} 0S${0.3 * reach} ${wide} 0 0`,
        blade,
      );
    });
  });
  at(g, x, y, r, x, () =>
    line(g, "M0 0a.06 .06 0 0 1 .1 .05a.12 .12 0 0 1 -.23 -.02", darker(col, 0.5), 0.05),
  );
}
