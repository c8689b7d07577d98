import { type Board, isRepeat, makeBoard, makeNull, unmakeMove, unmakeNull } from "./board";
import { F_EP, fromOf, KING, MAX_MOVES, MAXPLY, PAWN, promotionOf, toOf } from "./codes";
import { evaluate } from "./evaluation";
import { gen, inCheck, tryMove } from "./moves";
import { VAL_EG, VAL_MG } from "./tables";

export const INF = 32000;
/** Score of a mate, from which the number of plies from the root to the mate is subtracted. */
export const MATE = 30000;
const MATE_BOUND = 29000;

export const isMateScore = (score: number) => Math.abs(score) > MATE_BOUND;

const TT_BITS = 19;
const EXACT = 1;
const LOWER = 2;
const UPPER = 3;

/** Creates everything a search uses. Only the table of known positions is kept between searches. */
export const makeSearch = () => ({
  board: makeBoard(),
  table: {
    key: new Int32Array(1 << TT_BITS),
    move: new Int32Array(1 << TT_BITS),
    score: new Int16Array(1 << TT_BITS),
    depth: new Int8Array(1 << TT_BITS),
    flag: new Int8Array(1 << TT_BITS),
  },
  moves: new Int32Array(MAXPLY * MAX_MOVES),
  promise: new Int32Array(MAXPLY * MAX_MOVES), // by move: the most promising is tried first
  killers: new Int32Array(MAXPLY * 2), // by ply: the last two quiet moves that refuted a line
  history: new Int32Array(16 * 128), // by code * 128 + target: sum of depth² over its refutations
  nodes: 0,
  stopped: false,
  isLate: (): boolean => false,
});

export type Search = ReturnType<typeof makeSearch>;

/** Prepares a new search, which will stop soon after `isLate` returns true. */
export function begin(state: Search, isLate: () => boolean): void {
  state.nodes = 0;
  state.stopped = false;
  state.isLate = isLate;
  state.killers.fill(0);
  state.history.fill(0);
}

/** Counts a node; returns whether the search has stopped. */
function tick(state: Search): boolean {
  if ((++state.nodes & 1023) === 0 && state.isLate()) state.stopped = true;
  return state.stopped;
}

const slotOf = (board: Board) => board.h1 & ((1 << TT_BITS) - 1);

/** Returns the best move that the table has for the position; 0 for none. */
export const knownMove = ({ board, table }: Search) =>
  table.key[slotOf(board)] === board.h2 ? table.move[slotOf(board)] : 0;

/** Converts mate scores: the table counts plies from its position, the search from the root. */
function shiftMate(score: number, plies: number): number {
  if (!isMateScore(score)) return score;
  return score > 0 ? score + plies : score - plies;
}

function order(state: Search, end: number, ply: number, first: number): void {
  const { moves, promise, killers, history } = state;
  const { squares } = state.board;
  for (let i = ply * MAX_MOVES; i < end; i++) {
    const move = moves[i];
    const piece = squares[fromOf(move)];
    const prey = move & F_EP ? PAWN : squares[toOf(move)] & 7;
    if (move === first) promise[i] = 2_000_000;
    else if (prey) promise[i] = 1_000_000 + 10 * VAL_MG[prey] - (piece & 7);
    else if (promotionOf(move)) promise[i] = 900_000;
    else if (move === killers[ply * 2]) promise[i] = 800_000;
    else if (move === killers[ply * 2 + 1]) promise[i] = 790_000;
    else promise[i] = history[piece * 128 + toOf(move)];
  }
}

/**
 * Takes out the most promising move from index `next` on, and puts the move at `next` in its place.
 * This beats sorting, as most lists end in a cutoff.
 */
function pick({ moves, promise }: Search, next: number, end: number): number {
  let best = next;
  for (let i = next + 1; i < end; i++) if (promise[i] > promise[best]) best = i;
  const move = moves[best];
  moves[best] = moves[next];
  promise[best] = promise[next];
  return move;
}

/** Searches captures until the position is quiet enough to evaluate. */
export function quiesce(state: Search, least: number, beta: number, ply: number): number {
  if (tick(state)) return 0;
  const { board } = state;
  const staticScore = evaluate(board);
  if (staticScore >= beta || ply >= MAXPLY - 1) return staticScore;
  let alpha = Math.max(least, staticScore);
  const end = gen(board, state.moves, ply * MAX_MOVES, true);
  order(state, end, ply, 0);
  for (let i = ply * MAX_MOVES; i < end; i++) {
    const move = pick(state, i, end);
    const prey = board.squares[toOf(move)] & 7;
    if (prey && !promotionOf(move) && staticScore + VAL_EG[prey] + 200 < alpha) continue;
    if (!tryMove(board, move)) continue;
    const score = 0 - quiesce(state, 0 - beta, 0 - alpha, ply + 1);
    unmakeMove(board);
    if (state.stopped) return 0;
    if (score >= beta) return score;
    if (score > alpha) alpha = score;
  }
  return alpha;
}

/** Whether the side to move has more than pawns. If not, passing may be better than every move. */
function hasPieces({ squares, side }: Board): boolean {
  for (let square = 0; square < 120; square = (square + 9) & ~8) {
    const type = squares[square] & 7;
    if (type > PAWN && type < KING && squares[square] >> 3 === side) return true;
  }
  return false;
}

/** Whether the side to move would reach `beta` even if it passed. */
function canAffordPass(state: Search, depth: number, beta: number, ply: number): boolean {
  const { board } = state;
  if (depth < 3 || beta >= MATE_BOUND || !hasPieces(board) || evaluate(board) < beta) return false;
  makeNull(board);
  const score = 0 - search(state, depth - 3, 0 - beta, 1 - beta, ply + 1, false);
  unmakeNull(board);
  return score >= beta;
}

/**
 * Returns the score for the side to move; 0 once the search has stopped. Scores are negated as
 * `0 - x`: `-x` can be a negative zero, which isn't a small integer and slows down all arithmetic.
 */
export function search(
  state: Search,
  plies: number,
  alpha: number,
  beta: number,
  ply: number,
  canNull = true,
): number {
  const { board, table } = state;
  if (ply > 0 && (board.half >= 100 || isRepeat(board))) return 0;
  const checked = inCheck(board, board.side);
  const depth = checked ? plies + 1 : plies;
  if (depth <= 0) return quiesce(state, alpha, beta, ply);
  if (tick(state)) return 0;
  if (ply >= MAXPLY - 1) return evaluate(board);

  const slot = slotOf(board);
  if (ply > 0 && table.key[slot] === board.h2 && table.depth[slot] >= depth) {
    const score = shiftMate(table.score[slot], -ply);
    const flag = table.flag[slot];
    if (flag === EXACT || (flag === LOWER && score >= beta)) return score;
    if (flag === UPPER && score <= alpha) return score;
  }
  const first = knownMove(state);
  const isCut = canNull && !checked && ply > 0 && canAffordPass(state, depth, beta, ply);
  if (state.stopped) return 0;
  return isCut ? beta : searchMoves(state, depth, alpha, beta, ply, first, checked);
}

function searchMoves(
  state: Search,
  depth: number,
  least: number,
  beta: number,
  ply: number,
  first: number,
  checked: boolean,
): number {
  const { board, table, killers } = state;
  const end = gen(board, state.moves, ply * MAX_MOVES, false);
  order(state, end, ply, first);
  let alpha = least;
  let best = -INF;
  let bestMove = 0;
  let tried = 0;
  for (let i = ply * MAX_MOVES; i < end && best < beta; i++) {
    const move = pick(state, i, end);
    const isQuiet = !board.squares[toOf(move)] && !(move & F_EP) && !promotionOf(move);
    if (!tryMove(board, move)) continue;
    tried++;
    const isPlain =
      isQuiet && !checked && move !== killers[ply * 2] && move !== killers[ply * 2 + 1];
    const reduction = isPlain ? reductionOf(depth, tried) : 0;
    let score = 0;
    if (tried > 1) score = 0 - search(state, depth - 1 - reduction, -1 - alpha, 0 - alpha, ply + 1);
    if (tried === 1 || (!state.stopped && score > alpha && (reduction > 0 || score < beta))) {
      score = 0 - search(state, depth - 1, 0 - beta, 0 - alpha, ply + 1);
    }
    unmakeMove(board);
    if (state.stopped) return 0;
    if (score <= best) continue;
    best = score;
    bestMove = move;
    if (score > alpha) alpha = score;
    if (score >= beta && isQuiet) noteRefutation(state, move, depth, ply);
  }
  if (tried === 0) return checked ? ply - MATE : 0;

  const slot = slotOf(board);
  table.key[slot] = board.h2;
  table.move[slot] = bestMove;
  table.score[slot] = shiftMate(best, ply);
  table.depth[slot] = depth;
  table.flag[slot] = best >= beta ? LOWER : best > least ? EXACT : UPPER;
  return best;
}

/** Returns by how many plies the first search of a plain move is cut; later moves lose more. */
function reductionOf(depth: number, tried: number): number {
  if (depth >= 5 && tried >= 9) return 2;
  return depth >= 3 && tried >= 4 ? 1 : 0;
}

function noteRefutation(state: Search, move: number, depth: number, ply: number): void {
  const { killers, history, board } = state;
  if (killers[ply * 2] !== move) {
    killers[ply * 2 + 1] = killers[ply * 2];
    killers[ply * 2] = move;
  }
  history[board.squares[fromOf(move)] * 128 + toOf(move)] += depth * depth;
}
