// biome-ignore format: a long list of imports
import {
  across, alpha, arc, at, backdrop, ball, barrel, box, casement, cloud, cos, crestAt, cycle, darker,
  disc, down, even, facet, footing, glow, hill, light, lighter, lin, line, marked, mix, type Pen,
  PI, pine, radial, ridge, rod, rounded, seq, shadow, shape, sin, sky, starfield, steps, stroke,
  swell, TAU, tufts, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * Everything is drawn in units of s, around the centre of an envelope with radius 1; the basket
 * ends 1.9 units below it. Line widths scale as well, so the ropes use at least 1 / s, which keeps
 * them one unit wide on the picture: at s = 14 that is 0.071 instead of 0.04.
 */
function balloon(g: Pen, x: number, y: number, s: number, cols: string[]): void {
  at(g, x, y, s, 0, () => {
    line(g, "M-.26 1.3L-.16 1.6M.26 1.3L.16 1.6", ink.brown, Math.max(0.04, 1 / s));
    marked(
      g,
      "M-.809 .588A1 1 0 1 1 .809 .588Q.6 .92 .28 1.3H-.28Q-.6 .92 -.809 .588Z",
      cols[0],
      () => {
        // The strips go from wide to narrow (w = 0.86, 0.62, 0.38, 0.14), each covering the middle
        // of the one before. In the reverse order only the widest would be seen.
        for (const i of [1, 2, 3, 4]) {
          const w = 1.1 - 0.24 * i;
          shape(
            g,
            `M0 -1C${1.6 * w} -1 ${1.15 * w} .5 ${0.28 * w} 1.3H${-0.28 * w}C${-1.15 * w} .5 ${-1.6 * w} -1 0 -1Z`,
            cycle(cols, i),
          );
        }
        // Shades all strips as one ball, so it has to come after them. Its radius of 1.5 goes past
        // the envelope and relies on marked to keep it inside the outline.
        disc(g, 0, 0, 1.5, radial(g, -0.35, -0.4, 1.75, light(0.35), light(0), shadow(0.4)));
      },
    );
    marked(g, "M-.2 1.6H.2L.17 1.9H-.17Z", barrel(g, -0.2, 0.2, ink.tan), () => {
      line(g, "M-.2 1.62H.2M-.2 1.72H.2M-.2 1.81H.2M-.07 1.6V1.9M.07 1.6V1.9", ink.brown, 0.025);
    });
  });
}

export function balloons(g: Pen): void {
  backdrop(g, 330, ink.skyBlue, ink.ice, ink.blush);
  glow(g, 300, 260, 170, ink.peach, 0.7);
  hill(g, 300, ink.sage, 14, 50, 0.3);
  hill(g, 340, mix(ink.grass, ink.green, 0.5), 12, 40, 2.4);
  hill(g, 375, ink.forest, 8, 30, 1.1);
  tufts(g, 384, 402, 40, alpha(ink.grass, 0.6), 1);
  // The balloons do not overlap, so their order is free. The first one, for example, covers x 42
  // to 138 and y 62 to 201. Check this again when you move or enlarge one.
  balloon(g, 90, 110, 48, [ink.red, ink.white]);
  balloon(g, 220, 180, 38, [ink.yellow, ink.orange]);
  balloon(g, 180, 60, 22, [ink.azure, ink.purple]);
  balloon(g, 50, 250, 18, [ink.turquoise, ink.cobalt]);
  balloon(g, 260, 290, 14, [ink.magenta, ink.lemon]);
}

function kite(g: Pen, x: number, y: number, s: number, [first, second]: string[]): void {
  // A point on the tail: each unit of k goes down 14 and sways up to 8 to either side. The bows
  // use the same function at k + 0.4, that is 0.4 to 5.4, which stays within the string's range of
  // 0.25 to 5.5, so each bow sits on the string.
  const tail = (k: number) => [x - 6 + 8 * sin(k), y + 1.2 * s + 14 * k];
  rod(g, [x, y + 1.2 * s, ...steps(0.25, 5.5, 0.25).flatMap(tail)], ink.slate, 0.8);
  for (const k of upTo(6)) {
    const [bowX, bowY] = tail(k + 0.4);
    // The sideways speed of the tail follows cos(k), so the bows tilt along with its sway.
    at(g, bowX, bowY, 1, -0.5 * cos(k), () =>
      facet(g, [-6, -4, 6, 4, 6, -4, -6, 4], k % 2 ? first : second),
    );
  }
  at(g, x, y, s, 0, () => {
    facet(g, [0, -1, 0.7, 0, 0, 1.2, -0.7, 0], rounded(g, 0, 0, 1, first, 0.25));
    // The path crosses itself at the middle and so fills two opposite quarters, upper right and
    // lower left. The other two keep the first colour.
    shape(g, "M0 -1L.7 0H-.7L0 1.2Z", rounded(g, 0, 0, 1, second, 0.25));
    line(g, "M0 -1V1.2M-.7 0H.7", ink.brown, 0.035);
  });
}

/** A child holding up a string, with the hand at x, y. */
function child(g: Pen, x: number, y: number, shirt: string): void {
  const skin = mix(ink.tan, ink.wood, 0.5);
  // The raised arm ends at 0 0, so the hand is exactly where the caller puts the child.
  at(g, x, y, 1, 0, () => {
    footing(g, -9, 47, 14, 3);
    line(g, "M-13 30L-16 45h-2M-8 30L-5 45h3", ink.navy, 4);
    line(g, "M-7 16L-2 10L0 0M-15 16L-20 22L-21 28", skin, 3);
    shape(g, "M-15 13H-7L-2 10L0 14L-5 19V32H-17V21L-20 22L-21 18Z", barrel(g, -20, 0, shirt));
    ball(g, -11, 7, 6.4, skin, 0.2);
    shape(g, "M-17 10C-22 0 -8 -4 -5 3Q-12 2 -13 8Z", ink.bark);
  });
}

export function kites(g: Pen): void {
  backdrop(g, 330, ink.azure, ink.skyBlue, lighter(ink.aqua, 0.5));
  for (const [x, y] of [
    [60, 60],
    [220, 50],
    [250, 160],
  ]) {
    cloud(
      g,
      [
        [x - 22, y + 6, 15],
        [x + 23, y + 5, 17],
        [x, y, 22],
      ],
      ink.white,
      ink.paleBlue,
    );
  }
  marked(
    g,
    "M0 320Q140 250 300 330V400H0Z",
    lin(g, 100, 285, 170, 410, even(ink.lime, ink.grass, ink.green)),
    () => {
      tufts(g, 292, 402, 140, alpha(ink.forest, 0.5), 1);
    },
  );
  // Each string starts s below the middle of its kite (110 + 34 = 144 and 90 + 28 = 118) and ends
  // at a child's hand. The numbers repeat those of the calls below, so change them together. The
  // kites come later and cover the upper ends.
  line(g, "M90 144Q130 205 110 300M200 118Q220 193 180 296", ink.grey, 1);
  kite(g, 90, 110, 34, [ink.magenta, ink.lemon]);
  kite(g, 200, 90, 28, [ink.indigo, ink.paleBlue]);
  child(g, 110, 300, ink.red);
  child(g, 180, 296, ink.amber);
}

export function rainbow(g: Pen): void {
  backdrop(
    g,
    300,
    darker(ink.greyBlue, 0.1),
    lighter(ink.greyBlue, 0.45),
    mix(ink.mist, ink.sage, 0.2),
  );
  glow(g, 150, 280, 180, ink.ivory, 0.8);
  glow(g, 10, 0, 150, ink.slate, 0.4);
  // The bands are 14 apart but 14.4 wide; the small overlap leaves no gaps between colours. The
  // arcs end at y = 300, where the hills drawn next cover them.
  [ink.red, ink.orange, ink.lemon, ink.turquoise, ink.blue, ink.violet].forEach((col, i) => {
    arc(g, 150, 300, 190 - 14 * i, PI, TAU);
    stroke(g, across(g, 0, 300, lighter(col, 0.32), col, lighter(col, 0.12)), 14.4);
  });
  // Each list is shared by a hill and its road, so that the road starts on that hill's crest.
  // Paint from far to near: the next hill hides the lower end of the road before it, and the next
  // road goes on at nearly the same x and width, such as 26 and then 27.
  const far = [270, 18, 55, 0.2];
  const middle = [310, 16, 45, 2];
  const near = [350, 12, 35, 4.2];
  hillside(g, far, mix(ink.lime, ink.sage, 0.4));
  road(g, far, [186, 4], [146, 322, 8], -6);
  hillside(g, middle, ink.grass);
  tufts(g, 318, 352, 40, alpha(ink.forest, 0.4), 2);
  road(g, middle, [150, 9], [196, 374, 26], 34);
  cottages(g);
  hillside(g, near, mix(ink.green, ink.forest, 0.4));
  tufts(g, 362, 402, 70, alpha(ink.lime, 0.55), 1);
  road(g, near, [196, 27], [120, 404, 58], 26);
}

const hillside = (g: Pen, [y0, amp, len, ph]: number[], col: string) =>
  hill(g, y0, col, amp, len, ph);

/** A bend of the road: from the crest of a hill at x0 down to x1, y1, where it is w1 wide. */
function road(
  g: Pen,
  [crest, amp, len, ph]: number[],
  [x0, w0]: number[],
  [x1, y1, w1]: number[],
  bow: number,
): void {
  // Both edges start on the crest itself, not at one common height. For x0 = 196 and w0 = 27 they
  // are at x = 182.5 and 209.5.
  const [left, right] = [x0 - w0 / 2, x0 + w0 / 2].map((x) => [x, crestAt(x, crest, amp, len, ph)]);
  // Heights of the curve's control points, at 40% and 70% of the way down. From a crest at 350 to
  // y1 = 404 they are 371.6 and 387.8.
  const [high, low] = [0.4, 0.7].map((share) => left[1] + share * (y1 - left[1]));
  // An array in a template turns into "x,y", which a path accepts as a point.
  const outline = `M${left}L${right}C${right[0] + bow} ${high} ${x1 + bow + w1 / 2} ${low} ${x1 + w1 / 2} ${y1}H${x1 - w1 / 2}C${x1 + bow - w1 / 2} ${low} ${left[0] + bow} ${high} ${left}Z`;
  marked(g, outline, down(g, left[1], y1, ink.cream, ink.sand), () => {
    line(g, outline, alpha(ink.wood, 0.35), 2);
    swell(g, left[1], y1, 14, alpha(ink.wood, 0.2), 2);
  });
}

function cottages(g: Pen): void {
  for (const [x, y] of [
    [60, 300],
    [230, 296],
  ]) {
    footing(g, x + 4, y + 14, 26, 4);
    wall(g, x - 15, y - 8, 30, 22, ink.white);
    // The roof overhangs the wall by 4 on both sides and overlaps its top by 1, so no sky shows
    // between them.
    facet(
      g,
      [x - 19, y - 7, x - 9, y - 22, x + 9, y - 22, x + 19, y - 7],
      across(g, x - 19, x + 19, ink.terracotta, ink.brick),
    );
    box(g, x - 10, y + 1, 7, 13, ink.brown);
    casement(g, x + 3, y - 1, 7, 7, ink.skyBlue, ink.brown);
  }
}

export function planes(g: Pen): void {
  const next = seq(33);
  const purple = mix(ink.mauve, ink.indigo, 0.35);
  wash(g, mix(ink.peach, ink.apricot, 0.35));
  for (const i of upTo(7)) {
    // Steps of 0.382, wrapped at 1, spread the clouds without visible columns. Without the random
    // part, the first three are at x = 163, 20 and 108.
    const x = 20 + 230 * ((0.62 + 0.382 * i + 0.05 * next()) % 1);
    const y = 40 + 54 * i;
    const puffs = [
      [x + 50, y + 10, 16],
      [x - 28, y + 7, 20],
      [x + 28, y + 5, 22],
      [x, y, 28],
    ];
    cloud(
      g,
      puffs,
      i % 2 ? lighter(ink.blush, 0.4) : ink.ivory,
      mix(ink.peach, ink.dustyRose, 0.4),
    );
  }
  for (const [x, y, s, turn, paper] of [
    [200, 120, 36, -0.3, ink.white],
    [100, 240, 30, 0.2, purple],
    [230, 320, 24, -0.6, ink.rose],
  ] as const) {
    // The heading, s long. The trail runs back along it, so it leaves the plane in line with its
    // turn.
    const dx = s * cos(turn);
    const dy = s * sin(turn);
    g.setLineDash([6, 6]);
    line(
      g,
      `M${x - dx} ${y - dy}Q${x - 4 * dx} ${y - 4 * dy + 40} ${x - 6 * dx} ${y - 2 * dy}`,
      purple,
      2,
    );
    // The dash pattern stays on the context, so without this the folds would get dashed edges.
    g.setLineDash([]);
    at(g, x, y, 1.15 * s, turn, () => {
      // All three folds meet at the nose. The darkest comes first and the unshaded wing last, on
      // top.
      const folds = [
        [[1, 0, -0.55, -0.04, -0.7, 0.32], 0.42],
        [[1, 0, -0.5, 0.1, -0.8, 0.58], 0.18],
        [[1, 0, -1, -0.55, -0.55, -0.04], 0],
      ] as const;
      for (const [corners, shade] of folds) {
        facet(g, [...corners], darker(paper, shade));
        stroke(g, mix(paper, ink.plum, 0.6), 0.022);
      }
    });
  }
}

export function aurora(g: Pen): void {
  const next = seq(71);
  sky(g, 400, even(darker(ink.midnight), ink.navy, ink.ocean));
  starfield(g, next, 70, 260, ink.white);
  lights(g);
  const snow = mix(ink.ice, ink.aqua, 0.4);
  hill(g, 320, darker(snow, 0.08), 10, 60, 1);
  swell(g, 336, 372, 26, alpha(ink.teal, 0.16), 1);
  const needles = mix(ink.midnight, ink.fir, 0.25);
  // The stars and the pines share next, so a change to the starfield can also move the trees.
  const pines = upTo(12).map((i) => [
    10 + 26 * i + 8 * next(),
    330 + 30 * next(),
    50 + 30 * next(),
  ]);
  // Sorted by the foot, so that nearer pines, which stand lower, overlap those behind.
  for (const [x, y, h] of pines.sort((a, b) => a[1] - b[1])) {
    footing(g, x + 3, y, 0.4 * h, 0.05 * h, 0.4);
    pine(g, x, y, h, needles, needles);
  }
  foreground(g, snow);
}

/** Snowdrifts in front of the pines, in the green light of the sky. */
function foreground(g: Pen, snow: string): void {
  ridge(g, 368, down(g, 360, 384, lighter(snow, 0.3), snow), 5, 44, 0.4);
  ridge(g, 384, down(g, 378, 402, lighter(snow, 0.5), snow, darker(snow, 0.12)), 5, 60, 3.4);
  glow(g, 70, 376, 90, ink.mint, 0.35);
  swell(g, 374, 400, 16, alpha(ink.teal, 0.14), 7);
  swell(g, 372, 398, 12, light(0.5), 8);
}

function lights(g: Pen): void {
  const curtains = [
    [80, 0.6, mix(ink.mint, ink.lime, 0.3), 0.5],
    [130, 2.1, mix(ink.cyan, ink.mint, 0.4), 0.4],
    [60, 4, lighter(ink.violet, 0.15), 0.35],
  ] as const;
  for (const [h, phase, col, opacity] of curtains) {
    // The columns are 6 wide but 3 apart, so each is half covered by the next and no seams show.
    for (const x of steps(-3, 300, 3)) {
      const top = h + 30 * sin(x / 40 + phase);
      const hem = h + 110 + 20 * sin(x / 50 + phase);
      // The waves add at most 0.32 to 0.66 or take as much away, so the factor stays between 0.34
      // and 0.98 and the opacity cannot go below 0.
      const bright = opacity * (0.66 + 0.12 * sin(x / 4.1 + phase) + 0.2 * sin(x / 9.3));
      box(
        g,
        x,
        top - 20,
        6,
        hem - top + 28,
        lin(g, 0, top - 20, 0, hem + 8, [
          [0, alpha(col, 0)],
          [0.86, alpha(col, bright)],
          [1, alpha(col, 0)],
        ]),
      );
    }
  }
}
