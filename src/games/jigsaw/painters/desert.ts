// biome-ignore format: a long list of imports
import {
  across, alpha, arch, at, backdrop, ball, barrel, box, CAMEL, camel, clipped, cos, courses,
  cycle, darker, disc, down, facet, fill, foliage, footing, glow, ground, hill, light, lighter,
  line, marked, mix, oval, type Pen, PI, petal, rhombus, ripples, rod, seq, shadow, shape, sin,
  sky, starfield, steps, stroke, sun, swell, TAU, toned, twice, UP, upTo, wall,
} from "../drawing";
import * as ink from "../drawing/inks";

export function dunes(g: Pen): void {
  backdrop(g, 230, darker(ink.purple, 0.2), ink.coral, lighter(ink.yellow, 0.4));
  sun(g, 210, 175, 34, ink.primrose);
  const bands = [
    [215, 14, 0.4],
    [255, 20, 2.2],
    [315, 24, 4.1],
    [365, 12, 1],
  ];
  const sands = [
    mix(ink.apricot, ink.amber, 0.3),
    mix(ink.orange, ink.tan, 0.35),
    mix(ink.terracotta, ink.rust, 0.5),
    mix(ink.maroon, ink.rust, 0.35),
  ];
  // The bands go from far to near. Each is filled down to y = 400, so the next one covers its
  // lower part and the order cannot change.
  bands.forEach(([y0, amp, ph], i) => {
    // Gives one dune's ridge as a flat list of x and y. below lowers the line and shift slides its
    // waves, so the silhouette, the ripples and the bright rim come from one formula and stay in
    // step.
    const crest = (below: number, shift = 0) =>
      steps(0, 300, 5).flatMap((x) => [
        x,
        y0 +
          below +
          amp * sin((0.8 * TAU * x) / 300 + ph + shift) +
          0.25 * amp * sin(x / 41 + ph + 3 * shift),
      ]);
    facet(
      g,
      [...crest(0), 300, 400, 0, 400],
      across(g, 0, 300, darker(sands[i], 0.1), lighter(sands[i], 0.1)),
    );
    clipped(g, () => {
      const x = cycle([235, 190, 40, 250], i);
      // The ridge can rise 1.25 * amp above y0, and this start is higher than that as long as amp
      // is under 32. The clip then ends the shaded slope exactly at the ridge.
      const y = y0 - amp - 8;
      const lee = `M${x} ${y}c-30 30 34 34 -6 58s-50 24 -70 50H-20V${y}Z`;
      shape(g, lee, across(g, x - 150, x + 10, alpha(ink.wine, 0), alpha(ink.wine, 0.3)));
      for (const k of steps(1, 11, 1)) {
        rod(g, crest(7 * k, 0.07 * k), k % 2 ? light(0.12) : shadow(0.07), 1);
      }
      // The line is centred on the edge of the clip, so about half of its 2.4 width shows.
      rod(g, crest(0), alpha(ink.primrose, 0.5), 2.4);
    });
  });
  for (const [x, y, scale] of [
    [70, 247, 1],
    [104, 251, 0.9],
    [134, 254, 0.8],
  ]) {
    camel(g, x, y, 1.08 * scale, ink.umber);
  }
}

export function oasis(g: Pen): void {
  backdrop(g, 220, ink.cyan, ink.aqua, ink.primrose);
  glow(g, 20, 20, 190, ink.white, 0.5);
  hill(g, 190, mix(ink.orange, ink.apricot, 0.55), 12, 50, 1);
  hill(g, 230, mix(ink.gold, ink.straw, 0.4), 10, 40, 3);
  swell(g, 240, 330, 40, light(0.2), 2);
  const shore =
    "M20 304C14 282 62 272 100 270S170 256 216 266S290 286 280 306S220 340 150 340S26 328 20 304Z";
  // Both shore lines go under the water. The pool covers their inner halves and leaves 6 of the
  // pale edge and 3 of the grass outside it.
  line(g, shore, alpha(ink.olive, 0.5), 12);
  line(g, shore, mix(ink.grass, ink.olive, 0.3), 6);
  shape(g, shore, down(g, 260, 340, ink.teal, ink.turquoise));
  oval(
    g,
    150,
    302,
    120,
    32,
    0,
    down(g, 266, 334, ink.turquoise, lighter(ink.skyBlue, 0.3), ink.skyBlue),
  );
  clipped(g, () => {
    swell(g, 268, 334, 30, alpha(ink.teal, 0.22), 1);
    ripples(g, 278, 322, 8, ink.white, 6);
  });
  reedsRound(g, 150, 300);
  // The near sand is painted after the water and reeds because it cuts off the front of the pool.
  // The two tall palms stand on it, so the palms follow.
  shape(g, "M0 328Q60 322 110 333T220 328T300 326V400H0Z", down(g, 325, 400, ink.straw, ink.gold));
  swell(g, 338, 400, 22, alpha(ink.terracotta, 0.14), 3);
  ripples(g, 342, 396, 14, alpha(ink.brown, 0.35), 2);
  for (const [x, y, h, shift] of [
    [120, 270, 100, -10],
    [196, 268, 110, 16],
    [50, 330, 150, 20],
    [250, 320, 170, -24],
  ]) {
    palm(g, x, y, h, shift);
  }
}

/** Reeds along the far shore of a pool centred at x, y. */
function reedsRound(g: Pen, x: number, y: number): void {
  const next = seq(16);
  for (const i of upTo(90)) {
    // Angles from PI to TAU have a negative sine, which is upwards here, so the reeds keep to the
    // far side. The divisor 90 must equal the number of reeds for them to span the whole half
    // circle.
    const turn = PI + (PI * (i + next())) / 90;
    const footX = x + 132 * cos(turn);
    const footY = y + 36 * sin(turn) + 3 * next();
    const col = mix(ink.grass, ink.forest, 0.7 * next());
    petal(g, footX, footY, 8 + 13 * next(), 1.2, UP + 0.5 * next() - 0.25, col);
  }
}

/**
 * The foot of the trunk is at x, y and its top is h higher and shift to the side. The sideways
 * move grows with the square of the height, so the trunk starts upright and leans more towards the
 * crown.
 */
function palm(g: Pen, x: number, y: number, h: number, shift: number): void {
  footing(g, x + 4, y, h / 7, h / 36);
  for (const i of upTo(21)) {
    const up = i / 21;
    const w = h * (0.036 - 0.0006 * i);
    const cx = x + shift * up * up;
    const cy = y - h * up;
    // The extra 1 makes each piece overlap the next and hides the seams. A piece is also narrower
    // at its foot than at its top, which gives the trunk its rings.
    const high = h / 21 + 1;
    facet(
      g,
      [cx - 0.8 * w, cy, cx - w, cy - high, cx + w, cy - high, cx + 0.8 * w, cy],
      barrel(g, cx - w, cx + w, i % 2 ? ink.wood : mix(ink.wood, ink.brown, 0.6)),
    );
  }
  // The crown is drawn for a palm 150 tall and scaled to fit others.
  at(g, x + shift, y - h, h / 150, 0, () => {
    // Fronds 3 and 4 point almost straight up and come first; the order then works outwards, so
    // the drooping side fronds lie over them.
    for (const k of [3, 4, 2, 5, 1, 6, 0, 7]) {
      const angle = PI + (k * PI) / 7;
      const dx = cos(angle);
      const dy = sin(angle) - 0.25;
      const droop = 12 + 22 * Math.abs(cos(angle));
      // Gives a point on the frond's rib, with t from 0 at the crown to 1 at the tip. For k = 0
      // the tip is at (-56, -12.5 + 34), or (-56, 21.5).
      const rib = (t: number) => [56 * dx * t, 50 * dy * t + droop * t * t];
      const col = k % 2 ? ink.forest : mix(ink.forest, ink.green, 0.55);
      for (const t of steps(0.14, 1, 0.066)) {
        const [px, py] = rib(t);
        // This is the direction of the rib at t, taken from the slope of the formula in rib. If
        // that formula changes, this has to change with it.
        const heading = Math.atan2(50 * dy + 2 * droop * t, 56 * dx);
        for (const side of [-1, 1]) {
          petal(
            g,
            px,
            py,
            15 - 7 * t,
            1.4,
            heading + side * (0.95 - 0.5 * t),
            toned(col, 0.1 * side),
          );
        }
      }
      // flatMap also passes an index, which rib ignores because it takes one parameter. A second
      // parameter there would silently receive it.
      rod(g, steps(0, 1, 0.125).flatMap(rib), ink.fir, 1.3);
    }
    for (const cx of [-8, 8, 0]) {
      for (const i of upTo(8)) {
        // The middle bunch hangs 3 lower than the side ones and is drawn last, in front of them.
        ball(g, cx + 3 * sin(2.4 * i), 4 + 1.4 * i + (cx ? 0 : 3), 2.3, ink.rust);
      }
    }
  });
}

export function desertnight(g: Pen): void {
  sky(g, 400, [
    [0, ink.midnight],
    [0.7, darker(ink.violet, 0.15)],
    [1, ink.lilac],
  ]);
  // A slanting band of haze from (0, 40) to about (304, 192). The glows are 38 apart across and at
  // least 42 in radius, so they run together. The stars go on top.
  for (const i of upTo(9)) {
    glow(
      g,
      38 * i,
      40 + 19 * i + 9 * sin(2 * i),
      54 + 12 * sin(3 * i),
      i % 3 ? ink.lilac : ink.pink,
      0.22,
    );
  }
  starfield(g, seq(37), 120, 260, ink.white, 1.7);
  hill(g, 280, darker(ink.purple, 0.3), 12, 50, 0.5);
  hill(g, 320, mix(ink.purple, ink.mauve, 0.3), 9, 42, 2.6);
  swell(g, 335, 400, 26, alpha(ink.lilac, 0.12), 4);
  glow(g, 210, 340, 70, ink.amber, 0.85);
  glow(g, 262, 352, 50, ink.apricot, 0.5);
  tent(g);
  campfire(g);
  restingCamel(g);
}

function tent(g: Pen): void {
  footing(g, 94, 341, 76, 7);
  line(g, "M100 270Q70 318 24 342M100 270Q130 318 174 342M100 272V262", ink.tan, 0.9);
  const outline = "M40 340Q78 310 100 270Q122 310 160 340Z";
  marked(g, outline, across(g, 40, 160, darker(ink.brass), ink.gold, ink.lemon), () => {
    for (const x of [52, 76, 124, 148]) {
      // The control point is two thirds of the way from the fold's foot to the peak at x = 100.
      // For x = 52 it is 84, inside the straight line, so the folds curve inwards like the sides
      // of the tent.
      line(g, `M100 270Q${(x + 200) / 3} 312 ${x} 340`, alpha(ink.rust, 0.45), 3);
    }
    shape(g, "M100 292Q98 322 86 340H114Q102 322 100 292Z", ink.umber);
  });
}

function campfire(g: Pen): void {
  line(g, "M197 350L223 343M198 343L222 351", ink.bark, 4);
  const flame =
    "M0 0C-15 -1 -14 -14 -9 -22Q-8 -16 -5 -15C-7 -24 -2 -30 2 -36C2 -27 8 -24 7 -16Q10 -18 11 -22C15 -12 14 -1 0 0Z";
  // The flame's base is at the origin, so the smaller copy shrinks towards the ground and both
  // stay rooted at the same spot.
  at(g, 210, 346, 1, 0, () => shape(g, flame, down(g, -36, 0, ink.coral, ink.orange)));
  at(g, 210, 346, 0.58, 0, () => shape(g, flame, down(g, -36, 0, ink.yellow, ink.primrose)));
}

function restingCamel(g: Pen): void {
  footing(g, 268, 371, 34, 5);
  // The minus sign mirrors the camel. Its eye, 19.8 along in its own units, lands at about 268 -
  // 31.7 = 236, on the side facing the fire at 210.
  at(g, 268, 362, -1.6, 0, () => {
    shape(g, CAMEL, across(g, -10, 24, ink.umber, ink.umber, ink.brown));
    line(g, "M-11 2L-4 4.5H-13M6 2L13 4.6H3M-12.6 -2Q-15 1 -15 4", ink.umber, 2.2);
    disc(g, 19.8, -12.8, 0.4, ink.amber);
  });
}

export function caravanserai(g: Pen): void {
  backdrop(g, 290, ink.amber, ink.apricot, lighter(ink.peach, 0.4));
  sun(g, 60, 80, 24, ink.white);
  for (const [x, h, shift] of [
    [10, 88, -6],
    [292, 104, 8],
  ]) {
    palm(g, x, 292, h, shift);
  }
  inn(g);
  // The ground comes after the inn and the palms and hides their lowest few units, so they seem to
  // stand in the sand.
  ground(g, 288, mix(ink.gold, ink.straw, 0.45));
  box(g, 0, 288, 300, 14, down(g, 288, 302, shadow(0.2), shadow(0)));
  ripples(g, 300, 396, 16, alpha(ink.brown, 0.3), 12);
  for (const [x, y, scale] of [
    [60, 350, 1.4],
    [120, 360, 1.3],
    [180, 368, 1.2],
  ]) {
    camel(g, x, y, 1.1 * scale, ink.bark);
  }
}

function inn(g: Pen): void {
  const clay = mix(ink.tan, ink.terracotta, 0.15);
  const gloom = (y0: number, y1: number) => down(g, y0, y1, ink.umber, ink.brown);
  for (const i of upTo(9)) shape(g, `M${29 + 28.5 * i} 151v-7l7 -6l7 6v7Z`, darker(clay, 0.1));
  wall(g, 20, 150, 260, 140, clay);
  courses(g, 20, 150, 260, 140, 13, 6);
  twice(g, 150, () => {
    for (const x of [54, 72, 90]) {
      line(g, `M${x - 1} 252V192h15V252`, light(0.3), 1);
      // arch is given no colour, so it needs the fill that follows it. The gateway further down
      // works the same way.
      arch(g, x, 250, 13, 40, true);
      fill(g, gloom(190, 270));
    }
    box(g, 50, 172, 60, 3, shadow(0.2));
  });
  for (const x of [14, 256]) {
    box(g, x, 130, 30, 160, barrel(g, x, x + 30, mix(clay, ink.brown, 0.45)));
    courses(g, x, 130, 30, 160, 8, 6);
    box(g, x - 2, 130, 34, 6, barrel(g, x, x + 30, clay));
    rod(
      g,
      steps(0, 30, 5).flatMap((dx, i) => [x + dx, 148 + 6 * (i % 2)]),
      ink.straw,
      1.2,
    );
  }
  // This shadow starts at the right edge of the gatehouse, 100 + 100. If the gatehouse is moved or
  // widened, move it too.
  box(g, 200, 150, 7, 140, shadow(0.2));
  wall(g, 100, 120, 100, 170, lighter(clay, 0.2));
  courses(g, 100, 120, 100, 170, 13, 6);
  box(g, 97, 118, 106, 6, darker(clay, 0.15));
  line(g, "M108 290V136H192V290M108 152H192", mix(clay, ink.brown, 0.6), 2);
  for (const x of steps(115, 185, 10)) rhombus(g, x, 144, 4, 5, mix(clay, ink.brown, 0.6));
  arch(g, 118, 290, 64, 76, true);
  fill(g, gloom(170, 320));
  stroke(g, ink.straw, 3);
  arch(g, 129, 290, 42, 62, true);
  fill(g, darker(ink.umber));
}

export function mesas(g: Pen): void {
  backdrop(g, 260, ink.blue, ink.azure, ink.paleBlue);
  glow(g, 0, 30, 220, ink.ice, 0.4);
  rocks(g);
  ground(g, 260, mix(ink.orange, ink.apricot, 0.5));
  swell(g, 266, 296, 20, alpha(ink.rust, 0.2), 5);
  hill(g, 300, mix(ink.terracotta, ink.red, 0.25), 6, 40, 1);
  swell(g, 315, 400, 30, alpha(ink.apricot, 0.22), 6);
  for (const [x, y, r] of [
    [48, 336, 14],
    [140, 368, 17],
    [272, 318, 10],
  ]) {
    footing(g, x + r, y + 0.8 * r, 2.4 * r, 0.4 * r);
    foliage(g, x, y, r, ink.olive);
    foliage(g, x + r, y + 0.25 * r, 0.7 * r, ink.olive);
  }
  cactus(g);
}

function rocks(g: Pen): void {
  /** Rock in level layers, with cracks from top to bottom. */
  function rock(outline: string, [left, right]: number[], top: number, col: string): void {
    // The numbers are seeded with the rock's top, so changing top also changes its layers and
    // cracks, and two rocks with equal tops would draw the same numbers.
    const next = seq(top);
    marked(g, outline, across(g, left, right, lighter(col, 0.14), col, darker(col, 0.28)), () => {
      for (const y of steps(top + 16, 262, 9)) {
        line(
          g,
          `M${left} ${y}q40 ${8 * next() - 4} ${right - left} 0`,
          next() < 0.5 ? light(0.14) : shadow(0.13),
          1 + 4 * next(),
        );
      }
      for (const x of steps(left + 16, right - 8, 13)) {
        facet(
          g,
          [x, top + 8, x + 5, top + 8, x + 2 + 4 * next(), top + 50 + 50 * next()],
          shadow(0.2),
        );
      }
      shape(g, `M${left} ${top}H${right}v11q-30 5 -55 0t-80 2Z`, alpha(ink.maroon, 0.55));
    });
  }
  const red = mix(ink.red, ink.rust, 0.6);
  rock("M0 140H58L64 146L66 178L88 181L93 188L95 222Q108 246 132 264H0Z", [0, 132], 140, red);
  rock(
    "M150 264Q172 238 178 206L181 120L188 110H258L266 117L269 200Q276 238 298 264Z",
    [150, 298],
    110,
    red,
  );
  const span =
    "M106 266Q118 244 116 218C114 190 136 176 160 177C190 176 204 194 203 220Q202 248 214 266H186C190 236 182 203 160 202C138 202 130 236 134 266Z";
  // The outline goes up and back down around the opening, so the scene behind shows through the
  // arch. The top is given as 158 though the stone begins near 177, which puts the dark cap
  // outside the outline.
  rock(span, [106, 230], 158, ink.orange);
}

function cactus(g: Pen): void {
  footing(g, 238, 372, 24, 4);
  const cactus = "M230 368V312M230 350h-7q-8 0 -8 -8v-12M230 341h7q8 0 8 -8v-12";
  // One path is drawn three times, each thinner and lighter. Moving the second by -1 leaves 1 of
  // the dark green on the left of an upright stem and 3 on the right, as shade.
  line(g, cactus, ink.forest, 9);
  at(g, -1, 0, 1, 0, () => line(g, cactus, ink.green, 5));
  at(g, -1.5, 0, 1, 0, () => line(g, cactus, ink.lime, 0.8));
}
