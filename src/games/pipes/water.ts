import { DIRS, type Mask, nb, opp, rot, source } from "./tiles";

/** Where the water flows on a board. */
export interface Flow {
  wet: boolean[];
  dist: number[]; // steps from the source along the pipes, -1 for a dry tile
  from: number[]; // index of the side where the water comes in, -1 for the source and for dry tiles
  count: number; // wet tiles
  leaks: number; // open ends of wet tiles that don't connect to a neighbour
}

/** The pipes as they are now: those of the solution, each turned by its quarter turns. */
export const masks = (base: Mask[], turns: number[]): Mask[] =>
  base.map((mask, tile) => rot(mask, turns[tile]));

/** Follows the water from the source, nearest tiles first. */
export function flow(n: number, base: Mask[], turns: number[]): Flow {
  const shown = masks(base, turns);
  const wet = shown.map(() => false);
  const dist = shown.map(() => -1);
  const from = shown.map(() => -1);
  const reached = [source(n)];
  let leaks = 0;
  wet[reached[0]] = true;
  dist[reached[0]] = 0;
  for (const tile of reached) {
    DIRS.forEach((side, k) => {
      if (!(shown[tile] & side)) return;
      const next = nb(n, tile, side);
      if (next < 0 || !(shown[next] & opp(side))) leaks++;
      else if (!wet[next]) {
        wet[next] = true;
        dist[next] = dist[tile] + 1;
        from[next] = (k + 2) % 4;
        reached.push(next);
      }
    });
  }
  return { wet, dist, from, count: reached.length, leaks };
}

/** Whether there is water in every pipe and no open end. It needn't be the solution in `base`. */
export function won(n: number, base: Mask[], turns: number[]): boolean {
  const { count, leaks } = flow(n, base, turns);
  return count === base.length && leaks === 0;
}

/** The delay in ms before each tile fills: new water spreads ring by ring, `step` ms apart. */
export function fillDelays(before: boolean[], { wet, dist }: Flow, step: number): number[] {
  const isNew = wet.map((is, tile) => is && !before[tile]);
  const first = Math.min(...dist.filter((_, tile) => isNew[tile]));
  return dist.map((rings, tile) => (isNew[tile] ? (rings - first) * step : 0));
}
