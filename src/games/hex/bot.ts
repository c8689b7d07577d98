import { type Cells, canSwap, free, type HexState, NB, other, rim, type Side } from "./board";
import { bridgeSave } from "./bridges";
import { score } from "./resistance";
import { connected, distances, need, winningCells } from "./routes";

type Random = () => number;

interface Rated {
  cell: number;
  rating: number;
}

/** The bot's answer, instead of a cell, when it takes over red's first stone. */
export const SWAP = -2;

const MEDIUM_NOISE = 3;
const CANDIDATE_COUNT = 10; // how many of the best-rated cells the hard bot examines
const ANSWER_COUNT = 14; // how many of them it considers as the rival's answer
const LOST_RATING = -1000;

/** A first stone two or more rings from the border is too good to leave to red. */
export const wantsSwap = (state: HexState, level: string): boolean =>
  canSwap(state) && level !== "easy" && rim(state.cells.indexOf(0)) >= 2;

/** The bot's move for the side to move: a cell, `SWAP`, or -1 for none. Unknown levels play as hard. */
export function think(state: HexState, level: string, random: Random = Math.random): number {
  const { turn } = state;
  const empty = free(state);
  if (state.winner !== -1 || empty.length === 0) return -1;
  if (wantsSwap(state, level)) return SWAP;
  const wins = winningCells(state.cells, turn);
  if (wins.length > 0) return wins[0];
  const threats = winningCells(state.cells, other(turn));
  if (level === "easy") return easyCell(state, empty, threats, random);
  if (threats.length > 0) return threats[0];
  const save = bridgeSave(state, turn);
  if (save >= 0) return save;

  const cells = state.cells.slice();
  const rated = empty.map((cell) => {
    const rating = tryStone(cells, cell, turn, () => score(cells, turn));
    return { cell, rating: level === "medium" ? rating + random() * MEDIUM_NOISE : rating };
  });
  rated.sort((a, b) => b.rating - a.rating);
  return level === "medium" ? rated[0].cell : hardCell(cells, turn, rated);
}

/** Blocks a threat half of the time; otherwise it mostly plays somewhere on a shortest route. */
function easyCell(
  { cells, turn }: HexState,
  empty: number[],
  threats: number[],
  random: Random,
): number {
  const pick = (pool: number[]) => pool[Math.floor(random() * pool.length)];
  if (threats.length > 0 && random() < 0.5) return pick(threats);
  const fromFirst = distances(cells, turn);
  const fromFar = distances(cells, turn, true);
  const shortest = need(cells, turn);
  const onRoute = empty.filter((cell) => fromFirst[cell] + fromFar[cell] - 1 === shortest);
  if (onRoute.length > 0 && random() < 0.7) return pick(onRoute);
  const beside = empty.filter((cell) => NB[cell].some((next) => cells[next] !== -1));
  return pick(beside.length > 0 ? beside : empty);
}

/** The candidate that leaves the best position after the rival's best answer. */
function hardCell(cells: Cells, side: Side, ranking: Rated[]): number {
  const rival = other(side);
  const afterAnswer = () => (connected(cells, rival) ? LOST_RATING : score(cells, side));
  let best: Rated = { cell: ranking[0].cell, rating: Number.NEGATIVE_INFINITY };

  function worstCase({ cell, rating }: Rated): number {
    let worst = Number.POSITIVE_INFINITY;
    for (const answer of ranking.slice(0, ANSWER_COUNT)) {
      if (answer.cell === cell) continue;
      worst = Math.min(worst, tryStone(cells, answer.cell, rival, afterAnswer));
      if (worst <= best.rating) break; // it can no longer be the best
    }
    return Number.isFinite(worst) ? worst : rating;
  }

  for (const candidate of ranking.slice(0, CANDIDATE_COUNT)) {
    const rating = tryStone(cells, candidate.cell, side, () => worstCase(candidate));
    if (rating > best.rating + 1e-9) best = { cell: candidate.cell, rating };
  }
  return best.cell;
}

/** Returns the result of `judge` while a stone is on an empty cell. */
function tryStone(cells: Cells, cell: number, side: Side, judge: () => number): number {
  cells[cell] = side;
  const value = judge();
  cells[cell] = -1;
  return value;
}
