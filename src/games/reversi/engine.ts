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

/** A disc that a player has placed. */
export interface ReversiMove {
  i: number; // its square
  t: Player; // who played it
  f: number[]; // the squares of the discs it flipped
}

export interface ReversiState {
  /** In "ai", black plays against the bot. In any other mode, undo takes back a single move. */
  mode: string;
  board: Board;
  turn: Player;
  history: ReversiMove[]; // oldest first
}

export interface MoveResult {
  flips: number[];
  /** The player who has no move and has to pass, or 0. */
  passed: 0 | Player;
  /** Whether nobody can move any more. */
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

  /** Plays a square for the side to move, then handles a pass. Null if the move is illegal. */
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
   * Undoes the last move; against the bot, also the moves before it, until black is to move again.
   * Returns the number of undone moves.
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

  /** The square of the last move; -1 before the first. */
  const lastSquare = ({ history }: Pick<ReversiState, "history">): number =>
    history.length ? history[history.length - 1].i : -1;

  /** Plays a list of squares as a new game. Returns null if one of them isn't a legal move. */
  function replay(squares: unknown[]): ReversiState | null {
    const state = newState("2p");
    const isLegal = (i: unknown) => typeof i === "number" && applyMove(state, i) !== null;
    return squares.every(isLegal) ? state : null;
  }

  /** An opening of `plies` random moves, with one draw for each. */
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

  /** Whether a stored record has the form of a game, with no square off the board. */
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
