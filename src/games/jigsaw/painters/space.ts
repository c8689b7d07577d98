// biome-ignore format: a long list of imports
import {
  across, alpha, at, backdrop, ball, barrel, clipped, cos, cycle, darker, disc, down, even, facet,
  fill, footing, glow, hill, light, lighter, lin, line, marked, mix, oval, type Pen, PI, petal,
  radial, rounded, seq, shadow, shape, sin, star, starfield, steps, strew, stroke, swell, twice,
  upTo, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** A planet with bands of cloud and a night side. */
function globe(g: Pen, x: number, y: number, r: number, col: string, bands: string): void {
  disc(g, x, y, r, col);
  // The clip is the disc drawn just above, so the bands and the night side can overshoot the
  // planet's edge.
  clipped(g, () => {
    // Inside this call the planet has radius 1, so the same numbers fit a globe of any size.
    at(g, x, y, r, -0.25, () => {
      for (const level of [-0.7, -0.3, 0.1, 0.5]) {
        line(g, `M-1 ${level}q1 .3 2 0`, bands, 0.15 + level / 12);
      }
      // The highlight sits up and to the left, and the shade deepens away from it. The radius of
      // 1.1 leaves no unshaded rim once the clip has cut it.
      disc(g, 0, 0, 1.1, radial(g, -0.4, -0.45, 1.6, light(0.3), light(0), shadow(0.6)));
    });
  });
  oval(g, x - 0.42 * r, y - 0.48 * r, 0.22 * r, 0.11 * r, -0.75, alpha(ink.white, 0.6));
}

/** A planet with a ring that passes behind it and in front of it. */
function ringed(
  g: Pen,
  [x, y, rx, ry]: number[],
  col: string,
  width: number,
  planet: () => void,
): void {
  // Strokes half of the ellipse twice along one path: the full width, then a lighter core a
  // quarter as wide.
  function half(from: number): void {
    g.beginPath();
    g.ellipse(x, y, rx, ry, -0.25, from, from + PI);
    stroke(g, col, width);
    stroke(g, lighter(col, 0.45), width / 4);
  }
  // Canvas angles run clockwise, so PI to 2 PI is the upper, far half. It must be painted before
  // the planet, and the lower half after it.
  half(PI);
  planet();
  half(0);
}

export function planets(g: Pen): void {
  wash(g, ink.dusk);
  starfield(g, seq(3), 90, 400, ink.lilac, 1.7);
  glow(g, -20, 200, 190, ink.orange, 0.9);
  // The sun's centre lies off the left edge, so only the part up to x = 70 shows.
  disc(g, -20, 200, 90, radial(g, -20, 200, 90, ink.lemon, ink.lemon, ink.yellow, ink.amber));
  disc(g, -20, 200, 70, radial(g, -20, 200, 70, ink.ivory, ink.primrose, ink.lemon));
  for (const [x, y, r, col] of [
    [150, 80, 18, ink.skyBlue],
    [230, 150, 26, ink.pink],
    [120, 300, 30, ink.mint],
    [250, 330, 16, ink.orange],
  ] as const) {
    // The glow comes first, or it would veil the globe.
    glow(g, x, y, 2.1 * r, col, 0.4);
    globe(g, x, y, r, col, alpha(darker(col, 0.4), 0.25));
  }
  ringed(g, [190, 230, 70, 16], ink.orange, 6, () =>
    globe(g, 190, 230, 40, ink.straw, alpha(ink.orange, 0.45)),
  );
}

export function moonrise(g: Pen): void {
  wash(g, darker(ink.midnight, 0.35));
  starfield(g, seq(9), 80, 260, ink.white);
  earth(g);
  lunarGround(g);
}

function earth(g: Pen): void {
  glow(g, 170, 150, 120, ink.azure, 0.9);
  disc(g, 170, 150, 66, rounded(g, 170, 150, 66, ink.blue, 0.3));
  // Land, clouds and shade are cut to the disc drawn above.
  clipped(g, () => {
    const lands = [
      "M112 112Q126 92 148 92L156 102L146 110L150 118L138 126L134 138L142 146L130 142Q116 130 112 112Z",
      "M140 148Q156 144 166 160Q162 176 152 184L146 204Q136 186 138 172Q130 158 140 148Z",
      "M182 104Q204 90 230 112L236 140L220 132L212 140L220 150Q212 162 210 176L198 190Q190 174 192 158Q174 156 176 140Q182 124 200 126L198 118L184 118Z",
    ];
    for (const land of lands) {
      // The stroke lies under the land, so only its outer 2 units remain, as shallow water along
      // the coast.
      line(g, land, alpha(ink.cyan, 0.5), 4);
      shape(g, land, down(g, 90, 200, ink.green, ink.lime, ink.green));
    }
    shape(
      g,
      "M142 112q6 -9 16 -6q8 -9 18 -3q14 -3 24 5q-30 -2 -58 4ZM150 196q4 -9 14 -7q6 -10 17 -6q10 -8 20 -3q10 -4 18 0q-30 14 -69 16Z",
      alpha(ink.white, 0.88),
    );
    // Painted last so that the night side darkens clouds as well as land. Its centre is up and to
    // the left, so the shade is deepest at the lower right rim, about 99 of the gradient's 100
    // units away.
    disc(g, 170, 150, 67, radial(g, 148, 126, 100, shadow(0), shadow(0), shadow(0.7)));
  });
}

function lunarGround(g: Pen): void {
  const outline = "M0 290Q140 256 300 300V400H0Z";
  marked(
    g,
    outline,
    lin(g, 60, 270, 200, 420, even(lighter(ink.silver), darker(ink.silver, 0.15), ink.grey)),
    () => {
      swell(g, 278, 400, 70, shadow(0.1), 1);
      swell(g, 278, 400, 40, light(0.2), 2);
    },
  );
  for (const [x, y, w] of [
    [60, 320, 24],
    [180, 350, 34],
    [260, 330, 16],
    [110, 380, 14],
    [240, 384, 20],
  ]) {
    // A crater is three ovals: a pale rim, a dark wall and a lighter floor. For w = 34 the rim is
    // 39.4 by 15.6 and the wall 34 by 11.6.
    oval(
      g,
      x,
      y + 1,
      1.16 * w,
      0.46 * w,
      0,
      down(g, y - w / 2, y + w / 2, ink.mist, darker(ink.grey, 0.1)),
    );
    oval(g, x, y, w, 0.34 * w, 0, ink.slate);
    // The floor is shifted right and down, which leaves a dark crescent at the upper left. Its
    // right end would reach 1.02 w, so the clip to the wall is needed.
    clipped(g, () =>
      oval(g, x + 0.12 * w, y + 0.1 * w, 0.9 * w, 0.27 * w, 0, lighter(ink.grey, 0.15)),
    );
  }
}

export function rocket(g: Pen): void {
  const next = seq(27);
  backdrop(g, 400, darker(ink.indigo, 0.45), ink.indigo, ink.violet);
  // strew and the star sizes draw on the same next, so changing the count here also changes the
  // sizes.
  for (const [x, y] of strew(next, 40, [0, 0, 300, 400])) {
    star(g, x, y, 4, 3 + 3 * next(), 1, 0);
    fill(g, ink.primrose);
  }
  // The rocket is drawn upright around its own origin and tilted as a whole. Flame, fins and
  // nozzle come before the hull, which covers their joints.
  at(g, 150, 210, 1, 0.3, () => {
    glow(g, 0, 120, 100, ink.orange, 0.7);
    shape(
      g,
      "M-17 88C-32 112 -22 136 -16 150L-11 138Q-8 164 0 184Q8 164 11 138L16 150C22 136 32 112 17 88Z",
      down(g, 88, 184, ink.lemon, ink.amber),
    );
    petal(g, 0, 82, 66, 11, PI / 2, ink.orange);
    twice(g, 0, (side) =>
      shape(
        g,
        "M24 14C52 34 62 70 56 108Q44 80 18 72Z",
        across(g, 20, 60, ink.ruby, side < 0 ? ink.coral : ink.red),
      ),
    );
    shape(g, "M-14 78H14L19 92H-19Z", barrel(g, -19, 19, ink.slate));
    marked(
      g,
      "M0 -122C34 -86 34 10 20 80Q0 85 -20 80C-34 10 -34 -86 0 -122Z",
      barrel(g, -30, 30, ink.snow),
      () => {
        // The coloured bands are wider than the hull, and marked trims them to its outline.
        shape(g, "M-30 -124H30V-72Q0 -62 -30 -72Z", barrel(g, -24, 24, ink.red));
        shape(g, "M-30 54Q0 62 30 54V68Q0 76 -30 68Z", barrel(g, -26, 26, ink.grey));
        line(g, "M-30 12Q0 20 30 12M0 16V58", ink.silver, 0.9);
        // The rivets follow the curve of the seam above them, about 5 units lower: at x = 21 the
        // seam is at 14 and the rivet at 19.
        for (const x of steps(-21, 21, 7)) disc(g, x, 21 - (x * x) / 220, 0.9, ink.grey);
      },
    );
    ball(g, 0, -28, 18, ink.cobalt);
    ball(g, 0, -28, 12.5, lighter(ink.cyan, 0.35));
    line(g, "M-8 -30A8 8 0 0 1 -1 -36", ink.white, 2);
  });
  ringed(g, [60, 70, 44, 10], ink.lilac, 4, () =>
    globe(g, 60, 70, 26, mix(ink.violet, ink.magenta, 0.3), light(0.2)),
  );
}

export function galaxy(g: Pen): void {
  const next = seq(55);
  wash(g, ink.midnight);
  for (const [x, y, r, gas] of [
    [50, 60, 110, ink.violet],
    [250, 90, 100, ink.cyan],
    [40, 330, 120, ink.cyan],
    [260, 350, 110, ink.hotPink],
    [150, 200, 150, lighter(ink.indigo, 0.15)],
  ] as const) {
    // The gas fades to the same colour at zero opacity, so the clouds blend without visible edges.
    disc(g, x, y, r, radial(g, x, y, r, alpha(gas, 0.55), alpha(gas, 0)));
  }
  for (const i of upTo(160)) {
    disc(g, 300 * next(), 400 * next(), 0.3 + 1.3 * next(), i % 7 ? ink.ice : ink.pink);
  }
  // The arms go on drawing from the next used for the background stars, so a change to that loop
  // also moves the stars on the arms.
  spiralArms(g, next);
  core(g);
}

function spiralArms(g: Pen, next: () => number): void {
  // A point on a spiral flattened to 0.75 of its height. The radius grows from 8 at i = 0 to about
  // 132 at i = 160, over 1.8 turns. Adding PI for the second arm puts it opposite the first.
  const onArm = (arm: number, i: number) => {
    const t = (3.6 * PI * i) / 160;
    return [150 + (8 + 11 * t) * cos(t + PI * arm), 200 + 0.75 * (8 + 11 * t) * sin(t + PI * arm)];
  };
  for (const arm of [0, 1]) {
    for (const i of steps(0, 164, 2)) {
      const [x, y] = onArm(arm, i);
      // The glow is faint at both ends and strongest midway: 0.3 at i = 82, about 0.03 at i = 0
      // and i = 164.
      glow(g, x, y, 17, arm ? ink.pink : ink.skyBlue, 0.3 * sin((PI * (i + 6)) / 176));
    }
    for (const i of upTo(160)) {
      // Stars stray up to 7 units from the arm, separately in x and y.
      const [x, y] = onArm(arm, i).map((place) => place + 14 * (next() - 0.5));
      // Cubing keeps most stars small: a draw of 0.5 gives a radius of 1.475, while the limit is
      // 3.4.
      disc(
        g,
        x,
        y,
        1.2 + 2.2 * next() ** 3,
        alpha(cycle([ink.skyBlue, ink.pink, ink.white, lighter(ink.violet)], i), 0.9),
      );
    }
  }
}

function core(g: Pen): void {
  glow(g, 150, 200, 70, ink.straw, 0.9);
  disc(
    g,
    150,
    200,
    26,
    radial(g, 150, 200, 26, ink.lemon, alpha(ink.lemon, 0.9), alpha(ink.gold, 0.15)),
  );
  disc(g, 150, 200, 14, radial(g, 150, 200, 14, ink.white, ink.ivory, ink.primrose));
}

export function comet(g: Pen): void {
  backdrop(g, 340, ink.midnight, ink.navy, mix(ink.slate, ink.steel, 0.6));
  starfield(g, seq(61), 70, 300, ink.white);
  cometWithTail(g);
  // The hills go from far to near, and the cacti follow so that they stand in front.
  hill(g, 320, mix(ink.mauve, ink.indigo, 0.45), 16, 60, 0.8);
  hill(g, 350, mix(ink.purple, ink.slate, 0.4), 10, 40, 2.5);
  swell(g, 362, 400, 16, alpha(ink.lilac, 0.14), 1);
  cacti(g);
}

function cometWithTail(g: Pen): void {
  // Rays overlap and grow more opaque, from 0.18 to 0.43, so the tail builds up from thin layers.
  // The gradient ends at zero opacity, which hides the blunt ends.
  for (const i of upTo(6)) {
    const opacity = 0.18 + 0.05 * i;
    const endX = 40 + 14 * i;
    const endY = 190 + 5 * i;
    const dust = lin(
      g,
      222,
      88,
      endX + 12,
      endY - 12,
      even(alpha(ink.ice, opacity), alpha(ink.skyBlue, 0.6 * opacity), alpha(ink.skyBlue, 0)),
    );
    facet(g, [222, 88, 30 + 12 * i, 150 + 14 * i, 50 + 16 * i, 230 - 4 * i], dust);
    // This second triangle is broad at the head and narrows to a point, the reverse of the one
    // above.
    facet(g, [218, 80, 227, 95, 20 + 17 * i, 160 + 15 * i], dust);
  }
  // The head is painted last, over the place where the rays meet.
  glow(g, 222, 88, 40, ink.ice, 0.9);
  disc(g, 222, 88, 9, ink.white);
}

function cacti(g: Pen): void {
  for (const [x, y] of [
    [70, 350],
    [230, 360],
  ]) {
    footing(g, x, y + 2, 14, 3);
    // One stroke draws trunk and arms: the left arm leaves the trunk 27 units above the ground,
    // the right one 20.
    line(
      g,
      `M${x} ${y}v-38m0 11h-6q-5.5 0 -5.5 -5.5v-6M${x} ${y - 20}h6q5.5 0 5.5 -5.5v-7`,
      ink.midnight,
      5.6,
    );
  }
}
