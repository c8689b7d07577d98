import { withDraws } from "../../core/random";
import { type Answer, solution } from "./answers";
import { connected, EMPTY, neighbours, type Regions } from "./board";
import { type Solved, solve } from "./solver";

export interface TerritoriesPuzzle {
  n: number; // cells per side
  reg: Regions; // region r holds the animal of row r
  sol: Answer;
  levels: Solved["levels"]; // steps of the solution, by rule
}

type Random = () => number;

const TRIES = 60;
const REPAIRS = 40; // in each try
/** Most cells in a region, as a multiple of the side. A larger region would look like empty space. */
const LARGEST_REGION = 2.5;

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
 * Moves one of the cells that the solver left open to a neighbouring region, keeping every region in
 * one piece. Returns false if no cell can be moved.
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

/** Places the animals, then reshapes the regions until deduction alone finds them. */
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
    if (result.solved && largest(reg) <= LARGEST_REGION * n) {
      return { n, reg, sol, levels: result.levels };
    }
  }
  return null;
}
