// biome-ignore format: a long list of imports
import {
  alpha, arch, at, backdrop, barrel, box, casement, courses, crestAt, cycle, cypress, darker,
  disc, down, even, facet, fill, flyer, foliage, footing, glow, hill, leaf, light, lighter, lin,
  line, marked, mix, oval, type Pen, PI, petal, radial, rhombus, ridge, ripples, rod, rounded,
  seq, shadow, shape, sheen, sin, steps, strew, stroke, sun, swell, toned, tufts, upTo, wall,
  wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * Later paint covers earlier paint, so the calls run from far to near. The houses hide the lower
 * slopes, and the mist goes on last to lie over the trees; its lower patch ends near y = 116,
 * above the highest roofs at about 139.
 */
export function masuleh(g: Pen): void {
  backdrop(g, 160, ink.paleBlue, ink.snow);
  woodedHills(g);
  steppedHouses(g);
  sheen(g);
  mist(g);
}

function woodedHills(g: Pen): void {
  [
    [70, 16, 50, 0.6],
    [120, 10, 40, 2],
  ].forEach(([y0, amp, len, ph], i) => {
    const green = i ? ink.forest : mix(ink.green, ink.sage, 0.5);
    hill(g, y0, green, amp, len, ph);
    for (const k of upTo(60)) {
      // Multiplying by 0.618 and keeping the fraction spreads the trees over the width without
      // clumps and without random numbers: k = 1, 2 and 3 give x of about 188, 72 and 260.
      const x = 304 * ((0.618 * k) % 1);
      foliage(
        g,
        x,
        crestAt(x, y0, amp, len, ph) + 3 + 0.85 * k,
        10 + 2 * i,
        toned(green, 0.08 * sin(k)),
        0.22,
      );
    }
  });
}

/** The roofs of each row are the street for the row above. */
function steppedHouses(g: Pen): void {
  const next = seq(8);
  for (const row of upTo(7)) {
    for (const column of steps(-1, 6, 1)) {
      // Odd rows shift by 24 so that the joints between houses don't line up. Column 0 then starts
      // at x = 8, and column -1, which runs from -44 to 10 with its side strip, is needed to close
      // the left edge.
      const x = 52 * column + 24 * (row % 2) - 16;
      // Rows are 36 apart but walls are 44 high, so the next row, painted later, covers the foot
      // of this one. The rounding has a second use: roofStreet takes y as an index into the coat
      // colours, so it must stay whole.
      const y = 152 + 36 * row + Math.round(5 * sin(x / 48 + 0.9 * row)); // the hillside is uneven
      const isDark = next() < 0.5;
      house(g, x, y, row, column, isDark);
      roofStreet(g, x, y, 5 * row + 3 * column);
    }
  }
}

function house(g: Pen, x: number, y: number, row: number, column: number, isDark: boolean): void {
  const ochres = [mix(ink.ochre, ink.yellow, 0.3), ink.straw, ink.ochre];
  const haze = 0.15 - 0.04 * row;
  // Fills the gap between houses, since a wall is 46 wide but columns are 52 apart. The strip runs
  // from 44 to 54; this wall and the next one each cover 2 units of it, so it has to be painted
  // before the wall.
  box(g, x + 44, y, 10, 44, ink.fir);
  wall(g, x, y, 46, 44, toned(cycle(ochres, row + column), haze + 0.1 * sin(7 * row + 3 * column)));
  for (const beam of steps(2, 42, 8)) box(g, x + beam, y + 1, 2, 2.4, ink.bark);
  for (const k of upTo(3)) {
    const glass = k === 1 && isDark ? ink.charcoal : ink.teal;
    casement(g, x + 6 + 14 * k, y + 9, 8, 14, glass, ink.brown);
  }
  if ((row + 2 * column) % 5 === 0) foliage(g, x + 50, y + 12, 8, ink.forest);
  else for (const k of upTo(4)) leaf(g, x + 49, y + 8 * k, 9, 3, k % 2 ? 0.6 : 2.5, ink.forest);
}

/** A roof with something on it: pots of geraniums, a carpet hung out to air, or a neighbour. */
function roofStreet(g: Pen, x: number, y: number, which: number): void {
  const slab = toned(ink.linen, 0.12 * sin(2 * which));
  box(
    g,
    x - 3,
    y - 8,
    52.4,
    7,
    down(g, y - 8, y - 1, lighter(slab, 0.4), slab, darker(slab, 0.15)),
  );
  box(g, x - 3, y - 2, 52.4, 3.4, ink.bark);
  // The index wraps round the seven entries. One column to the right adds 3 and one row down adds
  // 5, so the pattern shifts from row to row: columns 0 to 3 of the top row give pots, pot, pot
  // and carpet.
  const kind = cycle(["pots", "bare", "carpet", "pot", "neighbour", "carpet", "pot"], which);
  if (kind === "pot" || kind === "pots") geranium(g, x + 9, y - 8);
  if (kind === "pots") geranium(g, x + 18, y - 7);
  if (kind === "carpet") hungCarpet(g, x + 27, y - 5, cycle([ink.crimson, ink.teal, ink.plum], x));
  if (kind === "neighbour") neighbour(g, x + 30, y - 4, cycle([ink.red, ink.cobalt, ink.plum], y));
}

function geranium(g: Pen, x: number, y: number): void {
  facet(g, [x - 3, y, x + 3, y, x + 2, y + 4.6, x - 2, y + 4.6], ink.terracotta);
  foliage(g, x, y - 2.4, 3.8, ink.forest);
  for (const [dx, dy] of [
    [-2.4, -2],
    [2.3, -2.6],
    [0, -5],
    [0.4, -1],
  ]) {
    disc(g, x + dx, y + dy, 1.3, ink.red);
  }
}

function hungCarpet(g: Pen, x: number, y: number, col: string): void {
  box(g, x + 1, y + 2, 13, 12, shadow(0.25));
  box(g, x, y, 13, 12, down(g, y, y + 12, lighter(col, 0.2), col));
  line(g, `M${x + 1.4} ${y + 2}h10.2v8h-10.2Z`, ink.straw, 0.8);
  rhombus(g, x + 6.5, y + 6, 3.6, 2.8, ink.straw);
  rhombus(g, x + 6.5, y + 6, 1.6, 1.2, col);
}

function neighbour(g: Pen, x: number, y: number, coat: string): void {
  footing(g, x + 1, y + 1, 6, 1.4);
  shape(g, `M${x - 4.6} ${y + 1}q.6 -10 4.6 -11q4 1 4.6 11Z`, barrel(g, x - 5, x + 5, coat));
  disc(g, x, y - 11.4, 2.4, ink.peach);
  shape(g, `M${x - 2.8} ${y - 9}q-1.2 -6 2.8 -6t2.8 6q-.4 -3.6 -2.8 -3.6t-2.8 3.6Z`, ink.ivory);
}

function mist(g: Pen): void {
  for (const [x, y] of [
    [80, 60],
    [220, 90],
  ]) {
    // The transform moves the origin to the patch and flattens a circle of radius 100 to 26 above
    // and below it. restore has to come before the next pass, or the second patch would be moved
    // and flattened twice.
    g.save();
    g.transform(1, 0, 0, 0.26, x, y);
    disc(g, 0, 0, 100, radial(g, 0, 0, 100, light(0.85), light(0.6), light(0)));
    g.restore();
  }
}

export function kandovan(g: Pen): void {
  backdrop(g, 340, ink.skyBlue, ink.ice, ink.cream);
  glow(g, 10, 50, 170, ink.ivory, 0.6);
  hill(g, 232, mix(ink.mauve, ink.tan, 0.55), 18, 40, 5);
  hill(g, 268, mix(ink.olive, ink.sand, 0.6), 10, 34, 1.6);
  for (const i of upTo(11)) {
    cypress(
      g,
      14 + 27 * i + 7 * sin(4 * i),
      296 + 5 * sin(3 * i),
      5,
      34 + 8 * sin(5 * i),
      ink.moss,
    );
  }
  hill(g, 330, ink.tan, 6, 40, 0.5);
  swell(g, 340, 400, 30, light(0.18), 1);
  const rocks = [
    mix(ink.tan, ink.wood, 0.5),
    ink.tan,
    mix(ink.mauve, ink.tan, 0.55),
    ink.sand,
    mix(ink.tan, ink.terracotta, 0.35),
    ink.wood,
  ];
  [
    [50, 330, 50, 160],
    [140, 340, 64, 210],
    [240, 330, 54, 180],
    [95, 380, 40, 110],
    [200, 385, 46, 120],
    [280, 390, 30, 90],
  ].forEach(([x, y, w, h], i) => {
    // Each cone has a sequence of its own, started from its place in the list. Changing how many
    // numbers one cone takes leaves the marks on the others as they are.
    const next = seq(i + 1);
    footing(g, x + 10, y, 1.3 * w, 9);
    at(g, x, y, 1, 0, () => {
      // The origin is now the middle of the cone's foot, so heights are negative. For w = 50 and h
      // = 160 the shoulders sit at x = -7 and 7, y = -155. The control point at -1.06h rounds the
      // tip between them, and the one at 12 makes the foot bulge down.
      const cone = `M${-w} 0Q${-0.62 * w} ${-0.4 * h} ${-0.14 * w} ${-0.97 * h}Q0 ${-1.06 * h} ${0.14 * w} ${-0.97 * h}Q${0.62 * w} ${-0.4 * h} ${w} 0Q0 12 ${-w} 0Z`;
      marked(g, cone, barrel(g, -0.8 * w, 0.8 * w, rocks[i], 0.4), () => {
        // The bands are 2w wide at each height, even near the narrow tip, and rely on marked to
        // keep them inside the outline. Each pass takes four numbers from next in argument order,
        // so reordering the arguments changes the picture.
        for (const level of steps(-h, 0, 11)) {
          line(
            g,
            `M${-w} ${level}q${w} ${4 + 12 * next()} ${2 * w} ${8 * next() - 4}`,
            next() < 0.5 ? light(0.14) : shadow(0.1),
            1 + 3 * next(),
          );
        }
        for (const _ of upTo(50)) {
          oval(g, w * (2 * next() - 1), -h * next(), 1 + 2 * next(), 1 + next(), 0, shadow(0.14));
        }
        for (const side of [-0.75, 0.45, 0.8]) {
          petal(
            g,
            0.1 * side * w,
            -0.9 * h,
            0.8 * h,
            2,
            PI / 2 - (0.75 * side * w) / h,
            shadow(0.12),
          );
        }
      });
      // arch lays down the outline that the fill and the stroke after it work on, since neither is
      // given a shape. Nothing that starts another path may come between the three calls.
      arch(g, -0.17 * w, 5, 0.34 * w, 0.18 * h, false);
      fill(g, down(g, -0.25 * h, 5, ink.umber, ink.bark));
      stroke(g, lighter(rocks[i], 0.4), 2);
      for (const [left, top] of [
        [-0.34, -0.5],
        [0.16, -0.42],
      ]) {
        casement(g, left * w, top * h, 0.18 * w, 0.08 * h, ink.steel, ink.bark);
      }
    });
  });
}

export function abyaneh(g: Pen): void {
  // One sequence serves the cypresses and then the houses, so changing the number of trees also
  // changes the heights at which the houses stand.
  const next = seq(47);
  const reds = [
    ink.terracotta,
    mix(ink.brick, ink.terracotta, 0.3),
    mix(ink.terracotta, ink.salmon, 0.45),
  ];
  backdrop(g, 140, ink.skyBlue, ink.snow);
  marked(
    g,
    "M0 120L44 84L80 60L120 88L160 96L204 66L240 50L300 90V400H0Z",
    down(g, 50, 200, ink.tan, ink.wood, ink.bark),
    () => {
      shape(
        g,
        "M80 60L74 86L92 104L86 140H170L160 96ZM240 50L232 80L250 100L244 140H300V60ZM44 84L36 130H54ZM204 66L186 130H206Z",
        shadow(0.18),
      );
    },
  );
  for (const [x, y] of strew(next, 26, [0, 108, 300, 22])) {
    cypress(g, x, y + 8, 3.4, 26, toned(ink.moss, 0.3 * next() - 0.2));
  }
  for (const row of upTo(6)) {
    for (const column of steps(-1, 5, 1)) {
      const x = 62 * column + 30 * (row % 2) - 10;
      // Rows are 46 apart and the random part adds up to 9, so the next row starts at most 55
      // below this one. The walls are 64 high, which leaves no gap between rows.
      const y = 122 + 46 * row + 9 * next();
      const clay = toned(cycle(reds, row + column + 3), 0.1 * sin(5 * row + 2 * column));
      // The added 9 keeps the number positive: row 0, column -1 gives 7. In JavaScript the
      // remainder of a negative number is negative or zero, so the tests for 1, 2 and 3 in
      // clayHouse could not match one.
      at(g, x, y, 1, 0, () => clayHouse(g, clay, 3 * row + 2 * column + (row % 3) + 9));
    }
  }
  sheen(g, 0.6);
}

/** A house with its upper left corner at the origin. It extends down behind the roofs below. */
function clayHouse(g: Pen, clay: string, which: number): void {
  wall(g, 0, 0, 62, 64, clay);
  courses(g, 0, 5, 62, 44, 12, 6.4);
  for (const beam of steps(3, 58, 6)) box(g, beam, 1.4, 2, 2, ink.bark);
  // The remainder by 5 picks the front, and the remainder by 3 further down adds the flowers. In
  // the top row, columns 0, 1 and 2 give 9, 11 and 13: a balcony, three latticed windows with a
  // geranium above, and a low door.
  if (which % 5 === 3) lowDoor(g);
  else if (which % 5 === 1) {
    for (const left of [7, 25, 43]) latticed(g, left, 12, 11, 17);
  } else balcony(g);
  box(g, -2, -3, 66, 4.4, down(g, -3, 1.4, mix(ink.maroon, ink.brick, 0.4), ink.maroon));
  if (which % 3 === 2) geranium(g, 14, -7);
}

function latticed(g: Pen, x: number, y: number, w: number, h: number): void {
  casement(g, x, y, w, h, ink.umber, ink.wood);
  line(
    g,
    `M${x} ${y + 0.4 * h}l${w / 4} ${-0.4 * h}l${w / 4} ${0.4 * h}l${w / 4} ${-0.4 * h}l${w / 4} ${0.4 * h}`,
    ink.tan,
    0.7,
  );
}

function balcony(g: Pen): void {
  box(g, 5, 8, 50, 28, shadow(0.2));
  for (const left of [10, 34]) latticed(g, left, 10, 16, 18);
  for (const k of upTo(7)) box(g, 6 + 7.8 * k, 30, 2, 8, ink.sand);
  box(g, 3, 26, 54, 4, down(g, 26, 30, ink.sand, ink.wood));
  box(g, 3, 37.5, 54, 2.6, ink.bark);
}

function lowDoor(g: Pen): void {
  latticed(g, 8, 12, 14, 16);
  arch(g, 32, 44, 18, 22, true);
  fill(g, barrel(g, 32, 50, ink.brown));
  stroke(g, lighter(ink.tan, 0.2), 1.6);
  line(g, "M41 12V44", ink.bark, 1);
}

/**
 * The town, the towers and the domes share y = 300 as their ground line. arcade comes last because
 * its wall starts at 296 and hides their feet.
 */
export function windcatchers(g: Pen): void {
  const clay = mix(ink.tan, ink.terracotta, 0.3);
  backdrop(g, 300, mix(ink.yellow, ink.apricot, 0.4), lighter(ink.straw, 0.3), ink.ivory);
  sun(g, 230, 70, 30, ink.ivory);
  oldTown(g);
  windTowers(g, clay);
  clayDomes(g);
  arcade(g, clay);
}

/** Mountains and distant roofs in the dust, with pigeons above them. */
function oldTown(g: Pen): void {
  const dust = mix(ink.apricot, ink.dustyRose, 0.45);
  ridge(g, 196, down(g, 170, 290, lighter(dust, 0.15), lighter(ink.straw, 0.35)), 20, 37, 1.2, 300);
  ridge(
    g,
    226,
    down(g, 206, 300, mix(dust, ink.tan, 0.4), lighter(ink.straw, 0.2)),
    12,
    26,
    4,
    300,
  );
  const walls = mix(ink.tan, ink.apricot, 0.45);
  for (const i of upTo(13)) {
    const x = 25 * i - 8;
    const tall = 24 + 14 * sin(2.3 * i);
    wall(g, x, 300 - tall, 24, tall, toned(walls, 0.16 + 0.08 * sin(4 * i)));
    if (i % 3 === 1) disc(g, x + 12, 300 - tall, 8, lighter(walls, 0.2));
    // Houses 2, 6 and 10 get a small tower in place of a plain window. House 10 also has a dome
    // from the test above, and the tower is painted over it.
    if (i % 4 === 2) {
      wall(g, x + 8, 270 - tall, 9, 34, lighter(walls, 0.1));
      for (const slot of [10, 13]) box(g, x + slot, 274 - tall, 1.6, 9, ink.brown);
    } else box(g, x + 9, 308 - tall, 4, 7, alpha(ink.brown, 0.6));
  }
  for (const [x, y, s] of [
    [112, 62, 6],
    [130, 52, 5],
    [96, 78, 5],
    [146, 70, 4.5],
    [124, 84, 4],
    [80, 60, 4],
    [160, 92, 4],
    [40, 40, 5],
    [56, 48, 4],
  ]) {
    flyer(g, x, y, s, ink.brown, 1.3);
  }
}

function windTowers(g: Pen, clay: string): void {
  for (const [x, w, h] of [
    [30, 34, 170],
    [200, 42, 200],
    [120, 26, 120],
  ]) {
    const top = 300 - h;
    wall(g, x, top, w, h, clay);
    courses(g, x, top + 0.36 * h, w, 0.64 * h, 9, 5);
    box(g, x + 0.86 * w, top, 0.14 * w, h, shadow(0.16));
    for (const k of upTo(4)) {
      arch(g, x + w * (0.09 + 0.215 * k), top + 0.32 * h, 0.14 * w, 0.24 * h, true);
      fill(g, down(g, top, top + 0.4 * h, ink.umber, ink.brown));
    }
    for (const level of [0.16, 0.26]) {
      rod(g, [x - 5, top + level * h, x + w + 5, top + level * h], ink.brown, 1.2);
    }
    box(g, x - 2, top + 0.34 * h, w + 4, 3, lighter(clay));
    box(g, x - 4, top - 6, w + 8, 7, down(g, top - 6, top + 1, lighter(clay), darker(clay)));
  }
}

function clayDomes(g: Pen): void {
  for (const [x, r] of [
    [90, 40],
    [170, 30],
    [260, 36],
  ]) {
    marked(g, `M${x - r} 300a${r} ${r} 0 0 1 ${2 * r} 0Z`, rounded(g, x, 288, r, ink.sand), () => {
      for (const y of steps(300 - r, 296, 6)) {
        line(g, `M${x - r} ${y}q${r} 7 ${2 * r} 0`, alpha(ink.wood, 0.3), 0.7);
      }
    });
  }
}

function arcade(g: Pen, clay: string): void {
  wall(g, 0, 296, 300, 104, mix(clay, ink.brown, 0.4));
  courses(g, 0, 302, 300, 98, 14, 7);
  box(g, 0, 296, 300, 5, clay);
  for (const x of steps(14, 264, 50)) {
    arch(g, x, 402, 32, 50, true);
    fill(g, down(g, 328, 420, ink.umber, ink.bark, ink.brown));
    stroke(g, ink.tan, 2.5);
  }
}

export function seaside(g: Pen): void {
  backdrop(g, 120, ink.cyan, lighter(ink.aqua, 0.5));
  glow(g, 20, 10, 140, ink.white, 0.6);
  for (const [x, y, s] of [
    [236, 38, 4.5],
    [252, 46, 3.5],
    [222, 52, 3.5],
  ]) {
    flyer(g, x, y, s, ink.steel, 1.2);
  }
  headland(g);
  whiteHouses(g);
  wash(g, lin(g, 0, 270, 0, 400, even(ink.cyan, ink.blue, ink.navy)), 270);
  // The first curve covers 20 units and each of the 14 repeats another 20, which makes exactly
  // 300. The t command mirrors the previous control point, so the foam line bends down and up in
  // turn.
  line(g, `M0 271q10 3 20 0${"t20 0".repeat(14)}`, light(0.85), 3);
  swell(g, 278, 400, 50, alpha(ink.aqua, 0.18), 1);
  ripples(g, 280, 396, 24, alpha(ink.white, 0.6), 4);
  rowingBoat(g);
}

function headland(g: Pen): void {
  const slope = "M0 132Q40 96 88 92Q130 76 172 90Q220 92 252 112Q280 122 300 120V290H0Z";
  marked(g, slope, down(g, 84, 270, mix(ink.sage, ink.sand, 0.45), ink.sand, ink.tan), () => {
    swell(g, 96, 262, 60, alpha(ink.olive, 0.16), 3);
    tufts(g, 96, 262, 70, alpha(ink.olive, 0.6), 2);
  });
  for (const [x, y] of [
    [22, 124],
    [150, 92],
    [208, 102],
    [288, 128],
  ]) {
    cypress(g, x, y, 4.6, 34, ink.forest);
  }
}

/** Eighteen houses on three levels, the nearest on the quay. */
function whiteHouses(g: Pen): void {
  const next = seq(19);
  [
    [162, 0.78],
    [212, 0.94],
    [264, 1.1],
  ].forEach(([foot, scale], row) => {
    for (const i of upTo(6)) {
      const w = 34 + 8 * next();
      const h = 27 + 18 * next();
      const x = 52 * i + 16 * (row % 2) - 12 + 5 * next();
      // Houses on the upper levels stand up to 10 above their line. The front row stays on its
      // line at 264, so that the quay, painted afterwards from 262, covers its feet.
      const y = foot - (row < 2 ? 10 * next() : 0);
      at(g, x, y, scale, 0, () => whiteHouse(g, w, h, 6 * row + i));
    }
    if (row < 2) terraceWall(g, foot + 6);
  });
  box(g, 0, 262, 300, 9, down(g, 262, 271, ink.ivory, ink.tan));
  courses(g, 0, 263, 300, 8, 13, 4);
}

function terraceWall(g: Pen, y: number): void {
  box(g, 0, y, 300, 6, down(g, y, y + 6, ink.white, ink.linen));
  box(g, 0, y + 6, 300, 5, down(g, y + 6, y + 11, shadow(0.16), shadow(0)));
}

/** A cube seen slightly from the right and from above. Its lower left corner is at the origin. */
function whiteHouse(g: Pen, w: number, h: number, i: number): void {
  const tint = cycle([ink.paleBlue, ink.lilac, ink.peach], i);
  const front = lin(g, 0, -h, w, 0, even(ink.white, mix(ink.white, tint, 0.45)));
  facet(g, [0, 1.5, w + 3, 1.5, w + 20, -4, w + 9, -6], shadow(0.2));
  // Depth is the shift (9, -4), used both for this side face and for the roof after it, so the two
  // must change together. The dome takes about half of it, (4, -2), to sit in the middle of the
  // roof.
  facet(g, [w, 0, w + 9, -4, w + 9, -h - 4, w, -h], mix(ink.lavender, ink.white, 0.35));
  facet(g, [0, -h, 9, -h - 4, w + 9, -h - 4, w, -h], ink.ivory);
  if (i % 4 === 0) {
    const r = 0.36 * w;
    const x = w / 2 + 4;
    const y = -h - 2;
    shape(g, `M${x - r} ${y}a${r} ${r} 0 0 1 ${2 * r} 0Z`, rounded(g, x, y - 5, r, ink.blue));
    line(g, `M${x} ${y - r}v-4`, ink.gold, 1.2);
  }
  box(g, 0, -h, w, h, front);
  box(g, 0, -h, w, 1.4, ink.white);
  const door = i % 2 ? 5 : w - 15;
  arch(g, door, 0, 10, 13, false);
  fill(g, barrel(g, door, door + 10, ink.blue));
  const pane = i % 2 ? w - 13 : 5;
  casement(g, pane, -17, 8, 9, ink.cyan, ink.cobalt);
  // At h = 36 the upper windows would end at -20, just 3 units above the lower one, which starts
  // at -17. Lower houses have no room for them.
  if (h > 36) for (const x of [5, w - 13]) casement(g, x, 7 - h, 8, 9, ink.cyan, ink.cobalt);
  if (i % 3 === 1) {
    foliage(g, w + 3, -8, 7, ink.green);
    for (const [x, y] of [
      [w - 1, -11],
      [w + 5, -12],
      [w + 2, -6],
      [w + 7, -7],
      [w + 2, -14],
    ]) {
      disc(g, x, y, 1.9, ink.hotPink);
    }
  }
}

function rowingBoat(g: Pen): void {
  footing(g, 96, 347, 38, 6);
  // The dark oval is the inside of the boat. The hull is painted over it, and because its upper
  // edge sags in the middle, the far part of the oval stays visible.
  oval(g, 95, 330, 34, 4, 0, ink.bark);
  const outline = "M58 327Q95 338 132 327Q126 342 116 345H74Q64 342 58 327Z";
  marked(g, outline, down(g, 330, 345, ink.terracotta, ink.rust), () =>
    line(g, "M58 328Q95 339 132 328", ink.peach, 2.5),
  );
}
