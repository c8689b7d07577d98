// biome-ignore format: a long list of imports
import {
  alpha, arc, at, ball, beadyEye, brushed, clipped, cos, darker, disc, down, even, facet, fill,
  fish, footing, glow, hill, light, lighter, line, marked, mix, oval, type Pen, PI, petal, radial,
  rod, rounded, seq, shape, sin, spiral, star, steps, strew, stroke, sunlit, swell, TAU, toned,
  twice, UP, upTo,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * The stroke gets no coordinates, so it outlines the disc laid down just before it. The small
 * highlight has to come last, or the outline would trace the highlight instead of the rim.
 */
function bubble(g: Pen, x: number, y: number, r: number): void {
  disc(g, x, y, r, light(0.12));
  stroke(g, alpha(ink.white, 0.75), 0.9);
  disc(g, x - 0.35 * r, y - 0.35 * r, 0.2 * r, ink.white);
}

/**
 * Light bands start at y0 - amp, the highest the sand can rise, so crests are covered as well as
 * troughs. They run to 400 and depend on being clipped to the hill drawn just before.
 */
function seabed(g: Pen, y0: number, amp: number, len: number, ph: number): void {
  hill(g, y0, lighter(ink.sand, 0.2), amp, len, ph);
  clipped(g, () => swell(g, y0 - amp, 400, 30, light(0.3), 1));
}

export function fishes(g: Pen): void {
  // One sequence feeds the shoal first and the bubbles after it, so an extra next() in the shoal
  // also changes the bubbles.
  const next = seq(91);
  brushed(g, 400, even(lighter(ink.turquoise, 0.35), ink.ocean, ink.navy));
  for (const [a, b] of [
    [40, 90],
    [120, 170],
    [210, 250],
  ]) {
    // Shafts of light widen as they fall: the first is 50 wide at the top (40 to 90) and 90 wide
    // at the bottom (70 to 160), fading to nothing there.
    facet(
      g,
      [a, 0, b, 0, b + 70, 400, a + 30, 400],
      down(g, 0, 400, alpha(ink.white, 0.24), alpha(ink.white, 0.12), alpha(ink.white, 0)),
    );
  }
  shoal(g, next);
  fish(g, 70, 340, 26, mix(ink.coral, ink.pink, 0.4));
  for (const [x, y, r] of strew(next, 14, [40, 250, 60, 90]).map(([x, y]) => [
    x,
    y,
    1.4 + 2 * next(),
  ])) {
    bubble(g, x + 60, y, r);
  }
  // Kelp is rooted at y 388, below the sand line near 380, so the seabed has to be painted after
  // it to bury the feet.
  kelp(g);
  seabed(g, 380, 6, 40, 1);
}

/** Seventy fish swimming clockwise around a gap, spaced as evenly as the seeds of a sunflower. */
function shoal(g: Pen, next: () => number): void {
  for (const i of upTo(70)) {
    // Interpolating the squared radius gives the fish equal shares of the ring's area; a linear
    // radius would crowd the inner edge. The first lands at about 47 and the last at about 121.6,
    // within the limits 46 and 122.
    const reach = Math.sqrt(46 ** 2 + (122 ** 2 - 46 ** 2) * ((i + 0.5) / 70));
    // Steps of 2.4 radians, close to the golden angle, keep successive fish from lining up in
    // spokes. The remainder brings the angle back within one turn, which the tilt below relies on.
    const angle = (2.4 * i + 0.12 * next()) % TAU;
    // With y pointing down, a positive sine means the lower half, where clockwise travel runs
    // left. Tilt is measured from the top or bottom of the ring, where it is zero, and the factor
    // 0.8 holds a fish at the very side to about 72 degrees instead of 90.
    const facing = sin(angle) > 0 ? -1 : 1;
    // along the ring, but without any fish on its back
    const turn = 0.8 * (facing > 0 ? angle - 1.5 * PI : angle - PI / 2);
    const x = 150 + reach * cos(angle);
    const y = 188 + 1.06 * reach * sin(angle);
    const col = toned(i % 5 ? ink.lemon : ink.apricot, 0.2 * next() - 0.1);
    at(g, x, y, 1, turn, () => fish(g, 0, 0, 8 + 2.4 * next(), col, facing));
  }
}

function kelp(g: Pen): void {
  for (const [x, tall, sway] of [
    [232, 118, 9],
    [252, 150, -8],
    [274, 104, 10],
    [14, 92, 8],
    [32, 60, -6],
  ]) {
    // Sway is zero at up = 0, so the stem leaves the ground exactly at x. The leaves repeat the
    // same formula to stay on the stem; change both together.
    const stem = steps(0, tall, 6).flatMap((up) => [x + sway * sin(up / 24), 388 - up]);
    rod(g, stem, ink.deepTeal, 2.4);
    steps(10, tall, 9).forEach((up, i) => {
      const side = i % 2 ? 1 : -1;
      const green = mix(ink.teal, ink.green, 0.3 + 0.5 * (up / tall));
      // Leaves alternate sides and shrink with height: 16.4 long at up = 10, but 8.3 at up = 145
      // on the tallest stem.
      petal(g, x + sway * sin(up / 24), 388 - up, 17 - 0.06 * up, 3, UP + 0.95 * side, green);
    });
  }
}

export function reef(g: Pen): void {
  const next = seq(5);
  brushed(g, 400, even(ink.cyan, ink.azure, ink.ocean));
  glow(g, 60, 0, 180, ink.ice, 0.5);
  for (const [x, y] of strew(next, 30, [0, 0, 300, 250])) bubble(g, x, y, 2 + 3 * next());
  seabed(g, 330, 8, 40, 0.3);
  branchingCorals(g);
  fanCoral(g);
  sponges(g);
  bandedFish(g);
}

function branchingCorals(g: Pen): void {
  // Draws one rod, then calls itself for two thinner ones at its tip. Depth counts down from 4 to
  // 0, giving 1 + 2 + 4 + 8 + 16 = 31 rods per coral, so one more level roughly doubles the work.
  // A first length of 46 shrinks to about 12 at the tips.
  function coral(
    x: number,
    y: number,
    len: number,
    angle: number,
    width: number,
    depth: number,
    col: string,
  ): void {
    const tipX = x + len * cos(angle);
    const tipY = y + len * sin(angle);
    rod(g, [x, y, tipX, tipY], toned(col, 0.3 - 0.11 * depth), width);
    for (const t of [0.3, 0.6, 0.9]) {
      disc(g, x + t * (tipX - x) - width / 6, y + t * (tipY - y), width / 8, light(0.45));
    }
    // The check follows the drawing, so rods at depth 0 are still painted and just sprout nothing
    // further.
    if (!depth) return;
    for (const bend of [-0.45, 0.4]) {
      coral(tipX, tipY, 0.72 * len, angle + bend, 0.7 * width, depth - 1, col);
    }
  }
  // The first three mounds lie 3 or 4 units below the feet of the corals planted here. The fourth,
  // at 196, belongs to the fan coral painted afterwards, so moving that fan means moving this
  // entry too.
  for (const [x, y] of [
    [60, 354],
    [240, 360],
    [150, 373],
    [196, 381],
  ]) {
    footing(g, x, y, 22, 4);
  }
  coral(60, 350, 46, UP, 12, 4, ink.hotPink);
  coral(240, 356, 40, UP - 0.2, 11, 4, ink.orange);
  coral(150, 370, 34, UP + 0.2, 9, 4, ink.violet);
}

/** A coral like a lace fan: nine branching ribs on a fine web. */
function fanCoral(g: Pen): void {
  const hem = upTo(9)
    .map((i) => {
      // The hem's joins fall midway between ribs: rib i stands at 0.3 - PI + 0.32 * i and this
      // angle is 0.16 further on. The control point, 0.16 back at radius 82, therefore lies in
      // line with the rib, and the scallop bulges around its tip.
      const angle = 0.3 - PI + 0.32 * (i + 1) - 0.16;
      return `Q${196 + 82 * cos(angle - 0.16)} ${380 + 82 * sin(angle - 0.16)} ${196 + 70 * cos(angle)} ${380 + 70 * sin(angle)}`;
    })
    .join("");
  // The starting angle is half a rib step before the first rib, matching the hem's spacing.
  // Altering the 0.32 step means altering this, the hem and the ribs alike.
  const web = `M196 382L${196 + 70 * cos(0.14 - PI)} ${380 + 70 * sin(0.14 - PI)}${hem}Z`;
  marked(g, web, radial(g, 196, 380, 76, ink.brick, ink.red, lighter(ink.coral, 0.1)), () => {
    for (const r of steps(10, 78, 6.5)) {
      arc(g, 196, 380, r, -PI, 0.2);
      stroke(g, alpha(ink.maroon, 0.35), 0.8);
    }
    for (const i of upTo(9)) {
      at(g, 196, 380, 1, 0.3 - PI + 0.32 * i, () => {
        line(g, "M0 0Q35 3 80 0M26 1.500Q48 8 80 9M26 1.500Q48 -6 80 -8", ink.maroon, 1.6);
        line(g, "M0 -.6Q35 2.400 80 -.6", alpha(ink.peach, 0.5), 0.6);
      });
    }
  });
  line(g, web, ink.brick, 1.2);
}

function sponges(g: Pen): void {
  // The const assertion keeps each pair a number and a string; without it both parts would be
  // typed as either, and the arithmetic on x would not compile.
  for (const [x, col] of [
    [30, ink.teal],
    [110, ink.gold],
    [280, ink.teal],
  ] as const) {
    // With its centre at 394 and a radius of 22, the ball runs to 416, past the picture's lower
    // edge at 400, and so looks half buried.
    ball(g, x, 394, 22, col);
    for (const [poreX, poreY] of spiral(x, 394, 20, 26)) {
      disc(g, poreX, poreY, 1.7, darker(col, 0.4));
    }
  }
}

function bandedFish(g: Pen): void {
  for (const [x, y, facing] of [
    [90, 150, 1],
    [210, 210, -1],
  ]) {
    fish(g, x, y, 30, ink.orange, facing);
    // The bands are fixed coordinates fitted to a fish of size 30, so resizing the fish means
    // redrawing them. Facing is passed as the scale to turn them along with the fish.
    at(g, x, y, facing, 0, () => {
      for (const band of [
        "M-7 -14Q-2 0 -7 14H-1Q4 0 -1 -14.4Z",
        "M7 -14Q11 0 7 14L12 13Q15 4 11 -3V-13.4Z",
      ]) {
        shape(g, band, ink.white);
        line(g, band, ink.bark, 0.7);
      }
    });
  }
}

export function jelly(g: Pen): void {
  const next = seq(15);
  brushed(g, 400, even(mix(ink.navy, ink.ocean, 0.3), ink.navy, darker(ink.midnight)));
  for (const [x, y] of strew(next, 40, [0, 0, 300, 400])) {
    disc(g, x, y, 0.5 + 1.5 * next(), alpha(ink.paleBlue, 0.5));
  }
  const swarm = [
    [90, 130, 46, ink.hotPink],
    [210, 220, 38, lighter(ink.violet, 0.1)],
    [120, 300, 30, ink.skyBlue],
    [240, 90, 24, ink.magenta],
  ] as const;
  for (const [x, y, s, col] of swarm) {
    glow(g, x, y, 2.4 * s, col, 0.45);
    for (const t of upTo(5)) {
      // The ripple is multiplied by k until k reaches 1, so a tentacle starts without any sideways
      // shift and stays attached to the bell. Adding t to the phase keeps neighbours from swaying
      // in step.
      const course = steps(0, 6, 0.25).flatMap((k) => [
        x - 0.7 * s + 0.35 * s * t + 6 * sin(k + t) * Math.min(k, 1),
        y + 0.3 * s * k,
      ]);
      rod(g, course, alpha(col, 0.16), 7);
      // Strokes the rod's course a second time: a narrow bright core over the wide faint one.
      stroke(g, down(g, y, y + 2 * s, lighter(col, 0.35), col, alpha(col, 0.5)), 3);
    }
    at(g, x, y, s, 0, () => {
      // Everything on the bell is in units of its half width, line widths included: 0.025 is 1.15
      // when s is 46. Eight scallops of 0.25 make up the width of 2, and the ribs below end at the
      // notches between them.
      const bell = `M-1 0A1 .75 0 0 1 1 0${"q-.125 .18 -.25 0".repeat(8)}Z`;
      marked(g, bell, rounded(g, 0, -0.3, 0.95, col), () => {
        for (const i of steps(-3, 3, 1)) {
          line(g, `M0 -.75Q${0.25 * i} -.6 ${0.25 * i} 0`, light(0.25), 0.025);
        }
      });
      line(g, bell, lighter(col, 0.55), 0.03);
      shape(g, "M-.6 0A.6 .45 0 0 1 .6 0Z", alpha(ink.white, 0.3));
      line(g, "M-.72 -.32Q-.56 -.58 -.24 -.64", light(0.7), 0.06);
    });
  }
}

export function turtle(g: Pen): void {
  const next = seq(4);
  const skin = mix(ink.grass, ink.moss, 0.4);
  brushed(g, 400, even(ink.aqua, ink.cyan, ink.blue));
  seabed(g, 350, 6, 30, 2);
  for (const i of upTo(16)) bubble(g, 230 + 40 * next(), 60 + 12 * i, 3 + 3 * next());
  const scaly = (outline: string, [x, y]: number[]) =>
    marked(g, outline, rounded(g, x, y, 50, skin), () => {
      for (const [spotX, spotY] of spiral(x, y, 54, 70)) {
        oval(g, spotX, spotY, 4.4, 3.4, spotX, alpha(ink.fir, 0.28));
      }
      line(g, outline, alpha(ink.primrose, 0.6), 3);
    });
  at(g, 150, 200, 1, -0.3, () => {
    // Flippers are described for the right side alone. They and the head come before the shell,
    // which hides their inner ends.
    twice(g, 0, () => {
      scaly(
        "M36 -66C66 -96 104 -84 122 -48Q134 -22 132 4C116 -18 100 -40 82 -44Q68 -42 58 -30Z",
        [88, -44],
      );
      scaly("M50 48C74 62 82 90 70 116C48 110 32 94 28 70Z", [54, 84]);
    });
    scaly(
      "M-17 -74C-16 -88 -24 -96 -23 -112C-22 -130 -8 -142 0 -142S22 -130 23 -112C24 -96 16 -88 17 -74Z",
      [0, -104],
    );
    for (const x of [-15, 15]) beadyEye(g, x, -121, 4.4);
    oval(g, 0, 0, 70, 84, 0, rounded(g, 0, 0, 80, ink.wood, 0.4));
    stroke(g, ink.bark, 1.5);
    for (const a of steps(0, TAU, TAU / 22)) {
      rod(g, [63 * cos(a), 75 * sin(a), 70 * cos(a), 84 * sin(a)], ink.bark, 1.3);
    }
    oval(g, 0, 0, 63, 75, 0, rounded(g, 0, 0, 76, ink.brown));
    stroke(g, ink.bark, 1.3);
    // One plate of radius 28 sits in the middle, with six of 19 around it at 60 degree steps, the
    // first straight towards the head.
    const plates = [
      [0, 0, 28],
      ...upTo(6).map((i) => [50 * cos(UP + (i * PI) / 3), 53 * sin(UP + (i * PI) / 3), 19]),
    ];
    for (const [x, y, r] of plates) {
      // Star only lays the path that fill and stroke then use. A true hexagon would have its side
      // midpoints at 0.866 of the radius, so 0.9 makes the sides bulge slightly.
      star(g, x, y, 6, r, 0.9 * r, 0);
      fill(g, rounded(g, x, y, r, ink.tan));
      stroke(g, ink.bark, 1.2);
      for (const share of [0.35, 0.66]) {
        star(g, x, y, 6, share * r, 0.88 * share * r, 0);
        stroke(g, alpha(ink.brown, 0.45), 1);
      }
    }
  });
}

export function whale(g: Pen): void {
  brushed(g, 400, [
    [0, ink.paleBlue],
    [0.4, ink.azure],
    [1, ink.navy],
  ]);
  for (const x of steps(6, 270, 62)) {
    // The shafts keep a width of 30 but fan out: the one at x = 6 shifts 18 left on its way down,
    // the one at 254 about 56 right.
    facet(
      g,
      [x, 0, x + 30, 0, 1.3 * x + 10, 400, 1.3 * x - 20, 400],
      down(g, 0, 400, alpha(ink.white, 0.2), alpha(ink.white, 0.1), alpha(ink.white, 0.02)),
    );
  }
  const outline =
    "M-116 -6C-116 -34 -80 -48 -36 -46C10 -44 44 -24 74 -18C88 -16 96 -24 100 -34C86 -40 78 -54 78 -70C90 -62 104 -64 110 -50C118 -58 132 -52 148 -56C142 -40 128 -32 114 -30C110 4 80 28 36 40C-20 56 -112 44 -116 -6Z";
  for (const [x, y, scale, hide] of [
    [140, 200, 1.1, ink.navy],
    [110, 300, 0.5, lighter(ink.steel, 0.25)],
  ] as const) {
    at(g, x, y, scale, 0, () => {
      marked(g, outline, down(g, -60, 40, sunlit(hide, 0.3), hide, darker(hide, 0.15)), () => {
        marked(
          g,
          "M-118 -2C-96 8 -76 12 -58 8C-20 26 40 30 100 0L60 60H-118Z",
          down(g, 0, 50, ink.ice, ink.aqua, ink.skyBlue),
          () => {
            for (const i of upTo(6)) {
              line(
                g,
                `M-118 ${3 + 2 * i}C-90 ${15 + 6 * i} -50 ${17 + 6 * i} 10 ${27 + 4 * i}`,
                alpha(ink.steel, 0.55),
                1,
              );
            }
          },
        );
        // Follows the upper edge of the belly patch as far as -58, 8, then hooks up as the corner
        // of the mouth. Reshaping the patch means reshaping this line.
        line(g, "M-118 -2C-96 8 -76 12 -58 8q5 -2 6 -6", darker(hide, 0.5), 1.6);
        line(g, "M-100 -24C-76 -44 -10 -42 30 -26", light(0.18), 4);
      });
      // The fin is drawn after the marked body because it hangs down to y 56, below the belly.
      shape(
        g,
        "M-32 16C-26 38 2 56 34 56C20 44 10 28 -4 18Q-18 8 -32 16Z",
        down(g, 10, 60, hide, sunlit(hide, 0.3)),
      );
      disc(g, -60, -7, 5.4, lighter(hide, 0.5));
      beadyEye(g, -60, -7, 4);
    });
  }
}
