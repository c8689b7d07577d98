import { fieldsOf, isList, isNumber, isWhole, isWholes } from "../../game-kit/rules/checks";
import { SHAPES } from "./pieces";

export const W = 10;
export const H = 22;
export const HIDDEN = 2; // rows above the visible board

export const MODES = ["sprint", "marathon"] as const;
export type Mode = (typeof MODES)[number];

export interface Piece {
  t: number; // type, 0 to 6
  r: number; // quarter turns clockwise
  x: number; // left edge of its box, which may extend past the wall
  y: number; // top edge of its box, which may extend past the top
}

/** A game of Block Drop. */
export interface Well {
  mode: Mode;
  grid: number[]; // row by row; 0 for empty, else the type + 1
  queue: number[]; // types of the next pieces
  rs: number; // the generator's state
  cur: Piece;
  hold: number; // a type; -1 for none
  holdUsed: boolean; // whether the player has used hold since the last lock
  score: number;
  lines: number;
  level: number;
  pieces: number; // locked
  tetrises: number; // clears of four lines
  combo: number; // consecutive locks that cleared lines, minus one
  b2b: boolean; // whether the last clear was of four lines
  fall: number; // seconds accumulated towards falling the next row
  lockT: number; // seconds the piece has been resting
  resets: number; // how often `lockT` was reset on the lowest row so far
  lowest: number; // largest y that the piece has reached by falling
  time: number; // ms
  over: boolean; // the pieces reached the top
  won: boolean;
  /** Set by the page: the day of a daily, and whether the player has started the game. */
  daily?: string | null;
  started?: boolean;
}

export interface LockEvent {
  type: "lock";
  cleared: number;
  rows: number[]; // the rows cleared, top first
  b2b: boolean; // whether it earned the bonus for four lines right after four lines
  combo: number;
  points?: number;
  won?: true;
  over?: true;
  dropped?: number; // rows fallen in a hard drop
}

export const cells = (t: number, r: number) => SHAPES[t][r & 3];
export const cellAt = (S: Well, x: number, y: number): number => S.grid[y * W + x];

/** Whether a piece would overlap a wall, the floor or a block. Cells above the grid are free. */
export function collides(S: Well, t: number, r: number, x: number, y: number): boolean {
  for (const [dx, dy] of cells(t, r)) {
    if (x + dx < 0 || x + dx >= W || y + dy >= H) return true;
    if (y + dy >= 0 && cellAt(S, x + dx, y + dy) !== 0) return true;
  }
  return false;
}

export const serialize = (S: Well): Well => JSON.parse(JSON.stringify(S));

const COUNTS = ["score", "lines", "pieces", "tetrises", "resets"];
const TIMES = ["fall", "lockT", "time"];
const FLAGS = ["holdUsed", "b2b", "over", "won"];

const isType = (value: unknown): value is number => isWhole(value, 0, 6);

function isWell(stored: unknown): stored is Well {
  const o = fieldsOf(stored);
  const cur = fieldsOf(o?.cur);
  if (!o || !cur) return false;
  return (
    MODES.some((mode) => mode === o.mode) &&
    isWholes(o.grid, W * H, 0, 7) &&
    isList(o.queue, isType) &&
    isType(cur.t) &&
    isWhole(cur.r, 0, 3) &&
    isWhole(cur.x, -2, W) &&
    [cur.y, o.lowest].every((row) => isWhole(row, -H, H)) &&
    isWhole(o.rs, -(2 ** 31), 2 ** 31) &&
    isWhole(o.hold, -1, 6) &&
    isWhole(o.level, 1) &&
    isWhole(o.combo, -1) &&
    COUNTS.every((key) => isWhole(o[key], 0)) &&
    TIMES.every((key) => isNumber(o[key], 0)) &&
    FLAGS.every((key) => typeof o[key] === "boolean")
  );
}

export function restore(stored: unknown): Well | null {
  if (!isWell(stored)) return null;
  const { t, r, x, y } = stored.cur;
  return stored.over || stored.won || !collides(stored, t, r, x, y) ? serialize(stored) : null;
}
