// biome-ignore format: a long list of imports
import {
  across, alpha, arc, arch, around, at, ball, box, clipped, cos, courses, crescent, cycle, darker,
  disc, down, even, facet, fill, glow, hexagon, leaf, light, lighter, lin, line, mix, oval,
  type Pen, PI, radial, rhombus, ring, rod, seq, shadow, shape, sin, sky, star, steps, stroke,
  sunlit, TAU, toned, UP, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** Coloured glass with daylight behind it, brightest near x, y. */
const glass = (g: Pen, x: number, y: number, r: number, col: string) =>
  radial(g, x - r / 4, y - r / 4, 1.5 * r, lighter(col, 0.45), col, darker(col, 0.25));

/**
 * Both the half rose and the sashes choose from this list with 6 * next(), so the factor 6 has to
 * change along with its length.
 */
const OROSI_GLASS = [
  ink.red,
  mix(ink.navy, ink.blue, 0.6),
  ink.orange,
  ink.yellow,
  ink.turquoise,
  ink.ivory,
];

/** Two sashes with a post between them, and half a rose window in the arch above. */
export function orosi(g: Pen): void {
  // One generator serves the half rose and then both sashes. The order of these calls, and how
  // often each of them calls next(), decides all later colours.
  const next = seq(5);
  const wood = ink.umber;
  wash(g, down(g, 0, 400, ink.bark, ink.brown));
  courses(g, 0, 0, 300, 400, 22, 10);
  arch(g, 30, 380, 240, 250, true);
  clipped(g, () => {
    wash(g, wood);
    halfRose(g, next);
    for (const left of [35, 155]) sash(g, left, next);
    glow(g, 110, 130, 190, ink.primrose, 0.2);
  });
  // The panes have replaced the path that was used for clipping, and a restored canvas state
  // doesn't bring a path back. So the arch is traced again before its frame is stroked.
  arch(g, 30, 380, 240, 250, true);
  stroke(g, wood, 10);
  stroke(g, ink.wood, 1.5);
  box(g, 30, 124, 240, 10, down(g, 124, 134, ink.brown, wood));
  // A sash has five panes at a pitch of 22, which makes 110. The left one spans 35 to 145 and the
  // right one 155 to 265, so the post fits exactly between them.
  box(g, 145, 134, 10, 246, across(g, 145, 155, wood, ink.brown, wood));
  box(g, 0, 380, 300, 20, down(g, 380, 400, ink.brown, wood, wood));
}

/** Rings of glass around the centre of the window. The arch cuts off the outer ones. */
function halfRose(g: Pen, next: () => number): void {
  // Radii where one ring ends and the next begins. Six radii make five rings: the first lies
  // between 26 and 54, and the index k in the shortened list points at the inner radius in this
  // one.
  const rings = [26, 54, 84, 116, 150, 190];
  rings.slice(1).forEach((outer, k) => {
    const inner = rings[k];
    const panes = 6 + 2 * k;
    const first = Math.floor(6 * next());
    for (const i of upTo(panes)) {
      const from = PI + (PI * i) / panes;
      const to = PI + (PI * (i + 1)) / panes;
      const middle = (from + to) / 2;
      const away = (inner + outer) / 2;
      // The outer arc runs forwards and the inner one backwards, so that the path goes once around
      // the pane. Two arcs in the same direction would cross over.
      arc(g, 150, 124, outer, from, to);
      g.arc(150, 124, inner, to, from, true);
      g.closePath();
      // Counts from the nearer end, so the colours mirror each other left and right: six panes get
      // the offsets 0, 1, 2, 2, 1, 0.
      const col = cycle(OROSI_GLASS, first + Math.min(i, panes - 1 - i));
      fill(g, glass(g, 150 + away * cos(middle), 124 + away * sin(middle), 16, col));
      stroke(g, ink.umber, 3.4);
      const x = 150 + away * cos(middle);
      const y = 124 + away * sin(middle);
      if (k % 2) rhombus(g, x, y, 5, 7, light(0.35));
    }
  });
  arc(g, 150, 124, 26, PI, TAU);
  fill(g, glass(g, 150, 114, 26, ink.yellow));
  stroke(g, ink.umber, 3.4);
  // Sixteen rays would make a full circle. Skipping the first eight leaves those from half a turn
  // onwards, which lie above the flat edge of the window.
  around(g, 150, 124, 16, 0, (i) => {
    if (i > 7) facet(g, [0, 0, 10, -3, 22, 0, 10, 3], i % 2 ? ink.red : ink.orange);
  });
}

/** Eleven rows of five panes, with two stars side by side every three rows. */
function sash(g: Pen, left: number, next: () => number): void {
  for (const y of steps(138, 358, 22)) {
    for (const x of steps(left, left + 88, 22)) {
      box(g, x + 2, y + 2, 18, 18, glass(g, x + 11, y + 11, 13, cycle(OROSI_GLASS, 6 * next())));
    }
  }
  // Stars sit where four panes meet, at y = 160, 226, 292 and 358. Their radius of 21.6 stays
  // within those four panes of 22, and the lowest star ends at 379.6, just above the sill at 380.
  for (const y of steps(160, 358, 66)) {
    for (const x of [left + 22, left + 88]) {
      const first = Math.floor(6 * next());
      star(g, x, y, 8, 21.6, 12, 0);
      fill(g, ink.umber);
      stroke(g, ink.umber, 3.4);
      around(g, x, y, 8, 0, (i) => {
        const col = cycle(OROSI_GLASS, first + 2 * (i % 2));
        facet(g, [0, 0, 11, -4.6, 21, 0, 11, 4.6], glass(g, 10, 0, 11, col));
        stroke(g, ink.umber, 0.9);
      });
    }
  }
}

export function rosewin(g: Pen): void {
  const next = seq(4);
  const brick = mix(ink.stone, ink.olive, 0.3);
  const lead = darker(ink.charcoal, 0.2);
  const colours = [ink.red, ink.blue, ink.amber, ink.azure, ink.green, ink.cobalt];
  wash(g, darker(brick, 0.3));
  // Bricks are 38 by 22 at a pitch of 40 by 24, so the dark wash shows as joints 2 wide. Every
  // other row is shifted by 20, half a brick.
  steps(0, 400, 24).forEach((y, row) => {
    for (const x of steps(row % 2 ? 0 : -20, 300, 40)) {
      wall(g, x, y, 38, 22, toned(brick, 0.26 * next() - 0.08));
    }
  });
  disc(g, 150, 200, 136, ink.charcoal);
  // At radius 135, each of the 48 stones has about 17.7 units of the circle. A height of 17.2
  // therefore leaves narrow joints.
  around(g, 150, 200, 48, 0, (i) =>
    box(g, 135, -8.6, 11, 17.2, toned(ink.stone, 0.3 + 0.14 * sin(5 * i))),
  );
  disc(
    g,
    150,
    200,
    134,
    radial(g, 150, 200, 134, ink.slate, mix(ink.slate, ink.navy, 0.5), ink.charcoal),
  );
  // The outermost petals are turned by 0.13 * 3 = 0.39. Adding half of a twelfth of a turn puts
  // these groups of three rings midway between them.
  around(g, 150, 200, 12, 0.39 + PI / 12, () => {
    for (const [x, y] of [
      [122, -6],
      [122, 6],
      [112, 0],
    ]) {
      ring(g, x, y, 6, ink.grey, 2);
    }
  });
  around(g, 150, 200, 12, 0.26, () => rod(g, [0, 0, 134, 0], lead, 3));
  // From the outside in, because the petals overlap: those of round 3 reach inwards to 89, those
  // of round 2 outwards to 101. Each round is turned by 0.13 more, about a quarter of the distance
  // between petals.
  for (const round of [3, 2, 1, 0]) {
    around(g, 150, 200, 12, 0.13 * round, (i) => {
      const x = 26 + 28 * round;
      const long = 15 + 2 * round;
      const wide = 9 + 1.5 * round;
      const col = cycle(colours, i + round);
      oval(g, x, 0, long, wide, 0, radial(g, x, 0, long, sunlit(col, 0.7), sunlit(col, 0.15), col));
      stroke(g, lead, 2.4);
      stroke(g, ink.stone, 0.6);
      rhombus(g, x, 0, long, wide, light(0.06));
      stroke(g, shadow(0.5), 0.7);
    });
  }
  // Covers the inner tips of the petals, which reach to 11 from the centre.
  disc(g, 150, 200, 20, glass(g, 150, 200, 20, ink.amber));
  stroke(g, lead, 2);
  star(g, 150, 200, 6, 18, 8, UP);
  fill(g, ink.red);
}

export function triptych(g: Pen): void {
  const frame = darker(ink.olive, 0.55);
  const palettes = [
    [ink.blue, ink.pink, ink.cyan],
    [ink.yellow, ink.orange, ink.paleBlue],
    [ink.turquoise, ink.straw, ink.terracotta],
  ];
  wash(
    g,
    lin(g, 0, 0, 300, 400, even(mix(ink.ivory, ink.sage, 0.2), mix(ink.cream, ink.sage, 0.6))),
  );
  courses(g, 0, 0, 300, 400, 34, 17);
  [
    [20, 300],
    [112, 330],
    [204, 300],
  ].forEach(([left, tall], n) => {
    // This arch and the inner one start their curves at the same height: 390 - (tall - 38) and 384
    // - (tall - 44) are both 428 - tall.
    arch(g, left, 390, 76, tall - 38, false);
    stroke(g, ink.ivory, 7);
    fill(g, frame);
    arch(g, left + 6, 384, 64, tall - 44, false);
    clipped(g, () => {
      // The colour depends on x + y, so it repeats along diagonals. With `left` at 112 the index
      // isn't whole, for example 5.6, and cycle has to cope with that.
      for (const y of steps(0, 380, 20)) {
        for (const x of steps(left, left + 60, 20)) {
          rhombus(
            g,
            x + 10,
            y + 10,
            10,
            10,
            glass(g, x + 10, y + 10, 8, cycle(palettes[n], (x + y) / 20)),
          );
        }
      }
      wash(g, down(g, 60, 390, light(0.22), light(0), shadow(0.15)));
    });
    oval(g, left + 38, 200, 22, 40, 0, glass(g, left + 38, 200, 30, ink.olive));
    stroke(g, frame, 2.5);
    leaf(g, left + 38, 231, 62, 10, UP, ink.tan);
  });
}

export function fanlight(g: Pen): void {
  wash(g, lin(g, 0, 0, 300, 400, even(ink.ivory, ink.cream, ink.sand)));
  courses(g, 0, 0, 300, 400, 30, 14);
  // The door comes first, since the fan's base reaches down to 194 and covers the top 4 units of
  // the door frame.
  doubleDoor(g);
  glassFan(g);
}

function doubleDoor(g: Pen): void {
  box(g, 30, 190, 240, 210, ink.fir);
  for (const left of [52, 152]) {
    wall(g, left, 202, 96, 198, mix(ink.green, ink.forest, 0.4));
    for (const top of [218, 278, 338]) {
      // Margins of 8 on the outside and 16 towards the middle mirror the two doors, with panels at
      // 60 to 132 and 168 to 240. The wider margins hold the door knobs.
      const x = left + (left < 100 ? 8 : 16);
      box(g, x, top, 72, 46, light(0.4));
      // Darkens the top and left edges of the light box, so the panel looks sunk in. The next box
      // hides the part in the middle.
      facet(g, [x, top, x + 72, top, x + 68, top + 4, x + 4, top + 42, x, top + 46], ink.fir);
      box(
        g,
        x + 3,
        top + 3,
        66,
        40,
        lin(g, 40, 200, 260, 400, even(lighter(ink.grass, 0.35), ink.grass, ink.green)),
      );
      line(g, `M${x + 11} ${top + 11}h50v24h-50Z`, alpha(ink.forest, 0.45), 1.2);
    }
  }
  for (const x of [140, 160]) {
    disc(g, x + 1, 302, 6.5, shadow(0.35));
    ball(g, x, 300, 6, ink.gold, 0.5);
  }
}

function glassFan(g: Pen): void {
  shape(g, "M30 190a120 120 0 0 1 240 0v4H30Z", down(g, 70, 194, ink.terracotta, ink.brick));
  for (const i of upTo(12)) {
    const col = i % 2 ? ink.yellow : ink.blue;
    arc(g, 150, 190, 108, PI + (PI * i) / 12, PI + (PI * (i + 1)) / 12);
    g.lineTo(150, 190);
    fill(g, radial(g, 150, 190, 115, ink.ivory, lighter(col, 0.3), darker(col, 0.02 * i)));
  }
  // Hides the tips of the twelve panes, and has to come before the bars, which run on to the
  // centre.
  shape(g, "M120 190a30 30 0 0 1 60 0Z", glass(g, 150, 180, 30, mix(ink.coral, ink.hotPink, 0.5)));
  for (const j of upTo(13)) {
    at(g, 150, 190, 1, PI + (PI * j) / 12, () => rod(g, [0, 0, 108, 0], ink.brick, 3));
  }
  for (const j of upTo(30)) {
    at(g, 150, 190, 1, PI + (PI * j) / 30, () => rod(g, [110, 0, 119.5, 0], light(0.4), 0.8));
  }
}

export function lattice(g: Pen): void {
  const next = seq(17);
  const panes = [mix(ink.red, ink.coral, 0.5), ink.yellow, ink.turquoise, null];
  // Hexagons 48 wide in rows 36 apart, with odd rows shifted by half a width. Each frame draws
  // just its left and two upper sides, since the neighbours to the right and below supply the
  // others.
  const cells = upTo(12).flatMap((row) =>
    upTo(7).map((column) => [48 * column + 24 * (row % 2), 36 * row]),
  );
  sky(g, 400, even(ink.midnight, ink.navy, lighter(ink.steel, 0.15)));
  glow(g, 190, 136, 150, ink.azure, 0.45);
  crescent(g, [200, 130, 46], [220, 118, 42], ink.ivory);
  for (const [x, y] of cells) {
    // Drawn before the check that may skip the cell, so that a change to the area around the moon
    // leaves the tints of all other cells alone.
    const tint = cycle(panes, 4 * next());
    const isBeforeMoon = Math.hypot(x - 190, y - 136) < 66; // coloured glass would hide the moon
    if (!tint || isBeforeMoon) continue;
    hexagon(g, x, y, 26);
    fill(
      g,
      radial(g, x + 6, y - 6, 30, alpha(lighter(tint), 0.9), alpha(tint, 0.65), alpha(tint, 0.45)),
    );
    line(g, `M${x - 13} ${y + 1}l11 -13m-7 16l6 -7`, light(0.25), 2);
  }
  // all frames in one path, since they overlap and should look like one piece
  const frames = cells.map(([x, y]) => `M${x - 24} ${y + 11}v-22l24 -14l24 14`).join("");
  line(g, frames, shadow(0.45), 8.5);
  line(g, frames, lin(g, 0, 0, 300, 400, even(ink.wood, ink.brown, ink.bark)), 6);
  line(g, frames, alpha(ink.sand, 0.45), 1);
}
