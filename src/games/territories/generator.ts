import { withDraws } from "../../core/random";
import { type Answer, solution } from "./answers";
import { connected, EMPTY, neighbours, type Regions } from "./board";
import { type Solved, solve } from "./solver";

export interface TerritoriesPuzzle {
  n: number; // cells a side
  reg: Regions; // region r holds the animal of row r
  sol: Answer;
  levels: Solved["levels"]; // how it is solved
}

type Random = () => number;

const TRIES = 60;
const REPAIRS = 40; // in each try
/** Cells of a region, times the side; a larger one lies there like a blank field. */
const LARGEST = 2.5;

/** Grows regions around the animals, each at its own pace, so that some stay small. */
export function grow(n: number, answer: Answer, random: Random): Regions {
  const regions: Regions = new Array(n * n).fill(-1);
  const paces = answer.map((column, row) => {
    regions[row * n + column] = row;
    return 0.5 + random() * 0.7;
  });
  const near = regions.map((_, cell) => neighbours(n, cell));
  for (let left = n * n - n; left > 0; left--) {
    const options: [cell: number, region: number][] = [];
    let total = 0;
    regions.forEach((region, cell) => {
      if (region >= 0) return;
      for (const next of near[cell]) {
        if (regions[next] < 0) continue;
        options.push([cell, regions[next]]);
        total += paces[regions[next]];
      }
    });
    let rest = random() * total;
    const taken = options.find(([, region]) => {
      rest -= paces[region];
      return rest <= 0;
    });
    const [cell, region] = taken ?? options[options.length - 1];
    regions[cell] = region;
  }
  return regions;
}

/**
 * Gives one cell at which the solver got stuck to a neighbouring region; every region stays in one
 * piece. False when no cell could change.
 */
function repair(n: number, regions: Regions, open: number[], random: Random): boolean {
  const { shuffle } = withDraws(random);
  return shuffle(open).some((cell) => {
    const old = regions[cell];
    return shuffle(neighbours(n, cell)).some((next) => {
      if (regions[next] === old) return false;
      regions[cell] = regions[next];
      if (connected(n, regions, old)) return true;
      regions[cell] = old;
      return false;
    });
  });
}

const largest = (regions: Regions): number =>
  Math.max(...regions.map((region) => regions.filter((other) => other === region).length));

/** Reshapes the regions around a drawn answer until deduction alone finds it. */
export function generate(n: number, random: Random): TerritoriesPuzzle | null {
  for (let tries = 0; tries < TRIES; tries++) {
    const sol = solution(n, random);
    const reg = grow(n, sol, random);
    let result = solve(n, reg);
    for (let repairs = 0; repairs < REPAIRS && !result.solved; repairs++) {
      const open = Array.from(reg.keys()).filter(
        (cell) => result.g[cell] === EMPTY && sol[Math.floor(cell / n)] !== cell % n,
      );
      if (!repair(n, reg, open, random)) break;
      result = solve(n, reg);
    }
    if (result.solved && largest(reg) <= LARGEST * n) {
      return { n, reg, sol, levels: result.levels };
    }
  }
  return null;
}
