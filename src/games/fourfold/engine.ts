/*
 * Applies the rules to plain state objects, checks stored states and finds starting positions for
 * the daily game. A piece takes two plies: `give` passes the turn to the other seat, then `place`
 * leaves it there, so that the seat that placed gives next. Both change the state they get and
 * return false, with nothing changed, for an illegal move; a caller that needs the old state
 * clones it first. `valid` relies on this fixed order to work out plies and turn from the number
 * of pieces on the board.
 */
import { withDraws } from "../../core/random";
import { isList, isWhole } from "../../game-kit/rules/checks";
import { LEVELS } from "../../game-kit/rules/levels";
import {
  avail,
  availMask,
  type Board,
  CELL_LINES,
  CELLS,
  count,
  danger,
  dangerAfter,
  emptyCells,
  type FourfoldState,
  isPiece,
  LINES,
  lineWins,
  other,
  over,
  PIECES,
  type Seat,
  SIXTEEN,
  shares,
  TRAITS,
  winningLines,
  winsAt,
} from "./board";
import { think } from "./bot";

const DAILY_PIECES = 4; // already on the board in a daily
const DAILY_TRIES = 500;

/** Who places piece number n, starting from 0. */
const placer = (first: Seat, n: number): Seat => (n % 2 === 0 ? other(first) : first);

/**
 * An empty cell is stored as -1.
 */
const isCell = (value: unknown): value is number => value === -1 || isPiece(value);

/** Whether the piece in hand doesn't win at once, and a safe piece can be handed over afterwards. */
function isFairStart(state: FourfoldState): boolean {
  const { board, hand } = state;
  // A win at once would leave nothing to play for.
  if (danger(board) & (1 << hand)) return false;
  const left = availMask(state);
  // One cell is enough: with the piece in hand placed there, some piece left over must not win
  // anywhere for the other seat.
  return emptyCells(board).some((cell) => (left & ~dangerAfter(board, cell, hand)) !== 0);
}

export function FourfoldEngineFactory() {
  function newGame(starter?: unknown): FourfoldState {
    // Anything but the number 1, also undefined, lets seat 0 give first.
    const first = starter === 1 ? 1 : 0;
    return {
      board: new Array(CELLS).fill(-1),
      hand: -1,
      turn: first,
      phase: "give",
      first,
      winner: -1,
      draw: false,
      plies: 0,
      last: -1,
    };
  }

  // The board is the only array in the state, so copying it separately makes the two states
  // independent.
  const clone = (state: FourfoldState): FourfoldState => ({ ...state, board: state.board.slice() });

  /** Hands a piece to the other seat. Returns false if the move is illegal. */
  function give(state: FourfoldState, piece: number): boolean {
    if (state.phase !== "give" || over(state) || !avail(state).includes(piece)) return false;
    state.hand = piece;
    state.phase = "place";
    state.turn = other(state.turn);
    state.plies++;
    return true;
  }

  /** Places the piece in hand. Returns false if the move is illegal. */
  function place(state: FourfoldState, cell: number): boolean {
    const { board } = state;
    if (state.phase !== "place" || over(state) || !emptyCells(board).includes(cell)) return false;
    board[cell] = state.hand;
    state.last = cell;
    state.hand = -1;
    state.phase = "give";
    state.plies++;
    // Only lines through the new piece can have changed. A win is checked before the draw, so a
    // last piece that fills the board and completes a line counts as a win.
    if (CELL_LINES[cell].some((line) => lineWins(board, line))) state.winner = state.turn;
    else state.draw = count(board) === CELLS;
    return true;
  }

  const winningLine = (board: Board): number[] | null => winningLines(board)[0] ?? null;

  /** Whether a stored state can be reached by playing. */
  function valid(saved: unknown): saved is FourfoldState {
    // A missing state becomes an empty object, whose undefined board fails the next check.
    const state = (saved ?? {}) as Record<string, unknown>;
    const { board, hand, turn, first, winner, draw, plies, last } = state;
    if (!isList(board, isCell) || board.length !== CELLS) return false;
    const n = count(board);
    // A set drops duplicates, so its size falls below the count if a piece is on the board twice.
    if (new Set(board.filter(isPiece)).size !== n || (first !== 0 && first !== 1)) return false;
    // -1 is accepted even with pieces on the board, because a daily position starts that way.
    if (!isWhole(last, -1) || (last >= 0 && !isPiece(board[last]))) return false;
    const lines = winningLines(board);
    if (draw !== (n === CELLS && lines.length === 0)) return false;

    if (state.phase === "place") {
      const isRunning = winner === -1 && lines.length === 0;
      const isHanded = isPiece(hand) && !board.includes(hand);
      // Each placed piece took two plies, and the piece in hand adds one. With 2 pieces down and
      // seat 0 first, plies must be 5 and seat 1 must be placing.
      return isRunning && isHanded && plies === 2 * n + 1 && turn === placer(first, n);
    }
    if (state.phase !== "give" || hand !== -1 || plies !== 2 * n) return false;
    // The seat that placed the latest piece gives next; on an empty board it is the first seat.
    if (turn !== (n === 0 ? first : placer(first, n - 1))) return false;
    if (lines.length === 0) return winner === -1;
    // Play stops at the first win, so the last piece must be on every winning line. Without a
    // recorded last cell this can't be checked.
    return winner === turn && (last === -1 || lines.every((line) => line.includes(last)));
  }

  /** A fair position with four pieces on the board and one in seat 0's hand, or null. */
  function dailyPosition(draw: () => number = Math.random): FourfoldState | null {
    const random = withDraws(draw);
    for (let tries = 0; tries < DAILY_TRIES; tries++) {
      // The same list serves for piece numbers and cell numbers, since both run from 0 to 15.
      const pieces = random.shuffle(SIXTEEN);
      const cells = random.shuffle(SIXTEEN);
      // With seat 1 as the first to give, the fifth piece falls to seat 0, and plies is 2 * 4 + 1
      // = 9. Other values would fail `valid`.
      const state: FourfoldState = {
        ...newGame(1),
        turn: 0,
        phase: "place",
        plies: 2 * DAILY_PIECES + 1,
      };
      for (let k = 0; k < DAILY_PIECES; k++) state.board[cells[k]] = pieces[k];
      if (winningLine(state.board)) continue;
      // Tries the 12 remaining pieces in shuffled order as the piece in hand. The candidates share
      // one board array, but only one of them is returned.
      const start = pieces
        .slice(DAILY_PIECES)
        .map((hand) => ({ ...state, hand }))
        .find(isFairStart);
      if (start) return start;
    }
    return null;
  }

  return {
    PIECES,
    TRAITS,
    LINES,
    CELL_LINES,
    LEVELS,
    shares,
    newGame,
    clone,
    give,
    place,
    avail,
    winningLine,
    winningLines,
    winsAt,
    danger,
    valid,
    think,
    dailyPosition,
  };
}
