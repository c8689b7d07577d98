// biome-ignore format: a long list of imports
import {
  across, alpha, around, at, backdrop, ball, barrel, beadyEye, box, cos, cycle, darker, disc, down,
  even, facet, footing, glow, hill, light, lighter, lin, line, litWindow, marked, mix, oval,
  type Pen, peak, pine, radial, ridge, ring, rod, seq, shadow, shape, sin, snowfall, steps, strew,
  stroke, swell, TAU, tiers, twice, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** Blue hollows in a snowfield. */
function drifts(g: Pen, y0: number, seed: number): void {
  swell(g, y0, 400, 34, alpha(ink.skyBlue, 0.3), seed);
}

/**
 * Painted from back to front. The arms start inside the middle ball, which then covers their inner
 * ends; the scarf hides the joint below the head, and the snow falls in front of everything.
 */
export function snowman(g: Pen): void {
  backdrop(g, 320, ink.blue, ink.skyBlue, ink.ice);
  ridge(g, 300, down(g, 290, 400, ink.white, ink.ice), 8, 46, 1);
  drifts(g, 320, 1);
  footing(g, 166, 362, 90, 13, 0.22);
  stickArms(g);
  snowballs(g);
  scarf(g);
  topHat(g);
  faceAndButtons(g);
  snowfall(g, 21, 70, 1.5, 4);
}

function stickArms(g: Pen): void {
  line(
    g,
    "M110 202L76 186L48 190M76 186L60 168M62 188L50 202M190 198L222 176L250 150M232 167L234 146M236 163L258 166",
    ink.brown,
    4.4,
  );
}

function snowballs(g: Pen): void {
  // From the bottom up, so that each ball covers the top of the one beneath.
  for (const [y, r] of [
    [300, 66],
    [210, 48],
    [140, 34],
  ]) {
    disc(
      g,
      150,
      y,
      r,
      radial(
        g,
        150 - 0.35 * r,
        y - 0.35 * r,
        1.5 * r,
        ink.white,
        ink.white,
        mix(ink.paleBlue, ink.lavender, 0.4),
      ),
    );
    // The shadow of the ball above, which is painted next and hides its upper part. For the lowest
    // ball it's centred at 300 - 0.62 * 66, about 259, where the middle ball ends at 258. The
    // head, with r = 34, gets none.
    if (r > 34) footing(g, 153, y - 0.62 * r, 0.62 * r, 0.2 * r, 0.12);
  }
}

function scarf(g: Pen): void {
  marked(
    g,
    "M160 174L178 170Q190 200 188 230L168 232Q170 202 160 174Z",
    across(g, 160, 190, ink.ruby, ink.red),
    () => line(g, "M160 212H192M160 221H192", ink.coral, 3),
  );
  for (const x of steps(170, 187, 4)) rod(g, [x, 230, x, 238], ink.red, 2);
  marked(
    g,
    "M120 158Q150 176 180 158Q188 166 184 175Q150 194 116 175Q112 166 120 158Z",
    barrel(g, 114, 186, ink.red),
    () => {
      // The folds lean away from the middle: the one at x = 118 ends 2.7 further left, while one
      // at x = 150 would be upright.
      for (const x of steps(118, 184, 5)) {
        rod(g, [x, 156, x + (x - 150) / 12, 190], shadow(0.14), 1.2);
      }
    },
  );
}

function topHat(g: Pen): void {
  // Everything is relative to the centre of the brim, so a single turn tilts the whole hat to the
  // left.
  at(g, 149, 113, 1, -0.08, () => {
    oval(g, 0, 0, 39, 7, 0, ink.black);
    shape(
      g,
      "M-23 -1L-26 -46Q0 -53 26 -46L23 -1Q0 5 -23 -1Z",
      barrel(g, -26, 26, ink.charcoal, 0.4),
    );
    line(g, "M-21 -8Q0 -3 21 -8", ink.slate, 6);
  });
}

function faceAndButtons(g: Pen): void {
  for (const x of [139, 161]) beadyEye(g, x, 133, 4);
  // The carrot starts at the middle of the head and ends at x = 192, beyond the head's edge at
  // 184, so it's seen from the side.
  const outline = "M150 140Q172 142 192 149Q170 152 150 151Q145 146 150 140Z";
  marked(g, outline, down(g, 140, 152, ink.amber, ink.orange), () =>
    line(g, "M158 140v5M167 147v5M175 143v4", ink.rust, 0.8),
  );
  for (const y of [202, 226, 274, 304]) ball(g, 150, y, 5, ink.charcoal);
}

/** A gable roof under thick snow, from the eaves at `y` upwards. */
function snowRoof(g: Pen, x: number, y: number, w: number, h: number): void {
  // Six scallops of w / 6 lead from the right end back to x, so their number and width belong
  // together. A curve hangs down half as far as its control point: with h = 27 that's about 3.4.
  const eaves = `q${-w / 12} ${h / 4} ${-w / 6} 0`.repeat(6);
  shape(
    g,
    `M${x} ${y}L${x + w / 2 - 3} ${y - h}q3 -2 6 0L${x + w} ${y}${eaves}Z`,
    across(g, x, x + w, ink.white, ink.white, mix(ink.paleBlue, ink.lavender, 0.4)),
  );
}

export function snowvillage(g: Pen): void {
  backdrop(g, 200, darker(ink.purple, 0.4), ink.violet, ink.pink);
  hill(g, 170, lighter(ink.lavender, 0.3), 16, 48, 0.8);
  wash(g, down(g, 190, 400, alpha(ink.ice, 0), alpha(ink.ice, 0.55)), 190);
  swell(g, 190, 380, 50, light(0.25), 1);
  // Each fir has x, the y of its foot, and its height. Houses have a scale instead of the height.
  // Those further down are mostly larger, as they are nearer.
  const firs = [
    [18, 204, 30],
    [96, 196, 34],
    [112, 202, 24],
    [206, 198, 30],
    [284, 206, 36],
    [84, 262, 44],
    [172, 258, 38],
    [292, 268, 48],
    [10, 352, 66],
    [196, 350, 60],
  ];
  const houses = [
    [34, 204, 0.52],
    [140, 200, 0.5],
    [232, 206, 0.56],
    [8, 262, 0.74],
    [106, 268, 0.78],
    [212, 264, 0.74],
    [28, 350, 1.06],
    [128, 356, 1.02],
    [222, 348, 1.1],
  ];
  // nearer things hide those behind them
  const village = [
    ...firs.map(([x, y, h]) => ({ y, paint: () => snowyFir(g, x, y, h) })),
    ...houses.map(([x, y, s], i) => ({ y, paint: () => snowyHouse(g, x, y, s, i) })),
  ];
  // Sorting keeps the order of equal values, so a fir stands behind a house with the same y, such
  // as the two at 204. The index i was taken before sorting, so it doesn't depend on the painting
  // order.
  for (const { paint } of village.sort((a, b) => a.y - b.y)) paint();
  ridge(g, 383, down(g, 378, 410, ink.white, ink.ice), 3, 24, 1);
  snowfall(g, 14, 50, 1, 3);
}

function snowyFir(g: Pen, x: number, y: number, h: number): void {
  footing(g, x, y, 0.4 * h, 0.06 * h, 0.2);
  pine(g, x, y, h, mix(ink.fir, ink.dusk, 0.45));
  // The same y and h as for the pine, so that the snow lies on its branches. Halfway down a tier,
  // the half-width is 0.5 * w, and the snow's corners are there.
  for (const { base, apex, w } of tiers(y, h)) {
    const top = apex;
    const hem = apex + 0.5 * (base - apex);
    facet(
      g,
      [
        x,
        top,
        x + 0.5 * w,
        hem,
        x + 0.16 * w,
        hem - 0.05 * h,
        x - 0.1 * w,
        hem + 0.02 * h,
        x - 0.5 * w,
        hem,
      ],
      lighter(ink.lavender, 0.65),
    );
  }
}

/** A house with its lower left corner at x, y. */
function snowyHouse(g: Pen, x: number, y: number, scale: number, i: number): void {
  const timbers = [ink.brown, ink.wood, mix(ink.rust, ink.bark, 0.5)];
  at(g, x, y, scale, 0, () => {
    glow(g, 30, 0, 44, ink.straw, 0.5);
    chimneySmoke(g, 46, -76);
    // The chimney reaches down to -50, below the slope of the roof, which is painted later and
    // hides its foot.
    wall(g, 42, -74, 9, 24, ink.umber);
    box(g, 40.5, -76, 12, 3.4, ink.white);
    // The houses are listed in rows of three. Adding one more per row shifts the timbers, so that
    // houses above each other differ: the first of each row get 0, 4 and 8.
    wall(g, 0, -46, 60, 46, cycle(timbers, i + Math.floor(i / 3)));
    for (const plank of steps(7, 42, 6)) box(g, 0, plank - 46, 60, 0.7, shadow(0.25));
    // Odd houses have a window and a door with a knob, even ones two windows.
    if (i % 2) {
      litWindow(g, 8, -32, 14, 15, ink.umber);
      wall(g, 34, -30, 15, 30, ink.umber);
      disc(g, 46, -14, 1, ink.gold);
    } else for (const left of [9, 37]) litWindow(g, left, -32, 14, 15, ink.umber);
    snowRoof(g, -7, -45, 74, 27);
    shape(g, "M-8 2q12 -9 30 -5q26 2 38 -2q6 2 10 7q-40 4 -78 0Z", lighter(ink.lavender, 0.6));
  });
}

/** Smoke that drifts to the right as it gets thinner. */
function chimneySmoke(g: Pen, x: number, y: number): void {
  // The drift grows with the square of k, so the smoke bends: the last puff, k = 8, is 40 higher
  // and about 32 further right. Its opacity is 0.11; with k = 10 it would be down to zero.
  for (const k of upTo(9)) {
    glow(
      g,
      x + 0.5 * k * k + 2 * sin(1.7 * k),
      y - 5 * k,
      6 + 1.4 * k,
      ink.lilac,
      0.55 - 0.055 * k,
    );
  }
}

export function cabin(g: Pen): void {
  backdrop(g, 260, ink.azure, ink.paleBlue, ink.ice);
  peak(g, [-50, 80, 200], 90, 244, mix(ink.paleBlue, ink.greyBlue, 0.6), 136);
  peak(g, [90, 210, 340], 60, 244, ink.steel, 116);
  // Covers the feet of both mountains, which end a little lower, at 244.
  ridge(g, 237, down(g, 232, 400, ink.white, ink.ice), 3, 40, 2);
  drifts(g, 248, 2);
  logCabin(g);
  ladenPines(g);
}

function logCabin(g: Pen): void {
  footing(g, 168, 322, 84, 10, 0.22);
  for (const i of upTo(7)) {
    const y = 250 + 10 * i;
    // Logs are 10.4 high at a pitch of 10, so each overlaps the next a little and no gap shows
    // between them.
    box(g, 100, y, 110, 10.4, down(g, y, y + 10, ink.wood, ink.wood, ink.bark));
    for (const x of [101, 209]) {
      disc(g, x, y + 5, 5, ink.tan);
      stroke(g, ink.brown, 1);
      ring(g, x, y + 5, 2, ink.wood, 0.7);
    }
  }
  // Bare wood below the snow. Its lower edge at 256 is about as low as the scallops hang, so it
  // shows in the notches between them.
  facet(g, [88, 256, 155, 208, 222, 256], ink.bark);
  snowRoof(g, 84, 250, 142, 50);
  line(g, "M84 250L152 200M226 250L158 200", alpha(ink.greyBlue, 0.6), 1);
  litWindow(g, 118, 272, 26, 24, ink.bark);
  wall(g, 166, 274, 26, 46, ink.umber);
  line(g, "M166 320V274H192V320", ink.tan, 1.5);
  shape(g, "M88 324q20 -10 50 -5t86 5Z", ink.snow);
}

function ladenPines(g: Pen): void {
  for (const [x, y, h] of [
    [40, 330, 80],
    [260, 340, 90],
    [70, 380, 60],
    [230, 390, 54],
  ]) {
    footing(g, x + 6, y, 0.45 * h, 4, 0.2);
    pine(g, x, y, h, mix(ink.forest, ink.deepTeal, 0.5));
    tiers(y, h).forEach(({ base, apex, w }, i) => {
      // The first two tiers carry a band of snow slightly above their lower edge, while the others
      // are covered from the tip down.
      const top = i < 2 ? base - 0.23 * h : apex;
      const hem = i < 2 ? base - 0.12 * h : base - 0.22 * h;
      // Half the width of the tier at a given height, growing evenly from the apex to w at the
      // base. The extra 0.6 lets the snow stick out beyond the branches.
      const reach = (level: number) => (w * (level - apex)) / (base - apex) + 0.6;
      // Three scallops, each two thirds of the half-width, lead from the right end of the hem back
      // to the left one.
      const scallops = `q${-reach(hem) / 3} ${0.08 * h} ${(-2 * reach(hem)) / 3} 0`.repeat(3);
      const cap = `M${x - reach(top)} ${top}H${x + reach(top)}L${x + reach(hem)} ${hem}${scallops}Z`;
      // Stroked before the cap is filled, so just the outer half of the line remains visible.
      line(g, cap, alpha(ink.steel, 0.5), 1);
      shape(g, cap, across(g, x - w, x + w, ink.white, ink.white, ink.paleBlue));
    });
  }
}

export function skating(g: Pen): void {
  backdrop(g, 220, mix(ink.paleBlue, ink.lavender, 0.35), ink.ice, ink.blush);
  glow(g, 40, 150, 150, ink.primrose, 0.6);
  ridge(g, 200, down(g, 196, 400, ink.white, ink.ice), 3, 44, 1);
  drifts(g, 208, 3);
  frozenPond(g);
  for (const [x, y, h] of [
    [22, 232, 84],
    [68, 220, 62],
    [116, 214, 96],
    [180, 214, 50],
    [226, 220, 88],
    [276, 232, 70],
  ]) {
    tree(g, x, y, h);
  }
  // From far to near, each skater larger than the one before. The minus sign of the last scale
  // mirrors her.
  skater(g, 156, 264, 0.1, ink.navy, 0.9);
  skater(g, 96, 304, 0.2, ink.red, 1.1);
  skater(g, 200, 328, -0.2, ink.orange, -1.2);
}

function frozenPond(g: Pen): void {
  oval(g, 150, 300, 140, 76, 0, down(g, 224, 376, ink.skyBlue, ink.paleBlue));
  oval(
    g,
    150,
    303,
    130,
    68,
    0,
    lin(g, 60, 240, 240, 370, even(lighter(ink.skyBlue), ink.ice, lighter(ink.skyBlue))),
  );
  // A wavy outline, 0.99 to 1.05 times the size of the pond. The waves have whole numbers of
  // periods, 7 and 12, so the end meets the start without a jump.
  const bank = steps(0, TAU, TAU / 120).flatMap((turn) => {
    const reach = 1.02 + 0.018 * sin(7 * turn) + 0.012 * sin(12 * turn + 1);
    return [150 + 140 * reach * cos(turn), 300 + 77 * reach * sin(turn)];
  });
  // The same bank, 2 lower and in blue: a thin shadow that shows below the white one painted over
  // it.
  at(g, 0, 2, 1, 0, () => rod(g, bank, alpha(ink.azure, 0.25), 9));
  rod(g, bank, ink.white, 9);
  swell(g, 244, 360, 30, light(0.35), 4);
  for (const [x, y, rx, ry, turn] of [
    [104, 312, 60, 24, 0.15],
    [190, 326, 54, 22, -0.2],
    [156, 276, 66, 18, 0],
  ]) {
    g.beginPath();
    // Ends at 5 radians, short of a full turn, so the tracks on the ice stay open.
    g.ellipse(x, y, rx, ry, turn, 0, 5);
    stroke(g, alpha(ink.azure, 0.5), 1);
  }
}

function tree(g: Pen, x: number, y: number, h: number): void {
  footing(g, x + 5, y, h / 5, 2.5, 0.2);
  // The tree is drawn 1 unit high and scaled by h, so line widths shrink too: 0.01 becomes about 1
  // for a tree of 96.
  at(g, x, y, h, 0, () => {
    shape(g, "M-.045 0Q-.02 -.3 0 -1Q.02 -.3 .045 0Z", ink.bark);
    twice(g, 0, (side) => {
      for (const i of upTo(3)) {
        // Branches start at 0.3, 0.48 and 0.66 of the height and get shorter towards the top.
        // `side` moves one half slightly, so that the branches don't mirror each other exactly.
        at(g, 0, -0.3 - 0.18 * i - 0.025 * side, 1 - 0.24 * i, 0, () => {
          shape(g, "M0 0Q.24 -.08 .3 -.36Q.2 -.1 0 -.04Z", ink.bark);
          line(g, "M.14 -.09L.15 -.26M.22 -.18L.35 -.23", ink.bark, 0.01);
        });
      }
    });
  });
}

/** A skater on one leg, with the blade slightly below x, y. With a negative scale, she faces left. */
function skater(g: Pen, x: number, y: number, lean: number, coat: string, scale: number): void {
  footing(g, x, y + 13, 17, 3, 0.2);
  // The shadow above stays outside this block, so it remains level while the skater leans. Inside,
  // the ice is at y = 0 and the coat comes after legs and arms to cover where they join the body.
  at(g, x, y + 12, scale, lean, () => {
    line(g, "M-2 -26L-11 -17L-23 -15M1 -26L4 -15L0 -4", ink.charcoal, 5);
    line(g, "M-1 -3.5h5M-24 -16l-1 5", ink.black, 4);
    line(g, "M-5 0H7q3 0 3 -2M-1 0v-2M4 0v-2M-26 -20L-28 -9q0 3 2 3", ink.grey, 1.3);
    line(g, "M-1 -44L-11 -41L-20 -45M5 -44L14 -38L23 -40", darker(coat, 0.1), 4.2);
    shape(g, "M-2 -48H7Q9 -36 8 -23Q-2 -19 -11 -25Q-4 -34 -2 -48Z", barrel(g, -10, 9, coat));
    for (const [handX, handY] of [
      [-22, -46],
      [25, -40.5],
    ]) {
      disc(g, handX, handY, 2.1, ink.peach);
    }
    ball(g, 4, -53, 5.6, ink.peach, 0.15);
    shape(g, "M-2 -52C-5 -64 10 -64 10 -56Z", coat);
    disc(g, 0.5, -63, 2.4, lighter(coat, 0.3));
    disc(g, 7, -53, 0.7, ink.black);
  });
}

function flake(g: Pen, x: number, y: number, s: number, col: string): void {
  // Keeps small flakes visible: below a size of about 19, all of them have lines of 1.5.
  const width = Math.max(1.5, 0.08 * s);
  const dx = 0.28 * s * cos(0.7);
  const dy = 0.28 * s * sin(0.7);
  // Each pair of twigs is a V that opens outwards, at one and two thirds of the arm. With s = 50
  // the outer pair starts at 33.3 and ends at about 44, short of the tip.
  const twigs = [s / 3, (2 * s) / 3].map((along) => `M${along + dx} ${-dy}L${along} 0l${dx} ${dy}`);
  around(g, x, y, 6, 0, () => line(g, `M0 0H${s}${twigs.join("")}`, col, width));
  disc(g, x, y, 0.12 * s, col);
}

export function snowflakes(g: Pen): void {
  const next = seq(66);
  backdrop(g, 400, ink.navy, ink.cobalt, mix(ink.blue, ink.ocean, 0.4));
  const cyan = lighter(ink.cyan, 0.6);
  // Position, size and colour. Without `as const`, each value would have the type string or
  // number, which doesn't fit the parameters of flake.
  const large = [
    [80, 90, 50, ink.white],
    [230, 330, 34, ink.white],
    [220, 160, 40, cyan],
    [50, 360, 26, cyan],
    [110, 260, 46, ink.paleBlue],
  ] as const;
  // Keeps the centres of small flakes at least 16 away from the tips of the large ones: for the
  // first, that's a circle of radius 66.
  const isTaken = (x: number, y: number) =>
    large.some(([atX, atY, s]) => Math.hypot(x - atX, y - atY) < s + 16);
  // The places and the sizes come from the same generator, so changing the number of flakes or the
  // area can change both.
  for (const [x, y] of strew(next, 14, [10, 10, 280, 380], isTaken)) {
    flake(g, x, y, 8 + 10 * next(), alpha(ink.white, 0.55));
  }
  for (const [x, y, s, col] of large) {
    glow(g, x, y, 1.7 * s, ink.skyBlue, 0.6);
    flake(g, x, y, s, col);
  }
}
