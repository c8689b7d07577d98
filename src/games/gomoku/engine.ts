import { isWhole } from "../../game-kit/rules/checks";
import { type Board, idx, midOf, SIZES, type Side, winLine, winsAt } from "./board";
import { candidates, evaluate, scoreMove, think } from "./bot";

export interface MoveResult {
  board: Board; // a copy with the new stone
  won: boolean;
  line: number[] | null; // the winning line
  draw: boolean;
  move: number;
}

const OPENING: Side[] = [1, 2, 1, 2]; // the stones on the board at the start of a daily

export function GomokuEngineFactory() {
  const emptyBoard = (n: number): Board => new Array(n * n).fill(0);

  const isFull = (board: Board): boolean => !board.includes(0);

  /** Places a stone on a copy of the board, or returns null if the crossing is occupied or invalid. */
  function applyMove(before: Board, n: number, move: number, side: Side): MoveResult | null {
    if (!isWhole(move, 0) || before[move] !== 0) return null;
    const board = before.slice();
    board[move] = side;
    const line = winLine(board, n, move, side);
    return { board, won: line !== null, line, draw: line === null && isFull(board), move };
  }

  /** Four random stones on the central five by five crossings. Each row is drawn before its column. */
  function dailyOpening(random: () => number, n: number) {
    const board = emptyBoard(n);
    const line = () => midOf(n) - 2 + Math.floor(random() * 5);
    const moves = OPENING.map((side) => {
      let i = idx(n, line(), line());
      while (board[i] !== 0) i = idx(n, line(), line());
      board[i] = side;
      return i;
    });
    return { board, moves, turn: 1 as Side };
  }

  return {
    SIZES,
    idx,
    midOf,
    emptyBoard,
    winLine,
    winsAt,
    isFull,
    candidates,
    scoreMove,
    evaluate,
    think,
    applyMove,
    dailyOpening,
  };
}
