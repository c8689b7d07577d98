// biome-ignore format: a long list of imports
import {
  across, alpha, around, ball, cos, cycle, darker, disc, down, even, facet, glow, hill, lighter,
  lin, mix, type Pen, PI, radial, ring, seq, shadow, shape, sin, steps, stroke, swell, toned, upTo,
  wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * Both sets are painted from the largest sheet down, so every smaller one lies on top. At i = 12
 * the radius is 346, enough to cover the farthest corner, which is 306 from (110, 160).
 */
export function rings(g: Pen): void {
  const colours = [
    ink.deepTeal,
    ink.teal,
    mix(ink.gold, ink.straw, 0.5),
    ink.apricot,
    ink.terracotta,
    ink.ivory,
  ];
  /** A disc that casts a shadow, like paper lying on paper. */
  function sheet(x: number, y: number, r: number, col: string): void {
    // The shadow ring goes first, one right and two down, so the disc hides its inner part.
    ring(g, x + 1, y + 2, r, shadow(0.16), 5);
    disc(
      g,
      x,
      y,
      r,
      lin(g, x - r, y - r, x + r, y + r, even(lighter(col, 0.2), col, darker(col, 0.16))),
    );
  }
  wash(g, ink.deepTeal);
  for (const i of upTo(13).reverse()) sheet(110, 160, 28 * i + 10, cycle(colours, i));
  for (const k of upTo(5).reverse()) sheet(240, 340, 16 * k + 6, cycle(colours, k + 3));
}

export function stripes(g: Pen): void {
  const colours = [ink.yellow, ink.orange, ink.magenta, ink.violet, ink.azure];
  wash(g, ink.violet);
  for (const i of steps(-10, 19, 1)) {
    const col = cycle(colours, i);
    // The gradient starts at a different height from stripe to stripe. The remainder is negative
    // for negative i, so i = -10 gives -1 and a start at 0, while i = 2 starts at -120.
    const silk = down(
      g,
      -40 * (i % 3) - 40,
      440 + 12 * i,
      darker(col, 0.2),
      lighter(col, 0.25),
      col,
      darker(col, 0.3),
    );
    // each stripe extends under the next one
    shape(g, `M${30 * i} 0h31q100 200 0 400h-31q100 -200 0 -400Z`, silk);
  }
}

export function bulge(g: Pen): void {
  // Magnifies around (150, 200) and returns the moved point. Zoom falls from 1.45 at the centre to
  // exactly 1 at a distance of 160, so the board has no tear at the rim. For (230, 200), away is
  // 0.5, zoom is 1.3375 and x becomes 257.
  function throughLens(x: number, y: number): number[] {
    const away = Math.hypot(x - 150, y - 200) / 160;
    const zoom = away < 1 ? 1 + 0.45 * (1 - away * away) : 1;
    return [150 + zoom * (x - 150), 200 + zoom * (y - 200)];
  }
  const navy = radial(g, 120, 160, 270, ink.blue, ink.navy, ink.midnight);
  const white = radial(g, 120, 160, 270, ink.white, ink.ivory, ink.linen);
  const aqua = radial(g, 120, 160, 300, ink.ice, ink.aqua, mix(ink.aqua, ink.turquoise, 0.6));
  wash(g, ink.navy);
  for (const row of upTo(14)) {
    for (const column of upTo(10)) {
      // Neighbouring squares pass identical shared corners through the lens, so their edges still
      // meet.
      const corners = [
        [0, 0],
        [1, 0],
        [1, 1],
        [0, 1],
      ].flatMap(([dx, dy]) => throughLens(30 * (column + dx), 30 * (row + dy)));
      const pale = row < 7 ? white : aqua;
      facet(g, corners, (row + column) % 2 ? navy : pale);
    }
  }
  ball(g, 150, 200, 6, ink.red);
}

export function triangles(g: Pen): void {
  const next = seq(83);
  const colours = [
    ink.red,
    ink.orange,
    ink.apricot,
    ink.yellow,
    ink.grass,
    mix(ink.turquoise, ink.green, 0.4),
    ink.steel,
  ];
  // The fraction of entry sets the tint: 3.25 gives 0.3 * 0.25 - 0.15 = -0.075. The gradient runs
  // from the first corner to the third.
  function tile(corners: number[], entry: number): void {
    const col = toned(cycle(colours, entry), 0.3 * (entry % 1) - 0.15);
    const [x, y] = corners;
    const [toX, toY] = corners.slice(4);
    facet(g, corners, lin(g, x, y, toX, toY, even(lighter(col, 0.2), darker(col, 0.16))));
  }
  wash(g, ink.apricot);
  for (const row of upTo(8)) {
    // Starting at -1 fills the left edge, where odd rows are shifted right by 25.
    for (const column of steps(-1, 6, 1)) {
      const x = 50 * column + 25 * (row % 2);
      const y = 50 * row;
      tile([x, y + 50, x + 25, y, x + 50, y + 50], 3 * next() + 0.6 * row);
      tile([x + 25, y, x + 75, y, x + 50, y + 50], 3 * next() + 0.6 * row + 1);
    }
  }
}

export function sunrays(g: Pen): void {
  const greyViolet = mix(ink.purple, ink.grey, 0.6);
  wash(g, lighter(ink.peach, 0.4));
  // A ray spans PI / 24, half of its share of the turn, so the peach wash shows between rays.
  around(g, 150, 260, 24, 0, (i) => {
    const col = i % 2 ? ink.salmon : mix(ink.dustyRose, ink.rose, 0.5);
    facet(
      g,
      [0, 0, 500, 0, 500 * cos(PI / 24), 500 * sin(PI / 24)],
      across(g, 60, 300, lighter(col, 0.3), col, darker(col, 0.2)),
    );
  });
  glow(g, 150, 260, 130, ink.primrose, 1);
  disc(g, 150, 260, 70, down(g, 190, 330, ink.ivory, ink.peach));
  // This outlines the disc just drawn, so it must come before the next one.
  stroke(g, ink.apricot, 1.5);
  disc(g, 150, 260, 54, down(g, 206, 314, ink.salmon, mix(ink.mauve, ink.rose, 0.5)));
  disc(
    g,
    150,
    260,
    34,
    down(g, 226, 294, mix(ink.mauve, ink.rose, 0.4), lighter(greyViolet, 0.15)),
  );
  hill(g, 330, greyViolet, 8, 40, 1.2);
  swell(g, 345, 400, 20, alpha(ink.peach, 0.15), 1);
}
