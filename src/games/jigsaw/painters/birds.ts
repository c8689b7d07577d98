// biome-ignore format: a long list of imports
import {
  across, alpha, around, at, backdrop, ball, barrel, beadyEye, box, cos, darker, disc, down, even,
  footing, glow, hill, leaf, light, lighter, lin, line, marked, mix, oval, type Pen, PI, petal,
  radial, rod, rounded, seq, shadow, shape, sin, starfield, steps, stroke, swell, twice, UP, upTo,
  wash,
} from "../drawing";
import * as ink from "../drawing/inks";

/** Rows of small feathers over a rectangle. Each feather is an arc. */
function plumage(
  g: Pen,
  x: number,
  y: number,
  w: number,
  h: number,
  size: number,
  col: string,
): void {
  // Rows are 0.8 of a feather apart, and odd rows move half a feather to the left, so that the
  // arcs interlock. The extra feather makes up for that shift: with w = 70 and size = 8 there are
  // 10, or 80 in width, which still reach 76 in a shifted row. Rows may run past the rectangle, so
  // callers draw them inside marked.
  steps(y, y + h, 0.8 * size).forEach((top, row) => {
    const feathers = `q${size / 2} ${0.8 * size} ${size} 0`.repeat(Math.ceil(w / size) + 1);
    line(g, `M${x - (row % 2) * 0.5 * size} ${top}${feathers}`, col, size / 10);
  });
}

export function peacock(g: Pen): void {
  wash(g, radial(g, 150, 240, 290, ink.teal, ink.deepTeal, darker(ink.deepTeal, 0.45)));
  swell(g, 322, 400, 40, alpha(ink.turquoise, 0.2), 1);
  footing(g, 150, 376, 110, 14, 0.4);
  // The tail comes first, as the body has to cover the point where its feathers meet.
  spreadTail(g);
  peacockBody(g);
  peacockFace(g);
}

function spreadTail(g: Pen): void {
  // The outermost ring is painted first, so that the inner rings cover its shafts. Each ring has
  // 13 feathers, 15 degrees apart, from the left over the top to the right.
  for (const k of [4, 3, 2, 1, 0]) {
    for (const i of upTo(13)) {
      const angle = PI + (i * PI) / 12;
      const reach = 70 + 44 * k;
      const dx = reach * cos(angle);
      // The fan is stretched upwards by 5%, so the feather's direction and length are worked out
      // again from dx and dy; angle and reach would miss the root.
      const dy = 1.05 * reach * sin(angle);
      const len = Math.hypot(dx, dy);
      const vane = mix(ink.forest, k % 2 ? ink.grass : ink.green, 0.5 + 0.3 * sin(i));
      at(g, 150 + dx, 300 + dy, 1, Math.atan2(dy, dx), () => {
        // The barbs are V shapes that point to the root and open outwards. They widen along the
        // feather and from ring to ring: at k = 4 the half width grows from 17.2 at x = -58 to
        // 24.3 at x = 6.
        const barbs = steps(-58, 8, 4).map(
          (x) => `M${x + 20} ${-14 - 2.4 * k - x / 9}L${x} 0L${x + 20} ${14 + 2.4 * k + x / 9}`,
        );
        line(g, barbs.join(""), alpha(vane, 0.8), 1.1);
        // The origin is the eye of the feather, so -len leads back to the root at 150, 300.
        rod(g, [-len, 0, 0, 0], ink.grass, 2);
        // The eyes of the innermost ring are only about 18 apart (70 * PI / 12), so they are made
        // narrower there: 12 instead of 15.
        oval(
          g,
          0,
          0,
          19,
          15 - 3 * Math.max(0, 1 - k),
          0,
          across(g, -19, 19, ink.forest, ink.grass),
        );
        stroke(g, ink.fir, 0.8);
        oval(g, 0, 0, 13, 10 - Math.max(0, 1 - k), 0, across(g, -13, 13, ink.brass, ink.lemon));
        oval(g, -1, 0, 9, 7, 0, ink.turquoise);
        oval(g, -2, 0, 5, 4, 0, ink.indigo);
      });
    }
  }
}

function peacockBody(g: Pen): void {
  line(
    g,
    "M141 334L139 356L140 374m-10 3l10 -3l9 4m-9 -4v6M159 334L162 356L160 374m-9 4l9 -4l10 3m-10 -3v6",
    ink.tan,
    2.8,
  );
  // In twice, x counts from the axis at 150 and the drawing appears on both sides of it.
  twice(g, 150, () => {
    for (const i of upTo(3)) {
      leaf(g, 16 - 2 * i, 270 + 8 * i, 54, 9, 1.15 + 0.12 * i, darker(ink.cobalt, 0.2));
    }
  });
  const body =
    "M150 342C116 340 112 296 130 272C142 256 146 236 142 214C139 198 146 188 156 188C166 188 171 196 170 203C166 208 160 209 159 215C158 236 164 256 173 272C188 298 184 340 150 342Z";
  // Drawn before the body, which covers the inner half of this line and leaves a thin bright rim.
  line(g, body, alpha(ink.aqua, 0.8), 2);
  marked(g, body, barrel(g, 120, 182, mix(ink.cobalt, ink.blue, 0.4), 0.5), () => {
    glow(g, 146, 250, 36, ink.cyan, 0.45);
    plumage(g, 116, 232, 70, 110, 8, alpha(ink.cyan, 0.4));
  });
}

function peacockFace(g: Pen): void {
  shape(
    g,
    "M169 196Q178 197 184 204Q174 203 167 205Q165 200 169 196Z",
    across(g, 166, 184, ink.tan, ink.wood),
  );
  oval(g, 160, 198, 6, 3.8, 0.2, ink.white);
  beadyEye(g, 160.5, 198, 2.4);
  // Four plumes fan out from one point on the head. Their tips are at y = 169, 167, 167 and 169, a
  // shallow arch.
  for (const i of upTo(4)) {
    const x = 141 + 8 * i;
    const y = 166 + 2 * Math.abs(i - 1.5);
    rod(g, [154, 189, x, y], ink.paleBlue, 1.1);
    disc(g, x, y, 3.2, ink.azure);
    stroke(g, ink.ice, 0.8);
  }
}

export function cranes(g: Pen): void {
  backdrop(g, 360, lighter(ink.lemon, 0.45), ink.apricot, ink.coral);
  glow(g, 150, 210, 200, ink.coral, 0.8);
  disc(g, 150, 210, 110, lin(g, 110, 100, 190, 320, even(ink.coral, ink.red, ink.crimson)));
  hill(g, 340, ink.wine, 10, 50, 1.5);
  hill(g, 370, darker(ink.plum, 0.55), 8, 36, 4);
  const dark = darker(ink.plum, 0.65);
  const wing =
    "M9 -1C12 -12 8 -20 1 -26L-13 -41L-9 -32L-18 -38L-13 -29L-21 -33L-15 -25L-21 -26L-14 -19C-14 -12 -11 -6 -8 0Z";
  [
    [66, 78, 1],
    [170, 52, 0.8],
    [236, 106, 0.9],
    [150, 168, 1.3],
    [54, 214, 0.9],
    [226, 226, 1.1],
    [124, 284, 1],
  ].forEach(([x, y, scale], i) => {
    at(g, x, y, scale, -0.16, () => {
      shape(
        g,
        "M-21 0C-10 -6 4 -7 13 -3C20 -2 26 -4 32 -6C35 -8 39 -7 40 -5L51 -3.4L39 -2.4C32 -2 24 2 14 3C6 8 -8 7 -21 2Z",
        dark,
      );
      line(g, "M-12 3L-28 6L-44 6l-3 -1M-12 4L-27 8.6L-42 11l-3 1", dark, 1.1);
      // Birds 0, 3 and 6 use the wing as its path gives it, reaching up from the back; the other
      // four pass it through a negative scale and a half turn, at 0.92 of its size.
      if (i % 3 === 0) shape(g, wing, dark);
      else at(g, 0, 0, -0.92, PI, () => shape(g, wing, dark));
    });
  });
}

export function parrot(g: Pen): void {
  wash(g, radial(g, 130, 170, 280, ink.primrose, ink.lemon, ink.amber));
  // The leaves start outside the picture and reach in, so their stems are not seen.
  for (const [x, y, turn] of [
    [-20, -4, 0.75],
    [316, -10, 2.3],
    [-24, 400, -0.6],
    [322, 410, -2.45],
    [336, 150, 2.55],
  ]) {
    // Lower leaves get more teal: the share is 0.04 at y = -10 and 0.42 at y = 410. The added 0.05
    // keeps it above 0 for the leaves that start over the top edge.
    leaf(g, x, y, 140, 26, turn, mix(ink.green, ink.teal, y / 1100 + 0.05));
  }
  // The longest feather comes last and its angle lies between the other two, so it covers the
  // middle of both.
  for (const [len, turn, col] of [
    [128, 1.12, ink.cobalt],
    [132, 1.42, ink.azure],
    [152, 1.27, ink.blue],
  ] as const) {
    leaf(g, 166, 244, len, 11, turn, col);
  }
  // The branch goes between the tail and the body: the tail hangs behind it, while the feet,
  // painted last, grip it from the front.
  bough(g, "M-10 304C70 286 190 296 310 278", 20, ink.brown);
  parrotBody(g);
  parrotWing(g);
  parrotHead(g);
  parrotFeet(g);
}

function parrotBody(g: Pen): void {
  const body = "M112 130C96 176 102 232 134 264Q160 286 184 270C200 226 196 166 166 122Z";
  // The legs go first, so the body hides their upper ends.
  line(g, "M136 260L133 284M160 268L158 283", ink.grey, 6);
  marked(g, body, barrel(g, 100, 200, mix(ink.grass, ink.green, 0.4)), () =>
    plumage(g, 96, 140, 100, 140, 12, alpha(ink.forest, 0.45)),
  );
}

function parrotWing(g: Pen): void {
  // These flight feathers stick out below the wing. The wing's outline is painted over their
  // roots.
  for (const i of upTo(4)) {
    leaf(g, 152 + 10 * i, 204 - 4 * i, 74 + 5 * i, 8, 1.1 + 0.07 * i, darker(ink.forest, 0.06 * i));
  }
  const outline =
    "M150 148C176 134 202 170 202 226Q196 238 188 232Q182 244 172 237Q162 244 154 234C134 206 128 164 150 148Z";
  marked(g, outline, across(g, 136, 204, ink.forest, ink.fir), () => {
    line(g, "M134 198Q168 208 202 178", ink.hotPink, 12);
    line(g, "M138 213Q172 223 206 193", ink.lemon, 11);
    // The plumage comes after the coloured bands, so its lines run across them and they look
    // feathered too.
    plumage(g, 130, 152, 76, 90, 11, shadow(0.25));
  });
}

function parrotHead(g: Pen): void {
  // The jagged lower edge stands for neck feathers. It lies over the body and the wing, so the
  // head has to be painted after both.
  const head =
    "M102 98C106 66 150 60 166 90C172 104 172 122 176 138L165 135L162 147L152 141L146 154L137 145L128 157L121 146L108 154C110 134 100 120 102 98Z";
  marked(g, head, rounded(g, 138, 108, 46, ink.red), () =>
    plumage(g, 132, 84, 44, 66, 9, alpha(ink.maroon, 0.3)),
  );
  // The lower half of the beak, which the upper half then partly covers.
  shape(g, "M112 112Q116 130 102 132Q92 130 90 116Z", ink.black);
  shape(
    g,
    "M106 88C84 84 70 104 78 128Q80 135 84 138C84 124 94 116 113 115Q115 98 106 88Z",
    rounded(g, 94, 106, 24, lighter(ink.charcoal, 0.12), 0.5),
  );
  oval(g, 127, 99, 11, 12, 0, ink.white);
  beadyEye(g, 126, 99, 5.4);
}

function parrotFeet(g: Pen): void {
  for (const x of [133, 158]) {
    // Three toes from one point, drawn twice: the line of 3 over that of 5 leaves a dark edge of 1
    // on either side.
    const toes = `M${x} 282q-8 3 -7 14M${x} 282v16M${x} 282q8 3 7 13`;
    line(g, toes, ink.slate, 5);
    line(g, toes, ink.silver, 3);
  }
}

/** A branch along a path, lit from above. */
function bough(g: Pen, course: string, width: number, col: string): void {
  // The dark line is the underside. The lighter one is narrower and moved up: at a width of 20 it
  // covers -9.2 to 4.4 of the range -10 to 10, which leaves 0.8 dark above and 5.6 below.
  line(g, course, darker(col), width);
  at(g, 0, -0.12 * width, 1, 0, () => line(g, course, col, 0.68 * width));
  // The dashes set in the loop would otherwise stay on the context and break up later lines.
  g.save();
  for (const i of upTo(4)) {
    // Light and dark streaks take turns across the bark, at -6.8, -2.8, 1.2 and 5.2 for a width of
    // 20. Each has a longer dash than the last, so their gaps do not line up.
    g.setLineDash([22 + 9 * i, 17]);
    at(g, 0, (0.2 * i - 0.34) * width, 1, 0, () =>
      line(g, course, i % 2 ? shadow(0.3) : light(0.2), 1),
    );
  }
  g.restore();
}

export function owl(g: Pen): void {
  backdrop(g, 400, ink.midnight, ink.navy, mix(ink.cobalt, ink.steel, 0.4));
  fullMoon(g);
  starfield(g, seq(77), 50, 400, ink.ice);
  // The tail feathers spread evenly about 1.57, straight down, and the middle one comes last, on
  // top. They are painted before the branch, so the tail passes behind it.
  for (const turn of [1.3, 1.84, 1.57]) leaf(g, 150, 280, 62, 11, turn, ink.brown);
  bough(g, "M226 298Q246 280 254 256", 6, ink.bark);
  leaf(g, 253, 259, 38, 10, -0.9, ink.green);
  bough(g, "M-10 316C80 296 200 308 310 290", 20, ink.bark);
  owlBody(g);
  owlFace(g);
}

function fullMoon(g: Pen): void {
  glow(g, 150, 150, 220, ink.paleBlue, 0.6);
  disc(g, 150, 150, 100, rounded(g, 150, 150, 110, ink.ivory, 0.14));
  // Every spot lies within the moon's radius of 100, which nothing enforces here. The one at 224,
  // 150 reaches 74 + 15 = 89 from the centre.
  for (const [x, y, r] of [
    [96, 100, 15],
    [204, 96, 11],
    [224, 150, 15],
    [72, 156, 9],
    [160, 72, 8],
  ]) {
    disc(g, x, y, r, alpha(ink.tan, 0.16));
  }
}

function owlBody(g: Pen): void {
  const body =
    "M150 298C108 298 96 256 102 204C94 180 98 158 106 146Q98 128 98 112Q116 120 128 132Q150 126 172 132Q184 120 202 112Q202 128 194 146C202 158 206 180 198 204C204 256 192 298 150 298Z";
  marked(g, body, rounded(g, 150, 200, 96, mix(ink.wood, ink.brown, 0.4)), () => {
    plumage(g, 100, 128, 100, 84, 8, alpha(ink.bark, 0.35));
    oval(g, 150, 254, 35, 46, 0, down(g, 208, 300, ink.cream, ink.sand));
  });
  for (const i of upTo(12)) {
    // Four rows of three marks, each 12 wide: i = 7 is column 1 of row 2, at 144, 258. They are
    // not clipped, so they have to fit on the pale breast by themselves.
    line(g, `M${129 + 15 * (i % 3)} ${228 + 15 * Math.floor(i / 3)}q6 9 12 0`, ink.wood, 1.8);
  }
  twice(g, 150, () => {
    const outline = "M46 200C64 222 62 266 38 296C26 266 26 222 46 200Z";
    marked(g, outline, across(g, 28, 60, ink.brown, ink.bark), () =>
      plumage(g, 26, 208, 36, 84, 10, alpha(ink.tan, 0.6)),
    );
    // The radius of 26 is more than the distance of 22 from the axis, so the two face discs meet
    // in the middle. Their centres land on 128 and 172, where owlFace puts the eyes; move them
    // together.
    disc(g, 22, 172, 26, radial(g, 22, 172, 26, ink.cream, ink.cream, ink.tan));
    around(g, 22, 172, 24, 0, () => rod(g, [19, 0, 25, 0], alpha(ink.wood, 0.6), 0.7));
    line(g, "M1 164Q12 142 34 142Q44 136 49 120", ink.bark, 3.4);
    line(g, "M16 293q-7 3 -6 13M16 293v15M16 293q7 3 6 12", ink.amber, 4);
  });
}

function owlFace(g: Pen): void {
  for (const x of [128, 172]) {
    // The eyes are drawn in place and not mirrored by twice, so both get the same shading.
    disc(g, x, 172, 17, ink.white);
    ball(g, x, 172, 13, ink.amber, 0.3);
    beadyEye(g, x, 172, 8);
  }
  shape(
    g,
    "M150 178Q161 184 150 206Q139 184 150 178Z",
    across(g, 144, 156, ink.yellow, ink.orange),
  );
}

export function hoopoe(g: Pen): void {
  const buff = mix(ink.apricot, ink.terracotta, 0.5);
  backdrop(g, 280, ink.skyBlue, ink.ice, ink.peach);
  hill(g, 270, ink.straw, 10, 70, 0.4);
  hill(g, 320, mix(ink.sand, ink.ochre, 0.5), 8, 50, 2.1);
  swell(g, 330, 400, 24, light(0.2), 1);
  // From here on the order matters: the legs stand on the rock, and the body then hides the roots
  // of the legs, the tail and the crest.
  rock(g);
  hoopoeLegsAndTail(g);
  hoopoeCrest(g, buff);
  hoopoeBody(g, buff);
  desertFlowers(g);
}

function rock(g: Pen): void {
  footing(g, 168, 354, 112, 14);
  const outline = "M70 350Q74 310 98 288Q150 270 204 284Q234 308 242 350Q160 364 70 350Z";
  marked(
    g,
    outline,
    across(g, 70, 242, mix(ink.stone, ink.wood, 0.3), mix(ink.grey, ink.bark, 0.6)),
    () => {
      // The lit top starts above the rock's edge and is trimmed by the outline. The dark sides
      // share its lower corners, so the faces join without gaps.
      shape(g, "M84 296L100 270H210L218 298L180 310L128 308Z", lighter(ink.stone, 0.3));
      shape(g, "M128 308L116 360H140ZM180 310L218 298L244 356L194 360Z", shadow(0.16));
    },
  );
}

function hoopoeLegsAndTail(g: Pen): void {
  line(
    g,
    "M148 240L152 266L144 290m-12 2l12 -2l8 2M166 240L172 266L166 292m-12 3l12 -3l9 1",
    ink.brown,
    3.2,
  );
  const outline = "M198 212L276 244Q276 256 268 263L190 236Z";
  marked(g, outline, ink.black, () => line(g, "M204 224L272 250M202 231L268 257", ink.slate, 0.8));
}

function hoopoeCrest(g: Pen, buff: string): void {
  for (const i of upTo(6)) {
    // Six feathers fan out from one point on the head, from -2.2 to -0.3 in steps of 0.38.
    at(g, 116, 138, 1, -2.2 + 0.38 * i, () => {
      const outline = "M0 -3L52 -8Q68 -6 70 0Q68 6 52 8L0 3Z";
      marked(g, outline, across(g, 10, 56, darker(buff, 0.12), lighter(buff, 0.15)), () => {
        // The ivory starts at 52 and the black covers it from 56 on, which leaves a pale band of 4
        // before the tip. Both boxes go past the tip at 70, where the outline cuts them off.
        box(g, 52, -9, 20, 18, ink.ivory);
        box(g, 56, -9, 20, 18, ink.black);
        rod(g, [0, 0, 52, 0], alpha(ink.rust, 0.5), 0.7);
      });
    });
  }
}

function hoopoeBody(g: Pen, buff: string): void {
  // The bill goes first, as the body covers the end where it joins the head.
  shape(g, "M96 139Q58 142 30 172Q62 150 97 149Z", ink.charcoal);
  const body =
    "M93 142C94 120 126 116 134 140C138 160 148 172 170 182C194 192 208 210 214 230C184 256 132 256 114 214C106 196 108 176 104 162Q94 156 93 142Z";
  marked(g, body, lin(g, 110, 130, 160, 256, even(buff, lighter(buff, 0.12), ink.apricot)), () =>
    plumage(g, 100, 166, 70, 84, 8, alpha(ink.rust, 0.2)),
  );
  const outline = "M140 190C160 172 206 192 232 236C196 244 134 232 140 190Z";
  marked(g, outline, ink.black, () => {
    for (const i of upTo(6)) {
      // Stripes start 13 apart, white and black in turn. The wing itself is black, so what shows
      // is the white ones, from x = 160, 186 and 212.
      line(g, `M${160 + 13 * i} 170q4 34 -20 70`, i % 2 ? ink.black : ink.white, 11);
    }
    line(g, "M146 196Q190 204 228 234M148 208Q180 224 222 236", alpha(ink.grey, 0.5), 0.8);
  });
  beadyEye(g, 109, 138, 3.8);
}

function desertFlowers(g: Pen): void {
  for (const [x, y, col] of [
    [28, 338, ink.coral],
    [56, 362, ink.violet],
    [250, 362, ink.orange],
    [278, 336, ink.coral],
  ] as const) {
    line(g, `M${x} ${y}q4 14 0 30`, ink.moss, 2);
    leaf(g, x + 1, y + 26, 15, 3, -0.7, ink.green);
    // The petals come after the stem and before the centre, so the disc hides the point where they
    // meet.
    around(g, x, y, 5, UP, () => petal(g, 0, 0, 12, 4, 0, col));
    disc(g, x, y, 2.6, ink.primrose);
  }
}
