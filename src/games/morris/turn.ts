import { Tavrin } from "../../core/tavrin";
import { formsMill, type Move, make, other, removable, steps } from "./board";
import type { Picture } from "./picture";
import type { Position } from "./position";

/** A step that has closed a mill. It is shown, but isn't played until the piece to take is chosen. */
interface Mill {
  from: number;
  to: number;
  board: number[]; // after the step
  prey: number[]; // the pieces that may be taken
}

export interface TurnListener {
  onMill(mill: Mill): void;
  /** `isShown`: whether the step is already on the board. */
  onMove(move: Move, isShown: boolean): void;
  onRefused(): void;
}

/** Collects the taps that make up a person's move. */
export function makeTurn({ onMill, onMove, onRefused }: TurnListener) {
  let picked: number | null = null;
  let mill: Mill | null = null;

  const targetsOf = ({ board, hand, turn }: Position, start: number | null): number[] =>
    steps(board, hand, turn).flatMap(([from, to]) => (from === start ? [to] : []));

  function tap(match: Position, point: number): void {
    const isPlacing = match.hand[match.turn] > 0;
    if (mill) take(mill, point);
    else if (!isPlacing && match.board[point] === match.turn) {
      picked = picked === point ? null : point;
      Tavrin.feedback("tap");
    } else if (targetsOf(match, isPlacing ? -1 : picked).includes(point)) {
      step(match, picked ?? -1, point);
    } else onRefused();
  }

  function step({ board, hand, turn }: Position, from: number, to: number): void {
    const move = { from, to, remove: -1 };
    const prey = formsMill(board, turn, to, from) ? removable(board, other(turn)) : [];
    picked = null;
    if (prey.length > 0) {
      mill = { from, to, board: board.slice(), prey };
      make(mill.board, hand.slice(), turn, move);
      onMill(mill);
    } else onMove(move, false);
  }

  function take({ from, to, prey }: Mill, remove: number): void {
    if (prey.includes(remove)) {
      mill = null;
      onMove({ from, to, remove }, true);
    } else onRefused();
  }

  return {
    tap,
    hasPick: () => picked !== null,
    hasMill: () => mill !== null,
    drop(): void {
      picked = null;
      mill = null;
    },
    /** The board as the person sees it. */
    picture: (match: Position): Picture =>
      mill
        ? { board: mill.board, prey: mill.prey }
        : { board: match.board, last: match.last, picked, targets: targetsOf(match, picked) },
  };
}
