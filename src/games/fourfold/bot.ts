import { type Rng, withDraws } from "../../core/random";
import {
  avail,
  availMask,
  type Board,
  bits,
  CELLS,
  danger,
  emptyCells,
  type FourfoldState,
  over,
  winsAt,
} from "./board";

/** The bot's decision. The field that the current phase doesn't need may be -1. */
export interface Decision {
  cell: number;
  give: number;
}

interface Valued extends Decision {
  value: number;
}

/** The value of a win. The number of empty cells is added, so that early wins count more. */
const WIN = 100;
const INFINITE = 1000; // larger than any value
const BUDGET_MS = 150;

/** Thrown to abort a search that has run out of time. */
const ABORT = Symbol("out of time");
let nodes = 0;
let deadline = 0; // timestamp in ms; 0 for none

/**
 * The value of a whole turn for the seat that has to place `hand`: it chooses a cell, then a piece
 * of the set `available` for the other seat. `winners` is the set of pieces that would win at once.
 * Positions in which the game isn't decided count 0.
 */
function search(
  board: Board,
  hand: number,
  available: number,
  empties: number,
  depth: number,
  alpha: number,
  beta: number,
  winners: number,
): number {
  if (++nodes % 1024 === 0 && deadline !== 0 && Date.now() > deadline) throw ABORT;
  if (winners & (1 << hand)) return WIN + empties;
  if (empties === 1 || depth === 0) return 0;
  let best = -(WIN + empties - 1); // if every piece left lets the other seat win
  // the earliest win left is on our next turn, if the search reaches that far
  const enough = Math.min(beta, depth > 1 && empties > 2 ? WIN + empties - 2 : 0);
  if (alpha >= enough) return enough;
  for (let cell = 0; cell < CELLS && best < enough; cell++) {
    if (board[cell] !== -1) continue;
    board[cell] = hand;
    const risky = danger(board);
    for (let safe = available & ~risky; safe !== 0 && best < enough; safe &= safe - 1) {
      const bit = safe & -safe;
      const piece = 31 - Math.clz32(bit);
      const floor = Math.max(alpha, best);
      const reply = search(
        board,
        piece,
        available ^ bit,
        empties - 1,
        depth - 1,
        0 - enough,
        0 - floor,
        risky,
      );
      best = Math.max(best, 0 - reply);
    }
    board[cell] = -1;
  }
  return best;
}

/** The best cell for the piece in hand. Shuffling makes the choice between equal cells random. */
function rootPlace(state: FourfoldState, depth: number, random: Rng): Valued {
  const board = state.board.slice();
  const available = availMask(state);
  const cells = random.shuffle(emptyCells(board));
  const wins = winsAt(board, state.hand);
  if (wins.length > 0) return { cell: random.pick(wins), give: -1, value: WIN + cells.length };
  if (cells.length === 1) return { cell: cells[0], give: -1, value: 0 };

  const left = cells.length - 1;
  let best: Valued = { cell: -1, give: -1, value: -INFINITE };
  for (const cell of cells) {
    board[cell] = state.hand;
    const risky = danger(board);
    const safe = random.shuffle(bits(available & ~risky));
    if (safe.length === 0 && -(WIN + left) > best.value) {
      best = { cell, give: random.pick(bits(available)), value: -(WIN + left) };
    }
    for (const give of safe) {
      const rest = available ^ (1 << give);
      const value =
        0 - search(board, give, rest, left, depth - 1, -INFINITE, 0 - best.value, risky);
      if (value > best.value) best = { cell, give, value };
    }
    board[cell] = -1;
  }
  return best;
}

/** The best piece to hand over. */
function rootGive(state: FourfoldState, depth: number, random: Rng): Valued {
  const board = state.board.slice();
  const available = availMask(state);
  const empties = emptyCells(board).length;
  const risky = danger(board);
  let best: Valued = { cell: -1, give: -1, value: -INFINITE };
  for (const give of random.shuffle(bits(available))) {
    const rest = available ^ (1 << give);
    const value = 0 - search(board, give, rest, empties, depth, -INFINITE, 0 - best.value, risky);
    if (value > best.value) best = { cell: -1, give, value };
  }
  return best;
}

/** Sometimes misses a win, and half of the time ignores which pieces are safe to hand over. */
function easyDecision(state: FourfoldState, random: Rng): Decision {
  const { board, hand } = state;
  if (state.phase === "give") {
    const safe = bits(availMask(state) & ~danger(board));
    return { cell: -1, give: random.pick(safe.length > 0 && random() < 0.5 ? safe : avail(state)) };
  }
  const wins = winsAt(board, hand);
  const cell = wins.length > 0 && random() < 0.6 ? wins[0] : random.pick(emptyCells(board));
  return { cell, give: -1 };
}

/** Searches one turn deeper each time, until the game is decided or time runs out. */
function deepen(
  first: Valued,
  look: (depth: number) => Valued,
  maxDepth: number,
  ms: number,
): Valued {
  let best = first;
  nodes = 0;
  deadline = Date.now() + ms;
  try {
    for (let depth = 2; depth <= maxDepth && Math.abs(best.value) < WIN; depth++) {
      best = look(depth);
    }
  } catch (error) {
    if (error !== ABORT) throw error;
  } finally {
    deadline = 0;
  }
  return best;
}

/** The bot's decision for the seat to move. `budget` is the hard bot's time limit in ms. */
export function think(
  state: FourfoldState,
  level: string,
  draw: () => number = Math.random,
  { budget }: { budget?: number } = {},
): Decision {
  if (over(state)) return { cell: -1, give: -1 };
  const random = withDraws(draw);
  if (level === "easy") return easyDecision(state, random);
  const look = (depth: number) =>
    (state.phase === "give" ? rootGive : rootPlace)(state, depth, random);
  const maxDepth = emptyCells(state.board).length;
  const { cell, give } =
    level === "hard" ? deepen(look(1), look, maxDepth, budget || BUDGET_MS) : look(1);
  return { cell, give };
}
