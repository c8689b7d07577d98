/*
 * Draws the ground, towers and enemies of a battle on a canvas. Spots arrive in cells and are
 * multiplied by CELL here, whereas a tower is drawn around the origin, so its caller has to move
 * the pen first. `readColors` collects the page's colours in one object, which the painters take
 * as an argument.
 */
import { colorReader } from "../../game-kit/boards/page-colors";
import { beginLine, fillOval, type Pen, strokeRing, through } from "../../game-kit/boards/shapes";
import type { Enemy, Tower } from "./battle";
import { ICON, MARK_WIDTH } from "./emblems";
import { GH, GW, type Spot } from "./path";
import { TOWERS } from "./towers";
import { TYPES } from "./waves";

/** The side of a cell in drawing units: about its size in pixels on a phone. */
export const CELL = 32;

/**
 * A property that reads as empty gives way to the fixed colour beside it. The result is a plain
 * copy, so it has to be read again after a change of theme.
 */
export function readColors() {
  const read = colorReader();
  return {
    grass: read("--td-grass") || "#F3EADC",
    grass2: read("--td-grass2") || "#EDE2D0",
    path: read("--td-path") || "#D8B87E",
    dim: read("--c-text-faint") || "#A99C8C",
    bad: read("--c-bad") || "#C8574B",
    good: read("--c-good") || "#5C9A6B",
    gold: read("--c-gold") || "#D9A441",
  };
}

export type Colors = ReturnType<typeof readColors>;

/** Paints the ground, the path through the given cell centres, the gate and the keep. */
export function paintGround(pen: Pen, colors: Colors, path: Spot[]): void {
  pen.fillStyle = colors.grass;
  pen.fillRect(0, 0, GW * CELL, GH * CELL);
  pen.fillStyle = colors.grass2;
  for (let r = 0; r < GH; r++) {
    // Odd rows start one column later, which makes the pattern chequered.
    for (let c = r % 2; c < GW; c += 2) pen.fillRect(c * CELL, r * CELL, CELL, CELL);
  }
  beginLine(pen, colors.path, 0.8 * CELL);
  for (const { x, y } of path) pen.lineTo(x * CELL, y * CELL);
  pen.stroke();
  pen.globalAlpha = 0.5;
  fillOval(pen, colors.dim, path[0].x * CELL, path[0].y * CELL, 0.28 * CELL);
  // Back to full opacity, or the keep would be half transparent too.
  pen.globalAlpha = 1;
  drawKeep(pen, colors, path[path.length - 1]);
}

function drawKeep(pen: Pen, colors: Colors, { x, y }: Spot): void {
  const size = 0.42 * CELL;
  pen.save();
  // From here on, one unit is 0.42 of a cell and 0, 0 is the centre of the cell.
  pen.transform(size, 0, 0, size, x * CELL, y * CELL);
  pen.fillStyle = "#8A6A4F";
  pen.fillRect(-1, -0.7, 2, 1.5);
  pen.fillStyle = "#A98263";
  // Four battlements, each 0.35 wide. The last runs from 0.65 to 1 and so ends flush with the
  // wall.
  for (let i = 0; i < 4; i++) pen.fillRect(-1 + 0.55 * i, -1.05, 0.35, 0.4);
  pen.fillStyle = "#54402F";
  pen.fill(new Path2D("M-.3 .8V.2a.3 .3 0 0 1 .6 0v.6z"));
  pen.fillStyle = colors.bad;
  pen.fill(new Path2D("M0-1.6 .7-1.35 0-1.1z"));
  // The transform scales line widths as well, so dividing by `size` keeps the pole 2 drawing units
  // wide.
  beginLine(pen, "#6E5340", 2 / size);
  through(pen, 0, -1.6, 0, -0.7);
  pen.stroke();
  pen.restore();
}

/** Paints a tower centred on 0, 0, with a dot for every upgrade. */
export function paintTower(
  pen: Pen,
  colors: Colors,
  { kind, level }: Pick<Tower, "kind" | "level">,
): void {
  const scale = (0.78 * CELL) / 24;
  pen.save();
  // 12 is half of the 24-unit box. The 13 lifts the tower by one unit more, away from the dots
  // below it.
  pen.transform(scale, 0, 0, scale, -12 * scale, -13 * scale);
  pen.fillStyle = TOWERS[kind].color;
  pen.fill(new Path2D(ICON[kind].base));
  beginLine(pen, "#FFF", MARK_WIDTH);
  pen.stroke(new Path2D(ICON[kind].mark));
  pen.restore();
  for (let i = 0; i < level; i++) {
    // Centres the row of dots: at level 3 they sit at -1, 0 and 1 times 0.153 of a cell.
    fillOval(pen, colors.gold, (i - (level - 1) / 2) * 0.153 * CELL, 0.39 * CELL, 0.055 * CELL);
  }
}

export function drawEnemy(
  pen: Pen,
  colors: Colors,
  { type, hp, max, slow }: Enemy,
  at: Spot,
): void {
  const x = at.x * CELL;
  const y = at.y * CELL;
  const r = TYPES[type].r * CELL;
  fillOval(pen, TYPES[type].color, x, y, r);
  if (slow > 0) strokeRing(pen, TOWERS.frost.color, 2, x, y, r);
  else strokeRing(pen, "rgba(44,38,32,.35)", 1, x, y, r); // or the swarm would blend into the path
  fillOval(pen, "#2C2620", x - 0.32 * r, y - 0.1 * r, 0.16 * r);
  fillOval(pen, "#2C2620", x + 0.32 * r, y - 0.1 * r, 0.16 * r);
  // An unhurt enemy gets no health bar.
  if (hp >= max) return;
  const height = 0.07 * CELL;
  pen.fillStyle = "rgba(0,0,0,.18)";
  pen.fillRect(x - r, y - r - 2 * height, 2 * r, height);
  pen.fillStyle = hp / max > 0.4 ? colors.good : colors.bad;
  pen.fillRect(x - r, y - r - 2 * height, (2 * r * hp) / max, height);
}
