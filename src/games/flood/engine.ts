/*
 * Gathers the rules of the game into one object for the page, tests and benchmark. Building
 * levels, moving water and saving are done by imported functions; placing pieces is done here. The
 * changing state is all in the `Level` passed in, so one engine can serve many levels. `place`
 * changes that level and queues events, which the caller collects with `drain`.
 */
import { isWhole } from "../../game-kit/rules/checks";
import { seeded } from "../../game-kit/rules/draws";
import { drain } from "../../game-kit/rules/events";
import { findPath, level, params } from "./builder";
import { type Level, nextPiece, QUEUE, SPEEDS } from "./level";
import { COLS, cw, DIRS, E, exitOf, KINDS, N, NN, nb, opp, PIECES, ROWS, S, W } from "./pieces";
import { restore, snapshot } from "./saved";
import { canEnter, clearBonus, HURRY_T, hurry, P_CELL, P_CROSS, P_EXTRA, step } from "./water";

export type Placing = "over" | "off" | "blocked" | "wet" | "busy" | "placed" | "replaced";

export function FloodEngineFactory() {
  const DT = 1 / 60;
  /** Seconds after a swap during which no piece can be placed. */
  const REPLACE_T = 0.6;
  /** Points that a swap costs. */
  const P_REPLACE = 5;

  /** Places the next piece on a cell, or swaps it for the dry piece that is there. */
  function place(level: Level, i: number): Placing {
    // The order of these checks decides which answer is given when several apply. A refusal
    // changes nothing, so it uses up no piece and no random number.
    if (level.over) return "over";
    if (!isWhole(i, 0, NN - 1)) return "off";
    if (level.rock[i] || i === level.src) return "blocked";
    if (level.segs[i].length > 0) return "wet";
    if (level.busy > 0) return "busy";

    const [p, ...rest] = level.queue;
    const was = level.grid[i];
    // Drawn for swaps too, which keeps the queue at its length.
    level.queue = [...rest, nextPiece(level)];
    level.grid[i] = p;
    if (!was) {
      level.placed++;
      level.ev.push({ t: "place", i, p });
      return "placed";
    }
    level.busy = REPLACE_T;
    level.score = Math.max(0, level.score - P_REPLACE);
    level.replaced++;
    level.ev.push({ t: "replace", i, was, p });
    return "replaced";
  }

  return {
    COLS,
    ROWS,
    NN,
    DT,
    QUEUE,
    REPLACE_T,
    HURRY_T,
    P_CELL,
    P_EXTRA,
    P_CROSS,
    P_REPLACE,
    SPEEDS,
    N,
    E,
    S,
    W,
    DIRS,
    PIECES,
    KINDS,
    opp,
    cw,
    nb,
    exitOf,
    mulberry: seeded,
    params,
    clearBonus,
    findPath,
    level,
    canEnter,
    place,
    hurry,
    step,
    drain,
    snapshot,
    restore,
  };
}

export type FloodEngine = ReturnType<typeof FloodEngineFactory>;
