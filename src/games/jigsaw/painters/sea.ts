// biome-ignore format: a long list of imports
import {
  across, alpha, at, backdrop, barrel, box, casement, cloud, cos, courses, cycle, darker, disc,
  down, facet, flyer, foliage, glow, hill, light, lighter, line, marked, mix, oval, type Pen, PI,
  radial, ripples, seq, shadow, shape, sin, starfield, steps, strew, stroke, sun, swell, tufts,
  upTo, wall, wash,
} from "../drawing";
import * as ink from "../drawing/inks";

export function sail(g: Pen): void {
  backdrop(g, 250, darker(ink.purple, 0.2), ink.coral, ink.apricot);
  sun(g, 130, 240, 46, ink.primrose);
  // Sea is laid over the sun, whose centre is at 240 like the horizon, and so hides its lower
  // half. The backdrop runs on to 250, leaving no gap at the join.
  wash(g, down(g, 240, 400, mix(ink.indigo, ink.mauve, 0.35), ink.navy, darker(ink.navy)), 240);
  swell(g, 244, 400, 60, alpha(ink.coral, 0.17), 1);
  swell(g, 250, 400, 40, alpha(ink.azure, 0.14), 2);
  // The sun's reflection narrows from a half width of 35 to about 10 and fades from 0.8 to 0.25
  // over twelve strips, shifting sideways by 8 on alternate ones. Past fifteen or so strips the
  // width would go negative.
  for (const i of upTo(12)) {
    oval(
      g,
      130 + 8 * (i % 2),
      248 + 12 * i,
      35 - 2.25 * i,
      2.2,
      0,
      alpha(ink.primrose, 0.8 - 0.05 * i),
    );
  }
  sailingBoat(g);
  for (const [x, y, s] of [
    [56, 92, 12],
    [88, 118, 9],
    [44, 140, 7],
    [246, 70, 10],
  ]) {
    flyer(g, x, y, s, ink.dusk);
  }
}

function sailingBoat(g: Pen): void {
  const hull = darker(ink.dusk, 0.3);
  // The dark reflection starts at 300, just above the keel line at 302, so the hull painted later
  // overlaps its top edge.
  shape(
    g,
    "M172 300H252Q236 314 222 316L212 356L196 316Q180 312 172 300Z",
    down(g, 300, 356, shadow(0.5), shadow(0)),
  );
  line(g, "M210 286V150M210 278H256", hull, 2.6);
  line(g, "M160 280L210 156", hull, 0.7);
  const outline = "M213 154C236 186 252 232 255 274H213Z";
  marked(g, outline, across(g, 213, 255, ink.plum, ink.dusk), () => {
    line(g, "M213 190l30 -3M213 218l40 -3M213 246l44 -2", alpha(ink.coral, 0.35), 0.8);
  });
  shape(
    g,
    "M206 168C184 200 168 240 166 274Q186 268 205 275Q200 222 206 168Z",
    across(g, 166, 206, ink.wine, ink.dusk),
  );
  // The hull comes after mast and sails to cover the foot of the mast, which ends at 286.
  shape(g, "M156 279Q206 290 262 282Q258 298 248 302H180Q166 296 156 279Z", hull);
  line(g, "M157 279.5Q206 290 261 282.5", ink.salmon, 1);
  line(g, "M170 303q12 -3 24 0t24 0t36 0", alpha(ink.apricot, 0.6), 1.2);
}

export function lighthouse(g: Pen): void {
  backdrop(g, 250, ink.midnight, mix(ink.navy, ink.cobalt, 0.5), lighter(ink.steel));
  starfield(g, seq(41), 40, 160, ink.ivory);
  // Three beams share their tip at the lamp's centre, 222, 109. They overlap, so light builds up
  // towards the middle. Moving the lantern means moving this tip, and the tower must be painted
  // later to stand in front.
  for (const spread of [58, 36, 14]) {
    facet(
      g,
      [222, 109, 0, 104 - spread, 0, 104 + spread],
      across(g, 0, 222, alpha(ink.lemon, 0.07), alpha(ink.primrose, 0.32)),
    );
  }
  wash(g, down(g, 250, 400, ink.ocean, ink.navy), 250);
  swell(g, 254, 400, 50, alpha(ink.skyBlue, 0.14), 1);
  ripples(g, 262, 390, 26, alpha(ink.ice, 0.45), 5);
  cliff(g);
  bandedTower(g);
  lanternRoom(g);
}

function cliff(g: Pen): void {
  // The coast is left open at the right so that it can be closed down to y 400 for the fill.
  const coast = "M132 400L146 362L142 344L162 312L166 282L184 256L222 250L266 252L300 262";
  for (const [x, y] of [
    [128, 396],
    [138, 372],
    [136, 350],
    [148, 330],
    [158, 310],
  ]) {
    // Foam patches are centred near the waterline of the rock, and the cliff painted next covers
    // their inner parts.
    oval(g, x, y, 16, 2.4, 0, light(0.35));
  }
  marked(g, `${coast}V400Z`, down(g, 250, 400, ink.charcoal, ink.black), () => {
    shape(
      g,
      "M184 256L222 262L206 300L212 326L186 362L182 400H132L142 344L166 282Z",
      down(g, 256, 400, lighter(ink.slate, 0.1), darker(ink.slate)),
    );
    shape(
      g,
      "M166 282L194 290L180 322L162 312ZM146 362L176 346L164 390ZM236 270L276 280L254 322L240 310ZM262 330L300 312V366L270 380ZM216 340L246 346L226 392L204 384Z",
      light(0.09),
    );
    line(g, "M184 257L222 251L266 253L300 263", ink.steel, 5);
  });
}

function bandedTower(g: Pen): void {
  // Bands are stacked from the ground up, starting with red at y 254 and ending with white at 144,
  // because the curved lower edge of a band has to lie over the one beneath.
  for (const i of upTo(6)) {
    const y = 254 - 22 * i;
    const w = 22 - 1.6 * i;
    // The sides lean in by 1.6, so the top is as wide as the next band's foot: 22 narrows to 20.4.
    // Bands rise 22.5 but are spaced 22 apart, and the half unit of overlap prevents a seam.
    const band = `M${222 - w} ${y}Q222 ${y + 5} ${222 + w} ${y}l-1.6 -22.5H${223.6 - w}Z`;
    shape(g, band, barrel(g, 222 - w, 222 + w, i % 2 ? ink.snow : ink.red, 0.45));
  }
}

function lanternRoom(g: Pen): void {
  box(g, 212, 98, 20, 22, radial(g, 222, 109, 16, ink.white, ink.lemon, ink.amber));
  // The glow goes between the lit panes and the dark bars; painted later, it would wash the bars
  // out.
  glow(g, 222, 109, 48, ink.primrose, 0.75);
  line(
    g,
    "M212 98V120M232 98V120M218.5 98V120M225.5 98V120M204 113H240M204 113v8M240 113v8",
    ink.charcoal,
    1,
  );
  // The gallery at y 122 covers the top edge of the highest band, which ends at 121.5.
  line(g, "M204 122H240M209 98H235", ink.charcoal, 3.6);
  shape(g, "M207 97Q218 88 222 76Q226 88 237 97Z", barrel(g, 207, 237, ink.red));
  disc(g, 222, 76, 2, ink.red);
}

export function harbour(g: Pen): void {
  backdrop(g, 110, ink.skyBlue, ink.ice);
  glow(g, 20, 10, 150, ink.white, 0.7);
  hill(g, 96, ink.grass, 10, 60, 1.2, 200);
  tufts(g, 110, 196, 70, alpha(ink.forest, 0.5), 1);
  hillHouses(g);
  wash(g, down(g, 224, 400, ink.turquoise, ink.teal, mix(ink.deepTeal, ink.ocean, 0.5)), 223);
  // The quay's top edge is at 196 and the front houses stand at 198, so it has to be painted after
  // them to hide their feet.
  quay(g);
  swell(g, 230, 400, 50, alpha(ink.aqua, 0.16), 2);
  ripples(g, 236, 396, 30, alpha(ink.white, 0.4), 8);
  mooredBoats(g);
}

/** Rows of houses up the hill, the nearest on the quay, with trees between them. */
function hillHouses(g: Pen): void {
  const next = seq(23);
  const walls = [
    ink.ivory,
    ink.peach,
    lighter(ink.lemon, 0.4),
    lighter(ink.salmon, 0.35),
    ink.blush,
  ];
  // Rows go from far to near, with lower feet, larger scale and fewer houses, so nearer ones
  // overlap those behind.
  [
    [128, 0.62, 8],
    [147, 0.76, 7],
    [169, 0.94, 6],
    [198, 1.25, 5],
  ].forEach(([foot, scale, n], row) => {
    // Eight houses get a pitch of 39 and five get 62.4. A random part of at most 0.3 of the pitch
    // breaks up the regular spacing without changing the order.
    const pitch = 312 / n;
    for (const i of upTo(n)) {
      const x = pitch * (i + 0.12 + 0.3 * next()) - 8;
      const y = foot - (row < 3 ? 5 * next() : 0);
      // Front houses alternate between 28 and 20 tall, while the others vary from 20 to 25. Only
      // the 28s exceed the limit of 25 in hillHouse that gives a second row of windows. The front
      // row also takes no random number here or for its foot, which stays level on the quay.
      const tall = 20 + (row === 3 ? 8 * ((i + 1) % 2) : 5 * next());
      foliage(g, x - 5 * scale, y - 6 * scale, 8 * scale, i % 2 ? ink.forest : ink.green);
      // Shifting by three per row starts each row on a different plaster, and stepping by one
      // keeps neighbours in a row from matching.
      at(g, x, y, scale, 0, () => hillHouse(g, 24 + 7 * next(), tall, cycle(walls, 3 * row + i)));
    }
  });
}

/** A house with its lower left corner at the origin. */
function hillHouse(g: Pen, w: number, h: number, plaster: string): void {
  // The chimney is painted first so that the roof slope covers its foot.
  box(g, 0.7 * w, -h - 11, 4, 10, mix(plaster, ink.rust, 0.4));
  wall(g, 0, -h, w, h, plaster);
  const tiles = across(g, 0, w, lighter(ink.terracotta, 0.15), ink.rust);
  facet(g, [-2, -h, w / 2, -h - 9, w + 2, -h], tiles);
  box(g, w / 2 - 3, -10, 6, 10, ink.steel);
  // Windows are 5 wide, so starting at 3 and w - 8 leaves 3 at both walls. At the narrowest width
  // of 24 the door spans 9 to 15, one unit clear of each window.
  for (const x of [3, w - 8]) {
    for (const y of h > 25 ? [-h + 4, -12] : [-h + 5]) {
      casement(g, x, y, 5, 6, ink.azure, ink.white);
    }
  }
}

function quay(g: Pen): void {
  box(g, 0, 196, 300, 28, down(g, 196, 224, lighter(ink.stone), darker(ink.stone, 0.15)));
  courses(g, 0, 200, 300, 24, 17, 8);
  box(g, 0, 196, 300, 4, ink.linen);
  // Posts start at 192 and end at 198, overlapping the pale coping at 196, so they must follow it.
  // The cap is centred on the post's width of 5.
  for (const x of steps(22, 290, 52)) {
    box(g, x, 192, 5, 6, barrel(g, x, x + 5, ink.slate));
    oval(g, x + 2.5, 192, 3.6, 1.4, 0, ink.greyBlue);
  }
  box(g, 0, 224, 300, 12, down(g, 224, 236, shadow(0.35), shadow(0)));
}

function mooredBoats(g: Pen): void {
  // Boats are listed from the far ones near y 246 to the closest at 382. Keep that order, since
  // later ones are painted over earlier ones.
  const boats = [
    [66, 246, 0.58, ink.crimson],
    [142, 242, 0.52, ink.amber],
    [252, 248, 0.62, darker(ink.teal, 0.3)],
    [12, 312, 1.05, ink.snow],
    [196, 318, 1.12, ink.blue],
    [84, 382, 1.6, ink.coral],
  ] as const;
  for (const [x, y, scale, col] of boats) mooredBoat(g, x, y, scale, col);
}

function mooredBoat(g: Pen, x: number, y: number, scale: number, col: string): void {
  // The local origin lies at the waterline: the hull ends at y 0 and its reflection continues
  // below. The reflection starts at -1, and the hull painted later covers that strip, leaving no
  // gap.
  at(g, x, y, scale, 0, () => {
    const mirrored = down(g, 2, 26, alpha(col, 0.5), alpha(col, 0.05));
    shape(g, "M8 -1H62Q66 8 64 17Q35 24 6 17Q4 8 8 -1Z", mirrored);
    shape(g, "M36 1L54 2L37 25Z", light(0.14));
    line(g, "M34.500 -54L4 -18M34.500 -54L67 -19", alpha(ink.bark, 0.55), 0.5);
    box(g, 33, -56, 3, 40, barrel(g, 33, 36, ink.brown));
    shape(g, "M37 -53Q54 -40 59 -22Q48 -19 37 -21Z", across(g, 37, 58, ink.white, ink.linen));
    shape(g, "M32 -49Q20 -36 13 -23Q22 -20 32 -22Z", across(g, 13, 32, ink.linen, ink.cream));
    facet(g, [34, -56, 34, -62, 44, -59], col);
    const outline = "M0 -18Q35 -14 70 -19Q68 -6 60 0H10Q3 -6 0 -18Z";
    marked(g, outline, down(g, -16, 0, lighter(col, 0.12), darker(col)), () => {
      line(g, "M0 -11Q35 -7 70 -12M0 -6Q35 -2 70 -7", shadow(0.2), 0.7);
    });
    line(g, "M1 -18Q35 -14 69 -19", ink.white, 3);
    line(g, "M8 .6H62", light(0.7), 1);
  });
}

/** Another dhow on the horizon. */
function farDhow(g: Pen, x: number, y: number, scale: number): void {
  at(g, x, y, scale, 0, () => {
    shape(g, "M-9 -2Q0 1 10 -4Q8 2 4 3H-5Q-8 1 -9 -2Z", ink.brown);
    shape(g, "M-6 -18L9 -25Q12 -12 8 -5L-3 -4Q-4 -12 -6 -18Z", ink.cream);
    line(g, "M-7 -17.500L10 -25.500", ink.brown, 0.8);
  });
}

export function dhow(g: Pen): void {
  backdrop(g, 220, ink.skyBlue, ink.paleBlue, ink.snow);
  sun(g, 60, 60, 24, ink.primrose);
  cloud(
    g,
    [
      [214, 52, 12],
      [262, 51, 13],
      [238, 44, 18],
    ],
    ink.white,
    ink.paleBlue,
  );
  for (const [x, y, s] of [
    [124, 48, 7],
    [148, 62, 5],
    [100, 74, 5],
  ]) {
    flyer(g, x, y, s, ink.slate, 1.6);
  }
  // The dunes reach 221, one unit below the horizon, and the water laid next trims them to a
  // straight shore.
  shape(g, "M236 221Q250 200 264 210Q282 190 302 216V221Z", down(g, 198, 222, ink.straw, ink.tan));
  wash(g, down(g, 220, 400, lighter(ink.turquoise, 0.2), ink.teal, ink.deepTeal), 220);
  for (const [x, s] of [
    [24, 1.1],
    [52, 0.7],
  ]) {
    farDhow(g, x, 224, s);
  }
  swell(g, 224, 400, 60, alpha(ink.aqua, 0.18), 1);
  ripples(g, 230, 390, 34, alpha(ink.white, 0.55), 13);
  // The shadow begins at 304 and the keel is at 306, so the hull must come later to cover the
  // shadow's upper edge.
  shape(g, "M76 304H238Q226 334 160 336T76 304Z", down(g, 304, 338, shadow(0.45), shadow(0.05)));
  // The rig precedes the hull because the mast runs down to 280, below the rail, and its foot has
  // to disappear inside.
  lateenRig(g);
  dhowHull(g);
}

function lateenRig(g: Pen): void {
  line(g, "M140 280V108", ink.bark, 4.5);
  line(
    g,
    "M140 112L30 248M140 112L250 246M228 236L238 250M84 236L62 262",
    alpha(ink.bark, 0.7),
    0.8,
  );
  const cloth = "M62 160L228 94C244 140 242 196 228 238Q160 222 84 238Q64 204 62 160Z";
  marked(g, cloth, across(g, 60, 240, ink.linen, ink.ivory, ink.cream, ink.sand), () => {
    for (const x of [104, 146, 188]) {
      // The start follows the sail's sloping upper edge, which climbs about 0.4 per unit: 142.4 at
      // x = 104 and 108.8 at x = 188. A broad faint copy 5 to the left shades the fold beside the
      // seam.
      const seam = `M${x} ${184 - 0.4 * x}Q${x + 20} 190 ${x + 14} 236`;
      at(g, -5, 0, 1, 0, () => line(g, seam, alpha(ink.tan, 0.14), 10));
      line(g, seam, alpha(ink.wood, 0.5), 1);
    }
  });
  line(g, cloth, ink.tan, 1);
  // The spar is drawn last, over the sail's upper edge, and sticks out beyond both of its corners.
  line(g, "M54 163Q146 122 236 90", ink.brown, 3.6);
}

function dhowHull(g: Pen): void {
  const hull =
    "M24 242Q70 274 130 274Q176 274 204 266L207 250L260 242Q256 280 238 306H86Q54 284 24 242Z";
  marked(g, hull, down(g, 250, 306, ink.wood, ink.brown, ink.bark), () => {
    for (const dy of [18, 25, 32]) {
      line(g, `M24 ${242 + dy}C90 ${286 + dy} 190 ${278 + dy} 260 ${252 + dy}`, shadow(0.3), 0.8);
    }
    line(g, "M28 253C90 295 190 287 260 260", ink.cream, 5);
    // Repeats the upper edge of the hull outline as a rail; the two must be changed together.
    line(g, "M24 242Q70 274 130 274Q176 274 204 266L207 250L260 242", ink.bark, 4);
    // The slope of 0.15 matches the stern's upper edge, so the posts begin about 4 below it
    // throughout: 252.9 at x = 214 and 247.5 at x = 250.
    for (const x of steps(214, 250, 8)) line(g, `M${x} ${285 - 0.15 * x}v9`, ink.bark, 2);
  });
  line(g, "M70 302q10 8 22 4t24 1t26 0t26 0t26 0t26 0t30 -2", light(0.8), 2.4);
}

/**
 * Layers are painted from far to near, and each one covers the lower part of what lies behind it.
 * The skiff comes last to ride on the near swell.
 */
export function wave(g: Pen): void {
  backdrop(g, 300, mix(ink.sand, ink.tan, 0.3), mix(ink.cream, ink.sand, 0.6), ink.ivory);
  farPeak(g);
  breaker(g);
  nearSwell(g);
  skiff(g);
}

function farPeak(g: Pen): void {
  const outline = "M206 296Q240 276 254 246H263Q276 276 310 296Z";
  marked(g, outline, ink.greyBlue, () => {
    // The snow starts at y 240, above the summit at 246, and is wider than the peak, so it relies
    // on being held inside the outline. Its zigzag lower side forms the snow line.
    facet(
      g,
      [240, 240, 243, 268, 251, 261, 256, 270, 261, 261, 268, 269, 276, 262, 276, 240],
      ink.white,
    );
  });
}

function breaker(g: Pen): void {
  const crest = "M-6 236C40 210 62 150 104 110C140 74 204 72 234 110C250 132 246 160 228 172";
  // This dark line is 9.4 wide and the white one drawn later is 8, which leaves a rim of 0.7 along
  // the outer side. The water painted in between hides the inner side.
  line(g, crest, ink.steel, 9.4);
  marked(
    g,
    `${crest}C232 150 216 134 196 138C160 146 150 200 176 246C196 282 250 300 300 288V400H-6Z`,
    down(g, 80, 400, ink.cobalt, ink.navy, ink.navy),
    () => {
      // Broad and thin lines alternate, and their starting points climb 4 and move 1 left at a
      // time, so the bands fan out down the face of the wave.
      for (const i of upTo(12)) {
        const flow = `M${232 - i} ${150 - 4 * i}C${214 - 3 * i} ${112 - 2 * i} ${152 - 10 * i} ${128 + i} ${148 - 14 * i} ${196 + 7 * i}S${196 - 22 * i} ${306 + 12 * i} 300 ${300 + 14 * i}`;
        line(g, flow, alpha(i % 2 ? ink.skyBlue : ink.azure, 0.55), i % 2 ? 1.4 : 5);
      }
    },
  );
  line(g, crest, ink.white, 8);
  for (const [x, y] of [
    [10, 228],
    [28, 210],
    [44, 190],
    [59, 170],
    [74, 149],
    [89, 129],
    [104, 113],
  ]) {
    // Claws grow towards the lip, from a scale of 0.5 at x = 10 to 0.97 at x = 104.
    claws(g, x, y, 0.45 + x / 200, 0.3);
  }
  // Counting down puts the largest claw, i = 0 at scale 1.35, on top of the smaller ones. The
  // angles run from 234 to about 367 degrees, over the top of the curl and down its front.
  for (const i of upTo(9).reverse()) {
    const angle = 1.3 * PI + 0.29 * i;
    const x = 172 + 68 * cos(angle);
    const y = 148 + 60 * sin(angle);
    // A quarter turn, about 1.57, would point the claw along the curl; 1.9 bends it some 19
    // degrees further inwards.
    claws(g, x, y, 1.35 - 0.07 * i, angle + 1.9);
    disc(g, x, y, 10 - 0.6 * i, ink.white);
    disc(g, x + 8 - i, y + 6, 4, ink.white);
  }
  // Drops shrink as they fall: 3.6 at y 166, about 1.9 at y 226. The radius would reach zero near
  // y 296, so a taller area needs a gentler divisor.
  for (const [x, y] of strew(seq(3), 14, [186, 166, 70, 60])) {
    disc(g, x, y, 3.6 - (y - 166) / 36, ink.white);
    stroke(g, ink.steel, 0.6);
  }
}

function nearSwell(g: Pen): void {
  const swellTop = "M0 300C40 296 70 332 120 340S220 300 300 326";
  marked(g, `${swellTop}V400H0Z`, down(g, 300, 400, ink.azure, ink.blue, ink.cobalt), () => {
    // The surface line is reused at four growing depths, so the stripes follow the swell if its
    // shape changes.
    for (const dy of [14, 30, 48, 68]) {
      at(g, 0, dy, 1, 0, () => line(g, swellTop, alpha(ink.navy, 0.25), 5));
    }
  });
  line(g, swellTop, ink.ivory, 3.5);
  ripples(g, 340, 395, 18, alpha(ink.ivory, 0.7), 3);
}

function skiff(g: Pen): void {
  // The turn of 0.32, about 18 degrees, dips the right end, as the swell slopes down to the right
  // here.
  at(g, 96, 330, 1, 0.32, () => {
    const outline = "M-36 -13Q0 2 38 -14Q28 7 0 7T-36 -13Z";
    marked(g, outline, down(g, -10, 7, ink.straw, ink.tan), () => {
      line(g, "M-36 -13Q0 2 38 -14", ink.brown, 3);
      line(g, "M-34 -6Q0 8 36 -7", ink.wood, 0.8);
    });
  });
}

/** Foam that reaches forward like three claws. */
function claws(g: Pen, x: number, y: number, scale: number, turn: number): void {
  const hook = "M-4 -4C8 -10 23 -4 20 9C16 1 9 0 -2 5Z";
  const spread = [-0.75, 0, 0.75];
  // All three outlines go down before any fill. In a single loop, the outline of a later claw
  // would cut across the white of an earlier one; this way the three merge into one patch with a
  // rim around it.
  for (const apart of spread) at(g, x, y, scale, turn + apart, () => line(g, hook, ink.steel, 1.1));
  for (const apart of spread) {
    at(g, x, y, scale, turn + apart, () =>
      shape(g, hook, across(g, 0, 22, ink.white, ink.white, ink.paleBlue)),
    );
  }
}
