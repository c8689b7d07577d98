// biome-ignore format: a long list of imports
import {
  across, alpha, around, at, backdrop, ball, barrel, box, clipped, cos, cypress, darker, disc,
  down, even, facet, fill, floret, foliage, footing, glow, hill, leaf, light, lighter, lin, line,
  marked, mix, oval, type Pen, PI, petal, radial, rod, rounded, seq, shadow, shape, sin, spiral,
  star, steps, swell, TAU, toned, twice, UP, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * Inside `at` the fruit is a ball of radius 1 around the origin, so those numbers are fractions of
 * `s`. The footing is drawn outside that scaling and must multiply by `s` itself: with y 220 and s
 * 54 it sits at 220 + 51.3 = 271.3.
 */
function pom(g: Pen, x: number, y: number, s: number): void {
  footing(g, x + 0.2 * s, y + 0.95 * s, 1.1 * s, 0.22 * s, 0.5);
  at(g, x, y, s, 0, () => {
    // The crown goes first so that the ball hides its base. Its lowest points are about 0.9 from
    // the centre, inside the radius of 1, while its tips reach 1.28.
    facet(
      g,
      [-0.28, -0.86, -0.36, -1.2, -0.12, -1.02, 0, -1.28, 0.12, -1.02, 0.36, -1.2, 0.28, -0.86],
      barrel(g, -0.36, 0.36, ink.crimson),
    );
    ball(g, 0, 0, 1, ink.crimson, 0.5);
    // No outline is passed here, so the clip depends on the ball drawn just before. Drawing
    // another shape in between would change what it cuts to.
    clipped(g, () => {
      glow(g, 0.3, -0.6, 0.8, ink.orange, 0.4);
      for (const bow of [-1.2, -0.5, 0.5, 1.2]) {
        // The control point swings out six times as far as the end at the bottom. For a bow of 1.2
        // the curve passes x = 0.82 at half height, and for 0.5 it passes 0.34, which makes the
        // ribs look wrapped around a ball.
        line(g, `M${0.14 * bow} -.94Q${1.2 * bow} 0 ${0.2 * bow} 1`, alpha(ink.maroon, 0.14), 0.07);
      }
    });
    oval(g, -0.4, -0.35, 0.22, 0.12, -0.6, alpha(ink.white, 0.28));
  });
}

export function pomegranate(g: Pen): void {
  wash(g, radial(g, 70, 90, 300, ink.slate, darker(ink.slate, 0.55)));
  for (const row of upTo(6)) {
    // Odd rows start 23 further right, half the pitch of 46, so the stars are staggered.
    for (const x of steps(23 * (row % 2), 320, 46)) {
      star(g, x, 20 + 46 * row, 4, 16, 5.5, 0);
      // `star` takes no colour and only lays the outline that this fill paints. Dividing by 330
      // keeps the share of gold below 1, as x ends at 320.
      fill(g, alpha(mix(ink.skyBlue, ink.gold, x / 330), 0.4));
    }
  }
  // This second wash starts at y 230 and must follow the stars, because it hides the last row of
  // them, centred on y 250.
  wash(g, lin(g, 0, 230, 200, 440, even(ink.azure, ink.blue, ink.cobalt)), 230);
  // The gaps between the level lines grow from 44 to 58, and the slanting lines spread from 60
  // apart at y 230 to about 107 at y 400, so the floor seems to come forward.
  line(
    g,
    "M0 262H300M0 306H300M0 364H300M60 230L-10 400M120 230L96 400M180 230L204 400M240 230L310 400",
    light(0.3),
    1.4,
  );
  // The whole fruits come before the broken one, which stands in front and overlaps the first of
  // them.
  pom(g, 80, 220, 54);
  pom(g, 232, 238, 40);
  brokenOpen(g);
  for (const [x, y] of [
    [56, 350],
    [72, 368],
    [246, 344],
    [258, 370],
  ]) {
    footing(g, x + 2, y + 4, 8, 3);
    // `x` also serves as the turn in radians, which gives the four loose seeds different angles
    // without another column in the list.
    at(g, x, y, 1.3, 0, () => seed(g, 0, 0, x, ink.crimson));
  }
}

function brokenOpen(g: Pen): void {
  const next = seq(29);
  footing(g, 164, 366, 80, 14, 0.5);
  shape(g, "M88 314C88 392 224 392 224 314Z", rounded(g, 156, 330, 66, ink.ruby, 0.4));
  // Three ovals, each smaller than the one before, leave rims: 68 to 63 is a dark skin 5 wide, and
  // 63 to 56 is a cream layer 7 wide.
  oval(g, 156, 314, 68, 46, 0, darker(ink.ruby, 0.15));
  oval(g, 156, 314, 63, 41, 0, ink.cream);
  oval(g, 156, 314, 56, 35, 0, ink.rose);
  for (const k of upTo(120)) {
    // A turn of 2.4 radians is close to the golden angle, so successive seeds don't line up in
    // spokes. The random part only loosens the pattern.
    const angle = 2.4 * k + 0.2 * next();
    // The square root spreads the seeds evenly over the area instead of crowding the middle. Seed
    // 30 of 120 has a reach of about 0.5, or 27 across and 16.5 down, and the greatest reach stays
    // within the rose oval of 56 by 35.
    const reach = Math.sqrt((k + next()) / 120);
    const x = 156 + 54 * reach * cos(angle);
    const y = 314 + 33 * reach * sin(angle);
    seed(g, x, y, angle, k % 4 ? ink.ruby : ink.red);
  }
  // The skins between the chambers are drawn after the seeds, so that they divide them.
  line(
    g,
    "M156 314q-16 -12 -36 -30M156 314q10 -18 26 -34M156 314q30 2 58 10M156 314q4 18 -2 38M156 314q-30 4 -56 14",
    ink.cream,
    2.6,
  );
}

/**
 * The highlight is offset by a fixed amount and ignores `turn`, so the light comes from the upper
 * left on seeds at any angle.
 */
function seed(g: Pen, x: number, y: number, turn: number, col: string): void {
  oval(g, x, y, 4.2, 3.2, turn, rounded(g, x, y, 4, col));
  disc(g, x - 1.2, y - 1.2, 0.8, light(0.7));
}

export function watermelon(g: Pen): void {
  wash(g, lin(g, 0, 0, 300, 400, even(lighter(ink.lemon), ink.yellow, ink.amber)));
  // One loop lays both directions of the check. Where two translucent bands cross, the light adds
  // up and makes the paler squares. Upright bands past x 300 simply fall outside the picture.
  for (const along of steps(8, 400, 44)) {
    box(g, along, 0, 20, 400, light(0.2));
    box(g, 0, along, 300, 20, light(0.2));
  }
  plate(g);
  slices(g);
}

function plate(g: Pen): void {
  oval(g, 155, 208, 137, 151, 0, alpha(ink.rust, 0.25));
  oval(g, 150, 200, 136, 150, 0, rounded(g, 150, 200, 170, ink.white, 0.16));
  // The end stops just short of a full turn, because a mark at TAU would fall on the one at 0 and
  // darken it. That gives 48 marks, just outside the well of 112 by 126 that is drawn next.
  for (const turn of steps(0, TAU - 0.05, TAU / 48)) {
    petal(g, 150 + 115 * cos(turn), 200 + 129 * sin(turn), 17, 3.4, turn, alpha(ink.greyBlue, 0.3));
  }
  oval(g, 150, 200, 112, 126, 0, lin(g, 60, 90, 240, 310, even(ink.silver, ink.mist, ink.snow)));
}

function slices(g: Pen): void {
  for (const [x, y, turn] of [
    [150, 104, 0],
    [104, 226, 0.9],
    [196, 226, -0.9],
  ]) {
    // A half disc with its flat edge on y = 0 and its curve towards positive y. The radii 58, 52
    // and 47 nest into a green rind 6 wide, a pale layer of 5 and the red flesh.
    const half = (r: number) => `M${-r} 0A${r} ${r} 0 0 0 ${r} 0Z`;
    // The offset is added before the turn, so the shadows of all three slices fall the same way,
    // however the slices are turned.
    at(g, x + 3, y + 5, 1.15, turn, () => shape(g, half(58), shadow(0.2)));
    at(g, x, y, 1.15, turn, () => {
      // The rind marks run from radius 50 to 59. The outline ends at 58, and the pale half disc
      // drawn next covers them up to 52.
      marked(g, half(58), ink.forest, () =>
        around(g, 0, 0, 22, 0, () => box(g, 50, -2.5, 9, 5, ink.green)),
      );
      shape(g, half(52), lighter(ink.lime, 0.55));
      marked(
        g,
        half(47),
        radial(g, 0, 0, 47, ink.red, mix(ink.red, ink.hotPink, 0.3), ink.coral),
        () => {
          // `i % 3` starts the streaks at 10, 19 or 28 from the centre, so they don't form a ring.
          around(g, 0, 0, 30, 0, (i) => petal(g, 10 + 9 * (i % 3), 0, 18, 0.7, 0, light(0.2)));
          box(g, -47, 0, 94, 2.5, light(0.25));
        },
      );
      for (const i of upTo(7)) {
        // Seven seeds run from 0.36 to 2.78 radians, which leaves the same margin at both ends of
        // the half circle. Their reach alternates between 35 and 25, and the added PI turns them
        // back towards the centre.
        const angle = 0.36 + 0.403 * i;
        const reach = i % 2 ? 25 : 35;
        petal(g, reach * cos(angle), reach * sin(angle), 8, 2.3, angle + PI, ink.black);
      }
    });
  }
}

/** A wooden table from `top` down, with its grain. */
function table(g: Pen, top: number): void {
  wash(g, lin(g, 0, top, 120, 440, even(lighter(ink.wood, 0.1), ink.brown)), top);
  swell(g, top + 6, 400, 50, alpha(ink.bark, 0.25), 1);
  box(g, 0, top, 300, 2, light(0.25));
}

/**
 * Painted from back to front: the oranges cover the inner ends of the leaves, and the bowl then
 * covers the lower parts of the front oranges, which reach down to about y 278 while its rim is
 * near 250.
 */
export function oranges(g: Pen): void {
  backdrop(g, 300, ink.ivory, ink.cream, ink.sand);
  wash(g, across(g, 0, 300, light(0.3), alpha(ink.tan, 0.35)));
  table(g, 300);
  for (const [x, y, turn] of [
    [104, 168, -2.45],
    [160, 130, -1.25],
    [200, 176, -0.6],
  ]) {
    leaf(g, x, y, 88, 19, turn, ink.forest);
  }
  heapOfOranges(g);
  blueBowl(g);
}

function heapOfOranges(g: Pen): void {
  // The order is the stacking order, as later oranges cover earlier ones. The index also picks the
  // peel colour and the place of the stalk, so moving an entry changes its look too.
  [
    [150, 138],
    [118, 186],
    [182, 184],
    [72, 230],
    [228, 230],
    [150, 214],
    [118, 242],
    [184, 244],
  ].forEach(([x, y], i) => {
    const peel = i % 2 ? mix(ink.orange, ink.amber, 0.55) : ink.orange;
    disc(
      g,
      x,
      y,
      34,
      radial(g, x - 12, y - 14, 54, lighter(peel, 0.3), peel, mix(peel, ink.rust, 0.8)),
    );
    for (const [poreX, poreY] of spiral(x, y, 32, 70)) {
      disc(g, poreX, poreY, 0.6, alpha(ink.rust, 0.25));
    }
    glow(g, x - 13, y - 15, 14, ink.white, 0.7);
    // The sine moves the stalk up to 17 sideways. With the fixed 18 upwards it is at most about 25
    // from the centre, well inside the radius of 34.
    star(g, x + 17 * sin(2 * i + 0.6), y - 18, 5, 3.6, 1.5, i);
    fill(g, ink.moss);
  });
}

function blueBowl(g: Pen): void {
  footing(g, 162, 338, 110, 14, 0.45);
  shape(g, "M120 316H180L190 336Q150 344 110 336Z", barrel(g, 110, 190, ink.navy));
  const outline = "M30 250Q150 266 270 250C262 304 212 326 150 326S38 304 30 250Z";
  marked(g, outline, barrel(g, 30, 270, ink.cobalt, 0.45), () => {
    line(g, "M30 264Q150 282 270 264M60 300Q150 330 240 300", alpha(ink.skyBlue, 0.7), 1.4);
  });
  // The rim follows the top edge of the outline and is drawn last, over the join between bowl and
  // fruit.
  line(g, "M30 250Q150 266 270 250", ink.navy, 7);
  for (const i of steps(-3, 3, 1)) {
    // The square term bends the row of stars with the bowl: the middle one is at y 293 and the
    // outer ones, at i = 3 and -3, are 9.9 higher.
    star(g, 150 + 29 * i, 293 - 1.1 * i * i, 6, 8, 3.8, UP);
    fill(g, ink.white);
  }
}

/**
 * Only the right half of a leaf, with its tip at y = -1 and no negative x. `vineLeaves` mirrors
 * it, so both ends must stay on x = 0 or the halves would not meet.
 */
const VINE_LEAF =
  "M0 .5C.2 .9 .5 .95 .62 .82L.56 .66L.7 .6L.56 .26L.82 .14L.8 0L.98 -.32L.68 -.4L.6 -.52L.3 -.36L.34 -.68L.2 -.72L0 -1Z";

export function grapes(g: Pen): void {
  backdrop(g, 400, ink.azure, ink.skyBlue, ink.paleBlue, ink.skyBlue, ink.ice, ink.primrose);
  wash(g, across(g, 0, 300, alpha(ink.ivory, 0.45), alpha(ink.ivory, 0), alpha(ink.lilac, 0.4)));
  vineyard(g);
  const vine = "M-10 62C40 30 90 78 150 56S250 34 310 66";
  const bunches = [
    [70, 110, ink.purple],
    [175, 100, ink.lime],
    [250, 120, ink.plum],
  ] as const;
  // The stalks go before the vine, which hides their upper ends.
  for (const [x, top] of bunches) line(g, `M${x - 4} 52Q${x + 8} 76 ${x} ${top}`, ink.brown, 4.5);
  line(g, vine, ink.brown, 14);
  // A pale line shifted up and a thin dark one shifted down make the flat brown stroke look round.
  at(g, 0, -2.5, 1, 0, () => line(g, vine, ink.wood, 4));
  at(g, 0, 3, 1, 0, () => line(g, vine, ink.bark, 1.2));
  for (const [x, top, col] of bunches) {
    // Rows are drawn from the bottom up, so that the upper grapes overlap the ones beneath.
    for (const row of upTo(8).reverse()) {
      // From the top the rows hold 6, 6, 5, 4, 4, 3, 2 and 2 grapes. The minimum of 1 would only
      // count from row index 9 on.
      const wide = Math.max(1, 6 - Math.floor(0.7 * row));
      for (const j of upTo(wide)) {
        // Subtracting half of `wide - 1` centres the row on x: six grapes run from -47.5 to 47.5.
        // A pitch of 19 is less than their width of 22, so they overlap, and the sines shift them
        // slightly off the grid.
        const gx = x + 19 * (j - (wide - 1) / 2) + 2 * sin(3 * row + j);
        const gy = top + 19 * row + 2.5 * sin(2 * j + row + x);
        ball(g, gx, gy, 11, toned(col, (row + j) % 2 ? -0.1 : 0.1), 0.42);
        oval(g, gx - 3.6, gy - 4.2, 2.4, 1.5, -0.7, alpha(ink.white, 0.75));
      }
    }
  }
  vineLeaves(g);
}

/** Hills far below the grapes, with rows of vines leading up to a farm. */
function vineyard(g: Pen): void {
  glow(g, 40, 268, 120, ink.primrose, 0.7);
  hill(g, 286, mix(ink.sage, ink.skyBlue, 0.45), 9, 44, 0.4);
  hill(g, 302, mix(ink.sage, ink.grass, 0.4), 8, 36, 2.6);
  farm(g);
  const soil = mix(ink.sand, ink.grass, 0.35);
  const field = "M0 334Q90 312 170 314T300 330V400H0Z";
  marked(g, field, down(g, 312, 400, lighter(soil, 0.2), soil), () => {
    for (const i of steps(-9, 9, 1)) {
      // The rows are 9 apart at the top of the field and 44 apart at its foot, so they seem to
      // meet in the distance near x = 190.
      const foot = 190 + 44 * i;
      const row = [190 + 9 * i - 2, 306, 190 + 9 * i + 3, 306, foot + 25, 404, foot - 4, 404];
      facet(g, row, down(g, 310, 400, mix(ink.grass, ink.sage, 0.3), i % 2 ? ink.green : ink.moss));
      for (const k of upTo(7)) {
        // The power packs the plants closer together far away. The first gets t = 0.02, at y 312
        // with size 2.2, and the last 0.89, at y 391 with size 10.9. Going from far to near lets
        // the closer plants cover the others.
        const t = ((k + 0.5) / 7) ** 1.5;
        const x = 190 + 9 * i + (foot + 10 - 190 - 9 * i) * t;
        foliage(
          g,
          x,
          310 + 90 * t,
          2 + 10 * t,
          toned(i % 2 ? ink.green : ink.moss, 0.16 * (1 - t)),
        );
      }
    }
  });
}

function farm(g: Pen): void {
  for (const [x, y, h] of [
    [232, 314, 26],
    [240, 316, 32],
    [278, 318, 24],
  ]) {
    cypress(g, x, y, 0.13 * h, h, ink.forest);
  }
  wall(g, 246, 300, 26, 18, ink.cream);
  // The roof reaches 3 past the wall on both sides. The trees were drawn earlier, so they stand
  // behind the house.
  facet(g, [243, 300, 250, 292, 268, 292, 275, 300], ink.terracotta);
  for (const x of [250, 258, 266]) box(g, x, 305, 3, 5, ink.brown);
}

function vineLeaves(g: Pen): void {
  [
    [30, 70, 34, 0.3],
    [130, 40, 40, -0.2],
    [230, 66, 36, 0.4],
    [280, 30, 30, 0],
    [80, 30, 28, 0.6],
  ].forEach(([x, y, r, turn], i) => {
    const green = mix(ink.olive, ink.grass, 0.15 * (i % 3));
    at(g, x, y, r, turn, () =>
      twice(g, 0, (side) => {
        shape(g, VINE_LEAF, rounded(g, 0.3, 0, 1, toned(green, -0.08 * side), 0.25));
        line(
          g,
          "M0 .5V-.9M0 .36L.86 -.28M0 .4L.54 .76M0 -.1L.22 -.5M.36 .1L.54 -.34M.36 .1L.72 .08",
          lighter(ink.lime, 0.2),
          0.03,
        );
      }),
    );
  });
}

/**
 * Centred on the origin, 36 to each side, with a dip at the top where the stalk goes in.
 */
const APPLE =
  "M0 -24C12 -37 36 -30 36 -4C36 20 20 36 9 34Q0 31 -9 34C-20 36 -36 20 -36 -4C-36 -30 -12 -37 0 -24Z";

export function apples(g: Pen): void {
  wash(g, lin(g, 0, 0, 300, 400, even(ink.ivory, ink.linen, ink.sand)));
  printedWall(g);
  checkedCloth(g);
  footing(g, 160, 358, 130, 18);
  // The dark oval is the mouth of the basket, so it comes before the apples. The basket comes
  // after them and hides the bottoms of the lowest ones.
  oval(g, 150, 234, 118, 16, 0, ink.bark);
  heapOfApples(g);
  basket(g);
}

/** Wallpaper with blossoms on its dark stripes and leaves on its light ones. */
function printedWall(g: Pen): void {
  steps(0, 300, 40).forEach((y, row) => {
    box(g, 0, y, 300, 20, alpha(ink.tan, 0.24));
    for (const i of upTo(9)) {
      const x = 36 * i + 11 * row - 6;
      floret(g, x, y + 10, 6.4, lighter(ink.blush, 0.3), ink.gold);
      for (const turn of [0.5, 2.6]) {
        petal(g, x + 18, y + 30, 12, 3, turn + PI * (i % 2), alpha(ink.sage, 0.75));
      }
      disc(g, x + 18, y + 30, 2, alpha(ink.coral, 0.7));
    }
  });
  wash(g, radial(g, 70, 40, 380, light(0.4), light(0), shadow(0.25)));
}

/** A red and white checked cloth, in perspective. */
function checkedCloth(g: Pen): void {
  const top = 312; // its far edge
  const away = 180; // how far above that edge its lines would meet
  wash(g, down(g, top, 400, ink.linen, ink.white), top);
  // The rows get deeper towards the viewer: 12, 15, 19, 24 and 30. The last one ends at 412, below
  // the picture, so no gap shows.
  const rows = [0, 12, 27, 46, 70, 100].map((deep) => top + deep);
  // Dropping the first edge pairs `foot` with `rows[row]`, the top of the same band. The odd
  // bands, 324 to 339 and 358 to 382, are red.
  rows.slice(1).forEach((foot, row) => {
    if (row % 2) box(g, 0, rows[row], 300, foot - rows[row], alpha(ink.red, 0.4));
  });
  for (const i of steps(-7, 6, 1)) {
    const edge = (n: number, y: number) => 150 + 30 * n * ((y - top + away) / away);
    if (i % 2 === 0) {
      facet(
        g,
        [edge(i, top), top, edge(i + 1, top), top, edge(i + 1, 400), 400, edge(i, 400), 400],
        alpha(ink.red, 0.4),
      );
    }
  }
  box(g, 0, top, 300, 8, down(g, top, top + 8, shadow(0.2), shadow(0)));
}

function heapOfApples(g: Pen): void {
  const heap = [
    [148, 128, ink.red],
    [112, 172, ink.green],
    [188, 170, ink.crimson],
    [78, 218, ink.red],
    [222, 218, ink.red],
    [150, 220, ink.lime],
  ] as const;
  heap.forEach(([x, y, col], i) => {
    // Apples lean outwards from the middle of the heap: -0.3 radians at x 78 and 0.3 at x 222.
    at(g, x, y, 1.05, (x - 150) / 240, () => {
      marked(g, APPLE, rounded(g, 0, 0, 36, col, 0.45), () => {
        glow(g, 16, -18, 28, ink.yellow, 0.4);
        for (const k of steps(-4, 4, 1)) {
          line(g, `M${k} -23Q${9 * k} -22 ${8 * k} 14`, alpha(ink.primrose, 0.13), 1.2);
        }
        line(g, "M-9 -22Q0 -16 9 -22", shadow(0.35), 1.8);
      });
      oval(g, -19, -12, 4.5, 9, 0.5, light(0.45));
      // The stalk and leaf rise above the outline, so they are drawn after `marked` and not inside
      // it.
      line(g, "M0 -20Q-1 -32 4 -40", ink.bark, 2.8);
      leaf(g, 1.5, -33, 25, 6.2, i % 2 ? -2.7 : -0.4, ink.forest);
    });
  });
}

function basket(g: Pen): void {
  const outline = "M32 238H268Q262 310 236 356H64Q38 310 32 238Z";
  marked(g, outline, ink.bark, () => {
    for (const row of upTo(8)) {
      for (const i of upTo(14)) {
        // Reeds narrow from 18 in the top row to 14.5 in the bottom one, to follow the sloping
        // sides.
        const wide = 18 - 0.5 * row;
        const y = 251 + 13.4 * row;
        const reed = (row + i) % 2 ? ink.tan : ink.wood;
        oval(
          g,
          150 + wide * (i - 6.75 + (row % 2) / 2),
          y,
          0.56 * wide,
          6.6,
          0,
          down(g, y - 7, y + 7, lighter(reed), reed, darker(reed)),
        );
      }
    }
    wash(g, across(g, 32, 268, shadow(0.2), shadow(0), shadow(0.05), shadow(0.45)));
  });
  for (const [left, right, y] of [
    [32, 268, 238],
    [66, 234, 355],
  ]) {
    rod(g, [left, y, right, y], ink.brown, 13);
    // The stitches lean 7 to the right, so they stop 6 before the end of the rod.
    for (const x of steps(left, right - 6, 9)) line(g, `M${x} ${y + 5}q1 -8 7 -10`, ink.wood, 2.4);
  }
}
