import type { Random } from "../../game-kit/rules/draws";
import { anchors, type CornersState, lay, moves, type Placement } from "./board";
import { N } from "./grid";

const MIDDLE = (N - 1) / 2;
const OPENING_PIECES = 5; // a side's first pieces, which head for the centre
const CANDIDATES = 10; // the best placements, for which the hard bot checks the replies
const BUDGET_MS = 700;

/** Calls `ask` with a piece placed on the board, and takes the piece off again. */
function withPiece<T>(
  state: CornersState,
  side: number,
  placement: Placement,
  ask: (squares: number[]) => T,
): T {
  const squares = lay(state, side, placement);
  const answer = ask(squares);
  for (const square of squares) state.cells[square] = -1;
  state.used[side][placement.p] = 0;
  return answer;
}

const fromCentre = (square: number) =>
  Math.max(Math.abs(Math.floor(square / N) - MIDDLE), Math.abs((square % N) - MIDDLE));

const sum = (numbers: number[]) => numbers.reduce((a, b) => a + b, 0);

/**
 * Rates a placement by its size, by the anchors that both sides have after it and, early in the
 * game, by its distance from the centre.
 */
export function value(state: CornersState, side: number, placement: Placement): number {
  const isEarly = sum(state.used[side]) < OPENING_PIECES;
  return withPiece(state, side, placement, (squares) => {
    const worth =
      4 * squares.length + anchors(state, side).length - 1.2 * anchors(state, 1 - side).length;
    return isEarly ? worth + (MIDDLE - sum(squares.map(fromCentre)) / squares.length) * 1.5 : worth;
  });
}

/** The value of a side's best placement: 0 if it has none, null if time runs out. */
function bestReply(state: CornersState, side: number, deadline: number): number | null {
  const replies = moves(state, side);
  let best = replies.length > 0 ? Number.NEGATIVE_INFINITY : 0;
  for (let k = 0; k < replies.length; k++) {
    if (k % 64 === 0 && Date.now() > deadline) return null;
    best = Math.max(best, value(state, side, replies[k]));
  }
  return best;
}

function lookAhead(state: CornersState, legal: Placement[], deadline: number): Placement {
  const { turn } = state;
  const rated = legal
    .map((placement, k) => ({ placement, k, rating: value(state, turn, placement) }))
    .sort((a, b) => b.rating - a.rating || a.k - b.k);
  let choice = rated[0].placement;
  let best = Number.NEGATIVE_INFINITY;
  for (const { placement, rating } of rated.slice(0, CANDIDATES)) {
    if (Date.now() > deadline) break;
    const reply = withPiece(state, turn, placement, () => bestReply(state, 1 - turn, deadline));
    if (reply === null) break;
    if (rating - 0.8 * reply <= best) continue;
    best = rating - 0.8 * reply;
    choice = placement;
  }
  return choice;
}

/** The bot's placement, or null if none is legal. Only the hard bot has a time limit. */
export function think(
  state: CornersState,
  level: string,
  random: Random,
  budgetMs = 0,
): Placement | null {
  const legal = moves(state, state.turn);
  if (legal.length < 2) return legal[0] ?? null;
  if (level === "easy") return legal[Math.floor(random() * legal.length)];
  if (level !== "medium") return lookAhead(state, legal, Date.now() + (budgetMs || BUDGET_MS));
  const values = legal.map((placement) => value(state, state.turn, placement) + random() * 1.5);
  return legal[values.indexOf(Math.max(...values))];
}
