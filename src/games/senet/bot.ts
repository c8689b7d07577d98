import type { Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import {
  clone,
  EMPTY,
  HAPPY,
  isProtected,
  moves,
  N,
  PROB,
  play,
  type SenetState,
  setRoll,
} from "./rules";

const WIN_VALUE = 10_000;
const OFF_VALUE = 40; // for a piece that has left the board; more than on the last square
const MAX_DEPTH = 8;
const NODES_PER_CLOCK = 256; // visited between two looks at the clock

function pieceValue(board: number[], square: number): number {
  let value = square + 1;
  if (square >= HAPPY) return square === HAPPY ? value + 2 : value;
  if (isProtected(board, square)) return value + 1.5;
  // a swap costs about twice its distance
  const foe = 1 - board[square];
  for (let d = 1; d <= 5 && d <= square; d++) {
    if (board[square - d] === foe) value -= 2 * d * PROB[d];
  }
  return value;
}

/** What a state is worth to a side; higher is better. */
export function evaluate({ b, off, winner }: SenetState, side: number): number {
  if (winner >= 0) return winner === side ? WIN_VALUE : -WIN_VALUE;
  let value = OFF_VALUE * (off[side] - off[1 - side]);
  for (let i = 0; i < N; i++) {
    if (b[i] !== EMPTY) value += b[i] === side ? pieceValue(b, i) : -pieceValue(b, i);
  }
  return value;
}

function after(state: SenetState, from: number): SenetState {
  const next = clone(state);
  play(next, from);
  next.last = null; // the search doesn't need it, and would have to copy it every time
  return next;
}

/** The square with the highest worth; the first one on a tie. */
function best(squares: number[], worth: (square: number) => number): number {
  const values = squares.map(worth);
  return squares[values.indexOf(Math.max(...values))];
}

/** Expectimax over the five throws, one level deeper at a time until the time is up. */
export function search(state: SenetState, ms: number, maxDepth = MAX_DEPTH): number {
  const side = state.turn;
  const deadline = performance.now() + ms;
  let nodes = 0;
  let isLate = false;

  function chance(node: SenetState, depth: number): number {
    if (node.winner >= 0 || depth <= 0) return evaluate(node, side);
    let sum = 0;
    for (let roll = 1; roll <= 5; roll++) {
      if (++nodes % NODES_PER_CLOCK === 0 && performance.now() > deadline) isLate = true;
      if (isLate) break;
      const thrown = clone(node);
      sum +=
        PROB[roll] *
        (setRoll(thrown, roll)?.passed ? chance(thrown, depth - 1) : choice(thrown, depth));
    }
    return sum;
  }

  function choice(node: SenetState, depth: number): number {
    const sign = node.turn === side ? 1 : -1;
    let most = Number.NEGATIVE_INFINITY;
    for (const from of moves(node)) {
      most = Math.max(most, sign * chance(after(node, from), depth - 1));
    }
    return sign * most;
  }

  let squares = moves(state);
  for (let depth = 1; depth <= maxDepth; depth++) {
    const found = best(squares, (from) => chance(after(state, from), depth - 1));
    if (isLate) break;
    squares = [found, ...squares.filter((from) => from !== found)];
  }
  return squares[0];
}

/** Returns the square of the piece to move by the current throw; -1 if there is none. */
export function think(
  state: SenetState,
  level: Level,
  random: Random = Math.random,
  ms = 450,
): number {
  const squares = moves(state);
  if (squares.length <= 1) return squares[0] ?? -1;
  if (level === "easy") return squares[Math.floor(random() * squares.length)];
  if (level === "hard") return search(state, ms);
  return best(squares, (from) => evaluate(after(state, from), state.turn) + random());
}
