// biome-ignore format: a long list of imports
import {
  across, alpha, at, backdrop, ball, barrel, box, clipped, cos, courses, darker, disc, down, even,
  facet, fill, floret, footing, glow, light, lighter, lin, line, litWindow, marked, mix, oval,
  type Pen, PI, petal, radial, rhombus, rod, rounded, seq, shadow, shape, sin, star, starfield,
  steps, stroke, swell, TAU, twice, upTo, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** The colours of polished metal, from its left edge to its right. */
const BRASS = [
  darker(ink.brass, 0.3),
  ink.gold,
  ink.primrose,
  ink.gold,
  ink.brass,
  darker(ink.brass, 0.45),
  ink.brass,
];

/**
 * Paints from back to front: patterned wall, striped cloth, then the urn and the things around it.
 * The handles, foot and tap come before the body so that its fill covers the joins, and the china
 * pot comes after it because it stands on the urn's top at y = 96.
 */
export function samovar(g: Pen): void {
  wash(g, radial(g, 110, 170, 280, ink.crimson, ink.ruby, darker(ink.maroon)));
  for (const y of steps(10, 210, 50)) {
    for (const x of steps(25, 275, 50)) {
      star(g, x, y, 8, 12, 6, 0);
      fill(g, alpha(ink.gold, 0.25));
    }
  }
  // These figures start 25 away from the stars both across and down and share their spacing of 50,
  // so they fall midway between them.
  for (const y of steps(35, 285, 50)) {
    for (const x of steps(0, 300, 50)) {
      const arabesque = `M${x} ${y - 16}C${x + 12} ${y - 8} ${x + 12} ${y + 8} ${x} ${y + 16}C${x - 12} ${y + 8} ${x - 12} ${y - 8} ${x} ${y - 16}`;
      line(g, arabesque, alpha(ink.gold, 0.22), 1);
      for (const turn of [0, PI / 2, PI, -PI / 2]) {
        petal(g, x, y, 8, 2, turn, alpha(ink.coral, 0.32));
      }
    }
  }
  wash(g, down(g, 300, 400, ink.straw, ink.gold), 288);
  for (const x of steps(0, 300, 30)) box(g, x, 288, 15, 112, alpha(ink.rust, 0.15 + x / 2000));
  steps(15, 285, 30).forEach((x, i) => {
    // Odd columns sit 12 lower, which staggers the rows. The last row stays at 384 because the
    // figure reaches 0.8 * 8 = 6.4 below its centre, and from 396 it would run past the bottom
    // edge at 400.
    for (const y of [304 + 12 * (i % 2), 344 + 12 * (i % 2), 384]) {
      boteh(g, x + 7.5, y, i % 2 ? ink.rust : ink.teal);
    }
  });
  footing(g, 142, 312, 74, 11, 0.45);
  urnHandles(g);
  urnFoot(g);
  urnTap(g);
  urn(g);
  chinaTeapot(g);
  glassOfTea(g);
  sugarCubes(g);
}

/** The curved teardrop of printed cloth. */
function boteh(g: Pen, x: number, y: number, col: string): void {
  const outline = "M0 8C-7 8 -8 -1 -2 -5C1 -7 1 -10 -2 -11C5 -11 8 4 0 8Z";
  at(g, x, y, 0.8, 0, () => {
    shape(g, outline, alpha(col, 0.5));
    line(g, outline, alpha(ink.maroon, 0.4), 0.8);
    disc(g, -0.5, 2.6, 1.8, alpha(ink.ivory, 0.7));
  });
}

function urnHandles(g: Pen): void {
  twice(g, 130, () => {
    line(g, "M40 150C62 142 70 150 68 160M66 182Q62 194 48 192", ink.gold, 3.6);
    // The grip is 7 wide against 3.6 for the metal arms and is drawn after them, so it hides their
    // ends.
    line(g, "M68 161L66 181", ink.umber, 7);
  });
}

function urnFoot(g: Pen): void {
  oval(g, 130, 304, 44, 11, 0, darker(ink.brass, 0.4));
  oval(g, 130, 300, 44, 10, 0, across(g, 86, 174, ...BRASS));
  shape(
    g,
    "M108 262H152Q138 284 156 299Q130 307 104 299Q122 284 108 262Z",
    across(g, 106, 154, ...BRASS),
  );
  for (const x of steps(120, 140, 5)) rod(g, [x, 280, x, 288], ink.bark, 1.8);
}

function urnTap(g: Pen): void {
  line(g, "M176 240H198Q208 240 208 252V256", ink.brass, 7);
  line(g, "M178 238.5H198Q205 239 206 246", ink.primrose, 1.4);
  // The handle of the tap is two lobes: the first curve ends 7 above the stem and the second
  // returns to where it began, which closes the loop.
  line(g, "M196 238V226m0 0c-12 -2 -8 -12 0 -7c8 -5 12 5 0 7", ink.gold, 2.6);
}

function urn(g: Pen): void {
  const outline =
    "M96 120H164C164 142 186 160 186 204C186 240 178 266 152 273H108C82 266 74 240 74 204C74 160 96 142 96 120Z";
  // The bands run from x = 70 to 190 while the body spans 74 to 186, so they rely on being cut at
  // the outline.
  marked(g, outline, across(g, 74, 186, ...BRASS), () => {
    // The grooves draw together towards the foot. For i = 4 the line goes from x = 178 at y = 214
    // to x = 154 at y = 272.
    for (const i of steps(-4, 4, 1)) {
      line(
        g,
        `M${130 + 12 * i} 214Q${130 + 12.5 * i} 250 ${130 + 6 * i} 272`,
        alpha(ink.brown, 0.4),
        1.2,
      );
    }
    line(g, "M70 200Q130 216 190 200M70 176Q130 192 190 176", alpha(ink.brown, 0.6), 1.6);
    for (const i of steps(-4, 4, 1)) {
      // The diamonds keep midway between the two bands. In the middle the bands pass at 184 and
      // 208, giving 196; at i = 4 both curves are 5.12 higher, which is 0.32 * 16.
      rhombus(g, 130 + 12 * i, 196 - 0.32 * i * i, 4, 7, alpha(ink.brown, 0.45));
    }
    line(g, "M104 146Q92 164 90 190", light(0.6), 4);
  });
  line(g, "M95 122Q130 129 165 122", ink.brown, 8);
  shape(
    g,
    "M98 119Q104 108 116 106L110 96H150L144 106Q156 108 162 119Q130 125 98 119Z",
    across(g, 98, 162, ...BRASS),
  );
}

function chinaTeapot(g: Pen): void {
  line(g, "M108 68C86 60 86 90 108 86", ink.mist, 4);
  shape(g, "M152 86C168 84 166 68 175 60L168 59C160 64 162 73 152 73Z", ink.mist);
  const outline = "M116 57H144C162 66 160 90 144 97H116C100 90 98 66 116 57Z";
  marked(g, outline, rounded(g, 130, 76, 28, ink.snow, 0.25), () => {
    for (const [x, y, r] of [
      [130, 78, 8],
      [112, 75, 5],
      [148, 75, 5],
    ]) {
      floret(g, x, y, r, ink.blue, ink.snow);
    }
    line(g, "M100 93H160", ink.blue, 1.6);
  });
  shape(g, "M114 58Q130 42 146 58Z", ink.white);
  line(g, "M114 58H146", ink.blue, 1.6);
  ball(g, 130, 47, 3.6, ink.blue);
}

function glassOfTea(g: Pen): void {
  footing(g, 238, 341, 44, 10);
  oval(g, 232, 334, 36, 10, 0, rounded(g, 232, 330, 36, ink.white, 0.2));
  oval(g, 232, 333, 20, 5, 0, ink.mist);
  const tumbler =
    "M214 274C215 290 222 294 222 304S214 318 217 328Q232 339 247 328C250 318 242 314 242 304S249 290 250 274Z";
  // The tea is a plain box cut to the shape of the glass. Its top at 286 must match the centre of
  // the surface oval below, or the tea and its surface come apart.
  marked(g, tumbler, light(0.35), () =>
    box(g, 210, 286, 44, 43, barrel(g, 214, 250, mix(ink.red, ink.rust, 0.6), 0.5)),
  );
  oval(g, 232, 286, 15, 3, 0, ink.terracotta);
  line(g, tumbler, light(0.7), 1);
  oval(g, 232, 274, 18, 3.6, 0, light(0.3));
  // stroke is given no outline, so it edges the rim oval drawn just before it. Keep the two calls
  // together.
  stroke(g, ink.lemon, 1.2);
  line(g, "M225 292Q228 304 222 322", light(0.6), 2);
}

function sugarCubes(g: Pen): void {
  footing(g, 54, 353, 30, 6);
  // The third cube rests on the other two, so it has to stay last.
  for (const [x, y] of [
    [38, 340],
    [60, 342],
    [48, 326],
  ]) {
    // The whole silhouette is filled first, then the right face and the top go over it. What is
    // left of this colour is the left face.
    facet(
      g,
      [x - 10, y - 5, x, y - 9, x + 10, y - 5, x + 10, y + 7, x, y + 11, x - 10, y + 7],
      ink.mist,
    );
    facet(g, [x, y - 1, x + 10, y - 5, x + 10, y + 7, x, y + 11], ink.silver);
    rhombus(g, x, y - 5, 10, 4, ink.white);
  }
}

/**
 * The cups and the stream share one tea colour. The stream is drawn last because it falls into a
 * cup that must already be there.
 */
export function teapot(g: Pen): void {
  const tea = mix(ink.maroon, ink.rust, 0.5);
  wash(
    g,
    lin(
      g,
      0,
      0,
      300,
      400,
      even(lighter(ink.sage, 0.7), lighter(mix(ink.sage, ink.aqua, 0.5), 0.2)),
    ),
  );
  for (const y of steps(0, 350, 70)) {
    box(
      g,
      0,
      y,
      300,
      35,
      across(g, 0, 300, alpha(ink.grass, 0.3), alpha(ink.teal, 0.22 + y / 3000)),
    );
    for (const x of steps(y / 7, 300, 50)) rhombus(g, x, y + 17.5, 6 + x / 40, 9, light(0.3));
  }
  roundTray(g);
  coralPot(g);
  cups(g, tea);
  streamOfTea(g, tea);
}

function roundTray(g: Pen): void {
  footing(g, 154, 346, 156, 46, 0.3);
  oval(g, 150, 330, 140, 40, 0, barrel(g, 10, 290, darker(ink.sage, 0.12)));
  oval(g, 150, 328, 128, 33, 0, down(g, 295, 360, ink.linen, ink.ivory));
  // The end is 0.1 short of a full turn, less than the step of about 0.175, so no petal is drawn
  // at TAU on top of the one at 0.
  for (const turn of steps(0, TAU - 0.1, TAU / 36)) {
    // The ring is seen at a slant. Petals are 20 long at the sides and 8 at the front and back,
    // and tripling the cosine flattens their angles: a turn of 45 degrees gives a petal at about
    // 18.
    petal(
      g,
      150 + 100 * cos(turn),
      328 + 24 * sin(turn),
      8 + 12 * Math.abs(cos(turn)),
      2.4,
      Math.atan2(sin(turn), 3 * cos(turn)),
      alpha(ink.sage, 0.7),
    );
  }
}

function coralPot(g: Pen): void {
  at(g, 130, 190, 1, -0.35, () => {
    const handle = "M-56 -30C-114 -58 -118 36 -58 26";
    line(g, handle, darker(ink.coral, 0.2), 12);
    line(g, handle, lighter(ink.coral, 0.1), 4);
    const spout =
      "M58 4C74 10 78 -6 90 -4C102 -2 104 14 102 30L93 32C94 20 93 12 88 14C80 20 78 42 44 42Z";
    shape(
      g,
      spout,
      lin(g, 76, -6, 84, 40, even(lighter(ink.coral, 0.2), ink.coral, darker(ink.coral, 0.25))),
    );
    // With the pot's tilt and position this opening lands at about (232, 186) in the picture,
    // which is where streamOfTea begins. Moving or tilting the pot means moving the stream too.
    oval(g, 97.5, 31, 4.8, 2, -0.2, darker(ink.coral, 0.5));
    const foot =
      "M-34 40C-34 51 -38 54 -37 58Q-36 62 -30 63Q0 67 30 63Q36 62 37 58C38 54 34 51 34 40Z";
    shape(g, foot, barrel(g, -38, 38, darker(ink.coral, 0.2)));
    line(g, "M-36 58Q0 65 36 58", lighter(ink.coral, 0.2), 1.2);
    oval(g, 0, 0, 70, 56, 0, rounded(g, 0, 0, 68, ink.coral, 0.4));
    // The clip takes the belly oval drawn just above as its shape, so nothing may be drawn between
    // them. It trims the pale band, which runs 4 past the belly on both sides.
    clipped(g, () => {
      line(g, "M-74 -4Q0 22 74 -4", barrel(g, -70, 70, lighter(ink.peach, 0.3), 0.25), 18);
      // The diamonds follow the sag of the band, whose centre line is at 9 in the middle and about
      // 0.5 at x = 60; 9 - 0.53 * 16 gives 0.52.
      for (const i of steps(-4, 4, 1)) rhombus(g, 15 * i, 9 - 0.53 * i * i, 4, 5, ink.coral);
    });
    line(g, "M-50 -22Q-42 -38 -26 -43", light(0.55), 5);
    shape(g, "M-34 -49C-26 -72 26 -72 34 -49Q0 -42 -34 -49Z", rounded(g, 0, -56, 30, ink.coral));
    line(g, "M-35 -49Q0 -41 35 -49", darker(ink.coral, 0.4), 3);
    ball(g, 0, -70, 8, ink.maroon);
  });
}

function cups(g: Pen, tea: string): void {
  for (const [x, y, col] of [
    [236, 310, ink.turquoise],
    [100, 320, ink.gold],
    [180, 336, ink.deepTeal],
  ] as const) {
    footing(g, x + 4, y + 1, 26, 6);
    oval(g, x, y, 11, 3, 0, darker(col, 0.3));
    // A curve with both handles 35 down sinks three quarters of that, 26.25, so the bowl just
    // reaches the foot at y.
    shape(g, `M${x - 22} ${y - 26}c0 35 44 35 44 0Z`, barrel(g, x - 22, x + 22, col));
    oval(g, x, y - 26, 22, 6.5, 0, lighter(col, 0.65));
    oval(g, x, y - 25, 18.5, 4.6, 0, tea);
  }
}

function streamOfTea(g: Pen, tea: string): void {
  line(g, "M232.4 186Q236 200 236 285", tea, 3.4);
  line(g, "M235 198Q236.4 230 235.5 272", alpha(ink.apricot, 0.7), 0.8);
  // The oval's own fill has no strength. It is there to give the stroke a ring, where the stream
  // meets the tea of the first cup at 310 - 25 = 285.
  oval(g, 236, 285, 8, 2, 0, light(0));
  stroke(g, alpha(ink.apricot, 0.7), 0.8);
}

/**
 * The jug stands with the middle of its base at x, y, and its other measures are mostly shares of
 * w and h. Keep w above 12, since the dark mouth is w / 4 - 3 from centre to side.
 */
function jug(g: Pen, x: number, y: number, w: number, h: number, col: string): void {
  const belly = w / 2;
  const neck = w / 4;
  const foot = 0.3 * w;
  footing(g, x + 8, y + 1, 0.55 * w, 4, 0.45);
  at(g, x, y, 1, 0, () => {
    const side = (s: number) => [
      [s * 0.45 * neck, -0.78 * h],
      [s * belly, -0.72 * h],
      [s * belly, -0.42 * h],
      [s * belly, -0.22 * h],
      [s * 0.4 * w, -0.1 * h],
    ];
    // One side's points serve both halves. The left is traced from neck to foot, so the right,
    // traced from foot to neck, takes them mirrored and reversed. Arrays placed in the text become
    // numbers joined by commas, which path data accepts.
    const outline = `M${-neck} ${-h}C${side(-1).slice(0, 3)}C${side(-1).slice(3)} ${-foot} 0Q0 4 ${foot} 0C${side(1).slice(2).reverse()}C${side(1).slice(0, 2).reverse()} ${neck} ${-h}Z`;
    marked(g, outline, barrel(g, -belly, belly, col, 0.45), () => {
      const round = (level: number) => `M${-belly} ${-level * h}q${belly} 9 ${w} 0`;
      for (const level of steps(0.06, 0.95, 0.06)) line(g, round(level), shadow(0.07), 0.8);
      line(g, round(0.52), barrel(g, -belly, belly, ink.cream), 0.08 * h);
      for (const level of [0.6, 0.14, 0.86]) line(g, round(level), alpha(ink.cream, 0.7), 1.2);
      for (const i of steps(-2, 2, 1)) {
        // The stars rise by 0.6 * i * i away from the middle, so the row bends roughly like the
        // rings, which sag 4.5 at the centre.
        star(g, 0.18 * w * i, -0.33 * h + 4 - 0.6 * i * i, 4, 0.075 * w, 0.028 * w, 0);
        fill(g, ink.ivory);
      }
    });
    oval(g, 0, -h, neck + 1, 4.6, 0, lighter(col, 0.3));
    oval(g, 0, -h, neck - 3, 2.8, 0, ink.umber);
  });
}

export function pottery(g: Pen): void {
  wash(g, lin(g, 0, 0, 300, 400, even(lighter(ink.linen), mix(ink.sand, ink.dustyRose, 0.35))));
  courses(g, 0, 0, 300, 400, 50, 22);
  box(g, 0, 202, 300, 22, down(g, 202, 224, shadow(0.3), shadow(0)));
  for (const [y, h] of [
    [188, 14],
    [368, 32],
  ]) {
    box(g, 0, y, 300, h, down(g, y, y + h, ink.wood, ink.brown));
    swell(g, y + 7, y + h - 4, h, alpha(ink.bark, 0.3), y);
  }
  jug(g, 60, 190, 80, 130, ink.blue);
  jug(g, 150, 190, 70, 100, ink.terracotta);
  jug(g, 240, 190, 76, 150, ink.teal);
  jug(g, 90, 372, 100, 110, ink.gold);
  jug(g, 210, 372, 90, 140, lighter(ink.slate, 0.1));
  footing(g, 156, 385, 28, 4, 0.5);
  // The bowl is a half circle of radius 27 hung from y = 358, so it touches down at 385, the
  // height given to its footing. It stands in front of the lower jugs and is painted after them.
  shape(g, "M125 358a27 27 0 0 0 54 0Z", rounded(g, 152, 366, 26, ink.ruby));
  oval(g, 152, 358, 27, 5, 0, darker(ink.maroon));
  stroke(g, ink.cream, 2.6);
}

/**
 * Everything here is in units of the lantern's radius s, line widths included: a rib of 0.04 on a
 * lantern of 34 comes out 1.36 wide.
 */
function lamp(g: Pen, x: number, y: number, s: number, col: string): void {
  at(g, x, y, s, 0, () => {
    oval(
      g,
      0,
      0,
      1,
      1.15,
      0,
      radial(
        g,
        0,
        0.1,
        1.25,
        mix(col, ink.primrose, 0.85),
        mix(col, ink.yellow, 0.2),
        darker(col, 0.25),
      ),
    );
    clipped(g, () => {
      for (const level of steps(-1, 1, 0.18)) {
        line(g, `M-1 ${level}q1 .16 2 0`, alpha(ink.maroon, 0.12), 0.02);
      }
    });
    for (const i of steps(-2, 2, 1)) {
      line(
        g,
        `M${0.12 * i} -1.1C${0.46 * i} -.7 ${0.46 * i} .7 ${0.12 * i} 1.1`,
        alpha(ink.maroon, 0.55),
        0.04,
      );
    }
    // The two caps mirror each other, from -1.26 to -1.04 and from 1.04 to 1.26. They follow the
    // ribs to cover the rib ends at 1.1.
    for (const top of [-1.26, 1.04]) {
      box(g, -0.38, top, 0.76, 0.22, barrel(g, -0.38, 0.38, ink.bark));
    }
    line(g, "M0 1.26V1.7", ink.gold, 0.06);
  });
}

export function lanterns(g: Pen): void {
  backdrop(
    g,
    400,
    mix(ink.slate, ink.midnight, 0.6),
    mix(ink.slate, ink.indigo, 0.4),
    ink.greyBlue,
  );
  starfield(g, seq(8), 40, 330, ink.ivory, 1.1);
  townBelow(g);
  const lamps = [
    [40, 90, 20, ink.red],
    [100, 108, 24, ink.amber],
    [160, 112, 26, ink.red],
    [220, 102, 22, ink.orange],
    [272, 84, 18, ink.amber],
    [60, 250, 28, ink.orange],
    [150, 268, 34, ink.red],
    [240, 252, 28, ink.amber],
  ] as const;
  // The glows get a pass of their own before the strings and lanterns, so one lantern's glow does
  // not wash over its neighbour.
  for (const [x, y, s] of lamps) glow(g, x, y, 2.6 * s, ink.orange, 0.8);
  // the strings are just above the lanterns
  const strings = [
    [40, 68],
    [184, 216],
  ];
  // A parabola that gives the edge height at x = 0 and 300 and the middle height at 150. On the
  // lower string x = 60 gives 216 - 32 * 0.36, about 204.5.
  const stringAt = (x: number, [edge, middle]: number[]) =>
    middle - (middle - edge) * (x / 150 - 1) ** 2;
  for (const string of strings) {
    rod(
      g,
      steps(0, 300, 10).flatMap((x) => [x, stringAt(x, string)]),
      ink.black,
      1.8,
    );
  }
  for (const [x, y, s, col] of lamps) {
    // The cord runs to the lantern's centre and the lantern then covers its lower part. Lanterns
    // above y = 200 hang from the first string, the others from the second.
    rod(g, [x, stringAt(x, strings[y < 200 ? 0 : 1]), x, y], ink.black, 1.4);
    lamp(g, x, y, s, col);
  }
}

/** Dark roofs below the lanterns, with a few lit windows. */
function townBelow(g: Pen): void {
  const next = seq(5);
  for (const [top, pitch, col] of [
    [336, 46, mix(ink.slate, ink.indigo, 0.5)],
    [356, 58, ink.charcoal],
  ] as const) {
    steps(-24, 300, pitch).forEach((x, i) => {
      // Houses are 2 wider than their spacing, so neighbours overlap and no sky shows between
      // them.
      const w = pitch + 2;
      const y = top + 12 * next();
      const eaves = `M${x - 5} ${y + 3}Q${x + 0.3 * w} ${y - 3} ${x + w / 2} ${y - 18}Q${x + 0.7 * w} ${y - 3} ${x + w + 5} ${y + 3}Z`;
      box(g, x, y, w, 80, darker(col, 0.1 * (i % 3)));
      shape(g, eaves, darker(col, 0.3));
      line(g, eaves, alpha(ink.orange, 0.25), 0.8);
      for (const k of upTo(3)) {
        // One number is drawn per possible window, after the one for the roof. An added or dropped
        // call to next would change the later roofs and windows as well.
        if (next() < 0.6) litWindow(g, x + 8 + 0.3 * w * k, y + 12, 6, 8, ink.umber);
      }
    });
  }
}

export function books(g: Pen): void {
  backdrop(g, 330, darker(ink.indigo, 0.5), ink.indigo, darker(ink.indigo, 0.2));
  glow(g, 204, 124, 190, ink.orange, 0.85);
  wash(g, down(g, 330, 400, mix(ink.grey, ink.mauve, 0.5), mix(ink.slate, ink.plum, 0.5)), 328);
  swell(g, 336, 400, 40, shadow(0.14), 1);
  footing(g, 120, 334, 130, 12, 0.55);
  stackOfBooks(g);
  cupOfTea(g);
  at(g, -13, 0, 1, 0, () => candle(g));
}

function cupOfTea(g: Pen): void {
  footing(g, 112, 181, 32, 4, 0.5);
  oval(g, 110, 176, 28, 6, 0, down(g, 170, 182, ink.blush, ink.dustyRose));
  stroke(g, ink.gold, 0.8);
  oval(g, 110, 175, 15, 2.8, 0, shadow(0.25));
  line(g, "M94 153C78 147 80 168 97 167", mix(ink.blush, ink.rose, 0.4), 3);
  const cup = "M91 146Q92 170 104 175H116Q128 170 129 146Z";
  marked(g, cup, barrel(g, 91, 129, mix(ink.blush, ink.pink, 0.35)), () => {
    line(g, "M90 153Q110 158 130 153", ink.gold, 1);
    for (const x of steps(98, 122, 8)) {
      floret(g, x, 162 - 0.01 * (x - 110) ** 2, 2.6, ink.rose, ink.lemon);
    }
  });
  oval(g, 110, 146, 19, 4.4, 0, ink.blush);
  oval(g, 110, 146.4, 16.4, 3.2, 0, mix(ink.rust, ink.maroon, 0.4));
  for (const [x, lean] of [
    [104, 1],
    [115, -1],
  ]) {
    line(g, `M${x} 140C${x - 9 * lean} 128 ${x + 9 * lean} 120 ${x} 106`, light(0.2), 2.4);
  }
}

function stackOfBooks(g: Pen): void {
  const plum = mix(ink.plum, ink.magenta, 0.25);
  // Listed from the bottom up, and each y plus h is the y of the book below: 252 + 38 = 290.
  // Change a height and the books above it must move too. The cup and the candle stand on the top
  // book, at 180.
  for (const [x, y, w, h, col] of [
    [30, 290, 200, 40, ink.ruby],
    [44, 252, 176, 38, darker(ink.teal, 0.2)],
    [24, 214, 210, 38, ink.orange],
    [52, 180, 160, 34, plum],
  ] as const) {
    const end = x + w - 34;
    box(g, end, y + 3, 31, h - 6, across(g, end, end + 31, ink.tan, ink.ivory, ink.cream));
    for (const page of steps(y + 7, y + h - 5, 3)) box(g, end, page, 31, 0.6, alpha(ink.wood, 0.5));
    // The cover is one outline with a notch on the right for the pages: a board 4 thick, a gap of
    // h - 8, and a second board of 4. The left side bulges by 6 to make the spine, so it reaches
    // exactly x.
    const cover = `M${x + 6} ${y}H${x + w}v4H${end + 4}q-6 ${h / 2 - 4} 0 ${h - 8}H${x + w}v4H${x + 6}q-12 ${-h / 2} 0 ${-h}Z`;
    marked(g, cover, down(g, y, y + h, col, lighter(col, 0.2), col, darker(col, 0.4)), () => {
      for (const band of [x + 14, x + 21, end - 18, end - 11]) {
        line(g, `M${band + 3} ${y}q-7 ${h / 2} 0 ${h}`, shadow(0.28), 2.4);
      }
      for (const level of [0.36, 0.64]) {
        rod(g, [x + 36, y + level * h, end - 32, y + level * h], ink.cream, 2);
      }
    });
  }
}

function candle(g: Pen): void {
  shape(g, "M196 121H222V180H196Z", barrel(g, 196, 222, ink.ivory, 0.25));
  shape(g, "M196 121H222V132q-3 4 -5 0t-5 0v12q-3 5 -5 0v-12q-3 -4 -5 2t-6 0Z", ink.white);
  oval(g, 209, 121, 13, 3, 0, ink.primrose);
  glow(g, 209, 100, 46, ink.primrose, 0.8);
  shape(g, "M209 116C192 112 201 94 210 76C214 92 226 112 209 116Z", ink.amber);
  shape(g, "M209 114C200 112 205 102 209 92C212 102 218 112 209 114Z", ink.primrose);
  // The wick is drawn after both flames, since they would otherwise hide it.
  line(g, "M209 121q-1 -6 1 -10", ink.umber, 1.4);
}
