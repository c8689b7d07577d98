// biome-ignore format: a long list of imports
import {
  alpha, arc, at, backdrop, bush, cloud, cycle, cypress, darker, disc, down, even, facet, floret,
  flyer, footing, glow, hill, light, lighter, lin, line, marked, mix, oval, type Pen, PI, peak,
  petal, pine, radial, reflection, ridge, ripples, rod, type Stops, seq, shadow, shape, sin,
  steps, strew, stroke, swell, toned, trunk, tufts, upTo, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

export function lake(g: Pen): void {
  backdrop(g, 230, ink.skyBlue, ink.paleBlue, ink.ice);
  glow(g, 10, 20, 180, ink.white, 0.6);
  cloud(
    g,
    [
      [36, 76, 13],
      [82, 75, 12],
      [58, 68, 19],
    ],
    ink.white,
    ink.paleBlue,
  );
  for (const [x, y, s] of [
    [222, 52, 6],
    [240, 44, 5],
    [254, 58, 5],
    [236, 64, 4],
  ]) {
    flyer(g, x, y, s, ink.slate, 1.4);
  }
  // This is a function because the scene is painted twice: once directly and once by reflection,
  // for the image in the water. Positions and sizes come from sines of the index, not from a
  // running sequence, so both passes match.
  function mountains(): void {
    peak(g, [-70, 44, 170], 130, 230, ink.greyBlue);
    peak(g, [140, 256, 370], 116, 230, mix(ink.greyBlue, ink.steel, 0.4));
    peak(g, [34, 150, 266], 60, 230, ink.slate, 116);
    ridge(g, 220, down(g, 214, 230, ink.grass, ink.forest), 3, 22, 1, 230);
    for (const i of upTo(26)) {
      const x = 12 * i + 5 * sin(5 * i);
      const h = 15 + 6 * sin(2.3 * i);
      if (Math.abs(x - 150) > 26) pine(g, x, 229, h, toned(ink.fir, 0.14 + 0.1 * sin(3 * i)));
    }
  }
  mountains();
  reflection(g, 230, 0.45, down(g, 230, 400, ink.azure, ink.cobalt), mountains);
  swell(g, 234, 380, 50, alpha(ink.skyBlue, 0.2), 1);
  for (const i of upTo(9)) {
    // The steps of 15 wrap at 110, so the dashes run down from y = 260 to 365 and the ninth starts
    // again at 270.
    line(g, `M${20 + 31 * i} ${260 + ((15 * i) % 110)}h26`, alpha(ink.white, 0.35), 1.5);
  }
  const shore = "M0 364C50 358 80 378 130 380S240 372 300 362";
  line(g, shore, light(0.45), 5);
  shape(g, `${shore}V400H0Z`, down(g, 360, 400, ink.straw, ink.tan));
  for (const [x, y, h] of [
    [48, 380, 84],
    [20, 390, 112],
    [252, 386, 90],
    [280, 392, 120],
  ]) {
    footing(g, x + 4, y, 16, 3);
    trunk(g, x, y, 4, 20, ink.brown);
    cypress(g, x, y - 7, 0.13 * h, h, ink.forest);
  }
}

export function damavand(g: Pen): void {
  backdrop(g, 260, ink.blue, ink.skyBlue, ink.ice);
  glow(g, 0, 60, 200, ink.white, 0.45);
  volcano(g);
  wispOfCloud(g);
  hill(g, 250, ink.grass, 8, 50, 0.8);
  hill(g, 290, ink.green, 9, 42, 3);
  tufts(g, 300, 402, 150, alpha(ink.lime, 0.6), 2);
  poppyField(g);
}

function volcano(g: Pen): void {
  const cone = "M-6 262C60 214 104 132 138 76Q144 68 151 71Q158 68 163 77C196 132 240 214 306 262Z";
  marked(g, cone, down(g, 120, 260, ink.grey, mix(ink.stone, ink.greyBlue, 0.5)), () => {
    // Builds the ragged lower edge of the snow as one flat list of x and y, the form facet takes.
    // Odd points hang down and even ones rise: i = 0 gives (94, 132) and i = 1 about (101, 164).
    // The two corners at y = 60 lie outside the cone, and marked cuts them off.
    const teeth = upTo(17).flatMap((i) => [
      94 + 7 * i,
      140 + (i % 2 ? 16 : -8) * (1 + 0.6 * sin(2.1 * i)),
    ]);
    facet(g, [90, 60, ...teeth, 210, 60], ink.white);
    for (const i of steps(-5, 5, 1)) {
      const x = 150 + 2.4 * i;
      const foot = 150 + 27 * i + 6 * sin(3 * i);
      shape(
        g,
        `M${x} ${84 + 10 * Math.abs(sin(5 * i))}Q${150 + 11 * i} 180 ${foot} 264h12Q${156 + 11 * i} 180 ${x} 90Z`,
        alpha(ink.indigo, 0.14),
      );
    }
    shape(g, "M153 68L158 104L152 128L170 170L166 200L196 264H310V68Z", alpha(ink.indigo, 0.2));
  });
}

function wispOfCloud(g: Pen): void {
  shape(
    g,
    "M160 104Q172 94 184 98Q194 88 208 95Q226 92 244 102Q220 108 200 106T160 104ZM196 111Q220 106 250 111Q224 116 196 111Z",
    alpha(ink.white, 0.9),
  );
}

function poppyField(g: Pen): void {
  const next = seq(29);
  const poppies = strew(next, 150, [0, 270, 300, 130]).map(([x, y], i) => ({
    x,
    y,
    col: i % 6 ? ink.red : ink.lemon,
  }));
  // Sorting by y paints the nearer flowers over the farther ones, and r grows with y to match,
  // from 1.75 at y = 270 to 5 at 400. Colours were given out before the sort, so the lemon ones
  // stay scattered.
  for (const { x, y, col } of poppies.sort((a, b) => a.y - b.y)) {
    const r = 1.5 + (y - 260) / 40;
    line(g, `M${x} ${y}q${r / 2} ${r} 0 ${2.6 * r}`, ink.forest, 0.7);
    floret(g, x, y, 1.25 * r, toned(col, 0.12 * sin(x)), ink.umber);
  }
}

export function autumnlake(g: Pen): void {
  backdrop(g, 200, ink.skyBlue, lighter(ink.peach), ink.apricot);
  glow(g, 290, 90, 160, ink.primrose, 0.6);
  hill(g, 120, mix(ink.wood, ink.mauve, 0.25), 14, 48, 0.6, 200);
  function trees(): void {
    // The sequence has to start inside the function. trees runs again for the reflection, and a
    // sequence kept outside would go on with new numbers, so the image would no longer match the
    // bushes on the shore.
    const next = seq(53);
    const colours = [ink.orange, ink.red, ink.amber, ink.rust];
    for (const i of upTo(26)) {
      bush(g, 12 * i + 10 * next(), 200, 10 + 10 * next(), cycle(colours, i));
    }
  }
  trees();
  // the water near the shore is pale, because reflected reds would look muddy on a deep blue
  const shallows: Stops = [
    [0, mix(ink.peach, ink.steel, 0.3)],
    [0.22, lighter(ink.steel, 0.4)],
    [0.45, ink.blue],
    [1, ink.navy],
  ];
  reflection(g, 200, 0.45, lin(g, 0, 200, 0, 400, shallows), trees);
  line(g, "M0 200H300", ink.bark, 1.6);
  swell(g, 206, 400, 60, alpha(ink.skyBlue, 0.16), 2);
  swell(g, 250, 400, 30, shadow(0.14), 3);
  ripples(g, 210, 396, 30, alpha(ink.white, 0.35), 15);
  smallBoat(g);
  fallenOnWater(g);
  swans(g);
  mapleBough(g);
}

const FIRES = [ink.orange, ink.red, ink.amber, ink.rust, ink.yellow];

/** Leaves drifting on the lake, larger in the foreground. */
function fallenOnWater(g: Pen): void {
  const next = seq(24);
  // The circle of radius 44 takes in the hull that smallBoat draws from x = 116 to 184, so the two
  // must move together. Leaves are painted after the boat and would otherwise lie on top of it.
  const isBoat = (x: number, y: number) => Math.hypot(x - 150, y - 330) < 44;
  strew(next, 44, [0, 232, 300, 164], isBoat).forEach(([x, y], i) => {
    const s = (y - 150) / 26;
    oval(g, x + 0.5 * s, y + 1.4, 0.9 * s, 0.3 * s, 0, shadow(0.25));
    petal(g, x, y, 1.9 * s, 0.36 * s, 0.5 * sin(7 * i), cycle(FIRES, i));
  });
}

function swans(g: Pen): void {
  for (const [x, y, s] of [
    [62, 282, 1],
    [92, 290, 0.8],
  ]) {
    shape(
      g,
      `M${x - 12 * s} ${y + 2}h${26 * s}q${-4 * s} ${8 * s} ${-13 * s} ${8 * s}t${-13 * s} ${-8 * s}Z`,
      alpha(ink.white, 0.3),
    );
    at(g, x, y, s, 0, () => {
      line(g, "M9 -2C17 -8 6 -16 13 -21", ink.white, 3.4);
      facet(g, [14, -23, 20, -19.5, 13, -18.5], ink.orange);
      shape(
        g,
        "M-17 -8C-12 -12 -4 -12 2 -9C8 -8 14 -6 13 0Q8 4 -4 4C-12 4 -15 0 -17 -8Z",
        down(g, -10, 4, ink.white, ink.paleBlue),
      );
      line(g, "M-14 -5Q-4 -2 6 -5M-11 -1Q-3 1 5 -1", alpha(ink.greyBlue, 0.6), 0.8);
    });
  }
}

/** A branch hanging into the picture at the upper left. */
function mapleBough(g: Pen): void {
  line(
    g,
    "M-6 14C40 22 78 18 116 44M46 20Q70 36 74 62M14 16Q30 40 26 66M84 25Q104 22 130 26",
    ink.bark,
    3,
  );
  const leaves = [
    [116, 46],
    [100, 34],
    [74, 64],
    [62, 38],
    [26, 68],
    [22, 40],
    [130, 27],
    [108, 22],
    [86, 44],
    [44, 22],
    [6, 24],
    [40, 50],
    [8, 52],
    [92, 14],
    [64, 12],
    [28, 8],
  ];
  leaves.forEach(([x, y], i) => {
    const col = cycle(FIRES, 2 * i);
    // The leaf is drawn about one unit long, and at enlarges it 8 to 14 times. Line widths grow
    // with it, so the 0.05 of the veins comes out at 0.4 to 0.7.
    at(g, x, y, 11 + 3 * sin(2 * i), 0.6 * sin(3 * i), () => {
      for (const turn of [-1.5, -0.75, 0, 0.75, 1.5]) {
        petal(
          g,
          0,
          0,
          1.15 - 0.2 * Math.abs(turn),
          0.2,
          PI / 2 + turn,
          turn < 0 ? col : darker(col, 0.12),
        );
      }
      line(g, "M0 0V.8M0 0L.5 .6M0 0L-.5 .6", alpha(ink.maroon, 0.5), 0.05);
    });
  });
}

function smallBoat(g: Pen): void {
  shape(g, "M122 338H178Q170 352 150 352T122 338Z", shadow(0.3));
  // The mast goes down to y = 328 and is painted before the hull, whose upper edge lies at 326
  // there, so its foot disappears inside the boat.
  line(g, "M150 328V280", ink.tan, 2.2);
  line(g, "M119 322L150 283L181 322", light(0.45), 0.6);
  const outline = "M116 320Q150 332 184 320Q180 336 170 340H130Q120 336 116 320Z";
  marked(g, outline, down(g, 322, 340, ink.wood, ink.brown), () => {
    line(g, "M116 321Q150 333 184 321", ink.sand, 3);
    line(g, "M116 328Q150 340 184 328", shadow(0.3), 0.8);
  });
}

export function frozenlake(g: Pen): void {
  backdrop(g, 240, mix(ink.lavender, ink.skyBlue, 0.4), lighter(ink.lavender, 0.55), ink.blush);
  glow(g, 20, 70, 150, ink.white, 0.6);
  function peaks(): void {
    // The peaks reach down to 237, one unit past the line at 236 where the reflection starts, so
    // no strip of sky can show between the mountains and the ice.
    peak(g, [190, 296, 400], 128, 237, ink.lavender);
    peak(g, [-40, 70, 180], 100, 237, mix(ink.lilac, ink.violet, 0.25), 146);
    peak(g, [84, 190, 296], 70, 237, mix(ink.greyBlue, ink.steel, 0.5), 126);
  }
  peaks();
  reflection(
    g,
    236,
    0.16,
    down(g, 236, 400, ink.ice, ink.paleBlue, mix(ink.paleBlue, ink.skyBlue, 0.6)),
    peaks,
  );
  swell(g, 240, 385, 36, light(0.4), 4);
  cracks(g);
  island(g);
  ridge(g, 381, down(g, 376, 410, ink.white, ink.ice), 3, 26, 2);
}

function cracks(g: Pen): void {
  for (const [x0, y0, x1, y1] of [
    [30, 280, 120, 300],
    [150, 320, 270, 290],
    [60, 360, 200, 380],
    [210, 250, 290, 270],
  ]) {
    const x = (x0 + x1) / 2;
    const y = y0 + 10;
    // The crack bends at its middle and sends out two short branches. The first entry runs through
    // (30, 280), (52.5, 281), (75, 290), (97.5, 291) and (120, 300), with branches from the second
    // and third points.
    const crack = `M${x0} ${y0}L${(x0 + x) / 2} ${y0 + 1}L${x} ${y}L${(x + x1) / 2} ${(y + y1) / 2 - 4}L${x1} ${y1}M${x} ${y}l-9 8l-14 2M${(x0 + x) / 2} ${y0 + 1}l10 -8h11`;
    // The white copy lies 1.2 lower and goes on first, so it shows as a bright lower edge beside
    // the blue line.
    at(g, 0, 1.2, 1, 0, () => line(g, crack, ink.white, 1.6));
    line(g, crack, mix(ink.skyBlue, ink.azure, 0.6), 1.4);
  }
}

function island(g: Pen): void {
  footing(g, 154, 309, 56, 10, 0.2);
  shape(
    g,
    "M104 304Q114 290 140 288T196 303Q184 312 150 312T104 304Z",
    down(g, 290, 314, ink.white, ink.white, ink.paleBlue),
  );
  pine(g, 166, 300, 40, mix(ink.forest, ink.deepTeal, 0.5));
  pine(g, 138, 302, 50, mix(ink.fir, ink.deepTeal, 0.5));
}

export function waterfall(g: Pen): void {
  backdrop(g, 120, lighter(ink.cyan, 0.45), ink.ice);
  gorge(g);
  plungePool(g);
  spray(g);
  ridge(g, 366, down(g, 360, 400, ink.grass, ink.forest), 4, 34, 3.6);
  tufts(g, 370, 400, 50, ink.lime, 3);
  for (const i of upTo(12)) {
    const x = 10 + 25.5 * i;
    // The size depends on the distance from the middle of the row: 14.7 at both ends and 7.7 for
    // the two central bushes, which keeps the view of the pool open.
    bush(g, x, 396 + 6 * sin(2.3 * i), 7 + 1.4 * Math.abs(i - 5.5), i % 2 ? ink.forest : ink.green);
  }
}

function gorge(g: Pen): void {
  wash(g, down(g, 92, 330, ink.slate, ink.charcoal), 94);
  /** A cliff with ledges. */
  function cliff(outline: string, col: string, left: number, top: number): void {
    // The top edge also starts the sequence, so each cliff has its own ledges as long as the three
    // tops differ. Moving a cliff's top therefore changes its whole pattern of rock.
    const rough = seq(top);
    marked(g, outline, down(g, top, 380, lighter(col, 0.18), col, darker(col, 0.3)), () => {
      for (const y of steps(top, 380, 20)) {
        for (const start of steps(left - 20, left + 130, 30)) {
          const x = start + 20 * rough();
          const w = 18 + 22 * rough();
          const h = 20 + 26 * rough();
          const ledge = y + 14 * rough();
          facet(
            g,
            [x, ledge, x + w, ledge + 4, x + w - 5, ledge + h, x + 3, ledge + 0.7 * h],
            rough() < 0.4 ? light(0.08) : shadow(0.12),
          );
          rod(g, [x, ledge, x + w, ledge + 4], light(0.2), 1);
        }
      }
    });
  }
  // The falling water is painted before the cliffs so that their edges lie over its sides. Near
  // the lip it spans 118 to 182, while the rock reaches in to 121 and 179.
  marked(
    g,
    "M118 92Q150 86 182 92L186 334H114Z",
    down(g, 90, 330, lighter(ink.cyan, 0.5), ink.ice, ink.white),
    () => {
      for (const i of upTo(6)) {
        petal(
          g,
          124 + 10.5 * i,
          84 + 24 * (i % 3),
          190 + 30 * sin(2 * i),
          2.6,
          PI / 2,
          alpha(ink.azure, 0.35),
        );
      }
      for (const i of upTo(26)) {
        // The remainders scatter the streaks without random numbers: i = 3 gives x = 126 and y =
        // 273. As 23 and 62 share no factor, no two of the 26 streaks have the same x.
        petal(g, 119 + ((23 * i) % 62), 90 + ((61 * i) % 200), 50, 0.9, PI / 2, light(0.8));
      }
    },
  );
  cliff(
    "M0 52L40 58L72 74L104 76L121 90L116 150L120 200L112 260L116 340V400H0Z",
    mix(ink.moss, ink.grey, 0.55),
    0,
    52,
  );
  cliff(
    "M300 40L256 50L228 70L196 76L179 90L185 140L181 210L189 270L184 340V400H300Z",
    ink.slate,
    178,
    40,
  );
  cliff("M0 214L34 206L62 232L78 276L96 306L100 400H0Z", mix(ink.fir, ink.charcoal, 0.6), 0, 206);
}

/** The pool at the foot of the cliffs, with their dark reflection. */
function plungePool(g: Pen): void {
  const shore = "M0 330Q30 322 62 326T114 322H186Q214 326 240 322T300 330";
  marked(g, `${shore}V400H0Z`, down(g, 322, 372, ink.ocean, ink.azure, ink.skyBlue), () => {
    for (const x of [20, 280]) footing(g, x, 324, 110, 34, 0.8);
    for (const k of upTo(5)) {
      // The rings widen, sink and fade together: the first is 34 wide to each side at y = 330 with
      // opacity 0.2, the last 114 at y = 346 with 0.08.
      const spread = 34 + 20 * k;
      oval(g, 150, 330 + 4 * k, spread, 4 + 3 * k, 0, alpha(ink.white, 0.2 - 0.03 * k));
    }
    swell(g, 328, 376, 60, alpha(ink.ice, 0.35), 5);
    swell(g, 334, 376, 20, alpha(ink.ocean, 0.3), 6);
  });
  for (const [x, y, r] of [
    [88, 326, 8],
    [214, 326, 10],
    [70, 331, 14],
    [278, 334, 22],
    [238, 331, 8],
    [18, 336, 20],
  ]) {
    boulder(g, x, y, r);
  }
}

function boulder(g: Pen, x: number, y: number, r: number): void {
  oval(g, x, y + 1, 1.2 * r, 0.26 * r, 0, alpha(ink.midnight, 0.4));
  const outline = `M${x - r} ${y}L${x - 0.8 * r} ${y - 0.5 * r}L${x - 0.2 * r} ${y - 0.8 * r}L${x + 0.5 * r} ${y - 0.62 * r}L${x + r} ${y}Z`;
  shape(g, outline, lin(g, x - r, y - r, x + r, y, even(lighter(ink.stone, 0.1), ink.slate)));
  // The shaded face reuses three corners of the outline, the top, the right shoulder and the right
  // foot, so a change to the outline has to be made here as well.
  facet(
    g,
    [x - 0.2 * r, y - 0.8 * r, x + 0.5 * r, y - 0.62 * r, x + r, y, x + 0.1 * r, y],
    shadow(0.25),
  );
  line(g, `M${x - 1.1 * r} ${y + 0.6}h${2.2 * r}`, light(0.5), 1);
}

/** Mist where the water hits the pool, with a rainbow in it. */
function spray(g: Pen): void {
  const next = seq(30);
  g.save();
  g.transform(1, 0, 0, 0.5, 150, 326);
  disc(g, 0, 0, 90, radial(g, 0, 0, 90, light(0.95), light(0.5), light(0)));
  g.restore();
  for (const x of steps(112, 188, 19)) glow(g, x, 326, 26, ink.white, 1);
  for (const [x, y] of strew(next, 30, [104, 306, 92, 28])) {
    glow(g, x, y, 12 + 12 * next(), ink.white, 0.9);
  }
  [ink.red, ink.orange, ink.yellow, ink.turquoise].forEach((col, i) => {
    // The radii are 92, 87, 82 and 77, and each stroke is 5 wide, so the bands touch without gaps,
    // red outermost. The gradient runs down the picture, not along the arc, and reaches zero at y
    // = 346, so both feet of the rainbow fade into the mist.
    arc(g, 176, 350, 92 - 5 * i, 1.04 * PI, 1.96 * PI);
    const fading = lin(g, 0, 262, 0, 346, [
      [0, alpha(col, 0.42)],
      [0.6, alpha(col, 0.28)],
      [1, alpha(col, 0)],
    ]);
    stroke(g, fading, 5);
  });
}
