/*
 * Turns a roadside prop into a shadow and a figure on the canvas. drawThing projects the prop's
 * position, skips it when it lies too far to the side, and then moves and scales the pen so that a
 * painter can work in metres at that distance. The prop's kind selects the painter; houses take a
 * separate path because one prop can yield two of them. Painters may shift the pen without undoing
 * it, since drawThing saves and restores its state around them. Within a painter, later fills
 * cover earlier ones.
 */
import { fillOval, fillRounded, type Pen, TURN } from "../../game-kit/boards/shapes";
import { drawAnimal } from "./animals";
import { type Camera, scaleAt, screenX, screenY, VIEW } from "./camera";
import { lit, type Palette, SNOW } from "./colors";
import { fillBox, fillOvals, fillShape } from "./fills";
import type { Prop, PropKind } from "./roadside";

/*
 * The things beside the road. Each is drawn in metres from its foot, with y pointing down, and in
 * colours that suit the light.
 */

type Painter = (pen: Pen, colors: Palette, thing: Prop) => void;

/** Things with a broad foot are drawn this far below the centre of their shadow, in metres. */
const SUNK = 0.12;
const MARGIN = 40; // pixels outside the view, where things can still be partly visible

const isSnowy = (colors: Palette): boolean => colors.scene === "snowy";

const tree: Painter = (pen, colors, { biome, v }) => {
  const isForest = biome === "forest";
  const leaves = lit(colors, isForest ? "#3E7A3A" : "#4E9A45");
  fillBox(pen, lit(colors, "#7A5634"), -0.18, -2.2, 0.36, 2.2);
  fillOvals(pen, leaves, [0, -3.3, 1.15, 1.2], [-0.8, -2.7, 0.75, 0.8], [0.8, -2.8, 0.75, 0.85]);
  const light = lit(colors, isForest ? "#4C8C45" : "#62AD55");
  fillOval(pen, light, -0.4, -3.6, 0.62, 0.55);
  if (v > 0.5) fillOval(pen, light, 0.65, -2.95, 0.4, 0.36);
  if (isSnowy(colors)) fillOval(pen, SNOW, -0.05, -4.1, 0.85, 0.42);
};

const pine: Painter = (pen, colors, { v }) => {
  const high = 5 + 2 * v;
  fillBox(pen, lit(colors, "#6B4A2E"), -0.15, -1.1, 0.3, 1.1);
  // Tiers run from the lowest up, each covering the tip of the one below. With v = 0.5, high is 6:
  // the feet are at -1, -2.44 and -3.88, the tips at -3.52, -4.96 and -6.4.
  [1.5, 1.15, 0.8].forEach((half, i) => {
    const foot = -1 - 0.24 * high * i;
    const tip = foot - 0.42 * high;
    fillShape(pen, lit(colors, i % 2 ? "#2F6B3C" : "#285F35"), -half, foot, 0, tip, half, foot);
    fillShape(pen, "rgba(255,255,255,.07)", -half, foot, 0, tip, -0.25 * half, foot);
    if (!isSnowy(colors)) return;
    const cap = i < 2 ? 0.7 : 0.5; // the tier above hides most of it
    // Snow reaches down this share of the tier: with high = 6, the lowest ends at -3.52 + 0.7 *
    // 2.52, about -1.76.
    const low = tip + cap * (foot - tip);
    // narrower than the green, which sets it off from white ground
    const wide = (i < 2 ? 0.7 : 1) * cap * half;
    // These points lead back from right to left along the lower edge, with two notches and a tooth
    // between them, so the snow ends in a ragged line.
    const fringe = [0.45 * wide, low - 0.28, 0, low, -0.5 * wide, low - 0.32];
    fillShape(pen, SNOW, -wide, low, 0, tip, wide, low, ...fringe);
  });
};

const bush: Painter = (pen, colors, { biome }) => {
  const isDesert = biome === "desert";
  // This shift stays in force for the rest of the painter; the restore in drawThing ends it.
  pen.translate(0, SUNK);
  fillOvals(
    pen,
    lit(colors, isDesert ? "#9C9A5C" : "#5C9A4A"),
    [0, -0.6, 0.7, 0.58],
    [-0.65, -0.4, 0.55, 0.42],
    [0.65, -0.42, 0.55, 0.44],
  );
  fillOval(pen, lit(colors, isDesert ? "#B3B070" : "#70AE5C"), -0.25, -0.8, 0.38, 0.24);
  if (isSnowy(colors)) fillOval(pen, SNOW, 0, -1.02, 0.5, 0.17);
};

const rock: Painter = (pen, colors, { biome }) => {
  const stone = lit(colors, biome === "desert" ? "#B98A5E" : "#8D8A86");
  pen.translate(0, SUNK);
  fillShape(pen, stone, -1.1, 0, -0.85, -0.75, -0.1, -1.2, 0.8, -0.85, 1.1, 0);
  fillShape(pen, "rgba(0,0,0,.13)", 0.15, -0.75, 0.8, -0.85, 1.1, 0, 0.35, 0);
  // One white facet serves two purposes: nearly opaque it is snow, faint it is a highlight.
  pen.globalAlpha = isSnowy(colors) ? 0.9 : 0.18;
  fillShape(pen, "#FFFFFF", -0.85, -0.75, -0.1, -1.2, 0.15, -0.75, -0.35, -0.45);
  pen.globalAlpha = 1;
};

const cactus: Painter = (pen, colors) => {
  const green = lit(colors, "#4E8A4A");
  fillRounded(pen, green, -0.22, -2.8, 0.44, 2.8, 0.22);
  fillRounded(pen, green, -0.95, -2.1, 0.36, 1.2, 0.18);
  // Joins the left arm to the trunk: it overlaps both and ends level with the arm's bottom, at
  // -0.9.
  fillBox(pen, green, -0.77, -1.26, 0.6, 0.36);
  fillRounded(pen, green, 0.6, -2.4, 0.36, 1.3, 0.18);
  fillBox(pen, green, 0.1, -1.46, 0.7, 0.36);
  pen.fillStyle = "rgba(255,255,255,.16)";
  pen.fillRect(-0.1, -2.6, 0.06, 2.5);
  if (isSnowy(colors)) fillOval(pen, SNOW, 0, -2.72, 0.24, 0.12);
};

/** Draws a house. `isSecond` means the one behind another house. */
function house(pen: Pen, colors: Palette, { biome }: Prop, isSecond: boolean): void {
  const isDesert = biome === "desert";
  const wide = 3.6;
  // The roof comes before the walls, which hide its lower edge. The desert dome is a half circle
  // centred on the top of the walls.
  if (isDesert) {
    pen.fillStyle = lit(colors, "#C9A574");
    pen.beginPath();
    pen.arc(0, -2.4, 0.3 * wide, Math.PI, TURN);
    pen.fill();
    if (isSnowy(colors)) fillOval(pen, SNOW, 0, -3.36, 0.5, 0.13);
  } else {
    const tiles = lit(colors, isSecond ? "#B24C3A" : "#C4553F");
    const half = 0.6 * wide;
    // The chimney precedes the tiles so that they cover its foot.
    fillBox(pen, lit(colors, "#8A6A58"), 0.75, -3.8, 0.45, 1.2);
    fillShape(pen, tiles, -half, -2.4, 0, -3.9, half, -2.4);
    // The roof's own triangle, raised by 0.15 m, which leaves a strip of tiles visible at the
    // eaves.
    if (isSnowy(colors)) fillShape(pen, SNOW, -half, -2.55, 0, -4.05, half, -2.55);
  }
  fillBox(pen, lit(colors, isDesert ? "#D9B98A" : "#F1E3C8"), -wide / 2, -2.4, wide, 2.4);
  fillBox(pen, "rgba(0,0,0,.12)", -wide / 2, -2.4, wide, 0.16);
  fillBox(pen, lit(colors, "#7A5634"), 0.5, -1.5, 0.7, 1.5);
  // Unlike the walls, the window skips lit, so its yellow keeps full strength in the dark.
  fillBox(pen, colors.isDark ? "#FFD27A" : "#5A6B80", -1.15, -1.7, 0.95, 0.8);
  fillBox(pen, lit(colors, "#F7EFDD"), -0.71, -1.7, 0.07, 0.8);
}

const sign: Painter = (pen, colors, { v }) => {
  fillBox(pen, lit(colors, "#8C8A92"), -0.06, -2.2, 0.12, 2.2);
  // The prop's own v chooses between a green board and a warning triangle, so a sign looks the
  // same in each frame.
  if (v < 0.5) {
    fillRounded(pen, lit(colors, "#2E7D4F"), -0.85, -2.9, 1.7, 0.9, 0.12);
    fillBox(pen, lit(colors, "#FFFFFF"), -0.6, -2.62, 1.2, 0.1);
    fillBox(pen, lit(colors, "#FFFFFF"), -0.6, -2.38, 0.7, 0.1);
  } else {
    fillShape(pen, lit(colors, "#2B2930"), -0.8, -1.8, 0, -3.15, 0.8, -1.8);
    fillShape(pen, lit(colors, "#F2C230"), -0.55, -1.94, 0, -2.86, 0.55, -1.94);
    fillBox(pen, lit(colors, "#2B2930"), -0.05, -2.5, 0.1, 0.32);
  }
};

const pole: Painter = (pen, colors) => {
  const wood = lit(colors, "#7A5A3A");
  fillBox(pen, wood, -0.1, -7, 0.2, 7);
  fillBox(pen, wood, -0.8, -6.5, 1.6, 0.16);
  pen.fillStyle = lit(colors, "#DDE3E6");
  for (const x of [-0.72, 0.58]) pen.fillRect(x, -6.74, 0.14, 0.24);
};

/**
 * Leaving out "house" lets the compiler demand a painter for each other kind, while house keeps
 * its extra parameter.
 */
const PAINTERS: Record<Exclude<PropKind, "house">, Painter> = {
  tree,
  pine,
  bush,
  rock,
  cactus,
  sign,
  pole,
  animal: drawAnimal,
};

/**
 * Half the shadow's width in metres; kinds not listed here get 0.8.
 */
const SHADOWS: Partial<Record<PropKind, number>> = { house: 2.6, tree: 1.3, pine: 1.3 };

/** Draws a thing at its place, `a` metres ahead. */
export function drawThing(pen: Pen, colors: Palette, camera: Camera, thing: Prop, a: number): void {
  const { kind, X, side, v } = thing;
  const x = screenX(camera, X, a);
  // Only the centre is tested, so a wide thing close to the camera can vanish while its edge is
  // still in view. A second house goes together with its first.
  if (x < -MARGIN || x > VIEW.width + MARGIN) return;
  const radius = SHADOWS[kind] ?? 0.8;
  const scale = scaleAt(a);
  fillOval(pen, colors.shadow, x, screenY(a), radius * scale, 0.22 * scale);
  // The scale is worked out again for the given distance, as the second house stands farther away.
  // Translating must come before scaling, or the screen position would be scaled too.
  const at = (X: number, a: number, paint: () => void) => {
    const scale = scaleAt(a);
    pen.save();
    pen.translate(screenX(camera, X, a), screenY(a));
    pen.scale(scale, scale);
    paint();
    pen.restore();
  };
  if (kind !== "house") {
    at(X, a, () => PAINTERS[kind](pen, colors, thing));
    return;
  }
  // The house behind is painted first so that the nearer one can cover it. With X = 8, side = 1
  // and a = 50, it stands at 12.6, 53 m ahead. Both share the one shadow above.
  if (v > 0.55) at(X + 4.6 * side, a + 3, () => house(pen, colors, thing, true));
  at(X, a, () => house(pen, colors, thing, false));
}
