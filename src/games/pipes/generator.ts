import { withDraws } from "../../core/random";
import { DIRS, degree, type Mask, nb, opp, period, source } from "./tiles";
import { won } from "./water";

export interface PipesPuzzle {
  n: number; // tiles a side
  base: Mask[]; // the answer, row by row
  rot: number[]; // quarter turns of each tile away from it, clockwise
  par: number; // taps that undo them
}

type Random = () => number;

const TRIES = 40;
const GO_ON = 0.55; // the chance that the newest tile grows; winding pipes come of it

/**
 * Joins all tiles without a loop. A pipe with four ends looks the same at every turn, so tiles get
 * one only where nothing else can reach.
 */
export function tree(n: number, random: Random): Mask[] {
  const draw = withDraws(random);
  const base: Mask[] = new Array(n * n).fill(0);
  const isJoined = (tile: number) => base[tile] > 0 || tile === source(n);
  for (const mostEnds of [3, 4]) {
    const growing = Array.from(base.keys()).filter(isJoined);
    while (growing.length > 0) {
      const at = draw() < GO_ON ? growing.length - 1 : draw.int(growing.length);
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

/** The taps after which a turned tile looks like its answer again. */
export function taps(mask: Mask, turn: number): number {
  const whole = period(mask);
  return (whole - (turn % whole)) % whole;
}

export const par = (base: Mask[], turns: number[]): number =>
  base.reduce((sum, mask, tile) => sum + taps(mask, turns[tile]), 0);

/** Draws the tree, then a turn for every tile, and both anew while the board is too easy. */
export function generate(n: number, random: Random): PipesPuzzle | null {
  const draw = withDraws(random);
  for (let tries = 0; tries < TRIES; tries++) {
    const base = tree(n, random);
    const turns = base.map(() => draw.int(4));
    const fewest = par(base, turns);
    if (fewest >= n && !won(n, base, turns)) return { n, base, rot: turns, par: fewest };
  }
  return null;
}
