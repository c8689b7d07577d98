/*
 * Gathers the rules of the game into one object for the page, the view and the tests. The
 * functions for tiles, water and puzzles are passed through as they are; the rating in stars and
 * the check of a stored record are added here.
 */
import { isWhole } from "../../game-kit/rules/checks";
import { generate, type PipesPuzzle, par, taps, tree } from "./generator";
import { DIRS, degree, E, N, nb, opp, period, rot, S, source, W } from "./tiles";
import { fillDelays, flow, masks, won } from "./water";

/** A game in progress. */
export interface PipesGame extends PipesPuzzle {
  locked: boolean[]; // tiles that can't be turned
  moves: number; // quarter turns made
}

export function PipesEngineFactory() {
  const SIZES = [5, 7, 9];

  function stars(moves: number, fewest: number): number {
    if (moves <= fewest) return 3;
    // With a fewest of 5, up to 5 moves give 3 stars, up to 8 give 2, and more give 1.
    return moves <= fewest + Math.ceil(fewest / 2) ? 2 : 1;
  }

  /** Whether a stored record is a valid game that can be won. */
  function valid(saved: unknown): saved is PipesGame {
    // A missing record becomes an empty object, which fails the checks below instead of throwing.
    const game = (saved ?? {}) as Record<string, unknown>;
    const { n, base, rot: turns, locked, moves, par: fewest } = game;
    const holds = (list: unknown, fits: (entry: unknown) => boolean): list is number[] =>
      Array.isArray(list) && list.length === Number(n) ** 2 && list.every(fits);
    const isCount = (value: unknown) => typeof value === "number" && value >= 0;
    // The order matters: won looks up tiles by n, so it may only run once n and the lists fit.
    // Turns of 0 test the solution itself.
    return (
      SIZES.includes(n as number) &&
      holds(base, (mask) => isWhole(mask, 1, 15)) &&
      holds(turns, (turn) => isWhole(turn, 0, 3)) &&
      holds(locked, (entry) => typeof entry === "boolean") &&
      isCount(moves) &&
      isCount(fewest) &&
      won(n as number, base, new Array(base.length).fill(0))
    );
  }

  return {
    SIZES,
    N,
    E,
    S,
    W,
    DIRS,
    opp,
    rot,
    degree,
    period,
    nb,
    source,
    tree,
    masks,
    flow,
    fillDelays,
    won,
    taps,
    par,
    generate,
    stars,
    valid,
  };
}

export type PipesEngine = ReturnType<typeof PipesEngineFactory>;
