/*
 * Paints the warehouse puzzle's room, crates and keeper from a plan and a palette. Cells are
 * numbered row by row, and `middleOf` turns a number into a point, while `sizeOf` gives the
 * drawing that those points fit. The room is painted in plan coordinates, but crates and keeper
 * are painted around 0, 0, so the caller moves the pen first. The painters leave the pen's
 * colours, and the keeper its rotation, changed.
 */
import { Tavrin } from "../../core/tavrin";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  TURN,
  through,
} from "../../game-kit/boards/shapes";
import type { Palette } from "./palette";
import { isFloor, type Plan } from "./warehouse";

/** The side of a cell, in drawing units. */
export const CELL = 48;
/** The outer wall's thickness: less than a cell, to leave more room for the floor. */
export const RIM = 0.4 * CELL;

/**
 * The outermost cells count as thin rims. A plan of 7 by 8 has 5 by 6 inner cells, so it measures
 * 5 * 48 + 2 * 19.2 = 278.4 by 326.4.
 */
export const sizeOf = ({ w, h }: Pick<Plan, "w" | "h">) => ({
  width: (w - 2) * CELL + 2 * RIM,
  height: (h - 2) * CELL + 2 * RIM,
});

/**
 * Column 1 is the first inside the rim, and its middle is at 19.2 + 0.5 * 48 = 43.2. For column 0
 * the result is -4.8, outside the drawing.
 */
export const middleOf = ({ w }: Plan, cell: number) => ({
  x: RIM + ((cell % w) - 0.5) * CELL,
  y: RIM + (Math.floor(cell / w) - 0.5) * CELL,
});

function paintBricks(pen: Pen, colors: Palette, plan: Plan): void {
  const { width, height } = sizeOf(plan);
  const high = CELL / 3;
  pen.fillStyle = colors.wall;
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = colors.brick;
  for (let row = 0; row * high < height; row++) {
    // Bricks are 32 wide and 16 high. Odd rows start 16 further left, so the joints are staggered,
    // and a brick is painted 1 unit smaller on each side to let the wall colour show as mortar.
    for (let x = -(row % 2) * high; x < width; x += 2 * high) {
      pen.fillRect(x + 1, row * high + 1, 2 * high - 2, high - 2);
    }
  }
}

function paintGoal(pen: Pen, colors: Palette, x: number, y: number): void {
  const half = 0.3 * CELL;
  const arm = 0.12 * CELL;
  beginLine(pen, colors.goal, 0.06 * CELL);
  for (const across of [-1, 1]) {
    for (const down of [-1, 1]) {
      const cornerX = x + across * half;
      const cornerY = y + down * half;
      // Draws one corner bracket: in along the side, round the corner, and back towards the
      // middle. All four share one path, stroked once after the loops.
      through(
        pen,
        cornerX - across * arm,
        cornerY,
        cornerX,
        cornerY,
        cornerX,
        cornerY - down * arm,
      );
    }
  }
  pen.stroke();
  pen.fillStyle = colors.goal;
  pen.beginPath();
  through(pen, x, y - arm, x + arm, y, x, y + arm, x - arm, y);
  pen.fill();
}

/** Paints everything that never moves: walls, floor, shadows and goals. */
export function paintRoom(pen: Pen, colors: Palette, plan: Plan): void {
  const floor = Array.from(plan.map).flatMap((_, cell) => {
    const { x, y } = middleOf(plan, cell);
    return isFloor(plan, cell) ? { cell, x: x - CELL / 2, y: y - CELL / 2 } : [];
  });
  paintBricks(pen, colors, plan);
  pen.fillStyle = colors.ledge;
  // All ledges come before any floor, or a ledge would cover part of its neighbour's floor. Of the
  // 2.5 units, 2 stay visible along the walls.
  for (const { x, y } of floor) pen.fillRect(x - 2.5, y - 2.5, CELL + 5, CELL + 5);
  pen.fillStyle = colors.floor;
  // The half unit of overlap closes hairline gaps between neighbouring cells.
  for (const { x, y } of floor) pen.fillRect(x - 0.5, y - 0.5, CELL + 1, CELL + 1);
  pen.strokeStyle = colors.seam;
  pen.lineWidth = 1;
  for (const { x, y } of floor) pen.strokeRect(x + 0.5, y + 0.5, CELL - 1, CELL - 1);
  pen.fillStyle = "rgba(0,0,0,.12)";
  for (const { cell, x, y } of floor) {
    // The shadow falls only where a wall lies above or to the left. Floor cells are never on the
    // outer ring, so both neighbours exist in the map.
    if (!isFloor(plan, cell - plan.w)) pen.fillRect(x, y, CELL, 0.08 * CELL);
    if (!isFloor(plan, cell - 1)) pen.fillRect(x, y, 0.08 * CELL, CELL);
  }
  for (const goal of plan.goals) {
    const { x, y } = middleOf(plan, goal);
    paintGoal(pen, colors, x, y);
  }
}

/**
 * Strokes the path that the last shape left on the pen, so it must follow that shape directly.
 */
function outline(pen: Pen, color: string, width: number): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.stroke();
}

/** Paints a crate centred on 0, 0. */
export function paintCrate(pen: Pen, colors: Palette, look: "crate" | "stored" | "stuck"): void {
  const { body, edge, frame } = look === "stored" ? colors.stored : colors.crate;
  const half = 0.41 * CELL;
  const radius = 0.08 * CELL;
  const inner = 0.68 * half;
  fillRounded(pen, "rgba(0,0,0,.18)", 2 - half, 3 - half, 2 * half, 2 * half, radius);
  fillRounded(pen, body, -half, -half, 2 * half, 2 * half, radius);
  outline(pen, edge, 2);
  beginLine(pen, edge, 4);
  // The diagonal brace goes under the frame, which then covers its ends.
  through(pen, 1 - inner, inner - 1, inner - 1, 1 - inner);
  pen.stroke();
  beginLine(pen, frame, 3);
  pen.strokeRect(-inner, -inner, 2 * inner, 2 * inner);
  if (look !== "stuck") return;
  Tavrin.rrect(pen, -half - 2.5, -half - 2.5, 2 * half + 5, 2 * half + 5, radius + 2);
  outline(pen, colors.stuck, 3);
}

/** Seen from above, centred on 0, 0. The peak of his cap and his hands show which way he faces. */
export function paintKeeper(pen: Pen, colors: Palette, face: number): void {
  // Painted before the rotation, so the shadow falls to the lower right whichever way he faces.
  fillOval(pen, "rgba(0,0,0,.18)", 1.5, 2.5, 0.33 * CELL);
  // The keeper is drawn facing up for 0; each further step is a quarter turn clockwise, so 1 faces
  // right.
  pen.rotate((face * TURN) / 4);
  for (const side of [-1, 1]) {
    fillOval(pen, colors.coat, side * 0.27 * CELL, -0.1 * CELL, 0.07 * CELL, 0.15 * CELL);
    outline(pen, colors.coatEdge, 1.5);
    fillOval(pen, colors.skin, side * 0.27 * CELL, -0.26 * CELL, 0.075 * CELL);
    outline(pen, colors.coatEdge, 1);
  }
  fillOval(pen, colors.coat, 0, 0.04 * CELL, 0.34 * CELL, 0.21 * CELL);
  outline(pen, colors.coatEdge, 1.5);
  fillOval(pen, colors.skin, 0, 0.04 * CELL, 0.17 * CELL);
  pen.fillStyle = colors.cap;
  pen.beginPath();
  // Half an ellipse, from half a turn to a full one, is its upper part: the peak in front of the
  // cap.
  pen.ellipse(0, -0.1 * CELL, 0.14 * CELL, 0.22 * CELL, 0, TURN / 2, TURN);
  pen.fill();
  outline(pen, colors.capEdge, 1.5);
  fillOval(pen, colors.cap, 0, -0.01 * CELL, 0.17 * CELL);
  outline(pen, colors.capEdge, 1.5);
  fillOval(pen, colors.capEdge, 0, -0.01 * CELL, 0.035 * CELL);
}
