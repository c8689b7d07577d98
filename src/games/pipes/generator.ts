import { withDraws } from "../../core/random";
import { DIRS, degree, type Mask, nb, opp, period, source } from "./tiles";
import { won } from "./water";

export interface PipesPuzzle {
  n: number; // tiles per side
  base: Mask[]; // the solution, row by row
  rot: number[]; // clockwise quarter turns of each tile away from the solution
  par: number; // number of taps that undo these turns
}

type Random = () => number;

const MAX_TRIES = 40;
const NEWEST_CHANCE = 0.55; // chance that the newest tile grows next, which makes the pipes wind

/**
 * Connects all tiles without a loop. A pipe with four ends looks the same however it is turned, so
 * one is only used where a tile can't be reached otherwise.
 */
export function tree(n: number, random: Random): Mask[] {
  const draw = withDraws(random);
  const base: Mask[] = new Array(n * n).fill(0);
  const isJoined = (tile: number) => base[tile] > 0 || tile === source(n);
  for (const mostEnds of [3, 4]) {
    const growing = Array.from(base.keys()).filter(isJoined);
    while (growing.length > 0) {
      const at = draw() < NEWEST_CHANCE ? growing.length - 1 : draw.int(growing.length);
      const tile = growing[at];
      const ways = DIRS.filter((side) => {
        const next = nb(n, tile, side);
        return next >= 0 && !isJoined(next);
      });
      if (ways.length === 0 || degree(base[tile]) >= mostEnds) {
        growing.splice(at, 1);
        continue;
      }
      const side = draw.pick(ways);
      const next = nb(n, tile, side);
      base[tile] |= side;
      base[next] |= opp(side);
      growing.push(next);
    }
  }
  return base;
}

/** The number of taps after which a turned tile looks as in the solution. */
export function taps(mask: Mask, turn: number): number {
  const whole = period(mask);
  return (whole - (turn % whole)) % whole;
}

export const par = (base: Mask[], turns: number[]): number =>
  base.reduce((sum, mask, tile) => sum + taps(mask, turns[tile]), 0);

/** Draws the tree, then a turn for every tile, and repeats both while the board is too easy. */
export function generate(n: number, random: Random): PipesPuzzle | null {
  const draw = withDraws(random);
  for (let tries = 0; tries < MAX_TRIES; tries++) {
    const base = tree(n, random);
    const turns = base.map(() => draw.int(4));
    const fewest = par(base, turns);
    if (fewest >= n && !won(n, base, turns)) return { n, base, rot: turns, par: fewest };
  }
  return null;
}
