// biome-ignore format: a long list of imports
import {
  across, alpha, arc, around, at, backdrop, ball, barrel, box, cos, darker, disc, down, even,
  fill, floret, foliage, footing, glow, ground, hill, leaf, light, lighter, lin, line, marked,
  mix, oval, type Pen, PI, petal, radial, ring, ripples, rod, rose, rounded, sails, seq, shadow,
  shape, sin, sky, spiral, star, steps, strew, stroke, sun, swell, TAU, toned, tufts, twice, UP,
  upTo, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * Paints whole pictures of flowers on the pen it is given, in a space about 300 wide and 400 tall
 * with y growing downwards. An exported painter lays down the sky, wall or water first and the
 * flowers later, so the order of calls is the order of depth, and a call moved earlier may vanish
 * under a later one. Helpers for a single bloom take a position and a size and work in fractions
 * of that size. Variation comes from sines of positions and indices and from seq with fixed
 * arguments, not from Math.random or the clock.
 */
function tulip(g: Pen, x: number, y: number, s: number, col: string): void {
  // The origin is the foot of the stem and s is the unit: the middle petal starts at 1.4 and is
  // 0.84 long, so the flower ends 2.24 s above the ground.
  at(g, x, y, s, 0, () => {
    rod(g, [0, 0, 0, -1.6], ink.forest, 0.12);
    petal(g, 0.04, 0, 1.25, 0.17, UP + 0.35, ink.green);
    petal(g, 0, -1.4, 0.84, 0.24, UP, darker(col, 0.2));
    petal(g, -0.04, -1.38, 0.8, 0.23, UP - 0.36, lighter(col, 0.14));
    petal(g, 0.04, -1.38, 0.8, 0.23, UP + 0.36, down(g, -0.2, 0.2, col, darker(col, 0.12)));
  });
}

export function tulips(g: Pen): void {
  backdrop(g, 170, ink.azure, ink.paleBlue, ink.snow);
  glow(g, 30, 30, 150, ink.white, 0.6);
  hill(g, 140, mix(ink.sage, ink.skyBlue, 0.35), 7, 44, 3.2);
  hill(g, 150, ink.grass, 8, 60, 0.5);
  for (const i of upTo(9)) foliage(g, 8 + 21 * i, 163 + 2 * sin(2 * i), 6 + 2 * sin(i), ink.forest);
  windmill(g);
  // This wash starts at 166 and covers the lower part of the trees centred near 163, so it has to
  // follow them.
  wash(g, down(g, 166, 400, mix(ink.grass, ink.green, 0.3), darker(ink.forest, 0.15)), 166);
  // The stripes must stay sorted from far to near, as the tall flowers of one overlap the feet of
  // the stripe before it.
  for (const stripe of TULIP_STRIPES) tulipStripe(g, stripe);
}

/** From far to near: the bottom of the nearest row, the size of its flowers, and their colour. */
const TULIP_STRIPES = [
  [184, 5, ink.red],
  [208, 9, ink.amber],
  [244, 14, ink.pink],
  [302, 21, ink.red],
  [396, 31, ink.orange],
] as const;

/** Three rows of one colour, each in front of the last, with a path of grass behind them. */
function tulipStripe(g: Pen, [foot, size, col]: (typeof TULIP_STRIPES)[number]): void {
  for (const row of upTo(3)) {
    const s = size * (0.84 + 0.08 * row);
    // The last row stands on foot itself and the others 0.62 sizes apart behind it. For foot 396
    // and size 31 the rows stand at about 357.6, 376.8 and 396, with s at 26.0, 28.5 and 31.
    const y = foot - (2 - row) * 0.62 * size;
    const soil = alpha(ink.fir, 0);
    // The shade is clear at its top and bottom and dark between, so the band behind a row shows no
    // hard edge.
    box(g, 0, y - 2 * s, 300, 3 * s, down(g, y - 2 * s, y + s, soil, alpha(ink.fir, 0.45), soil));
    // Odd rows start 0.45 s further left, half the spacing of 0.9 s, so that their flowers fall
    // roughly between those of the row behind. The end at 305 lets a flower be cut by the right
    // edge.
    for (const x of steps(s / 2 - (row % 2) * 0.45 * s, 305, 0.9 * s)) {
      const stands = y + 0.12 * s * sin(2.3 * x);
      // tulip has no tilt of its own, so this outer frame turns it about its foot and passes 0, 0
      // as the position. Its tone shifts by -0.07, 0 or 0.07 with the row, plus a slow wave along
      // x.
      at(g, x, stands, 1, 0.07 * sin(1.7 * x), () =>
        tulip(
          g,
          0,
          0,
          s * (1.1 + 0.1 * sin(x)),
          toned(col, 0.07 * row - 0.07 + 0.12 * sin(x / 23)),
        ),
      );
    }
  }
}

function windmill(g: Pen): void {
  shape(g, "M234 152L237 112H249L252 152Z", barrel(g, 234, 252, ink.cream));
  // The cap reaches down to 113 while the tower begins at 112, an overlap that leaves no gap
  // between them.
  shape(g, "M234 113Q236 102 243 99Q250 102 252 113Z", ink.rust);
  box(g, 241, 143, 4, 9, ink.brown);
  sails(g, 243, 108, 26, 0.5, ink.brown);
}

function sunflower(g: Pen, x: number, y: number, s: number): void {
  [mix(ink.orange, ink.amber, 0.2), mix(ink.amber, ink.yellow, 0.6)].forEach((col, layer) => {
    // Eighteen petals are about 0.35 radians apart, so turning the second layer by 0.17 puts its
    // petals in the gaps of the first.
    around(g, x, y, 18, 0.17 * layer, (i) => {
      petal(
        g,
        0.38 * s,
        0,
        (0.76 + 0.04 * sin(5 * i)) * s,
        0.13 * s,
        0,
        across(g, 0, 0.7 * s, mix(col, ink.rust, 0.5), col, lighter(col, 0.2)),
      );
      rod(g, [0.5 * s, 0, 0.92 * s, 0], alpha(ink.rust, 0.3), 0.7);
    });
  });
  // Petals start 0.38 s from the centre, inside this disc of 0.5 s, which must therefore come
  // after them to hide their bases.
  disc(g, x, y, 0.5 * s, radial(g, x, y, 0.5 * s, ink.umber, ink.bark, ink.brown));
  // Seeds darken towards the start of the spiral. Dividing by 60 rather than 40 stops the mix at
  // 39 / 60 = 0.65, short of pure ochre.
  spiral(x, y, 0.44 * s, 40).forEach(([seedX, seedY], k) => {
    ball(g, seedX, seedY, 0.045 * s, mix(ink.wood, ink.ochre, k / 60));
  });
}

export function sunflowers(g: Pen): void {
  backdrop(g, 400, ink.blue, ink.skyBlue, ink.ice);
  glow(g, 290, 20, 180, ink.ice, 0.55);
  // Position and size of each flower, in the same order as the stems below, which look up their
  // height here by index.
  const heads = [
    [76, 130, 54],
    [220, 190, 60],
    [150, 300, 48],
  ];
  [
    [70, 0.3],
    [220, -0.2],
    [150, 0],
  ].forEach(([x, lean], j) => {
    // The stem starts below the bottom edge and bows against its lean: x 70 with lean 0.3 has its
    // bend at 65.8 and its top at 73, close to the head at 76.
    const stem = `M${x} 404Q${x - 14 * lean} 300 ${x + 10 * lean} ${heads[j][1]}`;
    const low = j === 2 ? 92 : 0; // lower on the third stem, as its flower would hide them
    leaf(g, x, 342 - 20 * j + low, 58, 15, -0.5, ink.green);
    leaf(g, x, 302 - 10 * j + low * 1.1, 58, 15, PI + 0.5, ink.green);
    line(g, stem, ink.forest, 9);
    // The same curve moved 1.8 to the left makes a highlight. At 2.4 wide it stays within the 9 of
    // the dark stem.
    at(g, -1.8, 0, 1, 0, () => line(g, stem, ink.green, 2.4));
  });
  // Heads come after all the stems and leaves, so that they cover the stem ends.
  for (const [x, y, s] of heads) sunflower(g, x, y, s);
}

export function roses(g: Pen): void {
  wash(g, lin(g, 0, 0, 300, 300, even(ink.ivory, ink.cream, ink.sand)));
  wallpaper(g);
  // Light around the upper left and shade far from it tint the paper alone, because the table and
  // flowers are painted afterwards.
  wash(g, radial(g, 90, 60, 380, light(0.45), light(0), shadow(0.22)));
  table(g);
  // The stems end at y 210, below the rim of the jug, and are hidden only because the jug is
  // painted next.
  bouquet(g);
  whiteJug(g);
  fallenPetals(g);
}

/** Garlands climbing from dot to dot, with a sprig in every loop. */
function wallpaper(g: Pen): void {
  const leafy = mix(ink.sage, ink.tan, 0.4);
  for (const x of steps(0, 300, 40)) {
    // Each piece moves 40 down and returns to the same x, bulging 11 to one side, which is half
    // the control point's 22. Odd pieces bulge the other way, and the dots below sit where the
    // pieces meet.
    const climb = steps(0, 6, 1)
      .map((i) => `q${i % 2 ? -22 : 22} 20 0 40`)
      .join("");
    line(g, `M${x} 20${climb}`, alpha(leafy, 0.7), 1.2);
    for (const y of steps(0, 300, 40)) {
      // The sprigs change sides like the squares of a chessboard: x 40 gives 1 at y 0 and -1 at y
      // 40. On the left side the angles are mirrored by PI - turn.
      const side = (x + y) % 80 ? 1 : -1;
      for (const turn of [-0.9, 0.2, 1.3]) {
        petal(g, x + 9 * side, y + 38, 11, 2.6, side > 0 ? turn : PI - turn, alpha(leafy, 0.55));
      }
      floret(g, x + 20, y + 20, 5, alpha(ink.dustyRose, 0.6), ink.gold);
      disc(g, x, y + 20, 2.6, alpha(ink.tan, 0.8));
    }
  }
}

function table(g: Pen): void {
  const wood = even(lighter(ink.dustyRose, 0.15), mix(ink.dustyRose, ink.wine, 0.35));
  wash(g, lin(g, 0, 300, 160, 440, wood), 300);
  swell(g, 308, 400, 36, alpha(ink.wine, 0.14), 1);
  box(g, 0, 300, 300, 3, light(0.35));
  const cloth = "M150 303L296 350Q222 390 150 397Q78 390 4 350Z";
  g.save();
  g.translate(2, 5);
  shape(g, cloth, shadow(0.2));
  g.restore();
  marked(g, cloth, down(g, 303, 397, ink.ivory, ink.white), () => {
    // The starting points follow the cloth's two back edges, and a line leaves each of them down
    // to the left and right. A step of 22 by 7 has nearly the slope of 150 by 48, so the checks
    // run parallel to the edges. The lines overshoot the cloth and rely on marked to keep them on
    // it.
    for (const i of steps(-7, 7, 1)) {
      const x = 150 + 22 * i;
      const y = 303 + 7 * Math.abs(i);
      line(g, `M${x} ${y}l-150 48M${x} ${y}l150 48`, alpha(ink.rose, 0.4), 1);
    }
  });
  line(g, cloth, ink.rose, 1.6);
}

function fallenPetals(g: Pen): void {
  for (const [x, y, turn, col] of [
    [66, 346, 0.4, ink.crimson],
    [84, 362, 2.6, ink.crimson],
    [222, 340, 1.1, ink.salmon],
    [238, 366, 5.2, ink.pink],
    [110, 382, 3.6, ink.pink],
    [196, 384, 0.2, ink.ruby],
  ] as const) {
    // The shadow lies 5 along the petal from its base and 2 lower. The first one, turned by 0.4,
    // lands near (70.6, 349.9).
    footing(g, x + 5 * cos(turn), y + 5 * sin(turn) + 2, 8, 3, 0.3);
    // The gradient runs from 0 to 13, the petal's length, because it is measured from the petal's
    // base and not from the picture's edge.
    petal(g, x, y, 13, 4.6, turn, across(g, 0, 13, lighter(col, 0.35), col));
  }
}

function bouquet(g: Pen): void {
  // Later blooms are painted over earlier ones, so the large one in the middle stays last.
  const blooms = [
    [150, 88, 26, ink.crimson],
    [102, 116, 24, ink.pink],
    [198, 114, 24, lighter(ink.pink, 0.5)],
    [112, 166, 23, ink.ruby],
    [190, 164, 22, ink.salmon],
    [150, 138, 28, ink.crimson],
  ] as const;
  // The foot of a stem keeps a tenth of the spread: flowers at x 102 and 198 have stems ending at
  // 145.2 and 154.8, narrow enough for the jug.
  for (const [x, y] of blooms) line(g, `M${x} ${y}Q150 180 ${135 + x / 10} 210`, ink.moss, 3);
  // Leaves get a loop of their own so that none lies on a rose. They point away from (150, 146),
  // except for the middle bloom, which is recognised by its y of 138 and gets a leaf pointing
  // down. Moving that bloom means changing the test too.
  for (const [x, y, r] of blooms) {
    leaf(
      g,
      x,
      y,
      r + 34,
      12,
      y === 138 ? 1.7 : Math.atan2(y - 146, x - 150) + 0.25,
      mix(ink.sage, ink.forest, 0.5),
    );
  }
  for (const [x, y, r, col] of blooms) rose(g, x, y, r + 3, col);
}

function whiteJug(g: Pen): void {
  footing(g, 166, 321, 74, 10);
  const handle = "M178 216C226 196 232 268 192 286";
  // The handle precedes the body, which then covers its two ends.
  line(g, handle, ink.cobalt, 9);
  line(g, handle, ink.azure, 2);
  const outline =
    "M110 196Q150 206 182 200C174 214 174 226 186 238C212 264 204 300 180 316L183 322Q150 328 117 322L120 316C96 300 88 264 114 238C126 226 124 212 110 196Z";
  marked(g, outline, barrel(g, 96, 206, ink.snow, 0.3), () => {
    // The bands sag 8 in the middle to follow the round body, and run from 90 to 210, wider than
    // the jug, leaving marked to trim them.
    for (const y of [220, 240, 302]) {
      line(g, `M90 ${y - 3}Q150 ${y + 13} 210 ${y - 3}`, ink.cobalt, 4.5);
    }
    // star lays the path that the fill on the next line paints, so nothing may be drawn between
    // them.
    star(g, 150, 276, 8, 20, 10, 0);
    fill(g, ink.cobalt);
    disc(g, 150, 276, 4.5, ink.snow);
  });
}

function iris(g: Pen, x: number, y: number, s: number): void {
  at(g, x, y, s, 0.06 * sin(x), () => {
    line(g, "M0 0Q.06 -1 0 -2", ink.forest, 0.075);
    leaf(g, -0.03, 0.05, 1.65, 0.09, UP - 0.24, mix(ink.forest, ink.teal, 0.3));
    leaf(g, 0.03, 0.05, 1.45, 0.09, UP + 0.28, ink.forest);
    // The drooping petals are described on the right side alone, and twice supplies the left. The
    // upright petal follows so that it covers the seam at x 0.
    twice(g, 0, () => {
      shape(
        g,
        "M0 -1.98C.2 -2.24 .62 -2.16 .62 -1.76Q.6 -1.56 .46 -1.5C.24 -1.58 .24 -1.86 0 -1.98Z",
        radial(g, 0, -2, 0.75, ink.violet, ink.purple, ink.indigo),
      );
      line(g, "M.08 -2Q.36 -2.06 .46 -1.7M.1 -1.98Q.3 -1.94 .36 -1.72", ink.lilac, 0.014);
      petal(g, 0, -1.96, 0.56, 0.13, UP + 0.45, ink.violet);
    });
    petal(g, 0, -1.94, 0.72, 0.19, UP, across(g, 0, 0.7, ink.violet, ink.lilac));
    petal(g, 0, -2.02, 0.44, 0.13, PI / 2, ink.purple);
    petal(g, 0, -2.02, 0.26, 0.06, PI / 2, ink.lemon);
  });
}

export function irises(g: Pen): void {
  backdrop(g, 200, ink.ivory, ink.cream, mix(ink.straw, ink.gold, 0.4));
  glow(g, 270, 70, 190, ink.apricot, 0.7);
  glow(g, 0, 0, 170, ink.aqua, 0.5);
  sun(g, 226, 152, 20, ink.primrose);
  hill(g, 168, mix(ink.mauve, ink.straw, 0.5), 12, 42, 2.2);
  hill(g, 186, mix(ink.sage, ink.straw, 0.35), 7, 36, 0.2);
  for (const i of upTo(12)) {
    foliage(
      g,
      10 + 25 * i + 6 * sin(5 * i),
      200 - 3 * sin(3 * i),
      8 + 3 * sin(2 * i),
      toned(ink.moss, 0.12),
    );
  }
  ground(g, 200, ink.grass);
  tufts(g, 206, 400, 160, alpha(ink.forest, 0.5), 1);
  irisMeadow(g);
  const stream = "M-4 260C90 232 190 304 304 270V310C190 344 90 272 -4 300Z";
  // Half of this stroke is hidden when the water is painted over it, leaving a bank 2 wide.
  line(g, stream, ink.moss, 4);
  marked(g, stream, across(g, 0, 300, ink.paleBlue, ink.skyBlue), () => {
    swell(g, 250, 322, 40, alpha(ink.azure, 0.3), 2);
    ripples(g, 266, 306, 10, ink.white, 2);
  });
  for (const [x, y, r] of [
    [116, 268, 6],
    [128, 271, 4],
    [222, 318, 7],
    [12, 300, 6],
  ]) {
    oval(g, x + 1, y + 2, 1.2 * r, 0.5 * r, 0, shadow(0.25));
    oval(g, x, y, r, 0.62 * r, 0, rounded(g, x, y, r, ink.stone, 0.45));
  }
  // The first five stand on the far bank. The last four have their feet below 400, so the bottom
  // edge cuts their stems, and they come last to overlap the stream.
  for (const [x, y, s] of [
    [30, 240, 30],
    [88, 236, 34],
    [148, 246, 28],
    [208, 244, 33],
    [268, 248, 26],
    [40, 404, 44],
    [114, 408, 48],
    [188, 402, 40],
    [260, 406, 46],
  ]) {
    irisClump(g, x, y, s);
    iris(g, x, y, s);
  }
  dragonfly(g, 74, 288);
}

/** Irises in the distance, which are just dabs of violet, and daisies in the foreground. */
function irisMeadow(g: Pen): void {
  // Both scatterings draw on this one sequence, so changing the first also moves the daisies.
  const next = seq(9);
  for (const [x, y] of strew(next, 70, [0, 208, 300, 44])) {
    // Flowers grow towards the viewer, from 1.6 at y 208 to 3.6 at y 252.
    const s = 1.6 + (y - 208) / 22;
    rod(g, [x, y, x, y - 2.6 * s], ink.forest, 0.7);
    disc(g, x - 0.5 * s, y - 2.6 * s, 0.8 * s, ink.purple);
    disc(g, x + 0.5 * s, y - 2.8 * s, 0.8 * s, ink.violet);
  }
  for (const [x, y] of strew(next, 34, [0, 318, 300, 80])) {
    floret(g, x, y, 2 + (y - 310) / 30, ink.white, ink.yellow);
  }
}

/** The leaves and the bud behind a flower. */
function irisClump(g: Pen, x: number, y: number, s: number): void {
  // Picks the side of the bud from x, so that it varies without a random number. Of the present
  // flowers, those at 30 and 114 get it on the left.
  const side = x % 4 < 2 ? 1 : -1;
  at(g, x, y, s, 0, () => {
    for (const [foot, len, lean] of [
      [-0.14, 1.25, -0.5],
      [0.16, 1.35, 0.46],
      [-0.08, 1.75, -0.1],
      [0.1, 1.5, 0.14],
    ]) {
      leaf(g, foot, 0.05, len, 0.08, UP + lean, mix(ink.forest, ink.green, 0.3));
    }
    line(g, `M${0.1 * side} 0Q${0.3 * side} -.7 ${0.66 * side} -1.06`, ink.forest, 0.05);
    petal(g, 0.64 * side, -1.02, 0.36, 0.08, UP + 0.4 * side, ink.purple);
    // The green sheath starts near the foot of the bud but is shorter, 0.2 against 0.36, so the
    // purple tip shows beyond it.
    petal(g, 0.62 * side, -1, 0.2, 0.08, UP + 0.4 * side, ink.green);
  });
}

function dragonfly(g: Pen, x: number, y: number): void {
  at(g, x, y, 1, -0.35, () => {
    for (const turn of [-1.25, -1.75, 1.25, 1.75]) {
      petal(g, 3, 0, 17, 2.6, turn, alpha(ink.ice, 0.75));
      // Outlines the path that petal has just left, so it must follow directly.
      stroke(g, alpha(ink.steel, 0.5), 0.4);
    }
    line(g, "M-16 0H4", ink.teal, 1.8);
    disc(g, 6, 0, 2.2, ink.deepTeal);
  });
}

export function lotus(g: Pen): void {
  // The whole height is filled with dark green because this picture looks down on water.
  sky(g, 400, even(mix(ink.forest, ink.deepTeal, 0.6), darker(ink.fir, 0.6)));
  swell(g, 0, 400, 90, alpha(ink.aqua, 0.1), 1);
  lilyPads(g);
  lotusFlowers(g);
}

function lilyPads(g: Pen): void {
  const next = seq(12);
  for (const i of upTo(9)) {
    // Steps of 0.618, wrapped at 1, spread the pads sideways without clumps: before the random
    // part, the first three are at x 222, 130.3 and 38.6.
    const x = 30 + 240 * ((0.8 + 0.618 * i + 0.1 * next()) % 1);
    const y = 30 + 42 * i;
    const r = 26 + 20 * next();
    for (const wider of [6, 14]) ring(g, x, y, r + wider, alpha(ink.aqua, 1.2 / wider), 0.8);
    // The arc leaves out 0.2 radians on both sides of the x axis, and closing it through the
    // centre cuts the notch. Fill and stroke share this path.
    arc(g, x, y, r, 0.2, TAU - 0.2);
    g.lineTo(x, y);
    g.closePath();
    fill(g, rounded(g, x, y, r, i % 2 ? mix(ink.green, ink.forest, 0.4) : ink.grass, 0.3));
    stroke(g, alpha(ink.lime, 0.6), 1);
    for (const k of upTo(6)) {
      // Angles from 0.5 to 5.5 keep the veins out of the notch. The frame is scaled by r, so the
      // width is divided by r to remain 1.2.
      at(g, x, y, r, k + 0.5, () =>
        line(g, "M0 0H.96M.5 0L.88 .26M.5 0L.88 -.26", alpha(ink.fir, 0.35), 1.2 / r),
      );
    }
  }
}

function lotusFlowers(g: Pen): void {
  for (const [x, y, size] of [
    [100, 140, 30],
    [210, 260, 36],
    [80, 320, 24],
  ]) {
    footing(g, x + 3, y + 8, 1.3 * size, 0.9 * size, 0.4);
    [ink.hotPink, lighter(ink.pink, 0.3)].forEach((col, layer) => {
      for (const p of upTo(8)) {
        const angle = (TAU * p) / 8 + 0.4 * layer;
        const dx = cos(angle);
        const dy = 0.78 * sin(angle);
        // Flattening dy shortens petals that point up or down: for size 30 an outer petal is 37.5
        // long sideways but 29.25 downwards. The second layer is shorter and turned by 0.4, about
        // half the gap between petals.
        const len = size * (1.25 - 0.33 * layer) * Math.hypot(dx, dy);
        petal(
          g,
          x,
          y,
          len,
          0.25 * size,
          Math.atan2(dy, dx),
          across(g, 0, len, ink.white, lighter(col, 0.35), col),
        );
        stroke(g, alpha(ink.magenta, 0.5), 0.6);
      }
    });
    ball(g, x, y, 0.22 * size, ink.yellow, 0.2);
    around(g, x, y, 7, 0, () => disc(g, 0.12 * size, 0, 0.03 * size, ink.brass));
  }
}
