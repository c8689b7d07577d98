// biome-ignore format: a long list of imports
import {
  across, alpha, arch, around, at, ball, barrel, beadyEye, box, clipped, cos, courses, cycle,
  darker, disc, down, facet, fill, hexagon, inset, leaf, light, lighter, line, marked, mix, oval,
  type Pen, PI, petal, radial, rhombus, rod, rounded, seq, shadow, shape, sheen, sin, star, steps,
  strew, stroke, TAU, toned, twice, UP, upTo, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** A star of glazed tile. One side of each point is lit. */
function cutStar(
  g: Pen,
  x: number,
  y: number,
  n: number,
  outer: number,
  inner: number,
  rot: number,
  col: string,
): void {
  star(g, x, y, n, outer, inner, rot);
  fill(g, col);
  // The shaded triangle runs from the centre to a tip and on to the next inner corner, so it
  // covers half a point. It also replaces the star as the current path, so a caller that wants an
  // outline must build the star again.
  around(g, x, y, n, rot, () => {
    facet(g, [0, 0, outer, 0, inner * cos(PI / n), inner * sin(PI / n)], shadow(0.17));
  });
}

export function girih(g: Pen): void {
  wash(g, ink.navy);
  starTiles(g);
  crossTiles(g);
  medallion(g);
  // The inner rectangle runs the opposite way round from the outer one, so it is left open and
  // only a frame 8 wide is filled.
  shape(g, "M0 0H300V400H0ZM8 8V392H292V8Z", ink.gold);
  line(g, "M8 8H292V392H8Z", darker(ink.gold, 0.4), 0.8);
  sheen(g);
}

function starTiles(g: Pen): void {
  const next = seq(1);
  for (const y of steps(0, 400, 50)) {
    for (const x of steps(0, 300, 50)) {
      // x + y is a multiple of 50, so the two glazes alternate like a chessboard. The tint varies
      // by up to 0.15 either way, like tiles from different firings.
      const glaze = toned((x + y) % 100 ? ink.turquoise : ink.steel, 0.3 * next() - 0.15);
      cutStar(g, x, y, 8, 22, 15, PI / 8, glaze);
      // cutStar has left a facet as the path, so the star is built again for its gold outline.
      star(g, x, y, 8, 22, 15, PI / 8);
      stroke(g, ink.gold, 2);
      cutStar(g, x, y, 8, 9, 5, 0, ink.ivory);
    }
  }
}

function crossTiles(g: Pen): void {
  for (const y of steps(25, 375, 50)) {
    for (const x of steps(25, 275, 50)) {
      // The cross reaches 12 units from its centre in all four directions, with arms 10 wide. It
      // fills the gap between four stars.
      const cross = `M${x - 5} ${y - 12}h10v7h7v10h-7v7h-10v-7h-7v-10h7Z`;
      const glaze = y < 200 ? lighter(ink.brick, 0.05) : mix(ink.plum, ink.magenta, 0.35);
      shape(g, cross, rounded(g, x, y, 12, glaze));
      line(g, cross, lighter(glaze, 0.3), 0.7);
    }
  }
}

function medallion(g: Pen): void {
  disc(g, 150, 200, 92, radial(g, 150, 200, 92, ink.cobalt, ink.navy, darker(ink.navy)));
  stroke(g, ink.gold, 1.5);
  cutStar(g, 150, 200, 12, 86, 58, 0, ink.gold);
  // Turned by PI / 12, this star has its tips over the inner corners of the gold one. They reach
  // 64 where those corners lie at 58, so they cover the notches.
  cutStar(g, 150, 200, 12, 64, 44, PI / 12, ink.turquoise);
  cutStar(g, 150, 200, 6, 38, 22, UP, ink.ivory);
  ball(g, 150, 200, 14, ink.brick);
}

export function hextiles(g: Pen): void {
  const next = seq(2);
  wash(g, ink.cream);
  for (const row of upTo(13)) {
    for (const column of upTo(7)) {
      const x = 46 * column + 23 * (row % 2);
      const y = 34 * row;
      const glaze = toned((row + column) % 3 ? ink.cobalt : ink.turquoise, 0.36 * next() - 0.2);
      // Fill and stroke share this hexagon. The smaller one below needs a path of its own.
      hexagon(g, x, y, 24);
      fill(g, rounded(g, x, y, 24, glaze, 0.25));
      stroke(g, ink.cream, 3);
      hexagon(g, x, y, 17);
      stroke(g, light(0.22), 0.8);
      // Rows 5 to 7 lie at y 170 to 238, so the yellow stars gather around the dark band.
      cutStar(g, x, y, 6, 10, 4, 0, row >= 5 && row <= 7 ? ink.yellow : ink.ivory);
    }
  }
  // The band is painted over finished tiles, so it must stay after the loop.
  box(g, 0, 176, 300, 48, across(g, 0, 300, ink.navy, ink.midnight));
  line(g, "M0 177H300M0 223H300", ink.gold, 1.5);
  for (const x of steps(25, 275, 50)) {
    cutStar(g, x, 200, 8, 18, 9, PI / 8, ink.gold);
    ball(g, x, 200, 5, ink.terracotta);
  }
  sheen(g);
}

export function mihrab(g: Pen): void {
  const next = seq(19);
  wash(g, ink.navy);
  inset(g, 14, ink.cream);
  line(g, "M7 7H293V393H7Z", ink.steel, 1);
  line(g, "M20 20H280V380H20Z", ink.tan, 1.2);
  inset(g, 26, down(g, 26, 374, ink.blue, ink.cobalt));
  courses(g, 26, 26, 248, 348, 15.5, 14.5);
  // Tells strew where the niche stands. Above y = 180 the area is half an ellipse. Below, the y
  // term is 0, so only the width counts: x = 60 is inside at 90 / 95, x = 50 is not.
  const isNiche = (x: number, y: number) =>
    Math.hypot((x - 150) / 95, Math.min(0, y - 180) / 138) < 1;
  strew(next, 40, [33, 55, 234, 312], isNiche).forEach(([x, y], i) => {
    // The turn comes from the next that strew has already drawn from, so changing the number of
    // stars also turns them differently.
    cutStar(g, x, y, 5, 6, 2.5, next(), cycle([ink.ivory, ink.yellow, ink.terracotta], i));
  });
  niche(g);
  nicheBoss(g);
  frieze(g);
  sheen(g, 0.7);
}

function niche(g: Pen): void {
  arch(g, 62, 360, 176, 180, true);
  fill(g, ink.cream);
  stroke(g, ink.navy, 1.5);
  // Each arch is 6 further in on both sides, so all three stay centred on x = 150. Change x and
  // width together.
  arch(g, 68, 356, 164, 176, true);
  stroke(g, ink.tan, 1.2);
  arch(g, 74, 352, 152, 172, true);
  fill(g, radial(g, 150, 230, 180, lighter(ink.turquoise), ink.turquoise, ink.teal));
  clipped(g, () => {
    for (const row of upTo(9)) {
      // Odd rows hold five stars from x = 82 and even rows four from x = 99, half a step of 34
      // apart.
      for (const i of upTo(row % 2 ? 5 : 4)) {
        const x = (row % 2 ? 82 : 99) + 34 * i;
        const y = 60 + 34 * row;
        // the boss in the middle would cut these into slivers
        if (Math.hypot((x - 150) / 30, (y - 250) / 52) < 1) continue;
        cutStar(g, x, y, 8, 13, 7, PI / 8, ink.ivory);
        ball(g, x, y, 4, ink.terracotta);
      }
    }
    // The stars have replaced the path, so the arch is built again. The clip hides the outer half
    // of each stroke, and the three widths add up to a shadow that is darkest at the edge.
    arch(g, 74, 352, 152, 172, true);
    for (const width of [22, 12, 4]) stroke(g, shadow(0.13), width);
  });
}

function nicheBoss(g: Pen): void {
  oval(g, 150, 250, 24, 50, 0, barrel(g, 126, 174, ink.gold));
  stroke(g, ink.navy, 1.2);
  // The end stops short of TAU, or a bead would be painted twice at the start.
  for (const turn of steps(0, TAU - 0.1, TAU / 22)) {
    disc(g, 150 + 19 * cos(turn), 250 + 43 * sin(turn), 1.8, ink.navy);
  }
  oval(g, 150, 250, 14, 36, 0, barrel(g, 136, 164, ink.terracotta));
  stroke(g, ink.ivory, 1.2);
  around(g, 150, 250, 4, 0, (i) => petal(g, 0, 0, i % 2 ? 30 : 11, 4, 0, ink.straw));
}

/** The frieze above the niche: inlaid blocks with beads between them. */
function frieze(g: Pen): void {
  box(g, 26, 26, 248, 22, across(g, 26, 274, ink.yellow, ink.gold, ink.brass));
  line(g, "M26 28.5H274M26 45.5H274", ink.brass, 0.8);
  // Blocks are 12 wide and 20 apart, and the bead sits in the middle of the gap to the left. The
  // last block therefore needs the extra bead at x = 270.
  for (const x of steps(34, 254, 20)) {
    box(g, x, 32, 12, 10, down(g, 32, 42, ink.cobalt, ink.navy));
    rhombus(g, x + 6, 37, 5, 4, ink.turquoise);
    rhombus(g, x + 6, 37, 2.4, 2, ink.ivory);
    ball(g, x - 4, 37, 1.7, ink.brick);
  }
  ball(g, 270, 37, 1.7, ink.brick);
}

export function strapwork(g: Pen): void {
  wash(g, down(g, 0, 400, ink.bark, ink.umber));
  for (const y of steps(0, 400, 100)) {
    for (const x of steps(0, 300, 100)) {
      cutStar(g, x, y, 10, 44, 30, 0, toned(ink.gold, 0.15 * sin(x + y / 3)));
      cutStar(g, x, y, 10, 34, 22, PI / 10, mix(ink.turquoise, ink.ocean, y / 700));
      cutStar(g, x, y, 5, 18, 8, UP, ink.ivory);
    }
  }
  for (const y of steps(50, 350, 100)) {
    for (const x of steps(50, 250, 100)) {
      // The share of brick grows to the right: 0.125 at x = 50 and 0.625 at x = 250.
      cutStar(g, x, y, 6, 30, 18, 0, mix(ink.terracotta, ink.brick, x / 400));
      cutStar(g, x, y, 6, 16, 9, PI / 6, ink.cream);
    }
  }
  // Starting far off the left edge is necessary because a strap moves 300 sideways on its way
  // down.
  for (const x of steps(-400, 700, 100)) {
    for (const strap of [`M${x} 0l300 400`, `M${x + 300} 0l-300 400`]) {
      // The shadow is 2 wider than the cream strap, so a dark edge of 1 remains on both sides.
      line(g, strap, shadow(0.45), 7);
      line(g, strap, ink.cream, 5);
      line(g, strap, ink.tan, 0.7);
    }
  }
  sheen(g);
}

export function haftrang(g: Pen): void {
  // The order is back to front: the stems begin at the vase's mouth, so the vase has to follow the
  // bouquet.
  tileWall(g);
  birdVines(g);
  bouquet(g);
  blueVase(g);
  // just below the outer flowers, so as not to hide them
  for (const [x, y, facing] of [
    [54, 222, 1],
    [246, 224, -1],
  ]) {
    // The facing is passed as the scale, so -1 turns the right-hand bird towards the middle.
    at(g, x, y, facing, 0, () => tileBird(g));
  }
}

function tileWall(g: Pen): void {
  const next = seq(3);
  wash(g, ink.ivory);
  for (const y of steps(0, 320, 80)) {
    for (const x of steps(0, 225, 75)) {
      box(
        g,
        x,
        y,
        75,
        80,
        rounded(g, x + 37, y + 40, 56, mix(ink.ivory, ink.straw, 0.4 * next()), 0.1),
      );
    }
  }
  line(g, "M75 0V400M150 0V400M225 0V400M0 80H300M0 160H300M0 240H300M0 320H300", ink.tan, 2);
  for (const y of [0, 380]) {
    box(g, 0, y, 300, 20, across(g, 0, 300, ink.blue, ink.cobalt, ink.navy));
    // The first curve and 19 repeats of 15 units make exactly 300. Each t mirrors the curve before
    // it, which gives a wave.
    line(g, `M0 ${y + 10}q7.5 -9 15 0${"t15 0".repeat(19)}`, alpha(ink.paleBlue, 0.6), 1.2);
  }
  for (const y of steps(80, 320, 80)) {
    for (const x of steps(0, 300, 75)) {
      // The stars cover the corners where four tiles meet, while the leaves and the red ball sit
      // in the middle of a tile.
      cutStar(g, x, y, 8, 14, 6, 0, ink.blue);
      ball(g, x, y, 4, ink.gold);
      around(g, x + 37, y - 40, 2, 0.6, () => leaf(g, 0, 0, 12, 3.4, 0, ink.forest));
      around(g, x + 37, y - 40, 2, -0.6, () => leaf(g, 0, 0, 12, 3.4, 0, ink.forest));
      ball(g, x + 37, y - 40, 3.5, ink.red);
    }
  }
}

/** A vine on each side, curling under the bird's feet. */
function birdVines(g: Pen): void {
  // Here x is the distance from the centre line at 150, so a leaf at 40 appears at 190 and at 110.
  twice(g, 150, (side) => {
    line(
      g,
      "M10 264C40 286 70 276 84 258S112 240 130 246S138 270 124 268S114 256 122 254",
      ink.forest,
      3,
    );
    for (const [x, y, turn] of [
      [40, 277, 1.3],
      [56, 275, -1.2],
      [74, 267, 1],
      [90, 252, -1.9],
      [104, 245, 1.2],
      [138, 256, 0.2],
    ]) {
      leaf(g, x, y, 15, 4, turn, side > 0 ? ink.forest : ink.green);
    }
    ball(g, 123, 254, 3.6, ink.red);
  });
}

function bouquet(g: Pen): void {
  const plum = mix(ink.plum, ink.magenta, 0.4);
  // An angle in radians and a distance from the vase's mouth. About -1.57 is straight up, so the
  // second flower stands near (150, 100).
  const flowers = [
    [-1.2, 130],
    [-1.57, 160],
    [-1.9, 130],
    [-0.8, 100],
    [-2.3, 100],
  ];
  flowers.forEach(([angle, reach], i) => {
    const x = 150 + reach * cos(angle);
    const y = 260 + reach * sin(angle);
    const col = cycle([ink.gold, plum, ink.terracotta, plum, ink.gold], i);
    // The bend takes only 0.3 of the sideways reach, so stems rise steeply before they spread.
    line(g, `M150 260Q${150 + 0.3 * reach * cos(angle)} 230 ${x} ${y}`, ink.forest, 4);
    around(g, x, y, 6, 0, () => {
      oval(g, 12, 0, 10, 6, 0, across(g, 4, 22, darker(col), col, lighter(col)));
      stroke(g, darker(col, 0.5), 0.7);
      rod(g, [8, 0, 17, 0], light(0.5), 0.9);
    });
    ball(g, x, y, 7, ink.apricot);
  });
}

function blueVase(g: Pen): void {
  const vase =
    "M110 360Q122 354 120 347C92 322 100 292 126 278Q130 268 120 260H180Q170 268 174 278C200 292 208 322 180 347Q178 354 190 360Z";
  marked(g, vase, barrel(g, 102, 198, ink.blue, 0.5), () => {
    // The gold band is wider than the vase, and marked cuts it to the outline.
    box(g, 100, 300, 100, 8, barrel(g, 102, 198, ink.gold));
    line(g, "M120 264H180M120 279H180M110 348H190", ink.paleBlue, 1.4);
    for (const i of steps(-3, 3, 1)) petal(g, 150 + 7 * i, 345, 32, 3.4, UP + 0.17 * i, light(0.3));
  });
}

function tileBird(g: Pen): void {
  // Tail, legs and beak come first so that the body covers their roots.
  for (const turn of [2.75, 3.15, 2.95]) leaf(g, -15, 3, 30, 4, turn, ink.blue);
  line(g, "M0 12L-2 21h5M6 11L6 20h5", ink.brass, 1.3);
  facet(g, [27, -14, 37, -10, 27, -6], ink.gold);
  const body =
    "M-24 5C-14 -8 2 -10 11 -12C13 -22 28 -21 29 -11C29 -6 25 -4 23 1C17 16 -8 18 -24 5Z";
  shape(g, body, down(g, -18, 16, ink.teal, ink.turquoise, ink.aqua));
  line(g, body, ink.deepTeal, 0.7);
  // Wing feathers get shorter, 31, 27 and 23, and fan out towards the tail.
  for (const i of upTo(3)) leaf(g, 12 - i, -4 + 2 * i, 31 - 4 * i, 4, 3 - 0.13 * i, ink.teal);
  beadyEye(g, 22, -12, 1.9);
}
