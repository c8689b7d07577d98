export const W = 360;
export const H = 480;
export const COLS = 12;
export const ROWS = 10; // the most that a level can have
export const BW = W / COLS; // width of a brick
export const BH = 16; // height of a brick
export const TOP = 36; // y of the first row of bricks
export const R = 5; // radius of the ball
export const PW = 64; // width of the paddle
export const PH = 10; // height of the paddle
export const PY = H - 40; // y of the paddle's top
export const DT = 1 / 120;

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

export interface Brick extends Box {
  r: number;
  c: number;
  hp: number; // hits left; a broken brick stays in the list
  max: number; // hits at the start
  steel: boolean; // never breaks
}

/** A level being played. Lengths are in field units, speeds in units per second. */
export interface Field {
  level: number; // from 0
  bricks: Brick[]; // row by row; if the ball meets two at once, it hits the earlier one
  ball: { x: number; y: number; vx: number; vy: number };
  px: number; // x of the paddle's centre
  lives: number; // balls left, including the one in play
  attached: boolean; // the ball rests on the paddle
  speed: number;
  score: number;
  steps: number;
  state: "play" | "won" | "lost";
  serves: number; // made so far; they alternate between right and left
  lost: number; // balls lost
  idle: number; // consecutive contacts with walls and steel
  hits: number; // on breakable bricks
}

export type BrickEvent = { type: "brick"; destroyed: boolean; max: number } & Box;

export type FieldEvent =
  | BrickEvent
  | { type: "steel"; x: number; y: number }
  | { type: "paddle"; off: number } // where the ball hit it, from -1 to 1
  | { type: "wall" | "won" | "lost" | "over" };

export const breakableLeft = ({ bricks }: Pick<Field, "bricks">): number =>
  bricks.filter(({ steel, hp }) => !steel && hp > 0).length;

/** Reads the rows of a level. Returns its bricks and a list of everything that is wrong with it. */
export function parseLevel(rows?: unknown[] | null) {
  const bricks: Brick[] = [];
  const errors: string[] = [];

  function readRow(row: unknown, r: number): void {
    if (typeof row !== "string" || row.length !== COLS) {
      errors.push(`row ${r} width`);
      return;
    }
    row.split("").forEach((mark, c) => {
      const steel = mark === "#";
      const hp = steel ? 1 : "123".indexOf(mark) + 1;
      if (hp > 0) {
        bricks.push({ r, c, x: c * BW, y: TOP + r * BH, w: BW, h: BH, hp, max: hp, steel });
      } else if (mark !== ".") errors.push(`row ${r} col ${c} "${mark}"`);
    });
  }

  if (!rows?.length) errors.push("empty");
  else if (rows.length > ROWS) errors.push(`rows ${rows.length} > ${ROWS}`);
  rows?.forEach(readRow);
  const breakable = breakableLeft({ bricks });
  if (breakable === 0) errors.push("no breakable brick");
  return { bricks, breakable, errors };
}
