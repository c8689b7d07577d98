// biome-ignore format: a list of brushes
import {
  across, alpha, arc, arch, at, backdrop, ball, barrel, box, casement, clipped, courses, crescent,
  cycle, darker, disc, down, facet, faded, fill, footing, glow, light, lighter, line, litWindow,
  marked, mix, oval, type Pen, PI, petal, radial, reflection, rhombus, ripples, rod, seq, shadow,
  shape, sin, starfield, steps, stroke, swell, TAU, twice, UP, upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** A pointed arch with a lamp behind it. */
function litArch(g: Pen, x: number, y: number, w: number, h: number): void {
  glow(g, x + w / 2, y - h / 2, w + h / 2, ink.amber, 0.45);
  arch(g, x, y, w, h, true);
  fill(g, down(g, y - h - w, y, ink.orange, ink.yellow, ink.primrose));
}

/** An onion dome on its drum, with ribs of tile; x, y is the middle of its base. */
function dome(g: Pen, x: number, y: number, r: number): void {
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
        for (const i of steps(-3, 3, 1))
          line(
            g,
            `M${0.24 * i} 0C${0.37 * i} -.8 ${0.14 * i} -1.16 0 -1.56`,
            alpha(ink.aqua, 0.3),
            0.02,
          );
      },
    );
    line(g, "M-.84 .02H.84M-.84 .26H.84", ink.brass, 0.03);
    for (const i of steps(-4, 4, 1)) rhombus(g, 0.18 * i, 0.14, 0.06, 0.08, ink.teal);
  });
}

export function night(g: Pen): void {
  const stone = darker(ink.midnight, 0.1);
  backdrop(g, 320, darker(ink.midnight), ink.indigo, lighter(ink.indigo, 0.22));
  starfield(g, seq(19), 80, 220, ink.ivory);
  glow(g, 232, 66, 70, ink.primrose, 0.25);
  crescent(g, [236, 62, 26], [247, 54, 23], ink.primrose);
  minaretsAndDomes(g, stone);
  litFront(g, stone);
}

function minaretsAndDomes(g: Pen, stone: string): void {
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
  box(g, 0, 300, 300, 62, shadow(0.45));
  line(g, "M0 301H300", ink.teal, 2);
  wash(g, down(g, 360, 400, stone, ink.navy), 360);
  for (const x of steps(13, 269, 32)) {
    litArch(g, x, 360, 18, 28);
    for (const k of upTo(6))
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

export function bridge(g: Pen): void {
  backdrop(g, 230, ink.midnight, ink.navy, lighter(ink.indigo, 0.2));
  starfield(g, seq(3), 50, 140, ink.ivory);
  glow(g, 60, 60, 80, ink.paleBlue, 0.5);
  ball(g, 60, 60, 20, ink.ivory, 0.15);
  const bays = steps(4, 274, 27);
  function body(): void {
    box(g, 0, 150, 300, 70, down(g, 150, 220, ink.brown, ink.wood));
    courses(g, 0, 150, 300, 70, 9, 4);
    for (const x of bays) {
      litArch(g, x, 220, 18, 20);
      stroke(g, ink.bark, 1);
      box(g, x + 21.5, 150, 2, 70, shadow(0.25));
    }
  }
  body();
  box(g, 0, 180, 300, 2.4, ink.bark);
  for (const x of bays) litArch(g, x + 3, 178, 12, 11);
  box(g, 0, 145, 300, 7, down(g, 145, 152, ink.brown, ink.umber));
  reflection(g, 220, 0.45, down(g, 220, 400, ink.midnight, ink.navy, darker(ink.ocean, 0.3)), body);
  for (const x of bays) {
    for (const k of upTo(22))
      oval(
        g,
        x + 9 + 2.5 * sin(x + 2 * k),
        224 + 5.5 * k,
        9 - 0.25 * k + 2 * sin(3 * k + x),
        1.5,
        0,
        alpha(ink.amber, 0.6 - 0.026 * k),
      );
  }
  swell(g, 270, 300, 40, alpha(ink.navy, 0.7), 1);
  swell(g, 290, 400, 50, alpha(ink.azure, 0.16), 2);
  ripples(g, 228, 396, 36, alpha(ink.yellow, 0.55), 21);
}

/** Sits on x, y with its tail curled. A negative scale turns it to the left. */
function cat(g: Pen, x: number, y: number, scale: number): void {
  const body =
    "M-10 0C-16 -10 -9 -20 -1 -25C-4 -28 -4 -32 -3 -34L-3 -42L2.5 -37.5H6.5L12 -42L12 -34C14 -30 12 -26 9 -24C11 -16 9 -8 9 -3Q12 -2 11 0Z";
  const tail = "M-8 -1.5C-24 0 -25 -12 -21 -18S-12 -21 -16 -16";
  at(g, x, y, scale, 0, () => {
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
  ])
    disc(g, x, y, r, alpha(ink.grey, 0.28));
  gabledHouses(g);
  cat(g, 39, 142, 1.05);
  glow(g, 222, 200, 40, ink.steel, 0.9);
  cat(g, 222, 218, -1.05);
}

function gabledHouses(g: Pen): void {
  const next = seq(27);
  wash(g, ink.midnight, 170);
  for (const row of upTo(3)) {
    const slate = lighter(ink.slate, 0.1 * row);
    for (const column of upTo(4)) {
      const [x, y] = [80 * column - 20 + 24 * row, 170 + 76 * row];
      const plaster = lighter(darker(ink.navy, 0.35), 0.06 * row);
      wall(g, x + 54, y - 26, 10, 18, mix(plaster, ink.brick, 0.4));
      box(g, x + 52.5, y - 28, 13, 3, slate);
      wall(g, x, y, 76, 120, plaster);
      faded(g, 0.5, () => courses(g, x, y, 76, 80, 12, 6));
      marked(
        g,
        `M${x - 4} ${y}l42 -30l42 30Z`,
        across(g, x, x + 76, darker(slate), lighter(slate, 0.2)),
        () => {
          for (const k of upTo(5))
            line(
              g,
              `M${x - 4 - 4 * (k % 2)} ${y - 27 + 6 * k}${"q4 5 8 0".repeat(11)}`,
              shadow(0.35),
              0.7,
            );
        },
      );
      rod(g, [x + 38, y - 30, x + 80, y], alpha(ink.ice, 0.7), 1);
      for (const left of [14, 44]) {
        if (next() < 0.6) litWindow(g, x + left, y + 20, 16, 20, ink.midnight);
        else casement(g, x + left, y + 20, 16, 20, ink.midnight, slate);
      }
    }
  }
}

export function tower(g: Pen): void {
  const next = seq(41);
  backdrop(g, 380, darker(ink.dusk, 0.4), ink.purple, mix(ink.mauve, ink.magenta, 0.3));
  starfield(g, next, 40, 200, ink.lilac);
  glow(g, 150, 148, 100, ink.lilac, 0.45);
  antenna(g);
  shaftAndPod(g);
  skyline(g, next);
}

function antenna(g: Pen): void {
  line(g, "M150 124V60", ink.lilac, 2);
  line(g, "M150 124V94", ink.lavender, 4.4);
  glow(g, 150, 59, 18, ink.hotPink, 1);
  disc(g, 150, 59, 3, ink.pink);
}

function shaftAndPod(g: Pen): void {
  shape(g, "M140 360L146 120H154L160 360Z", barrel(g, 141, 159, lighter(ink.violet, 0.15), 0.5));
  line(g, "M150 180V360", alpha(ink.lilac, 0.6), 0.8);
  oval(g, 150, 130, 17, 10, 0, barrel(g, 133, 167, ink.violet));
  const outline = "M118 152Q126 176 145 184H155Q174 176 182 152Z";
  marked(g, outline, barrel(g, 118, 182, darker(ink.violet, 0.15)), () => {
    for (const i of steps(-4, 4, 1))
      line(g, `M${150 + 8 * i} 152l12 32m-12 -32l-12 32`, alpha(ink.lilac, 0.6), 0.7);
  });
  oval(g, 150, 148, 36, 14, 0, barrel(g, 114, 186, ink.violet));
  stroke(g, ink.lilac, 0.8);
  for (const i of upTo(8)) box(g, 120.5 + 7.7 * i, 143.5, 5.4, 9, ink.lemon);
}

function skyline(g: Pen, next: () => number): void {
  const purples = [darker(ink.dusk, 0.3), ink.dusk, darker(ink.plum, 0.3)];
  wash(g, darker(ink.dusk, 0.5), 322);
  for (const block of upTo(16)) {
    const drawn = 40 + 90 * next();
    const [x, h] = [20 * block, block === 7 || block === 8 ? 40 : drawn]; // low before the shaft
    wall(g, x, 360 - h, 18, h + 40, cycle(purples, block));
    box(g, x, 360 - h, 18, 1, alpha(ink.lilac, 0.6));
    for (const k of upTo(Math.ceil(h / 14))) {
      for (const left of [3, 11])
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
  wash(g, down(g, 380, 400, darker(ink.dusk, 0.4), ink.black), 380);
}

export function bazaar(g: Pen): void {
  wash(g, ink.bark);
  courses(g, 0, 0, 300, 200, 20, 8);
  vaults(g);
  skylights(g);
  hangingLamps(g);
  wash(g, down(g, 376, 400, ink.bark, ink.umber), 376);
  stalls(g);
}

function vaults(g: Pen): void {
  for (const v of upTo(4)) {
    const [s, top, base] = [1 - 0.2 * v, 20 + 34 * v, 400 - 30 * v];
    const [r, spring] = [150 * s, base - 0.55 * (base - top)];
    const brick = mix(ink.tan, ink.bark, 0.12 + 0.22 * v);
    arch(g, 150 - r, base, 2 * r, base - spring, false);
    fill(g, radial(g, 150, spring, 1.7 * r, lighter(brick, 0.3), brick, darker(brick, 0.35)));
    stroke(g, shadow(0.45), 3);
    clipped(g, () => {
      courses(g, 150 - r, spring, 2 * r, base - spring, 15 * s, 7 * s);
      for (const k of upTo(40))
        at(g, 150, spring, 1, PI + (PI * k) / 40, () =>
          rod(g, [r - 30, 0, r, 0], shadow(0.2), 0.8),
        );
      arc(g, 150, spring, r - 14, PI, TAU);
      stroke(g, shadow(0.2), 0.8);
    });
  }
  facet(g, [105, 300, 195, 300, 300, 400, 0, 400], down(g, 300, 400, ink.bark, ink.wood));
  clipped(g, () => courses(g, 0, 300, 300, 100, 22, 9));
  arch(g, 105, 300, 90, 70, false);
  fill(g, radial(g, 150, 280, 100, ink.black, ink.umber));
}

function skylights(g: Pen): void {
  for (const v of upTo(4)) {
    const [s, y] = [1 - 0.2 * v, 20 + 34 * v + 22 * (1 - 0.2 * v)];
    glow(g, 150, y, 30 * s, ink.ivory, 0.6);
    disc(g, 150, y, 10 * s, ink.ivory);
  }
  facet(
    g,
    [142, 40, 158, 40, 180, 376, 120, 376],
    down(g, 40, 376, alpha(ink.ivory, 0.4), alpha(ink.cream, 0.12)),
  );
}

function hangingLamps(g: Pen): void {
  twice(g, 150, () => {
    for (const i of upTo(4)) {
      const [x, y] = [80 - 8 * i, 90 + 40 * i];
      rod(g, [x, y - 26, x, y], ink.umber, 1.5);
      glow(g, x, y + 8, 30 - 3 * i, ink.yellow, 0.7);
      oval(
        g,
        x,
        y + 8,
        8 - i,
        10 - i,
        0,
        radial(g, x, y + 8, 10 - i, ink.ivory, ink.yellow, ink.orange),
      );
      shape(g, `M${x - 6 + i} ${y + 1}q${6 - i} -8 ${12 - 2 * i} 0Z`, ink.umber);
    }
  });
}

function stalls(g: Pen): void {
  for (const [x, y, cloth] of [
    [22, 292, ink.red],
    [208, 292, ink.orange],
    [2, 346, ink.teal],
    [228, 346, ink.gold],
  ] as const) {
    footing(g, x + 35, y + 37, 46, 6, 0.5);
    wall(g, x, y, 70, 36, cloth);
    for (const fold of steps(5, 65, 10)) petal(g, x + fold, y + 36, 30, 1.6, UP, shadow(0.18));
    shape(g, `M${x} ${y}h70v5${"q-3.5 7 -7 0".repeat(10)}Z`, lighter(cloth, 0.4));
    for (const k of upTo(5)) {
      const left = x + 1 + 13.8 * k;
      shape(
        g,
        `M${left + 1} ${y - 5}q5.5 -22 11 0Z`,
        barrel(
          g,
          left,
          left + 13,
          mix(ink.cream, cycle([ink.amber, ink.ivory, ink.coral], k + x), 0.4),
        ),
      );
      shape(g, `M${left} ${y - 5}h13l-3 5h-7Z`, ink.brass);
    }
  }
}
