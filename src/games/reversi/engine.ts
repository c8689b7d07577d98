import { isList, isWhole } from "../../game-kit/rules/checks";
import {
  type Board,
  CELLS,
  CORNERS,
  canPlay,
  count,
  flipsFor,
  initial,
  isOver,
  legalMoves,
  lift,
  N,
  opponent,
  type Player,
  place,
} from "./board";
import { aiMove, evaluate } from "./bot";

/** One disc put down. */
export interface ReversiMove {
  i: number; // its square
  t: Player; // who played it
  f: number[]; // the squares that it turned
}

export interface ReversiState {
  /** "ai" is a game of black against the bot; in any other, moves are taken back one by one. */
  mode: string;
  board: Board;
  turn: Player;
  history: ReversiMove[]; // oldest first
}

export interface MoveResult {
  flips: number[];
  /** The player who had no move and was passed over, else 0. */
  passed: 0 | Player;
  /** Nobody can move any more. */
  over: boolean;
}

const isSquare = (value: unknown): value is number => isWhole(value, 0, CELLS - 1);
const isPlayer = (value: unknown): value is Player => isWhole(value, 1, 2);
const isDisc = (value: unknown): value is Board[number] => isWhole(value, 0, 2);

const isMove = (value: unknown): value is ReversiMove => {
  const { i, t, f } = (value ?? {}) as Record<string, unknown>;
  return isSquare(i) && isPlayer(t) && isList(f, isSquare);
};

export function ReversiEngineFactory() {
  const newState = (mode = "ai"): ReversiState => ({
    mode,
    board: initial(),
    turn: 1,
    history: [],
  });

  /** Plays a square for the side to move; null when the move is illegal. Passes happen in here. */
  function applyMove(state: ReversiState, i: number): MoveResult | null {
    const { board, turn } = state;
    if (!canPlay(board, i, turn)) return null;
    const flips = place(board, i, turn);
    state.history.push({ i, t: turn, f: flips });
    const next = opponent(turn);
    const over = isOver(board);
    const passed = over || legalMoves(board, next).length > 0 ? 0 : next;
    state.turn = passed ? turn : next;
    return { flips, passed, over };
  }

  /**
   * Takes the last move back; against the bot also the moves before it, until black is to move
   * again. Tells how many.
   */
  function takeBack(state: ReversiState): number {
    let taken = 0;
    for (let move = state.history.pop(); move; move = state.history.pop()) {
      lift(state.board, move.i, move.t, move.f);
      state.turn = move.t;
      taken++;
      if (state.mode !== "ai" || state.turn === 1) break;
    }
    return taken;
  }

  /** The square of the last move, -1 before the first. */
  const lastSquare = ({ history }: Pick<ReversiState, "history">): number =>
    history.length ? history[history.length - 1].i : -1;

  /** The game that a list of squares makes; null when one of them is no legal move. */
  function replay(squares: unknown[]): ReversiState | null {
    const state = newState("2p");
    const isLegal = (i: unknown) => typeof i === "number" && applyMove(state, i) !== null;
    return squares.every(isLegal) ? state : null;
  }

  /** A game that begins after some random moves; one draw for each. */
  function dailyOpening(random: () => number, plies: number) {
    const state = newState();
    for (let ply = 0; ply < plies; ply++) {
      const squares = legalMoves(state.board, state.turn);
      if (squares.length === 0) break;
      applyMove(state, squares[Math.floor(random() * squares.length)]);
    }
    const { board, turn, history } = state;
    return { board, turn, moves: history.map(({ i }) => i) };
  }

  /** Whether a stored game has the shape of one, so that no move in it reaches off the board. */
  function valid(saved: unknown): saved is Omit<ReversiState, "mode"> {
    const { board, turn, history } = (saved ?? {}) as Record<string, unknown>;
    return (
      isList(board, isDisc) && board.length === CELLS && isPlayer(turn) && isList(history, isMove)
    );
  }

  return {
    N,
    CORNERS,
    initial,
    flipsFor,
    legalMoves,
    count,
    isOver,
    newState,
    applyMove,
    takeBack,
    lastSquare,
    replay,
    evaluate,
    aiMove,
    dailyOpening,
    valid,
  };
}

export type ReversiEngine = ReturnType<typeof ReversiEngineFactory>;
