/*
 * Paints one sea onto a canvas from a plain description of it. `paintSea` scales the pen so that a
 * cell is one unit wide, then works in layers from the water up to the cursor and the splashes, so
 * a later step covers an earlier one. Nothing is remembered between calls: a caller that animates
 * passes new ages each time. The scale isn't undone here, so each call needs a pen whose transform
 * starts afresh.
 */
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import {
  beginLine,
  fillOval,
  fillRounded,
  type Pen,
  strokeRing,
  through,
} from "../../game-kit/boards/shapes";
import { CELLS, N, rowOf, type Ship, type Slots } from "./fleet";
import { engine } from "./match";
import { type Board, HIT, MISS } from "./sea";

export interface Preview {
  cells: number[];
  ok: boolean;
}

/** What a picture of a sea shows. */
export interface SeaPicture {
  ships: Slots;
  board?: Board; // its shots and wrecks
  /** The opacity of the ships afloat: OWN, GHOST or HIDDEN. */
  afloat: number;
  sel?: number;
  preview?: Preview | null;
  cursor?: number;
  last?: number;
  /** Misses whose rings are still spreading; `age` runs from 0 to 1. */
  splashes?: { cell: number; age: number }[];
}

export const OWN = 0.9;
export const GHOST = 0.4;
/**
 * Ships at 0 are still painted but can't be seen. Sunk ships ignore this opacity.
 */
export const HIDDEN = 0;

const middleOf = (cell: number): [number, number] => [(cell % N) + 0.5, rowOf(cell) + 0.5];

/** Returns a ship's rectangle, inset on every side. */
function rectOf({ r, c, len, v }: Ship, inset: number): [number, number, number, number] {
  // The order is x, y, width, height. A ship of length 3 lying across at r 2, c 4 with an inset of
  // 0.1 gives 4.1, 2.1, 2.8, 0.8.
  return [c + inset, r + inset, (v ? 1 : len) - 2 * inset, (v ? len : 1) - 2 * inset];
}

const squareOf = (cell: number, inset: number) =>
  rectOf({ r: rowOf(cell), c: cell % N, len: 1, v: false }, inset);

/** Paints a sea that is `side` pixels wide and high. All coordinates inside are in cells. */
export function paintSea(pen: Pen, side: number, picture: SeaPicture): void {
  const {
    ships,
    board,
    afloat,
    sel = -1,
    preview,
    cursor = -1,
    last = -1,
    splashes = [],
  } = picture;
  // Names and variables pair up by position, so both lists must keep the same order.
  const [water, own, text, dim, faint, bad] = [
    "--bs-water",
    "--game",
    "--c-text",
    "--c-text-dim",
    "--c-text-faint",
    "--c-bad",
  ].map(colorReader());
  // Keeps lines visible on a small sea. With cells 10 pixels wide, `atLeast(2, 0.1)` gives 0.2
  // cells; at 40 pixels a cell, 2 pixels are just 0.05, so 0.1 is used.
  const atLeast = (pixels: number, cells: number) => Math.max((pixels * N) / side, cells);

  function faded(opacity: number, paint: () => void): void {
    // The opacity returns to 1, not to an earlier value, so these calls can't be nested.
    pen.globalAlpha = opacity;
    paint();
    pen.globalAlpha = 1;
  }

  function outline(
    color: string,
    width: number,
    rect: ReturnType<typeof rectOf>,
    radius: number,
  ): void {
    beginLine(pen, color, atLeast(2, width));
    Tavrin.rrect(pen, ...rect, radius);
    pen.stroke();
  }

  function paintShip(ship: Ship | null, slot: number): void {
    if (!ship) return;
    // `ships` and `board.sunk` must share their slot order. Without a board no ship counts as
    // sunk.
    const isSunk = board?.sunk[slot];
    faded(isSunk ? 0.32 : afloat, () =>
      fillRounded(pen, isSunk ? bad : own, ...rectOf(ship, 0.1), 0.34),
    );
    if (slot === sel) outline(text, 0.08, rectOf(ship, 0.06), 0.36);
  }

  function paintMark(cell: number, shot: number, isBlocked: number): void {
    const [x, y] = middleOf(cell);
    // A shot takes priority over the blocked mark, so a miss beside a wreck keeps its own dot.
    if (shot === MISS) faded(0.6, () => fillOval(pen, dim, x, y, 0.13));
    else if (shot === HIT) {
      fillOval(pen, bad, x, y, 0.27);
      beginLine(pen, water, atLeast(1.5, 0.07));
      through(pen, x - 0.12, y - 0.12, x + 0.12, y + 0.12);
      through(pen, x + 0.12, y - 0.12, x - 0.12, y + 0.12);
      pen.stroke();
    } else if (isBlocked) faded(0.55, () => fillOval(pen, faint, x, y, 0.07));
  }

  const ring = (color: string, cell: number, radius: number) =>
    strokeRing(pen, color, atLeast(1.5, 0.06), ...middleOf(cell), radius);

  pen.scale(side / N, side / N);
  fillRounded(pen, water, 0, 0, N, N, 0.35);
  // the grid is under the ships, so that each looks like one piece
  beginLine(pen, own, atLeast(1, 0.03));
  for (let at = 1; at < N; at++) {
    through(pen, at, 0, at, N);
    through(pen, 0, at, N, at);
  }
  // The grid is stroked once as a whole, so the crossings don't get darker than the lines.
  faded(0.3, () => pen.stroke());
  ships.forEach(paintShip);
  for (const cell of preview?.cells ?? []) {
    faded(0.45, () => fillRounded(pen, preview?.ok ? own : bad, ...squareOf(cell, 0.12), 0.2));
  }
  if (board) {
    const around = engine.blocked(board);
    for (const cell of CELLS) paintMark(cell, board.shots[cell], around[cell]);
  }
  if (last >= 0) ring(text, last, 0.4);
  if (cursor >= 0) outline(own, 0.1, squareOf(cursor, 0.06), 0.18);
  for (const { cell, age } of splashes) {
    // A second ring trails the first by 0.25. At age 0.2 its phase is -0.05, so it is left out; at
    // age 0.5 the radii are 0.33 and 0.225.
    for (const spread of [age, age - 0.25].filter((phase) => phase > 0)) {
      faded(0.75 * (1 - spread) * (1 - age), () => ring(dim, cell, 0.12 + 0.42 * spread));
    }
  }
}
