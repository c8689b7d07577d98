// biome-ignore format: a long list of imports
import {
  alpha, arch, around, at, backdrop, ball, barrel, box, bush, clipped, cloud, cos, courses, cycle,
  cypress, darker, disc, down, even, facet, fill, floret, foliage, footing, glow, ground, hill,
  leaf, light, lighter, lin, line, marked, mix, type Pen, PI, petal, poly, radial, reflection,
  rhombus, ring, ripples, rod, rose, seq, shadow, shape, sheen, sin, star, steps, strew, stroke,
  swell, toned, tufts, twice, UP, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * The scene is built from back to front, and later parts cover the feet of earlier ones. The
 * cypresses come last because they stand nearest, on both sides of the path.
 */
export function garden(g: Pen): void {
  backdrop(g, 150, ink.skyBlue, ink.ice);
  hill(g, 122, mix(ink.greyBlue, ink.paleBlue, 0.5), 12, 46, 2, 160);
  for (const i of upTo(18)) {
    const x = 6 + 17.4 * i;
    // The sine varies the size between 6 and 16. Raising the centre by half of `r` puts the foot
    // of a bush at 146 + r / 2, so a large one reaches y 154 and the ground from 150 down covers
    // its base.
    const r = 11 + 5 * sin(2.7 * i);
    foliage(g, x, 146 - 0.5 * r, r, toned(mix(ink.forest, ink.sage, 0.35), 0.12 * sin(5 * i)));
  }
  ground(g, 150, ink.grass);
  tufts(g, 158, 400, 150, alpha(ink.forest, 0.45), 1);
  pavilion(g);
  pathAndPool(g);
  flowerBeds(g);
  cypressAvenue(g);
}

function pavilion(g: Pen): void {
  wall(g, 84, 78, 132, 76, ink.sand);
  courses(g, 84, 78, 132, 76, 10, 4.5);
  // The taller middle part is painted over the courses of the wings, so it stays smooth.
  wall(g, 122, 58, 56, 96, lighter(ink.sand, 0.3));
  // The mouldings stick out 5 beyond the outer walls: the left one starts at 79 where the wall
  // starts at 84. Their inner ends, at 123 and 177, just overlap the middle part, whose own
  // moulding then covers the joins.
  for (const [x, y, w] of [
    [79, 73, 44],
    [177, 73, 44],
    [117, 53, 66],
  ]) {
    box(g, x, y, w, 7, down(g, y, y + 7, ink.tan, ink.wood));
  }
  for (const [x, y, w, h] of [
    [132, 154, 36, 54],
    [94, 134, 18, 24],
    [188, 134, 18, 24],
  ]) {
    arch(g, x, y, w, h, true);
    // The gradient starts `h + w` above the foot, to allow for the curved head over the straight
    // sides. For the middle door that is 154 - 54 - 36 = 64. The fill and the stroke both use the
    // arch laid just before.
    fill(g, down(g, y - h - w, y, ink.navy, ink.blue));
    stroke(g, ink.turquoise, 2);
  }
  box(g, 133, 104, 34, 4, ink.gold);
}

function pathAndPool(g: Pen): void {
  const outline = "M126 154H174L236 400H64Z";
  marked(g, outline, down(g, 154, 400, ink.cream, ink.sand), () => {
    // The gap between joints is 4.3 at first and grows by 2.6 each time, so the paving looks flat
    // and receding. The boxes span the whole width and rely on the outline of the path to cut
    // them.
    for (const k of upTo(14)) box(g, 0, 158 + 1.3 * k * k + 3 * k, 300, 0.8, alpha(ink.wood, 0.35));
  });
  const pool = "M139 162H161L202 402H98Z";
  // The edge is stroked before the water is filled, so only its outer half, 2 wide, remains. The
  // outline ends at y 402 to keep its bottom edge out of sight.
  line(g, pool, ink.ivory, 4);
  marked(g, pool, down(g, 162, 400, ink.skyBlue, ink.azure, ink.cobalt), () => {
    shape(g, "M144 162H156L170 300H130Z", down(g, 162, 300, light(0.6), light(0)));
    swell(g, 170, 400, 70, light(0.22), 2);
  });
}

function flowerBeds(g: Pen): void {
  const next = seq(3);
  for (const i of upTo(90)) {
    const y = 170 + 220 * next();
    const side = next() < 0.5 ? -1 : 1;
    // `near` runs from 0.08 at the top of the beds to 0.96 at the bottom, and scales both the size
    // of the flowers and their distance from the middle.
    const near = (y - 150) / 250;
    // The part without `next` keeps flowers off the path. At y 390 they are at least 97 from the
    // middle, where the path is about 84 wide on each side.
    const x = 150 + side * (30 + 70 * near + 50 * next() * (0.4 + near));
    floret(g, x, y, 2.2 + 3.2 * near, cycle([ink.crimson, ink.amber, ink.pink], i), ink.primrose);
  }
}

function cypressAvenue(g: Pen): void {
  // From far to near, so that the larger trees cover the smaller ones behind them. The scale `s`
  // grows from 0.45 to 1.35.
  for (const t of steps(0, 1, 0.25)) {
    const y = 175 + 205 * t;
    const s = 0.45 + 0.9 * t;
    for (const side of [-1, 1]) {
      const x = 150 + side * (22 + 92 * t + 14 * s);
      footing(g, x + 4 * s, y, 12 * s, 3 * s);
      cypress(g, x, y, 9 * s, 72 * s, mix(ink.fir, ink.forest, 0.6));
    }
  }
}

/**
 * The beds leave a cross 40 wide, the channels fill 32 of it, and the pool hides their crossing.
 * This order matters, because the parts overlap.
 */
export function charbagh(g: Pen): void {
  wash(g, ink.sand);
  courses(g, 0, 0, 300, 400, 14, 7);
  fourBeds(g);
  channels(g);
  starPool(g);
  sheen(g, 0.6);
}

function fourBeds(g: Pen): void {
  for (const [x, y] of [
    [20, 20],
    [170, 20],
    [20, 220],
    [170, 220],
  ]) {
    line(g, `M${x} ${y}h110v160h-110Z`, ink.ivory, 4);
    // The gradient runs over the whole picture and not over one bed, so the four beds share a
    // single fall of light.
    box(g, x, y, 110, 160, lin(g, 0, 0, 300, 400, even(ink.lime, ink.grass, ink.green)));
    for (const row of upTo(4)) {
      for (const column of upTo(3)) {
        const cx = x + 22 + 33 * column;
        const cy = y + 24 + 38 * row;
        disc(g, cx + 3, cy + 4, 13, shadow(0.25));
        foliage(g, cx, cy, 12, (row + column) % 2 ? mix(ink.lime, ink.yellow, 0.15) : ink.forest);
      }
    }
    for (const k of upTo(10)) floret(g, x + 8 + 10.4 * k, y + 5.5, 3.6, ink.red, ink.primrose);
  }
}

function channels(g: Pen): void {
  // Both arms are painted in the wide dark colour before the narrow light one. Finishing one arm
  // first would draw the dark edge of the other across its water. The difference leaves banks 6
  // wide.
  for (const [width, col] of [
    [32, ink.blue],
    [20, ink.skyBlue],
  ] as const) {
    const water = radial(g, 150, 200, 220, lighter(col, 0.3), col, darker(col, 0.15));
    box(g, 0, 200 - width / 2, 300, width, water);
    box(g, 150 - width / 2, 0, width, 400, water);
  }
  around(g, 150, 200, 4, 0, () => {
    // The ripples start at 48, just outside the points of the pool at 44. The side arms leave the
    // picture at 150, so their last ripples aren't seen.
    for (const x of steps(48, 200, 13)) line(g, `M${x} -7q6 7 0 14`, light(0.5), 1);
  });
}

function starPool(g: Pen): void {
  star(g, 150, 200, 8, 44, 34, PI / 8);
  fill(g, ink.ivory);
  stroke(g, ink.tan, 1.2);
  // The same star, smaller by 10 at its points and 8 at its notches, leaves an even stone rim
  // around the water.
  star(g, 150, 200, 8, 34, 26, PI / 8);
  fill(g, radial(g, 150, 200, 34, ink.aqua, ink.azure, ink.cobalt));
  for (const r of [14, 21]) ring(g, 150, 200, r, light(0.5), 0.9);
  ball(g, 150, 200, 8, ink.ivory, 0.25);
}

export function orangegrove(g: Pen): void {
  backdrop(g, 170, ink.skyBlue, ink.ice);
  glow(g, 260, 90, 150, ink.ivory, 0.7);
  for (const [x, y, s] of [
    [70, 62, 1.1],
    [196, 40, 0.8],
    [278, 104, 0.7],
  ]) {
    cloud(
      g,
      [
        [x - 24 * s, y + 6 * s, 13 * s],
        [x + 25 * s, y + 5 * s, 15 * s],
        [x, y, 21 * s],
      ],
      ink.white,
      ink.paleBlue,
    );
  }
  hill(g, 146, mix(ink.sage, ink.skyBlue, 0.35), 9, 40, 1, 200);
  hill(g, 154, mix(ink.green, ink.sage, 0.5), 5, 26, 3.4, 200);
  ground(g, 160, mix(ink.lime, ink.grass, 0.3));
  tufts(g, 170, 400, 140, alpha(ink.forest, 0.45), 1);
  meadowFlowers(g);
  marked(g, "M140 160H160L220 400H80Z", down(g, 160, 400, ink.ivory, ink.sand), () => {
    swell(g, 170, 400, 60, alpha(ink.wood, 0.17), 2);
    // These repeat the spacing and the size of `orangeTree`: 52.5 and 8.5 more for each step.
    // Change them together, or the shadows will part from their trees. The outline of the path
    // trims what falls on the grass.
    for (const k of upTo(5)) {
      // the shadows of the trees on the right
      const y = 178 + 52.5 * k;
      const s = 12 + 8.5 * k;
      footing(g, 156 + 12 * k + s, y, 2 * s, 0.4 * s, 0.3);
    }
  });
  // `k` counts towards the viewer, so nearer trees are drawn over farther ones.
  for (const k of upTo(5)) {
    for (const side of [-1, 1]) orangeTree(g, k, side);
  }
  windfalls(g);
}

function meadowFlowers(g: Pen): void {
  const next = seq(12);
  // Flowers may land where the path will be, but the path is painted afterwards and covers them.
  for (const [x, y] of strew(next, 80, [0, 176, 300, 224])) {
    const r = 1.4 + (y - 160) / 90;
    floret(
      g,
      x,
      y,
      r,
      cycle([ink.white, ink.lemon, ink.blush, ink.white, ink.coral], 5 * next()),
      ink.gold,
    );
  }
}

function orangeTree(g: Pen, k: number, side: number): void {
  const y = 176 + 52.5 * k;
  const s = 12 + 8.5 * k;
  // The argument runs from 1 to 10 over the ten trees, so no two of them share one. The colour
  // takes the first number, so another call before it would also move all the fruit.
  const next = seq(2 * k + (side < 0 ? 1 : 2));
  // The distance from the middle grows with both the depth and the size of the tree: 33 at k = 0
  // and 144 at k = 4, just inside the edge of the picture.
  const x = 150 + side * (26 + 22.5 * k + 0.6 * s);
  footing(g, x, y, 1.2 * s, s / 5, 0.3);
  bush(g, x, y, s, toned(mix(ink.forest, ink.green, 0.2 * next()), k % 2 ? 0.08 : -0.06));
  for (const n of upTo(7)) {
    // The width is split into seven strips with one fruit in each, so they can't all bunch on one
    // side.
    const dx = (n + next()) / 7 - 0.5;
    // Steps of 0.4, wrapped at 1, put neighbouring fruits at different heights: the first three
    // start from 0, 0.4 and 0.8 before the random part is added.
    const dy = ((0.4 * n + 0.2 * next()) % 1) - 0.5;
    const fruitX = x + 1.8 * s * dx;
    const fruitY = y - 1.4 * s + 1.2 * s * dy;
    const r = 0.14 * s + 1;
    ball(g, fruitX, fruitY, r, mix(ink.orange, ink.amber, 0.4));
    petal(g, fruitX, fruitY - 0.8 * r, 1.2 * r, 0.35 * r, -0.5, ink.lime);
  }
}

/** Oranges on the ground, and others that have been gathered. */
function windfalls(g: Pen): void {
  const orange = mix(ink.orange, ink.amber, 0.4);
  for (const [x, y, r] of [
    [104, 342, 5],
    [196, 330, 4.6],
    [206, 376, 6],
    [122, 300, 3.6],
    [182, 282, 3],
  ]) {
    footing(g, x + 2, y + r, 1.5 * r, 0.5 * r, 0.4);
    ball(g, x, y, r, orange);
  }
  at(g, 132, 388, 1, 0, () => {
    footing(g, 4, 0, 34, 6, 0.45);
    // The heap is drawn before the basket, which hides its lower half. The two front oranges come
    // last, so they overlap the three behind.
    for (const [x, y] of [
      [-15, -29],
      [0, -33],
      [15, -29],
      [-8, -25],
      [8, -25],
    ]) {
      ball(g, x, y, 8, orange);
    }
    const outline = "M-27 -25Q0 -16 27 -25Q25 -8 20 0Q0 5 -20 0Q-25 -8 -27 -25Z";
    marked(g, outline, barrel(g, -27, 27, ink.tan), () => {
      for (const row of upTo(5)) {
        line(g, `M-27 ${-20 + 5.5 * row}q27 9 54 0`, alpha(ink.brown, 0.55), 1);
      }
      // The upright canes end at 0.8 of their starting x, following the sides, which taper from 27
      // to 20.
      for (const x of steps(-24, 24, 6)) rod(g, [x, -26, 0.8 * x, 4], alpha(ink.brown, 0.4), 1.2);
    });
    line(g, "M-27 -25Q0 -16 27 -25", ink.wood, 3);
  });
}

export function arbour(g: Pen): void {
  backdrop(g, 330, mix(ink.sage, ink.mint, 0.4), lighter(ink.sage, 0.45), ink.cream);
  glow(g, 130, 210, 130, ink.ivory, 0.9);
  glow(g, 300, 40, 190, ink.aqua, 0.7);
  glow(g, 0, 110, 150, ink.primrose, 0.6);
  gardenBehind(g);
  ground(g, 320, mix(ink.sage, ink.grass, 0.4));
  tufts(g, 326, 402, 90, alpha(ink.forest, 0.5), 1);
  marked(g, "M116 330H184L222 400H78Z", down(g, 330, 400, ink.cream, ink.sand), () =>
    swell(g, 334, 400, 30, alpha(ink.wood, 0.2), 2),
  );
  // The trellis stands behind the bench and the borders. The roses come at the very end, as they
  // climb over its front.
  trellis(g);
  bench(g);
  borders(g);
  climbingRoses(g);
}

/** Trees in the haze, with a hedge in front of them. */
function gardenBehind(g: Pen): void {
  const haze = lighter(mix(ink.sage, ink.mint, 0.3), 0.25);
  hill(g, 262, haze, 12, 40, 2);
  for (const [x, r] of [
    [16, 34],
    [74, 24],
    [120, 18],
    [182, 20],
    [232, 28],
    [290, 38],
  ]) {
    bush(
      g,
      x,
      318,
      r,
      toned(mix(ink.sage, ink.green, 0.35), 0.14 * sin(x)),
      mix(ink.wood, ink.sage, 0.4),
    );
  }
  for (const i of upTo(19)) {
    const x = 16.6 * i;
    const y = 312 + 2 * sin(3 * i);
    foliage(g, x, y, 13, toned(mix(ink.forest, ink.sage, 0.3), 0.08 * sin(5 * i)));
  }
}

/** Flowers along the edges of the lawn and around the foot of the trellis. */
function borders(g: Pen): void {
  const next = seq(14);
  // Keeps flowers out of a strip that widens downwards, from 74 on each side at y 330 to 109 at y
  // 400. This clears the bench, which reaches 54, and the path, which reaches 72 at the bottom.
  // Sorting by y then lets nearer flowers cover farther ones.
  const isTaken = (x: number, y: number) => Math.abs(x - 150) < 74 + 0.5 * (y - 330);
  const places = strew(next, 56, [0, 326, 300, 74], isTaken).sort((a, b) => a[1] - b[1]);
  for (const [x, y] of places) {
    const r = 2.6 + (y - 320) / 26;
    line(g, `M${x} ${y}v${2.2 * r}`, ink.forest, 1);
    petal(g, x, y + 2 * r, 1.8 * r, 0.4 * r, UP + 0.7, ink.green);
    floret(g, x, y, r, cycle([ink.violet, ink.white, ink.lemon, ink.lilac], 9 * next()), ink.amber);
  }
}

/** Two rails around the arch, with rungs between them. */
function trellis(g: Pen): void {
  const rungs = steps(172, 322, 15).map((y) => `M40 ${y}h20M240 ${y}h20`);
  const spokes = steps(0.12, 3.1, 0.15).map((turn) => {
    const dx = cos(turn);
    // Negative because y grows downwards and the spokes belong to the upper half of the circle.
    // They run from radius 90 to 110 around (150, 160), the same circles as the curves in `rails`.
    const dy = -sin(turn);
    return `M${150 + 90 * dx} ${160 + 90 * dy}L${150 + 110 * dx} ${160 + 110 * dy}`;
  });
  const rails = "M40 334V160a110 110 0 0 1 220 0V334M60 334V160a90 90 0 0 1 180 0V334";
  for (const x of [50, 250]) footing(g, x + 4, 334, 22, 4, 0.3);
  // The rungs are joined into one path, so the whole moss underlay is down before any white. It is
  // 1.6 wider and shows 0.8 on both sides as an edge. The rails come second and cover the ends of
  // the rungs.
  for (const [course, width] of [
    [[...rungs, ...spokes].join(""), 2.4],
    [rails, 4.6],
  ] as const) {
    line(g, course, alpha(ink.moss, 0.5), width + 1.6);
    line(g, course, ink.white, width);
  }
}

function bench(g: Pen): void {
  footing(g, 152, 334, 66, 6);
  line(g, "M108 262V326M192 262V326", ink.bark, 5);
  for (const x of steps(120, 180, 12)) rod(g, [x, 268, x, 300], ink.brown, 3.4);
  line(g, "M104 268Q150 254 196 268", ink.wood, 7);
  facet(g, [104, 298, 196, 298, 204, 308, 96, 308], ink.tan);
  box(g, 96, 307, 108, 5, ink.brown);
  // These x values are distances from the middle of the bench: 42 is the line of the legs, at 108
  // and 192.
  twice(g, 150, () => line(g, "M42 284Q52 282 52 292V334", ink.brown, 4.6));
}

function climbingRoses(g: Pen): void {
  const next = seq(61);
  const roses = upTo(70).map((i) => {
    // The first 40 roses follow the arch and the other 30 climb the posts, odd ones on the left
    // and even ones on the right, rising in steps of 5 from y 170 to about 320.
    if (i >= 40) return [(i % 2 ? 50 : 250) + 24 * next() - 12, 170 + 5 * (i - 40 + next())];
    // Angles from PI to 2 * PI have a negative sine, which is the upper half on the screen. The
    // distances of 90 to 110 match the two rails.
    const angle = PI + (PI * (i + next())) / 40;
    return [150 + (90 + 20 * next()) * cos(angle), 160 + (90 + 20 * next()) * sin(angle)];
  });
  // All the leaves are drawn before the first rose, so no leaf covers a flower.
  for (const [x, y] of roses) {
    const turn = 3 * next();
    leaf(g, x, y, 19, 4.6, turn, ink.forest);
    leaf(g, x, y, 16, 4, turn + 2.6, ink.green);
  }
  roses.forEach(([x, y], i) => {
    rose(g, x, y, 7.5, cycle([ink.crimson, ink.hotPink, lighter(ink.pink, 0.4)], i));
  });
}

export function columns(g: Pen): void {
  backdrop(g, 200, ink.skyBlue, ink.ice);
  for (const [x, r, top] of [
    [-4, 24, 140],
    [26, 17, 160],
    [4, 19, 172],
    [30, 14, 180],
    [304, 26, 136],
    [274, 18, 162],
    [298, 20, 170],
    [270, 13, 181],
  ]) {
    foliage(g, x, top, r, toned(ink.moss, 0.12 * sin(x)));
  }
  ground(g, 190, ink.grass);
  tufts(g, 196, 400, 120, alpha(ink.forest, 0.5), 1);
  // `hall` and `pillars` are functions because they are drawn twice, once upright and once in the
  // water. A change to either shows up in both.
  function hall(): void {
    wall(g, 40, 80, 220, 110, ink.cream);
    courses(g, 40, 80, 220, 110, 14, 6);
    box(g, 40, 80, 220, 40, down(g, 80, 120, alpha(ink.brown, 0.5), alpha(ink.brown, 0)));
    box(g, 34, 60, 232, 20, down(g, 60, 80, ink.bark, ink.wood));
    for (const x of steps(42, 258, 12)) rhombus(g, x, 71, 4, 5, ink.tan);
  }
  function pillars(): void {
    for (const x of steps(45, 255, 42)) {
      // The outline goes down the right side and back up the left, from the broad head at y 80 to
      // the foot at 190, where the wall ends. The shaft widens from 6 to 8 on the way.
      shape(
        g,
        `M${x - 9} 80h18l-3 7l-3 8l1 87l3 3v5h-14v-5l3 -3l1 -87l-3 -8Z`,
        barrel(g, x - 6, x + 6, ink.wood, 0.45),
      );
      line(g, `M${x - 5} 87h10M${x - 3} 95h6M${x - 4} 181h8`, ink.gold, 1.2);
    }
  }
  hall();
  arch(g, 120, 190, 60, 48, true);
  fill(g, down(g, 97, 190, ink.navy, ink.blue));
  stroke(g, ink.turquoise, 3);
  pillars();
  facet(g, [18, 52, 282, 52, 274, 61, 26, 61], down(g, 52, 61, ink.wood, ink.brown));
  box(g, 32, 189, 236, 6, ink.linen);
  // The pool must be the last outline laid before `clipped`, which is given none of its own. It
  // runs on to y 404, so its lower border stays out of the picture.
  poly(g, [40, 200, 260, 200, 280, 404, 20, 404]);
  stroke(g, ink.ivory, 6);
  clipped(g, () => {
    reflection(g, 200, 0.4, down(g, 200, 400, ink.skyBlue, ink.azure, ink.cobalt), () => {
      hall();
      pillars();
    });
    swell(g, 206, 400, 50, light(0.14), 2);
    ripples(g, 210, 396, 20, alpha(ink.white, 0.6), 9);
  });
  for (const k of upTo(5)) {
    for (const side of [-1, 1]) {
      cypress(
        g,
        150 + side * (126 + 4 * k),
        206 + 47 * k,
        7 + 1.6 * k,
        54 + 11 * k,
        toned(ink.forest, k % 2 ? -0.05 : -0.25),
      );
    }
  }
}
