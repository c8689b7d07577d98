// biome-ignore format: a long list of imports
import {
  across, alpha, at, backdrop, barrel, box, bush, cos, cycle, darker, down, flyer, foliage, footing,
  glow, ground, hill, leaf, light, lighter, line, marked, mix, oval, type Pen, petal, pine,
  reflection, ridge, ripples, rod, rounded, seq, shadow, shape, sin, steps, sun, swell, TAU, toned,
  trunk, tufts, twice, UP, upTo, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * Paints woodland pictures from back to front, on the same kind of pen and in a space about 300 by
 * 400. Distance is shown by paler colours, bands of mist and smaller trees, and later layers hide
 * the feet of earlier ones, so the calls depend on their order. Scatter comes from seq with fixed
 * arguments, and the numbers are used up in the order of the calls: adding, removing or swapping a
 * next() changes whatever is drawn later from that sequence. The pond under the pines relies on
 * this to repeat a row of trees exactly.
 */
export function autumn(g: Pen): void {
  const next = seq(17);
  const fires = [ink.crimson, ink.amber, ink.orange, darker(ink.brick, 0.2), ink.yellow];
  backdrop(g, 180, ink.skyBlue, ink.ice, ink.cream);
  glow(g, 40, 150, 170, ink.apricot, 0.55);
  ground(g, 176, darker(ink.ochre, 0.08));
  tufts(g, 200, 400, 90, alpha(ink.brown, 0.4), 1);
  // The path widens from 12 at the horizon to 172 at the bottom edge, which gives the picture its
  // depth.
  marked(
    g,
    "M144 176H156Q176 280 236 400H64Q124 280 144 176Z",
    down(g, 176, 400, ink.ivory, ink.sand),
    () => {
      swell(g, 190, 400, 50, alpha(ink.wood, 0.16), 2);
    },
  );
  // Stepping by 3 through five colours keeps neighbours different and still uses all of them.
  for (const i of upTo(15)) bush(g, 6 + 21 * i, 178, 8, cycle(fires, 3 * i));
  // Pairs of bushes grow and move apart as they come nearer: the first has radius 16 at 30 from
  // the middle, the last radius 56 at 130. Their colours are two places apart in the list, so a
  // pair never matches.
  for (const k of upTo(5)) {
    const y = 196 + 49 * k;
    const r = 16 + 10 * k;
    const apart = 14 + 15 * k;
    for (const side of [-1, 1]) {
      footing(g, 150 + side * (apart + r), y, r, r / 7, 0.25);
      bush(g, 150 + side * (apart + r), y, r, cycle(fires, k + 1 + side));
    }
  }
  for (const i of upTo(60)) {
    petal(g, 70 + 160 * next(), 220 + 175 * next(), 7, 1.8, TAU * next(), cycle(fires, i));
  }
}

/**
 * One shade for each row of pines, from the farthest to the nearest, looked up by row number. The
 * birds borrow the third, and the pond and its ripples the last, so a change here reaches them
 * too.
 */
const DAWN_NEEDLES = [
  lighter(ink.greyBlue, 0.2),
  mix(ink.greyBlue, ink.slate, 0.35),
  ink.slate,
  darker(ink.slate, 0.55),
];

export function pines(g: Pen): void {
  backdrop(g, 400, ink.peach, ink.dustyRose, ink.greyBlue);
  glow(g, 20, 10, 190, ink.lavender, 0.5);
  sun(g, 200, 140, 40, lighter(ink.peach, 0.6));
  const far = mix(ink.lavender, ink.dustyRose, 0.45);
  ridge(g, 132, down(g, 110, 190, far, lighter(far, 0.3)), 15, 34, 4.4);
  ridge(g, 152, down(g, 130, 200, mix(far, ink.greyBlue, 0.5), lighter(far, 0.2)), 9, 21, 1);
  for (const [x, y, s] of [
    [64, 60, 8],
    [84, 50, 6],
    [92, 68, 7],
    [112, 58, 5],
    [46, 78, 5],
  ]) {
    flyer(g, x, y, s, DAWN_NEEDLES[2], 1.4);
  }
  // The pond has to follow the rows, since it covers the ground that the nearest one fills down to
  // the bottom, and the reeds stand in front of both.
  pineRows(g);
  pond(g);
  reeds(g);
}

function pineRows(g: Pen): void {
  // Height of the ground, distance between trees and their usual height, from far to near.
  [
    [176, 30, 44],
    [220, 28, 58],
    [270, 26, 76],
    [326, 24, 96],
  ].forEach(([crest, spacing, tall], n) => {
    // A sequence for each row keeps a change in one from disturbing the others. The last row gets
    // 34, which pond uses again.
    const next = seq(31 + n);
    const mist = down(g, crest - tall, crest, alpha(ink.blush, 0), alpha(ink.blush, 0.32));
    // The mist is painted before the row's own ground and trees, so it veils the rows behind and
    // leaves this one clear.
    box(g, 0, crest - tall, 300, tall, mist);
    // The ground begins a little above the crest, at about 313.5 for the last row, and the trees
    // are rooted below that line at crest + 4, so no gap shows under them.
    wash(g, DAWN_NEEDLES[n], crest - 0.13 * tall);
    for (const x of steps(-10, 309, spacing)) {
      // the sun lights each tree a little differently
      const col = toned(DAWN_NEEDLES[n], 0.16 * next() - 0.04);
      // Three numbers go to a tree, in the order tone, position, height. Heights run from 0.74 to
      // 1.3 of tall, about 71 to 125 in the nearest row.
      pine(g, x + 10 * next(), crest + 4, tall * (0.74 + 0.56 * next()), col, DAWN_NEEDLES[n]);
    }
  });
}

/** Still water that reflects the nearest row and the sun. */
function pond(g: Pen): void {
  const water = down(g, 334, 400, mix(ink.dustyRose, ink.peach, 0.5), ink.dustyRose, ink.grey);
  reflection(g, 334, 0.5, water, () => {
    // The same argument as the nearest row, 31 + 3, and the same steps of 24 below, so the
    // reflected trees stand under the real ones. Change either place and the two drift apart.
    const next = seq(34);
    for (const x of steps(-10, 309, 24)) {
      // Discards the number that the real tree spends on its tone, which keeps position and height
      // in step.
      next();
      const stem = x + 10 * next();
      pine(g, stem, 334, 46 * (0.74 + 0.56 * next()), DAWN_NEEDLES[3], DAWN_NEEDLES[3]);
    }
  });
  // The sun's glitter lies under the sun at x 200. From y 350 to 392 its half width shrinks from
  // 30 to 14.4 and its opacity from 0.75 to 0.33.
  for (const k of upTo(7)) {
    oval(
      g,
      200 + 3 * sin(2.4 * k),
      350 + 7 * k,
      30 - 2.6 * k,
      2.6,
      0,
      alpha(ink.ivory, 0.75 - 0.07 * k),
    );
  }
  swell(g, 338, 398, 26, alpha(ink.blush, 0.28), 4);
  ripples(g, 340, 396, 22, alpha(DAWN_NEEDLES[3], 0.3), 9);
}

/** Reeds on both shores, and a heron standing among them. */
function reeds(g: Pen): void {
  const dark = darker(ink.slate, 0.75);
  shape(g, "M0 372Q30 372 52 384T96 402H0ZM300 380Q268 380 250 390T226 402H300Z", dark);
  const next = seq(6);
  for (const i of upTo(34)) {
    // One reed in three goes to the right shore, between 254 and 300, the others to the left. Both
    // branches take one number, so the choice doesn't shift the rest.
    const x = i % 3 ? 70 * next() : 300 - 46 * next();
    const foot = 382 + 14 * next();
    const tall = 34 + 42 * next();
    const lean = 0.3 * next() - 0.15;
    petal(g, x, foot, tall, 1.4, UP + lean, dark);
    if (i % 4 === 0) {
      // The head sits at nine tenths of the reed's length. For leans up to 0.15 the sine is almost
      // the angle itself, so lean * tall is close enough for the sideways shift.
      line(g, `M${x + 0.9 * lean * tall} ${foot - 0.9 * tall}l${lean * 8} -9`, dark, 3.4);
    }
  }
  // The heron is drawn around its feet at (0, 0), in the reeds' colour, so that its parts merge
  // into one silhouette.
  at(g, 96, 398, 0.8, 0, () => {
    line(g, "M-1 0L-2 -26M4 0L3 -25", dark, 1.2);
    shape(g, "M-17 -23C-12 -38 2 -42 8 -36C12 -30 6 -22 -2 -22Q-10 -22 -17 -23Z", dark);
    line(g, "M5 -35C14 -42 2 -52 8 -60", dark, 3);
    shape(
      g,
      "M4.500 -60Q7 -65.500 11 -63L25 -59.400L10 -58.600Q5 -57 4.500 -60ZM6 -63L-3 -61L6 -60.600Z",
      dark,
    );
  });
}

export function birches(g: Pen): void {
  // Shared by the crowns, the bark and the fallen leaves, in that order. The distant trees have a
  // sequence of their own.
  const next = seq(53);
  backdrop(g, 300, ink.skyBlue, ink.paleBlue, ink.ice);
  ground(g, 300, mix(ink.yellow, ink.ochre, 0.35));
  tufts(g, 304, 400, 110, alpha(ink.olive, 0.6), 2);
  farBirches(g);
  for (const i of upTo(40)) {
    const col = cycle([ink.gold, ink.yellow, ink.lemon], i);
    // The power of 1.4 gathers the foliage near the top: a number of 0.5 gives y 50.8 instead of
    // 69.
    foliage(g, 300 * next(), 150 * next() ** 1.4 - 6, 14 + 15 * next(), col, 0.22);
  }
  [
    [24, 14],
    [78, 22],
    [130, 12],
    [176, 26],
    [236, 16],
    [280, 20],
  ].forEach(([x, w], k) => {
    const foot = 330 + 18 * (k % 3);
    footing(g, x + 0.6 * w, foot, 1.7 * w, 4);
    // Branches come before the trunk, which hides where they start. The cosine varies their
    // height: on the first tree the right one starts at y 195 and the left one at 105.
    for (const side of [-1, 1]) {
      line(
        g,
        `M${x} ${150 + 45 * side * cos(k)}q${20 * side} -14 ${30 * side} -62m${-12 * side} 38l${20 * side} -12`,
        ink.brown,
        1.3,
      );
    }
    // The trunk is w wide up to the top edge and flares over its last 24 units to 1.4 w, so a
    // width of 14 becomes 19.6 at the foot.
    const stem = `M${x - 0.7 * w} ${foot}q${0.2 * w} -6 ${0.2 * w} -24V0h${w}V${foot - 24}q0 18 ${0.2 * w} 24q${-0.7 * w} 4 ${-1.4 * w} 0Z`;
    marked(
      g,
      stem,
      across(g, x - w / 2, x + w / 2, ink.ivory, ink.white, ink.mist, ink.stone),
      () => {
        for (const y of steps(4, foot, 6)) {
          // The fraction scatters the fine bark lines across the trunk: y 4 on the first tree
          // gives 0.48, so the line starts 0.48 w from the left side. Above two thirds it passes
          // the right side, where marked has to trim it.
          box(g, x - w * 0.5 + w * ((y * 0.37 + k / 3) % 1), y, w / 3, 0.6, shadow(0.25));
        }
        // Dark scars start alternately at the left side and 0.3 w further in. They take two
        // numbers each, for height and length.
        for (const j of upTo(9)) {
          petal(
            g,
            x - w / 2 + (j % 2) * 0.3 * w,
            22 + 34 * j + 10 * next(),
            w * (0.4 + 0.4 * next()),
            2,
            0.1 * sin(j),
            ink.charcoal,
          );
        }
        // The shade at the foot comes after the bark so that it darkens the marks as well.
        wash(g, down(g, foot - 26, foot, shadow(0), shadow(0.55)), foot - 26);
      },
    );
  });
  // Leaves are scattered after the trunks, so some lie across their feet.
  for (const i of upTo(80)) {
    petal(
      g,
      300 * next(),
      320 + 80 * next(),
      8.5,
      2.2,
      TAU * next(),
      cycle([ink.orange, ink.primrose, ink.wood], i),
    );
  }
}

/** Thin birches in the haze, with their own crowns, and bushes at their feet. */
function farBirches(g: Pen): void {
  const next = seq(20);
  const haze = mix(ink.ice, ink.straw, 0.3);
  hill(g, 276, mix(ink.sage, ink.paleBlue, 0.4), 9, 40, 1.4, 306);
  for (const i of upTo(16)) {
    const x = 10 + 19 * i + 9 * next();
    const w = 3 + 3 * next();
    // The trunks run from the top edge to 304, just past the horizon at 300.
    box(
      g,
      x,
      0,
      w,
      304,
      across(g, x, x + w, lighter(haze, 0.6), haze, mix(haze, ink.greyBlue, 0.4)),
    );
    for (const y of steps(20, 290, 26)) {
      box(g, x, y + 20 * next(), 0.6 * w, 1.4, alpha(ink.slate, 0.5));
    }
  }
  for (const i of upTo(26)) {
    const x = 300 * next();
    const y = 60 + 120 * next();
    foliage(g, x, y, 13 + 9 * next(), mix(ink.lemon, haze, 0.3 + 0.3 * (i % 2)), 0.16);
  }
  // The row of bushes, centred near y 299, hides the cut ends of the trunks at 304 and must follow
  // them.
  for (const i of upTo(17)) {
    const col = cycle([mix(ink.olive, ink.gold, 0.5), ink.gold, mix(ink.orange, ink.gold, 0.5)], i);
    foliage(g, 19 * i, 299 + 3 * sin(2 * i), 9 + 5 * next(), col, 0.26);
  }
}

export function hyrcan(g: Pen): void {
  const fog = lighter(mix(ink.sage, ink.mist, 0.6));
  backdrop(g, 330, fog, mix(ink.sage, ink.greyBlue, 0.3), mix(ink.moss, ink.deepTeal, 0.5));
  glow(g, 70, 10, 160, ink.ivory, 0.7);
  // Base height and crown radius of three rows, from far to near.
  [
    [120, 26],
    [175, 34],
    [235, 44],
  ].forEach(([base, r], n) => {
    const next = seq(61 + n);
    const green = [mix(ink.sage, ink.teal, 0.2), mix(ink.green, ink.teal, 0.25), ink.forest][n];
    for (const i of upTo(6)) {
      const x = 56 * i + 24 * next() - 4;
      const top = base - 40 - 30 * next();
      const col = toned(green, 0.14 * sin(2.5 * i + n));
      // The share of bark goes from 0.3 to 0.6 to 0.9, so distant trunks almost melt into their
      // leaves.
      const wood = mix(green, ink.bark, 0.3 + 0.3 * n);
      // All the trunks reach down to 330, whatever their row, because the hill painted later from
      // about 300 covers their feet.
      trunk(g, x, 330, 7 + 4 * n, 330 - top, wood);
      // A forked branch reaches towards the two smaller clumps at the sides. The foliage follows
      // and covers its ends.
      line(
        g,
        `M${x - 0.6 * r} ${top + r}L${x} ${top + 1.7 * r}L${x + 0.6 * r} ${top + 0.8 * r}`,
        wood,
        2.5 + 1.5 * n,
      );
      foliage(g, x, top, r, col, 0.16 + 0.08 * n);
      foliage(g, x - 0.7 * r, top + 14, 0.7 * r, col, 0.16 + 0.08 * n);
      foliage(g, x + 0.7 * r, top + 12, 0.75 * r, col, 0.16 + 0.08 * n);
    }
    // Fog lies over the feet of the first two rows, from 130 to 180 over the first, and fades out
    // at both edges. The nearest row is left without it, which brings it forward.
    if (n < 2) {
      box(
        g,
        0,
        base + 10,
        300,
        50,
        down(g, base + 10, base + 60, alpha(fog, 0), alpha(fog, 0.75), alpha(fog, 0)),
      );
    }
  });
  hill(g, 300, mix(ink.moss, ink.grass, 0.4), 8, 40, 0.7);
  tufts(g, 312, 400, 110, alpha(ink.lime, 0.5), 3);
  brook(g);
  stones(g);
}

function brook(g: Pen): void {
  const stream =
    "M160 292C130 310 186 322 150 340S84 372 104 402H186C150 376 214 356 206 334S154 308 170 292Z";
  // The water covers the inner half of this stroke, so a dark bank 1.5 wide remains.
  line(g, stream, alpha(ink.fir, 0.5), 3);
  marked(g, stream, down(g, 292, 400, ink.ice, ink.skyBlue), () =>
    swell(g, 300, 400, 50, light(0.5), 4),
  );
}

function stones(g: Pen): void {
  const next = seq(7);
  for (const _ of upTo(14)) {
    const x = 40 + 220 * next();
    const y = 320 + 75 * next();
    // The shadow goes first, a little lower and to the right, so the stone leaves just a rim of it
    // visible.
    oval(g, x + 1, y + 2, 8, 3.4, 0, shadow(0.25));
    oval(g, x, y, 7, 4, 0, rounded(g, x, y, 6, ink.stone, 0.45));
  }
}

export function mushroom(g: Pen): void {
  backdrop(g, 260, darker(ink.fir), ink.forest, ink.green);
  glow(g, 60, 70, 190, ink.lime, 0.35);
  hill(g, 248, ink.grass, 8, 30, 2);
  ridge(g, 276, down(g, 270, 400, ink.brown, ink.bark), 6, 24, 3);
  swell(g, 290, 400, 50, alpha(ink.tan, 0.18), 1);
  tufts(g, 256, 284, 90, ink.lime, 2);
  ferns(g);
  for (const [x, y, size] of [
    [100, 330, 52],
    [210, 350, 38],
    [60, 370, 24],
  ]) {
    // toadstool is drawn for a size of 50, so 52 becomes a scale of 1.04 and 24 a scale of 0.48.
    at(g, x, y, size / 50, 0, () => toadstool(g));
  }
}

function ferns(g: Pen): void {
  for (const [x, y, scale, lean] of [
    [150, 256, 1.2, 0],
    [62, 260, 1, -0.24],
    [238, 252, 1, 0.24],
  ]) {
    at(g, x, y, scale, lean, () => {
      line(g, "M0 0V-168", ink.grass, 2);
      leaf(g, 0, -160, 18, 3, UP, ink.lime);
      // Nine pairs of fronds climb the stem, from 26 to 158 above the ground, while their length
      // falls from 40 to 13.6 and their colour turns to lime.
      for (const i of upTo(9)) {
        const len = 40 - 3.3 * i;
        const col = mix(ink.grass, ink.lime, i / 8);
        twice(g, 0, () =>
          at(g, 0, -26 - 16.5 * i, 1, -0.3 - 0.04 * i, () => {
            for (const t of steps(0.08, 0.85, 0.11)) {
              for (const side of [-1, 1]) {
                // Leaflets shorten towards the tip of the frond: with a length of 40 the first is
                // 10.7 long and the one at 0.74 is 4.1.
                petal(g, t * len, 0, 0.25 * len * (1.15 - t), 0.05 * len, 0.95 * side, col);
              }
            }
            // The middle of the frond comes last and covers the roots of the leaflets.
            petal(g, 0, 0, len, 0.05 * len, 0, lighter(col, 0.15));
          }),
        );
      }
    });
  }
}

function toadstool(g: Pen): void {
  footing(g, 6, 0, 40, 8, 0.5);
  oval(g, 0, -62, 52, 10, 0, ink.sand);
  // Gills fan out from (0, -66) to the front rim of the underside. Equal steps of angle bring
  // their ends closer together at the sides, as on a round cap seen from slightly below.
  for (const i of steps(-8, 8, 1)) {
    rod(g, [0, -66, 50 * sin(0.18 * i), -62 + 9.5 * cos(0.18 * i)], ink.wood, 0.6);
  }
  shape(
    g,
    "M-10 -64C-10 -40 -13 -24 -17 -10Q-18 3 0 3T17 -10C13 -24 10 -40 10 -64Z",
    barrel(g, -16, 16, ink.cream),
  );
  // The ring overlaps the stem, so it comes after it, and the cap comes last to hide the top of
  // both the stem and the underside.
  shape(g, "M-10 -48H10L17 -35Q9 -30 0 -34Q-9 -30 -17 -35Z", barrel(g, -17, 20, ink.ivory));
  const outline = "M-56 -62C-56 -122 56 -122 56 -62Q54 -57 44 -60Q0 -68 -44 -60Q-54 -57 -56 -62Z";
  marked(g, outline, rounded(g, 0, -80, 52, ink.red, 0.45), () => {
    for (const [x, y, r] of [
      [-35, -77, 7],
      [-10, -95, 8],
      [8, -76, 7],
      [32, -86, 7.5],
    ]) {
      // Spots are flattened and turned by x / 60 to follow the dome: the one at -35 tilts by about
      // -0.58, the one at 32 by 0.53.
      oval(g, x, y, r, 0.72 * r, x / 60, ink.ivory);
    }
  });
}
