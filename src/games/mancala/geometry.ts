import type { Point } from "../../game-kit/boards/canvas";
import { STORE } from "./board";

// The board's layout, in hundredths of a column's width. Player 0 is at the bottom.

export const WIDTH = 790;
export const HEIGHT = 290;
const MARGIN = 15;
export const COLUMN = 100;
export const ROW = 125; // the height of a row of pits
export const PIT_RADIUS = 42;
const STORE_COLUMN = 80;
const ROW_GAP = 10;
const STORE_INSET = 6;
const LEFT = MARGIN + STORE_COLUMN; // of the first column

export const rowTop = (player: number): number => (player === 1 ? MARGIN : MARGIN + ROW + ROW_GAP);

/** The pit in a column, counted from the left. Given a pit, it returns the column instead. */
export const pitIn = (player: number, column: number): number =>
  player === 0 ? column : 12 - column;

/** The left edge of the columns with the pits. */
export const pitsX = LEFT;

/** The position of a pit and, nearer the edge of the board, of its count. */
export function pitPlace(pit: number): Point & { countY: number } {
  const player = pit < STORE[0] ? 0 : 1;
  const top = rowTop(player);
  const x = LEFT + (pitIn(player, pit) + 0.5) * COLUMN;
  return player === 0
    ? { x, y: top + 50, countY: top + 108 }
    : { x, y: top + 75, countY: top + 17 };
}

/** A player's store, which is at the end of the board to their right. */
export const storePlace = (player: number) => ({
  x: (player === 0 ? LEFT + 6 * COLUMN : MARGIN) + STORE_INSET,
  y: MARGIN + STORE_INSET,
  width: STORE_COLUMN - 2 * STORE_INSET,
  height: 2 * ROW + ROW_GAP - 2 * STORE_INSET,
});

/** The pit at a point, which may be anywhere in its part of the board; -1 for none. */
export function pitAt({ x, y }: Point): number {
  const column = Math.floor((x - LEFT) / COLUMN);
  if (column < 0 || column > 5 || y < MARGIN || y > HEIGHT - MARGIN) return -1;
  return pitIn(y < HEIGHT / 2 ? 1 : 0, column);
}

const GOLDEN_ANGLE = 2.39996;
const PIT_STONE = 8.5; // a stone's radius
const STORE_STONE = 7.5;
const STORE_STEP = 17; // between the centres of neighbouring stones

export interface StonePlace extends Point {
  radius: number;
  color: number; // index of one of the five colours
}

/** The place of the stone that was the `k`th to fall into a pit; null once the pit looks full. */
export function stoneInPit(pit: number, k: number): StonePlace | null {
  const away = k === 0 ? 0 : 10.5 * Math.sqrt(k + 0.4);
  if (away + 0.6 * PIT_STONE > PIT_RADIUS) return null;
  const { x, y } = pitPlace(pit);
  const angle = k * GOLDEN_ANGLE + pit;
  return {
    x: x + away * Math.cos(angle),
    y: y + away * Math.sin(angle),
    radius: PIT_STONE,
    color: (3 * k + pit) % 5,
  };
}

/** The same for a store, which fills up in rows of three from the bottom. */
export function stoneInStore(player: number, k: number): StonePlace | null {
  const { x, y, width, height } = storePlace(player);
  const row = Math.floor(k / 3);
  const stoneY = y + height - 14 - row * 0.9 * STORE_STEP;
  if (stoneY < y + 14) return null;
  return {
    x: x + width / 2 + ((k % 3) - 1 + (row % 2) / 4) * STORE_STEP,
    y: stoneY,
    radius: STORE_STONE,
    color: (2 * k + 2 * player) % 5,
  };
}
