// biome-ignore format: a list of brushes
import {
  alpha, arch, at, backdrop, barrel, box, casement, courses, crestAt, cycle, darker, disc, down,
  even, facet, fill, foliage, footing, glow, ground, hill, leaf, light, lighter, lin, line, marked,
  mix, oval, type Pen, PI, petal, radial, rhombus, ripples, rod, rounded, seq, shadow, shape, sheen,
  sin, steps, stroke, sun, swell, toned, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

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

/** The roofs of each row are the street of the row above. */
function steppedHouses(g: Pen): void {
  const next = seq(8);
  for (const row of upTo(7)) {
    for (const column of steps(-1, 6, 1)) {
      const x = 52 * column + 24 * (row % 2) - 16;
      const y = 152 + 36 * row + Math.round(5 * sin(x / 48 + 0.9 * row)); // the hillside's swell
      const isDark = next() < 0.5;
      house(g, x, y, row, column, isDark);
      roofStreet(g, x, y, 5 * row + 3 * column);
    }
  }
}

function house(g: Pen, x: number, y: number, row: number, column: number, isDark: boolean): void {
  const ochres = [mix(ink.ochre, ink.yellow, 0.3), ink.straw, ink.ochre];
  const haze = 0.15 - 0.04 * row;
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

/** A roof, and what stands on it: pots of geraniums, a carpet hung out, a neighbour. */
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
  ])
    disc(g, x + dx, y + dy, 1.3, ink.red);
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
    g.save();
    g.transform(1, 0, 0, 0.26, x, y);
    disc(g, 0, 0, 100, radial(g, 0, 0, 100, light(0.85), light(0.6), light(0)));
    g.restore();
  }
}

export function kandovan(g: Pen): void {
  backdrop(g, 340, ink.skyBlue, ink.ice, ink.cream);
  glow(g, 10, 50, 170, ink.ivory, 0.6);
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
    const next = seq(i + 1);
    footing(g, x + 10, y, 1.3 * w, 9);
    at(g, x, y, 1, 0, () => {
      const cone = `M${-w} 0Q${-0.62 * w} ${-0.4 * h} ${-0.14 * w} ${-0.97 * h}Q0 ${-1.06 * h} ${0.14 * w} ${-0.97 * h}Q${0.62 * w} ${-0.4 * h} ${w} 0Q0 12 ${-w} 0Z`;
      marked(g, cone, barrel(g, -0.8 * w, 0.8 * w, rocks[i], 0.4), () => {
        for (const level of steps(-h, 0, 11))
          line(
            g,
            `M${-w} ${level}q${w} ${4 + 12 * next()} ${2 * w} ${8 * next() - 4}`,
            next() < 0.5 ? light(0.14) : shadow(0.1),
            1 + 3 * next(),
          );
        for (const _ of upTo(50))
          oval(g, w * (2 * next() - 1), -h * next(), 1 + 2 * next(), 1 + next(), 0, shadow(0.14));
        for (const side of [-0.75, 0.45, 0.8])
          petal(
            g,
            0.1 * side * w,
            -0.9 * h,
            0.8 * h,
            2,
            PI / 2 - (0.75 * side * w) / h,
            shadow(0.12),
          );
      });
      arch(g, -0.17 * w, 5, 0.34 * w, 0.18 * h, false);
      fill(g, down(g, -0.25 * h, 5, ink.umber, ink.bark));
      stroke(g, lighter(rocks[i], 0.4), 2);
      for (const [left, top] of [
        [-0.34, -0.5],
        [0.16, -0.42],
      ])
        casement(g, left * w, top * h, 0.18 * w, 0.08 * h, ink.steel, ink.bark);
    });
  });
}

export function abyaneh(g: Pen): void {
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
  for (const row of upTo(6)) {
    for (const column of upTo(5)) {
      const [x, y] = [62 * column + 30 * (row % 2) - 10, 120 + 46 * row + 6 * next()];
      wall(g, x, y, 54, 48, toned(cycle(reds, row + column), 0.1 * sin(5 * row + 2 * column)));
      for (const left of [8, 30]) {
        casement(g, x + left, y + 10, 16, 18, ink.umber, ink.wood);
        line(g, `M${x + left} ${y + 17}l4 -7l4 7l4 -7l4 7`, ink.tan, 0.7);
      }
      for (const k of upTo(6)) box(g, x + 6 + 8 * k, y + 30, 2, 8, ink.sand);
      box(g, x + 4, y + 26, 46, 4, down(g, y + 26, y + 30, ink.sand, ink.wood));
      box(g, x + 3, y + 38, 48, 2, ink.bark);
      box(g, x - 2, y - 3, 58, 4, ink.maroon);
    }
  }
  sheen(g, 0.6);
}

export function windcatchers(g: Pen): void {
  const clay = mix(ink.tan, ink.terracotta, 0.3);
  backdrop(g, 300, mix(ink.yellow, ink.apricot, 0.4), lighter(ink.straw, 0.3), ink.ivory);
  sun(g, 230, 70, 30, ink.ivory);
  windTowers(g, clay);
  clayDomes(g);
  arcade(g, clay);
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
    for (const level of [0.16, 0.26])
      rod(g, [x - 5, top + level * h, x + w + 5, top + level * h], ink.brown, 1.2);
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
      for (const y of steps(300 - r, 296, 6))
        line(g, `M${x - r} ${y}q${r} 7 ${2 * r} 0`, alpha(ink.wood, 0.3), 0.7);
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
  ground(g, 110, ink.sand);
  whiteHouses(g);
  wash(g, lin(g, 0, 270, 0, 400, even(ink.cyan, ink.blue, ink.navy)), 270);
  line(g, `M0 271q10 3 20 0${"t20 0".repeat(14)}`, light(0.85), 3);
  swell(g, 278, 400, 50, alpha(ink.aqua, 0.18), 1);
  ripples(g, 280, 396, 24, alpha(ink.white, 0.6), 4);
  rowingBoat(g);
}

function whiteHouses(g: Pen): void {
  const next = seq(19);
  for (const i of upTo(18)) {
    const row = Math.floor(i / 6);
    const [x, y, w] = [50 * (i % 6) + 22 * (row % 2), 120 + 50 * row, 40 + 8 * next()];
    facet(
      g,
      [x, y + 40, x + w, y + 2, x + w + 6, y + 8, x + w + 6, y + 44, x + 5, y + 44],
      shadow(0.2),
    );
    if (i % 4 === 0)
      shape(
        g,
        `M${x + w / 6} ${y}a${w / 3} ${w / 3.2} 0 0 1 ${(2 * w) / 3} 0Z`,
        rounded(g, x + w / 2, y - 5, w / 3, ink.blue),
      );
    box(
      g,
      x,
      y,
      w,
      40,
      lin(
        g,
        x,
        y,
        x + w,
        y + 40,
        even(ink.white, mix(ink.white, cycle([ink.paleBlue, ink.lilac, ink.peach], i + row), 0.6)),
      ),
    );
    box(g, x - 1, y - 1, w + 2, 3, ink.white);
    box(g, x, y + 2, w, 1.4, shadow(0.14));
    arch(g, x + 6, y + 40, 10, 17, false);
    fill(g, barrel(g, x + 6, x + 16, ink.blue));
    casement(g, x + 24, y + 10, 10, 10, ink.cyan, ink.cobalt);
  }
}

function rowingBoat(g: Pen): void {
  footing(g, 96, 347, 38, 6);
  oval(g, 95, 330, 34, 4, 0, ink.bark);
  const outline = "M58 327Q95 338 132 327Q126 342 116 345H74Q64 342 58 327Z";
  marked(g, outline, down(g, 330, 345, ink.terracotta, ink.rust), () =>
    line(g, "M58 328Q95 339 132 328", ink.peach, 2.5),
  );
}
