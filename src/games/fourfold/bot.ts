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

/** The bot's answer; the field that the phase does not ask for may be -1. */
export interface Decision {
  cell: number;
  give: number;
}

interface Valued extends Decision {
  value: number;
}

/** A won game is worth this plus its empty cells: the bot wins early and loses late. */
const WIN = 100;
const BEYOND = 1000; // any value
const BUDGET_MS = 150;

/** Thrown through a search whose time is over. */
const ABORT = Symbol("out of time");
let nodes = 0;
let deadline = 0; // wall clock, ms; 0 for none

/**
 * The value of a whole turn for the seat that holds `hand`: a cell for it, then a piece of the set
 * `av` for the rival. `dm` is the board's danger set. Only the end of a game has a value.
 */
function search(
  board: Board,
  hand: number,
  av: number,
  empties: number,
  depth: number,
  alpha: number,
  beta: number,
  dm: number,
): number {
  if (++nodes % 1024 === 0 && deadline !== 0 && Date.now() > deadline) throw ABORT;
  if (dm & (1 << hand)) return WIN + empties;
  if (empties === 1 || depth === 0) return 0;
  let best = -(WIN + empties - 1); // when every piece that is left wins for the rival
  // the soonest win still to be had is the next turn's, and that only within the look-ahead
  const enough = Math.min(beta, depth > 1 && empties > 2 ? WIN + empties - 2 : 0);
  if (alpha >= enough) return enough;
  for (let cell = 0; cell < CELLS && best < enough; cell++) {
    if (board[cell] !== -1) continue;
    board[cell] = hand;
    const risky = danger(board);
    for (let safe = av & ~risky; safe !== 0 && best < enough; safe &= safe - 1) {
      const bit = safe & -safe;
      const piece = 31 - Math.clz32(bit);
      const floor = Math.max(alpha, best);
      const reply = search(
        board,
        piece,
        av ^ bit,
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

/** The best cell for the piece in hand. The shuffles let equal ones fall at random. */
function rootPlace(state: FourfoldState, depth: number, random: Rng): Valued {
  const board = state.board.slice();
  const av = availMask(state);
  const cells = random.shuffle(emptyCells(board));
  const wins = winsAt(board, state.hand);
  if (wins.length > 0) return { cell: random.pick(wins), give: -1, value: WIN + cells.length };
  if (cells.length === 1) return { cell: cells[0], give: -1, value: 0 };

  const left = cells.length - 1;
  let best: Valued = { cell: -1, give: -1, value: -BEYOND };
  for (const cell of cells) {
    board[cell] = state.hand;
    const risky = danger(board);
    const safe = random.shuffle(bits(av & ~risky));
    if (safe.length === 0 && -(WIN + left) > best.value) {
      best = { cell, give: random.pick(bits(av)), value: -(WIN + left) };
    }
    for (const give of safe) {
      const rest = av ^ (1 << give);
      const value = 0 - search(board, give, rest, left, depth - 1, -BEYOND, 0 - best.value, risky);
      if (value > best.value) best = { cell, give, value };
    }
    board[cell] = -1;
  }
  return best;
}

/** The best piece to hand over. */
function rootGive(state: FourfoldState, depth: number, random: Rng): Valued {
  const board = state.board.slice();
  const av = availMask(state);
  const empties = emptyCells(board).length;
  const risky = danger(board);
  let best: Valued = { cell: -1, give: -1, value: -BEYOND };
  for (const give of random.shuffle(bits(av))) {
    const rest = av ^ (1 << give);
    const value = 0 - search(board, give, rest, empties, depth, -BEYOND, 0 - best.value, risky);
    if (value > best.value) best = { cell: -1, give, value };
  }
  return best;
}

/** Overlooks a win now and then, and half the time does not look at what it gives away. */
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

/** Looks one turn deeper at a time, until the game is decided or the time is over. */
function deepen(
  first: Valued,
  look: (depth: number) => Valued,
  deepest: number,
  ms: number,
): Valued {
  let best = first;
  nodes = 0;
  deadline = Date.now() + ms;
  try {
    for (let depth = 2; depth <= deepest && Math.abs(best.value) < WIN; depth++) best = look(depth);
  } catch (error) {
    if (error !== ABORT) throw error;
  } finally {
    deadline = 0;
  }
  return best;
}

/** The bot's decision for the seat in turn. `budget` is the hard bot's time, in ms. */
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
  const deepest = emptyCells(state.board).length;
  const { cell, give } =
    level === "hard" ? deepen(look(1), look, deepest, budget || BUDGET_MS) : look(1);
  return { cell, give };
}
