// biome-ignore format: a long list of imports
import {
  alpha, arch, around, at, barrel, box, clipped, cos, cycle, cypress, darker, disc, down, facet,
  fill, fish, inset, light, lighter, line, marked, mix, oval, type Pen, PI, petal, radial, rhombus,
  ring, rod, seq, shadow, shape, sheen, sin, star, steps, strew, stroke, TAU, toned, twice, UP,
  upTo, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/**
 * The main field, 24 in from all four sides of a picture of 300 by 400. The carpet and the prayer
 * rug share it, and `carpet` has numbers that depend on its size.
 */
const FIELD = "M24 24H276V376H24Z";

/** Rows of knots, and the bands that different batches of dyed wool leave in a rug. */
function pile(g: Pen, seed: number): void {
  // The rugs pass different seeds, 1 to 5, so that their bands don't match.
  const next = seq(seed);
  for (const y of steps(0, 400, 8)) {
    // Bands start every 8 but are between 4 and 18 high, so they overlap and their faint tones add
    // up unevenly. This has to come after the pattern, since the wool must show in all its
    // colours.
    box(g, 0, y, 300, 4 + 14 * next(), next() < 0.5 ? light(0.035) : shadow(0.05));
  }
  for (const y of steps(0, 400, 2)) box(g, 0, y, 300, 0.6, shadow(0.09));
  for (const x of steps(0, 300, 2)) box(g, x, 0, 0.5, 400, light(0.045));
  sheen(g, 0.6);
}

/** A line of stitches around the rug, `by` inside its edge. */
function guard(g: Pen, by: number, col: string, size: number): void {
  const stitch = (x: number, y: number) => rhombus(g, x, y, size, size, col);
  // The pitch is a whole fraction of the distance between the corners, so stitches land on both
  // ends: 262 / 33, about 7.9, when `by` is 19. The extra 0.1 keeps rounding from losing the last
  // one. The loop down the sides has no such margin, but its corners are already stitched here.
  for (const x of steps(by, 300 - by + 0.1, (300 - 2 * by) / 33)) {
    for (const y of [by, 400 - by]) stitch(x, y);
  }
  for (const y of steps(by, 400 - by, (400 - 2 * by) / 45)) {
    for (const x of [by, 300 - by]) stitch(x, y);
  }
}

/** Curling tendrils all over a field, in a shade close to its own. */
function tendrils(g: Pen, col: string): void {
  // `x` counts outwards from the middle line, so the two halves mirror each other. The curls run
  // past the edge of the field, so callers have to cut them to a shape, with `marked` or
  // `clipped`.
  twice(g, 150, () => {
    steps(30, 380, 34).forEach((y, row) => {
      for (const x of steps(17, 130, 34)) {
        // The turn depends on the row and the column, so neighbouring curls point in different
        // directions and the grid is hard to see.
        at(g, x, y, 1, row + x / 22, () => {
          line(g, "M-19 9C-18 -16 13 -17 13 0C13 11 -4 12 -4 2C-4 -3 3 -4 4 0", col, 1.1);
          for (const [leafX, leafY, turn] of [
            [-14, -5, -2],
            [3, -11, -0.7],
            [12, 5, 0.9],
          ]) {
            petal(g, leafX, leafY, 8, 2.2, turn, col);
          }
          disc(g, 3, 1, 2.2, col);
        });
      }
    });
  });
}

function woolStar(
  g: Pen,
  x: number,
  y: number,
  n: number,
  outer: number,
  inner: number,
  col: string,
  rot = 0,
): void {
  star(g, x, y, n, outer, inner, rot);
  // The star remains the current outline after the fill, which is why some callers put a `stroke`
  // straight after this function.
  fill(g, col);
}

export function carpet(g: Pen): void {
  const next = seq(7);
  wash(g, ink.navy);
  inset(g, 14, ink.cream);
  guard(g, 19, ink.brick, 2.4);
  marked(g, FIELD, radial(g, 150, 200, 220, ink.crimson, ink.ruby, darker(ink.ruby, 0.2)), () =>
    tendrils(g, alpha(ink.salmon, 0.4)),
  );
  const rosette = (x: number, y: number, i: number) =>
    woolStar(g, x, y, 6, 5, 2.5, i % 2 ? ink.gold : ink.cream);
  // The spacing is chosen to fill the border: 12 rosettes run from 22 to 275 across, and 17 from
  // 22 to 382 down.
  for (const i of upTo(12)) for (const y of [7, 393]) rosette(22 + 23 * i, y, i);
  for (const i of upTo(17)) for (const x of [7, 293]) rosette(x, 22 + 22.5 * i, i);
  // True where the medallion or a corner will be. The ellipse is the largest oval of `medallion`,
  // 86 by 104, plus 6. In the second test 126 and 176 are half the field, so the absolute values
  // fold the four corners into one, and 76 is the corner radius of 70 plus 6.
  const isCovered = (x: number, y: number) =>
    Math.hypot((x - 150) / 92, (y - 200) / 110) < 1 ||
    Math.hypot(126 - Math.abs(x - 150), 176 - Math.abs(y - 200)) < 76;
  strew(next, 70, [32, 32, 236, 336], isCovered).forEach(([x, y], i) => {
    woolStar(g, x, y, 5, 4.6, 2.2, cycle([ink.gold, ink.cream, ink.turquoise], i), TAU * next());
  });
  // Corners and medallion are painted over the tendrils, which were drawn across the whole field.
  cornerQuarters(g);
  medallion(g);
  pile(g, 1);
}

function cornerQuarters(g: Pen): void {
  // The corners are listed clockwise from the top left, because the index gives the number of
  // quarter turns. At the top right one quarter turn makes the shape open to the left and down,
  // into the field. Another order would point some of them outwards.
  [
    [24, 24],
    [276, 24],
    [276, 376],
    [24, 376],
  ].forEach(([x, y], corner) => {
    at(g, x, y, 1, (corner * PI) / 2, () => {
      // From large to small, because each quarter disc covers the middle of the one before and
      // leaves a band of 18.
      for (const [r, col, thread] of [
        [70, ink.navy, ink.steel],
        [52, ink.gold, ink.rust],
        [34, ink.teal, ink.aqua],
      ] as const) {
        shape(g, `M0 0H${r}A${r} ${r} 0 0 1 0 ${r}Z`, col);
        line(g, `M${r} 0A${r} ${r} 0 0 1 0 ${r}`, ink.cream, 1);
        // This gives four petals, at about 0.22, 0.60, 0.97 and 1.35 radians, evenly placed about
        // the middle of the quarter.
        for (const turn of steps(PI / 14, 1.5, PI / 8.4)) {
          petal(g, (r - 16) * cos(turn), (r - 16) * sin(turn), 13, r / 18, turn, thread);
        }
      }
    });
  });
}

function medallion(g: Pen): void {
  // The two pendants, above and below, come first. Their inner points are 80 from the centre, so
  // the oval with a half height of 104 covers them and only the outer ends show.
  around(g, 150, 200, 2, 0, () => {
    facet(g, [0, -130, 18, -90, 0, -80, -18, -90], ink.cream);
    stroke(g, ink.navy, 1.5);
    petal(g, 0, -104, 15, 3, UP, ink.teal);
  });
  for (const [rx, ry, col, thread] of [
    [86, 104, ink.navy, ink.skyBlue],
    [72, 90, ink.gold, ink.ruby],
    [58, 74, ink.cream, ink.tan],
  ] as const) {
    oval(g, 150, 200, rx, ry, 0, col);
    stroke(g, ink.ivory, 1);
    // Stopping 0.1 before a full turn avoids a second petal on top of the first, so there are 32.
    // They sit 12 or 13 inside the edge, in the strip that the next oval leaves free.
    for (const turn of steps(0, TAU - 0.1, TAU / 32)) {
      petal(g, 150 + (rx - 12) * cos(turn), 200 + (ry - 13) * sin(turn), 10, 2.8, turn, thread);
    }
  }
  woolStar(g, 150, 200, 8, 50, 30, ink.crimson);
  stroke(g, ink.navy, 1.2);
  around(g, 150, 200, 8, 0, () => petal(g, 25, 0, 17, 3, 0, ink.salmon));
  // An eighth of PI turns the small star so that its points fall between those of the large one.
  woolStar(g, 150, 200, 8, 28, 16, ink.teal, PI / 8);
  stroke(g, ink.cream, 1.2);
  disc(g, 150, 200, 9, ink.gold);
}

export function qashqai(g: Pen): void {
  const red = mix(ink.red, ink.ruby, 0.45);
  wash(g, ink.maroon);
  inset(g, 12, ink.cream);
  guard(g, 17, ink.navy, 2.6);
  marked(g, "M22 22H278V378H22Z", red, () => {
    steps(22, 378, 14).forEach((y, row) => {
      // Alternate rows are shifted by 16, half the pitch of 32, so the small diamonds interlock.
      for (const x of steps(row % 2 ? 22 : 38, 278, 32)) {
        rhombus(g, x, y, 12, 10, alpha(ink.maroon, 0.3));
        rhombus(g, x, y, 5, 4, alpha(ink.orange, 0.35));
      }
    });
  });
  for (const i of upTo(20)) {
    const x = 12 + 14 * i;
    const navy = lighter(ink.navy, 0.12);
    // Triangles with their base on the inner border and their point towards the edge of the rug.
    // Top and bottom swap the two colours.
    facet(g, [x, 12, x + 14, 12, x + 7, 4], i % 2 ? navy : ink.gold);
    facet(g, [x, 388, x + 14, 388, x + 7, 396], i % 2 ? ink.gold : navy);
  }
  diamonds(g, red);
  goatsAndStars(g);
  pile(g, 2);
}

function diamonds(g: Pen, red: string): void {
  /** Four rhombi inside each other, with the stepped edges of woven patterns. */
  function diamond(y: number, w: number, h: number, cols: string[]): void {
    cols.forEach((col, layer) => {
      // The layers shrink to 1, 0.75, 0.5 and 0.25 of the size, so the 4 has to match the number
      // of colours.
      const rx = w * (1 - layer / 4);
      const ry = h * (1 - layer / 4);
      // Teeth fall by 3 per layer, from 12 to 3, at the same rate as the size. That keeps the
      // steps equally wide: 70 / 12 and 52.5 / 9 are both about 5.8.
      const teeth = 12 - 3 * layer;
      rhombus(g, 150, y, rx, ry, col);
      // Leaves out the two side points, where the height would be 0. Each box is an upright bar as
      // high as the diamond at that place, and together they make the stepped edge.
      for (const i of steps(-teeth + 1, teeth - 1, 1)) {
        const dx = (rx * i) / teeth;
        const dy = ry * (1 - Math.abs(i) / teeth);
        box(g, 150 + dx - 1.8, y - dy - 1.8, 3.6, 2 * dy + 3.6, col);
      }
    });
    rhombus(g, 150, y, 5, 4, cols[0]);
  }
  for (const y of [90, 310]) diamond(y, 70, 56, [ink.navy, ink.gold, ink.cream, red]);
  // The middle diamond spans y 136 to 264 and the upper one ends at 146, so they overlap by 10.
  // Drawn last, the middle one lies on top of both others.
  diamond(200, 90, 64, [ink.cream, ink.navy, ink.gold, ink.turquoise]);
}

function goatsAndStars(g: Pen): void {
  const next = seq(11);
  for (const i of upTo(16)) {
    // eight on each side, avoiding the points of the diamonds
    const y = 46 + 44 * (i % 8) + 6 * next() - 3;
    // The distance up or down to the centre of the nearest diamond. It is large near the points,
    // where there is more room beside the pattern.
    const free = Math.min(...[90, 200, 310].map((middle) => Math.abs(y - middle)));
    // Level with a centre the figure stays 112 from the middle, outside the widest diamond at 90.
    // At y 46 `free` is 44, so it may come in to between 72 and 99.
    const x = 150 + (i < 8 ? -1 : 1) * (112 - free * (0.3 + 0.6 * next()));
    const goat = `M${x - 8} ${y - 4}h12v-7h1v-3h2v3h4v3h-3v18h-2v-6h-1.5v6h-2v-6h-5v6h-2v-6h-1.5v6h-2v-13h-2v-4h2Z`;
    // Even numbers are goats on the left and odd ones on the right. Figures i and i + 8 share a
    // row, so a goat always faces a star across the rug.
    if (i % 2 === Math.floor(i / 8)) {
      // The outline is drawn before the fill, which covers its inner half and leaves a thin dark
      // edge of 0.8.
      line(g, goat, ink.maroon, 1.6);
      shape(g, goat, ink.ivory);
    } else {
      woolStar(g, x, y, 8, 8, 4, ink.yellow);
      stroke(g, ink.maroon, 0.8);
    }
  }
}

export function prayerrug(g: Pen): void {
  const next = seq(8);
  wash(g, ink.fir);
  guard(g, 6, ink.moss, 2.4);
  inset(g, 12, ink.cream);
  marked(g, FIELD, down(g, 24, 376, ink.green, ink.forest), () =>
    tendrils(g, alpha(ink.lime, 0.45)),
  );
  for (const i of upTo(16)) for (const y of [18, 382]) disc(g, 30 + 16 * i, y, 3, ink.ruby);
  for (const i of upTo(23)) for (const x of [18, 282]) disc(g, x, 30 + 15.5 * i, 3, ink.ruby);
  niche(g);
  // The area lies inside the innermost arch, which spans x 60 to 240, and begins at y 170, below
  // the foot of the lamp at 157.
  strew(next, 50, [68, 170, 164, 176]).forEach(([x, y], i) => {
    woolStar(g, x, y, 6, 4.2, 2, i % 2 ? ink.amber : ink.cream);
  });
  hangingLamp(g);
  twice(g, 150, () => {
    // 106 is measured from the middle line, which puts the two stars at x 44 and 256, in the
    // corners above the arch.
    woolStar(g, 106, 44, 8, 14, 7, ink.cream);
    disc(g, 106, 44, 3.5, ink.ruby);
  });
  pile(g, 3);
}

function niche(g: Pen): void {
  // Each arch is 8 further in at the sides and 6 higher at the foot than the one before. A fill or
  // stroke applies to the arch laid last, so the calls can't be regrouped.
  arch(g, 44, 364, 212, 214, true);
  fill(g, ink.maroon);
  stroke(g, ink.gold, 2);
  arch(g, 52, 358, 196, 204, true);
  stroke(g, ink.rust, 3);
  arch(g, 60, 352, 180, 194, true);
  fill(g, radial(g, 150, 125, 260, ink.red, ink.crimson, ink.ruby));
  stroke(g, ink.cream, 1.2);
  // Cuts to the innermost arch, so it has to stay directly after the calls that draw it.
  clipped(g, () => tendrils(g, alpha(ink.maroon, 0.4)));
}

function hangingLamp(g: Pen): void {
  line(g, "M150 24V92M150 72L137 102M150 72L163 102", ink.straw, 1.4);
  const lamp =
    "M135 100H165L157 116C178 124 174 144 156 149L160 157H140L144 149C126 144 122 124 143 116Z";
  // The body begins at y 100 and is drawn after the chains, so it covers their ends at 102.
  marked(g, lamp, barrel(g, 128, 172, ink.amber), () => {
    line(g, "M130 116H170M125 126H175M125 140H175", ink.maroon, 1.4);
    for (const x of steps(134, 166, 8)) rhombus(g, x, 133, 2.6, 4, ink.ivory);
  });
}

export function gardenrug(g: Pen): void {
  // The borders are built from the outside in: each inset covers the middle of what is there and
  // leaves a frame. The stitches at 17 lie halfway across the gold frame between 12 and 22.
  wash(g, ink.maroon);
  guard(g, 6, ink.terracotta, 2.4);
  inset(g, 12, ink.gold);
  guard(g, 17, ink.maroon, 2.4);
  inset(g, 22, ink.fir);
  beds(g);
  channels(g);
  pile(g, 4);
}

function beds(g: Pen): void {
  for (const row of upTo(5)) {
    for (const column of upTo(4)) {
      // The second column ends at 144 and the third starts at 156, exactly the 12 that the upright
      // channel needs. A change to the spacing or the bed width has to be matched in `channels`.
      const x = 54 + 64 * column;
      const y = 57 + 70 * row;
      const isFlower = (row + column) % 2 === 0;
      // The middle row is centred on y 197, where the channel runs. Its beds are split into halves
      // at 179 and 215, each 22 high, which leaves 14 free for a channel 12 wide.
      if (row === 2) {
        for (const side of [-1, 1]) halfBed(g, x, y + 18 * side, isFlower);
        continue;
      }
      box(
        g,
        x - 26,
        y - 29,
        52,
        58,
        toned(isFlower ? ink.sage : ink.green, 0.12 * sin(2 * row + 5 * column)),
      );
      line(g, `M${x - 23} ${y - 26}h46v52h-46Z`, isFlower ? ink.moss : ink.lime, 1);
      if (isFlower) {
        around(g, x, y, 12, 0, () => disc(g, 13.5, 0, 3.4, ink.ruby));
        disc(g, x, y, 14, ink.crimson);
        woolStar(g, x, y, 6, 10, 5, ink.cream, UP);
      } else {
        cypress(g, x, y + 25, 11, 51, ink.fir);
      }
    }
  }
}

/** Half a flower bed. The channel runs between two of these. */
function halfBed(g: Pen, x: number, y: number, isFlower: boolean): void {
  box(g, x - 26, y - 11, 52, 22, toned(isFlower ? ink.sage : ink.green, 0.1 * sin(x)));
  line(g, `M${x - 23} ${y - 8}h46v16h-46Z`, isFlower ? ink.moss : ink.lime, 1);
  for (const dx of [-14, 0, 14]) {
    if (isFlower) {
      around(g, x + dx, y, 6, 0, () => disc(g, 3.8, 0, 1.9, ink.crimson));
      disc(g, x + dx, y, 2, ink.cream);
    } else rhombus(g, x + dx, y, 4, 6, ink.fir);
  }
}

function channels(g: Pen): void {
  // The wider steel strips lie under the light ones and leave banks of 1.25. Both arms are laid in
  // steel first, so that no bank cuts across the crossing.
  for (const [col, width] of [
    [ink.steel, 12],
    [ink.skyBlue, 9.5],
  ] as const) {
    box(g, 22, 197 - width / 2, 256, width, col);
    box(g, 150 - width / 2, 22, width, 356, col);
  }
  rod(
    g,
    steps(24, 376, 5.5).flatMap((y, i) => [i % 2 ? 152 : 148, y]),
    ink.ice,
    1,
  );
  for (const x of [42, 76, 110, 192, 226, 260]) fish(g, x, 197, 7, ink.amber, x < 150 ? 1 : -1);
  // The basin comes after the water lines, to cover the crossing. Its centre is at 197 like the
  // channel, and not at the middle of the rug.
  disc(g, 150, 197, 22, ink.skyBlue);
  stroke(g, ink.steel, 2);
  ring(g, 150, 197, 15, ink.ice, 1);
  disc(g, 150, 197, 9, ink.cream);
}

export function kilim(g: Pen): void {
  const wools = [
    ink.cream,
    mix(ink.red, ink.brick, 0.4),
    ink.forest,
    ink.navy,
    ink.gold,
    ink.maroon,
  ];
  for (const band of upTo(10)) {
    const y = 40 * band;
    // The wash colours everything from `y` down, so the bands must be painted from top to bottom.
    // Each one replaces the lower part of the wash before it.
    wash(g, cycle(wools, band), y);
    if (band % 2) {
      // Points lie 20 apart from x 0 to 300 and alternate between 30 and 10 below the top of the
      // band.
      const zigzag = upTo(16).flatMap((k) => [20 * k, y + (k % 2 ? 10 : 30)]);
      // The shape runs 1 past the band, to y + 41, so that no seam shows. The next wash covers the
      // surplus.
      facet(g, [...zigzag, 300, y + 41, 0, y + 41], cycle(wools, band + 2));
      rod(g, zigzag, ink.cream, 1.6);
    } else {
      for (const x of steps(25, 275, 50)) {
        rhombus(g, x, y + 20, 16, 16, cycle(wools, band + 3));
        // There are six wools, so bands 0 and 6 have a cream ground. A cream outline would vanish
        // there, and gold takes its place.
        stroke(g, band % 6 ? ink.cream : ink.gold, 1.4);
        box(g, x - 3, y + 17, 6, 6, cycle(wools, band + 1));
      }
    }
    for (const x of steps(0, 300, 6)) box(g, x, y, 3, 2, cycle(wools, band - 1));
  }
  pile(g, 5);
  // The fringe comes after `pile`, so the bands and threads of the weave don't run over it. The
  // slightly larger dark box below each tassel leaves an edge of 0.6.
  for (const x of steps(3, 293, 10)) {
    for (const y of [0, 394]) {
      box(g, x - 0.6, y - 0.6, 4.2, 7.2, shadow(0.3));
      box(g, x, y, 3, 6, ink.ivory);
    }
  }
}
