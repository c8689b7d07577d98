// biome-ignore format: a long list of imports
import {
  across, alpha, at, backdrop, ball, barrel, box, cloud, cos, courses, cypress, darker, disc,
  down, facet, floret, foliage, footing, glow, ground, hill, lighter, line, marked, mix, oval,
  type Pen, PI, peak, petal, rod, sails, seq, shadow, shape, sin, spiral, steps, strew, sun,
  swell, TAU, toned, trunk, tufts, UP, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** Someone working in a conical hat that is 36 wide. The centre of its brim is at x, y. */
function worker(g: Pen, x: number, y: number, scale: number, shirt: string, hat: string): void {
  const skin = mix(ink.tan, ink.peach, 0.4);
  at(g, x, y, scale, 0, () => {
    shape(g, "M-5 7H5Q11 9 11 18L10 31H-10L-11 18Q-11 9 -5 7Z", barrel(g, -11, 11, shirt));
    line(g, "M-9 12L-15 21L-8 27M9 12L16 19L22 24", darker(shirt, 0.15), 4.4);
    for (const [handX, handY] of [
      [-6, 28],
      [23, 25],
    ]) {
      disc(g, handX, handY, 2.3, skin);
    }
    // The head reaches up to -2.1 and the hat's brim dips to 2.5 in the middle. The hat therefore
    // has to follow the head, so that it covers the brow.
    ball(g, 0, 3.5, 5.6, skin, 0.25);
    const outline = "M-18 0L0 -13L18 0Q0 5 -18 0Z";
    marked(g, outline, barrel(g, -16, 16, hat), () => {
      for (const i of steps(-3, 3, 1)) rod(g, [0, -13, 5 * i, 4], alpha(ink.wood, 0.4), 0.5);
    });
  });
}

export function terraces(g: Pen): void {
  backdrop(g, 120, mix(ink.aqua, ink.skyBlue, 0.3), ink.snow);
  hill(g, 80, mix(ink.sage, ink.steel, 0.35), 16, 40, 1);
  paddies(g);
  for (const [x, y, shirt] of [
    [70, 260, ink.cobalt],
    [210, 320, ink.brick],
  ] as const) {
    footing(g, x, y + 13, 13, 3);
    // worker has no legs, so they are drawn here first. At scale 0.8 the shirt ends at y - 24 +
    // 24.8, just below the tops of the legs at y - 2, and hides them.
    line(g, `M${x - 4} ${y - 2}v14M${x + 4} ${y - 2}l1 14`, ink.charcoal, 4.6);
    worker(g, x, y - 24, 0.8, shirt, ink.straw);
  }
}

function paddies(g: Pen): void {
  for (const i of upTo(12)) {
    // The height of a terrace's edge at x. From one terrace to the next the wave changes by less
    // than 6 against a step of 26, so the edges stay at least 20 apart and do not cross.
    const rim = (x: number) => 100 + 26 * i + 10 * sin(x / 50 + 0.6 * i);
    const edge = (below: number) => steps(-6, 306, 6).flatMap((x) => [x, rim(x) + below]);
    const isFlooded = i % 3 === 1;
    const green = i % 2 ? ink.green : mix(ink.lime, ink.grass, 0.4);
    const paint = isFlooded
      ? across(g, -30 * i, 300, ink.paleBlue, ink.snow, mix(ink.silver, ink.skyBlue, 0.4))
      : across(g, 0, 300, lighter(green, 0.15), darker(green, 0.1));
    facet(g, [...edge(0), 306, 400, -6, 400], paint);
    rod(g, edge(3), alpha(ink.fir, 0.45), 6);
    rod(g, edge(0), ink.fir, 2);
    rod(g, edge(-1.6), ink.lime, 1.2);
    // Two rows of small V shapes, 13 and 21 below the edge. Their starts, 13 % 6 = 1 and 21 % 6 =
    // 3, keep them out of line. Nearer terraces have larger shoots set wider apart: for i = 10
    // they are 5 high and 11 apart.
    const shoots = [13, 21].flatMap((below) =>
      steps(below % 6, 300, 6 + i / 2).map(
        (x) => `M${x - 1.6} ${rim(x) + below - 3 - i / 5}l1.6 ${3 + i / 5}l1.6 ${-3 - i / 5}`,
      ),
    );
    line(g, shoots.join(""), i % 2 && !isFlooded ? ink.lime : ink.green, 0.8);
  }
}

export function wheat(g: Pen): void {
  backdrop(g, 220, ink.turquoise, ink.aqua, ink.ice);
  glow(g, 20, 40, 160, ink.ivory, 0.55);
  cloud(
    g,
    [
      [84, 72, 14],
      [134, 71, 16],
      [108, 63, 21],
    ],
    ink.white,
    ink.paleBlue,
  );
  hill(g, 178, mix(ink.sage, ink.aqua, 0.35), 10, 38, 4);
  hill(g, 200, mix(ink.lime, ink.sage, 0.4), 8, 50, 1);
  for (const i of upTo(14)) {
    const x = 108 + 14.5 * i;
    const r = 7 + 3 * sin(2.2 * i);
    foliage(g, x, 229 - 0.8 * r, r, toned(ink.moss, 0.14 * sin(3 * i)));
  }
  barn(g);
  windmill(g);
  // The field starts at 230 and covers the feet of the trees, barn and windmill, so it has to come
  // after them.
  wash(g, down(g, 230, 400, ink.lemon, ink.gold, darker(ink.ochre, 0.25)), 230);
  swell(g, 232, 300, 40, alpha(ink.ochre, 0.35), 1);
  tufts(g, 240, 404, 260, alpha(ink.wood, 0.45), 2);
  ears(g);
}

function barn(g: Pen): void {
  const outline = "M30 232V192L42 176L65 166L88 176L100 192V232Z";
  marked(g, outline, across(g, 30, 100, ink.red, ink.brick), () => {
    for (const x of steps(35, 100, 6)) rod(g, [x, 160, x, 232], shadow(0.2), 0.7);
  });
  line(g, "M27 195L41 175L65 165L89 175L103 195", ink.bark, 4);
  box(g, 52, 202, 26, 30, ink.cream);
  line(g, "M54 204H76V230H54ZM54 204L76 230M76 204L54 230", ink.rust, 1.2);
}

function windmill(g: Pen): void {
  shape(g, "M206 232L212 132H228L234 232Z", barrel(g, 206, 234, ink.cream));
  for (const y of steps(146, 224, 11)) {
    // The tower widens by 0.06 on both sides for each unit down from 132, and the lines widen with
    // it. At y = 190 a line runs from about 208.5 to 231.5, still centred on 220.
    line(
      g,
      `M${212 - (y - 132) * 0.06} ${y}q${8 + (y - 132) * 0.06} 3 ${16 + (y - 132) * 0.12} 0`,
      alpha(ink.tan, 0.5),
      0.7,
    );
  }
  shape(g, "M209 134Q210 120 220 116Q230 120 231 134Z", barrel(g, 209, 231, ink.mauve));
  sails(g, 220, 132, 46, 0.3, ink.brown);
  disc(g, 220, 132, 3, ink.bark);
}

function ears(g: Pen): void {
  const next = seq(43);
  const stalks = strew(next, 160, [0, 236, 300, 164]).map(([x, y], i) => ({
    x,
    y,
    col: i % 2 ? ink.primrose : ink.yellow,
  }));
  // Sorting by y puts nearer ears over farther ones. The colours were given out before the sort,
  // so they do not depend on depth.
  for (const { x, y, col } of stalks.sort((a, b) => a.y - b.y)) {
    // Stalks grow with nearness, from a scale of 3.2 at y = 236 to about 8.7 at 400. The root is
    // set below y, so the nearest stalks start outside the picture and their heads fill its lower
    // edge.
    at(g, x, y + 16 + (y - 236) / 5, 3 + (y - 230) / 30, 0.1 + 0.14 * sin(x / 30 + y), () => {
      line(g, "M0 0Q-.2 -2 0 -4", darker(col, 0.3), 0.14);
      line(g, "M0 -4.6L-.8 -7.2M0 -4.6L.8 -7.2M0 -5L0 -7.8", col, 0.05);
      const grains = upTo(5)
        .map((k) => `M0 ${-3.5 - 0.55 * k}q-.7 -.2 -.55 -1q.55 .2 .55 1q0 -.8 .55 -1q.15 .8 -.55 1`)
        .join("");
      line(g, grains, ink.wood, 0.13);
      shape(g, grains, col);
    });
  }
}

export function teafield(g: Pen): void {
  backdrop(g, 150, lighter(ink.skyBlue, 0.2), ink.ice, ink.ivory);
  glow(g, 260, 40, 130, ink.primrose, 0.7);
  hill(g, 110, mix(ink.sage, ink.teal, 0.3), 10, 46, 0.6);
  hill(g, 140, mix(ink.grass, ink.sage, 0.4), 8, 38, 2.8);
  wash(g, ink.fir, 162);
  // The key is the row a picker stands behind the next one from: key 3 is painted after row 3 and
  // before row 4, whose bushes then come in front. A key of 9 would not be painted, as there is no
  // row 10.
  const pickers = new Map([
    [3, [80, 226]],
    [5, [190, 282]],
    [7, [120, 340]],
  ]);
  for (const row of upTo(10)) {
    const y = 160 + 26 * row + 0.6 * row * row;
    const s = 10 + 2.4 * row;
    const col = row % 2 ? mix(ink.forest, ink.green, 0.35) : mix(ink.grass, ink.green, 0.3);
    const picker = pickers.get(row - 1);
    if (picker) worker(g, picker[0], picker[1], 1, ink.red, ink.cream);
    // Odd rows start 0.8 * s further right, half the spacing of 1.6 * s, so their bushes fall
    // between those of a regular row.
    for (const x of steps(-s + (row % 2) * 0.8 * s, 310 + s / 2, 1.6 * s)) {
      foliage(g, x, y, s, toned(col, 0.1 * sin(x / 47 + row)));
      for (const k of upTo(5)) {
        petal(
          g,
          x + 0.32 * s * (k - 2),
          y - 0.62 * s + 0.2 * s * sin(x + 2 * k),
          0.3 * s,
          0.07 * s,
          UP + 0.4 * (k - 2),
          ink.lime,
        );
      }
    }
  }
}

export function saffron(g: Pen): void {
  backdrop(g, 180, ink.apricot, ink.peach, ink.ivory);
  glow(g, 60, 120, 150, ink.primrose, 0.8);
  sun(g, 64, 104, 18, ink.primrose);
  hill(g, 122, mix(ink.mauve, ink.peach, 0.55), 14, 38, 0.4);
  hill(g, 146, ink.tan, 9, 44, 3.4);
  for (const i of upTo(9)) {
    const x = 150 + 17 * i;
    const h = 30 + 8 * sin(3 * i);
    cypress(g, x, 162, 0.13 * h, h, toned(ink.moss, 0.1 * sin(2 * i)));
  }
  wash(g, down(g, 180, 400, ink.wood, ink.brown, ink.bark), 180);
  swell(g, 186, 400, 110, alpha(ink.tan, 0.22), 1);
  for (const row of upTo(9)) {
    const y = 190 + 6 * row + 2.8 * row * row;
    const s = 4 + 1.6 * row;
    box(g, 0, y, 300, 1.8 * s, down(g, y, y + 1.8 * s, shadow(0), shadow(0.3), shadow(0)));
    for (const x of steps(s, 299, 3 * s)) {
      const col = toned(mix(ink.violet, ink.lilac, 0.25), 0.16 * sin(x / 19 + row));
      at(g, x, y, s, 0.2 * sin(x), () => {
        line(g, "M0 1.4Q-.3 .4 -1.4 .7M0 1.4Q.3 .4 1.4 .6M0 1.4V0", ink.grass, 0.1);
        // Petals 4 and 5 point up and are the back ones, 3 and 0 lie at the sides, and 2 and 1
        // point down to the front. Drawing them in this order lets the front petals overlap the
        // back.
        for (const p of [4, 5, 3, 0, 2, 1]) {
          const dx = cos((p * PI) / 3);
          // Flattening by 0.72 and lifting by 0.16 tips the flower towards the viewer. A back
          // petal comes out about 1.32 long and a front one about 0.97.
          const dy = 0.72 * sin((p * PI) / 3) - 0.16;
          const len = 1.42 * Math.hypot(dx, dy);
          petal(
            g,
            0,
            0,
            len,
            0.34,
            Math.atan2(dy, dx),
            across(g, 0, len, ink.purple, col, lighter(col, 0.4)),
          );
        }
        disc(g, 0, 0, 0.2, ink.red);
        line(
          g,
          "M0 0Q-.1 -.4 -.5 -.5M0 0Q.1 -.4 .2 -.7M0 0Q.3 -.1 .66 -.1",
          mix(ink.red, ink.orange, 0.3),
          0.11,
        );
      });
    }
  }
  // The wall comes last because it hides both the feet of the cypresses at 162 and the top edge of
  // the field at 180.
  wall(g, 0, 160, 300, 22, ink.sand);
  courses(g, 0, 160, 300, 22, 20, 7.4);
  box(g, 0, 158, 300, 3, ink.cream);
}

export function blossom(g: Pen): void {
  const next = seq(4);
  backdrop(g, 200, ink.skyBlue, ink.ice, lighter(ink.pink, 0.45));
  glow(g, 290, 70, 170, ink.lilac, 0.5);
  peak(g, [-60, 54, 170], 84, 190, mix(ink.greyBlue, ink.lavender, 0.5), 112);
  peak(g, [70, 196, 330], 66, 190, mix(ink.greyBlue, ink.lavender, 0.35), 106);
  hill(g, 166, mix(ink.sage, ink.lavender, 0.4), 7, 40, 2, 200);
  ground(g, 180, mix(ink.grass, ink.lime, 0.3));
  tufts(g, 200, 402, 120, alpha(ink.forest, 0.5), 1);
  for (const row of upTo(4)) {
    const y = 210 + 56 * row;
    const s = 14 + 8 * row;
    for (const x of steps(s, 299 + s, 2.4 * s)) {
      // x / s starts at 1 and grows by 2.4 per tree, so the colours come in uneven runs: in the
      // first row 1, 3.4 and 5.8 give the pale blush and 8.2 gives pink.
      const col = (x / s + row) % 2 < 1 ? ink.pink : lighter(ink.blush, 0.55);
      const crown = [
        [x, y - 1.5 * s, s],
        [x - 0.6 * s, y - 1.2 * s, 0.7 * s],
        [x + 0.6 * s, y - 1.25 * s, 0.7 * s],
      ];
      footing(g, x, y, s, s / 6, 0.25);
      // A tree is built up in order: trunk, crown, thin branches over the crown, and small flowers
      // over the branches.
      trunk(g, x, y, 0.2 * s, 1.1 * s, ink.brown);
      for (const [cx, cy, r] of crown) foliage(g, cx, cy, r, col, 0.2);
      at(g, x, y, s, 0, () =>
        line(
          g,
          "M0 -.4V-.8L-.4 -1.2L-.75 -1.3M0 -.75L.35 -1.15L.7 -1.25M-.1 -.9L.05 -1.6M.35 -1.15L.4 -1.5",
          ink.brown,
          0.06,
        ),
      );
      // The spiral is laid out around zero, so its points serve as offsets. They are stretched
      // sideways and flattened to suit the crown, and one flower in three is the darker pink.
      spiral(0, 0, s, 22).forEach(([dx, dy], k) => {
        floret(
          g,
          x + 1.1 * dx,
          y - 1.48 * s + 0.82 * dy,
          0.12 * s,
          k % 3 ? ink.white : lighter(ink.hotPink, 0.3),
          ink.magenta,
        );
      });
    }
  }
  for (const _ of upTo(60)) {
    // A fallen petal takes three numbers in turn, for x, y and its angle, and lands between y =
    // 190 and 400.
    oval(g, 300 * next(), 190 + 210 * next(), 2.5, 1.5, TAU * next(), ink.pink);
  }
}
