import type { Random } from "../../game-kit/rules/draws";
import { readLevel } from "../../game-kit/rules/levels";
import { group, isEye, NB, PASS, POINTS } from "./board";
import { tryOut } from "./playout";
import { clone, type GoState, legal, play } from "./state";

/** How many playouts to run for a move. */
export const BUDGET = { easy: 150, medium: 1500, hard: 5000 };

interface Candidate {
  point: number;
  after: GoState;
  wins: number;
  tries: number;
}

/** How many stones in atari a move captures or saves. */
function atariStake({ board, turn }: GoState, point: number, after: GoState): number {
  const isSaved = group(after.board, point, true).libs > 1;
  const atStake = new Set<number>();
  for (const next of NB[point]) {
    if (board[next] === 0 || (board[next] === turn && !isSaved)) continue;
    const { stones, libs } = group(board, next, true);
    if (libs === 1) for (const stone of stones) atStake.add(stone);
  }
  return atStake.size;
}

/** A candidate move. With `isAlert`, moves that capture or save stones start with some playouts won. */
function candidate(state: GoState, point: number, isAlert: boolean): Candidate {
  const after = clone(state);
  play(after, point);
  const prior = isAlert ? Math.min(40, 8 * atariStake(state, point, after)) : 0;
  return { point, after, wins: prior, tries: prior };
}

/** Picks the candidate for the next playout by UCB1. Untried candidates come first, in random order. */
function select(candidates: Candidate[], total: number, random: Random): Candidate {
  const curiosity = 2 * Math.log(total + 1);
  let chosen = candidates[0];
  let most = -1;
  for (const one of candidates) {
    const urge =
      one.tries > 0 ? one.wins / one.tries + Math.sqrt(curiosity / one.tries) : 1e9 + random();
    if (urge <= most) continue;
    most = urge;
    chosen = one;
  }
  return chosen;
}

const rate = ({ wins, tries }: Candidate): number => (tries > 0 ? wins / tries : 0);

/** The move with the best results in playouts for the side to move: a point, or `PASS`. */
export function think(
  state: GoState,
  level: string,
  random: Random = Math.random,
  budget = 0,
): number {
  const moves = POINTS.filter(
    (point) => !isEye(state.board, point, state.turn) && legal(state, point),
  ).map((point) => candidate(state, point, level !== "easy"));
  if (moves.length === 0) return PASS;

  const pass = candidate(state, PASS, false);
  const candidates = [pass, ...moves];
  const playouts = budget || BUDGET[readLevel(level)];
  for (let total = 0; total < playouts; total++) {
    const tried = select(candidates, total, random);
    if (tryOut(tried.after, random).winner === state.turn) tried.wins++;
    tried.tries++;
  }

  const best = moves.reduce((a, b) =>
    rate(b) > rate(a) || (rate(b) === rate(a) && b.tries > a.tries) ? b : a,
  );
  const shouldPass = state.passes > 0 && rate(pass) > 0.5 && rate(pass) >= rate(best) - 0.02;
  return shouldPass ? PASS : best.point;
}
