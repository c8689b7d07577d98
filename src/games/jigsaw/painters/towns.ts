// biome-ignore format: a long list of imports
import {
  across, alpha, arc, arch, at, backdrop, ball, barrel, box, casement, clipped, courses, crescent,
  cycle, darker, disc, down, facet, faded, fill, footing, glow, light, lighter, lin, line,
  litWindow, marked, mix, oval, type Pen, PI, peak, petal, radial, reflection, rhombus, ripples,
  rod, type Stops, seq, shadow, shape, sin, starfield, steps, stroke, swell, TAU, twice, UP, upTo,
  wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** A pointed arch with a lamp behind it. */
function litArch(g: Pen, x: number, y: number, w: number, h: number): void {
  // x is the left side of the opening and y its foot, so the glow has to be moved to the middle.
  glow(g, x + w / 2, y - h / 2, w + h / 2, ink.amber, 0.45);
  arch(g, x, y, w, h, true);
  // The gradient starts a whole width above h because the point rises above the sides. The arch
  // remains the current path, and bridge relies on that to outline it.
  fill(g, down(g, y - h - w, y, ink.orange, ink.yellow, ink.primrose));
}

/** An onion dome on a drum, with tiled ribs. The centre of its base is at x, y. */
function dome(g: Pen, x: number, y: number, r: number): void {
  // The dome is drawn for a radius of 1, and line widths scale along with it: a rib of 0.02 is
  // 1.12 wide at r = 56.
  at(g, x, y, r, 0, () => {
    line(g, "M0 -1.5V-1.9", ink.gold, 0.04);
    disc(g, 0, -1.7, 0.065, ink.gold);
    box(g, -0.84, -0.02, 1.68, 0.8, barrel(g, -0.84, 0.84, darker(ink.deepTeal, 0.2)));
    const outline = "M-.84 0C-1.3 -.8 -.5 -1.16 0 -1.56C.5 -1.16 1.3 -.8 .84 0Z";
    marked(
      g,
      outline,
      across(g, -1, 1, darker(ink.deepTeal), ink.teal, lighter(ink.teal, 0.2)),
      () => {
        for (const i of steps(-3, 3, 1)) {
          // The ribs start evenly spaced and all end at the tip, (0, -1.56). Their sideways
          // offsets shrink on the way up, which makes the dome look round.
          line(
            g,
            `M${0.24 * i} 0C${0.37 * i} -.8 ${0.14 * i} -1.16 0 -1.56`,
            alpha(ink.aqua, 0.3),
            0.02,
          );
        }
      },
    );
    line(g, "M-.84 .02H.84M-.84 .26H.84", ink.brass, 0.03);
    for (const i of steps(-4, 4, 1)) rhombus(g, 0.18 * i, 0.14, 0.06, 0.08, ink.teal);
  });
}

export function night(g: Pen): void {
  const stone = darker(ink.midnight, 0.1);
  backdrop(g, 320, darker(ink.midnight), ink.indigo, lighter(ink.indigo, 0.22));
  // The circle is 6 wider than the moon, so that stars keep clear of its dark side too.
  const isMoon = (x: number, y: number) => Math.hypot(x - 236, y - 62) < 32;
  starfield(g, seq(19), 80, 220, ink.ivory, 1.5, isMoon);
  glow(g, 232, 66, 70, ink.primrose, 0.25);
  crescent(g, [236, 62, 26], [247, 54, 23], ink.primrose);
  // The front must follow, since its wall from y = 300 hides the ends of the minarets and drums:
  // the large drum reaches about 302.
  minaretsAndDomes(g, stone);
  litFront(g, stone);
}

function minaretsAndDomes(g: Pen, stone: string): void {
  // x counts from the centre line at 150, so the minarets stand at 42 and 258 and the small domes
  // at 78 and 222.
  twice(g, 150, () => {
    shape(g, "M99 310L102 170H114L117 310Z", across(g, 99, 117, stone, ink.navy));
    shape(
      g,
      "M95 166H121V172L114 182H102L95 172ZM103 166V144H113V166ZM100 145Q101 134 108 122Q115 134 116 145Z",
      stone,
    );
    line(g, "M95 166H121M101 145H115M102 226H114M101 262H115", ink.teal, 1.2);
    litArch(g, 105.5, 208, 5, 9);
    dome(g, 72, 288, 19);
  });
  dome(g, 150, 258, 56);
}

function litFront(g: Pen, stone: string): void {
  box(g, 0, 300, 300, 62, ink.navy);
  courses(g, 0, 300, 300, 62, 12, 5);
  // This dims the wall and its brickwork together. The arches are painted afterwards so that they
  // stay bright.
  box(g, 0, 300, 300, 62, shadow(0.45));
  line(g, "M0 301H300", ink.teal, 2);
  wash(g, down(g, 360, 400, stone, ink.navy), 360);
  for (const x of steps(13, 269, 32)) {
    litArch(g, x, 360, 18, 28);
    // The light on the ground narrows and fades with distance: at k = 5 it is 5 in half-width with
    // an opacity of 0.15. The sine shifts the streaks so that they don't line up.
    for (const k of upTo(6)) {
      oval(
        g,
        x + 9 + 2 * sin(x + 2 * k),
        365 + 6 * k,
        10 - k,
        1.6,
        0,
        alpha(ink.amber, 0.45 - 0.06 * k),
      );
    }
  }
}

export function bridge(g: Pen): void {
  backdrop(g, 230, ink.midnight, ink.navy, lighter(ink.indigo, 0.2));
  const isMoon = (x: number, y: number) => Math.hypot(x - 60, y - 60) < 24;
  starfield(g, seq(3), 50, 140, ink.ivory, 1.5, isMoon);
  glow(g, 60, 60, 80, ink.paleBlue, 0.5);
  ball(g, 60, 60, 20, ink.ivory, 0.15);
  farBank(g);
  const bays = steps(4, 274, 27);
  // The body is a function because it is painted twice, upright and again as its reflection. What
  // is painted outside it, such as the upper windows and the strollers, is not mirrored.
  function body(): void {
    box(g, 0, 150, 300, 70, down(g, 150, 220, ink.brown, ink.wood));
    courses(g, 0, 150, 300, 70, 9, 4);
    for (const x of bays) {
      litArch(g, x, 220, 18, 20);
      // Outlines the arch that litArch left as the path, so nothing may be drawn between the two
      // calls.
      stroke(g, ink.bark, 1);
      box(g, x + 21.5, 150, 2, 70, shadow(0.25));
    }
  }
  body();
  box(g, 0, 180, 300, 2.4, ink.bark);
  // The upper windows are 6 narrower than the arches, and moving them by 3 centres them.
  for (const x of bays) litArch(g, x + 3, 178, 12, 11);
  box(g, 0, 145, 300, 7, down(g, 145, 152, ink.brown, ink.umber));
  strollers(g);
  const deep = darker(ink.ocean, 0.3);
  reflection(g, 220, 0.45, down(g, 220, 400, ink.midnight, ink.navy, deep), body);
  // the river is rougher in the foreground, and reflects less there
  const river = darker(ink.navy, 0.12);
  // The dark water hides most of the reflection about a third of the way down, near y = 285, then
  // thins out again to show the colour beneath.
  const rough: Stops = [
    [0, alpha(river, 0)],
    [0.33, alpha(river, 0.97)],
    [1, alpha(deep, 0)],
  ];
  wash(g, lin(g, 0, 228, 0, 400, rough), 228);
  for (const x of bays) {
    // The streaks run from y = 224 to 360 while the opacity falls from 0.6 to 0.075. The
    // half-width stays positive: at k = 21 it is 3.75, give or take 2.
    for (const k of upTo(22)) {
      oval(
        g,
        x + 9 + 2.5 * sin(x + 2 * k),
        224 + 6.5 * k,
        9 - 0.25 * k + 2 * sin(3 * k + x),
        1.5,
        0,
        alpha(ink.amber, 0.6 - 0.025 * k),
      );
    }
  }
  for (const k of upTo(9)) {
    // The moon's own light on the water, kept under it at x = 60 and widening towards the viewer.
    oval(g, 60 + 5 * sin(2 * k), 300 + 11 * k, 13 + 1.6 * k, 1.6, 0, alpha(ink.ice, 0.34));
  }
  swell(g, 290, 400, 50, alpha(ink.azure, 0.16), 2);
  ripples(g, 228, 396, 36, alpha(ink.yellow, 0.5), 21);
  lanternBoat(g);
}

/** Trees and domes beyond the bridge, slightly darker than the sky. */
function farBank(g: Pen): void {
  const dusk = mix(ink.navy, ink.indigo, 0.5);
  // Overlapping discs of uneven size make one ragged line of treetops. The bridge is painted later
  // and covers their lower parts.
  for (const i of upTo(22)) disc(g, 14 * i, 148 - 3 * sin(2.3 * i), 9 + 4 * sin(1.7 * i), dusk);
  for (const [x, r] of [
    [196, 17],
    [236, 11],
  ]) {
    // All measures depend on r, and the tip is 1.9 r above y = 142: about 110 for r = 17.
    shape(
      g,
      `M${x - r} 142C${x - 1.3 * r} ${142 - r} ${x - 0.5 * r} ${142 - 1.4 * r} ${x} ${142 - 1.9 * r}C${x + 0.5 * r} ${142 - 1.4 * r} ${x + 1.3 * r} ${142 - r} ${x + r} 142Z`,
      dusk,
    );
  }
  for (const x of [168, 260]) {
    facet(g, [x - 2.5, 146, x - 1.6, 96, x, 88, x + 1.6, 96, x + 2.5, 146], dusk);
  }
  for (const i of upTo(11)) disc(g, 12 + 27 * i + 4 * sin(i), 141, 0.9, alpha(ink.amber, 0.8));
}

/** People walking across the bridge at night. */
function strollers(g: Pen): void {
  for (const [x, h] of [
    [44, 9],
    [50, 8],
    [117, 9],
    [180, 9],
    [186, 6],
    [248, 8.5],
  ]) {
    // The feet are at 146, just below the top of the parapet at 145, so nobody floats. Body and
    // head scale with h, and the head overlaps the shoulders slightly.
    shape(
      g,
      `M${x - 0.2 * h} 146L${x - 0.14 * h} ${146 - 0.72 * h}h${0.28 * h}L${x + 0.2 * h} 146Z`,
      ink.black,
    );
    disc(g, x, 146 - 0.86 * h, 0.16 * h, ink.black);
  }
}

function lanternBoat(g: Pen): void {
  // The glow lies behind the boat, which keeps the hull and the boatman dark against it.
  glow(g, 226, 338, 46, ink.amber, 0.5);
  for (const k of upTo(5)) {
    oval(g, 226 + 2 * sin(2 * k), 364 + 6 * k, 12 - 2 * k, 1.5, 0, alpha(ink.amber, 0.6));
  }
  shape(
    g,
    "M184 350Q222 360 262 347Q254 362 242 364H202Q190 360 184 350Z",
    down(g, 348, 364, ink.brown, ink.umber),
  );
  line(g, "M184 350Q222 360 262 347", ink.tan, 1.6);
  shape(g, "M196 353Q196 338 202 334Q209 338 210 355Z", ink.umber);
  disc(g, 202.5, 331, 3.6, ink.umber);
  line(g, "M206 340L178 372", ink.wood, 1.6);
  line(g, "M240 353V328H228", ink.umber, 1.6);
  // The lantern is last so that it covers the end of its hook.
  oval(g, 227, 335, 4.4, 5.4, 0, radial(g, 227, 335, 6, ink.ivory, ink.yellow, ink.orange));
}

/** A cat sitting on x, y with its tail curled. With a negative scale, it faces left. */
function cat(g: Pen, x: number, y: number, scale: number): void {
  const body =
    "M-10 0C-16 -10 -9 -20 -1 -25C-4 -28 -4 -32 -3 -34L-3 -42L2.5 -37.5H6.5L12 -42L12 -34C14 -30 12 -26 9 -24C11 -16 9 -8 9 -3Q12 -2 11 0Z";
  const tail = "M-8 -1.5C-24 0 -25 -12 -21 -18S-12 -21 -16 -16";
  at(g, x, y, scale, 0, () => {
    // The pale lines go under the black ones and show as a rim of 0.7 around both body and tail:
    // half of 1.4 for the body, and (4.4 - 3) / 2 for the tail. It separates the black cat from
    // the dark sky.
    line(g, body, alpha(ink.paleBlue, 0.7), 1.4);
    line(g, tail, alpha(ink.paleBlue, 0.7), 4.4);
    line(g, tail, ink.black, 3);
    shape(g, body, ink.black);
    for (const eyeX of [1.8, 8]) oval(g, eyeX, -31.5, 1.4, 1.1, 0, ink.lemon);
  });
}

export function rooftops(g: Pen): void {
  backdrop(g, 240, ink.midnight, ink.cobalt, lighter(ink.steel, 0.1));
  glow(g, 220, 80, 150, ink.paleBlue, 0.65);
  ball(g, 220, 80, 44, ink.ivory, 0.14);
  for (const [x, y, r] of [
    [205, 68, 9],
    [234, 96, 6.5],
  ]) {
    disc(g, x, y, r, alpha(ink.grey, 0.28));
  }
  gabledHouses(g);
}

function gabledHouses(g: Pen): void {
  const next = seq(27);
  wash(g, ink.midnight, 170);
  // Rows go from back to front. Each row is 76 lower, and its walls, 160 high, cover the lower
  // part of the row behind.
  for (const row of upTo(3)) {
    // Later rows are shifted right by 24 a row, so they need an extra house at -1 to fill the left
    // edge.
    for (const column of steps(row ? -1 : 0, 3, 1)) {
      const x = 80 * column - 20 + 24 * row;
      const y = 172 + 76 * row;
      const rise = 7 * sin(4 * row + 2.3 * column);
      const isCatsPlace = (row === 0 && column === 0) || (row === 1 && column === 2);
      if (isCatsPlace) {
        // The cat's chimney is 24 wide, so its middle is x + 58. Its cap starts 2 above the
        // bricks, at y - rise - 35, which is where the cat sits. Change these numbers together.
        chimney(g, x + 46, y - rise - 33, 24, row);
        glow(g, x + 58, y - rise - 52, 36, ink.steel, 0.7);
        cat(g, x + 58, y - rise - 35, row ? -0.95 : 0.95);
      } else chimney(g, x + 54, y - rise - 26, 10, row);
      // The house comes after the chimney, so the roof hides the chimney's foot.
      gabledHouse(g, x, y - rise, row, column, next);
    }
  }
}

function chimney(g: Pen, x: number, y: number, w: number, row: number): void {
  // Nearer rows are lighter, here as in gabledHouse, which keeps the rows apart in the dark.
  wall(g, x, y, w, 32, mix(lighter(darker(ink.navy, 0.35), 0.06 * row), ink.brick, 0.45));
  courses(g, x, y, w, 32, 6, 4);
  box(g, x - 1.5, y - 2, w + 3, 3, lighter(ink.slate, 0.1 * row + 0.1));
}

function gabledHouse(
  g: Pen,
  x: number,
  y: number,
  row: number,
  column: number,
  next: () => number,
): void {
  // Adding 4, the number of colours, leaves the choice unchanged but keeps the index above zero:
  // row 1, column -1 gives 3.
  const tint = cycle([ink.navy, ink.plum, ink.deepTeal, ink.indigo], row + 2 * column + 4);
  const plaster = lighter(darker(mix(ink.navy, tint, 0.45), 0.32), 0.06 * row);
  const slate = lighter(mix(ink.slate, tint, 0.2), 0.1 * row);
  wall(g, x, y, 80, 160, plaster);
  faded(g, 0.5, () => courses(g, x, y, 80, 130, 12, 6));
  marked(
    g,
    `M${x - 4} ${y}l44 -32l44 32Z`,
    across(g, x, x + 80, darker(slate), lighter(slate, 0.2)),
    () => {
      for (const k of upTo(6)) {
        // A scale is 8 wide and odd rows are shifted by half of that. Twelve of them span 96,
        // enough for the 88 of the roof even when shifted.
        const scales = `M${x - 4 - 4 * (k % 2)} ${y - 29 + 6 * k}${"q4 5 8 0".repeat(12)}`;
        line(g, scales, shadow(0.35), 0.7);
      }
    },
  );
  rod(g, [x + 40, y - 32, x + 84, y], alpha(ink.ice, 0.7), 1);
  // A house makes three draws from next, one for the attic and one for each window. An extra draw
  // would change the windows of the houses after it.
  const attic = next() < 0.5 ? ink.yellow : ink.midnight;
  disc(g, x + 40, y - 12, 5.6, lighter(slate, 0.25));
  disc(g, x + 40, y - 12, 4.2, attic);
  line(g, `M${x + 40} ${y - 16}v8m-4 -4h8`, lighter(slate, 0.25), 1);
  for (const left of [14, 48]) {
    if (next() < 0.6) litWindow(g, x + left, y + 18, 16, 20, ink.midnight);
    else casement(g, x + left, y + 18, 16, 20, ink.midnight, slate);
  }
}

export function tower(g: Pen): void {
  const next = seq(41);
  backdrop(g, 380, darker(ink.dusk, 0.4), ink.purple, mix(ink.mauve, ink.magenta, 0.3));
  // skyline goes on with the same next, so the number of stars also affects the buildings.
  starfield(g, next, 40, 200, ink.lilac);
  snowyRange(g);
  glow(g, 150, 148, 100, ink.lilac, 0.45);
  antenna(g);
  shaftAndPod(g);
  // The skyline comes last because its buildings hide the foot of the tower.
  skyline(g, next);
}

/** The mountains above the city, still pale at dusk. */
function snowyRange(g: Pen): void {
  const rock = mix(ink.purple, ink.mauve, 0.45);
  // The two pale peaks are farther away. The darker one in the middle is painted last, in front of
  // them.
  peak(g, [-70, 40, 150], 196, 340, mix(rock, ink.lavender, 0.25), 236);
  peak(g, [120, 238, 380], 178, 340, mix(rock, ink.lavender, 0.15), 226);
  peak(g, [40, 132, 236], 232, 340, rock, 256);
  // Haze that thickens downwards: none at y = 164, 0.5 by about 182 and 0.9 at 340. It stays
  // behind the tower, which is painted later.
  const dusk: Stops = [
    [0, alpha(ink.purple, 0)],
    [0.1, alpha(ink.purple, 0.5)],
    [1, alpha(mix(ink.mauve, ink.magenta, 0.3), 0.9)],
  ];
  wash(g, lin(g, 0, 164, 0, 340, dusk), 164);
}

function antenna(g: Pen): void {
  line(g, "M150 124V60", ink.lilac, 2);
  line(g, "M150 124V94", ink.lavender, 4.4);
  glow(g, 150, 59, 18, ink.hotPink, 1);
  disc(g, 150, 59, 3, ink.pink);
}

function shaftAndPod(g: Pen): void {
  // The shaft narrows from 20 at the foot to 8 at the top.
  shape(g, "M140 360L146 120H154L160 360Z", barrel(g, 141, 159, lighter(ink.violet, 0.15), 0.5));
  line(g, "M150 180V360", alpha(ink.lilac, 0.6), 0.8);
  oval(g, 150, 130, 17, 10, 0, barrel(g, 133, 167, ink.violet));
  const outline = "M118 152Q126 176 145 184H155Q174 176 182 152Z";
  marked(g, outline, barrel(g, 118, 182, darker(ink.violet, 0.15)), () => {
    for (const i of steps(-4, 4, 1)) {
      // Two diagonals leave each point on the rim, and together they cross into a lattice. The
      // outermost ones overshoot the pod and are trimmed.
      line(g, `M${150 + 8 * i} 152l12 32m-12 -32l-12 32`, alpha(ink.lilac, 0.6), 0.7);
    }
  });
  // This deck covers the open top of the pod, so it must follow it, and the windows must follow
  // the deck.
  oval(g, 150, 148, 36, 14, 0, barrel(g, 114, 186, ink.violet));
  stroke(g, ink.lilac, 0.8);
  for (const i of upTo(8)) box(g, 120.5 + 7.7 * i, 143.5, 5.4, 9, ink.lemon);
}

function skyline(g: Pen, next: () => number): void {
  const purples = [darker(ink.dusk, 0.3), ink.dusk, darker(ink.plum, 0.3)];
  wash(g, darker(ink.dusk, 0.5), 322);
  for (const block of upTo(16)) {
    const drawn = 40 + 90 * next();
    const x = 20 * block;
    const h = block === 7 || block === 8 ? 40 : drawn; // low in front of the tower's shaft
    // The 40 added to the height carries the wall down to the bottom edge at y = 400.
    wall(g, x, 360 - h, 18, h + 40, cycle(purples, block));
    box(g, x, 360 - h, 18, 1, alpha(ink.lilac, 0.6));
    // Rounding up gives h = 40 three rows, at y 330, 344 and 358. Rows always start above 370, so
    // the windows end before the dark strip at 380.
    for (const k of upTo(Math.ceil(h / 14))) {
      for (const left of [3, 11]) {
        box(
          g,
          x + left,
          370 - h + 14 * k,
          4,
          6,
          next() < 0.55 ? lighter(ink.amber, 0.15 * (k % 3)) : light(0.07),
        );
      }
    }
  }
  wash(g, down(g, 380, 400, darker(ink.dusk, 0.4), ink.black), 380);
}

export function bazaar(g: Pen): void {
  wash(g, ink.bark);
  courses(g, 0, 0, 300, 200, 20, 8);
  vaults(g);
  laneFloor(g);
  skylights(g);
  // Far stalls, then lamps, then near stalls, so that closer things overlap farther ones. The
  // slices rely on the near pair coming first in SHOPS.
  for (const shop of SHOPS.slice(2)) stall(g, shop);
  hangingLamps(g);
  for (const shop of SHOPS.slice(0, 2)) stall(g, shop);
}

/** The vaults, from near to far. `r` is half their width, `spring` the y at which the arch starts. */
const VAULTS = upTo(4).map((v) => {
  // `top` only helps to place `spring`. The arch is a half circle, so its crown is at spring - r:
  // for v = 0, spring is 400 - 0.55 * 380 = 191 and the crown is at 41.
  const top = 20 + 34 * v;
  const base = 400 - 30 * v;
  return { r: 150 - 30 * v, spring: base - 0.55 * (base - top), base, s: 1 - 0.2 * v };
});

function vaults(g: Pen): void {
  // Each vault is painted inside the one before and is 30 narrower on either side, so a strip of
  // the nearer one stays visible. Reversing the order would hide the far ones.
  VAULTS.forEach(({ r, spring, base, s }, v) => {
    const brick = mix(ink.tan, ink.bark, 0.12 + 0.22 * v);
    arch(g, 150 - r, base, 2 * r, base - spring, false);
    fill(g, radial(g, 150, spring, 1.7 * r, lighter(brick, 0.3), brick, darker(brick, 0.35)));
    stroke(g, shadow(0.45), 3);
    // The clip is still the arch filled above. Level courses cover the walls below the spring, and
    // the rods make bricks that fan out around the curve.
    clipped(g, () => {
      courses(g, 150 - r, spring, 2 * r, base - spring, 15 * s, 7 * s);
      for (const k of upTo(40)) {
        at(g, 150, spring, 1, PI + (PI * k) / 40, () =>
          rod(g, [r - 30, 0, r, 0], shadow(0.2), 0.8),
        );
      }
      arc(g, 150, spring, r - 14, PI, TAU);
      stroke(g, shadow(0.2), 0.8);
    });
  });
  arch(g, 105, 300, 90, 70, false);
  fill(g, radial(g, 150, 280, 100, ink.black, ink.umber));
  // the lane continues in the dark, towards the daylight at its end
  for (const [r, col] of [
    [31, ink.umber],
    [21, mix(ink.umber, ink.brown, 0.5)],
    [12, ink.peach],
  ] as const) {
    // The feet rise as the arches shrink, from about 286 for r = 31 to 268 for r = 12, which leads
    // the eye back to the daylight.
    arch(g, 150 - r, 257 + 0.95 * r, 2 * r, 1.5 * r, false);
    fill(g, col);
  }
  // The far edge of this floor is 24 wide, like the bright arch. The near edge, from 105 to 195 at
  // y = 300, meets the floor that laneFloor paints.
  facet(g, [105, 300, 138, 268, 162, 268, 195, 300], down(g, 268, 300, ink.wood, ink.umber));
  glow(g, 150, 252, 44, ink.apricot, 0.55);
}

/** The vanishing point of the lane. */
const VANISHING = [150, 257];
/** Moves a point from the near end of the lane to where everything looks `s` times as large. */
const deep = (x: number, y: number, s: number) => [
  VANISHING[0] + (x - VANISHING[0]) * s,
  VANISHING[1] + (y - VANISHING[1]) * s,
];

function laneFloor(g: Pen): void {
  // At s = 0.3 the bottom corners move to about (105, 300) and (195, 300), right at the dark end
  // wall.
  facet(
    g,
    [...deep(0, 400, 0.3), ...deep(300, 400, 0.3), 300, 400, 0, 400],
    down(g, 300, 400, ink.umber, ink.brown, ink.wood),
  );
  clipped(g, () => {
    for (const i of upTo(9)) {
      // The scale grows by a constant factor, so rows of slabs widen towards the viewer as
      // perspective demands: from 0.3 to about 0.98 at i = 8.
      const s = 0.3 * 1.16 ** i;
      rod(g, [...deep(0, 400, s), ...deep(300, 400, s)], shadow(0.25), 1.2 * s);
      for (const x of steps(10 + 15 * (i % 2), 300, 30)) {
        // A joint ends at 1.16 * s, exactly where the next row begins. In the last row that is
        // beyond the near edge, and the clip cuts it off.
        rod(g, [...deep(x, 400, s), ...deep(x, 400, 1.16 * s)], shadow(0.22), s);
      }
    }
  });
}

function skylights(g: Pen): void {
  for (const v of upTo(4)) {
    const s = 1 - 0.2 * v;
    // The height follows the same 34 a vault as VAULTS, so the openings stay near the crowns: 42
    // for the first and 71.6 for the second.
    const y = 20 + 34 * v + 22 * (1 - 0.2 * v);
    glow(g, 150, y, 30 * s, ink.ivory, 0.6);
    disc(g, 150, y, 10 * s, ink.ivory);
  }
  const beam = down(
    g,
    40,
    380,
    alpha(ink.ivory, 0.4),
    alpha(ink.cream, 0.12),
    alpha(ink.cream, 0.04),
  );
  facet(g, [142, 40, 158, 40, 180, 376, 120, 376], beam);
  g.save();
  // Squashes the circle into a pool of light on the floor, 56 by about 14.6. Without save and
  // restore, everything painted afterwards would be squashed too.
  g.transform(1, 0, 0, 0.26, 150, 372);
  disc(g, 0, 0, 56, radial(g, 0, 0, 56, light(0.5), light(0.3), light(0)));
  g.restore();
}

/** Lamps, each hanging from the edge of a vault. */
function hangingLamps(g: Pen): void {
  twice(g, 150, () => {
    VAULTS.forEach(({ r, spring }, i) => {
      // x is the distance from the middle of the lane, and twice supplies the other side. It must
      // stay below r, or the root for the hook becomes NaN. The tightest case is i = 3, with 56
      // against 60.
      const x = 80 - 8 * i;
      const y = 90 + 40 * i;
      // The height of the half circle at x, so the rod starts right at the vault's edge: for i = 0
      // it is 191 - 127, about 64.
      const hook = spring - Math.sqrt(r * r - x * x);
      rod(g, [x, hook, x, y], ink.umber, 1.5);
      disc(g, x, hook, 2.2 - 0.3 * i, ink.brass);
      glow(g, x, y + 8, 30 - 3 * i, ink.yellow, 0.7);
      const flame = radial(g, x, y + 8, 10 - i, ink.ivory, ink.yellow, ink.orange);
      oval(g, x, y + 8, 8 - i, 10 - i, 0, flame);
      shape(g, `M${x - 6 + i} ${y + 1}q${6 - i} -8 ${12 - 2 * i} 0Z`, ink.umber);
    });
  });
}

interface Shop {
  /** -1 for the left, 1 for the right. */
  side: number;
  /**
   * Both ends of the table are scales for `deep`. A larger one is closer to the viewer, so near
   * must exceed far.
   */
  near: number;
  far: number;
  cloth: string;
  /**
   * Colours for the bowls, repeated when there are fewer than nine.
   */
  goods: string[];
}

const SPICES = [ink.amber, ink.brick, ink.olive, ink.gold, ink.terracotta];
/**
 * The near pair must stay first, because bazaar paints the list in two slices.
 */
const SHOPS: Shop[] = [
  { side: -1, near: 0.97, far: 0.74, cloth: ink.teal, goods: SPICES },
  { side: 1, near: 0.97, far: 0.74, cloth: ink.gold, goods: [ink.red, ink.orange, ink.lime] },
  { side: -1, near: 0.66, far: 0.5, cloth: ink.red, goods: [ink.orange, ink.lemon, ink.grass] },
  { side: 1, near: 0.66, far: 0.5, cloth: ink.orange, goods: SPICES.slice(1) },
];

/** A table along the wall of the lane, with a cloth and heaped bowls on it. */
function stall(g: Pen, { side, near, far, cloth, goods }: Shop): void {
  // Takes a distance from the middle of the lane, a height at its near end and a scale. On the
  // left, (82, 346) at 0.97 becomes about (70.5, 343.3).
  const place = (x: number, y: number, s: number) => deep(150 + side * x, y, s);
  const inner = 82;
  const outer = 150;
  const table = 346;
  const quad = (corners: number[][], col: Parameters<typeof facet>[2]) =>
    facet(g, corners.flat(), col);
  const [x, y] = place(112, 402, near);
  footing(g, x, y, 50 * near, 8 * near, 0.5);
  // The long side facing the lane is the darkest face and the top the lightest, which gives the
  // table its solid look.
  quad(
    [
      place(inner, table, near),
      place(inner, 400, near),
      place(inner, 400, far),
      place(inner, table, far),
    ],
    darker(cloth, 0.35),
  );
  quad(
    [
      place(inner, table, near),
      place(inner, 400, near),
      place(outer, 400, near),
      place(outer, table, near),
    ],
    down(g, place(0, table, near)[1], y, cloth, darker(cloth, 0.2)),
  );
  for (const fold of steps(inner + 7, outer - 5, 11)) {
    const [foldX, foldY] = place(fold, 400, near);
    // The folds rise 46 from the floor while the cloth is 54 high, so they fade out below the
    // table's edge.
    petal(g, foldX, foldY, 46 * near, 2 * near, UP, shadow(0.16));
  }
  quad(
    [
      place(inner, table, near),
      place(outer, table, near),
      place(outer, table, far),
      place(inner, table, far),
    ],
    lighter(cloth, 0.3),
  );
  // Rows go from far to near so that closer bowls overlap those behind. For a near stall the
  // scales are 0.79, 0.875 and 0.96, which also set the size of the bowls.
  for (const [row, s] of [far + 0.05, (near + far) / 2 + 0.02, near - 0.01].entries()) {
    for (const i of upTo(3)) {
      const [bowlX, bowlY] = place(inner + 12 + 22 * i, table, s);
      // Moving on by two colours a row keeps equal goods from lining up.
      heapedBowl(g, bowlX, bowlY, 10 * s, cycle(goods, i + 2 * row));
    }
  }
}

function heapedBowl(g: Pen, x: number, y: number, r: number, col: string): void {
  // The bowl is drawn for a radius of 1 with its foot near the origin, so x, y is where it stands.
  // The heap goes first, and the front of the bowl covers its base.
  at(g, x, y, r, 0, () => {
    shape(g, "M-.86 -.66C-.5 -1.0 -.3 -1.5 0 -1.5S.5 -1.0 .86 -.66Z", barrel(g, -0.9, 0.9, col));
    shape(g, "M-1 -.7Q0 -.4 1 -.7Q.9 0 .45 .06H-.45Q-.9 0 -1 -.7Z", barrel(g, -1, 1, ink.brass));
    line(g, "M-1 -.7Q0 -.4 1 -.7", lighter(ink.brass, 0.5), 0.1);
  });
}
