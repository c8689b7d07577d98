import { type Rng, withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { type ChainState, legalMoves, neighbours } from "./board";
import { after } from "./bursts";

const WIN = 1e7;
const EASY_GREEDY = 0.3; // probability that the easy bot plays a greedy move

/** Rates a board for a colour: orbs count, and cells that are hard to take or ready to burst. */
export function evaluate(state: ChainState, color: number): number {
  const { owner, orbs, winner, out } = state;
  if (winner || out[color]) return winner === color ? WIN : -WIN;
  const around = neighbours(state.cols, state.rows);
  const isReady = (cell: number) => orbs[cell] === around[cell].length - 1;
  const isThreat = (cell: number) => owner[cell] !== color && isReady(cell);
  let value = 0;
  for (let cell = 0; cell < owner.length; cell++) {
    if (owner[cell] !== color) {
      value -= orbs[cell] / 2;
      continue;
    }
    const place = 5 - around[cell].length; // 3 in a corner, 1 inside
    value += orbs[cell];
    if (around[cell].some(isThreat)) value -= place;
    else value += (place > 1 ? place : 0) + (isReady(cell) ? 2 : 0);
  }
  return value;
}

/** Returns the first move with the highest value; -1 if there are no moves. */
function bestOf(moves: number[], rate: (cell: number) => number): number {
  const values = moves.map(rate);
  return moves[values.indexOf(Math.max(...values))] ?? -1;
}

const greedy = (state: ChainState, draws: Rng): number =>
  bestOf(draws.shuffle(legalMoves(state)), (cell) => evaluate(after(state, cell), state.turn));

/** Chooses a cell for the colour to move; -1 if it has none. Dailies depend on the draws' order. */
export function think(state: ChainState, level: Level, random: () => number = Math.random): number {
  const draws = withDraws(random);
  const moves = draws.shuffle(legalMoves(state));
  if (moves.length === 0) return -1;
  const winning = moves.find((cell) => after(state, cell).winner === state.turn);
  if (winning !== undefined) return winning;
  if (level === "easy") return draws() < EASY_GREEDY ? greedy(state, draws) : moves[0];
  if (level !== "hard") return greedy(state, draws);
  return bestOf(moves, (cell) => {
    const next = after(state, cell);
    const answer = greedy(next, draws);
    return evaluate(answer < 0 ? next : after(next, answer), state.turn);
  });
}
