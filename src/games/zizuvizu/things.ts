import { fillOval, fillRounded, type Pen, TURN } from "../../game-kit/boards/shapes";
import { drawAnimal } from "./animals";
import { type Camera, scaleAt, screenX, screenY, VIEW } from "./camera";
import { lit, type Palette, SNOW } from "./colors";
import { fillBox, fillOvals, fillShape } from "./fills";
import type { Prop, PropKind } from "./roadside";

/*
 * What stands beside the road. Each thing is drawn in metres from its foot, with y downward, and in
 * the colours of its light.
 */

type Painter = (pen: Pen, P: Palette, thing: Prop) => void;

/** What is broad at its foot stands a little in front of its shadow's middle. */
const SUNK = 0.12;
const MARGIN = 40; // pixels beside the view within which a thing may still reach into it

const isSnowy = (P: Palette): boolean => P.scene === "snowy";

const tree: Painter = (pen, P, { biome, v }) => {
  const isForest = biome === "forest";
  const leaves = lit(P, isForest ? "#3E7A3A" : "#4E9A45");
  fillBox(pen, lit(P, "#7A5634"), -0.18, -2.2, 0.36, 2.2);
  fillOvals(pen, leaves, [0, -3.3, 1.15, 1.2], [-0.8, -2.7, 0.75, 0.8], [0.8, -2.8, 0.75, 0.85]);
  const light = lit(P, isForest ? "#4C8C45" : "#62AD55");
  fillOval(pen, light, -0.4, -3.6, 0.62, 0.55);
  if (v > 0.5) fillOval(pen, light, 0.65, -2.95, 0.4, 0.36);
  if (isSnowy(P)) fillOval(pen, SNOW, -0.05, -4.1, 0.85, 0.42);
};

const pine: Painter = (pen, P, { v }) => {
  const high = 5 + 2 * v;
  fillBox(pen, lit(P, "#6B4A2E"), -0.15, -1.1, 0.3, 1.1);
  [1.5, 1.15, 0.8].forEach((half, i) => {
    const foot = -1 - 0.24 * high * i;
    const tip = foot - 0.42 * high;
    fillShape(pen, lit(P, i % 2 ? "#2F6B3C" : "#285F35"), -half, foot, 0, tip, half, foot);
    fillShape(pen, "rgba(255,255,255,.07)", -half, foot, 0, tip, -0.25 * half, foot);
    if (!isSnowy(P)) return;
    const cap = i < 2 ? 0.7 : 0.5; // the tier above hides most of it
    const low = tip + cap * (foot - tip);
    const wide = (i < 2 ? 0.7 : 1) * cap * half; // within the green, which tells it from white ground
    const fringe = [0.45 * wide, low - 0.28, 0, low, -0.5 * wide, low - 0.32];
    fillShape(pen, SNOW, -wide, low, 0, tip, wide, low, ...fringe);
  });
};

const bush: Painter = (pen, P, { biome }) => {
  const isDesert = biome === "desert";
  pen.translate(0, SUNK);
  fillOvals(
    pen,
    lit(P, isDesert ? "#9C9A5C" : "#5C9A4A"),
    [0, -0.6, 0.7, 0.58],
    [-0.65, -0.4, 0.55, 0.42],
    [0.65, -0.42, 0.55, 0.44],
  );
  fillOval(pen, lit(P, isDesert ? "#B3B070" : "#70AE5C"), -0.25, -0.8, 0.38, 0.24);
  if (isSnowy(P)) fillOval(pen, SNOW, 0, -1.02, 0.5, 0.17);
};

const rock: Painter = (pen, P, { biome }) => {
  const stone = lit(P, biome === "desert" ? "#B98A5E" : "#8D8A86");
  pen.translate(0, SUNK);
  fillShape(pen, stone, -1.1, 0, -0.85, -0.75, -0.1, -1.2, 0.8, -0.85, 1.1, 0);
  fillShape(pen, "rgba(0,0,0,.13)", 0.15, -0.75, 0.8, -0.85, 1.1, 0, 0.35, 0);
  pen.globalAlpha = isSnowy(P) ? 0.9 : 0.18;
  fillShape(pen, "#FFFFFF", -0.85, -0.75, -0.1, -1.2, 0.15, -0.75, -0.35, -0.45);
  pen.globalAlpha = 1;
};

const cactus: Painter = (pen, P) => {
  const green = lit(P, "#4E8A4A");
  fillRounded(pen, green, -0.22, -2.8, 0.44, 2.8, 0.22);
  fillRounded(pen, green, -0.95, -2.1, 0.36, 1.2, 0.18);
  fillBox(pen, green, -0.77, -1.26, 0.6, 0.36);
  fillRounded(pen, green, 0.6, -2.4, 0.36, 1.3, 0.18);
  fillBox(pen, green, 0.1, -1.46, 0.7, 0.36);
  pen.fillStyle = "rgba(255,255,255,.16)";
  pen.fillRect(-0.1, -2.6, 0.06, 2.5);
  if (isSnowy(P)) fillOval(pen, SNOW, 0, -2.72, 0.24, 0.12);
};

/** A house, and behind it maybe another one. */
function house(pen: Pen, P: Palette, { biome }: Prop, isSecond: boolean): void {
  const isDesert = biome === "desert";
  const wide = 3.6;
  if (isDesert) {
    pen.fillStyle = lit(P, "#C9A574");
    pen.beginPath();
    pen.arc(0, -2.4, 0.3 * wide, Math.PI, TURN);
    pen.fill();
    if (isSnowy(P)) fillOval(pen, SNOW, 0, -3.36, 0.5, 0.13);
  } else {
    const tiles = lit(P, isSecond ? "#B24C3A" : "#C4553F");
    const half = 0.6 * wide;
    fillBox(pen, lit(P, "#8A6A58"), 0.75, -3.8, 0.45, 1.2);
    fillShape(pen, tiles, -half, -2.4, 0, -3.9, half, -2.4);
    if (isSnowy(P)) fillShape(pen, SNOW, -half, -2.55, 0, -4.05, half, -2.55);
  }
  fillBox(pen, lit(P, isDesert ? "#D9B98A" : "#F1E3C8"), -wide / 2, -2.4, wide, 2.4);
  fillBox(pen, "rgba(0,0,0,.12)", -wide / 2, -2.4, wide, 0.16);
  fillBox(pen, lit(P, "#7A5634"), 0.5, -1.5, 0.7, 1.5);
  fillBox(pen, P.isDark ? "#FFD27A" : "#5A6B80", -1.15, -1.7, 0.95, 0.8);
  fillBox(pen, lit(P, "#F7EFDD"), -0.71, -1.7, 0.07, 0.8);
}

const sign: Painter = (pen, P, { v }) => {
  fillBox(pen, lit(P, "#8C8A92"), -0.06, -2.2, 0.12, 2.2);
  if (v < 0.5) {
    fillRounded(pen, lit(P, "#2E7D4F"), -0.85, -2.9, 1.7, 0.9, 0.12);
    fillBox(pen, lit(P, "#FFFFFF"), -0.6, -2.62, 1.2, 0.1);
    fillBox(pen, lit(P, "#FFFFFF"), -0.6, -2.38, 0.7, 0.1);
  } else {
    fillShape(pen, lit(P, "#2B2930"), -0.8, -1.8, 0, -3.15, 0.8, -1.8);
    fillShape(pen, lit(P, "#F2C230"), -0.55, -1.94, 0, -2.86, 0.55, -1.94);
    fillBox(pen, lit(P, "#2B2930"), -0.05, -2.5, 0.1, 0.32);
  }
};

const pole: Painter = (pen, P) => {
  const wood = lit(P, "#7A5A3A");
  fillBox(pen, wood, -0.1, -7, 0.2, 7);
  fillBox(pen, wood, -0.8, -6.5, 1.6, 0.16);
  pen.fillStyle = lit(P, "#DDE3E6");
  for (const x of [-0.72, 0.58]) pen.fillRect(x, -6.74, 0.14, 0.24);
};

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

const SHADOWS: Partial<Record<PropKind, number>> = { house: 2.6, tree: 1.3, pine: 1.3 };

/** Draws a thing at its place, `a` metres ahead. */
export function drawThing(pen: Pen, P: Palette, camera: Camera, thing: Prop, a: number): void {
  const { kind, X, side, v } = thing;
  const x = screenX(camera, X, a);
  if (x < -MARGIN || x > VIEW.width + MARGIN) return;
  const radius = SHADOWS[kind] ?? 0.8;
  const scale = scaleAt(a);
  fillOval(pen, P.shadow, x, screenY(a), radius * scale, 0.22 * scale);
  const at = (X: number, a: number, paint: () => void) => {
    const scale = scaleAt(a);
    pen.save();
    pen.translate(screenX(camera, X, a), screenY(a));
    pen.scale(scale, scale);
    paint();
    pen.restore();
  };
  if (kind !== "house") {
    at(X, a, () => PAINTERS[kind](pen, P, thing));
    return;
  }
  if (v > 0.55) at(X + 4.6 * side, a + 3, () => house(pen, P, thing, true));
  at(X, a, () => house(pen, P, thing, false));
}
